/*
 * Lists the slates of one tier, a search or a filter, each with a state worked out from the
 * server's progress and the backpack. OnEnable asks for the progress and NetworkProc receives it;
 * ShowInfo then stores it, updates the states and draws the tier, in that order, because locks
 * read the progress and sorting reads the states. The grid's cells index into m_CurrentStudySkill,
 * so the list must be set before the grid is shown. After a study, ShowStudied brings progress and
 * states up to date.
 */
using System.Collections;

namespace Fernreach.Client.Creatures.Machines;

/// <summary>The page on which slates are studied, one tier at a time.</summary>
[ResearchTab(10, "RESEARCH_TAB_SLATES", "JxLearningMachinePanel")]
public partial class JxLearningMachinePanel : JxUIResearchBase
{
    private const int FirstTier = (int)ItemQuality.E_GREEN;
    private const int Columns = 3,
        RowsShown = 4,
        CellWidth = 340,
        CellHeight = 110;

    /// <summary>The item id of the slate to show when the page next opens; 0 for none.</summary>
    public static int m_ShowSkillId;

    /// <summary>
    /// Static, so that ShowPanelByQulity can choose a tier before a page exists.
    /// </summary>
    private static int m_Quality = FirstTier;

    [Bound]
    public TextInput m_InputResearchContent = null!;

    [Bound]
    public Label m_Progress = null!;

    [Bound]
    public Sprite m_StudyBar = null!;

    /// <summary>From the first tier up.</summary>
    [Bound]
    public List<Toggle> m_tierToggles = [];

    [Bound]
    public Grid progressGrid = null!;

    [Bound]
    public SceneObject m_progressPattern = null!;

    [Bound]
    public SceneObject m_listArea = null!;

    [Bound]
    public SceneObject m_emptyHint = null!;

    /// <summary>
    /// Filled in OnCreate. The shown list holds the same objects, so a state set here is seen there
    /// too.
    /// </summary>
    private List<MachineSkillInfo> m_AllStudySkillInfo = [];
    private List<MachineSkillInfo> m_CurrentStudySkill = [];
    private CellGrid m_EndLessScrollView = null!;

    /// <summary>
    /// Only stores the tier. It is drawn when the next progress reply makes ShowInfo call
    /// SelectTier.
    /// </summary>
    public static void ShowPanelByQulity(int quality) => m_Quality = quality;

    public void GetStudySkillByQuality(int quality)
    {
        m_Quality = quality;
        // The sort is stable, so slates of equal state keep their order from the full list.
        // Nothing is drawn in the grid until StudySkillCycleList gets the result.
        m_CurrentStudySkill =
        [
            .. m_AllStudySkillInfo.Where(slate => slate.quality == quality).OrderByDescending(slate => slate.state),
        ];
        ShowProgress();
    }

    public void RefreshStudyBar(int value)
    {
        (m_Progress.Text, m_StudyBar.FillAmount) = ($"{value}%", value / 100f);
        // The sprite depends on whether the next tier is open, not on the bar being full. A value
        // of 45 fills 0.45 of the bar.
        m_StudyBar.SpriteName = GetUnLockByQuilty(m_Quality + 1) ? "bar2" : "bar1";
    }

    public void StudySkillCycleList(List<MachineSkillInfo> list)
    {
        // Must come before Show, since MakeCell reads this list by index.
        m_CurrentStudySkill = list;
        m_emptyHint.SetActive(list.Count == 0);
        m_EndLessScrollView.Show(list.Count);
    }

    public void ShowMachineItem(int skillId)
    {
        // Only the shown list is searched, so a slate of another tier is not found and nothing
        // opens. To open one from elsewhere, choose its tier as well as its id.
        if (m_CurrentStudySkill.FindIndex(slate => slate.skillId == skillId) is not (>= 0 and var index))
            return;
        m_EndLessScrollView.Show(m_CurrentStudySkill.Count, index);
        WindowPopupBase.F_Create<JxOneMachineStateInfo>(
            new WP_CompoundPanelData { skillInfo = m_CurrentStudySkill[index] }
        );
    }

    /// <summary>Any class stays within the tier; one class is sought in all tiers.</summary>
    public void RefreshBySelect(MachineSkillInfo.skillType type, int propertyType)
    {
        ForgetSearch();
        if (type == MachineSkillInfo.skillType.allType)
            GetStudySkillByQuality(m_Quality);
        else
            m_CurrentStudySkill = m_AllStudySkillInfo.FindAll(slate => slate.type == type);
        // The element narrows whatever the class left, and the narrowed list becomes the current
        // one. For example, one class with E_ALL shows that class from all tiers, in the order of
        // the full list rather than by state.
        StudySkillCycleList(
            m_CurrentStudySkill.FindAll(slate =>
                propertyType == (int)JxRBElementType.E_ALL || slate.propertyType == propertyType
            )
        );
    }

    protected override void OnCreate()
    {
        m_EndLessScrollView = new(m_listArea, Columns, RowsShown, CellWidth, CellHeight, MakeCell);
        // EntryOf gives null where local data is missing, and OfType drops those, so later code
        // meets no null entries.
        m_AllStudySkillInfo = [.. Items.GetStudyMachineList().Select(EntryOf).OfType<MachineSkillInfo>()];
    }

    protected override void OnEnable()
    {
        ForgetSearch();
        // Replies are hooked up before the request goes out, so the answer finds a listener.
        this.WhileEnabled.AddReplies(NetworkProc);
        HttpMgr.HttpCmdRequest(ProtocolId.E_MACHINESTUDY_1433, new TechnicalMachineInfoCS());
    }

