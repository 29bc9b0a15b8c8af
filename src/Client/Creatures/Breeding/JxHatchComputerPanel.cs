/*
 * Runs the incubator window: a grid of eggs, a countdown for each, and the view of the selected
 * one. OnCreate subscribes to the replies and asks for the list; the first list builds the entries
 * and countdowns, and later ones report the result of the last action. ClickHatchSlotHandle is
 * both the selection and the general refresh. Opening an egg runs as a timed chain from EggHandle
 * through DelayPlayEffect and ShowYoung to DelayRemoveEggModeData. Entries are matched by
 * reference across the list, the countdowns and the selection, so an update must keep the EggInfo
 * and replace only its egg.
 */
namespace Fernreach.Client.Creatures.Breeding;

/// <summary>The egg incubator.</summary>
public sealed partial class JxHatchComputerPanel : JxUIWindow
{
    private const float ShakeSeconds = 1;
    private const float BurstSeconds = 1.5f;

    /// <summary>How long the light of the burst takes to hide the egg.</summary>
    private const float FlashSeconds = 0.3f;

    [Bound]
    public Label m_remainTimeLabel = null!;

    [Bound]
    private Label m_packNumLabel = null!,
        m_nameLabel = null!,
        _emptyText = null!;

    [Bound]
    private SceneObject m_eggSlotNode = null!,
        m_eggSlotItem = null!,
        m_selectSexBtn = null!,
        m_modifyBtn = null!,
        m_timeOutState = null!,
        m_nullState = null!,
        m_eggButtons = null!,
        m_remainItem = null!,
        m_remainItemNode = null!,
        m_effectRoot = null!,
        m_youngRoot = null!;

    [Bound]
    private Sprite m_sexSprite = null!,
        m_quickHatchBtn = null!,
        m_openEggBtn = null!;

    [Bound]
    private EggModel m_eggMode = null!;

    [Bound]
    private HitBox m_eggTouch = null!;

    [Bound]
    private DropDown m_sortBtn = null!;

    /// <summary>
    /// Holds a countdown for each egg until that egg is opened; the entry in m_eggInfoSlotList
    /// outlives it by the length of the animation.
    /// </summary>
    private readonly List<JxHatchRemainTimeItem> m_remainItemList = [];
    private CellGrid m_endlessView = null!;
    private List<EggInfo> m_eggInfoSlotList = [];
    private EggInfo? m_currEggInfo;
    private bool m_isFirstGetData = true;
    /// <summary>
    /// Copies the state of the selected egg only, and is false when nothing is selected. The button
    /// handlers decide by it.
    /// </summary>
    private bool m_isTimeOut;
    private EggActionType m_eggTypeHandle;
    /// <summary>
    /// The opened egg, remembered between EggHandle and the delayed removal.
    /// </summary>
    private EggInfo? m_removeEggInfo;
    /// <summary>
    /// The message with the hatchling, kept until the animation can show it.
    /// </summary>
    private GetCardsSC? m_currGetCardInfo;
    private SceneObject m_finishEffect = null!;

    /// <summary>The last action that was sent.</summary>
    public enum EggActionType
    {
        SELECT_SEX = 1,
        CHANGE_NAME = 2,
        ADD_CONTENT = 3,
        GET_HATCH = 4,
        OPEN_EGG = 5,
    }

    /// <summary>The eggs, and the places that are still free.</summary>
    private int CellCount => Math.Max(m_eggInfoSlotList.Count, Capacity);

    private static int Capacity => JxAppManager.v_Instance.GetMaxContent(UpperLimitType.Hatch);

    public static void Create() =>
        JxUIWindowMgr.CreateWindow(JxWindowID.E_WINDOW_ID_HATCH_COMPUTER, "HatchComputerPanel");

    public bool IsHaveFinishHatchEgg() => m_remainItemList.Exists(item => item.IsTimeOut());

    public JxHatchRemainTimeItem? GetRemainItem(EggInfo? eggInfo) =>
        m_remainItemList.Find(item => item.m_eggInfo == eggInfo);

    /// <summary>
    /// Null selects nothing and shows the empty state. Passing m_currEggInfo again redraws
    /// everything after a change to the egg.
    /// </summary>
    public void ClickHatchSlotHandle(EggInfo? eggInfo)
    {
        m_currEggInfo = eggInfo;
        m_eggInfoSlotList.ForEach(entry => entry.isCheck = entry == eggInfo);
        m_endlessView.Redraw(CellCount);
        ShowCapacity(Capacity);
        m_nullState.SetActive(eggInfo == null);
        m_eggButtons.IsActive = m_modifyBtn.IsActive = m_eggMode.Object.IsActive = m_eggTouch.Enabled = eggInfo != null;
        // Only an egg that permits the choice and still has gender 0 offers the button; once a sex
        // is set it disappears.
        m_selectSexBtn.SetActive(eggInfo?.egg is { selectGender: true, gender: 0 });
        TalentSheet.ShowSex(m_sexSprite, eggInfo?.egg.gender ?? 0);
        // Runs before the return for null, so that an empty selection also resets the timeout
        // state and the two buttons.
        ShowRemainTime();
        if (eggInfo == null)
        {
            SetNullState();
            return;
        }
        m_nameLabel.Text = eggInfo.egg.name ?? "";
        m_eggMode.Show(eggInfo.egg.quality, EggModel.Idle);
    }

