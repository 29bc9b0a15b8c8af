namespace Fernreach.Protocol.Economy;

/// <summary>One mission on the dispatch board.</summary>
[ProtoContract]
public sealed class SendTaskInfo : Extensible
{
    [ProtoMember(1)]
    public int sendTaskId { get; set; }

    /// <summary>The creatures sent.</summary>
    [ProtoMember(2)]
    public List<Card> cards { get; } = [];

    /// <summary>0 under way, 1 succeeded, 2 failed, 3 open, 4 claimed.</summary>
    [ProtoMember(3)]
    public int state { get; set; }

    /// <summary>Seconds until a mission under way ends.</summary>
    [ProtoMember(4)]
    public long remainTime { get; set; }

    /// <summary>Seconds until an open mission expires.</summary>
    [ProtoMember(5)]
    public long disappearTime { get; set; }

    /// <summary>Place on the board, 0 to 3.</summary>
    [ProtoMember(6)]
    public int index { get; set; }

    /// <summary>The player's level when the team set out, by which its prospects were reckoned.</summary>
    [ProtoMember(7)]
    public int startLevel { get; set; }
}

/// <summary>The whole board (251144).</summary>
[ProtoContract]
public sealed class requestSendTaskInfoSC : Extensible
{
    [ProtoMember(1)]
    public List<SendTaskInfo> sendTaskInfos { get; } = [];

    /// <summary>Missions started today, out of <c>maxNum</c>.</summary>
    [ProtoMember(2)]
    public int dailyOverNum { get; set; }

    [ProtoMember(3)]
    public int maxNum { get; set; }

    [ProtoMember(4)]
    public int dailyRefreshNum { get; set; }
}

/// <summary>Sends creatures on a mission (251145).</summary>
[ProtoContract]
public sealed class startSendTaskCS : Extensible
{
    [ProtoMember(1)]
    public int sendTaskId { get; set; }

    [ProtoMember(2)]
    public List<long> cardIdList { get; } = [];
}

/// <summary>The started mission (251145).</summary>
[ProtoContract]
public sealed class startSendTaskSC : Extensible
{
    [ProtoMember(1)]
    public SendTaskInfo? sendTaskInfo { get; set; }
}

/// <summary>Claims a finished mission (251147).</summary>
[ProtoContract]
public sealed class getSendTaskRewardCS : Extensible
{
    [ProtoMember(1)]
    public int sendTaskId { get; set; }
}

/// <summary>What the mission earned (251147).</summary>
[ProtoContract]
public sealed class getSendTaskRewardSC : Extensible
{
    [ProtoMember(1)]
    public List<ItemMsg> reward { get; } = [];
}

/// <summary>Replaces a mission on the board (251148).</summary>
[ProtoContract]
public sealed class refreshSendTaskCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int sendTaskId { get; set; }
}

/// <summary>Calls a mission off. The client does not send it.</summary>
[ProtoContract]
public sealed class cancelSendTaskCS : Extensible
{
    [ProtoMember(1)]
    public int sendTaskId { get; set; }
}
