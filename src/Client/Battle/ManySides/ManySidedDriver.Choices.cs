using static Fernreach.Tables.Modes.JxBattleActionType;

namespace Fernreach.Client.Battle.ManySides;

// What the player at this client decides, and what is decided for them when time runs out.
public abstract partial class ManySidedDriver
{
    private const int NoSkill = -1;

    /// <summary>False only while the player's command of this step is awaited, so a late click sends nothing.</summary>
    protected bool m_isHaveOperation = true;

    private JxUICharacterChangeWindow? m_changeWin;

    /// <summary>The player's creature, once a move has been picked for it.</summary>
    private JxCharacterEntity? m_CurrentUseSkillEntity;

    /// <summary>The player has been asked for this round's command, which a status or a lack of creatures can forestall.</summary>
    private bool _isAsked;

    public bool IsChoosing => !m_isHaveOperation && !m_isRoundOver;
    public bool IsReplacing => !m_isHaveOperation && m_isRoundOver;

    /// <summary>The event that shows and hides the target markers.</summary>
    protected virtual JxMacro TargetMarkers => JxMacro.BATTLE_SELECT_TARGET_VISIBLE;

    /// <summary>Gives a side's move its targets. Every client does this, so a command that names the wrong ones is harmless.</summary>
    /// <param name="named">The sides that the command names. Only a move with a single target goes by them.</param>
    protected static void SetGroupSkillTarget(JxBattlePlayerEntity side, List<int> named)
    {
        if (FieldUnitOf(side) is not { } unit)
            return;
        var present = Sides.FindAll(other => FieldUnitOf(other) is not null);
        var targets = (MoveReach)unit.GetCurrUseSkillTargetType() switch
        {
            MoveReach.User => [side],
            MoveReach.AllOpponents => present.Where(side.IsOpponentOf),
            MoveReach.OwnSide => present.Where(other => !side.IsOpponentOf(other)),
            MoveReach.Everyone => present,
            _ => present
                .Where(other => named.Contains(other.m_battleIndex))
                .Concat(present.Where(side.IsOpponentOf))
                .Take(1),
        };
        unit.SetTargetList([.. targets.Select(target => FieldUnitOf(target)!)]);
    }

    /// <summary>Opens a choice step. A side that is out, or whose move a status dictates, answers at once.</summary>
    protected virtual void BeginChoice()
    {
        // Getting ready changes statuses, so it is done for every side on every client.
        Sides.ForEach(ForgetChoice);
        foreach (var unit in m_model.GetFightingEntityList())
        {
            unit.CheckAndResetSubstitute();
            unit.SetSkipThisTurn(false);
            unit.StautsNeedSkipRound();
            unit.SelectSkillByBuff();
        }
        (m_isHaveOperation, m_CurrentUseSkillEntity) = (false, null);
        Messenger.Broadcast(JxMacro.RTP_SHOW_SELF_COUNT_DOWN, true);
        var own = FieldUnitOf(m_selfPlayerEntity);
        _isAsked = own is not null && !AutoSelectSkillByBuff(own);
        if (_isAsked)
            OpenPanel(own!);
        else
            OnOperationRoundOver(m_selfPlayerEntity);
    }

    /// <summary>Completes the side's command with a move, unless one is picked, and with a random opponent.</summary>
    protected virtual void AutoUseSkill(JxBattlePlayerEntity side)
    {
        if (FieldUnitOf(side) is not { } unit)
            return;
        var target = GetRandomEntity(side);
        if (unit.GetCurrUseSkillInfo() is null)
            unit.SelectSkillByAuto(target);
        SetGroupSkillTarget(side, target is null ? [] : [target.GetBattleIndex()]);
    }

    /// <summary>Sends the player's command of this step.</summary>
    protected virtual void OnOperationRoundOver(JxBattlePlayerEntity side)
    {
        m_isHaveOperation = true;
        HideCommands();
        if (_isAsked && !m_isRoundOver)
            JxBattleDialogPanel.AcknowledgeChoice();
        Messenger.Broadcast(JxMacro.RTP_SHOW_SELF_COUNT_DOWN, false);
        SendActionReq(side, m_isRoundOver ? TURN_END : NONE, m_isRoundOver ? m_roundKilleds : null);
    }