    protected override void OnCreate()
    {
        m_endlessView = new(m_eggSlotNode, columns: 5, rows: 4, cellWidth: 112, cellHeight: 116, OnItemUpdate);
        m_sortBtn.Items = [Localization.Get("RARE_NONE"), Localization.Get("COMPLETENESS")];
        // Set before the handler is attached, so this assignment does not start a sort.
        m_sortBtn.Index = 0;
        m_sortBtn.Changed = _ => (m_sortBtn.Index == 0 ? (Action)SortQualityList : SortComletenessList)();
        m_finishEffect = ResourceMgr.CreateEffectByAb(m_effectRoot, Vector3.Zero, "110008");
        m_finishEffect.SetActive(false);
        SetQuickHatchBtn(false);
        this.WhileAlive.AddReplies(NetWorkHandle).Add<EggInfo>(JxMacro.E_HATCH_RED_POINT, _ => ShowRemainTime());
        // Comes after the subscription, so that the reply finds its handler.
        GetHatchEggSlotData();
    }

    private static void GetHatchEggSlotData() =>
        HttpMgr.HttpCmdWaitingRequest(ProtocolId.E_HATCH_GET_SLOT_DATA_252090, 0);

    private void SetNullState()
    {
        (m_nameLabel.Text, m_remainTimeLabel.Text) = (
            Localization.Get("NULL_STATE_HATCH_2"),
            Localization.Get("NULL_STATE_HATCH_3")
        );
        // The storage leads here before the main screen has a button for breeding.
        var hub = JxUIDataMgr.Instance;
        int level = hub.GetActivityOpenLvNum((int)GameSystem.Breeding);
        // An unfinished task is named first, even if the level is reached. After that the level
        // decides between the plain empty text and the one that names the level needed.
        _emptyText.Text =
            JxCityMainUICtrl.TaskBeforeBreeding() is { } task
                ? Localization.Format("INCUBATOR_BEFORE_TASK", level, task.questName)
            : hub.GetActivityOpenLv((int)GameSystem.Breeding) ? Localization.Get("INCUBATOR_EMPTY")
            : Localization.Format("INCUBATOR_TOO_EARLY", level);
    }

    private void ShowRemainTime()
    {
        var selected = GetRemainItem(m_currEggInfo);
        // With no selection no countdown matches, and all of them stop showing their time.
        m_remainItemList.ForEach(item => item.m_isShowTime = item == selected);
        selected?.TimeOutRemainTime();
        SetQuickHatchBtn(selected?.IsTimeOut() == true);
    }

    /// <summary>Of the two buttons, the one that would only explain is grey.</summary>
    private void SetQuickHatchBtn(bool isTimeOut)
    {
        m_timeOutState.IsActive = m_quickHatchBtn.Grey = m_isTimeOut = isTimeOut;
        m_openEggBtn.Grey = !isTimeOut;
    }

    private SceneObject OnItemUpdate(SceneObject row, int index)
    {
        // Places beyond the eggs are drawn as empty storage. With 3 eggs and a capacity of 10,
        // indexes 0 to 2 are eggs and 3 to 9 are empty; eggs above the capacity still get cells.
        if (index >= m_eggInfoSlotList.Count)
            return ResourceMgr.CreateUiPrefab("EmptyStorageCell")!.AttachTo(row);
        var (cell, egg) = (m_eggSlotItem.ShowCopy(row, $"Egg{index}"), m_eggInfoSlotList[index]);
        cell.Require<JxHatchItemSlot>().Create(egg, this);
        cell.OnClick(() => ClickHatchSlotHandle(egg));
        return cell;
    }

    /// <summary>
    /// The minus sign puts the highest quality first, as Sort orders upwards.
    /// </summary>
    private void SortQualityList() => Sort(entry => -entry.egg.quality);

    /// <summary>
    /// The least remaining time comes first; an egg without a countdown counts as 0.
    /// </summary>
    private void SortComletenessList() => Sort(entry => GetRemainItem(entry)?.GetRemainTime() ?? 0);

    private void Sort(Func<EggInfo, float> keyOf)
    {
        // OrderBy is stable, so eggs with equal keys keep their previous order.
        m_eggInfoSlotList = [.. m_eggInfoSlotList.OrderBy(keyOf)];
        m_endlessView.Show(CellCount);
    }

    /// <summary>
    /// Takes the capacity as an argument because the message about limits brings its own number,
    /// while a selection uses Capacity.
    /// </summary>
    private void ShowCapacity(int capacity) =>
        m_packNumLabel.Text = Localization.Format("EGG_PACK_NUM", $"{m_eggInfoSlotList.Count}/{capacity}");

