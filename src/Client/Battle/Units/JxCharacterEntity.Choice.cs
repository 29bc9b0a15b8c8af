/*
 * Holds the unit's move for the turn in m_currUseSkillInfo and judges which moves, and whether a
 * switch, are open to it. A pick arrives through SetBattleActionInfo or from the automatic choice,
 * and is passed on to m_playerEntity as the side's command. A status found by FindForcingStatus
 * takes precedence over the pick. Two checks complement each other: WhyBarred looks at PP, the
 * battle mode and pending attacks, while ChooseSkillIsOk asks ObjectionTo about statuses such as
 * Taunt, Torment and Encore. The moves used so far, in m_historySkillList, tell Torment which one
 * was last.
 */
namespace Fernreach.Client.Battle.Units;

// The move that the unit holds for the turn, and what it may choose.
public partial class JxCharacterEntity
{
    public List<UsedSkill> UsedSkillList => m_historySkillList;

    public void ResetUsedSkill() => m_historySkillList.Clear();

    public bool IsInUsedSkillList(int skillId) => m_historySkillList.Exists(use => use.UseSkillId == skillId);

    public bool IsCurZSkill(int skillId) => m_zSkillInfo?.m_id == skillId;

    /// <summary>
    /// Unlike SetCurrUseSkillInfo, this leaves m_currUseSkillType as it was.
    /// </summary>
    public void SetCurrentSkill(JxSkillInfo? skill) => m_currUseSkillInfo = skill;

    /// <summary>A choice lasts one turn, except while a status binds the unit to it.</summary>
    public void DropChoice()
    {
        if (!IsExistStiffBuffType())
            (m_currUseSkillInfo, m_targetList) = (null, null);
    }

    public void SetCurrUseSkillInfo(JxSkillInfo? skill)
    {
        m_currUseSkillInfo = skill;
        // Clearing the move with null keeps the type of the last one.
        m_currUseSkillType = skill?.Class ?? m_currUseSkillType;
    }

    public JxSkillInfo? GetCurrUseSkillInfo() => m_currUseSkillInfo;

    public JxSkillInfo? GetSelectedSkillInfo() => m_currUseSkillInfo;

    [Unused]
    public ClassType GetCurrUseSkillType() => m_currUseSkillType;

    public JxSkillInfo? GetSkillInfoByIndex(int index) => m_activeSkillInfoList.ElementAtOrDefault(index);

    public JxSkillInfo? GetSkillInfoById(int id) => m_activeSkillInfoList.Find(skill => skill.m_id == id);

    [Unused]
    public JxSkillInfo? GetSkillInfoBySkillId(int id) => GetSkillInfoById(id);

    /// <returns>The move's slot, or 0 when the unit does not have it.</returns>
    public int GetSkillIndexById(int id) => Math.Max(m_activeSkillInfoList.FindIndex(skill => skill.m_id == id), 0);

    public JxSkillInfo? FindSpecialSkillInfo(int id) => m_specialSkillInfoList.Find(skill => skill.m_id == id);

    /// <summary>
    /// Asks WhyBarred alone, so a move that only a status such as Taunt forbids still counts here;
    /// CheckHaveSkillCanRelease asks both checks.
    /// </summary>
    public bool IsExistUsableSkill() => m_activeSkillInfoList.Exists(skill => WhyBarred(skill) == null);

    /// <returns>The key of the reason why nobody could press the move now; null when there is none.</returns>
    public string? WhyBarred(JxSkillInfo move) =>
        move.Id switch
        {
            _ when IsPending(move.Id) => "BATTLE_DLG_051",
            _ when Battle.IsRealPvp() && JxSkillDataMgr.SharedInstance.IsSkillNotSupportInRealPvp(move.m_id) =>
                "REAL_PVP_NOT_SUPPORT_SKILL",
            not SkillId.Struggle when !move.IsCanBeUsed() => "BATTLE_TIP_013",
            _ when JxCharacteristicMgr.SelectSkillByAutoProc(move.m_id, this) => "BATTLE_DLG_083",
            SkillId.Teleport when JxBattleDataMgr.CurrType != JxInstanceType.E_TYPE_NORMAL => "BATTLE_TIP_0027",
            _ => null,
        };

    /// <summary>
    /// A null exception excludes nothing, since no id equals null.
    /// </summary>
    public bool CheckHaveSkillCanRelease(JxSkillInfo? exception) =>
        m_activeSkillInfoList.Exists(skill =>
            skill.m_id != exception?.m_id && WhyBarred(skill) == null && ChooseSkillIsOk(skill, out _)
        );

    [Unused]
    public bool IsSkillReleaseOk(JxSkillInfo skill) => CanHeal || !skill.Has(MoveMode.E_ABSORB);

    public bool HaveEnegryChargeBuffer() => Has(BuffType.EnergyCharge);

    public void SetSkipThisTurn(bool skip) => m_isSkipThisTurn = skip;

    public bool IsSkipThisTurn() => m_isSkipThisTurn;

