/*
 * Draws one move and turns a click on it into the turn's action. UpdateOwner takes the unit whose
 * turn it is, picks the move for m_index and calls Redraw; later broadcasts refresh only power
 * points, effectiveness or element. OnClickEvent checks the move, and Choose stores it on the unit
 * before it tells the battle. Outside battles with several players Choose also clears m_owner, so
 * the button stays inert until UpdateOwner runs again.
 */
namespace Fernreach.Client.Battle.Hud;

/// <summary>One move of the player's creature. A click checks the choice and makes it the turn's action.</summary>
public class JxBattleSkillBtn : BattleListener
{
    private const float SpentAlpha = 0.85f;

    [Bound]
    public Label m_nameLabel = null!;

    [Bound]
    public Label m_ppValLabel = null!;

    [Bound]
    public Label m_eleTypeLabel = null!;

    [Bound]
    public Label m_stabTipLabel = null!;

    [Bound]
    public Slider m_ppValSlider = null!;

    [Bound]
    public Sprite m_skillTypeSprite = null!;

    [Bound]
    public Sprite m_eleTypeSprite = null!;

    [Bound]
    public Sprite m_eleSmallTypeSpt = null!;

    [Bound]
    public Sprite m_bigBgEleTypeSpt = null!;

    [Bound]
    public Sprite m_bigEleTypeSpt = null!;

    [Bound]
    public Sprite m_upDownSprite = null!;

    [Bound]
    public Sprite m_stabTipSprite = null!;

    [Bound]
    public SceneObject m_attackInvalidFlag = null!;

    [Bound]
    public SceneObject m_descBtn = null!;

    [Bound]
    public SceneObject m_emptyShade = null!;

    [Bound]
    public SceneObject m_SelectEffect = null!;
    public int m_index;
    public JxCharacterEntity? m_owner;
    public JxSkillInfo? m_skillInfo;
    /// <summary>
    /// Set once by SetZSkillBtn. From then on UpdateOwner keeps the given move and does not look
    /// one up by index.
    /// </summary>
    private bool m_isZSkillBtn;

    /// <summary>The move's own element, to which it returns when an ion deluge ends.</summary>
    private JxRBElementType m_beforElementType;

    private SceneObject MarkGroup => m_stabTipLabel.Object.Parent!;

    public void Show(int index)
    {
        m_index = index;
        m_upDownSprite.SetActive(!Store.IsMultyPvp());
    }

    public void SetZSkillBtn(JxSkillInfo zSkillInfo)
    {
        (m_isZSkillBtn, m_skillInfo) = (true, zSkillInfo);
        UpdateOwner(zSkillInfo.Owner);
    }

    /// <summary>
    /// While an owner is set, only a unit with the same battle index replaces it. After Choose has
    /// cleared it, any unit outside the enemy camp is accepted.
    /// </summary>
    public void UpdateOwner(JxCharacterEntity? entity)
    {
        // A foe that copies a move announces itself too, while the button that was just pressed has no owner.
        if (
            entity is null or { m_eCamp: CampType.E_ENEMY }
            || (m_owner is not null && m_owner.GetBattleIndex() != entity.GetBattleIndex())
        )
            return;
        m_owner = entity;
        bool isSpent = !m_isZSkillBtn && !entity.IsExistUsableSkill();
        // With no usable move left, the first button offers Struggle and the others become empty.
        if (isSpent)
            m_skillInfo = m_index == 0 ? LastResortOf(entity) : null;
        else if (!m_isZSkillBtn)
            m_skillInfo = entity.GetSkillInfoByIndex(m_index);
        Redraw();
        // This has to follow Redraw, which writes the element name and the power points that are
        // replaced here.
        if (isSpent && m_skillInfo is not null)
            (m_eleTypeLabel.Text, m_ppValLabel.Text) = (JxLocalization.Get("NONE"), "");
    }

    public void UpdateElementInfo(JxCharacterEntity? targetEntity)
    {
        // A unit of the player's camp is no target, so a change on that side leaves the marks as
        // they are.
        if (m_skillInfo is null || targetEntity is null or { m_eCamp: CampType.E_PLAYER })
            return;
        var mark = Effectiveness.Of(m_skillInfo, targetEntity, m_owner);
        mark.Show(m_upDownSprite, m_attackInvalidFlag);
        mark.Show(m_stabTipLabel);
        m_stabTipSprite.SpriteName = mark.Key;
        // The ordinary case goes without saying, so that the others stand out.
        MarkGroup.SetActive(mark != Effectiveness.Ordinary && !Store.IsMultyPvp());
    }

