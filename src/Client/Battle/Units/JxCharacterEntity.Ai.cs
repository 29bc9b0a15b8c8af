/*
 * Picks a move for a unit from the battle state, in a fixed precedence: a status that binds it to
 * a move, then an encored move that can still be used, then one of two rule sets. Both rule sets
 * narrow the unit's moves with UsableMoves, rate the attacks by type factor through AttacksOn, and
 * fall back on the move already held and then on NextInTurn. The result rests in
 * m_currUseSkillInfo until SelectSkillByAuto hands it to the side through CommitChoice. NextInTurn
 * keeps its place between calls in m_currAutoUseSkillIndex, which both rule sets share.
 */
namespace Fernreach.Client.Battle.Units;

// Choosing a move for opponents, auto-play and time-outs. Neither rule set makes a random draw.
public partial class JxCharacterEntity
{
    public static bool AiChooseSkillOk(JxSkillInfo skill, JxCharacterEntity ene) =>
        skill.Id != SkillId.DreamEater || ene.Has(BuffType.Sleep);

    /// <summary>Chooses a move against the target and stores it as the side's command.</summary>
    public void SelectSkillByAuto(JxCharacterEntity? target)
    {
        // SelectSkillByBuff has then stored the command itself, so nothing is left to commit.
        if (SelectSkillByBuff())
            return;
        if (!SelectEncoredMove())
        {
            if (IsPlayers || Battle.IsEnemyUseNewAi())
                SelectSkillByNewAI(target);
            else
                SelectSkillByDefaultAI(target);
        }
        CommitChoice();
    }

    /// <summary>
    /// The attack to which the target is weakest, and the first of several; failing that, the moves in turn, self-sacrifice
    /// last.
    /// </summary>
    public void SelectSkillByNewAI(JxCharacterEntity? target)
    {
        m_battleActionType = JxBattleActionType.USE_SKILL;
        var usable = UsableMoves(target);
        // A factor of 0 drops out, so a move that does nothing to the target can come up only
        // through the fallback. When no attack is left, FirstOrDefault gives a tuple whose Skill
        // is null, and that opens the fallback.
        var best = AttacksOn(target, usable)
            .Where(attack => attack.Factor > 0 && !IsLastResort(attack.Skill))
            .OrderByDescending(attack => attack.Factor)
            .FirstOrDefault();
        SetCurrUseSkillInfo(best.Skill ?? m_currUseSkillInfo ?? NextInTurn(usable, passOver: IsLastResort));
    }

    /// <summary>The first attack that the target is weak to; failing that, the moves in turn.</summary>
    public void SelectSkillByDefaultAI(JxCharacterEntity? target)
    {
        m_battleActionType = JxBattleActionType.USE_SKILL;
        var usable = UsableMoves(target);
        var strong = AttacksOn(target, usable).FirstOrDefault(attack => attack.Factor > 1);
        SetCurrUseSkillInfo(strong.Skill ?? m_currUseSkillInfo ?? NextInTurn(usable, passOver: _ => false));
    }

    private static bool IsLastResort(JxSkillInfo skill) => JxSkillInfo.IsLowestPrioritySkill(skill.Id);

    private static IEnumerable<(JxSkillInfo Skill, float Factor)> AttacksOn(
        JxCharacterEntity? target,
        List<JxSkillInfo> moves
    ) =>
        target == null
            ? []
            : moves
                .Where(skill =>
                    !skill.IsStatus && AiChooseSkillOk(skill, target) && !IsBarredByBoss(skill.Id, target.m_eCamp)
                )
                .Select(skill =>
                    (
                        skill,
                        JxRBElementCntx.GetElementFactor(
                            skill.Element,
                            target.m_element1,
                            target.m_element2,
                            target,
                            null,
                            null
                        )
                    )
                );

    private bool SelectEncoredMove()
    {
        if (FindBuffer(BuffType.Encore) is not JxEncoreBuffer encore)
            return false;
        SelectForced(encore.SkillId);
        // An encored move that cannot be used is cleared, because the rule sets would otherwise
        // keep it as the move already held.
        if (m_currUseSkillInfo?.IsCanBeUsed() != true)
            m_currUseSkillInfo = null;
        return m_currUseSkillInfo != null;
    }

    private List<JxSkillInfo> UsableMoves(JxCharacterEntity? target) =>
        m_activeSkillInfoList.FindAll(skill =>
            skill.IsCanBeUsed()
            && !(Battle.IsRealPvp() && JxSkillDataMgr.SharedInstance.IsSkillNotSupportInRealPvp(skill.m_id))
            && ChooseSkillIsOk(skill, out _)
            && HasProspects(skill, target)
        );

    private JxSkillInfo? NextInTurn(List<JxSkillInfo> usable, Predicate<JxSkillInfo> passOver)
    {
        if (usable.Count == 0)
            return FindSpecialSkillInfo((int)SkillId.Struggle);
        if (m_currAutoUseSkillIndex >= usable.Count)
            m_currAutoUseSkillIndex = 0;
        // With three moves and the index at 1, the positions are tried as 1, 2, 0. Taking position
        // 2 sets the index to 3, which the next call wraps to 0. If every move is passed over, the
        // first is returned and the index stays.
        for (int step = 0; step < usable.Count; step++)
        {
            int position = (m_currAutoUseSkillIndex + step) % usable.Count;
            if (passOver(usable[position]))
                continue;
            m_currAutoUseSkillIndex = position + 1;
            return usable[position];
        }
        return usable[0];
    }
}
