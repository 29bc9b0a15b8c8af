/*
 * Handles friend requests from asking to answer, stored as Tie rows of kind Application that point
 * from applicant to receiver. Apply adds such a row, or makes the friendship at once if the other
 * side has already asked. Confirm and Reject look the row up by its id and end it, and both paths
 * to a friendship go through Befriend. Waiting lists are re-sent to the players concerned whenever
 * rows are dropped, so open windows keep up with the table.
 */
namespace Fernreach.Server.Social.Friends;

/// <summary>Somebody has asked this player for their friendship.</summary>
public sealed record ApplicationReceived(long ApplicationId, int ApplicantId) : GameEvent;

// A friendship begins with an application, which waits until it is answered.
public sealed partial class Friendships
{
    /// <summary>
    /// A 50th request still gets in, when 49 wait; with 50 waiting the next is refused.
    /// </summary>
    private const int MostWaiting = 50;
    private const int HasNews = 1;
    private const string Gone = "That request is no longer waiting.";

    private RowQuery<Tie> Waiting => Ties.Where(tie => tie.ToId == Player.Id && tie.Kind == TieKind.Application);

    [Handles(ProtocolId.E_APPLY_FRIENDS_MSG_5203)]
    private ApplyFriendSC Apply(ApplyFriendCS request)
    {
        Get<Levels>().RequireOpen(SystemType.E_RBFRIEND);
        var other = Call.GetPlayer(request.friendId);
        // The receiver's own instance, needed for their waiting list and to describe the applicant
        // as seen from their realm.
        var theirs = other.Get<Friendships>();
        Require(other != Player, "You cannot be your own friend.");
        Require(!IsFriend(other.Id), "You are friends already.");
        Require(!Get<Blocks>().Has(other.Id), "Unblock that player first.");
        Require(!other.Get<Blocks>().Has(Player.Id), "That player is not taking your request.");
        if (LackOfRoom(other) is { } excuse)
            throw new Refusal(excuse);

        // Two who have asked each other need no answer.
        if (Between(other.Id, Player.Id, TieKind.Application).FirstOrDefault() is { } crossing)
        {
            // This comes before the check for a full waiting list, since it adds no application.
            // Befriend treats the other as the applicant and notifies only them, so this player's
            // red dot is pushed here.
            Befriend(other);
            Push(ProtocolId.E_FRIEND_REDPOINT_MSG_5213, new FriendPush { pushState = HasNews });
            // The row has just been removed from the table, but the object fetched above still
            // holds its id and time for the reply.
            return new() { sendMsg = Describe(crossing, other.Id) };
        }
        Require(
            !Between(Player.Id, other.Id, TieKind.Application).Any(),
            "Your request is still waiting for an answer."
        );
        Require(theirs.Waiting.Count() < MostWaiting, "That player has too many requests waiting.");
        var application = Ties.Add(
            new()
            {
                FromId = Player.Id,
                ToId = other.Id,
                Kind = TieKind.Application,
                Since = Now,
            }
        );
        // Describe runs on the receiver's side, because serverId depends on who is looking; the
        // reply below describes the receiver for the applicant.
        other.Push(
            ProtocolId.E_GET_RECVFRIEND_MSG_5210,
            new RecvFriendMsgSC { friendMsg = theirs.Describe(application, Player.Id) }
        );
        // Raised once the row exists, since its id is what the answer must name. A bot sets its
        // deadline for accepting on this event.
        other.Raise(new ApplicationReceived(application.Id, Player.Id));
        return new() { sendMsg = Describe(application, other.Id) };
    }

    [Handles(ProtocolId.E_CONFIRM_FRIEND_MSG_5207)]
    private void Confirm(ConfirmFriendMsgCS request)
    {
        // Searching within Waiting means that an id addressed to somebody else counts as gone,
        // just like an unknown one.
        var application = Waiting.Where(tie => tie.Id == request.msgId).FirstOrDefault();
        var applicant = application == null ? null : Call.GetPlayer(application.FromId);
        // Room is checked again because either list may have filled up since the application was
        // made.
        if ((applicant == null ? Gone : LackOfRoom(applicant)) is { } excuse)
        {
            RefuseAndRelist(excuse);
            return;
        }
        Reply(new ConfirmFriendMsgSC { friendData = Describe(applicant!.Id) });
        Befriend(applicant);
    }

