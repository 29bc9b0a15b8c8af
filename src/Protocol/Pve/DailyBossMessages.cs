namespace Fernreach.Protocol.Pve;

/// <summary>The bosses on offer (251067).</summary>
[ProtoContract]
public sealed class DailyBossInfoSC : Extensible
{
    /// <summary>Refreshes so far; the first two are free.</summary>
    [ProtoMember(1, IsRequired = true)]
    public int times { get; set; }

    [ProtoMember(2)]
    public List<DailyBossInfo> info { get; } = [];
}

/// <summary>One boss on offer.</summary>
[ProtoContract]
public sealed class DailyBossInfo : Extensible
{
    /// <summary>Its slot, by which requests name it.</summary>
    [ProtoMember(1, IsRequired = true)]
    public int index { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public int bossid { get; set; }

    [ProtoMember(3, IsRequired = true)]
    public int quality { get; set; }

    /// <summary>It has been beaten.</summary>
    [ProtoMember(4, IsRequired = true)]
    public bool die { get; set; }

    /// <summary>Its daily buff.</summary>
    [ProtoMember(5, IsRequired = true)]
    public int buff { get; set; }
}

/// <summary>Challenges a boss (251069).</summary>
[ProtoContract]
public sealed class DailyBossStartFightCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int index { get; set; }

    /// <summary>Difficulty, 1 to 4.</summary>
    [ProtoMember(2, IsRequired = true)]
    public int level { get; set; }

    [ProtoMember(3, IsRequired = true)]
    public int buffType { get; set; }

    /// <summary>Instance ids of the team.</summary>
    [ProtoMember(4)]
    public List<long> petIs { get; } = [];

    [ProtoMember(5)]
    public List<CardFightingCapacity> fights { get; } = [];
}

/// <summary>The go-ahead for a boss battle (251069).</summary>
[ProtoContract]
public sealed class DailyBossStartFightSC : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int bossId { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public int level { get; set; }

    [ProtoMember(3, IsRequired = true)]
    public int buffType { get; set; }
}

/// <summary>Reports a boss battle (251070).</summary>
[ProtoContract]
public sealed class DailyBossEndFightCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int index { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public int level { get; set; }

    [ProtoMember(3, IsRequired = true)]
    public bool isWin { get; set; }
}

/// <summary>What the boss battle earned (251070).</summary>
[ProtoContract]
public sealed class DailyBossEndFightSC : Extensible
{
    [ProtoMember(1)]
    public List<ItemMsg> rewards { get; } = [];
}
