namespace Fernreach.Client.World.Scenes;

// Areas, their portals and what unlocks them. An area's id is also its scene id and its check-point id.
public partial class JxSceneDataMgr
{
    /// <summary>-1 for an unknown area. Here and in the three tests, id 0 stands for the current scene.</summary>
    public static int GetAreaType(int areaId = 0)
    {
        var store = SharedInstance;
        return store.FindArea(areaId == 0 ? store.m_CurrentSceneId : areaId)?.m_areaType ?? -1;
    }

    public static bool CheckAreaTypeIfTown(int areaId = 0) => GetAreaType(areaId) == (int)AreaType.SceneType_Town;

    public static bool CheckAreaTypeIfPetCenter(int areaId = 0) =>
        GetAreaType(areaId) == (int)AreaType.SceneType_PetCenter;

    public static bool CheckAreaTypeIfSociaty(int areaId = 0) => GetAreaType(areaId) == (int)AreaType.SceneType_Sociaty;

    public static bool CheckCheckPointInScene(int checkPointId) =>
        SharedInstance.IsCurScene(checkPointId) && SharedInstance.IsExistArea(checkPointId);

    public static List<JxLocalAreaPortal.AreaPortal>? GetAreaPortalList(int sceneId) =>
        SharedInstance.FindArea(sceneId)?.m_AreaPortalList;

    /// <summary>Whether an area is open. One that the table lacks is, but id 0 is not.</summary>
    public static bool ContentConditionForCheckPointId(int checkPoint, JxLocalRBAreaInfo? areaInfo = null) =>
        checkPoint != 0 && ((areaInfo ?? SharedInstance.GetAreaInfo(checkPoint)) is not { } area || IsOpen(area));

    /// <summary>True when the area exists and is open.</summary>
    [Unused]
    public static bool GetLockPoint(int checkPointId) =>
        SharedInstance.GetAreaInfo(checkPointId) is { } area && IsOpen(area);

    /// <summary>True when the area is open; otherwise tells the player that it is not.</summary>
    public static bool ShowLockConditionTips(JxLocalRBAreaInfo areaInfo)
    {
        if (IsOpen(areaInfo))
            return true;
        JxPopupWindow.ShowPopupWindow(WhyClosed(areaInfo));
        return false;
    }

    public static bool ShowLockConditionForCheckPoint(int checkPointId) =>
        SharedInstance.GetAreaInfo(checkPointId) is { } area && ShowLockConditionTips(area);

    public JxLocalRBAreaInfo? GetAreaInfo(int areaId)
    {
        var area = FindArea(areaId);
        if (area == null)
            JxStringUtils.LogError($"There is no area {areaId}.");
        return area;
    }

    public JxLocalRBAreaInfo? GetCurrentAreaInfo() => FindArea(m_currentCheckPointId);

    public bool IsCurAreaType(AreaType type) => GetCurrentAreaInfo()?.m_areaType == (int)type;

    public bool IsCurScene(int sceneId) => sceneId == m_CurrentSceneId;

    [Unused]
    public bool CheckCurrentWorld(int worldId) => IsCurScene(worldId);

    public bool IsExistArea(int areaId) => FindArea(areaId) != null;

    /// <summary>The area's special creature; 0 for none.</summary>
    [Unused]
    public int IsExistSpePet(int areaId) => FindArea(areaId)?.m_areaSpePet ?? 0;

    [Unused]
    public int GetSpePetTipsShowDir(int areaId) => FindArea(areaId)?.m_areaTagRotation ?? -1;

    [Unused]
    public int GetAtlasRewardId() => FindArea(m_CurrentSceneId)?.m_AtlasRewardId ?? 0;

    public bool IsCurrSceneSkyColor() => FindArea(m_CurrentSceneId)?.m_isSkyColor ?? false;

    public bool IsCurrSceneHideGrasses() =>
        Localization.Translate("HIDE_GRASS_SCENE_IDS").Contains($"{m_CurrentSceneId}");

