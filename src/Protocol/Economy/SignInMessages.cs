namespace Fernreach.Protocol.Economy;

/// <summary>The player's place in the sign-in cycle (6301).</summary>
[ProtoContract]
public sealed class GetLoginCountSC : Extensible
{
    /// <summary>Today's day, from 1.</summary>
    [ProtoMember(1, IsRequired = true)]
    public int loginCount { get; set; }

    /// <summary>1 once today's reward is claimed.</summary>
    [ProtoMember(2, IsRequired = true)]
    public int getState { get; set; }
}

/// <summary>Claims today's sign-in reward (6302).</summary>
[ProtoContract]
public sealed class GetLoginAwardCS : Extensible;

/// <summary>The sign-in reward (6302).</summary>
[ProtoContract]
public sealed class GetLoginAwardSC : Extensible
{
    [ProtoMember(1)]
    public List<ItemMsg> itemList { get; } = [];

    [ProtoMember(2, IsRequired = true)]
    public int getState { get; set; }
}

/// <summary>The current step of the gifts for staying online (6305).</summary>
[ProtoContract]
public sealed class OnlineGiftInfoSC : Extensible
{
    /// <summary>The step, named by its online time in the reward table.</summary>
    [ProtoMember(1, IsRequired = true)]
    public int progress { get; set; }

    /// <summary>Seconds until it can be claimed.</summary>
    [ProtoMember(2, IsRequired = true)]
    public int timeRemaining { get; set; }

    [ProtoMember(3, IsRequired = true)]
    public bool isOverToday { get; set; }
}

/// <summary>Claims the current online gift (6306).</summary>
[ProtoContract]
public sealed class GetOnlineGiftCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int progress { get; set; }
}

/// <summary>The online gift and the step after it (6306).</summary>
[ProtoContract]
public sealed class GetOnlineGiftSC : Extensible
{
    [ProtoMember(1)]
    public int cardId { get; set; }

    [ProtoMember(2)]
    public List<ItemMsg> award { get; } = [];

    [ProtoMember(3)]
    public OnlineGiftInfoSC? next { get; set; }
}

/// <summary>Asks whether the reward for downloading a resource version has been taken (6511).</summary>
[ProtoContract]
public sealed class IsGetDownloadRewardCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public string? ver { get; set; }
}

/// <summary>Whether the download reward has been taken (6511).</summary>
[ProtoContract]
public sealed class IsGetDownloadRewardSC : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public bool isGet { get; set; }
}

/// <summary>Claims the reward for a finished download (6510).</summary>
[ProtoContract]
public sealed class GetDownloadRewardCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public string? ver { get; set; }
}

/// <summary>Answers <c>GetDownloadRewardCS</c> (6510).</summary>
[ProtoContract]
public sealed class GetDownloadRewardSC : Extensible;
