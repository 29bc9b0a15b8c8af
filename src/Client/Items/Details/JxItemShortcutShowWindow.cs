/*
 * Keeps one window, made on first use and carried across scenes, that shows either an item or a
 * weather. Create chooses between Show and ShowWeather, and both use Present to activate the
 * window, leave one of its two panels visible and place that panel with AdjustPos. Close only
 * hides the window, so the next Create uses it again.
 */
namespace Fernreach.Client.Items.Details;

/// <summary>The card that tells about an item or the weather while something is held down.</summary>
public class JxItemShortcutShowWindow : Component
{
    private const float m_windowWidth = 448;
    private const float m_windowHeight = 244;

    /// <summary>Up to this height the card stands above its point; higher up it hangs from it.</summary>
    private const float HighestStanding = 40;

    private static JxItemShortcutShowWindow? m_self;

    [Bound]
    public SceneObject m_showPanelTrans = null!;

    [Bound]
    public JxUIItemBaseSlot m_slotCS = null!;

    [Bound]
    public Label m_itemNameLabel = null!;

    [Bound]
    public Label m_itemRqrLvLabel = null!;

    [Bound]
    public Label m_keepAmountLabel = null!;

    [Bound]
    public Label m_itemPriceLabel = null!;

    [Bound]
    public Label m_itemDescLabel = null!;

    [Bound]
    public SceneObject m_amountSet = null!;

    [Bound]
    public SceneObject m_priceSet = null!;

    [Bound]
    public SceneObject m_weatherPanel = null!;

    [Bound]
    public Label m_weatherNameLabel = null!;

    [Bound]
    public Label m_weatherDescLabel = null!;

    /// <summary>Shows the card at a screen position, in pixels.</summary>
    public static void Create(int id, float x, float y, bool isWeatherID)
    {
        m_self ??= ResourceMgr.CreateUiPrefab<JxItemShortcutShowWindow>("ItemShortcutShowWindow");
        if (isWeatherID)
            m_self.ShowWeather(id, x, y);
        else
            m_self.Show(id, x, y);
    }

    /// <summary>
    /// Takes the position from an object on the screen and shows an item, not a weather.
    /// </summary>
    public static void Create(int id, SceneObject trans)
    {
        var pixel = JxUtils.GetScreenPos(trans);
        Create(id, pixel.X, pixel.Y, false);
    }

    public static void Close() => m_self?.HideWindow();

    public void HideWindow() => Object.SetActive(false);

    public void Show(int id, float x, float y)
    {
        var store = JxItemDataMgr.SharedInstance;
        // For an id without a row the card is hidden, as it would otherwise go on showing the
        // previous item.
        if (store.GetLocalItemInfo(id) is not { } item)
        {
            HideWindow();
            return;
        }
        Present(m_showPanelTrans, x, y);
        m_slotCS.Create(id);
        (m_itemNameLabel.Text, m_itemDescLabel.Text) = (JxItemDataMgr.GetItemNameByQuality(item), item.m_desc);
        m_itemPriceLabel.Text = $"{item.m_sellPrice}";
        // ShowOwned takes the item from m_slotCS, so the slot has to be filled before this.
        this.DrawFromStores(ShowOwned);
        // A required level of 0 means that there is no requirement, and clears what an earlier
        // item left in the label.
        m_itemRqrLvLabel.Text = item.m_requireLv == 0 ? "" : Localization.Format("REQUIRE_LV_1", item.m_requireLv);
        JxUtils.ActiveGameObjects([m_amountSet, m_priceSet], !store.IsCurrency(item));
    }

    public void ShowWeather(int id, float x, float y)
    {
        Present(m_weatherPanel, x, y);
        // Unlike an unknown item, an unknown weather leaves the card on the screen, with empty
        // texts.
        var weather = JxSceneDataMgr.SharedInstance.GetLocalWeatherInfo(id);
        (m_weatherNameLabel.Text, m_weatherDescLabel.Text) = (
            weather?.m_weatherName ?? "",
            weather?.m_weatherDesc ?? ""
        );
    }

    protected override void OnCreate() => Object.KeepAcrossScenes();

    /// <summary>
    /// Makes the next Create build a new window instead of using the destroyed one.
    /// </summary>
    protected override void OnDestroy() => m_self = null;

    private void ShowOwned()
    {
        if (m_slotCS.m_itemData is { m_localItem: var item })
            m_keepAmountLabel.Text = $"{JxItemDataMgr.SharedInstance.CountOwned(item)}";
    }

    /// <summary>
    /// The card has to be one of the two panels, since the comparisons below would hide both for
    /// anything else.
    /// </summary>
    private void Present(SceneObject card, float x, float y)
    {
        Object.SetActive(true);
        m_showPanelTrans.SetActive(card == m_showPanelTrans);
        m_weatherPanel.SetActive(card == m_weatherPanel);
        AdjustPos(card, x, y);
    }

    /// <summary>Keeps a card, whose origin is the middle of its top edge, on the screen.</summary>
    private void AdjustPos(SceneObject card, float x, float y)
    {
        var root = Require<WindowRoot>();
        // The farthest that the card's middle may be from the centre: a root 1136 units wide gives
        // (1136 - 448) / 2 = 344. The root must be at least as wide as the card, because
        // Math.Clamp throws when its minimum is above its maximum.
        var (point, reach) = (root.ToDesignUnits(new(x, y)), (root.Size.X - m_windowWidth) / 2);
        // For a point at y 40 the top edge goes to 284, so that the bottom edge is at 40; for y 41
        // the top edge is at 41. The height is not clamped.
        card.LocalPosition = new(
            Math.Clamp(point.X, -reach, reach),
            point.Y + (point.Y <= HighestStanding ? m_windowHeight : 0),
            0
        );
    }
}
