/*
 * Lists the rough stones and the benches on which they are studied. OnStart fills the stone list
 * from the local table, while OnCreate asks the server for the benches, whose first reply builds
 * the columns. Picking a stone only lays it on an empty column; unlocking, starting, hurrying and
 * collecting send requests, and the replies move the column to its next phase. The column's id is
 * kept in a field between click and reply. A routine, restarted whenever the page is enabled,
 * ticks the columns and refreshes the counts.
 */
using System.Collections;
using static Fernreach.Client.Creatures.Research.StudyColumn;

namespace Fernreach.Client.Creatures.Research;

/// <summary>The page on which rough stones are studied, by the hour, until they show their trait.</summary>
[ResearchTab(20, "RESEARCH_TAB_STONES", "JxPropertyStudy", News = Dot.Stones)]
public class JxPropertyStudyRun : FacilityPage
{
    [Bound]
    public Grid m_itemGrid = null!;

    [Bound]
    public SceneObject m_itemPattern = null!;

    [Bound]
    public Grid m_columnGrid = null!;

    [Bound]
    public SceneObject m_columnPattern = null!;

    [Bound]
    public Label m_timesLabel = null!;

    /// <summary>
    /// Empty until the first list arrives. Until then no column is found, and picking a stone
    /// reports that no bench is free.
    /// </summary>
    private readonly List<StudyColumn> _columns = [];
    private readonly Dictionary<int, JxUIItemBaseSlot> _itemIcons = [];
    /// <summary>
    /// True until the first bench list has been accepted. It keeps the columns from being built
    /// twice and the times label blank while the number of studies used is unknown.
    /// </summary>
    private bool m_IsFirstEnterGame = true;
    /// <summary>
    /// Kept apart from m_StarLan, so that unlocking one column does not redirect a reply meant for
    /// another.
    /// </summary>
    private int m_TrainingLockId;

    /// <summary>The column last started, hurried or collected, on which the replies act.</summary>
    private int m_StarLan;

    protected override Callback<RspMsgCntx> ReplyHandler => OnPropertyStudyResp;
    private static int UnlockCost => Table.ResearchUnlockCost;
    /// <summary>
    /// The number used comes from the server's list and is then raised locally with each accepted
    /// start. With 5 allowed and 2 used, 3 are left.
    /// </summary>
    private static int TimesLeft => m_VipAllTime - Hub.m_RoughData.hasTrainingTimes;

    private static int m_VipAllTime =>
        JxVipLocalDataMgr.GetInstance().GetVipPrivilegeInfo(JxPlayer.sharedInstance.GetVipLv())?.m_roughResearchTime
        ?? 0;

    protected override void OnCreate() => HttpMgr.HttpCmdWaitingRequest(ProtocolId.E_RECHARGE_PROPERTY_MSG_9500);

    protected override void OnEnable()
    {
        base.OnEnable();
        RestartRoutine();
    }

    protected override void OnStart() => SetLocalUIData();

    protected override IEnumerator ElfCenterRuning()
    {
        // The loop has no end of its own. RestartRoutine stops the earlier run first, so that two
        // do not tick side by side.
        while (true)
        {
            _columns.ForEach(column => column.Tick());
            ShowCounts();
            yield return Wait.Seconds(SettleTime);
        }
    }

    private void SetLocalUIData()
    {
        foreach (var item in Table.m_RoughResearchList)
        {
            var row = m_itemGrid.AddRow(m_itemPattern, $"{item.m_roughId}");
            row.Child<Label>("Pos/Tip1").Text = item.m_roughName;
            row.Child<Label>("Pos/Label").Text = Localization.Format("ACTIVITY_TITLE_533", item.m_researchTime);
            (_itemIcons[item.m_roughId] = row.Child<JxUIItemBaseSlot>("Pos/Icon")).Create(item.m_roughId);
            row.Child("OverBtn").OnClick(() => OnClickAdddBtn(item));
        }
        ShowCounts();
    }

    private void SetUIData()
    {
        foreach (var record in Hub.m_RoughData.columns)
        {
            // In these records itemId names the column, and roughId the stone lying on it.
            var row = m_columnGrid.AddRow(m_columnPattern, $"Column{record.itemId}");
            var column = row.Require<StudyColumn>();
            _columns.Add(column);
            (column.Id, column.m_unlockCost.Text) = (record.itemId, $"{UnlockCost}");
            row.Child("LockBtn").OnClick(() => OnClickLockBtn(column));
            row.Child("StartBtn").OnClick(() => OnClickStartBtn(column));
            row.Child("CloseBtn").OnClick(() => OnClickDownStoneBtn(column));
            row.Child("OverBtn").OnClick(() => OnClickOverBtn(column));
            row.Child("OpenBtn").OnClick(() => OnClickOpenBtn(column));
            // A level below 1 means locked, whatever else the record says. A known stone resumes
            // with the time already studied, so a trainingTime of 60000 milliseconds starts it one
            // minute in. A stone that is not in the table leaves the bench empty.
            if (record.level < 1)
                column.Show(Phase.Locked);
            else if (Table.RoughStone(record.roughId) is { } item)
                column.Train(item, record.trainingTime);
            else
                column.Show(Phase.Empty);
        }
        ShowCounts();
    }

    /// <summary>What is held, less what lies on a bench unstarted.</summary>
    private int Spare(int itemId) =>
        Hub.GetPbItemNum(itemId)
        - _columns.Count(column => column.State == Phase.Loaded && column.Item?.m_roughId == itemId);

