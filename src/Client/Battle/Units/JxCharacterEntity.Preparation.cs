/*
 * Turns the chosen move into an attack or a failure when the unit's turn comes.
 * PreEnterActiveSkillState leads: EndsActionAtOnce may finish the action early; otherwise statuses
 * may refuse or replace the move, targets are found, ResolveMove and MeetDefences test it, and the
 * way ends in ActiveSkillStateEnter or FailMove. The steps share m_currUseSkillInfo and
 * m_targetList and hand on ok and message, so CurrentMove may be a different move from one step to
 * the next. NoteFailure keeps what failed, for HasProspects to read when a move is chosen.
 */
using static Fernreach.Client.Battle.Rules.JxFieldBufferType;

namespace Fernreach.Client.Battle.Units;

// Whether the chosen move is really used this time, as which move, and against whom.
public partial class JxCharacterEntity
{
    /// <summary>How long a unit stands still after a move that came to nothing, so that the reason can be read.</summary>
    protected const float FailurePause = 1.8f;
    private const float MetalAndLavaChance = 0.1f;

    /// <summary>The move that the unit started last; while it acts, that is the present one.</summary>
    public SkillId? LastUsedMove => m_historySkillList is [.., var last] ? (SkillId)last.UseSkillId : null;

    /// <summary>The chosen move, at times when there must be one.</summary>
    protected JxSkillInfo CurrentMove => m_currUseSkillInfo!;

    public void PreEnterActiveSkillState()
    {
        SetBattleState(JxEntityBattleState.E_NORMAL_SKILL_ATTACK);
        if (EndsActionAtOnce())
            return;

        JxBattleDataMgr.RemoveFreezeDebuffByUseSkill(CurrentMove.Id, this);
        var (ok, message) = (true, "");

        // Every status is asked, even after a refusal, because some of them draw.
        foreach (var status in m_buffList.ToArray())
            ok &= status.DoBufferActionBeforeSkill(CurrentMove, ref message);
        // Taken now, while ok reflects the statuses alone. A refusal by a status says nothing
        // against the move, so it is not noted as a failed one further down.
        bool isHindered = !ok;
        HandleTauntBufferSkill(CurrentMove);
        HandleTormentSkill(CurrentMove);
        HandleEncoreSkill(CurrentMove);

        // Recorded after taunt, torment and encore have had their say, since the torment check
        // needs LastUsedMove to be the previous move. Chaos and Metronome come later, so the entry
        // keeps the move from before they replace it.
        var use = new UsedSkill(CurrentMove.m_id) { Round = JxBattleDataMgr.m_staTurnCount, IsFaild = m_isInChaos };
        m_historySkillList.Add(use);
        HandleIonDelugeEffect();
        if (ok && !HandleImprisonBuffSkill(CurrentMove))
            (ok, message) = (false, FailureText(CurrentMove));
        if (m_isInChaos)
            ReplaceMoveBy(SkillId.NoPropertySkill);

        // Searched only now, so that the targets suit the move that chaos may have put in place.
        FindTargetList(CurrentMove, false);
        if (IsHaveSubstitute())
            HideSubstituteAvatar();
        // Both last only until the unit acts again, even if this move then fails.
        RemoveBuffer(BuffType.DestinyBond);
        RemoveBuffer(BuffType.Grudge);
        if (ok && m_targetList != null)
            ResolveMove(ref message, ref ok);
        if (m_targetList is [{ } target, ..])
            MeetDefences(target, ref message, ref ok);

        // Spikes or powder may have cost the unit its last HP, which has already ended its action.
        if (IsInDeadState)
            return;
        // Despite its name, the method returns true for a move that gravity allows; HasProspects
        // reads it the same way.
        if (ok && !JxGameEntityUtils.IsUseSkillFailInGravity(CurrentMove))
            (ok, message) = (false, TipText("BATTLE_DLG_136", CurrentMove.m_name));
        if (ok && m_targetList != null)
            ActiveSkillStateEnter();
        else
        {
            // Notes the recorded move and not CurrentMove, which chaos or a calling move may have
            // changed since.
            if (!isHindered)
                NoteFailure((SkillId)use.UseSkillId);
            FailMove(use, message);
        }
    }

    public void HandleTauntBufferSkill(JxSkillInfo skill)
    {
        if (skill.IsStatus && Has(BuffType.Taunt))
            ReplaceMoveBy(SkillId.Struggle);
    }

    public void HandleTormentSkill(JxSkillInfo skill)
    {
        // The present move must not be in the history yet. With A, A recorded, a third A becomes
        // Struggle; Struggle is then the last entry, so A passes the next time.
        if (Has(BuffType.Torment) && m_historySkillList.Count >= 2 && skill.Id == LastUsedMove)
            ReplaceMoveBy(SkillId.Struggle);
    }

