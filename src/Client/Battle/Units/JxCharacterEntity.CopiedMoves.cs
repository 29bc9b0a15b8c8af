/*
 * Replaces a calling move by the move it calls or, for Mimic, learns one in its place. Metronome
 * and Assist pick an id and go through CallRandomMove, while Mirror Move, Sleep Talk and Me First
 * prepare their move themselves; all five end in HandOverTo, which charges the caller and sets
 * m_currUseSkillInfo. Where the caller's effects are shown, that must happen before this step, as
 * they are looked up by CurrentMove. A bool tells whether the use may go on.
 */
namespace Fernreach.Client.Battle.Units;

// The moves that call or copy another move.
public partial class JxCharacterEntity
{
    private const float MeFirstFactor = 1.5f;
    /// <summary>
    /// Counts the names in SkillId, so added moves widen the draw. An id for which no move can be
    /// created ends as Ember in CreateCalledMove.
    /// </summary>
    private static readonly int MetronomeRange = Enum.GetNames<SkillId>().Length;

    /// <summary>Shows the effects of the current move, or those of its turn of preparation.</summary>
    public void ActiveActiveSkillEffects(bool isPreEffect = false)
    {
        if (m_eCamp == CampType.E_PLAYER)
            JxEffectProperty.ActiveEffListLeft(m_activeSkillEffectList, true, CurrentMove.m_id, isPreEffect);
        else
            JxEffectProperty.ActiveEffListRight(m_activeSkillEffectList, true, CurrentMove.m_id, isPreEffect);
    }

    /// <summary>Turns a metronome into a random move that the unit does not know. An attack keeps the targets.</summary>
    public bool HandleMetronome(JxSkillInfo skill)
    {
        if (skill.Id != SkillId.Metronome)
            return true;
        SkillId called;
        // Draws again until the id is allowed and unknown to the unit, so at least one id in the
        // range must pass both tests.
        do called = SkillId.ThunderShock + JxGameUtils.Random(MetronomeRange);
        while (JxSkillInfo.IsNotCopyByMetronome(called) || GetSkillInfoById((int)called) != null);
        CallRandomMove(skill, called, StopMetronomeEffect);
        if (IsFriendly(CurrentMove))
            FindTargetList(CurrentMove, true);
        return true;
    }

    /// <returns>False when an assist finds no move in the team to borrow.</returns>
    public bool HandleAssistSkill(JxSkillInfo skill)
    {
        if (skill.Id != SkillId.Assist)
            return true;
        var partners = m_playerEntity.Team.Where(partner => partner != this);
        // Distinct gives a move known to two partners the same chance as one known to a single
        // partner.
        var candidates = partners
            .SelectMany(partner => partner.m_activeSkillInfoList)
            .Select(move => move.Id)
            .Distinct()
            .ToList();
        while (candidates.Count > 0)
        {
            var pick = candidates[JxGameUtils.Random(candidates.Count)];
            if (!JxSkillInfo.IsNotUseByAssist(pick))
            {
                CallRandomMove(skill, pick, StopAssistEffect);
                FindTargetList(CurrentMove, true);
                return true;
            }
            // Dropping the refused move ends the loop after at most one draw per candidate and
            // keeps the chances of the rest equal.
            candidates.Remove(pick);
        }
        return false;
    }

    private bool MirrorLastMove(JxSkillInfo mirror, JxCharacterEntity target)
    {
        if (target.LastUsedMove is not { } last)
            return false;
        // The effects play even if the move turns out to be barred below; no PP is spent then, as
        // HandOverTo is not reached.
        ShowCallingMove(mirror, StopMirrorMoveEffect);
        if (JxSkillInfo.SkillNotUseByMirrorMove(last))
            return false;

        // A copy, so that nothing done with the move touches the opponent's own record.
        var known = target.GetSkillInfoById((int)last);
        var mirrored = known?.Clone() ?? CreateCalledMove(last);
        // The copy carries the PP left on the opponent's move; a newly created move keeps its own.
        mirrored.m_currPPVal = known?.m_currPPVal ?? mirrored.m_currPPVal;
        mirrored.NoComsumePPValue = true;
        // Comes before FindTargetList, so that the caller's PP is spent with the targets it was
        // used on.
        HandOverTo(mirrored, mirror);
        FindTargetList(mirrored, false);
        return true;
    }

