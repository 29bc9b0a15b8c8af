/*
 * Holds the scene table and the world map table and answers lookups by id with linear searches
 * that give null, or 0 for plain numbers, when no row matches. LoadLocalSceneData swaps in a whole
 * new scene table, and the list properties read through it, so they are empty before the first
 * load and follow each later one. The world map loads separately, on first use. Rows are shared
 * with the rest of the store, so a change to one is seen by every later lookup.
 */
namespace Fernreach.Client.World.Scenes;

// The scene table and the world map table. Callers get the store's own lists and must not change them.
public partial class JxSceneDataMgr
{
    private JxLocalSceneInfo _table = new();
    /// <summary>
    /// Enemy ids by NPC id, kept apart from the rows because battles shorten those. An unknown id
    /// gives an empty sequence, not an exception.
    /// </summary>
    private ILookup<int, int> _wholeTeams = Array.Empty<int>().ToLookup(_ => 0);
    private List<JxLocalMapAreaInfo>? mMapInfoList;

    public List<JxLocalRBWorldInfo> m_WorldList => _table.m_RBWorldInfoList;
    public List<JxLocalRBAreaInfo> m_AreaList => _table.m_RBAreaInfoList;
    public List<JxLocalAppearPet> m_AppearPetList => _table.m_AppearPetList;
    public List<JxLocalNpc> m_NpcList => _table.m_NpcList;
    public List<JxLocalNpcPet> m_npcPetList => _table.m_NpcPetList;
    public List<JxLocalRBAreaRewardInfo> m_areaRewardList => _table.m_areaRewardList;
    public List<JxLocalUnLockCondition> m_UnLockCondition => _table.m_UnLockConditionList;

    /// <summary>
    /// The same list as m_areaIdList.
    /// </summary>
    [Unused]
    public List<JxLocalRbCheckPointInfo> m_checkPointList => _table.m_CheckPointInfoList;
    public List<JxLocalRbCheckPointInfo> m_areaIdList => _table.m_CheckPointInfoList;
    public List<JxLocalRbGrassInfo> m_grassInfoList => _table.m_GrassInfoList;

    [Unused]
    public List<JxLocalPetBreakRewardLitInfo> m_petBreakRewardList => _table.m_petBreakRewardInfoList;

    [Unused]
    public List<JxLocalPetBreakSysInfo> m_petBreakSysList => _table.m_petBreakSysInfoList;

    [Unused]
    public List<JxLocalPetBreakEnemyInfo> m_petBreakEnemyList => _table.m_petBreakEnemyList;

    [Unused]
    public List<JxLocalPetInbreakUnlockInfo> m_petBreakUnLockList => _table.m_petBreakUnLockInfoList;
    public List<JxLocalAreaPortal> m_portalList => _table.m_AreaPortalList;
    public List<JxLocalRewardInstanceInfo> m_RewardInstanceList => _table.m_RewardInstanceList;
    public List<JxGlodExpLimitSkillData> m_GlodExpLimitSkillList => _table.m_GlodExpLimitSkillList;
    public List<JxLocalCoorDinatesInfo> m_InstanceCoordinatesList => _table.m_InstanceCoordinatesList;
    /// <summary>
    /// Comes from m_CoordinatesInfoList, whereas the instance coordinates have a list of their own.
    /// </summary>
    public List<JxLocalNodeInfo> m_NodeInfoList => _table.m_CoordinatesInfoList;
    public List<JxLocalAttributeInfo> m_AttributeInfoList => _table.m_AttributeInfoList;
    public List<JxLocalPetGroupInfo> m_PetGroupInfoList => _table.m_PetGroupInfoList;
    public List<JxLocalBarrier> m_BarriersInfoList => _table.m_BarrierList;
    public List<JxLocalPickUpItem> m_pickUpItemInfoList => _table.m_PickUpItemList;
    public List<JxLocalWeatherAppearWeight> m_WeatherAppearWeightList => _table.m_WeatherAppearWeight;
    public List<JxGameWeather> m_GameWeatherList => _table.m_GameWeather;

    /// <summary>The markers of the world map, read on first use. After a failure the next use tries again.</summary>
    public List<JxLocalMapAreaInfo> MapInfoList
    {
        get
        {
            if (mMapInfoList == null)
                LoadMapInfo();
            // The empty list is not stored, since null in the field is what makes the next use
            // read again.
            return mMapInfoList ?? [];
        }
    }

