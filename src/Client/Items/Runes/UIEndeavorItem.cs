/*
 * Draws one rune entry as an icon and passes taps on to the callback of the last fill, with the
 * entry as argument. F_Create makes the icon from a prefab and fills it through F_SetMode, which
 * can also refill an existing one. F_SetMode leaves the level's visibility, the mark, the
 * selection and the tap switch as they were, so callers set those after it.
 */
namespace Fernreach.Client.Items.Runes;

/// <summary>The icon of a rune: its picture, stars, level and marks.</summary>
public class UIEndeavorItem : Component, IClickHandler
{
    private const float WornScale = 0.9f;

    [Bound]
    public Sprite item_img = null!;

    [Bound]
    public Sprite item_bg = null!;

    [Bound]
    public Label item_count = null!;

    /// <summary>Stands in for the picture while the kind of rune is not known.</summary>
    [Bound]
    public SceneObject item_Mark = null!;

    [Bound]
    public SceneObject m_SelectStateObj = null!;

    [Bound]
    public SceneObject m_Select2 = null!;

    [Bound]
    public Grid m_StarGrid = null!;
    public List<SceneObject> stars = [];

    /// <summary>
    /// An entry without a rune, so that F_GetMode and F_SetSelectState have one to work on before
    /// the first fill.
    /// </summary>
    private EndeavorItemMode m_Data = new(null);
    private Callback<EndeavorItemMode>? m_OnClick;

    public static UIEndeavorItem F_Create(
        SceneObject parent,
        EndeavorItemMode mode,
        Callback<EndeavorItemMode>? onClick
    )
    {
        var icon = ResourceMgr.CreateUiPrefab<UIEndeavorItem>("EndeavorItem", parent);
        icon.Object.Name = $"Rune{mode.v_LocalRune?.m_runeId ?? mode.v_StarNum}";
        icon.F_SetMode(mode, onClick);
        return icon;
    }

    public EndeavorItemMode F_GetMode() => m_Data;

    public void F_SetMode(EndeavorItemMode mode, Callback<EndeavorItemMode>? onClick)
    {
        (m_Data, m_OnClick) = (mode, onClick);
        // With 3 stars, the objects at 0, 1 and 2 are shown and the others hidden.
        foreach (var (index, star) in stars.Index())
            star.SetActive(index < mode.v_StarNum);
        m_StarGrid.Arrange();
        item_count.Text = $"+{mode.v_Level}";
        // Cleared first, since a refilled icon would otherwise keep the last picture when the new
        // rune has no item.
        item_img.SpriteName = "";
        if (mode.v_LocalItem is { } item)
            (item_img.Atlas, item_img.SpriteName) = (JxAtlasResMgr.SharedInstance.GetItemAtlas(item), mode.v_Icon);
        // Without an item the frame follows the stars: 2 stars ask for quality 3, and E_RED is the
        // ceiling.
        item_bg.SpriteName = JxItemDataMgr.GetQualityFrameSprite(
            mode.v_LocalItem?.m_qulity ?? Math.Min(mode.v_StarNum + 1, (int)ItemQuality.E_RED)
        );
    }

    /// <summary>Shows only a number of stars, for a rune that is yet to be made.</summary>
    public void ShowStar(int star, Callback<EndeavorItemMode>? onClick)
    {
        F_SetMode(EndeavorItemMode.OfStar(star), onClick);
        F_HideLevel(false);
        F_SetMarkVisible(true);
        F_SetClickVislble(onClick != null);
    }

    public void F_SetWearState() => item_img.Object.LocalScale = new(WornScale);

    [Unused]
    public void F_SetPosition(float x, float y, float z) => Object.LocalPosition = new(x, y, z);

    public void F_SetClickVislble(bool takesTaps) => Require<HitBox>().Enabled = takesTaps;

    public void F_HideLevel(bool isShown) => item_count.SetActive(isShown);

    public void F_SetMarkVisible(bool isShown) => item_Mark.SetActive(isShown);

    /// <summary>
    /// Writes the mark into the entry as well as showing it, so the two cannot differ after this
    /// call.
    /// </summary>
    public void F_SetSelectState(bool isMarked) => m_SelectStateObj.SetActive(m_Data.v_SelectStrength = isMarked);

    public void F_SetSelect2(bool isChosen) => m_Select2.SetActive(isChosen);

    public void OnClick() => m_OnClick?.Invoke(m_Data);
}
