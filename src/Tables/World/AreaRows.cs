/*
 * Describes regions, unlock conditions, buildings, star rewards and check-point extras as plain
 * protobuf-net records. They hold data only and enforce no rules, so code that fills them must
 * keep counts and order itself. Links between records are mostly int ids, while grass, portals and
 * single rewards are nested as whole objects. A number of 0 is not written and an absent one reads
 * as 0, so the two look alike after loading.
 */
namespace Fernreach.Tables.World;

/// <summary>A top-level region.</summary>
[ProtoContract]
public sealed partial class JxLocalRBWorldInfo : Extensible
{
    [ProtoMember(1)]
    public int m_id { get; set; }

    /// <summary>
    /// The attribute and the initializer must agree. An empty string is left out when writing, and
    /// the initializer puts it back when reading; a null is left out too and so comes back as "".
    /// </summary>
    [ProtoMember(2), DefaultValue("")]
    public string m_worldName { get; set; } = "";

    /// <summary>
    /// A plain number, not a JxLocalUnLockCondition object.
    /// </summary>
    [ProtoMember(3)]
    public int m_unlockCondition { get; set; }
}

/// <summary>What opens an area or lets a blocking NPC step aside.</summary>
[ProtoContract]
public sealed partial class JxLocalUnLockCondition : Extensible
{
    [ProtoMember(1)]
    public int m_id { get; set; }

    /// <summary>The current main task must have a larger id.</summary>
    [ProtoMember(2)]
    public int m_taskId { get; set; }

    [ProtoMember(3)]
    public int m_specifyNpc { get; set; }

    [ProtoMember(4)]
    public int m_skillCondition { get; set; }

    [ProtoMember(5)]
    public int m_lvCondition { get; set; }

    [ProtoMember(6)]
    public int m_itemCondition { get; set; }

    /// <summary>
    /// Separate from m_itemCondition, and nothing here ties them: an item with a count of 0 can be
    /// stored and loads without error.
    /// </summary>
    [ProtoMember(7)]
    public int m_needItemCount { get; set; }

    /// <summary>Mall goods that buy access; 0 for none.</summary>
    [ProtoMember(8)]
    public int m_unLockCost { get; set; }
}

/// <summary>A building with its doors and camera limits.</summary>
[ProtoContract]
public sealed partial class JxLocalSceneBuildings : Extensible
{
    [ProtoMember(1), DefaultValue("")]
    public string m_buildingsName { get; set; } = "";

    [ProtoMember(2)]
    public int m_belongAreaId { get; set; }

    [ProtoMember(3), DefaultValue("")]
    public string m_entranceName { get; set; } = "";

    [ProtoMember(4), DefaultValue("")]
    public string m_exitName { get; set; } = "";

    /// <summary>
    /// Null when the data holds no position, unlike the strings here, which fall back to "".
    /// </summary>
    [ProtoMember(5)]
    public PbVector3? m_buildingPos { get; set; }

    [ProtoMember(6)]
    public float m_cameraOffSetTop { get; set; }

    [ProtoMember(7)]
    public float m_cameraOffSetBottom { get; set; }

    [ProtoMember(8)]
    public float m_cameraOffSetLeft { get; set; }

    [ProtoMember(9)]
    public float m_cameraOffSetRight { get; set; }

    [ProtoMember(10)]
    public int m_buildingType { get; set; }
}

/// <summary>The star chests of a chapter: at least three, ascending.</summary>
[ProtoContract]
public sealed partial class JxLocalRBAreaRewardInfo : Extensible
{
    [ProtoMember(1)]
    public int m_areaRewardId { get; set; }

    /// <summary>
    /// It has no setter: the reader adds to this instance, so the list is never null but may be
    /// empty. It checks neither the number of chests nor their order, and a chest added at the end
    /// must need more stars than those before it.
    /// </summary>
    [ProtoMember(2)]
    public List<Reward> m_resetItemList { get; } = [];

    /// <summary>One chest.</summary>
    [ProtoContract]
    public sealed partial class Reward : Extensible
    {
        [ProtoMember(1)]
        public int m_rewardDropId { get; set; }

        [ProtoMember(2)]
        public int m_needStars { get; set; }
    }
}

/// <summary>The older form of an area's rewards.</summary>
[ProtoContract]
public sealed partial class JxLocalSceneAreaReward : Extensible
{
    /// <summary>
    /// Spelled with a capital A, unlike m_areaRewardId in JxLocalRBAreaRewardInfo.
    /// </summary>
    [ProtoMember(1)]
    public int m_AreaRewardId { get; set; }

    [ProtoMember(2)]
    public List<RewardDrop> m_RewardDropList { get; } = [];

    /// <summary>One reward.</summary>
    [ProtoContract]
    public sealed partial class RewardDrop : Extensible
    {
        [ProtoMember(1)]
        public int m_RewardDropListId { get; set; }

        [ProtoMember(2)]
        public int m_RewardStarRequire { get; set; }
    }
}

/// <summary>Extras of the area at the same position.</summary>
[ProtoContract]
public sealed partial class JxLocalRbCheckPointInfo : Extensible
{
    /// <summary>
    /// Position in the list, not this id, pairs the record with its area.
    /// </summary>
    [ProtoMember(1)]
    public int m_checkPointId { get; set; }

    [ProtoMember(2), DefaultValue("")]
    public string m_checkPointName { get; set; } = "";

    [ProtoMember(3)]
    public int m_belongArea { get; set; }

    [ProtoMember(4)]
    public PbVector3? m_checkPointTransferPos { get; set; }

    [ProtoMember(5), DefaultValue("")]
    public string m_checkPointEntrance { get; set; } = "";

    [ProtoMember(6)]
    public int m_checkPointRewardId { get; set; }

    /// <summary>
    /// Whole grass rows, held apart from m_GrassInfoList in the scene root. A change to one list
    /// does not reach the other.
    /// </summary>
    [ProtoMember(7)]
    public List<JxLocalRbGrassInfo> m_grassInfoList { get; } = [];

    /// <summary>
    /// Text despite the Id in its name, so unset is "" and not 0.
    /// </summary>
    [ProtoMember(8), DefaultValue("")]
    public string m_checkPointIconId { get; set; } = "";

    /// <summary>
    /// This and m_areaPosition are set independently, so test each for null before use.
    /// </summary>
    [ProtoMember(9)]
    public PbVector3? m_worldPosition { get; set; }

    [ProtoMember(10)]
    public PbVector3? m_areaPosition { get; set; }

    [ProtoMember(11)]
    public int m_uiOrderCheckPoint { get; set; }

    [ProtoMember(12)]
    public int m_checkPointType { get; set; }

    [ProtoMember(13), DefaultValue("")]
    public string m_areaIcon { get; set; } = "";

    [ProtoMember(14), DefaultValue("")]
    public string m_bgmRes { get; set; } = "";

    [ProtoMember(15), DefaultValue("")]
    public string m_bgmResNew { get; set; } = "";

    [ProtoMember(16), DefaultValue("")]
    public string m_battleMap { get; set; } = "";

    [ProtoMember(17)]
    public List<JxLocalAreaPortal.AreaPortal> m_AreaPortalList { get; } = [];

    /// <summary>Weather shows here unless this is 0.</summary>
    [ProtoMember(18)]
    public int m_areaWeatherLibraryId { get; set; }
}
