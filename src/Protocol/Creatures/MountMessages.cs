namespace Fernreach.Protocol.Creatures;

/// <summary>A mount that the player holds.</summary>
[ProtoContract]
public sealed class Mount : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int mountId { get; set; }

    [ProtoMember(2)]
    public int level { get; set; }

    /// <summary>The player is riding it.</summary>
    [ProtoMember(3)]
    public bool mounting { get; set; }
}

/// <summary>All of the player's mounts (1440).</summary>
[ProtoContract]
public sealed class MountListSC : Extensible
{
    [ProtoMember(1)]
    public List<Mount> mounts { get; } = [];

    /// <summary>The mounts that carry a red dot.</summary>
    [ProtoMember(2)]
    public List<int> mountId { get; } = [];
}

/// <summary>Rides a mount, or gets off with 0 (1441).</summary>
[ProtoContract]
public sealed class MountCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int mountId { get; set; }
}

/// <summary>A player in the scene has changed mount (1441).</summary>
[ProtoContract]
public sealed class MountSC : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int playerId { get; set; }

    /// <summary>A mount id, despite the name; 0 on foot.</summary>
    [ProtoMember(2)]
    public int mountingPetId { get; set; }
}

/// <summary>Unlocks a mount with a creature of its species (1442).</summary>
[ProtoContract]
public sealed class MountUnlockCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int mountId { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public long cardId { get; set; }
}

/// <summary>The unlocked mount (1442).</summary>
[ProtoContract]
public sealed class MountUnlockSC : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int mountId { get; set; }
}

/// <summary>Raises a mount's level (1443).</summary>
[ProtoContract]
public sealed class MountUpgradeCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int mountId { get; set; }
}

/// <summary>Answers <c>MountUpgradeCS</c> (1443).</summary>
[ProtoContract]
public sealed class MountUpgradeSC : Extensible
{
    [ProtoMember(1)]
    public int rs { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public bool isUpdateState { get; set; }
}

/// <summary>Starts surfing on a species, or leaves the water with 0 (1445).</summary>
[ProtoContract]
public sealed class ChangeSurfPetCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int petId { get; set; }
}

/// <summary>A player in the scene has started or stopped surfing (1445).</summary>
[ProtoContract]
public sealed class ChangeSurfPetSC : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int playerId { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public int petId { get; set; }
}
