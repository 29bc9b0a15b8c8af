/*
 * Shows a creature's awakening, stars, quality and summed hard values in a panel that slides in.
 * Create loads the prefab and calls Show, which fills the labels before it starts the slide.
 */
namespace Fernreach.Client.Battle.Hud;

/// <summary>Tells how far a creature in battle has been raised.</summary>
public class JxCharacterInfoShortcutShowWindow : SlidingInfoWindow
{
    private static readonly Vector3 m_startPos = new(250, 0, 0);

    [Bound]
    public Sprite m_awakenLvSprite = null!;

    [Bound]
    public Label m_starLvLabel = null!;

    [Bound]
    public Label m_qualityLvLabel = null!;

    [Bound]
    public Label m_hardValLabel = null!;

    [Bound]
    public SceneObject m_bgCollider = null!;

    [Bound]
    public SceneObject m_panelRoot = null!;

    public static JxCharacterInfoShortcutShowWindow Create(Card cardInfo)
    {
        var window = ResourceMgr.CreateUiPrefab<JxCharacterInfoShortcutShowWindow>("CharacterInfoShortcutShowWindow");
        window.Show(cardInfo);
        return window;
    }

    public void Show(Card cardInfo)
    {
        // The level is padded to two digits, so level 3 asks for the sprite "awake_lv_03".
        m_awakenLvSprite.SpriteName = $"awake_lv_{cardInfo.awakenLevel:d2}";
        // Draws one star character per star, and still one when the card has 0.
        m_starLvLabel.Text = new('★', Math.Max(cardInfo.star, 1));
        JxCharacterDataMgr.SetNameByQuality("", cardInfo.quality, m_qualityLvLabel);
        // Adds up the values of all hard abilities; an empty list shows 0.
        m_hardValLabel.Text = $"{cardInfo.hardAbility.Sum(ability => ability.value)}";
        Slide(m_panelRoot, m_bgCollider, m_startPos, Vector3.Zero);
    }
}
