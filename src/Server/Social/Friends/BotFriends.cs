namespace Fernreach.Server.Social.Friends;

public sealed class BotFriendsState() : SavedState("bot-friends")
{
    /// <summary>A bot has asked this player for their friendship, which happens only once.</summary>
    public bool WasAsked { get; set; }
}

[Stored("bot-accepts-friend")]
public sealed record BotAcceptsFriend(long ApplicationId, int ApplicantId) : Deadline;

/// <summary>Bots accept every application after a little while, and one of them applies to each player.</summary>
public sealed class BotFriends : Feature<BotFriendsState>
{
    private const int SoonestSeconds = 5,
        LatestSeconds = 30;

    private bool CanBeAsked =>
        !State.WasAsked && Get<Profile>().State.Level >= Get<Levels>().OpeningLevel(SystemType.E_RBFRIEND);

    [Listens]
    private void Consider(ApplicationReceived received)
    {
        if (Player.IsBot)
            Player.Deadlines.Set(
                new BotAcceptsFriend(received.ApplicationId, received.ApplicantId),
                Now.AddSeconds(Random.Next(SoonestSeconds, LatestSeconds))
            );
    }

    /// <summary>An application for which either has no room is declined, so that it can be made again later.</summary>
    [Listens]
    private void Accept(BotAcceptsFriend due)
    {
        if (Get<Friendships>().LackOfRoom(Call.GetPlayer(due.ApplicantId)) == null)
            Player.Ask(
                ProtocolId.E_CONFIRM_FRIEND_MSG_5207,
                new ConfirmFriendMsgCS { msgId = due.ApplicationId, friendId = due.ApplicantId }
            );
        else
            Player.Ask(ProtocolId.E_REFUSE_FRIEND_MSG_5206, new RejectFriendMsgCS { msgId = due.ApplicationId });
    }

    [BotTurn(EverySeconds = 120)]
    private void Apply()
    {
        var person = Call.OnlinePlayers.FirstOrDefault(other =>
            other.RealmId == Player.RealmId && other.Get<BotFriends>().CanBeAsked
        );
        if (person == null)
            return;
        person.Get<BotFriends>().State.WasAsked = true;
        Player.Ask(ProtocolId.E_APPLY_FRIENDS_MSG_5203, new ApplyFriendCS { friendId = person.Id });
    }
}
