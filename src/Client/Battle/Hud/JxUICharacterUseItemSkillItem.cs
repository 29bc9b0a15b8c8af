/*
 * Fills one move's entry with its name, power, accuracy, PP, element and effectiveness against an
 * opponent, and spends an item on that move when clicked. Show stores creature, move and item,
 * which OnClick reads later. Without an item a click does nothing, so the same entry also serves
 * for mere viewing.
 */
namespace Fernreach.Client.Battle.Hud;

/// <summary>One move on a creature's details. In the item window a click restores its PP.</summary>
public class JxUICharacterUseItemSkillItem : Component, IClickHandler
{
    [Bound]
    public Sprite m_stabTipSprite = null!;

    [Bound]
    public Sprite m_elementSpriteBg = null!;

    [Bound]
    public Sprite m_elementSpriteFlower = null!;

    [Bound]
    public Sprite m_skillTypeBg = null!;

    [Bound]
    public Sprite m_skillTyepFlower = null!;

    [Bound]
    public Sprite m_upDownSprite = null!;

    [Bound]
    public Label m_skillNameLabel = null!;

    [Bound]
    public Label m_ppValLabel = null!;

    [Bound]
    public Label m_elementLabel = null!;

    [Bound]
    public Label m_stabTipLabel = null!;

    [Bound]
    public SceneObject m_attackInvalidSprite = null!;

    [Bound]
    public SceneObject m_effortSetGo = null!;
    /// <summary>
    /// These may be null, as may the slider and button below; Show then leaves out that part.
    /// </summary>
    public Label? m_powerLabel,
        m_hitRateLabel;
    public Slider? m_ppValSlider;
    public SceneObject? m_descBtn;
    private JxSkillInfo? m_skillInfo;
    private JxCharacterEntity? m_currEntity;
    private JxUIItemBaseItem? m_itemInfo;

    public void Show(
        JxCharacterEntity entity,
        JxSkillInfo skillInfo,
        JxUIItemBaseItem? itemInfo,
        JxCharacterEntity? opponentEntity
    )
    {
        (m_currEntity, m_skillInfo, m_itemInfo) = (entity, skillInfo, itemInfo);
        m_descBtn?.OnClick(() => JxSkillInfoShortcutShowWindow.Create(skillInfo));
        // Opens the same window as the button, so the move's description can be reached even where
        // m_descBtn is null.
        this.OnLongPress(_ => JxSkillInfoShortcutShowWindow.Create(skillInfo));
        m_skillNameLabel.Text = skillInfo.m_name;
        m_powerLabel?.Text = HudParts.PowerText(skillInfo.m_skillPower);
        m_hitRateLabel?.Text = HudParts.AccuracyText(skillInfo.m_hitRate);
        HudParts.ShowPp(skillInfo, m_ppValLabel, m_ppValSlider);
        JxCharacterDataMgr.SetElementSet(
            m_elementSpriteBg,
            m_elementSpriteFlower,
            m_elementLabel,
            skillInfo.m_elementType
        );
        HudParts.ShowMoveFace(skillInfo.m_elementType, m_skillTypeBg, m_skillTyepFlower);
        // The opponent may be null, as it is when the panel is opened from the item window.
        var mark = Effectiveness.Of(skillInfo, opponentEntity, entity);
        mark.Show(m_upDownSprite, m_attackInvalidSprite);
        mark.Show(m_stabTipLabel);
        // The mark's key doubles as the sprite name, so a new kind of mark needs a sprite of that
        // name too.
        m_stabTipSprite.SpriteName = mark.Key;
        m_effortSetGo.SetActive(mark != Effectiveness.Ordinary);
    }

    public void OnClick()
    {
        // Asks about this very move, whereas the creature's row asks only about the creature. A
        // refusal returns before the window is closed, so another move can be tried.
        if (m_itemInfo is null || m_currEntity?.RefusesItem(m_itemInfo, BattleUseType.E_HP_PP, m_skillInfo) == true)
            return;
        m_currEntity?.UseItem(m_itemInfo, BattleUseType.E_HP_PP, m_skillInfo, true);
        // Outside an item window the lookup yields null and nothing is closed.
        Object.GetInParents<JxUICharacterUseItemWindow>()?.CloseWindow();
    }
}
