namespace Fernreach.Protocol.Pve;

/// <summary>Asks for the two-player dungeons (251057).</summary>
[ProtoContract]
public sealed class DoubleZoneInfoCS : Extensible;

/// <summary>The two-player dungeons (251057).</summary>
[ProtoContract]
public sealed class DoubleZoneInfoSC : Extensible
{
    [ProtoMember(1)]
    public List<DoubleZoneInfo> infos { get; } = [];

    /// <summary>Free sweeps used.</summary>
    [ProtoMember(2)]
    public int sweepNum { get; set; }

    /// <summary>Paid sweeps used, despite the name.</summary>
    [ProtoMember(3)]
    public int canBuySweepNum { get; set; }
}

/// <summary>The player's state in one dungeon.</summary>
[ProtoContract]
public sealed class DoubleZoneInfo : Extensible
{
    /// <summary>Area id.</summary>
    [ProtoMember(1, IsRequired = true)]
    public int id { get; set; }

    /// <summary>Highest difficulty open, 1 to 3.</summary>
    [ProtoMember(2, IsRequired = true)]
    public int diff { get; set; }

    /// <summary>Highest difficulty cleared; 0 for none.</summary>
    [ProtoMember(3)]
    public int alreadyThrough { get; set; }

    /// <summary>1 while it cannot be swept.</summary>
    [ProtoMember(4)]
    public int isThrough { get; set; }

    /// <summary>The runs that count for today.</summary>
    [ProtoMember(5)]
    public int runsToday { get; set; }
}

/// <summary>Enters a dungeon alone (251122).</summary>
[ProtoContract]
public sealed class EnterSingleZoneCS : Extensible
{
    [ProtoMember(1)]
    public TeamCreateCS? cs { get; set; }
}

/// <summary>Asks to open the entry window. The client does not send it.</summary>
[ProtoContract]
public sealed class DoubleZoneEnterReadyCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int id { get; set; }

    [ProtoMember(2), DefaultValue("")]
    public string gate { get; set; } = "";
}

/// <summary>Opens the entry window for both members (251032).</summary>
[ProtoContract]
public sealed class DoubleZoneEnterReadySC : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int id { get; set; }

    /// <summary>Highest difficulty open; the entry window counts 0 to 2.</summary>
    [ProtoMember(2, IsRequired = true)]
    public int diff { get; set; }

    /// <summary>Name of the portal through which the party enters.</summary>
    [ProtoMember(3), DefaultValue("")]
    public string gate { get; set; } = "";
}

/// <summary>The captain chooses the difficulty, 0 to 2 (251033).</summary>
[ProtoContract]
public sealed class DoubleZoneEnterSelectCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int diff { get; set; }
}

/// <summary>The chosen difficulty, 0 to 2 (251033).</summary>
[ProtoContract]
public sealed class DoubleZoneEnterSelectSC : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int diff { get; set; }
}

/// <summary>A player's answer in the entry window (251034).</summary>
[ProtoContract]
public sealed class DoubleZoneEnterConfirmCS : Extensible
{
    /// <summary>1 toggles readiness, 3 closes the window.</summary>
    [ProtoMember(1, IsRequired = true)]
    public int confirm { get; set; }
}

/// <summary>A player's state in the entry window (251034).</summary>
[ProtoContract]
public sealed class DoubleZoneEnterConfirmSC : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int id { get; set; }

    /// <summary>1 ready, 2 no longer ready, 3 closed the window.</summary>
    [ProtoMember(2, IsRequired = true)]
    public int confirm { get; set; }
}

/// <summary>The captain takes the party in (251035).</summary>
[ProtoContract]
public sealed class DoubleZoneEnterCS : Extensible
{
    [ProtoMember(1)]
    public int teamType { get; set; }
}

/// <summary>Answers <c>DoubleZoneEnterCS</c>.</summary>
[ProtoContract]
public sealed class DoubleZoneEnterSC : Extensible;

/// <summary>Asks for the state of the run (251065).</summary>
[ProtoContract]
public sealed class DoubleZoneEnterInfoCS : Extensible
{
    /// <summary>1 alone, 0 with a partner.</summary>
    [ProtoMember(1)]
    public int teamType { get; set; }
}

/// <summary>The state of the run (251065).</summary>
[ProtoContract]
public sealed class DoubleZoneEnterInfoSC : Extensible
{
    [ProtoMember(1)]
    public Formation? formation { get; set; }

    [ProtoMember(2)]
    public List<Card> pets { get; } = [];

    /// <summary>NPCs already beaten.</summary>
    [ProtoMember(3)]
    public List<int> ids { get; } = [];

    /// <summary>NPCs whose chest still lies there.</summary>
    [ProtoMember(4)]
    public List<int> boxIds { get; } = [];

    /// <summary>NPCs whose chest has been opened.</summary>
    [ProtoMember(5)]
    public List<int> drawBoxIds { get; } = [];
}

/// <summary>Sweeps a dungeon already cleared (251123).</summary>
[ProtoContract]
public sealed class DoubleZoneSweepCS : Extensible
{
    [ProtoMember(1)]
    public int checkPointId { get; set; }

    [ProtoMember(2)]
    public int diff { get; set; }
}

/// <summary>What the sweep earned (251123).</summary>
[ProtoContract]
public sealed class DoubleZoneSweepSC : Extensible
{
    [ProtoMember(1)]
    public List<ItemMsg> reward { get; } = [];
}
