/*
 * Lists what a creature can still learn, in one tab for moves gained by level and one for those
 * taught by slates, and starts the learning of the selected one. F_Show, a click on a tab, a new
 * order and new slate data all lead to CreateEndLessView, which rebuilds the entries, picks a
 * selection and has the grid draw its cards. Select keeps the details, the slate count and the
 * research button in step with m_CurrentSelectItem. OnClickStudy then sends a request or turns to
 * the replace step; in comment mode OnClickReplace broadcasts the choice instead.
 */
using static Fernreach.Client.Creatures.Skills.enSkillItemState;

namespace Fernreach.Client.Creatures.Skills;

/// <summary>What a list of moves can be sorted by.</summary>
public enum SkillSortState
{
    /// <summary>
    /// The values index Sorts and follow the drop-down's entries, so all three must keep the same
    /// order.
    /// </summary>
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
        CellHeight = 87,
        ResearchWidth = 116;

    /// <summary>By <see cref="SkillSortState"/>.</summary>
    private static readonly (string Caption, Func<JxLocalActiveSkillInfo, float> Key)[] Sorts =
    [
        ("POWER_CHARA", move => move.m_power),
        ("SKILL_TYPE_1", move => move.m_classType),
        ("ABILITY", move => move.m_elementType),
    ];

    private readonly SceneObject m_SelfObj,
        m_ownObj,
        confirm,
        replaceBtn,
        researchBtn;
    private readonly Label m_ownNum;
    private readonly DropDown _order;
    /// <summary>
    /// The count's place before any shift; ShowWayToResearch measures from it, so repeated calls do
    /// not add up.
    /// </summary>
    private readonly Vector3 _numPlace;
    private readonly SceneObject m_NullTipsLab;
    private readonly Dictionary<enBtnType, Sprite> m_Btns;
    private readonly CellGrid m_endlessView;
    private readonly jxSkillInfoPanel m_skillInfoPanel;
    private readonly BusListeners _listeners = new();
    private Card m_ShowCard = null!;
    private SkillItemData? m_CurrentSelectItem;

    /// <summary>What the player has clicked or come for. Without it the first of the list is selected, whichever that has become.</summary>
    private JxLocalActiveSkillInfo? _wanted;
    /// <summary>
    /// Can point to a card that is already gone, hence the OrNull in Mark.
    /// </summary>
    private JxUISkillShowItem? m_curSelectShowItem;
    private enBtnType m_CurrentType = enBtnType.Growup;
    /// <summary>
    /// Empty until F_SetData is called; up to then each slate move counts as not studied.
    /// </summary>
    private TechnicalMachineInfoSC m_technicalMachineSc = new();
    private List<SkillItemData> m_curSkillList = [];
    /// <summary>
    /// Null keeps the tab's own order.
    /// </summary>
    private SkillSortState? _sort;
    private bool _bIsPetComment;
    private bool _isOnlyShown;

    public JxUISkillStudyControl(SceneObject root, jxSkillInfoPanel infoPanel)
    {
        (m_SelfObj, m_skillInfoPanel, m_NullTipsLab) = (root, infoPanel, root.Child("NullTipsLab"));
        (m_ownObj, m_ownNum) = (root.Child("OwnNum"), root.Child<Label>("OwnNum/Num"));
        _numPlace = m_ownNum.Object.LocalPosition;
        (confirm, replaceBtn) = (root.Child("ConfirmBtn"), root.Child("ReplaceBtn"));
        m_Btns = new()
        {
            [enBtnType.Study] = root.Child<Sprite>("Btn/BtnStudy/Sprite"),
            [enBtnType.Growup] = root.Child<Sprite>("Btn/BtnGrow/Sprite"),
        };
        m_endlessView = new(root.Child("MountPoint"), Columns, RowsShown, CellWidth, CellHeight, OnSubItemUpdate);

        researchBtn = root.Child("ResearchBtn");
        researchBtn.OnClick(OnClickResearch);
        confirm.OnClick(OnClickStudy);
        replaceBtn.OnClick(OnClickReplace);
        foreach (var (tab, button) in m_Btns)
            button.OnClick(() => ShowPanel(m_ShowCard, tab));
        _order = root.Child<DropDown>("Order");
        _order.Items = ["MOVES_SORT", .. Sorts.Select(sort => sort.Caption)];
        // Set before Changed is attached, so that no list is built while m_ShowCard is still null.
        _order.Index = 0;
        // Entry 0 is the caption and means no sorting; entry 2 gives state 1, Type.
        _order.Changed = _ => SortSkillsItemList(_order.Index > 0 ? (SkillSortState)(_order.Index - 1) : null);
        _listeners.AddReplies(NetworkProc);
        m_ownNum.DrawFromStores(F_UpdateSkillList);
        RequestStudiedSlates();
    }

