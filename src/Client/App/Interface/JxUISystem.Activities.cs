/*
 * Takes the server's activities and their states into two places that must stay in step:
 * JxLocalActivityDataMgr and the records of m_JxActivityIngMgr. StoreActivities and
 * StoreActivityStates replace everything, while StoreActivityState exchanges a single state and
 * then tells listeners which activity it concerns.
 */
namespace Fernreach.Client.App.Interface;

// The list of running activities, and their states.
public partial class JxUISystem
{
    private const int FirstWelfareOrder = 100;

    public void StoreActivities(GetActivityListSC list)
    {
        JxLocalActivityDataMgr.Instance().SetActivityListData(list);
        var records = m_JxActivityIngMgr.m_ActivityIngXml_1;
        int known = records.Count;
        records.Clear();
        ModelFactory.F_Clear();
        int centreOrder = 0,
            welfareOrder = FirstWelfareOrder;
        foreach (var activity in list.activityList)
        {
            ModelFactory.CreatModel(activity);
            // The key is the number of records so far, from 0. Class 0 is numbered from 1 and the
            // rest from 101: classes 0, 1, 0 get the orders 1, 101, 2.
            records[records.Count] = new(activity, activity.activityClass == 0 ? ++centreOrder : ++welfareOrder);
            // Once on, it stays on through later lists until ResetFlags.
            m_ChatShopingShow |= activity.activityType == ActivityKind.CrystalsSpent;
            if (activity.activityType == ActivityKind.LoginDays)
                m_ActivyDays = activity.activityId;
            else if (activity.activityType == ActivityKind.SingleTopUp)
                m_ActivityAllDayGetId = activity.activityId;
        }
        m_ActivityOverData = true;
        if (records.Count != known)
            Log.Info(
                $"Activities that run: {records.Count}, of which {ModelFactory.PagesElsewhere} have their own windows."
            );
    }

    public void StoreActivityStates(GetActivityStateSC states)
    {
        JxLocalActivityDataMgr.Instance().SetActivityStates(states);
        Refill(
            m_JxActivityIngMgr.m_ActivityIngXml_3,
            states.activityState.ConvertAll(state => new ActivityIngXml_3(state))
        );
    }

    public void StoreActivityState(ActivityState state)
    {
        var known = JxLocalActivityDataMgr.Instance().GetActivityStates()?.activityState;
        known?.RemoveAll(old => old.activityId == state.activityId);
        known?.Add(state);
        var records = m_JxActivityIngMgr.m_ActivityIngXml_3;
        // A miss yields a default entry whose Value is null, which the pattern rejects, so that
        // key 0 is not overwritten by mistake.
        if (records.FirstOrDefault(old => old.Value.XnlDate_1 == state.activityId) is { Value: not null } entry)
            records[entry.Key] = new(state);
        if (m_JxActivityIngMgr.RecordOf(state.activityId) is { } activity)
            Messenger.Broadcast(JxMacro.E_ACTIVE_UPDATE_STATE, activity.XnlDate_2);
    }
}
