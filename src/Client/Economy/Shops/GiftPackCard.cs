/*
 * Shows a gift pack in one of two states: Show fills in its contents and buy button, and Wrap
 * hides them behind a picture. Each switches off the other's objects, so a card can be refilled or
 * change state at any time.
 */
namespace Fernreach.Client.Economy.Shops;

/// <summary>One pack of the gift-bag mall or of the mystic gifts.</summary>
public class GiftPackCard : Component
{
    private const float IconScale = 0.9f;

    [Bound]
    public Label m_name = null!;

    [Bound]
    public Picture m_picture = null!;

    [Bound]
    public Grid m_items = null!;

    [Bound]
    public Button m_buyBtn = null!;

    [Bound]
    public SceneObject m_hasBuyBtn = null!;

    [Bound]
    public SceneObject m_contents = null!;

    [Bound]
    public SceneObject m_wrapping = null!;

    public void Show(string name, string picture, List<ItemMsg> stacks, int price, bool isBought, Action buy)
    {
        m_contents.SetActive(true);
        m_wrapping.SetActive(false);
        m_name.Text = name;
        m_picture.Texture = JxFileUtils.CreateTextureFromFile(picture);
        // A card may be shown again with other contents, and the old icons would otherwise remain
        // beside the new.
        m_items.Object.DestroyChildren();
        foreach (var stack in stacks)
            JxRegnRun.Create(m_items.Object, stack).Object.LocalScale = new(IconScale);
        // Runs after the loop, so that the new icons are there to be placed.
        m_items.Arrange();
        m_buyBtn.Text = Localization.Format("ACTIVITY_TITLE_773", JxStringUtils.GetRealCurrencyVal(price));
        m_buyBtn.OnClick(buy);
        // The button and the bought mark share one place in the logic: exactly one of them is
        // switched on.
        m_buyBtn.SetActive(!isBought);
        m_hasBuyBtn.SetActive(isBought);
    }

    /// <summary>Shows only a picture, for a pack that is still a secret.</summary>
    public void Wrap(string picture)
    {
        m_contents.SetActive(false);
        m_wrapping.SetActive(true);
        m_wrapping.Child<Picture>("Texture").Texture = JxFileUtils.CreateTextureFromFile(picture);
    }
}