    public enum enBtnType
    {
        /// <summary>
        /// The numbers matter: F_TurnToBtnType casts an index to this type, and cards compare their
        /// button type with it.
        /// </summary>
        Study,
        Growup,
    }

    private static JxCharacterDataMgr Store => JxCharacterDataMgr.SharedInstance;

    public void F_Show(Card card, JxLocalActiveSkillInfo? showSkillInfo, bool isPetComment)
    {
        // The flag and the buttons are set before ShowPanel, because building the list reads the
        // flag and ShowWayToResearch looks at whether confirm is active.
        _bIsPetComment = isPetComment;
        confirm.SetActive(!isPetComment);
        replaceBtn.SetActive(isPetComment);
        ShowPanel(card, m_CurrentType);
        // Searches the list that ShowPanel has just built. A move that is not in it, or null,
        // leaves the first entry selected.
        if (m_curSkillList.Find(entry => entry.v_info == showSkillInfo) is { } wanted)
        {
            _wanted = wanted.v_info;
            Select(wanted);
        }
    }

    public void F_SetVisible(bool isVisible) => m_SelfObj.SetActive(isVisible);

    public void F_Setkill()
    {
        confirm.SetActive(false);
        _isOnlyShown = true;
        // Rebuilt so that cards lose their grey and the research button goes along with confirm.
        CreateEndLessView();
    }

    /// <summary>
    /// Only stores the tab; F_Show reads it.
    /// </summary>
    public void F_TurnToBtnType(int idx) => m_CurrentType = (enBtnType)idx;

    public void F_SetData(TechnicalMachineInfoSC inst)
    {
        m_technicalMachineSc = inst;
        // In the other tab or while hidden nothing is redrawn, as ShowPanel builds the list from
        // the stored data anyway.
        if (m_CurrentType == enBtnType.Study && m_SelfObj.IsActive)
            CreateEndLessView();
    }

    public void F_Close()
    {
        m_CurrentSelectItem = null;
        _listeners.Clear();
    }

    /// <summary>Has the learning machine open on the selected move's slate next time, and closes the window.</summary>
    public void GoToMachinePanel()
    {
        // Without a selection or a slate item the window stays open and nothing is handed on.
        if (
            m_CurrentSelectItem == null
            || JxItemDataMgr.SharedInstance.GetLocalItemInfo(m_CurrentSelectItem.v_info.m_studyMachine) is not { } slate
        )
            return;
        JxLearningMachinePanel.ShowPanelByQulity(slate.m_qulity);
        JxLearningMachinePanel.m_ShowSkillId = slate.m_id;
        JxUISkillStudyWindow.CloseOpenWindow();
    }

    private void OnClickResearch()
    {
        // A page that is open forgets what it was to show as it closes, and the new one shows it once the server has answered.
        JxResearch.Open<JxLearningMachinePanel>();
        GoToMachinePanel();
    }

    /// <summary>For a move that the player could teach if only its slate were studied.</summary>
    private void ShowWayToResearch()
    {
        // An inactive confirm button rules this out, so neither comment mode nor a list only to be
        // looked at offers research.
        bool isShown =
            confirm.IsActive
            && JxResearch.IsOpenToPlayer
            && m_CurrentSelectItem is { v_type: Lock_ByReserach } entry
            && !IsCanStudy(entry);
        researchBtn.SetActive(isShown);
        // The button takes the end of the row from the number of slates.
        m_ownNum.Object.LocalPosition = _numPlace - new Vector3(isShown ? ResearchWidth : 0, 0, 0);
    }

