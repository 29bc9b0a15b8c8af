/*
 * Finds its tabs by reflection, makes a button for each and shows one page at a time. OnCreate
 * builds the buttons, OnStart picks the first page unless one is already selected, and Select
 * closes the old page and opens the new one. A page's prefab is created on its first visit and
 * kept in _pages, so later visits find the same object.
 */
using System.Reflection;

namespace Fernreach.Client.Creatures.Research;

/// <summary>The research hall: a tab for each page that is marked with <see cref="ResearchTabAttribute"/>.</summary>
public class JxResearch : JxUIWindow
{
    /// <summary>
    /// Worked out once for the class. A base such as FacilityPage also derives from
    /// JxUIResearchBase but bears no attribute, so it gets no tab.
    /// </summary>
    private static readonly (Type Page, ResearchTabAttribute Tab)[] Tabs =
    [
        .. from type in typeof(JxResearch).Assembly.GetTypes()
        where type.IsSubclassOf(typeof(JxUIResearchBase))
        let tab = type.GetCustomAttribute<ResearchTabAttribute>()
        where tab != null
        orderby tab.Order
        select (type, tab),
    ];

    [Bound]
    public Grid m_tabGrid = null!;

    [Bound]
    public SceneObject m_tabPattern = null!;

    [Bound]
    public SceneObject m_pageRoot = null!;

    private readonly Dictionary<Type, SceneObject> _buttons = [];
    private readonly Dictionary<Type, JxUIResearchBase> _pages = [];
    private Type? _shown;

    public static bool IsOpenToPlayer => Destinations.Of(GameSystem.Research).IsOpen;

    public static void Open<TPage>()
        where TPage : JxUIResearchBase
    {
        var ui = JxUISystem.Instance;
        ui.ShowUI(JxGlobalConst.UI_NAME_RESEARCH);
        ui.parentTran.OrNull()?.GetAllInChildren<JxResearch>().LastOrDefault()?.Select(typeof(TPage));
    }

    protected override void OnCreate()
    {
        foreach (var (page, tab) in Tabs)
        {
            var button = _buttons[page] = m_tabGrid.AddRow(m_tabPattern, page.Name + "Tab");
            button.Child<Label>("Label").Key = tab.TitleKey;
            button.Child("Lock").SetActive(!IsOpen(tab, explain: false));
            button.OnClick(() => Select(page));
        }
    }

    protected override void OnEnable() => this.DrawFromStores(ShowNews);

    protected override void OnStart()
    {
        var hub = JxUIDataMgr.Instance;
        // Open may have selected a page before this runs, and that choice must stand. The hub's
        // flag is a one-time wish, cleared whether or not it was followed.
        if (_shown == null)
            Select(hub.m_bGoVirtualTrain ? typeof(JxPropertyStudyRun) : Tabs[0].Page);
        hub.m_bGoVirtualTrain = false;
    }

    /// <summary>
    /// A tab without a function counts as open. Building the buttons asks with explain false, a
    /// click with true.
    /// </summary>
    private static bool IsOpen(ResearchTabAttribute tab, bool explain) =>
        tab.Function == default || JxFunctionOpen.GetInstance().IsCheckFunctionOpen(tab.Function, explain);

    private void ShowNews()
    {
        foreach (var (page, tab) in Tabs)
            _buttons[page].Child("RedDot").SetActive(DotTable.IsLit(tab.News));
    }

    private void Select(Type page)
    {
        var tab = Tabs.First(entry => entry.Page == page).Tab;
        // Leaving before anything changes keeps the current page and its checkmark when the chosen
        // tab is locked.
        if (page == _shown || !IsOpen(tab, explain: true))
            return;
        if (_shown != null)
            _pages[_shown].F_Close();
        _shown = page;
        foreach (var (other, button) in _buttons)
            button.Child("Checkmark").SetActive(other == page);
        if (!_pages.TryGetValue(page, out var made))
        {
            _pages[page] = made = ResourceMgr.CreateUiPrefab<JxUIResearchBase>(tab.Template, m_pageRoot);
            made.Object.Name = Path.GetFileName(tab.Template);
        }
        made.F_Open();
    }
}