    private bool TalkInSleep(JxSkillInfo talk)
    {
        var candidates = m_activeSkillInfoList.FindAll(move => !JxSkillInfo.IsNotCopyBySleepTalk(move.Id));
        if (candidates.Count == 0)
            return false;
        var murmured = candidates[JxGameUtils.Random(candidates.Count)];
        ShowCallingMove(talk, StopSleepTalkEffect);
        murmured.NoComsumePPValue = true;
        HandOverTo(murmured, talk);
        FindTargetList(murmured, true);
        return true;
    }

    private bool PreemptMove(JxSkillInfo meFirst, JxCharacterEntity target)
    {
        // Fails once the target has acted, or if its chosen move is missing or has no power above
        // 0.
        if (target.m_playerEntity.m_hadDoThisAction || target.m_currUseSkillInfo is not { m_skillPower: > 0 } intended)
            return false;
        HandOverTo(CreateCalledMove(intended.Id), meFirst);
        // Only after the hand-over is CurrentMove the borrowed move, whose power of 80, for
        // example, becomes 120.
        CurrentMove.m_skillPower *= MeFirstFactor;
        return true;
    }

    /// <summary>Learns the target's last move in the mimic's place.</summary>
    private bool MimicLastMove(JxCharacterEntity target)
    {
        if (
            target.LastUsedMove is not { } last
            || JxSkillInfo.SkillNotUseByMimic(last)
            || GetSkillInfoById((int)last) != null
        )
            return false;
        // If the target no longer holds the move, or no slot holds Mimic and FindIndex gives -1,
        // the list stays as it is and the use still counts as a success.
        if (
            target.GetSkillInfoById((int)last) is { } model
            && m_activeSkillInfoList.FindIndex(move => move.Id == SkillId.Mimic) is >= 0 and var slot
        )
        {
            m_activeSkillInfoList[slot] = model.Clone();
            Messenger.Broadcast(JxMacro.CST_BATTLE_UPDATE_CURR_ENTITY, this);
        }
        return true;
    }

    private void CallRandomMove(JxSkillInfo caller, SkillId called, JxTimerMgr.TimerCallBack stopEffect)
    {
        ShowCallingMove(caller, stopEffect);
        StartRoutine(DelayToPlaySound(caller.m_inActionSoundInfo));
        HandOverTo(CreateCalledMove(called), caller);
        CurrentMove.CopyByMetronome = true;
    }

    /// <summary>Shows the calling move's effects for as long as its clip would play.</summary>
    private void ShowCallingMove(JxSkillInfo caller, JxTimerMgr.TimerCallBack stopEffect)
    {
        ActiveActiveSkillEffects();
        JxTimerMgr.StartTimer(
            JxTimerID.E_STOP_ACTIVEEFFECT,
            JxGameUtils.GetAnimationStateLength(caller.m_animName, m_animation),
            stopEffect
        );
    }

    /// <summary>
    /// The timer's callback takes no argument, so each calling move has a method of its own to name
    /// whose effects stop.
    /// </summary>
    private void StopMetronomeEffect() => StopEffectsOf(SkillId.Metronome);

    private void StopAssistEffect() => StopEffectsOf(SkillId.Assist);

    private void StopMirrorMoveEffect() => StopEffectsOf(SkillId.MirrorMove);

    private void StopSleepTalkEffect() => StopEffectsOf(SkillId.SleepTalk);

    private void StopEffectsOf(SkillId move)
    {
        // The timer may fire after the unit has been destroyed.
        if (!IsDestroyed)
            JxEffectProperty.UnactiveEffList(m_activeSkillEffectList, (int)move);
    }

    private void HandOverTo(JxSkillInfo called, JxSkillInfo caller)
    {
        caller.ConsumePP(this, m_targetList);
        called.StartByOtherSKill = true;
        m_currUseSkillInfo = called;
    }

    /// <summary>A move that the game cannot show comes out as a small flame.</summary>
    private static JxSkillInfo CreateCalledMove(SkillId id) =>
        JxSkillDataMgr.SharedInstance.CreateSkillInfo((int)id)
        ?? JxSkillDataMgr.SharedInstance.CreateSkillInfo((int)SkillId.Ember)!;
}
