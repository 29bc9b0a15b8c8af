/*
 * Lists the creatures outside the adventure team, shows one creature in detail, and moves
 * creatures between storage and team or on to release. m_cardItemInfoList is what the grid draws,
 * m_DequeueChooseList holds the ticks, and m_ShowCard is the creature that the labels and buttons
 * refer to. Cells and team icons report through messages that OnEnable subscribes to. Team changes
 * go through m_TeamPanel, after which BuildList reads the store again. Release goes through a
 * popup that hands back the final choice, and NetworkProc removes those cards when the server
 * agrees.
 */
namespace Fernreach.Client.Creatures.Storage;

/// <summary>The storage page: every creature outside the adventure team, and the ways in and out of it.</summary>
public class JxUICharacterMyComputerPanel : JxUICharacterWindowBase
{
    /// <summary>
    /// Fills the four by four view: five creatures are followed by eleven empty cells.
    /// </summary>
    private const int FewestCells = 16;
    private const int SortListDepth = 101;

    [Bound]
    public SceneObject m_hatchBtnRedPoint = null!;

    [Bound]
    public Label m_ComputerLabel = null!;

    [Bound]
    public Label m_lockLabel = null!;

    /// <summary>What holds the shown creature, if anything does; otherwise how the page is used.</summary>
    [Bound]
    public Label m_aboutLabel = null!;

    /// <summary>Sends the shown creature from the team to the storage.</summary>
    [Bound]
    public Button m_enrolBtn = null!;

    [Bound]
    private Button m_dequeueBtn = null!;

    /// <summary>The ticked creatures, in the order of their ticks.</summary>
    private readonly List<Card> m_DequeueChooseList = [];
    /// <summary>
    /// Cell indexes point into this list, and an index past its end stands for an empty cell.
    /// BuildList replaces it, so the grid has to be redrawn with it.
    /// </summary>
    private List<Card> m_cardItemInfoList = [];

    /// <summary>The creatures whose release the server has yet to answer.</summary>
    private List<Card> m_ReleaseCards = [];
    private JxUIMyComputer_TeamPanel m_TeamPanel = null!;
    private JxUIMyComputer_PetInfo m_PetInfo = null!;
    private CellGrid m_endlessView = null!;

    private static JxTeamsData Teams => JxTeamsData.SharedInstance;
    /// <summary>
    /// Zero while there is no storage data, which makes the storage count as full in OnClickEnrol.
    /// </summary>
    private static int Capacity => JxAppManager.v_Instance.m_Computerdata?.cardBagContent ?? 0;
    private int CellCount => Math.Max(m_cardItemInfoList.Count, FewestCells);

    public override void F_Update(Card card)
    {
        UpdatePet(card);
        BuildList();
    }

    /// <summary>Scrolls to a stored creature and ticks it.</summary>
    public void RefreshSlotGoListAndClick(long serId)
    {
        var place = m_cardItemInfoList.FindIndex(card => card.id == serId);
        if (place < 0)
            return;
        // The tick comes before the grid is shown, because CreateCell reads it from
        // m_DequeueChooseList when it builds the cell.
        Mark(m_cardItemInfoList[place], true);
        m_endlessView.Show(CellCount, place);
    }

    protected override void OnCreate()
    {
        m_TeamPanel = new JxUIMyComputer_TeamPanel(Object.Child("TeamPanel"));
        m_PetInfo = new JxUIMyComputer_PetInfo(Object.Child("PetInfo"));
        m_endlessView = new CellGrid(
            Object.Child("List"),
            columns: 4,
            rows: 4,
            cellWidth: 106,
            cellHeight: 102,
            CreateCell
        );
        JxUIPopupList.CreateCardListSort(Sort, Object.Child("Sort"), Vector3.Zero, SortListDepth, true);
    }

    protected override void OnEnable()
    {
        this.WhileEnabled.AddReplies(NetworkProc)
            .Add<bool, JxUIChooseCardItem>(JxMacro.CST_CHECK_CARD_ITEM, (isMarked, entry) =>
                Mark(entry.m_characterBaseItem!, isMarked)
            )
            .Add<Card>(JxMacro.E_ONCLICK_MYCOMPUTER_TEAM_ICON, UpdatePet)
            .Add<JxUITeamIconSlot>(JxMacro.E_ONCLICK_MYCOMPUTER_TEAM_DOWN, TakeDown);
        // Nothing is ticked any more, and nothing may look so.
        if (m_cardItemInfoList.Count > 0)
            m_endlessView.Redraw(CellCount);
    }

    /// <summary>
    /// Ticks do not outlast the page being shown; OnEnable redraws the cells to match.
    /// </summary>
    protected override void OnDisable() => m_DequeueChooseList.Clear();