    public void SetIsPursuited(bool isPursuited) => m_isPursuited = isPursuited;

    public bool GetIsPursuited() => m_isPursuited;

    /// <summary>A unit that has to recharge loses this turn.</summary>
    public void StautsNeedSkipRound()
    {
        if (!Has(BuffType.Stiff))
            return;
        // The status goes as it takes effect, so it costs this turn and not the next one too.
        RemoveBuffer(BuffType.Stiff);
        m_isSkipThisTurn = true;
        TipAlone("BATTLE_TIP_016");
    }

    public void SetBattleActionInfo(JxBattleActionType type, int skillId, JxCharacterEntity? changeRbEntity)
    {
        m_battleActionType = type;
        if (type == JxBattleActionType.USE_SKILL)
            SelectSkillById(skillId);
        else
            m_changeRbTargetEntity = changeRbEntity;
        m_playerEntity.SetBattleCmdInfo(type, skillId, this, changeRbEntity);
    }

    public void SetBattleActionInfo(JxBattleActionType type, JxSkillInfo skillInfo)
    {
        m_battleActionType = type;
        SetCurrUseSkillInfo(skillInfo);
        m_playerEntity.SetBattleCmdInfo(type, skillInfo.m_id, this, null);
    }

    /// <summary>Takes the move with this id, unless a status holds the unit to another.</summary>
    public void SelectSkillById(int id)
    {
        if (FindForcingStatus() is { } status)
        {
            SelectForced(status.GetInfo().m_skillId);
            // Only a continuous move can lapse: once it cannot be used, its status is removed and
            // the choice reopens. A charged move or Bide goes ahead without that test.
            if (status.GetInfo().Type != BuffType.ContinuousSkill || m_currUseSkillInfo?.IsCanBeUsed() == true)
                return;
            m_currUseSkillInfo = null;
            RemoveBuffer(BuffType.ContinuousSkill);
        }
        else if (GetSkillInfoById(id) is { } known)
        {
            SetCurrUseSkillInfo(known);
            return;
        }
        // A Z-move already held is not displaced by an id that belongs to neither it nor the
        // unit's ordinary moves.
        if (IsCurZSkill(id))
            SetCurrUseSkillInfo(m_zSkillInfo);
        else if (m_currUseSkillInfo?.IsZMove != true)
            SetCurrUseSkillInfo(FindSpecialSkillInfo(id));
    }

    [Unused]
    public bool SelectSkillByIndex(int index)
    {
        if (m_currUseSkillInfo != null || GetSkillInfoByIndex(index) is not { } skill)
            return false;
        if (skill.IsCanBeUsed())
            SetCurrUseSkillInfo(skill);
        else
            JxPopupWindow.ShowPopupWindow(BattleTips.Text("BATTLE_TIP_013"));
        return skill.IsCanBeUsed();
    }

    /// <summary>Lets a status that holds the unit to a move choose for it; false when there is none.</summary>
    public bool SelectSkillByBuff()
    {
        if (FindForcingStatus()?.GetInfo() is not { } forcing)
        {
            // This is a side effect of answering false; a caller that goes on to choose a move has
            // to set the action type again, as the rule sets and CommitChoice do.
            m_battleActionType = JxBattleActionType.DO_NOTHING;
            return false;
        }
        SelectForced(forcing.m_skillId);
        // A further turn of a continuous move or of Bide is marked as costing no PP; a charged
        // move is left unmarked.
        if (forcing.Type != BuffType.EnergyCharge)
            m_currUseSkillInfo?.NoComsumePPValue = true;
        CommitChoice();
        return true;
    }

    [Unused]
    public void DoSkillEvent(int index)
    {
        SetCurrUseSkillInfo(GetSkillInfoByIndex(index));
        if (m_isInOrder && IsPlayers)
            m_stateMachine.ChangeState(new JxCharacterEntity_ActiveSkillState());
    }

    /// <param name="tips">Why the move cannot be chosen; empty when it can, or when there is nothing to say.</param>
    public bool ChooseSkillIsOk(JxSkillInfo skill, out string tips)
    {
        string? objection = ObjectionTo(skill);
        tips = objection ?? "";
        return objection == null;
    }

    public int GetCurrUseSkillPriority()
    {
        if (m_currUseSkillInfo is not { } skill)
            return 0;
        // The bonus is added to the move's own priority. A Flying move of priority 0 rises to 1
        // with Gale Wings at full HP, but one that already has 1 gets nothing; a first-aid move of
        // priority 0 rises to 3 with Triage.
        return skill.m_skillPriority
            + GetCharacteristicId() switch
            {
                Characteristic.Prankster when skill.IsStatus => 1,
                Characteristic.GaleWings
                    when skill is { m_skillPriority: <= 0, Element: JxRBElementType.E_FLYING } && IsAtFullHp => 1,
                Characteristic.Triage when JxSkillInfo.IsFirstAid(skill.Id) => 3,
                _ => 0,
            };
    }