    /// <summary>Lets the player pick who follows a fainted creature.</summary>
    protected void ChangeRBOperation()
    {
        List<JxCharacterEntity> team = [.. m_selfPlayerEntity.Team];
        m_changeWin = JxUICharacterChangeWindow.Create(
            null,
            team,
            (_, picked, _) => ChangeRBQueryConfirmByEntity(picked),
            // Somebody has to follow.
            null
        );
    }

    public void ChangeRBQueryConfirmByEntity(JxCharacterEntity? replacement)
    {
        if (!IsReplacing)
            return;
        JxUtils.DestroyGo(m_changeWin.OrNull()?.Object);
        m_selfPlayerEntity.SetBattleCmdInfo(CHANGE_RB, 0, null, replacement);
        OnOperationRoundOver(m_selfPlayerEntity);
    }

    private static JxCharacterEntity? GetRandomEntity(JxBattlePlayerEntity side) =>
        Sides.Where(side.IsOpponentOf).SelectMany(other => other.m_currEntityList).ToList() is { Count: > 0 } opponents
            ? opponents[Rng.Range(0, opponents.Count)]
            : null;

    private static void OpenPanel(JxCharacterEntity own)
    {
        Messenger.Broadcast(JxMacro.CST_BATTLE_UPDATE_CURR_ENTITY, own);
        Messenger.Broadcast(JxMacro.CST_BATTLE_SHOW_SKILL_PANEL);
        BattleTips.Show("BATTLE_DLG_002", own.m_characterName);
    }

    /// <summary>A move that goes on keeps its targets.</summary>
    protected static bool AutoSelectSkillByBuff(JxCharacterEntity own)
    {
        if (own.IsSkipThisTurn())
            own.m_playerEntity.SetBattleCmdInfo(USE_SKILL, NoSkill, own);
        return own.IsSkipThisTurn() || own.IsExistStiffBuffType();
    }

    private void HideCommands()
    {
        Messenger.Broadcast(JxMacro.CST_BATTLE_HIDE_SKILL_PANEL);
        SkillSelectEffectMgr.F_SetLastSelectVisible(false);
        Messenger.Broadcast<JxCharacterEntity?, bool>(TargetMarkers, null, false);
        m_CurrentUseSkillEntity = null;
    }

    /// <summary>A move for which there is nobody to choose is sent at once.</summary>
    private void OnManualSkill(JxCharacterEntity unit)
    {
        if (!IsChoosing)
            return;
        m_CurrentUseSkillEntity = unit;
        if ((MoveReach)unit.GetCurrUseSkillTargetType() is MoveReach.OneOpponent or MoveReach.Anyone)
        {
            Messenger.Broadcast<JxCharacterEntity?, bool>(TargetMarkers, unit, true);
            BattleTips.Show("MANY_SIDES_PICK_TARGET", unit.GetCurrUseSkillInfo()?.m_name);
            return;
        }
        SetGroupSkillTarget(m_selfPlayerEntity, []);
        OnOperationRoundOver(m_selfPlayerEntity);
    }

    private void OnSelectTarget(JxCharacterEntity target)
    {
        if (!IsChoosing || m_CurrentUseSkillEntity is null)
            return;
        SetGroupSkillTarget(m_selfPlayerEntity, [target.GetBattleIndex()]);
        OnOperationRoundOver(m_selfPlayerEntity);
    }

    private void OnChangeRB(JxCharacterEntity chosen)
    {
        if (!IsChoosing)
            return;
        m_model.m_isLastTimeUsePetball = false;
        m_selfPlayerEntity.SetBattleCmdInfo(CHANGE_RB, 0, FieldUnitOf(m_selfPlayerEntity), chosen);
        OnOperationRoundOver(m_selfPlayerEntity);
    }

    private void OnTimeRoundOver()
    {
        if (IsReplacing)
            ChangeRBQueryConfirmByEntity(NextInLine(m_selfPlayerEntity));
        else if (IsChoosing)
        {
            AutoUseSkill(m_selfPlayerEntity);
            // Nobody has answered who could be thanked for it.
            _isAsked = false;
            JxBattleDialogPanel.TellLateChoice(FieldUnitOf(m_selfPlayerEntity)!);
            OnOperationRoundOver(m_selfPlayerEntity);
        }
    }
}
