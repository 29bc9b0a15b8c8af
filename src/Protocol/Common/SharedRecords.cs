namespace Fernreach.Protocol.Common;

/// <summary>The body of every reply whose code byte is not zero.</summary>
[ProtoContract]
public sealed class ErrSC : Extensible
{
    /// <summary>The account has to log in afresh.</summary>
    public const int NeedsLogin = -1000;

    /// <summary>Shown to the player as it stands.</summary>
    [ProtoMember(1), DefaultValue("")]
    public string msg { get; set; } = "";

    /// <summary>Only the login uses it: <see cref="NeedsLogin"/>, or -9999, which ends the game.</summary>
    [ProtoMember(2)]
    public int code { get; set; }
}

/// <summary>A stack of one item. Currencies have item ids of their own.</summary>
[ProtoContract]
public sealed class ItemMsg : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int itemId { get; set; }

    /// <summary>The size of the stack; in an item update, the change to apply.</summary>
    [ProtoMember(2, IsRequired = true)]
    public int itemCount { get; set; }

    /// <summary>The holder's total after the change. The wallet takes the crystal balance from it.</summary>
    [ProtoMember(3)]
    public int itemRemain { get; set; }
}

/// <summary>A reward: item stacks in the order in which they are shown.</summary>
[ProtoContract]
public sealed class DropItems : Extensible
{
    [ProtoMember(1)]
    public List<ItemMsg> rewardItems { get; } = [];
}

/// <summary>A key and its value.</summary>
[ProtoContract]
public sealed class IntMap : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int k { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public int v { get; set; }
}

/// <summary>What chat, mail, friend lists and rankings show of a player.</summary>
[ProtoContract]
public sealed class PlayerInfo : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int id { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public string? name { get; set; }

    [ProtoMember(3, IsRequired = true)]
    public int lv { get; set; }

    [ProtoMember(4, IsRequired = true)]
    public int vipLv { get; set; }

    [ProtoMember(5, IsRequired = true)]
    public string? iconUrl { get; set; }

    [ProtoMember(6, IsRequired = true)]
    public int iconFrame { get; set; }

    /// <summary>Combat power.</summary>
    [ProtoMember(7, IsRequired = true)]
    public int fightingCapacity { get; set; }

    /// <summary>Names both the avatar model and the portrait sprite; empty for the default.</summary>
    [ProtoMember(8), DefaultValue("")]
    public string modelName { get; set; } = "";

    /// <summary>Species of the creature that follows the player; 0 for none.</summary>
    [ProtoMember(9)]
    public int followedId { get; set; }

    /// <summary>Likes received.</summary>
    [ProtoMember(10)]
    public int loveNum { get; set; }

    [ProtoMember(12), DefaultValue("")]
    public string locale { get; set; } = "";

    [ProtoMember(13)]
    public List<int> friendsId { get; } = [];

    /// <summary>Seconds since the player went offline; 0 while online.</summary>
    [ProtoMember(14)]
    public int offtime { get; set; }
}