    /// <returns>Why the unit cannot be switched out; null when it can.</returns>
    public string? CanLeaveBattle(bool isCheckOnly)
    {
        if (IsDead())
            return null;
        if (
            Has(BuffType.PartiallyTrapped)
            || Has(BuffType.MeanLook)
            || Has(BuffType.Ingrain)
            || Has(BuffType.CantEscape)
        )
            return TipText("BATTLE_TIP_0012");
        // The first reason found is kept. Being a Ghost type lifts only Shadow Tag, so a unit that
        // is both Ghost and Steel can still be held by Magnet Pull.
        string? reason = null;
        if (!Has(Characteristic.ShadowTag) && !IsContainElementType(JxRBElementType.E_GHOST))
            reason = OpponentWith(Characteristic.ShadowTag)?.TipText("BATTLE_DLG_084");
        if (IsSteelType())
            reason ??= Others.Find(other => other.Has(Characteristic.MagnetPull))?.TipText("BATTLE_DLG_085");
        if (IsInGround())
            reason ??= Others.Find(other => other.Has(Characteristic.ArenaTrap))?.TipText("BATTLE_DLG_088");
        // The screen is locked for half a second only on a real attempt to switch, not when a
        // caller merely asks.
        if (reason != null && !isCheckOnly)
            JxLockScreenWindow.Create(0.5f);
        return reason;
    }

    /// <summary>A delayed attack of this kind has yet to strike, and would only be started again.</summary>
    private bool IsPending(SkillId move) =>
        move switch
        {
            SkillId.DoomDesire => m_playerEntity.IsExistBuffer(BuffType.DoomDesire),
            SkillId.FutureSight => m_playerEntity.IsExistBuffer(BuffType.FutureSight),
            _ => false,
        };

    /// <summary>
    /// When several of these statuses are present, the order here decides which one dictates the
    /// move.
    /// </summary>
    private JxCharacterBuffer? FindForcingStatus() =>
        FindBuffer(BuffType.EnergyCharge) ?? FindBuffer(BuffType.ContinuousSkill) ?? FindBuffer(BuffType.Bide);

    /// <summary>A forced move may be one that the unit only borrowed.</summary>
    private void SelectForced(int skillId) =>
        SetCurrUseSkillInfo(GetSkillInfoById(skillId) ?? JxSkillDataMgr.SharedInstance.CreateSkillInfo(skillId));

    /// <summary>
    /// Without a move, the side receives the id 0.
    /// </summary>
    private void CommitChoice()
    {
        m_battleActionType = JxBattleActionType.USE_SKILL;
        m_playerEntity.SetBattleCmdInfo(JxBattleActionType.USE_SKILL, m_currUseSkillInfo?.m_id ?? 0, this, null);
    }

    /// <summary>
    /// Null means no objection, whereas an empty text is an objection without an explanation.
    /// Callers of ChooseSkillIsOk therefore have to go by its result and not by the text. The first
    /// objection found is the one reported.
    /// </summary>
    private string? ObjectionTo(JxSkillInfo skill)
    {
        // Teleport is turned down here, so UsableMoves does not offer it to the automatic choice.
        if (skill.Id == SkillId.Teleport || JxCharacteristicMgr.SelectSkillByAutoProc(skill.m_id, this))
            return "";
        if (FindBuffer(BuffType.Disable) is JxDisableBuffer disable && disable.LastSkillId == skill.m_id)
            return TipText("BATTLE_TIP_0013");
        if (!CanHeal && JxSkillInfo.IsAddHpTypeSkill(skill.Id))
            return TipText("BATTLE_TIP_0021");
        var encore = FindBuffer(BuffType.Encore) as JxEncoreBuffer;
        if (Has(BuffType.Torment) && m_historySkillList is [.., { UseSkillId: var lastId }])
        {
            // Encore demands the very repeat that Torment forbids. Encore prevails, and the method
            // ends without going through the checks below.
            if (encore?.SkillId == lastId)
                return null;
            // The repeat is refused only while another move can be used. If move 12 came last and
            // move 13 still has PP, 12 is refused; once 13 and the rest are spent, 12 is allowed
            // again. Struggle may be repeated regardless.
            if (
                skill.m_id == lastId
                && skill.Id != SkillId.Struggle
                && m_activeSkillInfoList.Exists(other => other.m_id != lastId && other.IsCanBeUsed())
            )
                return TipText("BATTLE_TIP_0022");
        }
        if (Has(BuffType.Taunt) && skill.IsStatus)
            return TipText("BATTLE_TIP_0023");
        if (encore is not null && encore.SkillId != skill.m_id)
            return BattleTips.Text("BATTLE_TIP_0025", encore.SkillName);
        if (IsPending(skill.Id))
            return "";
        // HandleImprisonBuffSkill answers true when the move may be used.
        return HandleImprisonBuffSkill(skill) ? null : BattleTips.Text("BATTLE_TIP_0024");
    }
}