    [Unused]
    public JxLocalRBAreaInfo? GetCheckPointInfo(string name) => m_AreaList.Find(row => row.m_areaName == name);

    [Unused]
    public int GetAreaInfoId(string areaName) => GetCheckPointInfo(areaName)?.m_id ?? 0;

    /// <summary>The check-point row at the area's position in its own list.</summary>
    public JxLocalRbCheckPointInfo? GetAreaIDInfo(int areaId) =>
        m_areaIdList.ElementAtOrDefault(m_AreaList.FindIndex(row => row.m_id == areaId));

    public List<JxLocalRBAreaInfo> GetAllCheckPointInfo() => m_AreaList;

    public List<JxLocalRBWorldInfo> GetRbWorldList() => m_WorldList;

    /// <summary>The areas inside a scene.</summary>
    public List<JxLocalRBAreaInfo> GetRbAreaList(int worldId) => m_AreaList.FindAll(row => row.m_worldId == worldId);

    public List<JxLocalRBAreaInfo> GetCurrentMapCheckPointList() => GetRbAreaList(m_CurrentSceneId);

    public List<JxLocalRBAreaInfo> GetAreaHouseList(int areaId) =>
        GetRbAreaList(areaId).FindAll(row => row.m_id != areaId);

    [Unused]
    public JxLocalRBAreaInfo? GetSceneManCheckPoint(int sceneId) =>
        GetRbAreaList(sceneId).Find(row => row.m_displayWorldMap);

    public JxLocalAreaPortal.AreaPortal? GetAreaPortalInfo(string portalName) =>
        m_portalList.SelectMany(group => group.m_AreaPortalList).FirstOrDefault(row => row.m_portalName == portalName);

    [Unused]
    public List<JxLocalAreaPortal.AreaPortal>? GetAreaPortalInfo(int areaPortalListId) =>
        m_portalList
            .Find(group => group.m_areaPortalListId == areaPortalListId && group.m_AreaPortalList.Count > 0)
            ?.m_AreaPortalList;

    [Unused]
    public JxLocalAreaPortal.AreaPortal? GetPortalByName(int areaid, string portalname) =>
        FindArea(areaid)?.m_AreaPortalList.Find(row => row.m_portalName == portalname);

    public JxLocalUnLockCondition? GetUnLockCondition(int conditionId) =>
        m_UnLockCondition.FindLast(row => row.m_id == conditionId);

    /// <returns>The condition while it is not met; null once it is, or when there is no such condition.</returns>
    public JxLocalUnLockCondition? IsContentCondition(int conditionId)
    {
        if (conditionId == 0)
            return null;
        if (GetUnLockCondition(conditionId) is not { } condition)
        {
            Log.Info($"There is no unlock condition {conditionId}.");
            return null;
        }
        var mainTask = JxTaskController.GetInstance().GetMainTask();
        return condition.IsMet(mainTask?.taskId, JxPlayer.sharedInstance.GetLv()) ? null : condition;
    }

    /// <summary>The level for which a closed area waits; 0 if it waits for the story.</summary>
    public static int LevelAwaited(JxLocalRBAreaInfo area) =>
        SharedInstance.GetUnLockCondition(area.m_unlockCondition) is { } condition
        && condition.AwaitsLevel(JxTaskController.GetInstance().GetMainTask()?.taskId, JxPlayer.sharedInstance.GetLv())
            ? condition.m_lvCondition
            : 0;

    private static string WhyClosed(JxLocalRBAreaInfo area) =>
        LevelAwaited(area) is > 0 and var level
            ? Localization.Format("CHECK_POINT_NEED_LV", area.m_areaName, level)
            : Localization.Format("CHECK_POINT_UN_LOCK", area.m_areaName);

    private static bool IsOpen(JxLocalRBAreaInfo area) =>
        SharedInstance.IsContentCondition(area.m_unlockCondition) == null;

    private JxLocalRBAreaInfo? FindArea(int areaId) => m_AreaList.Find(row => row.m_id == areaId);
}
