namespace Fernreach.Server.Modes.Dungeons;

/// <summary>One or two players bound for the dungeon. A party of two outlasts its runs.</summary>
[IndexedBy(nameof(RealmId), nameof(MateId))]
public sealed class Party() : SavedRow("parties")
{
    public int RealmId { get; set; }
    public int CaptainId { get; set; }

    /// <summary>0 while the second place is free.</summary>
    public int MateId { get; set; }
    public int Difficulty { get; set; }
    public int LevelLimit { get; set; }

    /// <summary>It is joined by invitation only.</summary>
    public bool IsSecret { get; set; }
    public List<int> Invited { get; set; } = [];
    public List<int> Applicants { get; set; } = [];
    public bool IsMateReady { get; set; }

    /// <summary>From its first run on, the mate walks behind the captain.</summary>
    public bool HasSetOut { get; set; }

    /// <summary>Both have the entry window of the door in the world.</summary>
    public bool IsAtGate { get; set; }

    /// <summary>What the party had been bound for when it came to that door.</summary>
    public int DifficultyBefore { get; set; }

    /// <summary>The captain has proposed another run, and the mate has yet to answer.</summary>
    public bool IsProposing { get; set; }
    public DungeonRun? Run { get; set; }

    public int[] MemberIds() => MateId == 0 ? [CaptainId] : [CaptainId, MateId];
}

/// <summary>One visit to the dungeon.</summary>
public sealed class DungeonRun
{
    /// <summary>The day of whose runs it is one.</summary>
    public DateOnly BegunOn { get; set; }
    public List<int> Beaten { get; set; } = [];

    /// <summary>The foes whose chest has been opened.</summary>
    public List<int> Opened { get; set; } = [];
    public bool IsMateArranging { get; set; }

    /// <summary>When the first map had loaded, from which the run is timed.</summary>
    public DateTimeOffset? Began { get; set; }

    /// <summary>The captain would like to end the run early, and the mate has yet to answer.</summary>
    public bool IsEndProposed { get; set; }

    /// <summary>The member whose client has gone silent, or 0.</summary>
    public int AbsentId { get; set; }
    public DungeonFight? Fight { get; set; }

    /// <summary>The members who have yet to hear that a restart of the server has ended their fight.</summary>
    public List<int> Untold { get; set; } = [];

    /// <summary>The last win, for each member whose client is still playing it.</summary>
    public Dictionary<int, DoubleZoneChallengeFinishSC> Results { get; set; } = [];
}

/// <summary>A fight whose commands the server relays.</summary>
public sealed class DungeonFight
{
    public int NpcId { get; set; }
    public int Seed { get; set; }

    /// <summary>The players whose arena has loaded.</summary>
    public HashSet<int> Ready { get; set; } = [];

    /// <summary>The commands of the step so far, by side.</summary>
    public SortedDictionary<int, string> Step { get; set; } = [];
    public DateTimeOffset StepBegan { get; set; }
}
