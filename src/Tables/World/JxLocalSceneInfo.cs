/*
 * Gathers the rows of the scene table in one protobuf-net message, a list for each kind. Reading
 * fills the lists in place; they have no setters, so they are never null and a kind without data
 * is simply empty. The class builds no index and checks no links: callers search by id, or by
 * position where two lists run in parallel.
 */
namespace Fernreach.Tables.World;

/// <summary>Root of the scene table: areas and all that stands in them.</summary>
[ProtoContract]
public sealed partial class JxLocalSceneInfo : Extensible
{
    [ProtoMember(1)]
    public List<JxLocalRBWorldInfo> m_RBWorldInfoList { get; } = [];

    /// <summary>
    /// Index i here belongs with index i of m_CheckPointInfoList, so insert, remove or sort in both
    /// alike. Removing only area 2 would give the old area 3 the extras of area 2.
    /// </summary>
    [ProtoMember(2)]
    public List<JxLocalRBAreaInfo> m_RBAreaInfoList { get; } = [];

    [ProtoMember(3)]
    public List<JxLocalUnLockCondition> m_UnLockConditionList { get; } = [];

    [ProtoMember(4)]
    public List<JxLocalAppearPet> m_AppearPetList { get; } = [];

    [ProtoMember(5)]
    public List<JxLocalNpc> m_NpcList { get; } = [];

    [ProtoMember(6)]
    public List<JxLocalNpcPet> m_NpcPetList { get; } = [];

    [ProtoMember(7)]
    public List<JxLocalBarrier> m_BarrierList { get; } = [];

    [ProtoMember(8)]
    public List<JxLocalPickUpItem> m_PickUpItemList { get; } = [];

    [ProtoMember(9)]
    public List<JxLocalAreaPortal> m_AreaPortalList { get; } = [];

    [ProtoMember(10)]
    public List<JxLocalRBAreaRewardInfo> m_areaRewardList { get; } = [];

    [ProtoMember(11)]
    public List<JxLocalSceneBuildings> m_BuildingsList { get; } = [];

    [ProtoMember(12)]
    public List<JxLocalPetHunterInfo> m_PetHuntersList { get; } = [];

    [ProtoMember(13)]
    public List<JxLocalRbGrassInfo> m_GrassInfoList { get; } = [];

    /// <summary>Pairs with the areas by position.</summary>
    [ProtoMember(14)]
    public List<JxLocalRbCheckPointInfo> m_CheckPointInfoList { get; } = [];

    [ProtoMember(15)]
    public List<JxLocalBookRewardInfo> m_dexRewardList { get; } = [];

    /// <summary>
    /// The rows have no id, so only their position tells them apart.
    /// </summary>
    [ProtoMember(16)]
    public List<JxLocalPetBreakRewardLitInfo> m_petBreakRewardInfoList { get; } = [];

    [ProtoMember(17)]
    public List<JxLocalPetBreakSysInfo> m_petBreakSysInfoList { get; } = [];

    [ProtoMember(18)]
    public List<JxLocalPetBreakEnemyInfo> m_petBreakEnemyList { get; } = [];

    /// <summary>
    /// Rows match those of m_petBreakSysInfoList by m_inbreakId, not by position.
    /// </summary>
    [ProtoMember(19)]
    public List<JxLocalPetInbreakUnlockInfo> m_petBreakUnLockInfoList { get; } = [];

    [ProtoMember(20)]
    public List<JxLoaclSpecialPet> m_specialPetList { get; } = [];

    [ProtoMember(21)]
    public List<JxLocalRewardInstanceInfo> m_RewardInstanceList { get; } = [];

    [ProtoMember(22)]
    public List<JxLocalCoorDinatesInfo> m_InstanceCoordinatesList { get; } = [];

    /// <summary>Node levels of the challenge map.</summary>
    [ProtoMember(23)]
    public List<JxLocalNodeInfo> m_CoordinatesInfoList { get; } = [];

    [ProtoMember(24)]
    public List<JxLocalAttributeInfo> m_AttributeInfoList { get; } = [];

    [ProtoMember(25)]
    public List<JxGlodExpLimitSkillData> m_GlodExpLimitSkillList { get; } = [];

    [ProtoMember(26)]
    public List<JxLocalWeatherAppearWeight> m_WeatherAppearWeight { get; } = [];

    [ProtoMember(27)]
    public List<JxGameWeather> m_GameWeather { get; } = [];

    /// <summary>
    /// The highest number in use is 28, so a new list can take 29. Reusing a lower one would clash
    /// with existing data.
    /// </summary>
    [ProtoMember(28)]
    public List<JxLocalPetGroupInfo> m_PetGroupInfoList { get; } = [];
}
