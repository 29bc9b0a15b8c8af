namespace Fernreach.Server.Social.Friends;

/// <summary>The player has blocked somebody. Features drop what that player has waiting for them, such as invitations.</summary>
public sealed record PlayerBlocked(int PlayerId) : GameEvent;

/// <summary>
/// The players from whom a player wants to hear nothing. The client filters nothing, so whatever carries one player's
/// words or invitation to another asks <see cref="Has"/> first.
/// </summary>
public sealed class Blocks : Feature
{
    private const int Most = 100;

    public List<int> Ids => Own.ToList().ConvertAll(block => block.ToId);

    private RowQuery<Tie> Own => Call.Rows<Tie>().Where(tie => tie.FromId == Player.Id && tie.Kind == TieKind.Block);

    public bool Has(int playerId) => Own.Where(block => block.ToId == playerId).Any();

    [Handles(ProtocolId.E_SEND_BLACKLIST_MSG_5003)]
    private void Set(SetBlacklistCS request)
    {
        var otherId = Call.GetPlayer(request.playerId).Id;
        if (request.enable == 0)
        {
            Require(Has(otherId), "You have not blocked that player.");
            Own.Where(block => block.ToId == otherId).RemoveAll();
            return;
        }
        Require(otherId != Player.Id, "You cannot block yourself.");
        Require(!Has(otherId), "You have blocked that player already.");
        Require(Own.Count() < Most, $"You can block at most {Most} players.");
        Call.Rows<Tie>()
            .Add(
                new()
                {
                    FromId = Player.Id,
                    ToId = otherId,
                    Kind = TieKind.Block,
                    Since = Now,
                }
            );
        Player.Raise(new PlayerBlocked(otherId));
    }

    [Handles(ProtocolId.E_BLACK_LIST_MSG_5005)]
    private GetBlacklistListSC List()
    {
        var reply = new GetBlacklistListSC();
        reply.list.AddRange(Ids.Select(id => Call.GetPlayer(id).Get<PublicProfile>().Summary()));
        return reply;
    }
}