    /// <summary>A file that cannot be read leaves the tables as they were.</summary>
    public void LoadLocalSceneData()
    {
        // Read before anything is assigned, so an exception here reaches the caller with the old
        // table and teams still in step.
        _table = JxFileUtils.ReadPbFile(TableFiles.Scene);
        // ToLookup runs at once and so keeps the full teams: NPC 7 with enemies 3 and 5 gives the
        // pairs (7, 3) and (7, 5), and _wholeTeams[7] yields 3, 5.
        _wholeTeams = _table
            .m_NpcList.SelectMany(npc => npc.m_petList, (npc, enemyId) => (npc.m_id, enemyId))
            .ToLookup(member => member.m_id, member => member.enemyId);
        PetHunterList = _table.m_PetHuntersList;
    }

    public void LoadMapInfo()
    {
        try
        {
            mMapInfoList = JxFileUtils.ReadPbFile(TableFiles.WorldMap).m_mapInfoList;
        }
        catch (Exception error) when (JxFileUtils.IsReadFailure(error))
        {
            // Only read failures end here, and a list read earlier stays in use.
            Log.Warning($"The world map cannot be read: {error.Message}");
        }
    }

    /// <summary>Gives every NPC its substitute model, if the platform asks for those.</summary>
    public void ChangeCharacterResNameToFake()
    {
        // Overwrites the loaded rows, so it has to run after LoadLocalSceneData and again after
        // each reload. NPCs without a substitute keep their model.
        if (JxPlatformDataMgr.SharedInstance.IsFakeModel())
            foreach (var npc in m_NpcList.Where(npc => npc.m_NpcFakeResName != ""))
                npc.m_NpcResName = npc.m_NpcFakeResName;
    }

    public JxLocalMapAreaInfo? GetMapInfo(int mapId) => MapInfoList.Find(row => row.m_areaId == mapId);

    public JxGameWeather? GetLocalWeatherInfo(int weatherId) =>
        m_GameWeatherList.Find(row => row.m_WeatherId == weatherId);

    public JxLocalWeatherAppearWeight? GetLocalWeatherAppearWeightInfo(int appearWeightId) =>
        m_WeatherAppearWeightList.Find(row => row.m_appearWeightId == appearWeightId);

    public JxLocalRBAreaRewardInfo? GetAreaRewardInfo(int rewardId) =>
        m_areaRewardList.Find(row => row.m_areaRewardId == rewardId);

    public List<JxLocalRewardInstanceInfo> GetLocalRewardInstanceList() => m_RewardInstanceList;

    public List<JxGlodExpLimitSkillData> GetLocalGlodExpLimitSkillList() => m_GlodExpLimitSkillList;

    public List<JxLocalCoorDinatesInfo> GetLocalInstanceCoordinatesList() => m_InstanceCoordinatesList;

    [Unused]
    public List<JxLocalNodeInfo> GetLocalNodeInfoList() => m_NodeInfoList;

    public JxLocalNodeInfo? GetLocalNodeInfo(int attributeAddId, int lv) =>
        m_NodeInfoList.Find(row => row.m_NodeAttributeId == attributeAddId && row.m_Lv == lv);

    /// <summary>
    /// The cast to int? makes Max give null instead of throwing when the attribute has no rows,
    /// which then becomes 0.
    /// </summary>
    public int GetNodeMaxLv(int attributeAddId) =>
        m_NodeInfoList.Where(row => row.m_NodeAttributeId == attributeAddId).Max(row => (int?)row.m_Lv) ?? 0;

    public JxLocalAttributeInfo? GetLocalAttributeInfo(int attributeId) =>
        m_AttributeInfoList.Find(row => row.m_NodeAttributeAddId == attributeId);

    [Unused]
    public List<int> GetLocalPetBreakEnemyList() => [.. m_petBreakEnemyList.Select(row => row.m_enemyId).Distinct()];

    /// <summary>
    /// Goes through two tables: if the row for 4 has condition 9, the level comes from the unlock
    /// row whose m_inbreakId is 9.
    /// </summary>
    [Unused]
    public int GetPetInBreakUnLockNeedLv(int inbreakId)
    {
        var condition = m_petBreakSysList.Find(row => row.m_inbreakId == inbreakId)?.m_inbreakUnlockCondition ?? 0;
        return m_petBreakUnLockList.Find(row => row.m_inbreakId == condition)?.m_needLv ?? 0;
    }

    /// <summary>
    /// Takes the first row without comparing any, so the table's order decides.
    /// </summary>
    [Unused]
    public JxLocalPetBreakRewardLitInfo? GetPetBreakChipMaxInfo() => m_petBreakRewardList.FirstOrDefault();
}
