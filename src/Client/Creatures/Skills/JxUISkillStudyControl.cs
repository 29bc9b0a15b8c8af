using static Fernreach.Client.Creatures.Skills.enSkillItemState;

namespace Fernreach.Client.Creatures.Skills;

/// <summary>What a list of moves can be sorted by.</summary>
public enum SkillSortState
{
    Power,
    Type,
    Property,
}

/// <summary>The study window's list of moves: those that come with levels, and those that slates teach.</summary>
public sealed class JxUISkillStudyControl : ISkillStudy
{
    private const int Columns = 2,
        RowsShown = 5,
        CellWidth = 280,
        CellHeight = 87;

    /// <summary>By <see cref="SkillSortState"/>.</summary>
    private static readonly (string Caption, Func<JxLocalActiveSkillInfo, float> Key)[] Sorts =
    [
        ("POWER_CHARA", move => move.m_power),
        ("SKILL_TYPE_1", move => move.m_classType),
        ("ABILITY", move => move.m_elementType),
    ];

    private readonly SceneObject m_SelfObj,
        m_SelectSortObj,
        confirm,
        replaceBtn;
    private readonly CellGrid m_endlessView;
    private readonly jxSkillInfoPanel m_skillInfoPanel;
    private Card m_ShowCard = null!;
    private SkillItemData? m_CurrentSelectItem;
    private JxUISkillShowItem? m_curSelectShowItem;
    private enBtnType m_CurrentType = enBtnType.Growup;
    private TechnicalMachineInfoSC m_technicalMachineSc = new();
    private List<SkillItemData> m_curSkillList = [];
    private SkillSortState? _sort;
    private bool _bIsPetComment;

    public JxUISkillStudyControl(SceneObject root, jxSkillInfoPanel infoPanel)
    {
        (m_SelfObj, m_skillInfoPanel) = (root, infoPanel);
        m_SelectSortObj = root.Child("Button/Button_Click");
        m_endlessView = new(root.Child("MountPoint"), Columns, RowsShown, CellWidth, CellHeight, OnSubItemUpdate);
        (confirm, replaceBtn) = (root.Child("ConfirmBtn"), root.Child("ReplaceBtn"));
        confirm.OnClick(OnClickStudy);
        replaceBtn.OnClick(OnClickReplace);
        root.Child("Button/Button_UnClick").OnClick(() => m_SelectSortObj.SetActive(true));
        m_SelectSortObj.Child("Mask").OnClick(() => m_SelectSortObj.SetActive(false));
        foreach (var tab in Enum.GetValues<enBtnType>())
            ButtonOf(tab).OnClick(() => ShowPanel(tab));
        foreach (var sort in Enum.GetValues<SkillSortState>())
            m_SelectSortObj.Child($"Button_{(int)sort}").OnClick(() => SortSkillsItemList(sort));
    }

    public enum enBtnType
    {
        Study,
        Growup,
    }

    private static JxCharacterDataMgr Store => JxCharacterDataMgr.SharedInstance;

    public void F_Show(Card card, JxLocalActiveSkillInfo? showSkillInfo, bool isPetComment)
    {
        (m_ShowCard, _bIsPetComment) = (card, isPetComment);
        confirm.SetActive(!isPetComment);
        replaceBtn.SetActive(isPetComment);
        ShowPanel(m_CurrentType);
    }

    public void F_SetVisible(bool isVisible) => m_SelfObj.SetActive(isVisible);

    /// <summary>Leaves the list only to be looked at.</summary>
    public void F_Setkill() => confirm.SetActive(false);

    public void F_TurnToBtnType(enBtnType type) => m_CurrentType = type;

    public void F_SetData(TechnicalMachineInfoSC inst)
    {
        m_technicalMachineSc = inst;
        if (m_CurrentType == enBtnType.Study && m_SelfObj.IsActive)
            CreateEndLessView();
    }

    private Sprite ButtonOf(enBtnType tab) =>
        m_SelfObj.Child<Sprite>(tab == enBtnType.Study ? "Btn/BtnStudy/Sprite" : "Btn/BtnGrow/Sprite");

    private void ShowPanel(enBtnType type)
    {
        m_CurrentType = type;
        foreach (var tab in Enum.GetValues<enBtnType>())
            ButtonOf(tab).SpriteName = tab == type ? "G_slice_27" : "G_slice_26";
        SortSkillsItemList(null);
    }

    /// <param name="state">Null for the tab's own order.</param>
    private void SortSkillsItemList(SkillSortState? state)
    {
        (_sort, m_CurrentSelectItem) = (state, null);
        m_SelectSortObj.SetActive(false);
        m_SelfObj.Child<Label>("Button/Button_UnClick/Label").Key = state is { } sort
            ? Sorts[(int)sort].Caption
            : "MOVES_SORT";
        CreateEndLessView();
    }

