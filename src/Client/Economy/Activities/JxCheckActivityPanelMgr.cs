namespace Fernreach.Client.Economy.Activities;

/// <summary>The queue of activity windows that pop up after logging in.</summary>
public partial class JxCheckActivityPanelMgr
{
    private static JxCheckActivityPanelMgr? m_self;

    public static JxCheckActivityPanelMgr GetInstance() => m_self ??= new();

    public void SetActivityIdList(List<GetActivityListSC.activeAdOrder>? orderList) => Pending.Feature();

    public void Clear() => Pending.Feature();

    public void OpenNextActivityPanel() => Pending.Feature();
}
