namespace Fernreach.Client.World.Scenes;

// What the scene table puts into the areas: NPCs, wild creatures, grass, barriers and pick-ups.
public partial class JxSceneDataMgr
{
    public static List<JxLocalNpc> SortNpc(List<JxLocalNpc> list)
    {
        list.Sort((first, second) => first.m_id.CompareTo(second.m_id));
        return list;
    }

    public List<JxLocalNpc> GetAllLocalNpcInfo() => m_NpcList;

    public JxLocalNpc? GetNpcInfo(int npcId) => m_NpcList.FindLast(row => row.m_id == npcId);

    /// <summary>The NPC's enemy ids by the table. A battle leaves in the row only those that it was fought with.</summary>
    public IEnumerable<int> GetWholeTeam(int npcId) => _wholeTeams[npcId];

    /// <summary>The opponents of the champion trail do not count.</summary>
    [Unused]
    public bool IsInNpcList(int npcId) =>
        m_NpcList.Exists(row => row.m_id == npcId && row.m_type != (int)NpcType.NpcType_Champion);

    public List<JxLocalNpc> GetSceneNpcInfo(int sceneId) => m_NpcList.FindAll(row => row.m_areaId == sceneId);

    [Unused]
    public List<JxLocalNpc> GetCheckPointNpcInfo(int checkPointId) =>
        m_NpcList.FindAll(row => row.m_checkPointId == checkPointId);

    /// <summary>The stages of a chapter, in order.</summary>
    public List<JxLocalNpc> GetChapterNpcList(int areaId) =>
        SortNpc(GetSceneNpcInfo(areaId).FindAll(row => row.IsStage));

    public JxLocalNpcPet? GetNpcPetInfo(int petListId) => m_npcPetList.Find(row => row.m_petListId == petListId);

    public List<int>? GetNpcPetList(int petListId) => GetNpcPetInfo(petListId)?.m_pet;

    public List<JxLocalAppearPet> GetAllAppearPetList() => m_AppearPetList;

    public List<JxLocalAppearPet> GetAppearPetListByAreaId(int areaId) =>
        m_AppearPetList.FindAll(row => row.m_areaId == areaId);

    [Unused]
    public List<JxLocalAppearPet> GetAreaAppearPetList() => GetAppearPetListByAreaId(m_CurrentSceneId);

    [Unused]
    public List<JxLocalAppearPet> GetAppearPetListByGroupId(int groupId) =>
        m_AppearPetList.FindAll(row => row.m_groupingId == groupId);

    [Unused]
    public List<JxLocalAppearPet> GetAppearListByGrassAndGroup(int grassId, int groupId) =>
        GetAppearPetListByGroupId(groupId).FindAll(row => row.m_grassId is [var first, ..] && first == grassId);

    public JxLocalAppearPet? GetAppearSpecialPet(int enemyId) => m_AppearPetList.Find(row => row.m_id == enemyId);

    /// <summary>Of several areas with this enemy, the last.</summary>
    public JxLocalRBAreaInfo? GetEnemyAppearArea(int enemyId) =>
        m_AppearPetList.FindLast(row => row.m_id == enemyId) is { m_areaId: not 0 } wild
            ? GetAreaInfo(wild.m_areaId)
            : null;

    /// <summary>The patch to which the player is guided; -1 for none.</summary>
    public int GetEnemyGrassId(int enemyId) => GetAppearSpecialPet(enemyId)?.m_grassId is [var first, ..] ? first : -1;

    [Unused]
    public string GetPetAppearTime(List<int> enemyIdList) =>
        GetAreaAppearPetList()
            .Where(row => enemyIdList.Contains(row.m_id))
            .SelectMany(row => row.m_appearTime)
            .FirstOrDefault(time => time != "0", "");

    public JxLocalPetGroupInfo? GetPetGroupInfo(int groupId) =>
        m_PetGroupInfoList.Find(row => row.m_groupId == groupId);

    [Unused]
    public int GetMapPrice(int groupId) => GetPetGroupInfo(groupId)?.m_mapPrice ?? 0;

    public JxLocalRbGrassInfo? GetGrassInfo(int grassId) => m_grassInfoList.Find(row => row.m_grassId == grassId);

    public JxLocalRBAreaInfo? GetCheckPointInfoByGrassId(int grassId) =>
        GetGrassInfo(grassId) is { } grass ? GetAreaInfo(grass.m_belongCheckPoint) : null;

    public List<JxLocalRbGrassInfo> GetAllGrassInfoByCheckPoint(int checkpoint) =>
        m_grassInfoList.FindAll(row => row.m_belongCheckPoint == checkpoint);

    public JxLocalBarrier? GetOneBarrierInfo(int id) => m_BarriersInfoList.Find(row => row.m_id == id);

    public JxLocalPickUpItem? GetOneLoclPickUpItemInfo(int id) => m_pickUpItemInfoList.Find(row => row.m_id == id);

    /// <summary>True when the item may be taken: no barrier guards it, or its barrier is unlocked.</summary>
    public bool GetPickItemIsLock(int id) =>
        m_BarriersInfoList.FindLast(row => row.m_RewardId == id) is not { } barrier
        || m_UnLockBarriersIds.Contains(barrier.m_id);
}
