/*
 * Keeps the team that a player borrows for the league and answers the client's requests to change
 * it. Members are found by species, which works because Add refuses a second one of the same
 * species. Borrow makes each creature from LentCreatures and evens out its nature, trait and apex
 * form. LeagueMatches presents this team in battle, and a simulated player gets one through
 * DrawAtRandom.
 */
namespace Fernreach.Server.Modes.League;

public sealed class LeagueTeamState() : SavedState("league-team")
{
    public List<Card> Members { get; set; } = [];
}

/// <summary>The creatures that a player has borrowed from the league's pool, one of a species at most.</summary>
public sealed class LeagueTeam : Feature<LeagueTeamState>
{
    /// <summary>
    /// Ordering and drawing put a new list into the state, so read this anew instead of holding on
    /// to an earlier list.
    /// </summary>
    public List<Card> Members => State.Members;

    public List<int> Regulars => Lender.SpeciesIn(TypedConstant.LeaguePool);

    public List<int> Guests => Lender.SpeciesIn(TypedConstant.LeagueGuests);

    /// <summary>
    /// The index is the position in the list, from 0, so the order of Members is the formation
    /// itself.
    /// </summary>
    public IEnumerable<FairFightFormation> Formation =>
        Members.Select((card, index) => new FairFightFormation { index = index, card = card });

    private LentCreatures Lender => Get<LentCreatures>();

    /// <summary>
    /// Refuses a species outside both pools, one already in the team, or any once the team is full.
    /// A request with several species passes through here one by one, so each check sees those
    /// added before it.
    /// </summary>
    public void Add(int speciesId)
    {
        Require(Regulars.Contains(speciesId) || Guests.Contains(speciesId), "The league does not lend that species.");
        Require(!Members.Exists(card => card.cardId == speciesId), "That species is in your team already.");
        Require(Members.Count < FormationText.Places, "Your team is full.");
        Members.Add(Borrow(speciesId));
    }

    /// <summary>How a simulated player picks a team.</summary>
    public void DrawAtRandom() =>
        State.Members = [.. Lender.Draw(Regulars.Concat(Guests), FormationText.Places).Select(Borrow)];

    [Handles(ProtocolId.E_FairBattle_253005)]
    private FairFightUpdateFormationSC Change(FairFightUpdateFormationCS request)
    {
        Get<Levels>().RequireOpen(SystemType.E_LEAGUE);
        // Nothing but the species is taken from a card that the client sends.
        var species = request.formation.ConvertAll(entry => entry.card?.cardId ?? 0);
        var change = (LeagueTeamChange)request.type;
        switch (change)
        {
            case LeagueTeamChange.Add:
                species.ForEach(Add);
                break;
            case LeagueTeamChange.Remove:
                species.ForEach(id => Members.Remove(MemberOf(id)));
                Require(Members.Count > 0, "Keep at least one creature in the team.");
                break;
            case LeagueTeamChange.Order:
                // Both sides are sorted, so only the order may differ: 3, 1, 2 passes for a team
                // of 1, 2, 3, but a missing, extra or repeated species does not.
                Require(
                    species.Order().SequenceEqual(Members.Select(card => card.cardId).Order()),
                    "That is not your league team."
                );
                // Picks the existing cards instead of borrowing again, so the moves they were
                // taught are kept.
                State.Members = species.ConvertAll(MemberOf);
                break;
            default:
                throw new Refusal("A team cannot be changed in that way.");
        }
        var reply = new FairFightUpdateFormationSC { isChangeOrder = change == LeagueTeamChange.Order };
        reply.formation.AddRange(Formation);
        return reply;
    }

    [Handles(ProtocolId.E_FairBattle_253006)]
    private FairFightChangeSkillSC ChangeMove(FairFightChangeSkillCS request)
    {
        var card = MemberOf(request.cardId);
        var moves = card.skills.ConvertAll(move => move.skillId);
        // An old move of 0 means that the new one is added; otherwise it takes the old one's
        // position. These are ids in a separate list, and the card itself is left to Teach.
        if (request.oldSkillId == 0)
            moves.Add(request.newSKillId);
        else
        {
            Require(moves.Contains(request.oldSkillId), "It does not know that move.");
            moves[moves.IndexOf(request.oldSkillId)] = request.newSKillId;
        }
        Lender.Teach(card, moves);
        var reply = new FairFightChangeSkillSC();
        reply.formations.AddRange(Formation);
        return reply;
    }

    [Listens]
    private void ShowTeam(ProfileViewed viewed)
    {
        // The counterpart of the check in Ladder, which skips these requests, so that one profile
        // is not filled by both.
        if (!viewed.Request.isFairFight)
            return;
        // A bot may be looked up before its first match, when it has no team to show yet.
        if (Player.IsBot && Members.Count == 0)
            DrawAtRandom();
        viewed.Target.defCards.Clear();
        viewed.Target.defCards.AddRange(Members);
    }

    /// <summary>
    /// Refuses instead of giving null, so callers can use the card at once.
    /// </summary>
    private Card MemberOf(int speciesId) =>
        Members.Find(card => card.cardId == speciesId) ?? throw new Refusal("That creature is not in your team.");

    /// <summary>Nature and trait are the same for everybody, so that borrowing again gains nothing.</summary>
    private Card Borrow(int speciesId)
    {
        var (card, species) = (Lender.Lend(speciesId), Get<Roster>().Species(speciesId));
        // The first recommended nature wins; without any, the lent card keeps its own. A species
        // without traits gets 0.
        card.personalityId = TableText.Numbers(species.m_recommendPersonality).FirstOrDefault(card.personalityId);
        card.characteristicId = Tables.Pets.CharacteristicsOf(species).FirstOrDefault()?.m_characteristicId ?? 0;
        card.LendApex(Tables);
        return card;
    }
}