    private void ShowCounts()
    {
        // Spare goes below zero if fewer stones are held than lie loaded: 1 held and 2 loaded
        // gives -1, shown as 0.
        foreach (var (itemId, icon) in _itemIcons)
            icon.SetAmountLabelText(Math.Max(Spare(itemId), 0));
        m_timesLabel.Text = m_IsFirstEnterGame
            ? ""
            : Localization.Format("ACTIVITY_TITLE_562", TimesLeft, m_VipAllTime);
    }

    private void OnClickAdddBtn(JxRoughResearchData item)
    {
        // Loaded stones are already spoken for. With 2 held and both loaded, a third pick is
        // refused even if a bench is empty. Nothing is sent until the player presses start.
        if (Spare(item.m_roughId) < 1)
            JxPopupWindow.ShowText("ACTIVITY_TITLE_549");
        else if (_columns.Find(column => column.State == Phase.Empty) is { } free)
            free.Show(Phase.Loaded, item);
        else
            JxPopupWindow.ShowText("ACTIVITY_TITLE_550");
        ShowCounts();
    }

    private void OnClickDownStoneBtn(StudyColumn column)
    {
        // The stone was never sent to the server, so no request is needed; leaving the Loaded
        // phase is what makes Spare count it again.
        column.Show(Phase.Empty);
        ShowCounts();
    }

    private void OnClickLockBtn(StudyColumn column)
    {
        // The purchase callback takes no argument, so the column's id waits in this field until
        // TraniningOpenLv reads it.
        m_TrainingLockId = column.Id;
        JxUISystem.Instance.m_BuyGetMoneyBack = TraniningOpenLv;
        JxUISystem.Instance.GetBuyDiamond(UnlockCost, Localization.Format("ACTIVITY_TITLE_74", UnlockCost));
    }

    private void TraniningOpenLv() =>
        HttpMgr.HttpCmdWaitingRequest(
            ProtocolId.E_RECHARGE_PROPERTY_MSG_9502,
            new UnlockRoughTrainingColumnCS { itemId = m_TrainingLockId }
        );

    private void OnClickStartBtn(StudyColumn column)
    {
        if (TimesLeft < 1)
            JxPopupWindow.ShowText("ACTIVITY_TITLE_563");
        else if (column.Item is not { } item)
            JxPopupWindow.ShowText("ACTIVITY_TITLE_551");
        else
            HttpMgr.HttpCmdWaitingRequest(
                ProtocolId.E_RECHARGE_PROPERTY_MSG_9503,
                new StartRoughTrainingCS { roughId = item.m_roughId, itemId = m_StarLan = column.Id }
            );
    }

    private void OnClickOverBtn(StudyColumn column) =>
        JxUISystem.Instance.AskForCrystals(
            "STONE_HURRY",
            () => column.SecondsLeft is > 0 and var left ? Table.ResearchFinishPrice(left) : null,
            "ACTIVITY_TITLE_552",
            () => OverProperty(column)
        );

    private void OverProperty(StudyColumn column) =>
        HttpMgr.HttpCmdWaitingRequest(
            ProtocolId.E_RECHARGE_PROPERTY_MSG_9504,
            new TrainingByTakeAShortcutCS { itemId = m_StarLan = column.Id }
        );

    private void OnClickOpenBtn(StudyColumn column) =>
        HttpMgr.HttpCmdWaitingRequest(
            ProtocolId.E_RECHARGE_PROPERTY_MSG_9506,
            new GetFeatureStoneCS { itemId = m_StarLan = column.Id }
        );

    private void OnClickOpenRuleBtn() => JxTeamRuleWin.CreateWin().Init("STONE_STUDY_RULE");

    private void OnClickHeBtn() => Hub.OpenUI(OpenUIStyle.OPENUI_TX_HE);

    private void OnPropertyStudyResp(RspMsgCntx msg)
    {
        // Start, hurry and collect replies are matched by the remembered id, not by anything in
        // the reply. The result is null if no column has that id.
        var current = _columns.Find(column => column.Id == m_StarLan);
        switch (msg.msgType)
        {
            case ProtocolId.E_RECHARGE_PROPERTY_MSG_9500 when msg.Accept(out RoughTrainingColumnListSC list):
                Hub.m_RoughData = list;
                // Later lists still replace the stored data but must not build the columns again,
                // as SetUIData only adds rows.
                if (!m_IsFirstEnterGame)
                    break;
                m_IsFirstEnterGame = false;
                SetUIData();
                break;
            case ProtocolId.E_RECHARGE_PROPERTY_MSG_9502 when msg.Accept():
                _columns.Find(column => column.Id == m_TrainingLockId)?.Show(Phase.Empty);
                break;
            case ProtocolId.E_RECHARGE_PROPERTY_MSG_9503 when msg.Accept() && current?.Item != null:
                // The stone was put on the column when it was picked, and its study starts from
                // zero. Raising the count here lets TimesLeft fall without asking for a new list.
                current.Train(current.Item, 0);
                Hub.m_RoughData.hasTrainingTimes++;
                break;
            case ProtocolId.E_RECHARGE_PROPERTY_MSG_9504 when msg.Accept() && current != null:
                current.Show(Phase.Finished, current.Item);
                // Hurrying collects the stone at once: this second request's reply empties the
                // column and shows what was found.
                OnClickOpenBtn(current);
                break;
            case ProtocolId.E_RECHARGE_PROPERTY_MSG_9506 when msg.Accept(out GetFeatureStoneSC found):
                current?.Show(Phase.Empty);
                // Set before the window is made, because the prefab is created without any
                // argument that names the item.
                Hub.m_GetWindItem = new() { itemId = found.stoneId, itemCount = 1 };
                ResourceMgr.CreateUiPrefab("jxGetItemWind");
                break;
        }
    }
}
