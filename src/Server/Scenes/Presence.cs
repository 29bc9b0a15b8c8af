/*
 * Answers a client's questions about the other players in its area. Poll gives the positions of
 * the nearest ones, and DescribeOthers gives the full looks of those whose ids the client names.
 * Both draw on the neighbours that Whereabouts finds, and the second calls Describe on each
 * neighbour's own Presence.
 */
namespace Fernreach.Server.Scenes;

/// <summary>How the players of one area see each other.</summary>
public sealed class Presence : Feature
{
    /// <summary>
    /// Applies only while the player has chosen no number. A chosen 0 is not null, so it stands and
    /// gives an empty list.
    /// </summary>
    private const int UsualCrowd = 15;

    private Whereabouts Here => Get<Whereabouts>();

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
        // Listeners get the info before the caller does, and for the player described, not the one
        // who asked.
        Player.Raise(new PlayerShown(info));
        return info;
    }

    /// <summary>The nearest of the others.</summary>
    [Handles(ProtocolId.E_GetScenePosInfoCS_2004)]
    private ScenePosInfoSC Poll()
    {
        var reply = new ScenePosInfoSC();
        // Sorting comes before Take, so a crowd loses its farthest members. Somebody 3 away in x
        // and 4 in z counts as 5 away and comes before somebody 6 away in x alone.
        reply.playerPosInfo.AddRange(
            Here.Neighbours()
                .Select(other => (other.Id, Place: other.Get<Whereabouts>().State))
                .OrderBy(other => float.Hypot(other.Place.X - Here.State.X, other.Place.Z - Here.State.Z))
                .Take(Get<VisiblePlayers>().State.Count ?? UsualCrowd)
                .Select(other => new PlayerPosInfo
                {
                    id = other.Id,
                    x = other.Place.X,
                    z = other.Place.Z,
                    dir = other.Place.Heading,
                    checkPointId = Here.AreaId,
                })
        );
        return reply;
    }

    [Handles(ProtocolId.E_GetScenePlayerInfoCS_2002)]
    private ScenePlayerInfoSC DescribeOthers(GetScenePlayerInfoCS request)
    {
        var reply = new ScenePlayerInfoSC();
        // Ids that are not neighbours at this moment are left out without an error, so the reply
        // can be shorter than the request.
        reply.playerSceneInfo.AddRange(
            Here.Neighbours()
                .Where(other => request.playerId.Contains(other.Id))
                .Select(other => other.Get<Presence>().Describe())
        );
        return reply;
    }

    /// <summary>Titles are won in rankings, and none is held yet.</summary>
    [Handles(ProtocolId.E_RANKING_TITLE_LIST_2203)]
    private RankingTitleListSC ListTitles() => new();
}