    private void NetWorkHandle(RspMsgCntx msg)
    {
        switch (msg.msgType)
        {
            // Any other list of creatures is only an update, and must not take the hatchling's place.
            case ProtocolId.E_GET_CHARACTER_LIST_1401 when msg.Accept(out GetCardsSC creatures) && creatures.isAdd:
                m_currGetCardInfo = creatures;
                break;
            case ProtocolId.E_COMPUTER_GO_ONLINE7010 when msg.Accept(out BagMaxContent limits):
                ShowCapacity(limits.hatchContent);
                m_endlessView.Redraw(CellCount);
                break;
            case ProtocolId.E_HATCH_GET_SLOT_DATA_252090 when msg.Accept(out IncubateInfoSC list):
                if (m_isFirstGetData)
                    LoadEggSlotData(list.eggs);
                else
                    EggHandleType(list);
                break;
            // Only accepted here. The changed egg is read from the slot list, not from this reply.
            case ProtocolId.E_HATCH_EGG_HANDLE_252092:
                msg.Accept();
                break;
        }
    }

    private void LoadEggSlotData(List<Egg> eggs)
    {
        (m_isFirstGetData, m_eggInfoSlotList) = (false, eggs.ConvertAll(egg => new EggInfo(egg)));
        // Runs for the first list only; a second pass would add another set of countdowns.
        foreach (var entry in m_eggInfoSlotList)
        {
            var countdown = m_remainItem.ShowCopy(m_remainItemNode, $"{entry.egg.id}").Require<JxHatchRemainTimeItem>();
            countdown.Show(entry);
            m_remainItemList.Add(countdown);
        }
        SortQualityList();
        // Follows the sort, so the window opens on the egg of highest quality, or in the empty
        // state if there are none.
        ClickHatchSlotHandle(m_eggInfoSlotList.FirstOrDefault());
    }

    /// <summary>The first egg of a later list is the one that the last action changed.</summary>
    private void EggHandleType(IncubateInfoSC list)
    {
        if (list.eggs is [var changed, ..])
            EggHandle(changed, m_eggTypeHandle);
    }

    private void EggHandle(Egg egg, EggActionType action)
    {
        // An egg that the window does not hold is ignored.
        if (m_eggInfoSlotList.Find(entry => entry.egg.id == egg.id) is not { } entry)
            return;
        // Keeps the entry and changes its content, so the countdown and the selection still refer
        // to it.
        entry.egg = egg;
        // Ends the countdown before the refresh below reads it.
        if (action == EggActionType.GET_HATCH)
            GetRemainItem(entry)?.QuickFinish();
        if (action != EggActionType.OPEN_EGG)
        {
            ClickHatchSlotHandle(m_currEggInfo);
            return;
        }
        m_eggMode.PlayEggModeAnimation(EggModel.Shake);
        // The countdown goes at once, so the egg no longer counts as finished in
        // IsHaveFinishHatchEgg. The entry stays in the list while the animation plays.
        RemoveRemainItem(m_removeEggInfo = entry);
        // Covers the whole sequence: the burst starts at 1 s, the young appears at 1.3 s, and the
        // egg is removed at 2.5 s.
        JxLockScreenWindow.Create(ShakeSeconds + BurstSeconds);
        CallLater(DelayPlayEffect, ShakeSeconds);
    }

    private void RemoveRemainItem(EggInfo eggInfo)
    {
        if (GetRemainItem(eggInfo) is { } countdown && m_remainItemList.Remove(countdown))
            countdown.Object.Destroy();
    }

    private void DelayPlayEffect()
    {
        m_finishEffect.SetActive(true);
        // Both delays count from the start of the burst, so the young is visible for about 1.2 s
        // before the cleanup.
        CallLater(ShowYoung, FlashSeconds);
        CallLater(DelayRemoveEggModeData, BurstSeconds);
    }

    private void ShowYoung()
    {
        // If the hatchling's message has not arrived by now, the egg simply stays in view.
        if (m_currGetCardInfo?.cards is not [var hatchling, ..])
            return;
        m_eggMode.Object.IsActive = m_timeOutState.IsActive = m_eggButtons.IsActive = false;
        GrowthViews.ShowModel(m_youngRoot, hatchling.cardId, enScaleUI.scalePetAttribute);
    }

    private void DelayRemoveEggModeData()
    {
        m_finishEffect.SetActive(false);
        m_youngRoot.DestroyChildren();
        m_eggInfoSlotList.Remove(m_removeEggInfo!);
        // Selects the next egg in sort order, which also brings back the model and buttons that
        // ShowYoung hid, or shows the empty state after the last egg.
        ClickHatchSlotHandle(m_eggInfoSlotList.FirstOrDefault());
        if (m_currGetCardInfo?.cards is [var hatchling, ..])
            JxPetShow.Create(hatchling, PetPanelType.PetShowPanel, false, true);
        // Cleared so that the next opening cannot show this hatchling again.
        m_currGetCardInfo = null;
    }
}
