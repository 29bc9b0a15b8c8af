/*
 * Shows one team member with health, experience, status and matchup, and lets the player ask to
 * send it in. Show binds the slot to a card and an entity, and UpdateInfo redraws the changing
 * parts from that entity, also each time the slot is enabled. m_state holds whether the member is
 * dead, fighting or free; UpdateState draws it and ClickHandler uses it to refuse a click. An
 * accepted click opens the confirm window, whose answer comes back through ChangeRB as a
 * broadcast.
 */
namespace Fernreach.Client.Battle.Hud;

/// <summary>One member of the team on the command bar. A click offers to send it in.</summary>
public class JxUICharacterBattleSlot : JxUICharacterBaseSlot
{
    public enum State
    {
        E_NORMAL,
        E_BATTLE,
        E_DEAD,
        E_MAX,
    }

    [Bound]
    public Slider m_hpSlider = null!;

    [Bound]
    public Slider m_expSlider = null!;

    [Bound]
    public Sprite m_statusSprite = null!;

    [Bound]
    public Sprite m_upDownSprite = null!;

    [Bound]
    public SceneObject m_eleSetPref = null!;

    [Bound]
    public SceneObject m_GrayObj = null!;

    [Bound]
    public SceneObject m_emptyShade = null!;

    [Bound]
    public SceneObject m_flower = null!;

    [Bound]
    public Grid m_eleGrid = null!;

    [Bound]
    public Label m_nameLabel = null!;

    [Bound]
    public Label m_lvLabel = null!;

    [Bound]
    public Label m_hpLabel = null!;
    public State m_state;
    public JxCharacterEntity? m_owerEntity;

    private static JxBattleDataMgr Store => JxBattleDataMgr.SharedInstance;

    public static JxUICharacterBattleSlot Create(Card? card, int index, JxCharacterEntity? entity, SceneObject parent)
    {
        var slot = ResourceMgr.CreateUiPrefab<JxUICharacterBattleSlot>("UICharacterBattleItem");
        slot.Object.AttachTo(parent);
        slot.Show(card, index, entity);
        return slot;
    }

    /// <summary>
    /// Without an entity only the empty shade is left visible, and the rest of the method is
    /// skipped.
    /// </summary>
    public void Show(Card? card, int index, JxCharacterEntity? entity)
    {
        (m_slotIndex, m_owerEntity) = (index, entity);
        m_emptyShade.SetActive(entity is null);
        JxUtils.ActiveGameObjects(
            [depthBg!.Object, m_lvLabel.Object, m_nameLabel.Object, m_hpSlider.Object, m_expSlider.Object, m_flower],
            entity is not null
        );
        if (card is null || entity is null)
            return;
        // The base Create comes first because the icon set used on the next lines belongs to the
        // card it shows. Its own name, level and sex marks are hidden, as this slot has its own
        // labels for name and level.
        Create(card);
        (m_IconSet!.LocalPosition, m_IconSet.LocalScale) = (depthBg.Object.LocalPosition, depthBg.Object.LocalScale);
        HideNameLabel(true);
        HideLvLabel(true);
        m_itemIconSetCS!.HideSex(true);
        // Only death is set here. A stale E_DEAD from an earlier member is cleared by UpdateInfo
        // below once the entity is alive.
        if (card.hp == 0)
            m_state = State.E_DEAD;
        SetElement(entity);
        UpdateInfo();
    }

    public void SetElement(JxCharacterEntity entity) => HudParts.ShowElementBadges(entity, m_eleSetPref, m_eleGrid);

