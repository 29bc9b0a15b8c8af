/*
 * Answers a client's questions about who shares its area, in two steps. Poll returns bare
 * positions of the nearest neighbours, up to the player's Crowd setting, plus friends and party
 * members beyond it. DescribeOthers then gives looks and titles for the ids that the client names.
 * Each description comes from that player's own Describe, which lets other features add their part
 * through an event.
 */
namespace Fernreach.Server.World.Scenes;

public sealed class PresenceState() : SavedState("presence")
{
    /// <summary>How many others the player wants to see.</summary>
    public int Crowd { get; set; } = 15;
    public bool AlwaysSeesGuild { get; set; }
}

/// <summary>How the players of one area see each other.</summary>
public sealed class Presence : Feature<PresenceState>
{
    private const int LargestCrowd = 30;

    private Whereabouts Here => Get<Whereabouts>();

    private List<int> AlwaysSeenIds => [.. Get<Friendships>().AlwaysSeenIds, .. Get<Parties>().Own?.MemberIds() ?? []];

    public PlayerSceneInfo Describe()
    {
        var (place, profile) = (Here.State, Get<Profile>().State);
        var info = new PlayerSceneInfo
        {
            id = Player.Id,
            name = Player.Name,
            lv = profile.Level,
            gender = profile.Gender,
            modelName = profile.ModelName,
            x = place.X,
            z = place.Z,
            dir = place.Heading,
            checkPointId = Here.AreaId,
            surfPetId = place.IsSurfing ? WorldIds.SurfingCreature : 0,
        };
        // Listeners write into this same object, as Follower does with followingPetId, so it must
        // be raised before the description is used.
        Player.Raise(new PlayerShown(info));
        return info;
    }

    /// <summary>The nearest of the others.</summary>
    [Handles(ProtocolId.E_GetScenePosInfoCS_2004)]
    private ScenePosInfoSC Poll()
    {
        var (reply, own) = (new ScenePosInfoSC(), Here.State);
        var around = Here.Neighbours();
        var near = Nearest(around, State.Crowd, other => float.Hypot(other.X - own.X, other.Z - own.Z));
        // With no more neighbours than Crowd, near already holds them all and the lookup of
        // friends and party is spared. Otherwise the reply may exceed Crowd: at 15, with 40 around
        // and 3 friends among the far ones, it lists 18.
        if (around.Count > State.Crowd)
        {
            var alwaysSeen = AlwaysSeenIds;
            near.AddRange(around.Where(other => alwaysSeen.Contains(other.PlayerId)).Except(near));
        }
        reply.playerPosInfo.AddRange(
            near.Select(other => new PlayerPosInfo
            {
                id = other.PlayerId,
                x = other.X,
                z = other.Z,
                dir = other.Heading,
                checkPointId = other.AreaId,
            })
        );
        return reply;
    }

    /// <summary>The nearest few, the nearest first, without putting all the others in order.</summary>
    private static List<Spot> Nearest(List<Spot> all, int count, Func<Spot, float> distance)
    {
        // Distances are negated because the queue yields its lowest priority first. For a count of
        // 2 and distances 5, 1, 3, it fills with -5 and -1; adding -3 drops -5, which leaves 1 and
        // 3. A count of 0 keeps nothing.
        PriorityQueue<Spot, float> nearest = new(count + 1);
        foreach (var spot in all)
        {
            // The farthest comes out first.
            if (nearest.Count < count)
                nearest.Enqueue(spot, -distance(spot));
            else if (count > 0)
                nearest.EnqueueDequeue(spot, -distance(spot));
        }
        List<Spot> found = new(nearest.Count);
        while (nearest.TryDequeue(out var spot, out _))
            found.Add(spot);
        // The queue was emptied from the farthest to the nearest.
        found.Reverse();
        return found;
    }

    [Handles(ProtocolId.E_GetScenePlayerInfoCS_2002)]
    private ScenePlayerInfoSC DescribeOthers(GetScenePlayerInfoCS request)
    {
        var reply = new ScenePlayerInfoSC();
        // Ids that are not among the neighbours are left out without an error, so a client learns
        // only of players in its own area.
        reply.playerSceneInfo.AddRange(
            Here.Neighbours()
                .Where(other => request.playerId.Contains(other.PlayerId))
                .Select(other => Call.GetPlayer(other.PlayerId).Get<Presence>().Describe())
        );
        Push(ProtocolId.E_RANKING_TITLE_LIST_2203, TitlesOf(reply.playerSceneInfo.Select(other => other.id)));
        return reply;
    }

    /// <summary>
    /// The amount is held between 0 and LargestCrowd: 50 becomes 30, and -1 becomes 0. At 0, Poll
    /// still lists the friends and party members nearby.
    /// </summary>
    [Handles(ProtocolId.E_SET_VISABLE_PLAYER_AMOUNT_2013)]
    private void SetCrowd(SetSceneVisiblePlayersCS request) =>
        (State.Crowd, State.AlwaysSeesGuild) = (Math.Clamp(request.n, 0, LargestCrowd), request.alwaySeeGuild);

    [Handles(ProtocolId.E_EGG_FRIEND_251028)]
    private GetSceneVisiblePlayersSC GetCrowd() => new() { n = State.Crowd, alwaySeeGuild = State.AlwaysSeesGuild };

    /// <summary>The client asks whenever it has built a map. The others' titles come with their descriptions.</summary>
    [Handles(ProtocolId.E_RANKING_TITLE_LIST_2203)]
    private RankingTitleListSC ListTitles()
    {
        Player.Raise(new MapBuilt());
        return TitlesOf([]);
    }

    /// <summary>The title that the player wears, and those of others. The client forgets its older list.</summary>
    private RankingTitleListSC TitlesOf(IEnumerable<int> others)
    {
        RankingTitleListSC list = new();
        // The player's own id goes in front each time, since a list without it would make the
        // client lose that title.
        foreach (int id in others.Prepend(Player.Id))
        {
            if (Call.GetPlayer(id).Get<Badges>().WornTitle is { titleId: not 0 } title)
                list.titles.Add(title);
        }
        return list;
    }
}