    /// <summary>
    /// The id is not consulted: the button reads its own move's points again, whichever unit the
    /// broadcast was about.
    /// </summary>
    public void UpdatePPValue(long cid)
    {
        if (m_skillInfo is not null)
            HudParts.ShowPp(m_skillInfo, m_ppValLabel, m_ppValSlider);
        ShowWhetherSpent();
    }

    public void ShowHpBarProc(JxCharacterEntity entity, bool isShow)
    {
        // The owner's own bar says nothing about the target. For another bar the current opponent
        // is judged, not the unit announced.
        if (isShow && entity != m_owner && !Store.IsRoyalPvp() && !Store.IsTeamPvp())
            UpdateElementInfo(Effectiveness.Opponent);
    }

    public void IonDelugeChange(bool isChange)
    {
        if (m_skillInfo is not { } move)
            return;
        // Only the face changes: the rules change the move itself when it is used, on every client alike.
        bool isCharged = isChange && m_beforElementType == JxRBElementType.E_NORMAL;
        // Only a move whose own element is normal turns electric. When the change ends, or for
        // other elements, the stored element is drawn again.
        ShowElement(move, isCharged ? JxRBElementType.E_ELECTRIC : m_beforElementType);
    }

    public void OpenSkillInfoShowWindow()
    {
        if (m_skillInfo is not null)
            JxSkillInfoShortcutShowWindow.Create(m_skillInfo);
    }

    public void SetSelectVisible(bool visible)
    {
        m_SelectEffect.SetActive(visible);
        // The manager is told which effect is lit, so that the next click can put it out through
        // F_SetLastSelectVisible.
        if (visible)
            SkillSelectEffectMgr.F_SetSelectObj(m_SelectEffect);
    }

    public void OnClickEvent()
    {
        // With several players the highlight moves before any check, so it follows the click even
        // when the move is then refused.
        if (Store.IsMultyPvp())
        {
            SkillSelectEffectMgr.F_SetLastSelectVisible(false);
            SetSelectVisible(true);
        }
        if (m_owner is not { } unit || m_skillInfo is not { } move || !JxBattleDataMgr.GetBattleStarted())
            return;
        // When SelectSkillByManualProc returns true, the click ends here and no action is set.
        if (JxBattleEntityManager.IsDuelCommandGiven || JxCharacteristicMgr.SelectSkillByManualProc(move.m_id, unit))
            return;
        // The first case that applies decides. A barred move shows its reason, Teleport leaves the
        // battle, and an accepted move is chosen. A refused move shows its tips as long as
        // CheckHaveSkillCanRelease holds; if not, Struggle is used in its place.
        if (unit.WhyBarred(move) is { } key)
            JxPopupWindow.ShowText(key, move.m_name);
        else if (move.Id == SkillId.Teleport)
        {
            // Teleport does not go through Choose, so its power point is spent here.
            move.ConsumePP(unit, null);
            Messenger.Broadcast(JxMacro.CST_BATTLE_ESCAPE_IMMEDIATLY);
        }
        else if (unit.ChooseSkillIsOk(move, out string tips))
            Choose(unit, move);
        else if (unit.CheckHaveSkillCanRelease(move))
            JxPopupWindow.ShowPopupWindow(tips);
        else if (LastResortOf(unit) is { } lastResort)
        {
            // The button itself becomes Struggle, and stays so until UpdateOwner picks a move
            // again.
            m_skillInfo = lastResort;
            Redraw();
            Choose(unit, lastResort);
        }
    }

    protected override void OnCreate()
    {
        this.OnClick(OnClickEvent);
        this.OnLongPress(_ => OpenSkillInfoShowWindow());
        m_descBtn.OnClick(OpenSkillInfoShowWindow);
        Listen<JxCharacterEntity?>(JxMacro.CST_BATTLE_UPDATE_CURR_ENTITY, UpdateOwner);
        Listen<long>(JxMacro.CST_BATTLE_UPDATE_PP, UpdatePPValue);
        Listen<JxCharacterEntity, bool>(JxMacro.CST_BATTLE_SHOW_HP_BAR, ShowHpBarProc);
        Listen<JxCharacterEntity?>(JxMacro.BATTLE_CHANGE_CHARACTER_FIN, UpdateElementInfo);
        Listen<bool>(JxMacro.E_Skill_IonDeluge_Change, IonDelugeChange);
    }

