/*
 * Keeps the quest tables in one shared context and answers lookups by searching its lists in
 * order. Loading ends in SetLocalInfos, which replaces the whole context and then makes the stores
 * built on it reload. The list getters hand out the context's own lists, so a caller that changes
 * one changes the table for everyone.
 */
namespace Fernreach.Client.Quests.Tasks;

/// <summary>The task table and the small configurations that come with it.</summary>
public sealed class JxTaskDataMgr
{
    public JxLocalQuestCntx m_questCntx = new();

    public static JxTaskDataMgr SharedInstance { get; } = new();

    public List<JxLocalTaskInfo> taskInfoList => m_questCntx.m_taskList;

    public void LoadLocalData() => SetLocalInfos(JxFileUtils.ReadPbFile(TableFiles.Tasks));

    [Unused]
    public void SetLocalInfos(byte[] bytes) => SetLocalInfos(JxFileUtils.ReadPbFile(bytes, new JxLocalQuestCntx()));

    public void SetLocalInfos(JxLocalQuestCntx context)
    {
        // Assigned before the reloads, so that a store reading the tables through this manager
        // gets the new context.
        m_questCntx = context;
        JxTaskModelManager.GetInstance().LoadData();
        JxDailyQuestConfig.GetInstance().LoadData();
        JxAchievementQuestConfig.GetInstance().LoadData();
    }

    /// <summary>
    /// Still returns null for an unknown id, but logs an error; GetTaskItemInfo makes the same
    /// search silently.
    /// </summary>
    public JxLocalTaskInfo? GetTaskInfo(int taskId)
    {
        var row = GetTaskItemInfo(taskId);
        if (row == null)
            JxStringUtils.LogError($"There is no task {taskId}.");
        return row;
    }

    public JxLocalTaskInfo? GetTaskItemInfo(int taskId) => taskInfoList.Find(row => row.questId == taskId);

    public List<JxLocalTaskInfo> GetTaskInfoList() => taskInfoList;

    public List<JxLocalDailyQuestInfo> GetDailyInfoList() => m_questCntx.m_dailyList;

    public List<JxLocalAchievementInfo> GetAchievementInfoList() => m_questCntx.m_achievementList;

    [Unused]
    public List<JxLegendQuestListInfo> GetLegendQuestListInfo() => m_questCntx.m_legendQuestList;

    [Unused]
    public List<JxLegendQuestInfos> GetLegendQuestInfos() => m_questCntx.m_legendQuestInfos;

    public List<JxFunctionUnlock> GetFunctionUnlock() => m_questCntx.m_functionUnlock;

    /// <summary>
    /// Gives 0 when the tables carry no reward configuration.
    /// </summary>
    public int GetRewardFinishCount() => m_questCntx.m_rewardConfig?.m_rewardFinishNum ?? 0;

    public JxLocalDialogueInfo? GetDialogueInfoById(int id)
    {
        var row = m_questCntx.m_DialogueList.Find(row => row.m_Id == id);
        if (row == null)
            Log.Error($"There is no scene {id}.");
        return row;
    }
}
