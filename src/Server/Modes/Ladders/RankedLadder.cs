/*
 * Binds the duel rules of DuelLadder to one contest's grades, ranking and messages. IsAllowed and
 * Adjust keep their defaults here, so no species is barred and level and training count in full.
 */
namespace Fernreach.Server.Modes.Ladders;

public sealed class RankedLadderState() : LadderRecord("ranked-ladder");

/// <summary>Duels in which everything counts.</summary>
public sealed class RankedLadder()
    : DuelLadder<RankedLadderState>(LadderMatch.Ranked, LadderBattle.Ranked, TeamType.E_TYPE_REAL_PVP)
{
    protected override SystemType Function => SystemType.E_PVP;
    protected override RankingPanelEnum Ranking => RankingPanelEnum.WorldServerLeague;
    protected override IEnumerable<LadderGrade> Grades => Tables.UserData.m_realPvpDataList.Select(LadderGrade.Of);

    [AtLogin(LoginPhase.Progress)]
    [Renewed]
    protected override void SendStanding() => Push(ProtocolId.E_REAL_PVP_GET_INFO_1911, Standing());

    [Handles(ProtocolId.E_REAL_PVP_GET_INFO_1911)]
    private PVPBattleSC Standing() => Describe<PVPBattleSC>();
}