    private static void RequestStudiedSlates() =>
        HttpMgr.HttpCmdRequest(ProtocolId.E_MACHINESTUDY_1433, new TechnicalMachineInfoCS());

    private void NetworkProc(RspMsgCntx msg)
    {
        // The type is tested first, so Accept is called for no other reply.
        if (msg.msgType != ProtocolId.E_MACHINESTUDY_USE_ITEM_1435 || !msg.Accept())
            return;
        JxPopupWindow.ShowText("StudySuccess");
        // Asks for the studied slates again, since this reply is not used to update the list.
        RequestStudiedSlates();
    }

    private void F_UpdateSkillList()
    {
        if (m_CurrentSelectItem is { } entry)
            m_ownNum.Text = $"{GetSkillItemNum(entry.v_info.m_studyMachine)}";
    }

    private void ShowPanel(Card card, enBtnType type)
    {
        (m_ShowCard, m_CurrentType) = (card, type);
        SetBtn(type);
        // Setting the index to 0 relies on Changed to rebuild the list. When it is 0 already there
        // is no change to wait for, so the list is built directly.
        if (_order.Index > 0)
            _order.Index = 0;
        else
            SortSkillsItemList(null);
    }

    private void SetBtn(enBtnType type)
    {
        foreach (var (tab, button) in m_Btns)
            button.SpriteName = tab == type ? "G_slice_27" : "G_slice_26";
    }

    /// <param name="state">Null for the tab's own order.</param>
    private void SortSkillsItemList(SkillSortState? state)
    {
        (_sort, _wanted) = (state, null);
        // With _wanted cleared, the selection falls to the first entry of the new order.
        CreateEndLessView();
    }

    private IEnumerable<SkillItemData> GetGrowSkillList(JxLocalCharacterInfo species) =>
        from row in Store.GetGrowSkillList(species.m_growSkillReference)
        let move = Learnable(row.m_skillId)
        where move != null
        select new SkillItemData
        {
            // At level 20 a move that demands 24 is locked by level. In comment mode none is,
            // whatever the creature's level.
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
            // The slate counts as studied when its id is among the infos last received. The
            // demanded level is kept but does not lock the move here.
            v_info = move,
            v_type = isStudied ? UnLock : Lock_ByReserach,
            v_Studylevel = row.m_demandLevel,
        };

    /// <summary>
    /// Null for a move in use as well as for an unknown id, and both list queries drop it. A known
    /// move that is not in use stays learnable.
    /// </summary>
    private JxLocalActiveSkillInfo? Learnable(int skillId) =>
        m_ShowCard.skills.Exists(known => known.skillId == skillId && known.@using)
            ? null
            : JxSkillDataMgr.SharedInstance.GetActiveSkillInfo(skillId);

    private IEnumerable<SkillItemData> ListOf(JxLocalCharacterInfo species)
    {
        // Growup runs by demanded level. Study runs by state, and within a state the moves that
        // can be taught now come first, since false sorts before true.
        var entries =
            m_CurrentType == enBtnType.Growup
                ? GetGrowSkillList(species).OrderBy(entry => entry.v_Studylevel)
                : GetStudySkillList(species).OrderBy(entry => entry.v_type).ThenBy(entry => !IsCanStudy(entry));
        // The sort is stable, so two moves of power 80 keep the order that the tab gave them.
        return _sort is { } sort ? entries.OrderByDescending(entry => Sorts[(int)sort].Key(entry.v_info)) : entries;
    }

    private void CreateEndLessView()
    {
        m_curSkillList = JxCharacterDataMgr.SpeciesOf(m_ShowCard) is { } species ? [.. ListOf(species)] : [];
        m_NullTipsLab.SetActive(m_curSkillList.Count == 0);
        m_ownObj.SetActive(m_CurrentType == enBtnType.Study && m_curSkillList.Count > 0);
        // Entries are made anew each time, so the old selection is found by its move. This comes
        // before Show, because OnSubItemUpdate marks the card whose entry is selected.
        Select(m_curSkillList.Find(entry => entry.v_info == _wanted) ?? m_curSkillList.FirstOrDefault());
        m_endlessView.Show(m_curSkillList.Count);
    }

