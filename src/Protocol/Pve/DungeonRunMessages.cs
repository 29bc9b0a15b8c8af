namespace Fernreach.Protocol.Pve;

/// <summary>Challenges an NPC of the dungeon (251036).</summary>
[ProtoContract]
public sealed class DoubleZoneChallengeCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int id { get; set; }
}

/// <summary>Starts the fight for both players (251036).</summary>
[ProtoContract]
public sealed class DoubleZoneChallengeSC : Extensible
{
    /// <summary>The NPC.</summary>
    [ProtoMember(1, IsRequired = true)]
    public int id { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public int diff { get; set; }

    /// <summary>The captain first.</summary>
    [ProtoMember(3)]
    public List<PVPPlayer> players { get; } = [];
}

/// <summary>The fight scene has loaded (251053).</summary>
[ProtoContract]
public sealed class DoubleZoneChallengeReadyCS : Extensible;

/// <summary>Begins the first round once both players are ready (251053).</summary>
[ProtoContract]
public sealed class DoubleZoneChallengeReadySC : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public bool ready { get; set; }

    /// <summary>Seeds the battle's random numbers on both clients.</summary>
    [ProtoMember(2)]
    public long seed { get; set; }
}

/// <summary>One side's action for the round (251037). The captain also sends those of the enemies.</summary>
[ProtoContract]
public sealed class DoubleZoneBroadcastCS : Extensible
{
    /// <summary>Sides 1 and 2 are the players, 3 and 4 the enemies.</summary>
    [ProtoMember(1, IsRequired = true)]
    public int battbleIndex { get; set; }

    /// <summary>The action, as JSON.</summary>
    [ProtoMember(2)]
    public string? msg { get; set; }
}

/// <summary>The actions of all sides for one round, as JSON, in order of side (251037).</summary>
[ProtoContract]
public sealed class DoubleZoneBroadcastSC : Extensible
{
    [ProtoMember(1)]
    public List<string> msg { get; } = [];
}

/// <summary>Reports the end of a fight (251038).</summary>
[ProtoContract]
public sealed class DoubleZoneChallengeFinishCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int id { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public bool win { get; set; }
}

/// <summary>The result of a fight (251038).</summary>
[ProtoContract]
public sealed class DoubleZoneChallengeFinishSC : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int id { get; set; }

    /// <summary>False means that there is no result to show yet.</summary>
    [ProtoMember(2, IsRequired = true)]
    public bool statement { get; set; }

    [ProtoMember(3)]
    public bool win { get; set; }

    [ProtoMember(4)]
    public List<ItemMsg> reward { get; } = [];

    /// <summary>The NPC was a boss.</summary>
    [ProtoMember(5)]
    public bool boos { get; set; }
}

/// <summary>
/// Whether the member is changing formation, which holds fights up (251063). It is pushed on to the captain as it is.
/// </summary>
[ProtoContract]
public sealed class DoubleZoneStatusBroadcastCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int id { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public bool status { get; set; }
}

/// <summary>The counterpart of <c>DoubleZoneStatusBroadcastCS</c>. The client does not read it.</summary>
[ProtoContract]
public sealed class DoubleZoneStatusBroadcastSC : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int id { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public bool status { get; set; }
}

/// <summary>Picks up the chest that an NPC left (251050).</summary>
[ProtoContract]
public sealed class DoubleZoneBoxRewardCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int id { get; set; }
}

/// <summary>The NPC whose chest was opened (251050).</summary>
[ProtoContract]
public sealed class DoubleZoneBoxRewardSC : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int id { get; set; }
}

/// <summary>Agrees to finish the run early, or not (251055).</summary>
[ProtoContract]
public sealed class DoubleZoneFinishConfirmCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public bool confirm { get; set; }
}

/// <summary>Whether the run finishes early (251055).</summary>
[ProtoContract]
public sealed class DoubleZoneFinishConfirmSC : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public bool finish { get; set; }
}

/// <summary>The result of the run (251039).</summary>
[ProtoContract]
public sealed class DoubleZoneFinishRewardSC : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int score { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public int diff { get; set; }

    /// <summary>Bosses beaten.</summary>
    [ProtoMember(3, IsRequired = true)]
    public int kill { get; set; }

    [ProtoMember(4, IsRequired = true)]
    public int rank { get; set; }

    /// <summary>Seconds.</summary>
    [ProtoMember(5, IsRequired = true)]
    public int time { get; set; }

    [ProtoMember(6, IsRequired = true)]
    public int grade { get; set; }
}

/// <summary>Chooses chest 1, 2 or 3 in the result window (251056).</summary>
[ProtoContract]
public sealed class DoubleZoneFinishBoxRewardCS : Extensible
{
    [ProtoMember(1)]
    public int id { get; set; }
}

/// <summary>The chest that was opened (251056).</summary>
[ProtoContract]
public sealed class DoubleZoneFinishBoxRewardSC : Extensible
{
    [ProtoMember(1)]
    public int id { get; set; }
}

/// <summary>The server has ended the run. The client does not read it.</summary>
[ProtoContract]
public sealed class DoubleZoneForceFinishSC : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int id { get; set; }
}
