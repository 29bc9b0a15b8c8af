/*
 * Two ladders of free-for-alls, plain and SD, share their rules through one base class and supply
 * their own ids, grade tables and referee. Settle makes a deserter wait, and PutsOff consults that
 * same wait before a later match, so walking out of one kind also holds the player back from the
 * other.
 */
namespace Fernreach.Server.Modes.Royal;

/// <summary>A ladder of free-for-alls.</summary>
public abstract class RoyalLadder<TState>(ManySidedBattle battleType, TeamType team)
    : FourSidedLadder<TState>(battleType, team)
    where TState : LadderRecord, new()
{
    protected override string TeamRule => "This contest takes a team of exactly three creatures.";

    /// <summary>
    /// While a wait runs this is true, and TellWait has by then pushed the seconds left to the
    /// client.
    /// </summary>
    public override bool PutsOff() => Get<Desertion>().TellWait();

    /// <summary>
    /// Leaving alone brings no wait: HasDeserted is false for a player who went after the whole
    /// team had fainted.
    /// </summary>
    public override void Settle(Match match, Seat seat)
    {
        base.Settle(match, seat);
        if (RoyalReferee.HasDeserted(seat))
            Get<Desertion>().Punish();
    }

    /// <summary>
    /// Shares the referee's constant, 3; TeamRule spells the number out and must change with it.
    /// </summary>
    protected override bool IsTeamSize(int count) => count == RoyalReferee.Creatures;
}

public sealed class PlainRoyalState() : LadderRecord("royal");

public sealed class PlainRoyal() : RoyalLadder<PlainRoyalState>(ManySidedBattle.Royal, TeamType.E_TYPE_RoYAL)
{
    public override int? MatchType => (int)ManySidedMatch.Royal;
    protected override SystemType Function => SystemType.E_HUANGJIA_ID;
    protected override RankingPanelEnum Ranking => RankingPanelEnum.Royal;
    protected override IEnumerable<LadderGrade> Grades => Tables.UserData.m_royalDataList.Select(LadderGrade.Of);

    public override Referee NewReferee() => new RoyalReferee(isSD: false);

    [Handles(ProtocolId.E_REAL_PVP_GET_ROYAL_INFO_1921)]
    [Renewed]
    private RoyalBattleSC Standing() => Describe<RoyalBattleSC>();
}

public sealed class SdRoyalState() : LadderRecord("royal-sd");

public sealed class SdRoyal() : RoyalLadder<SdRoyalState>(ManySidedBattle.RoyalSD, TeamType.E_TYPE_RoYAL_SD)
{
    public override int? MatchType => (int)ManySidedMatch.RoyalSD;
    protected override SystemType Function => SystemType.E_ROYAL_SD;
    protected override RankingPanelEnum Ranking => RankingPanelEnum.RoyalSD;
    protected override IEnumerable<LadderGrade> Grades => Tables.UserData.m_royalSDDataList.Select(LadderGrade.Of);

    public override Referee NewReferee() => new RoyalReferee(isSD: true);

    [Handles(ProtocolId.E_REAL_PVP_GET_ROYAL_SD_INFO_1922)]
    [Renewed]
    private RoyalBattleSC Standing() => Describe<RoyalBattleSC>();
}
