using static Fernreach.Tables.Moves.SkillId;

namespace Fernreach.Client.Battle.Units;

// Whether a move is worth choosing. Nothing here draws a number, and only choices depend on it.
public partial class JxCharacterEntity
{
    /// <summary>What came to nothing since a move of the unit last worked. It may do so again.</summary>
    private readonly HashSet<SkillId> _failedMoves = [];

    /// <summary>The moves that did nothing to somebody, for as long as their trait and element stay the same.</summary>
    private readonly HashSet<(SkillId, JxCharacterEntity, Characteristic, JxRBElementType)> _immunities = [];

    /// <summary>Whether a move that is chosen now can work when the unit's turn comes, as far as one can tell.</summary>
    public bool HasProspects(JxSkillInfo skill, JxCharacterEntity? target)
    {
        if (_failedMoves.Contains(skill.Id))
            return false;
        if (target == null)
            return true;
        bool isHopeless = skill.Id switch
        {
            // The turn to come counts already when they are used.
            FakeOut or MatBlock => m_battleTurnCount > 1,
            // These depend on what the target does in that turn.
            SuckerPunch or FocusPunch => false,
            BatonPass or HealingWish or LunarDance => Battle.FindUsableWavePool(GetBattleIndex()) == null,
            _ => IsPointless(skill, target) || !FindsTarget(skill),
        };
        return !isHopeless
            && WeatherMgr.CanUseSkillInWeather(skill, this)
            && JxGameEntityUtils.IsUseSkillFailInGravity(skill)
            && !IsBarredByBoss(skill.Id, target.m_eCamp)
            && !_immunities.Contains(ImmunityOf(target, skill.Id))
            && !target.SkillNoEffectByType(skill)
            && ChangesSomething(skill, target);
    }

    private static (SkillId, JxCharacterEntity, Characteristic, JxRBElementType) ImmunityOf(
        JxCharacterEntity unit,
        SkillId move
    ) => (move, unit, unit.GetCharacteristicId(), unit.m_element1);

    private void NoteFailure(SkillId move) => _failedMoves.Add(move);

    private void NoteImmunity(SkillId move, JxCharacterEntity target) => _immunities.Add(ImmunityOf(target, move));

    /// <summary>For the moves that look for targets of their own, such as whoever has just hit the unit.</summary>
    private bool FindsTarget(JxSkillInfo skill)
    {
        var kept = m_targetList;
        bool finds = !HandleSpeFindTargt(skill) || m_targetList is [_, ..];
        m_targetList = kept;
        return finds;
    }

    /// <summary>
    /// A healing move is for the wounded. Any other status move is spent once everything that it gives is there, or as
    /// high or low as it goes.
    /// </summary>
    private bool ChangesSomething(JxSkillInfo skill, JxCharacterEntity target) =>
        !skill.IsStatus
        || (
            skill.m_eAttackType == (int)AttackType.E_HEALING_ONE || JxSkillInfo.IsAddHpTypeSkill(skill.Id)
                ? GetCurrHp() < GetDefaultHp() || (skill.Id == Rest && HasMajorStatus)
                : skill.m_buffInfoList.Count == 0 || GivesSomething(skill, target)
        );

    private bool GivesSomething(JxSkillInfo skill, JxCharacterEntity target) =>
        skill.m_buffInfoList.Exists(status =>
        {
            var unit = IsFriendly(skill) || status.m_targetType == (int)TargetType.E_TO_MYSELF ? this : target;
            if (StageStatus.Of(status.Type) is { } stage)
                return status.Type == stage.Raise
                    ? stage.Get(unit) < m_maxLevelValue
                    : stage.Get(unit) > -m_maxLevelValue;
            return JxCharacterBuffer.IsExceptionBuffer(status.Type)
                ? !unit.HasMajorStatus && !unit.TypeImmuneBuffer(status.Type)
                : !unit.Has(status.Type);
        });
}