    public void HandleEncoreSkill(JxSkillInfo skill)
    {
        // Anything but the move that the encore holds the unit to becomes Struggle.
        if (FindBuffer(BuffType.Encore) is JxEncoreBuffer encore && skill.m_id != encore.SkillId)
            ReplaceMoveBy(SkillId.Struggle);
    }

    /// <summary>Under an ion deluge a normal move is electric until the turn ends.</summary>
    public void HandleIonDelugeEffect()
    {
        // The element test also makes a second call in the same turn harmless: the move is
        // electric by then, and no second listener is added.
        if (!Battle.m_isUseIonDeluge || m_currUseSkillInfo is not { Element: JxRBElementType.E_NORMAL } move)
            return;
        move.Element = JxRBElementType.E_ELECTRIC;
        var turn = new BusListeners();
        turn.Add<int>(JxMacro.CST_BATTLE_TURN_END, Discharge);

        void Discharge(int _)
        {
            // Works on the captured move, because m_currUseSkillInfo may hold another one or null
            // when the turn ends. Clearing the listeners makes this run once.
            move.Element = JxRBElementType.E_NORMAL;
            turn.Clear();
        }
    }

    /// <returns>False when an opponent has sealed the move.</returns>
    public bool HandleImprisonBuffSkill(JxSkillInfo skill) =>
        !Others.Any(other => other.Has(BuffType.Imprison) && other.GetSkillInfoById(skill.m_id) != null);

    /// <summary>A unit that cannot attack drops what it was charging or storing.</summary>
    public void CantAttackRemoveBuffer()
    {
        EndCharging();
        // With m_oldTurn at 4, the status survives a failure in turn 5 and is removed by one in
        // turn 6.
        if (FindBuffer(BuffType.Bide) is { } bide && bide.m_oldTurn + 1 != JxBattleDataMgr.m_staTurnCount)
            RemoveBuffer(BuffType.Bide);
    }

    protected void EndCharging()
    {
        RemoveBuffer(BuffType.EnergyCharge);
        foreach (var refuge in OutOfReachStatuses)
            RemoveBuffer(refuge);
    }

    protected void PassTurn() => CallLater(DelayChangeToPrevState, FailurePause);

    /// <summary>Deals with everything that ends the action before the move counts as used.</summary>
    private bool EndsActionAtOnce()
    {
        if (m_currUseSkillInfo is not { } move)
            return Pass();
        if (Has(BuffType.Flinch))
            return Pass(TipText("BATTLE_TIP_018"));
        if (move.Id == SkillId.BatonPass)
        {
            // Once the window is open, the action ends without PassTurn, so no pause is started
            // here.
            if (!Battle.OpenCharacterChangeWindowByBatonPass(this))
                return Pass();
            move.ConsumePP(this, null);
            return true;
        }
        if (move.Id is SkillId.HealingWish or SkillId.LunarDance)
        {
            // Sleep and taunt are checked here because these two moves return before the statuses
            // are asked.
            if (Has(BuffType.Sleep))
                return Pass(TipText("BATTLE_TIP_0010"));
            if (Has(BuffType.Taunt))
                return Pass(TipText("BATTLE_TIP_0023"));
            if (Battle.FindUsableWavePool(GetBattleIndex()) == null)
                return Pass(BattleTips.Text("BATTLE_TIP_0030"));
            Tip("BATTLE_DLG_003", move.m_name);
            // Must be set before the HP drop to 0, which makes the unit faint at once.
            m_playerEntity.SetNeedToHealingWish(true, move.Id == SkillId.LunarDance);
            SetCurrHp(0, false, true);
            return true;
        }
        if (JxCharacteristicMgr.PreAttackCharacteristicProc(move, this))
            return Pass();
        if (!WeatherMgr.CanUseSkillInWeather(move, this))
            return Pass(FailureText(move));
        // False lets the action go on. Only a player's unit can be stopped by the boss rules
        // below.
        if (m_eCamp != CampType.E_PLAYER || !IsBarredByBoss(move.Id, CampType.E_ENEMY))
            return false;
        if (FindTargetList(move, false) is [var boss, ..])
            return Pass(
                JxBattleDataMgr.IsDailyBossImmuneSkill(move.Id, CampType.E_ENEMY)
                    ? boss.TipText("BATTLE_WARD_STOPS", move.m_name)
                    : boss.TipText("BATTLE_TIP_0034", move.m_name)
            );
        JxStringUtils.LogError($"The move {move.m_name} finds no target.");
        return false;

        bool Pass(string? reason = null)
        {
            if (reason != null)
                JxGameUtils.ShowBattleTips(reason, this);
            // A flinch is the unit's trouble and not the move's, so the move stays eligible in
            // HasProspects.
            if (m_currUseSkillInfo is { } tried && !Has(BuffType.Flinch))
                NoteFailure(tried.Id);
            PassTurn();
            return true;
        }
    }

