using static Fernreach.Tables.Creatures.TeamType;

namespace Fernreach.Server.Creatures.Teams;

/// <summary>A team has been saved or has gained a member.</summary>
public sealed record TeamChanged(TeamType Type) : GameEvent;

/// <summary>The player has chosen other members for a team.</summary>
public sealed record TeamChosen(TeamType Type) : GameEvent;

/// <summary>A player's teams, one per game mode. Only the player changes them.</summary>
public sealed class Formations : Feature<FormationsState>
{
    /// <summary>From this level on the contests admit a creature.</summary>
    public const int LowestContestLevel = 10;

    /// <summary>
    /// The teams that are the adventure team, as far as their rules admit it, until the player has chosen another, and
    /// their places.
    /// </summary>
    internal static readonly Dictionary<TeamType, int> Followers = new()
    {
        [E_TYPE_PVP] = FormationText.Places,
        [E_TYPE_REAL_PVP] = FormationText.Places,
        [E_TYPE_CHAMPION] = FormationText.Places,
        [E_TYPE_TEAM_PVE] = DungeonRules.TeamSize,
        [E_TYPE_FAIT] = FormationText.Places,
        [E_TYPE_STANDARD] = FormationText.Places,
        [E_TYPE_ROAD_MUSEUM_PVP] = FormationText.Places,
        [E_TYPE_TEAM_PVP] = PairLadder.MostCreatures,
        [E_TYPE_RoYAL] = RoyalReferee.Creatures,
        [E_TYPE_RoYAL_SD] = RoyalReferee.Creatures,
    };

    private bool _changed;

    private Roster Roster => Get<Roster>();

    /// <summary>The creatures that fill the storage: all but the adventure team.</summary>
    public int StoredCount => Roster.All.Count - IdsOf(E_TYPE_PVE).Count;

    /// <summary>A new creature would find a place, on the adventure team or in storage.</summary>
    public bool HasRoom =>
        IdsOf(E_TYPE_PVE).Count < FormationText.Places || StoredCount < Get<Capacities>().Of(UpperLimitType.Computer);

    /// <summary>How many new creatures of a species would find a place.</summary>
    public int RoomFor(int speciesId) =>
        Math.Max(0, Get<Capacities>().Of(UpperLimitType.Computer) - StoredCount)
        + (IsMorsel(speciesId) ? 0 : FormationText.Places - IdsOf(E_TYPE_PVE).Count);

    /// <summary>The power of the adventure team.</summary>
    public int Power => Members().Sum(Tables.PowerOf);

    public List<Card> Members(TeamType type = E_TYPE_PVE) => IdsOf(type).ConvertAll(Roster.Owned);

    public Formation Describe(TeamType type) => new() { type = (int)type, info = FormationText.Write(IdsOf(type)) };

    /// <summary>Replaces a team, or refuses the request.</summary>
    public void Set(TeamType type, List<long> ids)
    {
        Require(Enum.IsDefined(type) && type < E_TYPE_FAIRBATTLE, "There is no such team.");
        Require(ids.Count <= FormationText.Places, $"A team has room for {FormationText.Places} creatures.");
        Require(ids.Distinct().Count() == ids.Count, "A creature can take only one place in a team.");
        Require(type != E_TYPE_PVE || ids.Count > 0, "Keep at least one creature in your team.");
        ids.ForEach(id => Roster.Free(id, CreatureUse.Team));
        Store(type, ids);
        State.Newcomers.Clear();
    }

    /// <summary>Replaces a team as the player wishes, or refuses the request.</summary>
    public void Choose(TeamType type, List<long> ids)
    {
        var before = State.Teams.GetValueOrDefault((int)type) ?? [];
        Set(type, ids);
        if (!ids.ToHashSet().SetEquals(before))
            Player.Raise(new TeamChosen(type));
    }

    /// <summary>Tells the client again, since other members of the adventure team are admitted to a mode now.</summary>
    public void Readmit() => _changed = true;

    /// <summary>Gives up the place that a creature took on arrival, so that it can be released on the spot.</summary>
    public void TurnAway(long id)
    {
        if (!State.Newcomers.Contains(id))
            return;
        // A summons brings several, and each of the others can still be turned away.
        List<long> others = State.Newcomers.FindAll(other => other != id);
        Set(E_TYPE_PVE, IdsOf(E_TYPE_PVE).FindAll(member => member != id));
        State.Newcomers = others;
    }

    public override void Flush()
    {
        if (!_changed)
            return;
        _changed = false;
        // The client must know a creature before a team names it.
        Roster.Flush();
        Push(ProtocolId.E_GET_FORMATIONS_1501, List());
    }

    [AtLogin(LoginPhase.Teams)]
    private void SendAll()
    {
        _changed = true;
        Flush();
    }

    [Handles(ProtocolId.E_GET_FORMATIONS_1501)]
    private GetFormationsSC List()
    {
        var message = new GetFormationsSC { usePVEFormation = !State.Teams.ContainsKey((int)E_TYPE_PVP) };
        message.formations.AddRange(
            State
                .Teams.Keys.Select(type => (TeamType)type)
                .Union([E_TYPE_PVE, .. Followers.Keys])
                .Order()
                .Select(Describe)
        );
        return message;
    }

    [Handles(ProtocolId.E_UPDATE_FORMATION_1502)]
    private void Save(UpdateFormationCS request)
    {
        _changed = true;
        var stored = StoredCount;
        foreach (var formation in request.formations)
        {
            var (type, ids) = ((TeamType)formation.type, FormationText.Members(formation.info));
            Require(
                ids.TrueForAll(id => IsOldEnough(Roster.Owned(id), type)),
                $"This contest takes creatures of level {LowestContestLevel} or more."
            );
            Choose(type, ids);
        }
        // The switch says something only about the arena's own team: the windows of the others never fill it in.
        if (
            request.usePVEFormation
            && request.formations.TrueForAll(team => (TeamType)team.type is E_TYPE_PVE or E_TYPE_PVP)
        )
            State.Teams.Remove((int)E_TYPE_PVP);
        RequireRoom(stored);
    }

