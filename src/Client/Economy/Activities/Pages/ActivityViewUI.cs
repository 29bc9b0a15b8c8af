namespace Fernreach.Client.Economy.Activities.Pages;

/// <summary>The tabs of the tabbed activity window. A tab's index is the page index of its activity's model.</summary>
public sealed class ActivityViewUI(SceneObject tran, Action<int> onClickPage)
{
    private readonly Dictionary<int, ToggleBtnUI> m_AllBtn = [];
    private readonly Grid m_Grid = tran.Child<Grid>("node_tabs/Grid");
    private readonly SceneObject m_Btn = tran.Child("tab_0");
    private readonly Action<int> m_OnClickPage = onClickPage;
    private int m_ShowCurrentIndex;

    /// <param name="list">Activity ids. Those without a model get no tab.</param>
    public void Setbtn(List<int> list)
    {
        m_AllBtn.Clear();
        m_Grid.Object.DestroyChildren();
        foreach (int id in list)
        {
            int index = ModelFactory.F_GetAllModel().FindIndex(model => model.activityId == id);
            if (index < 0)
                continue;
            int type = ModelFactory.GetTypeForID(id);
            var tab = m_AllBtn[index] = m_Grid.AddRow(m_Btn, $"{id}").Require<ToggleBtnUI>();
            tab.Show(ModelFactory.GetNameForID(id)!, $"Activity_{type}", $"Activity_{type}s");
            tab.OnClick(() => F_OnClickCallBack(index));
        }
        m_Grid.Arrange();
        SetBtn(m_ShowCurrentIndex);
    }

    public void SetBtn(int index)
    {
        m_ShowCurrentIndex = index;
        foreach (var (page, tab) in m_AllBtn)
            tab.IsSelected = page == index;
    }

    public void F_OnClickCallBack(int index)
    {
        SetBtn(index);
        m_OnClickPage(index);
    }

    /// <summary>Shows the page of the chosen tab, which may be another's by now.</summary>
    public void ShowPage() => m_OnClickPage(m_ShowCurrentIndex);

    public static void OnCloseWindowButtonClick() => JxUIWindowMgr.CloseWindow(JxWindowID.E_WINDOW_ID_ACTIVITYCENTER);

    public void F_SetRedPoint(Dictionary<int, bool> date)
    {
        foreach (var (page, tab) in m_AllBtn)
            tab.HasReward = date.GetValueOrDefault(ModelFactory.F_GetModelProduct(page)!.activityId);
    }
}
