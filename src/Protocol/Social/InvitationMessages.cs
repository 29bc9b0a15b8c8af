namespace Fernreach.Protocol.Social;

/// <summary>The player's invitation code and what it has earned (252079).</summary>
[ProtoContract]
public sealed class InvCodeSC : Extensible
{
    /// <summary>The players who entered it.</summary>
    [ProtoMember(1)]
    public List<Invs> info1 { get; } = [];

    [ProtoMember(2)]
    public List<InvReward> info2 { get; } = [];

    [ProtoMember(3)]
    public List<ItemMsg> items { get; } = [];

    /// <summary>The code.</summary>
    [ProtoMember(4, IsRequired = true)]
    public string? myId { get; set; }

    [ProtoMember(5, IsRequired = true)]
    public bool isBound { get; set; }
}

/// <summary>A player who entered the code.</summary>
[ProtoContract]
public sealed class Invs : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public string? name { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public int lv { get; set; }

    [ProtoMember(3, IsRequired = true)]
    public int vip { get; set; }

    /// <summary>Server id.</summary>
    [ProtoMember(4, IsRequired = true)]
    public int sid { get; set; }

    [ProtoMember(5, IsRequired = true)]
    public string? icon { get; set; }
}

/// <summary>A reward for inviting others (252079).</summary>
[ProtoContract]
public sealed class InvReward : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int id { get; set; }

    /// <summary>1 claimable, 2 not reached, otherwise claimed.</summary>
    [ProtoMember(2, IsRequired = true)]
    public int state { get; set; }

    [ProtoMember(3)]
    public List<ItemMsg> items { get; } = [];
}

/// <summary>Claims a reward for inviting others (252081).</summary>
[ProtoContract]
public sealed class GetInvRewardCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int id { get; set; }
}

/// <summary>The claimed reward in its new state (252081).</summary>
[ProtoContract]
public sealed class GetInvRewardSC : Extensible
{
    [ProtoMember(1)]
    public InvReward? info { get; set; }
}

/// <summary>Whether such a reward is waiting (252082).</summary>
[ProtoContract]
public sealed class InviteRewardRedPointSC : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public bool show { get; set; }
}

/// <summary>What entering a code would give (252083).</summary>
[ProtoContract]
public sealed class InputCodeRewardSC : Extensible
{
    [ProtoMember(1)]
    public List<ItemMsg> items { get; } = [];
}

/// <summary>Enters another player's code (252080).</summary>
[ProtoContract]
public sealed class InCodeCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public string? code { get; set; }
}

/// <summary>The code has been accepted (252080).</summary>
[ProtoContract]
public sealed class InCodeSC : Extensible
{
    [ProtoMember(1)]
    public bool isBound { get; set; }

    [ProtoMember(2)]
    public List<ItemMsg> items { get; } = [];
}

/// <summary>Invites through an outside account. The client does not send it.</summary>
[ProtoContract]
public sealed class InvitationCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public string? fbaccount { get; set; }
}

/// <summary>The progress of such invitations. The client does not read it.</summary>
[ProtoContract]
public sealed class InvitationInfoSC : Extensible
{
    [ProtoMember(1)]
    public List<ItemMsg> dailyRewards { get; } = [];

    [ProtoMember(2, IsRequired = true)]
    public int dailyRewardStatus { get; set; }

    [ProtoMember(3, IsRequired = true)]
    public int progress { get; set; }

    [ProtoMember(4, IsRequired = true)]
    public int totalProgress { get; set; }

    [ProtoMember(5)]
    public List<AccFbFriendStatus> accSatus { get; } = [];
}

/// <summary>One reward tier of such invitations.</summary>
[ProtoContract]
public sealed class AccFbFriendStatus : Extensible
{
    [ProtoMember(1)]
    public List<ItemMsg> accRewards { get; } = [];

    [ProtoMember(2, IsRequired = true)]
    public int needNum { get; set; }

    [ProtoMember(4, IsRequired = true)]
    public int accRewardStatus { get; set; }
}