    /// <summary>Lets a move call another, checks the move's own conditions, and adds what the user's nature brings.</summary>
    private void ResolveMove(ref string message, ref bool ok)
    {
        // May replace the current move, which is why CurrentMove is read afresh in each call that
        // follows.
        HandleMetronome(CurrentMove);
        if (HandleAssistSkill(CurrentMove))
            PreHandleSpeSkill(CurrentMove, ref message, ref ok);
        else
            (ok, message) = (false, FailureText(CurrentMove));

        if (Has(Characteristic.IntensifyMetal) && CurrentMove.Element == JxRBElementType.E_STEEL)
        {
            Receive(BuffType.IncreasePhysicalDefLv, this, 1, chance: MetalAndLavaChance);
            Receive(BuffType.IncreaseSpecialDefLv, this, 1, chance: MetalAndLavaChance);
        }
        else if (Has(Characteristic.LavaPower) && m_targetList is [var target, ..])
        {
            target.Receive(BuffType.Burn, this, chance: MetalAndLavaChance);
            Tip("BATTLE_DLG_292");
        }
    }

    private void MeetDefences(JxCharacterEntity target, ref string message, ref bool ok)
    {
        // Held in a local because losing the last HP to the spikes below clears
        // m_currUseSkillInfo, and the powder check still needs the move.
        var move = CurrentMove;
        // Under a quick guard the priority decides: 1 is stopped, 0 gets through. A crafty shield
        // stops status moves except PerishSong.
        var isWardedOff = target.IsUnder(JxFieldBuffer_QuickGuard)
            ? m_playerEntity.GetCurrUseSkillPriority() >= 1
            : target.IsUnder(JxFieldBuffer_CraftyShield) && move is { IsStatus: true, Id: not SkillId.PerishSong };
        if (isWardedOff)
            (ok, message) = (false, FailureText(move));

        // Touching the shield has its price, two attack stages or an eighth of HP, but ok is left
        // alone: the move is not refused here.
        if (target.Has(BuffType.Protect) && move.Has(MoveMode.E_MEELEE_ATK))
        {
            if (target.m_isUseKingShield)
                this.ChangeStage(BuffType.DecreasePhysicalAtkLv, -2);
            if (target.m_isUseSpikyShield)
                this.ChangeHpByShare(-0.125f);
        }
        if (Has(BuffType.Powder) && move.Element == JxRBElementType.E_FIRE)
        {
            // The PP is paid here because the move is refused and never reaches the attack.
            // Removing the powder lets it go off only once.
            move.ConsumePP(this, m_targetList);
            RemoveBuffer(BuffType.Powder);
            this.ChangeHpByShare(-0.25f);
            (ok, message) = (false, TipText("BATTLE_TIP_0036"));
        }
    }

    private void FailMove(UsedSkill use, string message)
    {
        var move = CurrentMove;
        // These two cost PP even when they fail.
        if (move.Id is SkillId.Rototiller or SkillId.FlowerShield)
            move.ConsumePP(this, m_targetList);
        // An empty message means that no step gave a reason, for example when there is no target
        // list, so the general text is shown.
        JxGameUtils.ShowBattleTips(message == "" ? FailureText(move) : message, this);
        if (IsHaveSubstitute())
            ShowSubstituteAvatar();
        CantAttackRemoveBuffer();
        // The same object is in m_historySkillList, so the history shows the failure too.
        use.IsFaild = true;

        // Handing a signature move to its owner again would refill its PP.
        if (move.Owner != this)
            move.Owner = this;
        move.HandleContinusSkillFaild();
        PassTurn();
    }

    private string FailureText(JxSkillInfo move) => TipText("BATTLE_TIP_009", move.m_name);

    /// <summary>
    /// If the unit has no such fallback, the current move stays, so CurrentMove does not become
    /// null.
    /// </summary>
    private void ReplaceMoveBy(SkillId fallback) =>
        m_currUseSkillInfo = FindSpecialSkillInfo((int)fallback) ?? m_currUseSkillInfo;

    /// <summary>Whether the battle's mode makes the bosses of a camp immune to a move.</summary>
    public static bool IsBarredByBoss(SkillId move, CampType camp) =>
        JxBattleDataMgr.IsMythicalPveImmuneSkill(move, camp)
        || JxBattleDataMgr.IsGuildPveImmuneSkill(move, camp)
        || JxBattleDataMgr.IsDailyBossImmuneSkill(move, camp)
        || JxBattleDataMgr.IsGlodExpBossImmuneSkill(move, camp);
}
