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
    private bool m_OpenBtn;

    public void Show(JxLocalCharacterInfo localInfo)
    {
        var store = JxCharacterDataMgr.SharedInstance;
        foreach (var row in store.GetStudySkillList(localInfo.m_studySkillReference))
            CreateSkillItem(m_StutySkillGrid, row.m_skillId, row.m_demandLevel);
        foreach (var row in store.GetGrowSkillList(localInfo.m_growSkillReference))
            CreateSkillItem(m_SelfSkillGrid, row.m_skillId, row.m_demandLevel);
        m_OpenBtn = false;
        SetBtnState(true);
    }

    protected override void OnEnable() =>
        Messenger.AddListener<JxLocalActiveSkillInfo?, int, int>(JxMacro.CST_CLICK_SKILL_ITEM, OnClickSkillItem);

    protected override void OnDisable() =>
        Messenger.RemoveListener<JxLocalActiveSkillInfo?, int, int>(JxMacro.CST_CLICK_SKILL_ITEM, OnClickSkillItem);

    private void CreateSkillItem(Grid parent, int skillId, int unLockLv) =>
        parent.AddCopy<JxSkillItem>(v_recallSkillItem).Show(skillId, unLockLv, ViewedState);

    private void SetBtnState(bool isClickSelf)
    {
        if (isClickSelf == m_OpenBtn)
            return;
        m_OpenBtn = isClickSelf;
        ShowTab(m_SelfSkillBtn, m_SelfSkillGrid, isClickSelf);
        ShowTab(m_StutySkillBtn, m_StutySkillGrid, !isClickSelf);
        m_ScrollView.ResetPosition();
    }

    private static void ShowTab(Sprite button, Grid grid, bool isOpen)
    {
        button.SpriteName = isOpen ? "NG_Select_0" : "NG_DontSelect_0";
        grid.Object.SetActive(isOpen);
        if (!isOpen)
            return;
        grid.Arrange();
        grid.Object.GetInChildren<JxSkillItem>()?.OnClick();
    }

    private void OnClickSkillItem(JxLocalActiveSkillInfo? skillInfo, int skillId, int state) =>
        m_InfoPanel.ShowSkillInfo(skillInfo);

    private void OnClose()
    {
        Messenger.Broadcast(JxMacro.CST_EGG_SHOWPET_BACK, true);
        Object.Destroy();
    }
}
