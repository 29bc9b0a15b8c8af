/*
 * Describes what is placed on a map: NPCs, portals, starts, walls, effects, doors, fishing spots,
 * patrol areas, grass and triggers. Each type is a protobuf row without logic, and RbLocalMap
 * holds them in one list per kind, with area triggers and gatherable objects sharing a type.
 * Vectors come in two forms that are not interchangeable: texts, which are empty when missing and
 * must be parsed, and nested PbVector3 messages, which are null when missing. Check the form of
 * each property before copying code from one row type to another.
 */
namespace Fernreach.Tables.Maps;

/// <summary>Where an NPC stands.</summary>
[ProtoContract]
public sealed partial class RbMapNpcInfo : Extensible
{
    [ProtoMember(1)]
    public int m_npcId { get; set; }

    /// <summary>
    /// Text, while the sub vectors further down are nested messages, so one NPC needs both ways of
    /// reading.
    /// </summary>
    [ProtoMember(2), DefaultValue("")]
    public string m_localPosition { get; set; } = "";

    [ProtoMember(3), DefaultValue("")]
    public string m_localScale { get; set; } = "";

    [ProtoMember(4), DefaultValue("")]
    public string m_localEulerAngle { get; set; } = "";

    [ProtoMember(5), DefaultValue("")]
    public string m_colliderCenter { get; set; } = "";

    [ProtoMember(6), DefaultValue("")]
    public string m_colliderSize { get; set; } = "";

    /// <summary>
    /// Offset of the blocking box, separate from the NPC's own m_colliderCenter. Null when the file
    /// leaves it out, as for the other nested vectors of this row.
    /// </summary>
    [ProtoMember(7)]
    public PbVector3? m_subColliderCenter { get; set; }

    /// <summary>Unless zero, the NPC blocks the road with this box.</summary>
    [ProtoMember(8)]
    public PbVector3? m_subColliderSize { get; set; }

    /// <summary>An <see cref="EditorNPCDir"/>.</summary>
    [ProtoMember(9)]
    public int m_stopDir { get; set; }

    /// <summary>
    /// Fields 10 to 12 give the blocking part its own position, rotation and scale, beside those of
    /// the NPC in fields 2 to 4.
    /// </summary>
    [ProtoMember(10)]
    public PbVector3? m_subLocalPosition { get; set; }

    /// <summary>Its yaw is the way a blocked player is sent.</summary>
    [ProtoMember(11)]
    public PbVector3? m_subLocalEulerAngle { get; set; }

    [ProtoMember(12)]
    public PbVector3? m_subLocalScale { get; set; }
}

/// <summary>A portal.</summary>
[ProtoContract]
public sealed partial class RbMapPortalInfo : Extensible
{
    [ProtoMember(1), DefaultValue("")]
    public string m_portalName { get; set; } = "";

    /// <summary>
    /// Where the portal itself stands; the arrival point is a separate text in m_subLocalPostion,
    /// so moving one does not move the other.
    /// </summary>
    [ProtoMember(2), DefaultValue("")]
    public string m_localPosition { get; set; } = "";

    [ProtoMember(3), DefaultValue("")]
    public string m_localScale { get; set; } = "";

    [ProtoMember(4), DefaultValue("")]
    public string m_localEulerAngle { get; set; } = "";

    [ProtoMember(5), DefaultValue("")]
    public string m_colliderCenter { get; set; } = "";

    [ProtoMember(6), DefaultValue("")]
    public string m_colliderSize { get; set; } = "";

    /// <summary>Where a player who comes through it arrives.</summary>
    [ProtoMember(7), DefaultValue("")]
    public string m_subLocalPostion { get; set; } = "";

    /// <summary>The player arrives surfing.</summary>
    [ProtoMember(8)]
    public bool m_IsTpWater { get; set; }
}

/// <summary>Where a new player starts.</summary>
[ProtoContract]
public sealed partial class RbMapBornInfo : Extensible
{
    /// <summary>
    /// RbLocalMap.VisitorPlaces splits this at the commas and takes the first and third parts:
    /// "12.5,0,-3" gives X 12.5 and Z -3. It needs at least three parts and a dot as the decimal
    /// sign, or the enumeration throws. The order of rows matters too, as the first is the start
    /// and is skipped there.
    /// </summary>
    [ProtoMember(1), DefaultValue("")]
    public string m_localPosition { get; set; } = "";

    [ProtoMember(2), DefaultValue("")]
    public string m_colliderSize { get; set; } = "";
}

/// <summary>An invisible wall.</summary>
[ProtoContract]
public sealed partial class RbMapAirWallInfo : Extensible
{
    /// <summary>
    /// These rows fill RbLocalMap.m_airWallList. The walls that get built are tiles in
    /// m_AirWallList, whose name differs only in case, so a change to a row here moves no wall.
    /// </summary>
    [ProtoMember(1), DefaultValue("")]
    public string m_localPosition { get; set; } = "";

    [ProtoMember(2), DefaultValue("")]
    public string m_localEulerAngle { get; set; } = "";

    [ProtoMember(3), DefaultValue("")]
    public string m_colliderCenter { get; set; } = "";

