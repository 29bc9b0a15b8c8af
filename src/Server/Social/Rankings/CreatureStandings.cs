namespace Fernreach.Server.Social.Rankings;

/// <summary>Keeps a player's highest creature and the size of their collection in the rankings.</summary>
public sealed class CreatureStandings : Feature
{
    private bool _isStale;

    public override void Flush()
    {
        if (_isStale)
            Record();
    }

    [Listens]
    private void Notice(CreatureObtained _) => _isStale = true;

    [Listens]
    private void Notice(CreatureLevelled _) => _isStale = true;

    [Listens]
    private void Notice(CreatureEvolved _) => _isStale = true;

    [Listens]
    private void Notice(CreatureRemoved _) => _isStale = true;

    /// <summary>Also catches what no event tells of, such as a creature that was set back.</summary>
    [Listens]
    private void Notice(StandingsAsked _) => Record();

    [AtLogin(LoginPhase.Progress)]
    private void Record()
    {
        _isStale = false;
        var (roster, standings) = (Get<Roster>(), Get<Standings>());
        var highest = roster.All.MaxBy(card => card.level);
        standings.Record(
            RankingPanelEnum.PetLevel,
            highest?.level ?? 0,
            Tables.Species(highest?.cardId ?? 0)?.m_name ?? ""
        );
        standings.Record(RankingPanelEnum.PetCollect, Get<Profile>().SpeciesFound);
    }
}
