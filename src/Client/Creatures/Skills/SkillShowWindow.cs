/*
 * Builds both lists of a species' moves at once, after which the tabs only switch between two
 * ready grids. Open creates the window and Show fills it. Clicks on entries arrive as
 * CST_CLICK_SKILL_ITEM while the window is enabled, and fill the one info panel. Changing tabs
 * also clicks the first entry, so that the panel follows the tab.
 */
namespace Fernreach.Client.Creatures.Skills;

/// <summary>Lists all that a species can learn, by level and from slates.</summary>
public class SkillShowWindow : Component
{
    private const int ViewedState = 3;

    [Bound]
    public SceneObject v_recallSkillItem = null!;

    [Bound]
    public Grid m_SelfSkillGrid = null!,
        m_StutySkillGrid = null!;

    [Bound]
    public Sprite m_SelfSkillBtn = null!,
        m_StutySkillBtn = null!;

    [Bound]
    public ScrollView m_ScrollView = null!;

    [Bound]
    public jxSkillInfoPanel m_InfoPanel = null!;
    private readonly List<JxSkillItem> m_SelfSkillList = [],
        m_StutySkillList = [];

    /// <summary>The tab of the moves that come with levels is the open one.</summary>
    private bool m_OpenBtn;

    public static void Open(int speciesId)
    {
        // An unknown species opens no window.
        if (JxCharacterDataMgr.SharedInstance.GetLocalCharacter(speciesId) is { } species)
            ResourceMgr.CreateUiPrefab<SkillShowWindow>("SkillShowWindow").Show(species);
    }

    /// <summary>
    /// Adds to both lists without clearing them, so it expects a freshly made window, as Open gives
    /// it.
    /// </summary>
    public void Show(JxLocalCharacterInfo localInfo)
    {
        var store = JxCharacterDataMgr.SharedInstance;
        foreach (var row in store.GetStudySkillList(localInfo.m_studySkillReference))
            m_StutySkillList.Add(CreateSkillItem(m_StutySkillGrid, row.m_skillId, row.m_demandLevel));
        foreach (var row in store.GetGrowSkillList(localInfo.m_growSkillReference))
            m_SelfSkillList.Add(CreateSkillItem(m_SelfSkillGrid, row.m_skillId, row.m_demandLevel));
        // SetBtnState ignores a tab that is already open. With false here the next call counts as
        // a change; with true it would return before arranging the grids or choosing an entry.
        m_OpenBtn = false;
        OnClickSelfBtn();
    }

    protected override void OnEnable() =>
        this.WhileEnabled.Add<JxLocalActiveSkillInfo?, int, int>(JxMacro.CST_CLICK_SKILL_ITEM, OnClickSkillItem);

    private JxSkillItem CreateSkillItem(Grid parent, int skillId, int unLockLv)
    {
        var entry = parent.AddCopy<JxSkillItem>(v_recallSkillItem);
        entry.Show(skillId, unLockLv, ViewedState);
        return entry;
    }

    private void OnClickSelfBtn() => SetBtnState(true);

    private void OnClickStutyBtn() => SetBtnState(false);

    private void SetBtnState(bool isClickSelf)
    {
        // Pressing the open tab keeps its scroll position and chosen entry.
        if (isClickSelf == m_OpenBtn)
            return;
        m_OpenBtn = isClickSelf;
        ShowTab(m_SelfSkillBtn, m_SelfSkillGrid, isClickSelf);
        ShowTab(m_StutySkillBtn, m_StutySkillGrid, !isClickSelf);
        // One scroll view serves both tabs, so the offset of the tab left behind is dropped. An
        // empty tab has no first entry to click, and the panel then keeps its last move.
        m_ScrollView.ResetPosition();
        (isClickSelf ? m_SelfSkillList : m_StutySkillList).FirstOrDefault()?.OnClick();
    }

    private static void ShowTab(Sprite button, Grid grid, bool isOpen)
    {
        button.SpriteName = isOpen ? "NG_Select_0" : "NG_DontSelect_0";
        grid.Object.SetActive(isOpen);
        grid.Arrange();
    }

    private void OnClickSkillItem(JxLocalActiveSkillInfo? skillInfo, int skillId, int state) =>
        m_InfoPanel.ShowSkillInfo(skillInfo);

    private void OnClose()
    {
        Messenger.Broadcast(JxMacro.CST_EGG_SHOWPET_BACK, true);
        Object.Destroy();
    }
}