    private IEnumerable<SkillItemData> GetGrowSkillList(JxLocalCharacterInfo species) =>
        from row in Store.GetGrowSkillList(species.m_growSkillReference)
        let move = Learnable(row.m_skillId)
        where move != null
        select new SkillItemData
        {
            v_info = move,
            v_type = m_ShowCard.level < row.m_demandLevel && !_bIsPetComment ? Lock_ByLevel : UnLock,
            v_Studylevel = row.m_demandLevel,
        };

    private IEnumerable<SkillItemData> GetStudySkillList(JxLocalCharacterInfo species) =>
        from row in Store.GetStudySkillList(species.m_studySkillReference)
        let move = Learnable(row.m_skillId)
        where move is { m_studyMachine: > 0 }
        let isStudied = m_technicalMachineSc.infos.Exists(machine => machine.technicalMachineId == move.m_studyMachine)
        select new SkillItemData
        {
            v_info = move,
            v_type = isStudied ? UnLock : Lock_ByReserach,
            v_Studylevel = row.m_demandLevel,
        };

    private JxLocalActiveSkillInfo? Learnable(int skillId) =>
        m_ShowCard.skills.Exists(known => known.skillId == skillId && known.@using)
            ? null
            : JxSkillDataMgr.SharedInstance.GetActiveSkillInfo(skillId);

    private IEnumerable<SkillItemData> ListOf(JxLocalCharacterInfo species)
    {
        var entries =
            m_CurrentType == enBtnType.Growup
                ? GetGrowSkillList(species).OrderBy(entry => entry.v_Studylevel)
                : GetStudySkillList(species)
                    .OrderBy(entry => entry.v_type)
                    .ThenBy(entry => GetSkillItemNum(entry) == 0);
        return _sort is { } sort ? entries.OrderByDescending(entry => Sorts[(int)sort].Key(entry.v_info)) : entries;
    }

    private void CreateEndLessView()
    {
        m_curSkillList = JxCharacterDataMgr.SpeciesOf(m_ShowCard) is { } species ? [.. ListOf(species)] : [];
        m_SelfObj.Child("NullTipsLab").SetActive(m_curSkillList.Count == 0);
        m_SelfObj.Child("OwnNum").SetActive(m_CurrentType == enBtnType.Study && m_curSkillList.Count > 0);
        Select(
            m_curSkillList.Find(entry => entry.v_info == m_CurrentSelectItem?.v_info) ?? m_curSkillList.FirstOrDefault()
        );
        m_endlessView.Show(m_curSkillList.Count);
    }

    private SceneObject OnSubItemUpdate(SceneObject row, int index)
    {
        var entry = m_curSkillList[index];
        var item = JxUISkillShowItem.Create(
            entry,
            entry.v_type == Lock_ByLevel ? entry.v_Studylevel : 0,
            SetSkillItemSelect,
            (int)m_CurrentType
        );
        item.Object.AttachTo(row);
        if (entry == m_CurrentSelectItem)
            Mark(item);
        return item.Object;
    }

    private void SetSkillItemSelect(JxUISkillShowItem showItem)
    {
        Mark(showItem);
        Select(showItem.F_GetItemData());
    }

    private void Mark(JxUISkillShowItem item)
    {
        m_curSelectShowItem.OrNull()?.F_SetState(false);
        (m_curSelectShowItem = item).F_SetState(true);
    }

    private void Select(SkillItemData? entry)
    {
        m_CurrentSelectItem = entry;
        if (entry == null)
        {
            m_skillInfoPanel.Hide();
            return;
        }
        m_skillInfoPanel.ShowSkillInfo(entry.v_info);
        m_SelfObj.Child<Label>("OwnNum/Num").Text = $"{GetSkillItemNum(entry)}";
    }

    private static int GetSkillItemNum(SkillItemData entry) =>
        JxItemDataMgr.SharedInstance.GetBackpackItemAmount(entry.v_info.m_studyMachine);

    private void OnClickStudy()
    {
        if (m_CurrentSelectItem is not { } entry)
            return;
        if (entry.v_type == Lock_ByLevel)
            JxPopupWindow.ShowText("LEVLE_INSUFFICIENT");
        else if (entry.v_type == Lock_ByReserach && GetSkillItemNum(entry) == 0)
            JxPopupWindow.ShowText("StudyMachineNotEnough");
        else if (JxCharacterDataMgr.SortSkill(m_ShowCard.skills).Count >= JxLocalCharacterList.MaxMoves)
            JxUISkillStudyWindow.TurnTo(JxUISkillStudyWindow.enPanelState.Replace, m_ShowCard, entry.v_info);
        else
            JxUISkillStudyWindow.RequestStudy(m_ShowCard, entry.v_info.m_id, 0);
    }

    private void OnClickReplace()
    {
        if (m_CurrentSelectItem is not { v_info.m_id: var skillId })
            return;
        if (CommentPanel.GetInstance()?.IsCanReplaceSkill(skillId) == true)
        {
            JxPopupWindow.ShowText("PET_COMMENT_SKILL_REPLACE_TIP");
            return;
        }
        Messenger.Broadcast(JxMacro.E_PET_COMMENT_SKILL_REPLACE, skillId);
        JxUISkillStudyWindow.CloseOpenWindow();
    }
}
