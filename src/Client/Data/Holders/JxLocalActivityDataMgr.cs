/*
 * Holds the activity table and the last switch, list and state messages in one shared instance,
 * reached through Instance. The table is an empty record until it is loaded or set, and each
 * message is null until its setter is called. Every setter replaces the whole earlier value, and
 * the getters hand out the stored objects themselves. Lookups search those objects anew on each
 * call.
 */
namespace Fernreach.Client.Data.Holders;

/// <summary>The activity table, and the server's latest word on which activities run and how far they have come.</summary>
public sealed class JxLocalActivityDataMgr
{
    /// <summary>
    /// Recreating swaps this reference only; code that kept the earlier instance goes on seeing its
    /// old data.
    /// </summary>
    private static JxLocalActivityDataMgr? m_self;

    private JxLocalActiviyInfo m_localActivityData = new();
    private ActSwitchSC? m_activitySwitchInfo;
    private GetActivityListSC? m_activityListData;
    private GetActivityStateSC? m_activityStateDatas;

    [Unused]
    public JxLocalActiviyInfo LocalActivityData => m_localActivityData;

    /// <param name="recreate">Starts afresh, forgetting the table and every message.</param>
    public static JxLocalActivityDataMgr Instance(bool recreate = false) => m_self = recreate ? new() : m_self ?? new();

    /// <summary>
    /// A read failure is thrown to the caller before anything is assigned, so the table held until
    /// then stays.
    /// </summary>
    public void LoadLoaclActivityData() => SetLocalInfos(JxFileUtils.ReadPbFile(TableFiles.Activity));

    public void SetLocalInfos(JxLocalActiviyInfo instance) => m_localActivityData = instance;

    /// <summary>
    /// Unscrambling happens in place, so the caller's array is changed by this call.
    /// </summary>
    [Unused]
    public void SetLocalInfos(byte[] bytes) => SetLocalInfos(JxFileUtils.ReadPbFile(bytes, new JxLocalActiviyInfo()));

    public List<JxLocalOnLineReward> GetAllOnlineReward() => m_localActivityData.m_onlineRewardList;

    /// <summary>
    /// Matches the exact time only: with rows at 300 and 600, asking for 450 gives null.
    /// </summary>
    [Unused]
    public JxLocalOnLineReward? GetOnlineRewardByOnLineTime(int onLineTime) =>
        GetAllOnlineReward().Find(row => row.m_OnlineTime == onLineTime);

    public List<JxSignInData> GetSignInDataList() => m_localActivityData.m_signInDataList;

    public void SetActivitySwitchInfo(ActSwitchSC info)
    {
        // Must run before the new message is stored, as it compares the two. Types 3 and 7 open
        // give "3, 7"; a first message with nothing open equals the empty text of null and is not
        // logged.
        if (OpenTypes(info) is var open && open != OpenTypes(m_activitySwitchInfo))
            Log.Info($"Activities that are switched on, by type: {open}.");
        m_activitySwitchInfo = info;
    }

    public ActSwitchSC? GetActivitySwitchInfo() => m_activitySwitchInfo;

    public void SetActivityListData(GetActivityListSC data)
    {
        m_activityListData = data;
        JxCheckActivityPanelMgr.GetInstance().SetActivityIdList(data.orderList);
    }

    public GetActivityListSC? GetActivityListData() => m_activityListData;

    public void SetActivityStates(GetActivityStateSC states)
    {
        // Only the number of states is compared, so a changed state within an equally long list is
        // not logged.
        if (states.activityState.Count != (m_activityStateDatas?.activityState.Count ?? 0))
            Log.Info($"Activities whose state is known: {states.activityState.Count}.");
        m_activityStateDatas = states;
    }

    public GetActivityStateSC? GetActivityStates() => m_activityStateDatas;

    public ActivityState? GetActivityState(int id)
    {
        // Null can also mean that the states have arrived without this id; that case is not
        // logged.
        if (m_activityStateDatas == null)
            Log.Error($"The state of activity {id} is asked for before any has arrived.");
        return m_activityStateDatas?.activityState.Find(state => state.activityId == id);
    }

    [Unused]
    public Activity? GetActivityInfo(ActivityType type, ActivityClass activityClass) =>
        GetActivityInfo((int)type, (int)activityClass);

    [Unused]
    public Activity? GetActivityInfo(int type, int activityClass)
    {
        // A list that has not arrived and a list without a match both end in null and the same
        // error.
        var found = m_activityListData?.activityList.Find(activity =>
            activity.activityType == type && activity.activityClass == activityClass
        );
        if (found == null)
            Log.Error($"There is no activity {type} of the class {activityClass}.");
        return found;
    }

    /// <summary>Null until the list has arrived.</summary>
    public List<Activity>? GetVIPAllActivityData() =>
        m_activityListData?.activityList.FindAll(activity => activity.activityClass == (int)ActivityClass.E_VIP);

    private static string OpenTypes(ActSwitchSC? info) =>
        string.Join(
            ", ",
            (info?.actSwitchInfo ?? []).Where(activity => activity.isOpen).Select(activity => activity.type)
        );
}
