namespace Fernreach.Server.Social.Rankings;

public sealed class LikesState() : SavedState("likes")
{
    public int Received { get; set; }

    /// <summary>The players whom this one has liked today.</summary>
    public HashSet<int> GivenTo { get; set; } = [];
}

/// <summary>A player may like each ranked player once a day. Likes are counted, and pay nothing.</summary>
public sealed class Likes : Feature<LikesState>
{
    [Handles(ProtocolId.E_RECHARGE_ARENAS_MSG_1626)]
    private void Like(FallInLoveWithCS request)
    {
        var other = Call.GetPlayer(request.playerId);
        Require(other != Player, "You cannot like yourself.");
        // The window lists the League where the Fair Duels would stand.
        var ranking = (RankingPanelEnum)request.rankType;
        if (ranking == RankingPanelEnum.FairBattle)
            ranking = RankingPanelEnum.League;
        Require(other.Get<Standings>().PlaceIn(ranking) > 0, "That player is not in this ranking.");
        Require(State.GivenTo.Add(other.Id), "You have liked that player today.");
        other.Get<Likes>().State.Received++;
    }

    [Listens]
    private void Renew(NewDay _) => State.GivenTo.Clear();
}