    private static JxSkillInfo? LastResortOf(JxCharacterEntity unit) =>
        unit.FindSpecialSkillInfo((int)SkillId.Struggle);

    private void Choose(JxCharacterEntity unit, JxSkillInfo move)
    {
        // The action is stored before the broadcast, so listeners find it on the unit. They get
        // the unit as an argument because m_owner may already be null.
        unit.SetBattleActionInfo(JxBattleActionType.USE_SKILL, move);
        // A second click does nothing until the next turn names the owner again.
        if (!Store.IsMultyPvp())
            m_owner = null;
        Messenger.Broadcast(JxMacro.CST_BATTLE_DO_MANUAL_SKILL, unit);
        // With several players the panel stays open and the owner is kept, so another move can
        // still be clicked.
        if (Store.IsMultyPvp())
            return;
        Messenger.Broadcast(JxMacro.CST_BATTLE_HIDE_SKILL_PANEL);
        if (Store.IsRealPvp())
            Messenger.Broadcast(JxMacro.RTP_SHOW_SELF_COUNT_DOWN, false);
    }

    /// <summary>
    /// Draws the button anew from m_skillInfo, which callers set first. A null move leaves an
    /// empty, shaded card.
    /// </summary>
    private void Redraw()
    {
        bool hasMove = m_skillInfo is not null;
        JxUtils.ActiveGameObjects([m_descBtn, m_ppValSlider.Object], hasMove);
        // These marks belong to the previous move and target. They stay hidden unless
        // UpdateElementInfo judges the new pair.
        JxUtils.ActiveGameObjects([MarkGroup, m_attackInvalidFlag], false);
        m_eleTypeSprite.Enabled =
            m_eleSmallTypeSpt.Enabled =
            m_bigBgEleTypeSpt.Enabled =
            m_bigEleTypeSpt.Enabled =
                hasMove;
        m_upDownSprite.Enabled = false;
        m_nameLabel.Text = m_skillInfo?.m_name ?? JxLocalization.Get("NONE");
        // This runs before the early return because an empty button needs its shade too.
        ShowWhetherSpent();
        if (m_skillInfo is not { } move)
        {
            m_eleTypeLabel.Text = m_ppValLabel.Text = m_skillTypeSprite.SpriteName = "";
            return;
        }
        m_skillTypeSprite.SpriteName = $"skill_class_{move.m_classType}";
        HudParts.ShowPp(move, m_ppValLabel, m_ppValSlider);
        // The own element is remembered here, so IonDelugeChange can return to it whatever is on
        // display.
        ShowElement(move, m_beforElementType = move.Element);
        // With several players no single opponent can be assumed, so the button shows no
        // effectiveness.
        if (!Store.IsMultyPvp())
            UpdateElementInfo(Effectiveness.Opponent);
    }

    /// <summary>A move that is spent or barred is grey, but can still be clicked: the refusal says why.</summary>
    private void ShowWhetherSpent()
    {
        // Struggle is never grey. Another move is grey if it cannot be used itself or if its owner
        // may not choose it now.
        bool isSpent = m_skillInfo is { Id: not SkillId.Struggle } move && (!move.IsCanBeUsed() || IsBarred(move));
        m_bigBgEleTypeSpt.Grey = m_bigEleTypeSpt.Grey = m_eleTypeSprite.Grey = m_eleSmallTypeSpt.Grey = isSpent;
        // Grey alone is too light for white letters.
        m_emptyShade.SetActive(isSpent || m_skillInfo is null);
        // The letters fade only for a spent move; an empty button keeps full alpha and gets just
        // the shade.
        m_nameLabel.Alpha = m_ppValLabel.Alpha = isSpent ? SpentAlpha : 1;
    }

    /// <summary>Teleport is never chosen for a turn: a click leaves the battle at once.</summary>
    private bool IsBarred(JxSkillInfo move) =>
        m_owner is { } unit
        && (unit.WhyBarred(move) is not null || (move.Id != SkillId.Teleport && !unit.ChooseSkillIsOk(move, out _)));

    private void ShowElement(JxSkillInfo move, JxRBElementType shown)
    {
        // The last resort has no element, and borrows the plain card.
        int element = move.Id == SkillId.Struggle ? (int)JxRBElementType.E_NORMAL : (int)shown;
        JxCharacterDataMgr.SetElementSet(m_eleTypeSprite, m_eleSmallTypeSpt, m_eleTypeLabel, element);
        HudParts.ShowMoveFace(element, m_bigBgEleTypeSpt, m_bigEleTypeSpt);
    }
}