    [ProtoMember(4), DefaultValue("")]
    public string m_colliderSize { get; set; } = "";
}

/// <summary>A scene effect.</summary>
[ProtoContract]
public sealed partial class RbMapEffectInfo : Extensible
{
    [ProtoMember(1), DefaultValue("")]
    public string m_name { get; set; } = "";

    /// <summary>
    /// Nested vectors place an effect, and the row carries no scale.
    /// </summary>
    [ProtoMember(2)]
    public PbVector3? m_localPosition { get; set; }

    [ProtoMember(3)]
    public PbVector3? m_localEulerAngle { get; set; }
}

/// <summary>A door.</summary>
[ProtoContract]
public sealed partial class RbMapDoorInfo : Extensible
{
    [ProtoMember(1), DefaultValue("")]
    public string m_name { get; set; } = "";

    [ProtoMember(2)]
    public PbVector3? m_localPosition { get; set; }

    [ProtoMember(3)]
    public PbVector3? m_localEulerAngle { get; set; }

    /// <summary>
    /// Size comes before centre here, the reverse of the wall and portal rows. Both have the same
    /// type, so swapped numbers would read without an error and give a wrong box.
    /// </summary>
    [ProtoMember(4)]
    public PbVector3? m_colliderSize { get; set; }

    [ProtoMember(5)]
    public PbVector3? m_colliderCenter { get; set; }
}

/// <summary>A fishing spot.</summary>
[ProtoContract]
public sealed partial class RbMapFishInfo : Extensible
{
    /// <summary>
    /// The box has a size but no centre offset, so this position is all that places it.
    /// </summary>
    [ProtoMember(1)]
    public PbVector3? m_localPosition { get; set; }

    [ProtoMember(2)]
    public PbVector3? m_localEulerAngle { get; set; }

    [ProtoMember(3)]
    public PbVector3? m_colliderSize { get; set; }

    /// <summary><see cref="EditorNPCDir"/> values.</summary>
    [ProtoMember(4)]
    public List<int> m_fishDir { get; } = [];
}

/// <summary>A patrol area.</summary>
[ProtoContract]
public sealed partial class RbMapPatrolPointInfo : Extensible
{
    /// <summary>
    /// As with a fishing spot, the row has no centre offset, and it has no rotation either.
    /// </summary>
    [ProtoMember(1)]
    public PbVector3? m_localPosition { get; set; }

    [ProtoMember(2)]
    public PbVector3? m_colliderSize { get; set; }
}

/// <summary>The box of a grass patch.</summary>
[ProtoContract]
public sealed partial class RbMapGrassAreaInfo : Extensible
{
    /// <summary>
    /// A number here, while the trigger boxes below keep their id as text.
    /// </summary>
    [ProtoMember(1)]
    public int m_id { get; set; }

    [ProtoMember(2), DefaultValue("")]
    public string m_localPosition { get; set; } = "";

    [ProtoMember(3), DefaultValue("")]
    public string m_localScale { get; set; } = "";

    [ProtoMember(4), DefaultValue("")]
    public string m_localEulerAngle { get; set; } = "";

    /// <summary>Two numbers, "x,y", unlike the other vectors.</summary>
    [ProtoMember(5), DefaultValue("")]
    public string m_colliderCenter { get; set; } = "";

    /// <summary>
    /// Parse this apart from m_colliderCenter: code that reads a third part works on the size but
    /// runs past the end of the two-number centre.
    /// </summary>
    [ProtoMember(6), DefaultValue("")]
    public string m_colliderSize { get; set; } = "";
}

/// <summary>A trigger box of an area or a gatherable object.</summary>
[ProtoContract]
public sealed partial class RbMapAreaTriggerInfo : Extensible
{
    /// <summary>The box's name: an id as text.</summary>
    [ProtoMember(1), DefaultValue("")]
    public string m_areaId { get; set; } = "";

    /// <summary>
    /// The same row serves RbLocalMap.m_areaTriggerList and m_InteractiveObjectList, so a change to
    /// its fields affects both.
    /// </summary>
    [ProtoMember(2)]
    public PbVector3? m_colliderCenter { get; set; }

    [ProtoMember(3)]
    public PbVector3? m_colliderSize { get; set; }

    [ProtoMember(4)]
    public PbVector3? m_localPosition { get; set; }

    [ProtoMember(5)]
    public PbVector3? m_localEulerAngle { get; set; }

    [ProtoMember(6)]
    public PbVector3? m_localScale { get; set; }
}

/// <summary>The tufts that one grass trigger builds.</summary>
[ProtoContract]
public sealed partial class RbMapAreaGrasses : Extensible
{
    /// <summary>
    /// The trigger spheres in RbLocalMap.m_GrassAreaTriggerList are named after their grass group,
    /// so matching one to this row means comparing a text with a number.
    /// </summary>
    [ProtoMember(1)]
    public int m_areaId { get; set; }

    /// <summary>
    /// Tufts use the general tile type, so their vectors are "x,y,z" texts. A group without tufts
    /// has an empty list, not null.
    /// </summary>
    [ProtoMember(2)]
    public List<RbLocalMapTileData> m_grassList { get; } = [];
}
