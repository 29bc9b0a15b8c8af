namespace Fernreach.Tables.Maps;

/// <summary>Root of a map's layout file.</summary>
[ProtoContract]
public sealed partial class RbLocalMap : Extensible
{
    /// <summary>Scenery tiles, named after their packages.</summary>
    [ProtoMember(1)]
    public List<RbLocalMapTileData> m_mapDataList { get; } = [];

    [ProtoMember(2)]
    public List<RbMapNpcInfo> m_mapNpcList { get; } = [];

    [ProtoMember(3)]
    public List<RbMapPortalInfo> m_portalList { get; } = [];

    [ProtoMember(4)]
    public List<RbMapBornInfo> m_bornList { get; } = [];

    [ProtoMember(5)]
    public List<RbMapAirWallInfo> m_airWallList { get; } = [];

    [ProtoMember(6)]
    public List<RbMapEffectInfo> m_effectList { get; } = [];

    [ProtoMember(7)]
    public float m_centerX { get; set; }

    [ProtoMember(8)]
    public float m_centerY { get; set; }

    [ProtoMember(9)]
    public List<RbMapDoorInfo> m_doorsList { get; } = [];

    [ProtoMember(10)]
    public List<RbMapFishInfo> m_fishList { get; } = [];

    [ProtoMember(11)]
    public List<RbMapPatrolPointInfo> m_patrolList { get; } = [];

    [ProtoMember(12)]
    public List<RbMapGrassAreaInfo> m_grassAreaInfoList { get; } = [];

    [ProtoMember(13)]
    public List<RbMapAreaTriggerInfo> m_areaTriggerList { get; } = [];

    [ProtoMember(14)]
    public List<RbMapAreaGrasses> m_mapAreaGrassList { get; } = [];

    /// <summary>Spheres that build the grass group they are named after.</summary>
    [ProtoMember(15)]
    public List<RbLocalMapTileData> m_GrassAreaTriggerList { get; } = [];

    [ProtoMember(16)]
    public List<RbMapAreaTriggerInfo> m_InteractiveObjectList { get; } = [];

    /// <summary>The walls that are built; m_airWallList is not read.</summary>
    [ProtoMember(17)]
    public List<RbLocalMapTileData> m_AirWallList { get; } = [];

    [ProtoMember(18)]
    public List<RbLocalMapTileData> m_CameraBlockList { get; } = [];

    [ProtoMember(19)]
    public List<JxLoaclAreaInfo> m_AreasList { get; } = [];

    /// <summary>Boxes named "word_id" that start a scripted scene.</summary>
    [ProtoMember(20)]
    public List<RbLocalMapTileData> m_DialogueInfo { get; } = [];

    /// <summary>Barriers, named by id.</summary>
    [ProtoMember(21)]
    public List<RbLocalMapTileData> m_HideInfo { get; } = [];

    [ProtoMember(22)]
    public List<RbLocalMapTileData> m_NightEffectInfo { get; } = [];

    [ProtoMember(23)]
    public List<RbLocalMapTileData> m_WaterInfo { get; } = [];

    /// <summary>Shores where a surfer can land.</summary>
    [ProtoMember(24)]
    public List<RbLocalMapTileData> m_GroundInfo { get; } = [];

    [ProtoMember(25)]
    public List<PbVector2> m_cameraBoldList { get; } = [];

    /// <summary>Extent of the map picture along z.</summary>
    [ProtoMember(26)]
    public float m_sceneHeight { get; set; }

    /// <summary>Extent of the map picture along x.</summary>
    [ProtoMember(27)]
    public float m_sceneWidth { get; set; }

    /// <summary>World point at the picture's origin.</summary>
    [ProtoMember(28)]
    public PbVector3? m_BasePos { get; set; }

    [ProtoMember(29)]
    public List<RbLocalMapTileData> m_characterCentreList { get; } = [];

    [ProtoMember(30)]
    public List<RbLocalMapTileData> m_friendShopList { get; } = [];
}

/// <summary>A placed object. Vectors are "x,y,z" texts.</summary>
[ProtoContract]
public sealed partial class RbLocalMapTileData : Extensible
{
    [ProtoMember(1), DefaultValue("")]
    public string m_name { get; set; } = "";

    [ProtoMember(2), DefaultValue("")]
    public string m_localPostion { get; set; } = "";

    [ProtoMember(3), DefaultValue("")]
    public string m_localScale { get; set; } = "";

    [ProtoMember(4), DefaultValue("")]
    public string m_localEulerAngle { get; set; } = "";

    [ProtoMember(5), DefaultValue("")]
    public string m_colliderCenter { get; set; } = "";

    [ProtoMember(6), DefaultValue("")]
    public string m_colliderSize { get; set; } = "";

    /// <summary>Makes a camera block a trigger.</summary>
    [ProtoMember(7)]
    public bool m_isStatic { get; set; }

    /// <summary>Of a grass trigger.</summary>
    [ProtoMember(8)]
    public int m_radius { get; set; }
}

/// <summary>The outline of an area on the ground plane.</summary>
[ProtoContract]
public sealed partial class JxLoaclAreaInfo : Extensible
{
    [ProtoMember(1)]
    public int m_AreaId { get; set; }

    [ProtoMember(2)]
    public List<PbVector2> m_PointList { get; } = [];
}
