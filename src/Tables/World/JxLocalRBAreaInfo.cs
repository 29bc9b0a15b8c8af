/*
 * One wide protobuf-net record per area, with no logic. It points outward by int ids, such as
 * m_worldId, and also has room for whole nested rows of the types that JxLocalSceneInfo lists at
 * the root. Nested and root rows are separate objects, so editing one leaves the other as it was.
 * Optional messages are null when absent, strings are "" and lists are empty.
 */
namespace Fernreach.Tables.World;

/// <summary>A place where the player can be. Of its nested lists only the portals are read.</summary>
[ProtoContract]
public sealed partial class JxLocalRBAreaInfo : Extensible
{
    /// <summary>Also the server's scene id and check-point id.</summary>
    [ProtoMember(1)]
    public int m_id { get; set; }

    [ProtoMember(2), DefaultValue("")]
    public string m_areaName { get; set; } = "";

    /// <summary>The enclosing scene.</summary>
    [ProtoMember(3)]
    public int m_worldId { get; set; }

    /// <summary>An <see cref="AreaType"/>.</summary>
    [ProtoMember(4)]
    public int m_areaType { get; set; }

    [ProtoMember(5), DefaultValue("")]
    public string m_battleMap { get; set; } = "";

    /// <summary>0 for none.</summary>
    [ProtoMember(6)]
    public int m_unlockCondition { get; set; }

    [ProtoMember(7)]
    public int m_areaPortalListId { get; set; }

    [ProtoMember(8)]
    public float m_appearRate { get; set; }

    /// <summary>Empty keeps the music that is playing.</summary>
    [ProtoMember(9), DefaultValue("")]
    public string m_bgmRes { get; set; } = "";

    [ProtoMember(10)]
    public List<JxLocalNpc> m_NpcList { get; } = [];

    /// <summary>
    /// Null when the data nests no condition. It is independent of the number in m_unlockCondition,
    /// which can be set while this is null.
    /// </summary>
    [ProtoMember(11)]
    public JxLocalUnLockCondition? m_unLockList { get; set; }

    [ProtoMember(12)]
    public List<JxLocalAppearPet> m_appearPetList { get; } = [];

    /// <summary>
    /// Holds the inner AreaPortal type directly, while the root list holds the enclosing
    /// JxLocalAreaPortal.
    /// </summary>
    [ProtoMember(13)]
    public List<JxLocalAreaPortal.AreaPortal> m_AreaPortalList { get; } = [];

    /// <summary>Its star chests, as a chapter.</summary>
    [ProtoMember(14)]
    public int m_AreaRewardId { get; set; }

    /// <summary>
    /// Differs from m_AreaRewardId, field 14, only in the case of one letter. Both are int, so the
    /// compiler accepts either by mistake; the chapter's star chests are under the other one.
    /// </summary>
    [ProtoMember(15)]
    public int m_areaRewardId { get; set; }

    [ProtoMember(16), DefaultValue("")]
    public string m_BornAreaName { get; set; } = "";

    [ProtoMember(17), DefaultValue("")]
    public string m_areaIcon { get; set; } = "";

    [ProtoMember(18)]
    public int m_AtlasRewardId { get; set; }

    [ProtoMember(19)]
    public List<JxLocalSceneBuildings> m_BuildingsList { get; } = [];

    [ProtoMember(20), DefaultValue("")]
    public string m_battleSkyBox { get; set; } = "";

    [ProtoMember(21)]
    public int m_autoReturnAreaId { get; set; }

    /// <summary>Place among the chapters.</summary>
    [ProtoMember(22)]
    public int m_uiOrder { get; set; }

    [ProtoMember(23), DefaultValue("")]
    public string m_areaDescription { get; set; } = "";

    [ProtoMember(24)]
    public int m_areaTagRotation { get; set; }

    [ProtoMember(25)]
    public int m_areaSpePet { get; set; }

    /// <summary>
    /// Not the list that pairs with areas by position; that one is m_CheckPointInfoList in
    /// JxLocalSceneInfo.
    /// </summary>
    [ProtoMember(26)]
    public List<JxLocalRbCheckPointInfo> m_checkPointList { get; } = [];

    /// <summary>Where a teleport arrives.</summary>
    [ProtoMember(27)]
    public PbVector3? m_checkPointTransferPos { get; set; }

    [ProtoMember(28), DefaultValue("")]
    public string m_checkPointEntrance { get; set; } = "";

    /// <summary>
    /// A separate point from m_checkPointTransferPos, with no fallback between them: it stays null
    /// even when the other is set.
    /// </summary>
    [ProtoMember(29)]
    public PbVector3? m_blockMapCheckPointTransferPos { get; set; }

    [ProtoMember(30)]
    public PbVector3? m_worldMapCheckPointTransferPos { get; set; }

    /// <summary>
    /// False is not written, so an area without this field loads as false.
    /// </summary>
    [ProtoMember(31)]
    public bool m_displayWorldMap { get; set; }

    /// <summary>
    /// A second music name beside m_bgmRes. Setting one does not change the other.
    /// </summary>
    [ProtoMember(32), DefaultValue("")]
    public string m_newBgmRes { get; set; } = "";

    [ProtoMember(33)]
    public int m_choiceCheckPoint { get; set; }

    [ProtoMember(34), DefaultValue("")]
    public string m_mapName { get; set; } = "";

    [ProtoMember(35)]
    public PbVector3? m_checkPointEndTransferPos { get; set; }

    /// <summary>
    /// Empty, never null, when the data has no points, unlike the single positions above.
    /// </summary>
    [ProtoMember(36)]
    public List<PbVector3> m_worldMapPoint { get; } = [];

    [ProtoMember(37), DefaultValue("")]
    public string m_checkPointIconId { get; set; } = "";

    /// <summary>Number of the engine scene that shows it.</summary>
    [ProtoMember(38)]
    public int m_areaResName { get; set; }

    /// <summary>The light follows the hour.</summary>
    [ProtoMember(39)]
    public bool m_isSkyColor { get; set; }

    /// <summary>A teleport arrives surfing.</summary>
    [ProtoMember(40)]
    public bool m_isWaterPos { get; set; }

    /// <summary>
    /// 0 when the data names none, as for m_shopNpc.
    /// </summary>
    [ProtoMember(41)]
    public int m_doctorNpc { get; set; }

    [ProtoMember(42)]
    public int m_shopNpc { get; set; }
}