    private void Sort(int sortType)
    {
        // Has to be stored before BuildList, which reads the sort type back from the preferences.
        Preferences.SetInt(JxGlobalConst.CST_CARDS_SORT_TYPE, sortType);
        BuildList();
        m_endlessView.Show(CellCount);
    }

    private void BuildList()
    {
        // The sort gets a copy, so the list handed out by the store keeps its order.
        List<Card> owned = [.. JxCharacterDataMgr.SharedInstance.GetPbCharacterList()];
        m_cardItemInfoList = JxCharacterDataMgr
            .SortCardListBySortType(Preferences.GetInt(JxGlobalConst.CST_CARDS_SORT_TYPE), owned, false)
            .FindAll(card => !Teams.IsInPveFormation(card.id));
        m_endlessView.Redraw(CellCount);
        m_ComputerLabel.Text = Localization.Format("UPPER_LIMIT_2", m_cardItemInfoList.Count, Capacity);
        SwitchEnrol();
    }

    private SceneObject CreateCell(SceneObject row, int index)
    {
        if (m_cardItemInfoList.ElementAtOrDefault(index) is not { } card)
        {
            var empty = ResourceMgr.CreateUiPrefab("EmptyStorageCell")!.AttachTo(row);
            empty.Name = JxUIItemBaseSlot.SlotName(index);
            return empty;
        }
        var cell = JxUIChooseCardItem.CreateGo(
            new JxUIChooseCardItem.CardItemInfo { m_cardInfo = card, isCheck = m_DequeueChooseList.Contains(card) },
            row
        );
        cell.Name = $"{index}";
        return cell;
    }

    private void Mark(Card card, bool isMarked)
    {
        // Removing first means that a card ticked again is not listed twice but moves to the end.
        // The order matters, because a swap with the team takes the first entry.
        m_DequeueChooseList.Remove(card);
        if (isMarked)
            m_DequeueChooseList.Add(card);
        UpdatePet(card);
    }

    /// <summary>
    /// Makes a creature the shown one and updates what depends on it. Clicks on cells and on team
    /// icons both end here, so the card may be in the storage or in the team.
    /// </summary>
    private void UpdatePet(Card card)
    {
        m_ShowCard = card;
        // Has to come before SwitchEnrol, which looks for the shown card among the icons filled
        // here.
        m_TeamPanel.F_CreateTeamCardList(Teams.GetPveTeamCardList(), card);
        m_PetInfo.F_Update(card);
        SwitchEnrol();
        m_lockLabel.Text = Localization.Get(card.locked ? "ROSTER_UNLOCK" : "ROSTER_LOCK");
        // For a team member the reason is not looked up, and the text on how to use the page
        // appears. For a stored creature that text appears only when WhyNot gives null.
        m_aboutLabel.Text = (Teams.IsInPveFormation(card.id) ? null : CreatureDuties.WhyNot(card, CreatureUse.Release))
            ?? Localization.Get("ROSTER_STORAGE_ABOUT");
        Messenger.Broadcast(JxMacro.E_SHOW_SELECT_PET, JxUICharacterBaseItem.F_CreateBaseItem(card));
    }

    /// <summary>
    /// The button works only while the shown creature stands in the team, since there is nothing to
    /// send to the storage otherwise.
    /// </summary>
    private void SwitchEnrol() =>
        m_enrolBtn.Interactable = m_ShowCard != null && m_TeamPanel.F_IsHaveCard(m_ShowCard) != null;

    /// <summary>
    /// With room left, say 30 of 40, the shown creature simply leaves the team. In a full storage
    /// it has to change places with the first ticked creature, which leaves the count as it was;
    /// without a tick the player is told so.
    /// </summary>
    private void OnClickEnrol()
    {
        if (m_TeamPanel.F_IsHaveCard(m_ShowCard) is not { } icon)
            return;
        if (m_cardItemInfoList.Count < Capacity)
            TakeDown(icon);
        else if (m_DequeueChooseList.Count == 0)
            JxPopupWindow.ShowText("STORAGE_FULL_SWAP");
        else
        {
            if (WhyNot(CreatureUse.Team) is { } reason)
                JxPopupWindow.ShowPopupWindow(reason);
            else
                m_TeamPanel.Replace(icon, m_DequeueChooseList[0]);
            EndChoice(m_enrolBtn);
        }
    }

    private void TakeDown(JxUITeamIconSlot icon)
    {
        // Refuses to take the last member away. Otherwise it broadcasts the first member that
        // remains, which UpdatePet then shows.
        m_TeamPanel.F_OnHandleDown(icon);
        // The next of the team is chosen now.
        m_enrolBtn.Require<HitBox>().Rest();
        m_DequeueChooseList.Clear();
        BuildList();
    }

