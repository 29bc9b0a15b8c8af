namespace Fernreach.Client.App.Interface;

// The list of running activities, their states, and the red dots that rewards light.
public partial class JxUISystem
{
    /// <summary>A state that carries no rewards.</summary>
    private const int SilentActivityId = 888881;

    /// <summary>This activity's award states count claims, so any but 0 means that a reward waits.</summary>
    private const int CountingActivityId = 1007;
    private const int Claimable = 1;
    private const int FirstWelfareOrder = 100;
    private const int DaysType = 5;
    private const int AllDayType = 12;
    private const int ChatShopType = 13;
    private const int ExchangeType = 14;

    private static bool MayReward(ActivityState state) => state.isOpen && state.activityId != SilentActivityId;

    public void StoreActivities(GetActivityListSC list)
    {
        JxLocalActivityDataMgr.Instance().SetActivityListData(list);
        var records = m_JxActivityIngMgr.m_ActivityIngXml_1;
        records.Clear();
        ModelFactory.F_Clear();
        int centreOrder = 0,
            welfareOrder = FirstWelfareOrder;
        foreach (var activity in list.activityList)
        {
            ModelFactory.CreatModel(activity);
            records[records.Count] = new(activity, activity.activityClass == 0 ? ++centreOrder : ++welfareOrder);
            m_ChatShopingShow |= activity.activityType == ChatShopType;
            if (activity.activityType == DaysType)
                m_ActivyDays = activity.activityId;
            else if (activity.activityType == AllDayType)
                m_ActivityAllDayGetId = activity.activityId;
        }
        m_ActivityOverData = true;
        Log.Info("<color=#ffffff>---------ActivityCenterModelPush---------</color>");
    }

    public void StoreActivityState(ActivityState state)
    {
        var known = JxLocalActivityDataMgr.Instance().GetActivityStates()?.activityState;
        known?.RemoveAll(old => old.activityId == state.activityId);
        known?.Add(state);
        var records = m_JxActivityIngMgr.m_ActivityIngXml_3;
        if (records.FirstOrDefault(old => old.Value.XnlDate_1 == state.activityId) is { Value: not null } entry)
            records[entry.Key] = new(state);

        m_welfareRed = false;
        if (!MayReward(state))
            return;
        if (state.awardState.Count > 0 && RecordsOf(state).Any(record => record.XnlDate_2 == ChatShopType))
            Messenger.Broadcast(JxMacro.E_ACTIVE_UPDATE_STATE, ChatShopType);
        MarkActivities([state]);
    }

    private IEnumerable<ActivityIngXml_1> RecordsOf(ActivityState state) =>
        m_JxActivityIngMgr.m_ActivityIngXml_1.Values.Where(record =>
            record.XnlDate_1 == state.activityId && record.XnlDate_2 != ExchangeType
        );

    public void MarkActivities(List<ActivityState> states)
    {
        var waiting = states.FindAll(state =>
            MayReward(state)
            && RecordsOf(state).Any()
            && state.awardState.Exists(award =>
                state.activityId == CountingActivityId ? award >= Claimable : award == Claimable
            )
        );
        m_welfareRed = waiting.Exists(state =>
            state.activityId != CountingActivityId && m_JxActivityIngMgr.GetClassByID(state.activityId)
        );
        if (waiting.Count > 0)
            Light(ActivityDot);
        if (m_welfareRed || JxCityMainUICtrl.GetInstance().OrNull()?.GetInvitationReardRed() == true)
            Light(WelfareDot);
        else
            JxSetRedPoint.GetInstance().CloseCityRedPoint(WelfareDot.Style);
    }
}
