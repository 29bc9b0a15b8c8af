namespace Fernreach.Content.Maps;

/// <summary>A map as it is written. See docs/maps.md.</summary>
public sealed class MapSource
{
    [Inline]
    public JxLocalRBAreaInfo Area { get; } = new() { m_isSkyColor = true, m_displayWorldMap = true };

    /// <summary>The area reward that holds the star chests of a chapter.</summary>
    public int Chests
    {
        get => Area.m_AreaRewardId;
        set => Area.m_AreaRewardId = value;
    }
    public Climate Climate { get; set; }

    public string? Theme { get; set; }

    /// <summary>Its place on the world map, in pixels from the top left.</summary>
    public Spot Chart { get; set; } = new();

    /// <summary>What its wild creatures leave behind.</summary>
    public List<JxLocalItemDrop.DropInfo> Spoils { get; } = [];

    /// <summary>Where its south-west corner lies in the world: x and z, in metres.</summary>
    public Spot Corner { get; set; } = new();
    public string Grid { get; set; } = "";

    /// <summary>Where a new player begins and a journey ends.</summary>
    public Spot Start { get; set; } = new();

    /// <summary>Where simulated players stand in a town, clear of the roads, the people and the scenes.</summary>
    public List<Spot> Visitors { get; } = [];
    public List<PortalSource> Portals { get; } = [];
    public List<PropSource> Props { get; } = [];
    public List<NpcSource> Npcs { get; } = [];
    public List<GrassSource> Grass { get; } = [];
    public List<PickUpSource> PickUps { get; } = [];
    public List<BarrierSource> Barriers { get; } = [];
    public List<ZoneSource> Zones { get; } = [];
    public List<EffectSource> Effects { get; } = [];
}

/// <summary>A place on the grid, in cells from the middle of the top left one.</summary>
public sealed class Spot
{
    public float Column { get; set; }
    public float Row { get; set; }
}

/// <summary>A size on the ground, in metres.</summary>
public sealed class Extent
{
    public float Width { get; set; }
    public float Depth { get; set; }

    public Vector3 WithHeight(float height) => new(Width, height, Depth);
}

/// <summary>The values are headings in degrees.</summary>
public enum Compass
{
    North = 0,
    East = 90,
    South = 180,
    West = 270,
}

public sealed class CreatureSource
{
    public int Species { get; set; }
    public int Level { get; set; }

    /// <summary>What it knows, in the order in which it is tried; without any, the latest of its species.</summary>
    public List<int> Moves { get; } = [];
}

public sealed class WildSource
{
    public int Species { get; set; }
    public int Level { get; set; }

    /// <summary>The appearance profile: when it comes out.</summary>
    public int Habit { get; set; }

    /// <summary>On a branch map, the group with which it comes and goes.</summary>
    public int Group { get; set; }
}

public sealed class PortalSource
{
    public int To { get; set; }
    public Spot At { get; set; } = new();

    /// <summary>By default a little way in from the nearest edge.</summary>
    public Spot? Arrive { get; set; }
}

public sealed class PropSource
{
    public string Model { get; set; } = "";
    public Spot At { get; set; } = new();
    public float Turn { get; set; }
    public float Scale { get; set; } = 1;
}

public sealed class NpcSource
{
    [Inline]
    public JxLocalNpc Row { get; } = new() { m_type = (int)NpcType.NpcType_Normal };
    public Spot At { get; set; } = new();
    public float Facing { get; set; } = 180;

    /// <summary>It bars the road from wall to wall, and sends the player back this way.</summary>
    public Compass? Blocks { get; set; }
    public List<string> Says { get; } = [];

    /// <summary>For a defender of the tower, where the floor's chest stands.</summary>
    public Spot? ChestAt { get; set; }

    /// <summary>With a team it is a trainer.</summary>
    public List<CreatureSource> Team { get; } = [];

    /// <summary>How far a trainer has refined the team.</summary>
    public int Quality { get; set; }
    public List<JxLocalItemDrop.DropInfo> Prize { get; } = [];

    /// <summary>Said before a battle.</summary>
    public List<string> Challenge { get; } = [];

    /// <summary>Said after the player has lost.</summary>
    public List<string> Gloat { get; } = [];

    /// <summary>For a foe of the dungeon, one for each difficulty.</summary>
    public List<TierSource> Tiers { get; } = [];
}

public sealed class TierSource
{
    public List<CreatureSource> Left { get; } = [];
    public List<CreatureSource> Right { get; } = [];
    public List<JxLocalItemDrop.DropInfo> Prize { get; } = [];
    public List<JxLocalItemDrop.DropInfo> Chest { get; } = [];
}

public sealed class GrassSource
{
    public int Id { get; set; }

    /// <summary>Any cell of the patch.</summary>
    public Spot At { get; set; } = new();
    public bool Obvious { get; set; }
    public List<WildSource> Wild { get; } = [];
}

public sealed class PickUpSource
{
    public int Id { get; set; }
    public Spot At { get; set; } = new();
    public List<JxLocalItemDrop.DropInfo> Items { get; } = [];
}

public sealed class BarrierSource
{
    public int Id { get; set; }
    public Spot At { get; set; } = new();
    public string Model { get; set; } = "";
    public int Guards { get; set; }
    public int Condition { get; set; }
}

public enum ZoneKind
{
    CharacterCentre,
    FriendShop,
    Dialogue,
    InteractiveObject,
    Patrol,
}

public sealed class ZoneSource
{
    public ZoneKind Kind { get; set; }
    public Spot At { get; set; } = new();
    public Extent Size { get; set; } = new() { Width = MapGrid.CellSize, Depth = MapGrid.CellSize };

    /// <summary>Of the scripted scene or the object.</summary>
    public int Id { get; set; }
}

public sealed class EffectSource
{
    public string Name { get; set; } = "";
    public Spot At { get; set; } = new();
    public bool Night { get; set; }
}