    /// <summary>
    /// Makes a new card for a grid cell. Only a move locked by level passes a lock level; any other
    /// passes 0.
    /// </summary>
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
        if (_isOnlyShown)
            item.F_SetGrey(false);
        // Restores the mark when the selected entry's card is made again.
        if (entry == m_CurrentSelectItem)
            Mark(item);
        return item.Object;
    }

    private void SetSkillItemSelect(JxUISkillShowItem showItem)
    {
        Mark(showItem);
        var entry = showItem.F_GetItemData();
        // Remembers the click, so that a rebuild under the same order keeps this move selected.
        _wanted = entry?.v_info;
        Select(entry);
    }

    private void Mark(JxUISkillShowItem item)
    {
        m_curSelectShowItem.OrNull()?.F_SetState(false);
        (m_curSelectShowItem = item).F_SetState(true);
    }

    private void Select(SkillItemData? entry)
    {
        m_CurrentSelectItem = entry;
        // Runs before the null check, so that an empty selection hides the research button too.
        ShowWayToResearch();
        if (entry == null)
        {
            m_skillInfoPanel.Hide();
            return;
        }
        m_skillInfoPanel.ShowSkillInfo(entry.v_info);
        // Reads m_CurrentSelectItem, which is therefore set first.
        F_UpdateSkillList();
    }

    private static int GetSkillItemNum(int technicalMachineID) =>
        JxItemDataMgr.SharedInstance.GetBackpackItemAmount(technicalMachineID);

    /// <summary>
    /// Any one of three will do: an unlocked entry, a slate in the backpack, or a level move
    /// already reached. Owning one slate is enough for an entry whose slate has not been studied.
    /// </summary>
    private bool IsCanStudy(SkillItemData entry) =>
        entry.v_type == UnLock || GetSkillItemNum(entry.v_info.m_studyMachine) > 0 || HasGrownInto(entry.v_info);

    /// <summary>Such a move is free, slate or not.</summary>
    private bool HasGrownInto(JxLocalActiveSkillInfo move) =>
        JxCharacterDataMgr.SpeciesOf(m_ShowCard) is { } species
        && Store
            .GetUnLockGrowSkillList(species.m_growSkillReference, m_ShowCard.level)
            .Exists(row => row.m_skillId == move.m_id);

    private void OnClickStudy()
    {
        if (m_CurrentSelectItem is not { } entry)
            return;
        // Tested before IsCanStudy, which a slate in the backpack would satisfy even for a
        // creature below the level.
        if (entry.v_type == Lock_ByLevel)
            JxPopupWindow.ShowText("LEVLE_INSUFFICIENT");
        else if (IsCanStudy(entry))
            StudySkill(entry.v_info);
        else
            JxPopupWindow.ShowText("StudyMachineNotEnough");
    }

    private void StudySkill(JxLocalActiveSkillInfo move)
    {
        // With four moves the player must first pick one to forget. Below that the request goes
        // out at once, with 0 for no forgotten move.
        if (JxCharacterDataMgr.SortSkill(m_ShowCard.skills).Count >= JxLocalCharacterList.MaxMoves)
            JxUISkillStudyWindow.TurnTo(JxUISkillStudyWindow.enPanelState.Replace, m_ShowCard, move);
        else
            JxUISkillStudyWindow.RequestStudy(m_ShowCard, move.m_id, 0);
    }

    private void OnClickReplace()
    {
        if (m_CurrentSelectItem is not { v_info.m_id: var skillId })
            return;
        // True stops here with a hint and leaves the window open. Without a comment panel the
        // result is null, which does not equal true, so the choice is broadcast.
        if (CommentPanel.GetInstance()?.IsCanReplaceSkill(skillId) == true)
        {
            JxPopupWindow.ShowText("PET_COMMENT_SKILL_REPLACE_TIP");
            return;
        }
        Messenger.Broadcast(JxMacro.E_PET_COMMENT_SKILL_REPLACE, skillId);
        JxUISkillStudyWindow.CloseOpenWindow();
    }
}