    /// <summary>The receiver declines, or the applicant withdraws.</summary>
    [Handles(ProtocolId.E_REFUSE_FRIEND_MSG_5206)]
    private void Reject(RejectFriendMsgCS request)
    {
        // Find looks through ties of every kind, so the kind and the player's part in it are both
        // checked before anything is removed.
        if (
            Ties.Find(request.msgId) is not { Kind: TieKind.Application } application
            || (application.ToId != Player.Id && application.FromId != Player.Id)
        )
        {
            RefuseAndRelist(Gone);
            return;
        }
        Ties.Remove(application);
        // When the applicant withdraws, the receiver is somebody else, and their list must lose
        // the row too.
        Call.GetPlayer(application.ToId).Get<Friendships>().SendWaiting();
        // Only a refusal by the receiver is reported; an applicant who withdraws needs no message
        // about it.
        if (application.ToId == Player.Id && Call.GetPlayer(application.FromId) is { IsBot: false } applicant)
            applicant.PushError(
                ProtocolId.E_APPLY_FRIENDS_MSG_5203,
                $"{Player.Name} has declined your friend request."
            );
    }

    [Handles(ProtocolId.E_SEND_FRIEND_MSG_5205)]
    private GetSendFriendMsgSC ListSent()
    {
        var reply = new GetSendFriendMsgSC();
        reply.msgList.AddRange(From(Player.Id, TieKind.Application).ToList().Select(sent => Describe(sent, sent.ToId)));
        return reply;
    }

    /// <summary>An empty list is sent too: it replaces that of whoever played on the client before.</summary>
    [AtLogin(LoginPhase.Progress)]
    private void SendWaiting()
    {
        var list = new GetFriendMsgSC();
        list.msgList.AddRange(Waiting.ToList().Select(application => Describe(application, application.FromId)));
        Push(ProtocolId.E_WAIT_FRIEND_MSG_5204, list);
    }

    /// <summary>The client drops the row whatever the answer, so a refusal is followed by the true list.</summary>
    private void RefuseAndRelist(string excuse)
    {
        // Replying rather than throwing a Refusal lets the method go on to send the list.
        Call.ReplyWithError(excuse);
        SendWaiting();
    }

    /// <summary>Null if both players have room for another friend.</summary>
    public string? LackOfRoom(Player other) =>
        IsFull ? "Your list of friends is full."
        : other.Get<Friendships>().IsFull ? "That player's list of friends is full."
        : null;

    /// <summary>
    /// Checks nothing itself: callers must have passed LackOfRoom first, or a list could grow
    /// beyond its limit.
    /// </summary>
    private void Befriend(Player applicant)
    {
        DropApplications(applicant);
        (Player Own, Player Other)[] sides = [(Player, applicant), (applicant, Player)];
        foreach (var (own, other) in sides)
            Ties.Add(
                new()
                {
                    FromId = own.Id,
                    ToId = other.Id,
                    Kind = TieKind.Friend,
                    Since = Now,
                }
            );
        // A second loop, so that both rows are stored before any listener runs and IsFriend is
        // true from either side.
        foreach (var (own, other) in sides)
            own.Raise(new Befriended(other.Id));
        applicant.Push(ProtocolId.E_FRIEND_REDPOINT_MSG_5213, new FriendPush { pushState = HasNews });
    }

    /// <summary>
    /// Removes requests in both directions and re-sends both lists, even if there was nothing to
    /// remove.
    /// </summary>
    private void DropApplications(Player other)
    {
        Sever(other.Id, TieKind.Application);
        SendWaiting();
        other.Get<Friendships>().SendWaiting();
    }

    /// <summary>
    /// The id to pass is that of the player to be shown: FromId for a request received, ToId for
    /// one sent.
    /// </summary>
    private FriendMsg Describe(Tie application, int otherId)
    {
        var other = Describe(otherId);
        return new()
        {
            msgId = application.Id,
            msgTime = (ulong)application.Since.ToUnixTimeMilliseconds(),
            friendId = otherId,
            friendInfo = other.friendInfo,
            serverId = other.serverId,
        };
    }
}
