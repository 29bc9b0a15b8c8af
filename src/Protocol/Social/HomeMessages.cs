/*
 * Carries a player's home and the operations on it as protobuf-net contracts. HomeInfoSC is the
 * full snapshot, with posters, decorations, tree and displayed creatures nested in it, while
 * messages such as HomeLevelUpSC and HomeDecorationOperateSC bring one part that a receiver has to
 * copy into the state it holds. The poster and display requests follow one pattern: a load flag
 * for the direction, a place (areaId or index) and an id that is omitted when 0. Their answers
 * repeat the flag and the place, so they can be applied without looking up the request.
 */
namespace Fernreach.Protocol.Social;

/// <summary>A player's home. The client uses none of the home messages.</summary>
[ProtoContract]
public sealed class HomeInfoSC : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int id { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public string? name { get; set; }

    [ProtoMember(3, IsRequired = true)]
    public int level { get; set; }

    [ProtoMember(4, IsRequired = true)]
    public int exp { get; set; }

    [ProtoMember(5, IsRequired = true)]
    public int expLimit { get; set; }

    [ProtoMember(6)]
    public List<HomePoster> posters { get; } = [];

    /// <summary>
    /// Bare ids with no place attached; only their order in the list goes with them.
    /// </summary>
    [ProtoMember(7)]
    public List<int> decorations { get; } = [];

    /// <summary>
    /// Null when the snapshot has no tree, unlike the lists around it, which are empty and not
    /// null.
    /// </summary>
    [ProtoMember(8)]
    public HomeTree? tree { get; set; }

    [ProtoMember(9, IsRequired = true)]
    public int dessertMakeTimes { get; set; }

    [ProtoMember(10, IsRequired = true)]
    public int dessertEatTimes { get; set; }

    [ProtoMember(11, IsRequired = true)]
    public bool dessertMainExist { get; set; }

    [ProtoMember(12, IsRequired = true)]
    public bool dessertGuestExist { get; set; }

    [ProtoMember(13, IsRequired = true)]
    public bool levelReward { get; set; }

    /// <summary>
    /// Whole creatures with their index, whereas HomeShowCardInfoSC lists only ids.
    /// </summary>
    [ProtoMember(14)]
    public List<HomeShowCard> cards { get; } = [];
}

/// <summary>The poster of one area.</summary>
[ProtoContract]
public sealed class HomePoster : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int areaId { get; set; }

    /// <summary>
    /// Optional, so an area can come without a poster: areaId 3 and posterId 0 go out as 08 03 and
    /// read back as 3 and 0.
    /// </summary>
    [ProtoMember(2)]
    public int posterId { get; set; }
}

/// <summary>The home's fruit tree.</summary>
[ProtoContract]
public sealed class HomeTree : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int level { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public bool fruit { get; set; }
}

/// <summary>A creature on display.</summary>
[ProtoContract]
public sealed class HomeShowCard : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int index { get; set; }

    /// <summary>
    /// The index can arrive without a creature, so test this for null before use.
    /// </summary>
    [ProtoMember(2)]
    public Card? card { get; set; }
}

/// <summary>The home's level and experience.</summary>
[ProtoContract]
public sealed class HomeLevelUpSC : Extensible
{
    /// <summary>
    /// The numbers differ from HomeInfoSC: level, exp and expLimit are 2, 3 and 4 here but 3, 4 and
    /// 5 there. Copy between the two by property, not by bytes.
    /// </summary>
    [ProtoMember(1, IsRequired = true)]
    public int id { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public int level { get; set; }

    [ProtoMember(3, IsRequired = true)]
    public int exp { get; set; }

    [ProtoMember(4, IsRequired = true)]
    public int expLimit { get; set; }
}

/// <summary>Whether the reward of its level is waiting.</summary>
[ProtoContract]
public sealed class HomeLevelRewardSC : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public bool reward { get; set; }
}

/// <summary>Makes a poster.</summary>
[ProtoContract]
public sealed class HomePosterComposeCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int posterId { get; set; }
}