    [Handles(ProtocolId.E_DOWN_FORMATION_1503)]
    private void LeaveAll(EasyShuttleOfExitFormationCS request) => Withdraw(Roster.Owned(request.petId).id);

    /// <summary>Takes a creature off all its teams, or refuses the request.</summary>
    /// <returns>Its place in each, for <see cref="Rejoin"/>.</returns>
    public Dictionary<int, int> Withdraw(long id)
    {
        var stored = StoredCount;
        var places = State
            .Teams.Where(team => team.Value.Contains(id))
            .ToDictionary(team => team.Key, team => team.Value.IndexOf(id));
        foreach (int type in places.Keys)
            Set((TeamType)type, State.Teams[type].FindAll(member => member != id));
        RequireRoom(stored);
        return places;
    }

    /// <summary>Gives a creature its places back in those teams that still exist and have room.</summary>
    public void Rejoin(long id, Dictionary<int, int> places)
    {
        foreach (var (type, place) in places)
            if (
                State.Teams.TryGetValue(type, out var team)
                && !team.Contains(id)
                && team.Count < Followers.GetValueOrDefault((TeamType)type, FormationText.Places)
            )
                Store((TeamType)type, [.. team.Take(place), id, .. team.Skip(place)]);
    }

    /// <summary>Refuses a request that has filled the storage beyond its capacity.</summary>
    public void RequireRoom(int storedBefore) =>
        Require(
            StoredCount <= Math.Max(storedBefore, Get<Capacities>().Of(UpperLimitType.Computer)),
            "Your storage is full."
        );

    /// <summary>Morsels are food, and do not join the team by themselves.</summary>
    private bool IsMorsel(int speciesId) => Roster.Species(speciesId).m_type == (int)AttrType.E_TYPE_IMPR_MAT;

    [Listens]
    private void FillFreePlace(CreatureObtained obtained)
    {
        if (!IsMorsel(obtained.Card.cardId) && IdsOf(E_TYPE_PVE) is { Count: < FormationText.Places } team)
        {
            Store(E_TYPE_PVE, [.. team, obtained.Card.id]);
            State.Newcomers.Add(obtained.Card.id);
        }
    }

    [Listens]
    private void Readmit(CreatureLevelled levelled)
    {
        if (levelled.OldLevel < LowestContestLevel && levelled.Card.level >= LowestContestLevel)
            Readmit();
    }

    /// <summary>The new form may be banned somewhere, or have another element.</summary>
    [Listens]
    private void Readmit(CreatureEvolved _) => Readmit();

    [Listens]
    private void Answer(CreatureWanted wanted)
    {
        long id = wanted.Card.id;
        if (State.Teams.Keys.Any(type => ChosenFor((TeamType)type).Contains(id)))
            wanted.Hold(CreatureDuty.Team, "is on a team. Take it off first.");
        if (IdsOf(E_TYPE_PVE) is [var last] && last == id)
            wanted.Hold(CreatureDuty.LastOfTeam, "is the only one on your team.");
    }

    [Listens]
    private void Dismiss(CreatureRemoved removed)
    {
        State.Newcomers.Remove(removed.Card.id);
        foreach (var (type, team) in State.Teams.Where(team => team.Value.Contains(removed.Card.id)).ToList())
            Keep((TeamType)type, team.FindAll(member => member != removed.Card.id));
    }

    private List<long> IdsOf(TeamType type) =>
        ChosenFor(type) is { Count: > 0 } chosen ? chosen
        : Followers.TryGetValue(type, out int places)
            ? [.. IdsOf(E_TYPE_PVE).Where(id => Roster.Find(id) is { } card && IsAdmitted(card, type)).Take(places)]
        : [];

    /// <summary>An old save may hold members who are too young for a contest.</summary>
    private List<long> ChosenFor(TeamType type)
    {
        var saved = State.Teams.GetValueOrDefault((int)type) ?? [];
        return IsContest(type)
            ? saved.FindAll(id => Roster.Find(id) is not { } card || IsOldEnough(card, type))
            : saved;
    }

    /// <summary>Whether a member of the adventure team may take part in a mode that has no other team.</summary>
    private bool IsAdmitted(Card card, TeamType type) =>
        type switch
        {
            E_TYPE_STANDARD => IsOldEnough(card, type) && Get<StandardLadder>().IsAllowed(card),
            E_TYPE_ROAD_MUSEUM_PVP => Get<Halls>().IsAdmitted(card),
            _ => IsOldEnough(card, type),
        };

    public static bool IsOldEnough(Card card, TeamType type) => !IsContest(type) || card.level >= LowestContestLevel;

    private static bool IsContest(TeamType type) =>
        type is E_TYPE_REAL_PVP or E_TYPE_STANDARD or E_TYPE_TEAM_PVP or E_TYPE_RoYAL or E_TYPE_RoYAL_SD;

    private void Store(TeamType type, List<long> ids)
    {
        Keep(type, ids);
        Player.Raise(new TeamChanged(type));
    }

    private void Keep(TeamType type, List<long> ids)
    {
        if (ids.Count == 0 && Followers.ContainsKey(type))
            State.Teams.Remove((int)type);
        else
            State.Teams[(int)type] = [.. ids];
        _changed = true;
    }
}
