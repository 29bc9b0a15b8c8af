namespace Fernreach.Client.Economy.Activities;

/// <summary>Drives the window of running activities.</summary>
public partial class JxActivityIngMgr() : JxBaseUIMgr("JxActivityIng")
{
    public override void Init() => Pending.Feature();

    public void CloseActivityIngUI() => Pending.Feature();

    public readonly Dictionary<int, ActivityIngXml_1> m_ActivityIngXml_1 = [];
    public readonly Dictionary<int, ActivityIngXml_3> m_ActivityIngXml_3 = [];

    /// <summary>Whether an activity belongs to the welfare page.</summary>
    public bool GetClassByID(int activityId) =>
        m_ActivityIngXml_1.Values.Any(record => record.XnlDate_1 == activityId && record.XnlDate_18 == 1);

    public void OpenActityToContinuLogin() => Pending.Feature();
}
