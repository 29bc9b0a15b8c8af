/*
 * Describes the world map's area markers, the sprites of flat map pictures and the placements of
 * an older map format, all as protobuf messages. JxLocalMapInfo holds the area rows, each with an
 * optional pointer to a mythical creature, and JxLocalMapSceneInfo holds the sprites. The wall,
 * spawn and portal rows stand alone here and have text-based counterparts in the RbMap types. The
 * only check is on the area type, and it runs whenever an area is read or written.
 */
namespace Fernreach.Tables.Maps;

/// <summary>Root of the world map table.</summary>
[ProtoContract]
public sealed partial class JxLocalMapInfo : Extensible
{
    [ProtoMember(1)]
    public List<JxLocalMapAreaInfo> m_mapInfoList { get; } = [];
}

/// <summary>An area's marker on the world map.</summary>
[ProtoContract]
public sealed partial class JxLocalMapAreaInfo : Extensible
{
    [ProtoMember(1)]
    public int m_areaId { get; set; }

    /// <summary>
    /// IsRequired makes protobuf-net write the value even when it is Other, whose 0 would otherwise
    /// be left out as a default.
    /// </summary>
    [ProtoMember(2, IsRequired = true)]
    public MapAreaType m_areaType { get; set; }

    [ProtoMember(3)]
    public PbVector2? m_pos { get; set; }

    [ProtoMember(4)]
    public PbVector3? m_scale { get; set; }

    /// <summary>
    /// Null when the file gives the area no such pointer, so test it before reading m_enemyId.
    /// </summary>
    [ProtoMember(5)]
    public JxMythicalAnimalsInfo? m_mythicalAnimalsInfo { get; set; }

    /// <summary>
    /// protobuf-net calls this through the attributes, before a row is written and after it is
    /// read, so an undefined number can neither enter a file nor come out of one unnoticed.
    /// </summary>
    [ProtoBeforeSerialization, ProtoAfterDeserialization]
    private void CheckAreaType()
    {
        // A C# enum variable can hold any int, so the type alone rules nothing out: 3 is Special
        // and passes, 4 throws. The exception ends the read or write of the whole table, not just
        // this row, so a new kind of area must be in MapAreaType before a file uses it.
        if (!Enum.IsDefined(m_areaType))
            throw new ProtoException($"{(int)m_areaType} is not a value of {nameof(MapAreaType)}.");
    }
}

/// <summary>A marker that points to a mythical creature's grass.</summary>
[ProtoContract]
public sealed partial class JxMythicalAnimalsInfo : Extensible
{
    [ProtoMember(1)]
    public PbVector3? mTipsPos { get; set; }

    /// <summary>0 shows no marker.</summary>
    [ProtoMember(2)]
    public int m_enemyId { get; set; }

    /// <summary>Degrees.</summary>
    [ProtoMember(3)]
    public float m_arrowDir { get; set; }

    [ProtoMember(4)]
    public float m_arowLength { get; set; }

    [ProtoMember(5)]
    public int m_iconSize { get; set; }

    /// <summary>
    /// The initial value matches DefaultValue: an empty text is not written, and a missing one
    /// reads back as empty, not null.
    /// </summary>
    [ProtoMember(6), DefaultValue("")]
    public string m_iconName { get; set; } = "";

    [ProtoMember(7)]
    public int m_isFlash { get; set; }

    [ProtoMember(8)]
    public int m_grassId { get; set; }
}

/// <summary>Root of a flat map picture.</summary>
[ProtoContract]
public sealed partial class JxLocalMapSceneInfo : Extensible
{
    [ProtoMember(1)]
    public List<JxLocalMapSpriteInfo> m_spriteList { get; } = [];
}

/// <summary>A sprite of a flat map.</summary>
[ProtoContract]
public sealed partial class JxLocalMapSpriteInfo : Extensible
{
    [ProtoMember(1), DefaultValue("")]
    public string m_goName { get; set; } = "";

    [ProtoMember(2), DefaultValue("")]
    public string m_atlas { get; set; } = "";

    [ProtoMember(3), DefaultValue("")]
    public string m_spriteName { get; set; } = "";

    /// <summary>"Sliced", "Tiled" or empty.</summary>
    [ProtoMember(4), DefaultValue("")]
    public string m_type { get; set; } = "";

    /// <summary>
    /// Placement is text here, unlike the nested vectors of an area marker, so it must be split and
    /// parsed before use.
    /// </summary>
    [ProtoMember(5), DefaultValue("")]
    public string m_position { get; set; } = "";

    [ProtoMember(6), DefaultValue("")]
    public string m_rotation { get; set; } = "";

    [ProtoMember(7), DefaultValue("")]
    public string m_scale { get; set; } = "";

    [ProtoMember(8)]
    public int m_depth { get; set; }

    /// <summary>"width,height".</summary>
    [ProtoMember(9), DefaultValue("")]
    public string m_size { get; set; } = "";

    [ProtoMember(10), DefaultValue("")]
    public string m_anchor { get; set; } = "";
}

/// <summary>An invisible wall of the older map format.</summary>
[ProtoContract]
public sealed partial class JxMapAirWallInfo : Extensible
{
    /// <summary>
    /// A nested vector, where RbMapAirWallInfo has text under the same field number. Protobuf
    /// frames both alike, so the two formats can't be told apart by field numbers.
    /// </summary>
    [ProtoMember(1)]
    public PbVector3? m_localPosition { get; set; }

    [ProtoMember(2)]
    public PbVector3? m_localEulerAngle { get; set; }

    [ProtoMember(3)]
    public PbVector3? m_colliderCenter { get; set; }

    [ProtoMember(4)]
    public PbVector3? m_colliderSize { get; set; }
}

/// <summary>A spawn point of the older map format.</summary>
[ProtoContract]
public sealed partial class JxMapBornInfo : Extensible
{
    [ProtoMember(1)]
    public PbVector3? m_localPosition { get; set; }

    [ProtoMember(2)]
    public PbVector3? m_colliderSize { get; set; }
}

/// <summary>A portal of the older map format.</summary>
[ProtoContract]
public sealed partial class JxMapPortalInfo : Extensible
{
    /// <summary>
    /// Fields 1 to 7 match RbMapPortalInfo in number and name, but its vectors are texts and it
    /// adds field 8.
    /// </summary>
    [ProtoMember(1), DefaultValue("")]
    public string m_portalName { get; set; } = "";

    [ProtoMember(2)]
    public PbVector3? m_localPosition { get; set; }

    [ProtoMember(3)]
    public PbVector3? m_localScale { get; set; }

    [ProtoMember(4)]
    public PbVector3? m_localEulerAngle { get; set; }

    [ProtoMember(5)]
    public PbVector3? m_colliderCenter { get; set; }

    [ProtoMember(6)]
    public PbVector3? m_colliderSize { get; set; }

    [ProtoMember(7)]
    public PbVector3? m_subLocalPostion { get; set; }
}