/// <summary>Hangs a poster or takes it down.</summary>
[ProtoContract]
public sealed class HomePosterOperateCS : Extensible
{
    /// <summary>
    /// Required, so both directions are explicit. False for area 2 without a poster id goes out as
    /// 08 00 10 02.
    /// </summary>
    [ProtoMember(1, IsRequired = true)]
    public bool load { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public int areaId { get; set; }

    [ProtoMember(3)]
    public int posterId { get; set; }
}

/// <summary>Answers <c>HomePosterOperateCS</c>.</summary>
[ProtoContract]
public sealed class HomePosterOperateSC : Extensible
{
    /// <summary>
    /// Same numbers and types as HomePosterOperateCS; change both together so that the answer still
    /// mirrors the request.
    /// </summary>
    [ProtoMember(1, IsRequired = true)]
    public bool load { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public int areaId { get; set; }

    [ProtoMember(3)]
    public int posterId { get; set; }
}

/// <summary>Places or removes decorations.</summary>
[ProtoContract]
public sealed class HomeDecorationOperateCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public bool load { get; set; }

    /// <summary>
    /// A list despite its singular name: one request can carry several ids, and the single load
    /// flag and index apply to the request as a whole.
    /// </summary>
    [ProtoMember(2)]
    public List<int> decorationId { get; } = [];

    [ProtoMember(3)]
    public int index { get; set; }
}

/// <summary>The decorations now placed.</summary>
[ProtoContract]
public sealed class HomeDecorationOperateSC : Extensible
{
    /// <summary>
    /// Deserializing into an existing object appends: [4, 7] read onto a list that holds [4] gives
    /// [4, 4, 7]. Use a new object for each message.
    /// </summary>
    [ProtoMember(1)]
    public List<int> decorations { get; } = [];
}

/// <summary>The creatures on display.</summary>
[ProtoContract]
public sealed class HomeShowCardInfoSC : Extensible
{
    [ProtoMember(1)]
    public List<long> cardId { get; } = [];
}

/// <summary>Puts a creature on display or takes it off.</summary>
[ProtoContract]
public sealed class HomeShowCardOperatorCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public bool load { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public int index { get; set; }

    [ProtoMember(3)]
    public long cardId { get; set; }
}

/// <summary>Answers <c>HomeShowCardOperatorCS</c>.</summary>
[ProtoContract]
public sealed class HomeShowCardOperatorSC : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public bool load { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public int index { get; set; }

    /// <summary>
    /// A whole creature, where number 3 of the request is only a long id. The wire types differ, so
    /// unlike the poster pair these two cannot share bytes.
    /// </summary>
    [ProtoMember(3)]
    public Card? card { get; set; }
}

/// <summary>The homes of friends and guild members.</summary>
[ProtoContract]
public sealed class HomeFriendListSC : Extensible
{
    /// <summary>
    /// Both lists use the same type, and nothing here removes duplicates, so a player who is friend
    /// and guild member may appear in both.
    /// </summary>
    [ProtoMember(1)]
    public List<HomeFriend> friends { get; } = [];

    [ProtoMember(2)]
    public List<HomeFriend> guilds { get; } = [];
}

/// <summary>The owner of another home.</summary>
[ProtoContract]
public sealed class HomeFriend : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int id { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public string? name { get; set; }

    [ProtoMember(3, IsRequired = true)]
    public string? icon { get; set; }

    [ProtoMember(4, IsRequired = true)]
    public int level { get; set; }

    [ProtoMember(5, IsRequired = true)]
    public bool dessertExist { get; set; }
}

/// <summary>Gives another player a present.</summary>
[ProtoContract]
public sealed class HomePresentCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int playerId { get; set; }

    [ProtoMember(2)]
    public List<HomeItem> items { get; } = [];
}

/// <summary>One stack of a present.</summary>
[ProtoContract]
public sealed class HomeItem : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int itemId { get; set; }

    /// <summary>
    /// Sent even when 0. As an example, 300 of item 12 goes out as 08 0C 10 AC 02.
    /// </summary>
    [ProtoMember(2, IsRequired = true)]
    public int num { get; set; }
}