    /// <summary>
    /// Tries the cases in order: no tick, a creature that is held, an empty place, and a swap with
    /// the shown member. With two empty places and three ticks, the first two ticked creatures
    /// join; a swap takes only the first.
    /// </summary>
    private void OnClickDequeue()
    {
        if (m_DequeueChooseList.Count == 0)
            JxPopupWindow.ShowText("PLEASE_CHOOSE_DEQUEUE_CHARACTER");
        else if (WhyNot(CreatureUse.Team) is { } reason)
            JxPopupWindow.ShowPopupWindow(reason);
        else if (m_TeamPanel.F_IsHaveNull())
            m_TeamPanel.F_AddTeamCard(m_DequeueChooseList);
        else if (m_TeamPanel.F_IsHaveCard(m_ShowCard) is { } leaving)
            // Two who change places need no room.
            m_TeamPanel.Replace(leaving, m_DequeueChooseList[0]);
        else
        {
            // Leaves before EndChoice, so the ticks stay and the player can pick a member to swap
            // and press again.
            JxPopupWindow.ShowText("STORAGE_TEAM_FULL");
            m_dequeueBtn.Require<HitBox>().Rest();
            return;
        }
        EndChoice(m_dequeueBtn);
    }

    /// <summary>Nothing is ticked now. The other half of a double click would say so, over the reason that the first has given.</summary>
    private void EndChoice(Button pressed)
    {
        pressed.Require<HitBox>().Rest();
        m_DequeueChooseList.Clear();
        // Builds the list again, so that creatures that joined the team leave the grid and the
        // cleared ticks disappear from the cells.
        F_Update(m_ShowCard);
    }

    private void OnClickRelease()
    {
        if (m_DequeueChooseList.Count == 0)
        {
            JxPopupWindow.ShowText("JxLIGHTTEMPLE_TITLE_32");
            return;
        }
        if (WhyNot(CreatureUse.Release) is { } reason)
        {
            JxPopupWindow.ShowPopupWindow(reason);
            return;
        }
        // The ticks are handed over as a copy, so clearing them here does not touch the choice in
        // the popup. The player can change that choice there, so the callback reports the one that
        // is really sent.
        WindowPopupBase.F_Create<JxPetDecomposeAllPanel>(
            new WP_PropertyDecomposeAllData
            {
                cards = [.. m_DequeueChooseList],
                AllCards = JxPetDecomposeAllPanel.FindReleasable(),
                RefrshList = RefreshReleaseList,
            }
        );
    }

    /// <summary>What keeps the first busy one of the ticked creatures.</summary>
    private string? WhyNot(CreatureUse use) =>
        m_DequeueChooseList.Select(card => CreatureDuties.WhyNot(card, use)).FirstOrDefault(reason => reason != null);

    /// <summary>
    /// Called just before the request is sent; the list is kept until NetworkProc handles the
    /// reply.
    /// </summary>
    private void RefreshReleaseList(List<Card> cards) => m_ReleaseCards = cards;

    private void OnClickTrain()
    {
        if (m_ShowCard.inHatch)
            JxPopupWindow.ShowText("TrainTips");
        else
            JxCharacterWindow.GetInstance()?.F_OpenTrainMode(m_ShowCard);
    }

    private void OnClickLock() => JxCharacterWindow.GetInstance()?.m_characterShowPanel.OnClickLock();

    private void OnClickHatch() => JxHatchComputerPanel.Create();

    private void OnClickCapacity() => JxFunctionUpperLimitWindow.Create(UpperLimitType.Computer);

    private void NetworkProc(RspMsgCntx msg)
    {
        switch (msg.msgType)
        {
            // Accept stands in the guard, so it is called only for a reply of the matching type.
            case ProtocolId.E_COMPUTER_GO_ONLINE7010 when msg.Accept():
                BuildList();
                break;
            case ProtocolId.E_RECHARGE_LIGHTTEMPLE_MSG_1406 when msg.Accept():
                // The cards leave the store before F_Update builds the list from it, or the
                // released creatures would be drawn again.
                m_ReleaseCards.ForEach(JxCharacterDataMgr.SharedInstance.RemovePbCard);
                m_ReleaseCards = [];
                m_DequeueChooseList.Clear();
                // The shown creature may be among the released ones, so the first team member
                // takes its place. The old one stays only if the team list is empty.
                F_Update(Teams.GetPveTeamCardList().FirstOrDefault() ?? m_ShowCard);
                JxPopupWindow.ShowText("RESEARCH_SUCC");
                break;
        }
    }
}
