/*
 * Binds the duel rules of DuelLadder to a contest that bars listed species but leaves the
 * creatures' level and training alone.
 */
namespace Fernreach.Server.Modes.Ladders;

public sealed class StandardLadderState() : LadderRecord("standard-ladder");

/// <summary>Duels without the banned species.</summary>
public sealed class StandardLadder()
    : DuelLadder<StandardLadderState>(LadderMatch.Standard, LadderBattle.Standard, TeamType.E_TYPE_STANDARD)
{
    protected override SystemType Function => SystemType.E_STANDARD_PVP;
    protected override RankingPanelEnum Ranking => RankingPanelEnum.StandardBattle;
    protected override IEnumerable<LadderGrade> Grades =>
        Tables.Personality.m_standardAwardInfoList.Select(LadderGrade.Of);

    public override bool IsAllowed(Card card) =>
        Tables.Species(card.cardId)?.IsOf(Tables.Personality.m_standardArenaInfoList.Select(ban => ban.m_prohibitPetId))
        != true;

    protected override void SendStanding() => Push(ProtocolId.E_STABDARD_PVP_GET_INFO_1941, Standing());

    [Handles(ProtocolId.E_STABDARD_PVP_GET_INFO_1941)]
    [Renewed]
    private StandardBattleSC Standing() => Describe<StandardBattleSC>();
}
