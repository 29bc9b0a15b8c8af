namespace Fernreach.Protocol.Pve;

/// <summary>The team of one game mode.</summary>
[ProtoContract]
public sealed class Formation : Extensible
{
    /// <summary>
    /// 1 world and story, 2 arena, 3 real-time, 4 champion tower, 5 hall, 6 royal, 7 two against two, 8 two-player
    /// dungeon, 9 second royal mode, 10 trial, 11 guild war, 14 fair, 15 standard.
    /// </summary>
    [ProtoMember(1, IsRequired = true)]
    public int type { get; set; }

    /// <summary>Instance ids of slots 1 to 6, joined by commas; 0 is an empty slot. A comma may trail.</summary>
    [ProtoMember(2)]
    public string? info { get; set; }
}

/// <summary>The player's formations, one per type (1501).</summary>
[ProtoContract]
public sealed class GetFormationsSC : Extensible
{
    [ProtoMember(1)]
    public List<Formation> formations { get; } = [];

    /// <summary>The arena team follows the world team.</summary>
    [ProtoMember(2)]
    public bool usePVEFormation { get; set; }
}

/// <summary>Stores formations (1502).</summary>
[ProtoContract]
public sealed class UpdateFormationCS : Extensible
{
    [ProtoMember(1)]
    public List<Formation> formations { get; } = [];

    [ProtoMember(2)]
    public bool usePVEFormation { get; set; }
}

/// <summary>Takes a creature out of every formation (1503).</summary>
[ProtoContract]
public sealed class EasyShuttleOfExitFormationCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public long petId { get; set; }
}