    public void UpdateInfo()
    {
        // Enabling the slot also leads here, possibly while it is empty or before Show has bound
        // an entity.
        if (m_owerEntity is not { } unit)
            return;
        JxCharacterDataMgr.SetSmallHpSlider(m_hpSlider, unit.GetHpLeftPercent());
        m_expSlider.Value = JxCharacterDataMgr.GetCurrCardExpPercent(unit.m_cardInfo);
        // A revived member goes from E_DEAD back to E_NORMAL; any other state is kept and redrawn,
        // so a changed ailment shows up.
        UpdateState(m_state == State.E_DEAD && !unit.IsDead() ? State.E_NORMAL : m_state);
        (m_hpLabel.Text, m_lvLabel.Text, m_nameLabel.Text) = (
            HudParts.HpText(unit),
            HudParts.LevelText(unit.GetLv()),
            unit.m_characterName
        );
        // A multiplayer battle has no single opponent to compare with, so null is passed there.
        Effectiveness.AtWorst(unit, Store.IsMultyPvp() ? null : Effectiveness.Opponent).Show(m_upDownSprite);
    }

    public void UpdateState(State state)
    {
        m_state = state;
        m_GrayObj.SetActive(state == State.E_DEAD);
        // One mark is shown at a time: death comes before being in battle, and that before an
        // ailment. A free member without an ailment, or a slot without an entity, passes 0.
        HudParts.ShowStatusMark(
            m_statusSprite,
            state switch
            {
                State.E_DEAD => (int)BuffType.Dead,
                State.E_BATTLE => JxCharacterDataMgr.InBattleStatus,
                _ => (int)(m_owerEntity?.FindExpceptionDebufferType() ?? 0),
            }
        );
    }

    public void MegaEvoFinProc(JxCharacterEntity entity)
    {
        // The message reaches all living slots, so each one has to check that it is its own member
        // that evolved.
        if (entity != m_owerEntity)
            return;
        m_nameLabel.Text = entity.GetMegaEvoName();
        m_itemIconSetCS?.SetIcon(entity.GetMegaEvoModelName(), entity.GetMegaIsFlash() > 0);
        SetElement(entity);
    }

    /// <summary>
    /// Has the shape of the change window's ConfirmCallBack, but passes on only the chosen
    /// creature. The other two arguments are not needed for this message.
    /// </summary>
    public void ChangeRB(JxCharacterEntity? source, JxCharacterEntity chosen, JxCharacterEntity? batonPassEntity) =>
        Messenger.Broadcast(JxMacro.CST_BATTLE_CHANGE_RB, chosen);

    protected override void Init()
    {
        (m_longPressable, m_eSlotType) = (false, SlotType.E_TYPE_BATTLE);
        this.WhileAlive.Add<JxCharacterEntity>(JxMacro.MEGA_EVO_FIN, MegaEvoFinProc);
    }

    protected override void DoOnEnableProc() => UpdateInfo();

    protected override void ClickHandler()
    {
        if (m_owerEntity is null)
            return;
        // The creature that would have to make room: the first of the player's own active ones in
        // a multiplayer battle, otherwise the current one. With none standing, the trap check
        // below is passed.
        var leaving = Store.IsMultyPvp()
            ? Store.GetSelfPlayerEntity()?.GetCurrEntityList().FirstOrDefault()
            : JxBattleEntityManager.GetCurrPlayerEntity();
        // The first reason that applies is the only one shown: dead, already fighting, mega
        // evolution this turn, auto play outside real PvP, then whatever holds the leaving
        // creature. CanLeaveBattle gives a text if it is held and nothing if it may go.
        if (m_state == State.E_DEAD)
            JxPopupWindow.ShowText("BATTLE_TIP_004");
        else if (m_state == State.E_BATTLE)
            JxPopupWindow.ShowText("BATTLE_TIP_001");
        else if (Store.m_isMegaEvoThisTurn)
            JxPopupWindow.ShowText("MEGA_EVO_TIP_11");
        else if (JxBattleDataMgr.GetIsAutoPlay() && !Store.IsRealPvp())
            JxPopupWindow.ShowText("BATTLE_TIP_003");
        else if (leaving?.CanLeaveBattle(false) is { Length: > 0 } trap)
            JxPopupWindow.ShowPopupWindow(trap);
        else
            JxUICharacterChangeWindow.Create(null, m_owerEntity, ChangeRB, null, Effectiveness.SoleOpponent);
    }
}