    /// <summary>
    /// A tier or slate asked for from elsewhere lasts for one opening; the next starts at the first
    /// tier again.
    /// </summary>
    protected override void OnDisable() => (m_ShowSkillId, m_Quality) = (0, FirstTier);

    private static MachineSkillInfo? EntryOf(JxLocalStudyMachineInfo study)
    {
        var move = JxSkillDataMgr.SharedInstance.GetActiveSkillInfoByMachine(study.skillId);
        if (move != null && Items.GetLocalItemInfo(study.skillId) is { } item)
            return new(study, move, item);
        Log.Info($"There is no {(move == null ? "move" : "item")} for the slate {study.skillId}.");
        return null;
    }

    private SceneObject MakeCell(SceneObject row, int index)
    {
        var cell = JxOneMachineSkillItem.Create(row, Vector3.One, Vector3.Zero);
        // No callback is needed, because the cell opens the detail popup itself.
        cell.SetData(m_CurrentStudySkill[index], null);
        return cell.Object;
    }

    private void ShowProgress()
    {
        if (!m_AllProgress.TryGetValue(m_Quality, out int progress))
            return;
        RefreshStudyBar(progress);
        ShowPrerequisites(progressGrid, m_progressPattern, m_Quality);
    }

    private void SelectTier(int quality)
    {
        // Toggle 0 stands for FirstTier and toggle 2 for FirstTier + 2, so the order of the
        // toggles must follow the qualities.
        foreach (var (index, toggle) in m_tierToggles.Index())
            toggle.Value = FirstTier + index == quality;
        GetStudySkillByQuality(quality);
        StudySkillCycleList(m_CurrentStudySkill);
    }

    private void OnClickTier(int quality)
    {
        ForgetSearch();
        SelectTier(quality);
    }

    /// <summary>The field must not name what the list no longer shows.</summary>
    private void ForgetSearch() => m_InputResearchContent.Text = "";

    private void OnSearchChanged()
    {
        // The search covers all tiers and is case-sensitive. Emptying the field returns to the
        // tier last chosen.
        if (m_InputResearchContent.Text is { Length: > 0 } text)
            StudySkillCycleList(m_AllStudySkillInfo.FindAll(slate => slate.skillName.Contains(text)));
        else
            SelectTier(m_Quality);
    }

    private void OnClickSearch() =>
        WindowPopupBase.F_Create<JxSearchPanel>(new WP_SearchPanelData { callBack = RefreshBySelect });

    private void OnClickRule() => JxCommonRulePanel.Show("NG_MACHINE_SKILL_RULE");

    /// <summary>
    /// A reply that Accept turns down matches no case and changes nothing. Studying and using an
    /// owned slate send different messages but end in the same routine.
    /// </summary>
    private void NetworkProc(RspMsgCntx msg)
    {
        switch (msg.msgType)
        {
            case ProtocolId.E_MACHINESTUDY_1433 when msg.Accept(out TechnicalMachineInfoSC info):
                ShowInfo(info);
                break;
            case ProtocolId.E_MACHINESTUDY_STUDY_1434 when msg.Accept(out TechnicalMachineStudySC studied):
                StartRoutine(ShowStudied(studied.technicalMachineId, studied.progresse));
                break;
            case ProtocolId.E_MACHINESTUDY_USE_ITEM_1435 when msg.Accept(out TechnicalMachineUseItemSC used):
                StartRoutine(ShowStudied(used.itemId, used.progress));
                break;
        }
    }

    private void ShowInfo(TechnicalMachineInfoSC info)
    {
        // Emptied first, so a tier missing from this reply does not keep an old value.
        m_AllProgress.Clear();
        info.progresses.ForEach(tier => m_AllProgress[tier.quality] = tier.progress);
        UpdateStates([.. info.infos.Select(slate => slate.technicalMachineId)]);
        SelectTier(m_Quality);
        this.DrawFromStores(ShowStates);
        // Needs the list that SelectTier has just built. The id is then reset, so that a later
        // reply does not open the popup again.
        ShowMachineItem(m_ShowSkillId);
        m_ShowSkillId = 0;
    }

    private IEnumerator ShowStudied(int skillId, TechnicalMachineProgress? tier)
    {
        yield return Wait.Seconds(FacilityPage.SettleTime);
        // Without a tier in the reply the known progress stands, and only the slate's state
        // changes. The progress goes in before UpdateStates because it may open further tiers.
        if (tier != null)
            m_AllProgress[tier.quality] = tier.progress;
        UpdateStates([skillId]);
        ShowProgress();
        // The slate may have been opened again meanwhile.
        StoreChanges.Note();
    }

    private void ShowStates()
    {
        // The empty set marks nothing new as studied; it only works out the other states afresh.
        // Cells are refreshed where they stand, without sorting again.
        UpdateStates([]);
        foreach (var cell in m_EndLessScrollView.Cells<JxOneMachineSkillItem>())
            cell.Refresh(cell.mInfo.state);
    }

    private void UpdateStates(HashSet<int> studied)
    {
        // The first match wins. Studied is kept once set, and a closed tier comes before cost, so
        // an owned slate of a closed tier is Locked although CanStudyMachine would say yes. Tips
        // stay off because this runs over the whole list.
        foreach (var slate in m_AllStudySkillInfo)
            slate.state =
                slate.state == MachineSkillInfo.Studied || studied.Contains(slate.skillId) ? MachineSkillInfo.Studied
                : !GetUnLockByQuilty(slate.quality) ? MachineSkillInfo.Locked
                : CanStudyMachine(slate.skillId, showTips: false) ? MachineSkillInfo.Ready
                : MachineSkillInfo.Unaffordable;
    }
}
