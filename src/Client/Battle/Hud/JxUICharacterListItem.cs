/*
 * Fills a row from either a card or a battle creature. The creature overload of Show goes through
 * the card overload, which creates the slot icon, then adds name, level and an HP display that
 * follows the unit. Clicks pass from OnClick to OnClickHandler, which is empty here and meant for
 * subclasses.
 */
namespace Fernreach.Client.Battle.Hud;

/// <summary>A creature as a row of a battle window: icon, name, level and HP.</summary>
public class JxUICharacterListItem : Component, IClickHandler
{
    [Bound]
    public SceneObject m_slotsRoot = null!;

    [Bound]
    public Label m_nameLabel = null!;

    [Bound]
    public Label m_hpLabel = null!;

    [Bound]
    public Slider m_hpBarSprite = null!;
    public Label? m_lvLabel;
    public JxUICharacterBaseSlot m_slotCS = null!;

    public static JxUICharacterListItem Create(Card cardInfo, SceneObject parent)
    {
        var row = ResourceMgr.CreateUiPrefab<JxUICharacterListItem>("UICharacterListItem", parent);
        row.Show(cardInfo);
        // Possible only after Show, which creates the slot.
        row.m_slotCS.HideRankIcon(true);
        return row;
    }

    public void Show(Card card)
    {
        m_slotCS = JxUICharacterBaseSlot.Create(card, m_slotsRoot);
        // With its hit box off, the icon does not take clicks meant for the row.
        m_slotCS.Require<HitBox>().Enabled = false;
        m_slotCS.HideNameLabel(true);
    }

    public virtual void Show(JxCharacterEntity unit)
    {
        Show(unit.m_cardInfo);
        m_nameLabel.Text = unit.m_characterName;
        // What the last move has done may still go on while the player chooses.
        this.Follow(
            () => HudParts.HpText(unit),
            hp =>
            {
                m_hpLabel.Text = hp;
                JxCharacterDataMgr.SetSmallHpSlider(m_hpBarSprite, unit.GetHpLeftPercent());
            }
        );
        // Written once, unlike the HP above, and skipped if the row has no level label.
        m_lvLabel?.Text = HudParts.LevelText(unit.GetLv());
    }

    [Unused]
    public void SetStatusSprite(string name) => m_slotCS.SetStatusSprite(name);

    public void OnClick() => OnClickHandler();

    protected virtual void OnClickHandler() { }
}
