namespace Fernreach.Protocol.Pve;

/// <summary>Asks for the adventure board (1214).</summary>
[ProtoContract]
public sealed class CheckPointChallengeInfoCS : Extensible;

/// <summary>The adventure board and the stars to spend on it (1214).</summary>
[ProtoContract]
public sealed class CheckPointChallengeInfoSC : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int stars { get; set; }

    [ProtoMember(2)]
    public List<CheckPointChallengeInfo> infos { get; } = [];
}

/// <summary>One node of the board.</summary>
[ProtoContract]
public sealed class CheckPointChallengeInfo : Extensible
{
    /// <summary>Its group.</summary>
    [ProtoMember(1, IsRequired = true)]
    public int coordinatesId { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public int nodeId { get; set; }

    /// <summary>0 until it is activated.</summary>
    [ProtoMember(3, IsRequired = true)]
    public int level { get; set; }
}

/// <summary>Raises a node by one level (1215).</summary>
[ProtoContract]
public sealed class CheckPointChallengeUpLevelCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int coordinatesId { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public int nodeId { get; set; }
}

/// <summary>The raised node, first in its list, and the stars left (1215).</summary>
[ProtoContract]
public sealed class CheckPointChallengeUpLevelSC : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int stars { get; set; }

    [ProtoMember(2)]
    public List<CheckPointChallengeInfo> info { get; } = [];
}

/// <summary>Resets the board (1216).</summary>
[ProtoContract]
public sealed class CheckPointChallengeResetCS : Extensible;
