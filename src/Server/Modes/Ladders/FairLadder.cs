namespace Fernreach.Server.Modes.Ladders;

public sealed class FairLadderState() : LadderRecord("fair-ladder");

/// <summary>Duels at one level for all, and without what training has added.</summary>
public sealed class FairLadder()
    : DuelLadder<FairLadderState>(LadderMatch.Fair, LadderBattle.Fair, TeamType.E_TYPE_FAIT)
{
    protected override SystemType Function => SystemType.E_FAIR_PVP;
    protected override RankingPanelEnum Ranking => RankingPanelEnum.FairBattle;
    protected override IEnumerable<LadderGrade> Grades =>
        Tables.Personality.m_fairArenaLevelInfoList.Select(LadderGrade.Of);

    /// <summary>On this ladder a score on a boundary belongs to the lower grade.</summary>
    protected override bool Reaches(LadderGrade grade) => State.Score > grade.MinScore;

    protected override void Adjust(PVPPlayer entry)
    {
        int level = TableText.Numbers(Tables.TypedValue(TypedConstant.FairBattleLevel)!.m_nums).First();
        entry.talents.Clear();
        foreach (var card in entry.defCards)
        {
            card.LevelOut(level);
            card.LendApex(Tables);
        }
    }

    protected override void SendStanding() => Push(ProtocolId.E_FAIR_PVP_GET_INFO_1931, Standing());

    [Handles(ProtocolId.E_FAIR_PVP_GET_INFO_1931)]
    [Renewed]
    private FairBattleSC Standing() => Describe<FairBattleSC>();
}
