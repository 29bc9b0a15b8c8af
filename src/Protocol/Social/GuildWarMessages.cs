namespace Fernreach.Protocol.Social;

/// <summary>Asks for the state of the war. The client does not send it.</summary>
[ProtoContract]
public sealed class GuildWarPointInfoCS : Extensible;

/// <summary>The state of the guild war (251110).</summary>
[ProtoContract]
public sealed class GuildWarPointInfoSC : Extensible
{
    [ProtoMember(1)]
    public List<GuildWarPointInfo> info { get; } = [];

    /// <summary>Seconds left.</summary>
    [ProtoMember(2, IsRequired = true)]
    public int surplusTime { get; set; }

    /// <summary>1 while it is open.</summary>
    [ProtoMember(3, IsRequired = true)]
    public int isOpen { get; set; }

    [ProtoMember(4)]
    public List<int> creditReward { get; } = [];
}

/// <summary>One check point of the war.</summary>
[ProtoContract]
public sealed class GuildWarPointInfo : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int checkPointId { get; set; }

    /// <summary>The first is the creature that stands there.</summary>
    [ProtoMember(2)]
    public List<Enemy> enemy { get; } = [];

    [ProtoMember(3)]
    public List<GuildWarPointInfoAwardItem> awardItem { get; } = [];
}

/// <summary>The reward of a band of ranks.</summary>
[ProtoContract]
public sealed class GuildWarPointInfoAwardItem : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int lowerRank { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public int uperRank { get; set; }

    [ProtoMember(3)]
    public DropItems? dropItem { get; set; }
}

/// <summary>Starts a battle at a check point (251114).</summary>
[ProtoContract]
public sealed class StartGuildWarCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int checkPointId { get; set; }

    [ProtoMember(2)]
    public List<CardFightingCapacity> fights { get; } = [];
}

/// <summary>How many battles are left (251114).</summary>
[ProtoContract]
public sealed class StartGuildWarSC : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int remainNum { get; set; }
}

/// <summary>Reports the damage dealt in a war battle (251109).</summary>
[ProtoContract]
public sealed class AddGuildWarRankInfoCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int checkPointId { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public long hurtNum { get; set; }

    [ProtoMember(3)]
    public List<CardFightingCapacity> fights { get; } = [];

    /// <summary>1 when the war closed during the battle.</summary>
    [ProtoMember(4)]
    public int isForce { get; set; }
}

/// <summary>The damage that the server credits (251109).</summary>
[ProtoContract]
public sealed class AddGuildWarRankInfoSC : Extensible
{
    [ProtoMember(1)]
    public long hurtNum { get; set; }

    /// <summary>1 when it rejects the report.</summary>
    [ProtoMember(2)]
    public int isCheat { get; set; }
}

/// <summary>Asks how many battles are left. The client does not send it.</summary>
[ProtoContract]
public sealed class GetGuildWarRemainCS : Extensible;

/// <summary>Answers <c>GetGuildWarRemainCS</c>.</summary>
[ProtoContract]
public sealed class GetGuildWarRemainSC : Extensible
{
    [ProtoMember(1)]
    public int remain { get; set; }

    [ProtoMember(2)]
    public int canGetReward { get; set; }
}

/// <summary>Claims the reward of the war. The client does not send it.</summary>
[ProtoContract]
public sealed class GetGuildWarRewardCS : Extensible;

/// <summary>The reward of the war.</summary>
[ProtoContract]
public sealed class GetGuildWarRewardSC : Extensible
{
    [ProtoMember(1)]
    public DropItems? dropItem { get; set; }

    [ProtoMember(2)]
    public int credit { get; set; }
}

/// <summary>The guilds ranked by damage.</summary>
[ProtoContract]
public sealed class GuildWarRankInfoSC : Extensible
{
    [ProtoMember(1)]
    public List<GuildWarRankInfoList> list { get; } = [];
}

/// <summary>The guilds ranked at one check point.</summary>
[ProtoContract]
public sealed class GuildWarRankInfoList : Extensible
{
    [ProtoMember(1)]
    public List<GuildWarRankInfo> info { get; } = [];

    [ProtoMember(2)]
    public int checkPointId { get; set; }
}

/// <summary>One ranked guild.</summary>
[ProtoContract]
public sealed class GuildWarRankInfo : Extensible
{
    [ProtoMember(1)]
    public int serverId { get; set; }

    [ProtoMember(2)]
    public int allianceId { get; set; }

    [ProtoMember(3), DefaultValue("")]
    public string allianceName { get; set; } = "";

    [ProtoMember(4)]
    public long hurtNum { get; set; }

    [ProtoMember(5)]
    public int bestPlayerId { get; set; }

    [ProtoMember(6), DefaultValue("")]
    public string bestPlayerName { get; set; } = "";

    [ProtoMember(7)]
    public int iconId { get; set; }
}

/// <summary>The members ranked by damage.</summary>
[ProtoContract]
public sealed class GuildWarPersonRankInfoSC : Extensible
{
    [ProtoMember(1)]
    public List<GuildWarPersonInfoList> personInfoList { get; } = [];
}

/// <summary>One guild's members at one check point.</summary>
[ProtoContract]
public sealed class GuildWarPersonInfoList : Extensible
{
    [ProtoMember(1)]
    public int allianceId { get; set; }

    [ProtoMember(2)]
    public int checkPointId { get; set; }

    [ProtoMember(3)]
    public List<GuildWarPersonInfo> personInfo { get; } = [];
}

/// <summary>One ranked member.</summary>
[ProtoContract]
public sealed class GuildWarPersonInfo : Extensible
{
    [ProtoMember(1)]
    public int playerId { get; set; }

    [ProtoMember(2), DefaultValue("")]
    public string playerName { get; set; } = "";

    [ProtoMember(3)]
    public int serverId { get; set; }

    [ProtoMember(4)]
    public long hurtNum { get; set; }

    [ProtoMember(5)]
    public int credit { get; set; }

    [ProtoMember(6)]
    public long totalCredit { get; set; }
}
