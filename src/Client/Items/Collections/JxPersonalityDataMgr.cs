/*
 * Keeps one shared instance with two kinds of state: the table, which LoadLocalPersonalityData
 * replaces as a whole, and the player's mounts, red points, bought maps and PvP data, which
 * ForgetPlayer empties through ClearPlayerData. The methods that add or delete red points end in
 * CheckDrillPlayRedPoint, which notes a store change. The two CheckSystemOpen overloads compare
 * table rows with the player's level, and one of them also with the main task.
 */
namespace Fernreach.Client.Items.Collections;

/// <summary>The store of the personality table (collections, function unlocks, ladders, typed constants) and of the player's marks on it.</summary>
public partial class JxPersonalityDataMgr
{
    private static JxPersonalityDataMgr? m_self;

    public MyPvpData? m_PvpData;
    private List<int> m_mountRedPointList = [];
    private List<int> m_ruleSkinRedPointList = [];
    private List<int> m_hasBuyMapList = [];

    public static JxPersonalityDataMgr SharedInstance => m_self ??= new();

    public JxPersonalityInfo Data { get; set; } = new();

    /// <summary>The mounts that the player owns, as last listed.</summary>
    public List<Mount> ServerMountData { get; set; } = [];

    public void LoadLocalPersonalityData() => Data = JxFileUtils.ReadPbFile(TableFiles.Personality);

    /// <summary>Forgets the account that is leaving.</summary>
    public void ClearPlayerData()
    {
        (m_mountRedPointList, m_ruleSkinRedPointList, m_hasBuyMapList) = ([], [], []);
        (ServerMountData, m_PvpData) = ([], null);
    }

    [Unused]
    public void UpdateMountServerData(List<Mount> mounts)
    {
        // A known mount takes over just the level and the mounting value. Nothing is removed here,
        // so a stored mount that the list lacks stays.
        foreach (var mount in mounts)
        {
            if (ServerMountData.Find(known => known.mountId == mount.mountId) is { } stored)
                (stored.level, stored.mounting) = (mount.level, mount.mounting);
            else
                ServerMountData.Add(mount);
        }
    }

    /// <summary>
    /// Replaces the whole list rather than adding to it, and copies the argument, so that later
    /// changes to it have no effect here.
    /// </summary>
    public void AddMountRedPoint(List<int> redpoints)
    {
        m_mountRedPointList = [.. redpoints];
        CheckDrillPlayRedPoint();
    }

    [Unused]
    public void DeleteMountRedPoint(int mountId)
    {
        m_mountRedPointList.Remove(mountId);
        CheckDrillPlayRedPoint();
    }

    public bool MountRedContainId(int mountId) => m_mountRedPointList.Contains(mountId);

    public bool ShowMountRedPoint() => m_mountRedPointList.Count > 0;

    public void AddRuleSkinRedPoint(List<int> list)
    {
        m_ruleSkinRedPointList = [.. list];
        CheckDrillPlayRedPoint();
    }

    public void DeleteRuleSkinRedPoint(int skinID)
    {
        m_ruleSkinRedPointList.Remove(skinID);
        CheckDrillPlayRedPoint();
    }

    public bool RuleSkinRedContainId(int skinID) => m_ruleSkinRedPointList.Contains(skinID);

    public bool ShowRuleSkinRedPoint() => m_ruleSkinRedPointList.Count > 0;

    public void CheckDrillPlayRedPoint() => StoreChanges.Note();

    /// <summary>
    /// Keeps the given list itself, not a copy, so what the caller later does to it shows in
    /// IsHasBuyThisMap.
    /// </summary>
    public void SaveBuyMapInfo(List<int> list) => m_hasBuyMapList = list;

    public bool IsHasBuyThisMap(int goodsID) => m_hasBuyMapList.Contains(goodsID);

    /// <summary>
    /// Without a row the level is compared with null, which is false, so the system counts as
    /// closed. The overload that takes a SystemId treats a missing row the other way round.
    /// </summary>
    public bool CheckSystemOpen(SystemType systemType) =>
        JxPlayer.sharedInstance.GetLv()
        >= Data.m_localSystemActiveInfoList.Find(row => row.m_systemType == (int)systemType)?.m_activeAccountLv;

    /// <summary>Tells the player what a locked system still needs. One without a row is open.</summary>
    public bool CheckSystemOpen(JxFunctionOpen.SystemId systemId)
    {
        if (Data.m_localSystemActiveInfoList.Find(row => row.m_systemId == (int)systemId) is not { } system)
            return true;
        var tasks = JxTaskController.GetInstance();
        int mainTask = tasks.GetMainTask()?.taskId ?? 0,
            needLv = system.m_activeAccountLv;
        // The required quest has to be behind the player: with m_activeQuestId 120, main task 120
        // fails and 121 passes. A main task of 0, which also stands for having none, passes too.
        bool isQuestOk = mainTask == 0 || mainTask > system.m_activeQuestId,
            isLevelOk = JxPlayer.sharedInstance.GetLv() >= needLv;
        if (isQuestOk && isLevelOk)
            return true;
        string name = Localization.Get($"SYSTEM_NAME_{(int)systemId}");
        // At least one condition has failed by now, so the branches name what is missing: the
        // level, the quest or both.
        if (isQuestOk)
            JxPopupWindow.ShowText("AUCTION_ROOM_LOCK_TIPS_2", needLv, name);
        else if (isLevelOk)
            JxPopupWindow.ShowText("AUCTION_ROOM_LOCK_TIPS_3", QuestName(), name);
        else
            JxPopupWindow.ShowText("AUCTION_ROOM_LOCK_TIPS_1", needLv, QuestName(), name);
        return false;

        string QuestName() => JxTaskDataMgr.SharedInstance.GetTaskInfo(system.m_activeQuestId)?.questName ?? "";
    }

    [ForgetsPlayer]
    private static void ForgetPlayer() => SharedInstance.ClearPlayerData();
}
