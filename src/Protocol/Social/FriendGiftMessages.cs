namespace Fernreach.Protocol.Social;

/// <summary>Sends a friend a gift. The client uses none of the gift messages.</summary>
[ProtoContract]
public sealed class FriendGiveCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int friendId { get; set; }
}

/// <summary>Sends a friend vitality.</summary>
[ProtoContract]
public sealed class FriendVitGiveCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int friendId { get; set; }
}

/// <summary>The vitality sent and the gifts left.</summary>
[ProtoContract]
public sealed class FriendVitGiveSC : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int friendId { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public int giveNum { get; set; }

    [ProtoMember(3, IsRequired = true)]
    public int friendSurplusCount { get; set; }

    [ProtoMember(4, IsRequired = true)]
    public int surplusCount { get; set; }
}

/// <summary>The vitality sent to all friends at once.</summary>
[ProtoContract]
public sealed class FriendVitGiveOneKeySC : Extensible
{
    [ProtoMember(1)]
    public List<int> friendId { get; } = [];

    [ProtoMember(2, IsRequired = true)]
    public int giveNum { get; set; }
}

/// <summary>Takes a friend's vitality.</summary>
[ProtoContract]
public sealed class FriendVitGainCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int friendId { get; set; }
}

/// <summary>The vitality taken and the gifts left.</summary>
[ProtoContract]
public sealed class FriendVitGainSC : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int friendId { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public int vitNum { get; set; }

    [ProtoMember(3, IsRequired = true)]
    public int friendSurplusCount { get; set; }

    [ProtoMember(4, IsRequired = true)]
    public int surplusCount { get; set; }
}

/// <summary>The vitality taken from all friends at once.</summary>
[ProtoContract]
public sealed class FriendVitGainOneKeySC : Extensible
{
    [ProtoMember(1)]
    public List<int> friendId { get; } = [];

    [ProtoMember(2, IsRequired = true)]
    public int vitNum { get; set; }
}
