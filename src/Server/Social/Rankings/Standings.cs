using static Fernreach.Tables.Social.RankingPanelEnum;

namespace Fernreach.Server.Social.Rankings;

/// <summary>A player's figure in one ranking.</summary>
[IndexedBy(nameof(Type), nameof(RealmId), nameof(Score))]
[IndexedBy(nameof(PlayerId))]
public sealed class Standing() : SavedRow("standings")
{
    public RankingPanelEnum Type { get; set; }

    /// <summary>0 in a ranking of all realms.</summary>
    public int RealmId { get; set; }
    public int PlayerId { get; set; }
    public int Score { get; set; }

    /// <summary>The creature that the figure belongs to; empty for the leader of the team.</summary>
    public string Name { get; set; } = "";
}

/// <summary>The rankings are being put together. A feature that keeps a list of its own adds it, the player's entry first.</summary>
public sealed record StandingsAsked(List<RankingsOneTypeListInfo> Lists) : GameEvent;

/// <summary>An entry is being made for a player who is not ranked. The feature that keeps their score fills it in.</summary>
public sealed record UnrankedScoreAsked(RankingPanelEnum Type) : GameEvent
{
    public int Score { get; set; }
}

/// <summary>The rankings. A feature supplies one by calling <see cref="Record"/> whenever a player's figure changes.</summary>
public sealed class Standings : Feature
{
    private const int Listed = 50;

    private static readonly RankingPanelEnum[] InWindow =
    [
        PetLevel,
        PetCollect,
        WorldServerLeague,
        StandardBattle,
        CurServerDouble,
        VirualBattle,
        Hatch,
    ];

    private RowList<Standing> Rows => Call.Rows<Standing>();

    /// <summary>Of two equal figures the earlier ranks higher. A figure of 0 takes the player off the list.</summary>
    public void Record(RankingPanelEnum type, int score, string name = "")
    {
        var old = OwnIn(type);
        if (old?.Score == score)
        {
            old.Name = name;
            return;
        }
        if (old != null)
            Rows.Remove(old);
        if (score > 0)
            Rows.Add(
                new()
                {
                    Type = type,
                    RealmId = ScopeOf(type),
                    PlayerId = Player.Id,
                    Score = score,
                    Name = name,
                }
            );
    }

    /// <summary>From 1; 0 while the player is not ranked.</summary>
    public int PlaceIn(RankingPanelEnum type) =>
        OwnIn(type) is { } own
            ? All(type)
                .Where(other => other.Score > own.Score || (other.Score == own.Score && other.Id <= own.Id))
                .Count()
            : 0;

    /// <summary>The best, from the first place on.</summary>
    public IEnumerable<(Player Player, int Score)> Top(RankingPanelEnum type, int count) =>
        Best(type, count).Select(entry => (Call.GetPlayer(entry.PlayerId), entry.Score));

    /// <summary>Null while nobody is ranked.</summary>
    public Player? LeaderOf(RankingPanelEnum type) =>
        Best(type, 1) is [var first] ? Call.GetPlayer(first.PlayerId) : null;

    /// <summary>The player's own entry, then the best.</summary>
    public RankingsOneTypeListInfo Describe(RankingPanelEnum type)
    {
        var list = new RankingsOneTypeListInfo { type = (int)type };
        list.rankingItems.Add(Describe(OwnIn(type) ?? Unranked(type), PlaceIn(type)));
        list.rankingItems.AddRange(Best(type, Listed).Select((entry, index) => Describe(entry, index + 1)));
        return list;
    }

    [Handles(ProtocolId.E_RECHARGE_ARENAS_MSG_1607)]
    private RankingsSC List(GetRankingsCS request)
    {
        var reply = new RankingsSC();
        if (request.type != 0)
        {
            reply.typeItems.Add(Describe((RankingPanelEnum)request.type));
            return reply;
        }
        Player.Raise(new StandingsAsked(reply.typeItems));
        foreach (var type in InWindow.Where(type => !reply.typeItems.Exists(list => list.type == (int)type)))
            reply.typeItems.Add(Describe(type));
        return reply;
    }

    [Handles(ProtocolId.E_DOUBLE_BATTLE_251061)]
    private RankInfoSC ListOne(RankInfoCS request) => new() { typeItems = Describe((RankingPanelEnum)request.type) };

    private int ScopeOf(RankingPanelEnum type) =>
        type is WorldServerLeague or StandardBattle or WorldServerDouble ? 0 : Player.RealmId;

    private RowQuery<Standing> All(RankingPanelEnum type)
    {
        var scope = ScopeOf(type);
        return Rows.Where(entry => entry.Type == type && entry.RealmId == scope);
    }

    private List<Standing> Best(RankingPanelEnum type, int count) =>
        All(type).OrderByDescending(entry => entry.Score).OrderBy(entry => entry.Id).Take(count).ToList();

    private Standing? OwnIn(RankingPanelEnum type) =>
        Rows.Where(entry => entry.PlayerId == Player.Id && entry.Type == type).FirstOrDefault();

    private Standing Unranked(RankingPanelEnum type)
    {
        var asked = new UnrankedScoreAsked(type);
        Player.Raise(asked);
        return new() { PlayerId = Player.Id, Score = asked.Score };
    }

    private RankingsItem Describe(Standing entry, int place)
    {
        var player = Call.GetPlayer(entry.PlayerId);
        var leader = player.Get<Formations>().Members().FirstOrDefault();
        return new()
        {
            ranking = place,
            pinfo = player.Get<PublicProfile>().Summary(),
            serverId = player.RealmId,
            name = entry.Name != "" || leader == null ? entry.Name : Get<Roster>().Species(leader.cardId).m_name,
            // The client picks the field by the ranking's type.
            level = entry.Score,
            count = entry.Score,
            pvpScore = entry.Score,
            arenaScore = entry.Score,
            petsGetCount = entry.Score,
        };
    }
}
