namespace Fernreach.Client.Battle.Actions;

/// <summary>
/// The class of every unit in the arena. It plays the prepared move as an attack, a status move or a healing move; the
/// return to idle at the end of each is what lets the turn go on.
/// </summary>
public sealed partial class JxCommonRangeEntity : JxCharacterEntity
{
    private const string IdleClip = "idle";
    private const float CrossFadeSeconds = 0.2f;

    /// <summary>For each clip that a move can ask for, what a model that lacks it plays instead, best first.</summary>
    private static readonly Dictionary<string, string[]> SkillClips = new()
    {
        ["hit"] = ["hit", "wing", "crash", "debuffact", "buffact", "snarl", "gush", "tail"],
        ["crash"] = ["crash", "hit", "wing", "debuffact", "buffact", "snarl", "gush", "tail"],
        ["wing"] = ["wing", "hit", "crash", "debuffact", "buffact", "snarl", "gush", "tail"],
        ["tail"] = ["tail", "debuffact", "buffact", "snarl", "gush", "wing", "crash", "hit"],
        ["gush"] = ["gush", "debuffact", "buffact", "snarl", "tail", "wing", "crash", "hit"],
        ["snarl"] = ["snarl", "debuffact", "buffact", "gush", "tail", "wing", "crash", "hit"],
        ["buffact"] = ["buffact", "debuffact", "snarl", "gush", "tail", "wing", "crash", "hit"],
        ["debuffact"] = ["debuffact", "buffact", "snarl", "gush", "tail", "wing", "crash", "hit"],
    };

    private string m_currSkillAnimName = "";

    private static JxBattleDataMgr Store => JxBattleDataMgr.SharedInstance;

    /// <summary>A unit can faint at any point of its own move; nothing that follows may then bring it back to idle.</summary>
    private bool IsActing => GetBattleState() == JxEntityBattleState.E_NORMAL_SKILL_ATTACK;

    private List<JxCharacterEntity> Targets => [.. m_targetList ?? []];

    public override void ActiveSkillStateEnter()
    {
        base.ActiveSkillStateEnter();
        switch ((EffectType)CurrentMove.m_eEffectType)
        {
            case EffectType.E_BUFF or EffectType.E_DEBUFF:
                StartRoutine(DoActiveSkillBuff);
                break;
            case EffectType.E_HEALING:
                StartRoutine(DoActiveSkillHealing);
                break;
            case var _ when Targets.Count > 0:
                StartRoutine(DoActiveSkillAttack);
                break;
            default:
                ClearTargetList();
                PassTurn();
                break;
        }
    }

    public void PlaySkillAnimation(string defaultName)
    {
        m_currSkillAnimName = defaultName;
        if (m_animation == null)
            return;
        if (SkillClips.TryGetValue(defaultName, out var choices))
            m_currSkillAnimName = choices.FirstOrDefault(m_animation.Has, defaultName);
        else
            JxStringUtils.LogError($"There is no kind of move animation {defaultName}.");
        PlayAnimation(m_currSkillAnimName, CrossFadeSeconds, loop: false);
    }

    /// <summary>Waits for the move's clip to end and goes back to the resting pose.</summary>
    private IEnumerator FinishClip()
    {
        while (AnimationIsPlaying(m_currSkillAnimName))
            yield return null;
        if (IsActing)
            PlayAnimation(IdleClip, CrossFadeSeconds, loop: true);
    }

    /// <summary>Whether the move can go on after a wait. A unit that has lost its move meanwhile gives up its action.</summary>
    private bool KeepsMove()
    {
        if (IsActing && m_currUseSkillInfo == null)
            ChangeToIdleState();
        return IsActing;
    }

    private void EndAction(JxSkillInfo move)
    {
        JxEffectProperty.UnactiveEffList(m_activeSkillEffectList, move.m_id);
        if (IsActing)
            ChangeToIdleState();
    }

    private void PlaySound(JxCharacterProfSoundInfo? sound) => StartRoutine(DelayToPlaySound(sound));

    private static void RollStatuses(List<JxCharacterProfBuffInfo> statuses) =>
        statuses.ForEach(status => status.m_rate = JxGameUtils.RollStatus());
}
