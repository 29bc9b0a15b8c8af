/*
 * Shows one guide page at a time, picked by tab. The number of a GuideType serves as the id of its
 * help row, the name of its tab object and the key of its links. Create opens the window and
 * passes the type to Init, which labels the tabs and calls SetView; later clicks on a tab go to
 * SetView too. That method hides the old page and shows either the move panel or the page's links,
 * which are built on the first visit and then kept in m_objPool.
 */
namespace Fernreach.Client.Creatures.Guide;

/// <summary>The guide: how to come by things, each way with a button that leads there, and a list of all moves.</summary>
public class JxLearningMachineNew : JxUIWindow
{
    /// <summary>
    /// Tab ids count up from here: the tab at index 0 gets 190100001. The order of m_tabs must
    /// therefore follow the values of GuideType.
    /// </summary>
    private const int m_helpIds = 190100000;

    [Bound]
    public List<Toggle> m_tabs = [];

    [Bound]
    public ScrollView m_scrollView = null!;

    [Bound]
    public Grid m_grid = null!;

    [Bound]
    public JxGuideSkillDescPanel SkillDescPanel = null!;

    /// <summary>
    /// The items of all visited pages share m_grid, so those of the page being left must be hidden
    /// before others are shown.
    /// </summary>
    private readonly Dictionary<GuideType, List<SceneObject>> m_objPool = [];
    private GuideType m_curType = GuideType.None;

    public static void Create(GuideType type)
    {
        if (
            JxUIWindowMgr.CreateWindow(JxWindowID.E_WINDOW_ID_ROAD_LEARNMACHINE, "jxlearningmachinenew")
            is JxLearningMachineNew window
        )
            window.Init(type);
        else
            JxStringUtils.LogError("The guide cannot be opened.");
    }

    public void Init(GuideType type)
    {
        foreach (var (index, tab) in m_tabs.Index())
        {
            int id = m_helpIds + index + 1;
            tab.Object.Name = $"{id}";
            tab.Object.Child<Label>("Label").Text = JxPropertyDataMgr.Instance.GetHelpGuideData(id)?.m_helpGuideName;
            tab.Object.Child<Sprite>("Sprite").SpriteName = $"Guide_{id}";
            tab.OnClick(() => OnClickToggleBtn((GuideType)id));
        }
        SetView(type);
    }

    public void SetView(GuideType type)
    {
        // This needs the old m_curType, so it comes before the assignment. On the first call that
        // is None, which has no items, and nothing happens.
        HideLastGuideUI(m_curType);
        m_curType = type == GuideType.None ? GuideType.GetMoney : type;
        m_tabs.ForEach(tab => tab.Value = tab.Object.Name == $"{(int)m_curType}");
        SkillDescPanel.SetActive(m_curType == GuideType.SkillDesc);
        m_scrollView.SetActive(m_curType != GuideType.SkillDesc);
        if (m_curType == GuideType.SkillDesc)
            SkillDescPanel.Show();
        else
            ShowGuideUI((int)m_curType);
    }

    protected override void OnCreate() => this.WhileAlive.Add(JxMacro.E_ENTER_PATHFIND_STATE, OnEnterPathFind);

    private void ShowGuideUI(int tabId)
    {
        if (!m_objPool.TryGetValue(m_curType, out var items))
        {
            m_objPool[m_curType] = items = [];
            var links = JxPropertyDataMgr.Instance.GetHelpGuideLogicDataList();
            // Rows are numbered before they are filtered, so an item's name is its place in the
            // whole table: the row at index 4 is named "5" on whichever page it lands.
            foreach (var (index, link) in links.Index().Where(entry => entry.Item.m_indexesId_1 == tabId))
            {
                var item = ResourceMgr.CreateUiPrefab<JxGuideItem>("jxguideitem", m_grid.Object);
                item.Object.Name = $"{index + 1}";
                item.SetData(link.m_indexesId_2);
                items.Add(item.Object);
            }
        }
        items.ForEach(item => item.SetActive(true));
        m_grid.Arrange();
        m_scrollView.Stop();
        m_scrollView.ResetPosition();
    }

    private void HideLastGuideUI(GuideType type) =>
        m_objPool.GetValueOrDefault(type)?.ForEach(item => item.SetActive(false));

    private void OnClickToggleBtn(GuideType type)
    {
        if (type != m_curType)
            SetView(type);
    }

    private void ClosePanel() => CloseThisWindow();

    private void OnEnterPathFind() => ClosePanel();
}
