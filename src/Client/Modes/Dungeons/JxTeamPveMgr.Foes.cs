using static Fernreach.Tables.Modes.JxBattleActionType;

namespace Fernreach.Client.Modes.Dungeons;

// The captain's client chooses for the foe's two teams, and relays their commands like a player's.
// It draws from the engine's generator only, so the other client stays in step.
public sealed partial class JxTeamPveMgr
{
    /// <summary>In so many of eleven draws the foe picks its move for the target with the least HP.</summary>
    private const int DrawsForWeakest = 7,
        Draws = 11;

    private List<JxBattlePlayerEntity> OwnFoes =>
        m_selfPlayerEntity.m_battleIndex == DungeonRules.CaptainSide ? SidesOf(CampType.E_ENEMY) : [];

    protected override void BeginChoice()
    {
        base.BeginChoice();
        OtherRobotUseSkill();
    }

    protected override void OverRound()
    {
        base.OverRound();
        if (m_isRoundOver && !IsOver)
            OtherRobotEnd();
    }

    protected override void AutoUseSkill(JxBattlePlayerEntity side)
    {
        if (side == m_selfPlayerEntity)
            base.AutoUseSkill(side);
        else if (GetCurrentEntity(side) is { } unit)
            AutoUseSkillByEntity(
                unit,
                [.. SidesOf(CampType.E_PLAYER).Select(GetCurrentEntity).OfType<JxCharacterEntity>()]
            );
    }

    private static JxCharacterEntity? GetCurrentEntity(JxBattlePlayerEntity side) => FieldUnitOf(side);

    /// <summary>A foe sends its reserves in from the back.</summary>
    private static JxCharacterEntity? GetLiveEntity(JxBattlePlayerEntity side) =>
        side.Team.LastOrDefault(unit => !unit.IsDead());

    /// <summary>The first attack whose element does most to the target; failing that, any move that is not barred.</summary>
    private static JxSkillInfo? GetMaxHurtSkill(JxCharacterEntity unit, JxCharacterEntity target)
    {
        var allowed = unit.m_activeSkillInfoList.FindAll(move =>
            !JxSkillDataMgr.SharedInstance.IsSkillNotSupportInRealPvp(move.m_id)
        );
        return allowed
            .Where(move =>
                move is { m_currPPVal: > 0, IsStatus: false }
                && !JxSkillInfo.IsLowestPrioritySkill(move.Id)
                && FactorOf(move) > 0
                && unit.ChooseSkillIsOk(move, out _)
                && JxCharacterEntity.AiChooseSkillOk(move, target)
                && unit.HasProspects(move, target)
            )
            .MaxBy(FactorOf)
            ?? (allowed.Count > 0 ? Rng.Pick(allowed) : null);

        float FactorOf(JxSkillInfo move) => JxRBElementCntx.FactorAgainst(target, move.Element);
    }

    private void AutoUseSkillByEntity(JxCharacterEntity unit, List<JxCharacterEntity> targets)
    {
        if (targets.Count == 0)
            return;
        var weakestFirst = targets.OrderBy(target => target.GetCurrHp()).ToList();
        var aim = weakestFirst[targets.Count > 1 && Rng.Range(0, Draws) >= DrawsForWeakest ? 1 : 0];
        if (GetMaxHurtSkill(unit, aim) is { } move)
            CharacterEntityUseSkill(unit.m_playerEntity, move.m_id);
    }

    /// <summary>Whom a move was picked for does not decide whom it is used on.</summary>
    private void CharacterEntityUseSkill(JxBattlePlayerEntity side, int skillId)
    {
        side.SetBattleCmdInfo(USE_SKILL, skillId, GetCurrentEntity(side));
        base.AutoUseSkill(side);
    }

    private void OtherRobotUseSkill()
    {
        foreach (var side in OwnFoes)
        {
            if (GetCurrentEntity(side) is not { } unit)
            {
                SendActionReq(side.m_battleIndex, DO_NOTHING);
                continue;
            }
            if (!AutoSelectSkillByBuff(unit))
                AutoUseSkill(side);
            SendActionReq(side, NONE, null);
        }
    }

    private void OtherRobotEnd()
    {
        foreach (var side in OwnFoes)
        {
            if (GetCurrentEntity(side) is null && GetLiveEntity(side) is { } reserve)
            {
                side.SetBattleCmdInfo(CHANGE_RB, 0, null, reserve);
                SendActionReq(side, NONE, null);
            }
            else
                SendActionReq(side.m_battleIndex, TURN_END);
        }
    }
}
