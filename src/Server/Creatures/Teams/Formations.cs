using static Fernreach.Tables.Creatures.TeamType;

namespace Fernreach.Server.Creatures.Teams;

public sealed class FormationsState() : SavedState("formations")
{
    /// <summary>The members of each team, in order and without gaps, by the team's type.</summary>
    public Dictionary<int, List<long>> Teams { get; set; } = [];

    /// <summary>The client keeps the arena team in step with the adventure team.</summary>
    public bool UsePveFormation { get; set; } = true;

    /// <summary>The creature that last took a free place by itself; 0 once the player has saved a team since.</summary>
    public long Newcomer { get; set; }
}

/// <summary>A team has been saved or has gained a member.</summary>
public sealed record TeamChanged(TeamType Type) : GameEvent;

/// <summary>A player's teams, one per game mode.</summary>
public sealed class Formations : Feature<FormationsState>
{
    private bool _changed;

    private Roster Roster => Get<Roster>();

    /// <summary>The creatures that fill the storage: all but the adventure team.</summary>
    public int StoredCount => Roster.All.Count - IdsOf(E_TYPE_PVE).Count;

    /// <summary>A new creature would find a place, on the adventure team or in storage.</summary>
    public bool HasRoom =>
        IdsOf(E_TYPE_PVE).Count < FormationText.Places || StoredCount < Get<Capacities>().Of(UpperLimitType.Computer);

    /// <summary>The power of the adventure team.</summary>
    public int Power => Members().Sum(Tables.PowerOf);

    public List<Card> Members(TeamType type = E_TYPE_PVE) => IdsOf(type).ConvertAll(Roster.Owned);

    public bool IsInAnyTeam(long id) => State.Teams.Values.Any(team => team.Contains(id));

    public Formation Describe(TeamType type) => new() { type = (int)type, info = FormationText.Write(IdsOf(type)) };

    /// <summary>Replaces a team, or refuses the request.</summary>
    public void Set(TeamType type, List<long> ids)
    {
        Require(type is >= E_TYPE_PVE and < E_MAX, "There is no such team.");
        Require(ids.Count <= FormationText.Places, $"A team has room for {FormationText.Places} creatures.");
        Require(ids.Distinct().Count() == ids.Count, "A creature can take only one place in a team.");
        Require(type != E_TYPE_PVE || ids.Count > 0, "Keep at least one creature in your team.");
        Require(!ids.Select(Roster.Owned).Any(card => card.inHatch), "That creature is looking after an egg.");
        Store(type, ids);
    }

    /// <summary>Gives up the place that a creature took on arrival, so that it can be released on the spot.</summary>
    public void TurnAway(long id)
    {
        if (id == State.Newcomer)
            Set(E_TYPE_PVE, IdsOf(E_TYPE_PVE).FindAll(member => member != id));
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
        var message = new GetFormationsSC { usePVEFormation = State.UsePveFormation };
        message.formations.AddRange(
            State
                .Teams.Keys.Union([(int)E_TYPE_PVE, (int)E_TYPE_REAL_PVP])
                .Order()
                .Select(type => Describe((TeamType)type))
        );
        return message;
    }

    [Handles(ProtocolId.E_UPDATE_FORMATION_1502)]
    private void Save(UpdateFormationCS request)
    {
        _changed = true;
        // The windows of the other modes never fill the switch in.
        if (
            request.formations.Count == 0
            || request.formations.Exists(team => (TeamType)team.type is E_TYPE_PVE or E_TYPE_PVP)
        )
            State.UsePveFormation = request.usePVEFormation;
        var stored = StoredCount;
        foreach (var formation in request.formations)
            Set((TeamType)formation.type, FormationText.Members(formation.info));
        RequireRoom(stored);
    }

    [Handles(ProtocolId.E_DOWN_FORMATION_1503)]
    private void LeaveAll(EasyShuttleOfExitFormationCS request) => Withdraw(Roster.Owned(request.petId).id);

    /// <summary>Takes a creature off all its teams, or refuses the request.</summary>
    public void Withdraw(long id)
    {
        var stored = StoredCount;
        foreach (var (type, team) in State.Teams.Where(team => team.Value.Contains(id)).ToList())
            Set((TeamType)type, team.FindAll(member => member != id));
        RequireRoom(stored);
    }

    /// <summary>Refuses a request that has filled the storage beyond its capacity.</summary>
    public void RequireRoom(int storedBefore) =>
        Require(
            StoredCount <= Math.Max(storedBefore, Get<Capacities>().Of(UpperLimitType.Computer)),
            "Your storage is full."
        );

    [Listens]
    private void FillFreePlace(CreatureObtained obtained)
    {
        var isMorsel = Roster.Species(obtained.Card.cardId).m_type == (int)AttrType.E_TYPE_IMPR_MAT;
        if (!isMorsel && IdsOf(E_TYPE_PVE) is { Count: < FormationText.Places } team)
        {
            Store(E_TYPE_PVE, [.. team, obtained.Card.id]);
            State.Newcomer = obtained.Card.id;
        }
    }

    [Listens]
    private void KeepMembers(CreatureClaimed claimed) =>
        Require(!IsInAnyTeam(claimed.Card.id), "Take that creature off its team first.");

    [Listens]
    private void Dismiss(CreatureRemoved removed)
    {
        foreach (var team in State.Teams.Values)
            _changed |= team.Remove(removed.Card.id);
    }

    /// <summary>Whoever has never chosen a ranked team duels with the adventure team.</summary>
    private List<long> IdsOf(TeamType type) =>
        State.Teams.GetValueOrDefault((int)type) ?? (type == E_TYPE_REAL_PVP ? IdsOf(E_TYPE_PVE) : []);

    private void Store(TeamType type, List<long> ids)
    {
        State.Teams[(int)type] = [.. ids];
        State.Newcomer = 0;
        _changed = true;
        Player.Raise(new TeamChanged(type));
    }
}
