/*
 * Answers what a player does with their list of friends: showing it, searching for others,
 * removing someone or marking them as always seen. A friendship is two Tie rows, one each way, and
 * this player's view reads only the row that starts from them. Both rows must therefore be added
 * and removed together, which Befriend and Sever do. Blocking someone ends the friendship and any
 * application between the two.
 */
namespace Fernreach.Server.Social.Friends;

/// <summary>Raised on both players of a new friendship.</summary>
public sealed record Befriended(int FriendId) : GameEvent;

/// <summary>A player's friends, and the search for more. Friends may live in different realms.</summary>
public sealed partial class Friendships : Feature
{
    /// <summary>
    /// Caps both a search and the suggestions.
    /// </summary>
    private const int MostFound = 6;

    /// <summary>Suggestions are drawn among this many of the realm's newest players and all who are online.</summary>
    private const int SuggestionPool = 100;

    public List<int> Ids => Own.ToList().ConvertAll(tie => tie.ToId);

    public List<int> AlwaysSeenIds => Own.Where(tie => tie.IsAlwaysSeen).ToList().ConvertAll(tie => tie.ToId);

    private RowList<Tie> Ties => Call.Rows<Tie>();

    private RowQuery<Tie> Own => From(Player.Id, TieKind.Friend);

    /// <summary>
    /// Counts friendships only, so waiting applications take up no room. Reaching the limit already
    /// counts as full.
    /// </summary>
    private bool IsFull => Own.Count() >= Tables.UserData.m_localfriendInfo!.m_maxFriend;

    /// <summary>
    /// One direction is enough, because the two rows of a friendship come and go together.
    /// </summary>
    public bool IsFriend(int playerId) => Between(Player.Id, playerId, TieKind.Friend).Any();

    private RowQuery<Tie> From(int fromId, TieKind kind) => Ties.Where(tie => tie.FromId == fromId && tie.Kind == kind);

    /// <summary>
    /// Directed: swapping the ids asks about the other player's row, so whoever needs both
    /// directions calls it twice.
    /// </summary>
    private RowQuery<Tie> Between(int fromId, int toId, TieKind kind) =>
        From(fromId, kind).Where(tie => tie.ToId == toId);

    [Handles(ProtocolId.E_GET_FRIENDS_MSG_5201)]
    private GetFriendListSC List()
    {
        var reply = new GetFriendListSC();
        reply.friendList.AddRange(Own.ToList().Select(tie => Describe(tie.ToId, tie.IsAlwaysSeen)));
        return reply;
    }

    [Handles(ProtocolId.E_SEARCH_FRIENDS_MSG_5202)]
    private FindFriendSC Find(FindFriendCS request)
    {
        var wanted = request.findStr.Trim();
        // A search for "12" puts player 12 first, from whatever realm, then names of this realm
        // that contain "12", the shortest first. Text that is no number is looked up as id 0.
        var found = wanted == "" ? Suggestions() : Search(wanted);
        // Having nobody to suggest is a valid empty answer; only a typed search that finds nobody
        // is refused.
        Require(
            found.Count > 0 || wanted == "",
            "No other player in your realm has that name, and none has that number."
        );
        var reply = new FindFriendSC();
        reply.friendList.AddRange(found.Select(id => Describe(id)));
        return reply;
    }

    [Handles(ProtocolId.E_DELETE_FRIEND_MSG_5208)]
    private void Remove(RemoveFriendCS request)
    {
        Require(IsFriend(request.friendId), "That player is not your friend.");
        Unfriend(request.friendId);
    }

    [Handles(ProtocolId.E_EGG_FRIEND_251027)]
    private void SetAlwaysSeen(AlwaySeeFriendCS request)
    {
        var friendship = Between(Player.Id, request.id, TieKind.Friend).FirstOrDefault();
        Require(friendship != null, "That player is not your friend.");
        // Set on this player's row alone, so the friend's own choice about this player stays as it
        // was.
        friendship.IsAlwaysSeen = request.alwaySee;
    }

    [Listens]
    private void BreakWith(PlayerBlocked blocked)
    {
        if (IsFriend(blocked.PlayerId))
            Unfriend(blocked.PlayerId);
        // Outside the condition, since strangers too may have an application waiting in either
        // direction.
        DropApplications(Call.GetPlayer(blocked.PlayerId));
    }

    /// <summary>The other may be looking at their list just now.</summary>
    private void Unfriend(int otherId)
    {
        // Must come before List below, or the pushed list would still show this player.
        Sever(otherId, TieKind.Friend);
        var other = Call.GetPlayer(otherId);
        other.Push(ProtocolId.E_GET_FRIENDS_MSG_5201, other.Get<Friendships>().List());
    }

    /// <summary>
    /// Clears both directions: the two halves of a friendship, or an application whoever made it.
    /// </summary>
    private void Sever(int otherId, TieKind kind)
    {
        Between(Player.Id, otherId, kind).RemoveAll();
        Between(otherId, Player.Id, kind).RemoveAll();
    }

    /// <summary>A number in any realm, or a part of a name in this one. The best match comes first.</summary>
    private List<int> Search(string wanted) =>
        Call.Database.Query(
            """
            SELECT id FROM players WHERE id != $1 AND (id = $2 OR realm = $3 AND instr(lower(name), lower($4)) > 0)
            ORDER BY id = $2 DESC, length(name) LIMIT $5
            """,
            row => row.GetInt32(0),
            Player.Id,
            int.TryParse(wanted, out var number) ? number : 0,
            Player.RealmId,
            wanted,
            MostFound
        );

    /// <summary>Strangers of the realm, those who are online first.</summary>
    private List<int> Suggestions()
    {
        var online = Call
            .OnlinePlayers.Where(other => other.RealmId == Player.RealmId)
            .Select(other => other.Id)
            .ToList();
        // Whoever has been asked already can only be waited for.
        var asked = From(Player.Id, TieKind.Application).ToList().Select(tie => tie.ToId);
        // Union drops the duplicates of newest players who are also online. Those who have applied
        // to this player stay in, and applying to them makes the friendship at once.
        var strangers = Call
            .Database.Query(
                "SELECT id FROM players WHERE realm = $1 ORDER BY id DESC LIMIT $2",
                row => row.GetInt32(0),
                Player.RealmId,
                SuggestionPool
            )
            .Union(online)
            .Except([Player.Id, .. Ids, .. Get<Blocks>().Ids, .. asked])
            .ToArray();
        Random.Shuffle(strangers);
        // The sort is stable, so the shuffled order survives within each group. With 4 strangers
        // online and 20 offline, the result is all 4 and then 2 random others.
        return [.. strangers.OrderByDescending(online.Contains).Take(MostFound)];
    }

    /// <summary>
    /// Depends on the viewer, so call it on the Friendships of whoever will read the result. For a
    /// viewer in realm 2, a friend from realm 5 gets serverId 5, and one from realm 2 gets 0.
    /// </summary>
    private FriendData Describe(int playerId, bool isAlwaysSeen = false)
    {
        var other = Call.GetPlayer(playerId);
        var info = other.Get<PublicProfile>().Summary();
        return new()
        {
            friendId = playerId,
            friendInfo = info,
            offtime = info.offtime,
            alwaySee = isAlwaysSeen,
            // The client shows a realm's name in place of "Online".
            serverId = other.RealmId == Player.RealmId ? 0 : other.RealmId,
        };
    }
}
