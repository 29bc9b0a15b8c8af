/*
 * Sends a player the statues when a map is built and they are in the statue town. Each plinth is
 * tied to one ranking, whose current leader is looked up afresh and described with their
 * appearance and public profile. These three rankings are kept per realm, so players see the
 * leaders of their own realm.
 */
namespace Fernreach.Server.Social.Rankings;

/// <summary>The leaders of the rankings stand as statues on the plinths of a town.</summary>
public sealed class Statues : Feature
{
    /// <summary>Saltmere.</summary>
    public const int Town = 110600003;

    private const float PlinthHeight = 0.25f;
    private const int FacingSouth = 180;
    private const int CreatureOnTheLeft = 1;

    /// <summary>The places are those of the plinths among the town's props.</summary>
    private static readonly Plinth[] Plinths =
    [
        new(RankingPanelEnum.PetLevel, "Top Keeper", 9, 18),
        new(RankingPanelEnum.VirualBattle, "Arena Champion", 13, 18),
        new(RankingPanelEnum.PetCollect, "Top Collector", 17, 18),
    ];

    [Listens]
    private void Raise(MapBuilt _)
    {
        if (Get<Whereabouts>().AreaId != Town)
            return;
        var message = new GetStatuesSC();
        foreach (var plinth in Plinths)
        {
            // A ranking without entries has no leader and leaves its plinth out; the message is
            // pushed even if no statue was added.
            if (Get<Standings>().LeaderOf(plinth.Ranking) is { } leader)
                message.infos.Add(Describe(leader, plinth));
        }
        Push(ProtocolId.E_STATUE_INFO_2014, message);
    }

    private static StatueInfo Describe(Player leader, Plinth plinth)
    {
        var figure = leader.Get<Presence>().Describe();
        // The honour goes on a second line under the name, such as "Top Keeper" for PetLevel.
        figure.name = $"{figure.name}\n{plinth.Honour}";
        // A plinth has no room for a mount.
        (figure.mountingPetId, figure.surfPetId) = (0, 0);
        return new()
        {
            type = (int)plinth.Ranking,
            playerSceneInfo = figure,
            target = leader.Get<PublicProfile>().Target(),
            areaId = Town,
            x = plinth.X,
            y = PlinthHeight,
            z = plinth.Z,
            dir = CreatureOnTheLeft,
            direction = FacingSouth,
        };
    }

    private sealed record Plinth(RankingPanelEnum Ranking, string Honour, float X, float Z);
}
