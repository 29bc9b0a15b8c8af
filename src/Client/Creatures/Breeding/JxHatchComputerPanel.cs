namespace Fernreach.Client.Creatures.Breeding;

/// <summary>The egg incubator.</summary>
public sealed partial class JxHatchComputerPanel : JxUIWindow
{
    private const float ShakeSeconds = 1;
    private const float BurstSeconds = 1.5f;

    [Bound]
    private Label m_packNumLabel = null!,
        m_nameLabel = null!,
        m_remainTimeLabel = null!;

    [Bound]
    private SceneObject m_eggSlotNode = null!,
        m_eggSlotItem = null!,
        m_selectSexBtn = null!,
        m_modifyBtn = null!,
        m_timeOutState = null!,
        m_nullState = null!,
        m_eggButtons = null!,
        m_effectRoot = null!;

    [Bound]
    private Sprite m_sexSprite = null!,
        m_quickHatchBtn = null!;

    [Bound]
    private EggModel m_eggMode = null!;

    [Bound]
    private DropDown m_sortBtn = null!;

    private CellGrid m_endlessView = null!;
    private List<EggInfo> m_eggInfoSlotList = [];
    private EggInfo? m_currEggInfo;
    private bool m_isFirstGetData = true;
    private ActionType m_eggTypeHandle;
    private Card? _hatchling;
    private SceneObject m_finishEffect = null!;

    public static void Create() =>
        JxUIWindowMgr.CreateWindow(JxWindowID.E_WINDOW_ID_HATCH_COMPUTER, "HatchComputerPanel");

    public bool IsHaveFinishHatchEgg() => m_eggInfoSlotList.Exists(egg => egg.IsTimeOut());

    public void ClickHatchSlotHandle(EggInfo? eggInfo)
    {
        m_currEggInfo = eggInfo;
        m_endlessView.Redraw(m_eggInfoSlotList.Count);
        ShowCapacity(JxAppManager.v_Instance.GetMaxContent(UpperLimitType.Hatch));
        m_nullState.SetActive(eggInfo == null);
        m_eggButtons.IsActive = m_modifyBtn.IsActive = m_eggMode.Object.IsActive = eggInfo != null;
        m_selectSexBtn.SetActive(eggInfo?.egg is { selectGender: true, gender: 0 });
        TalentSheet.ShowSex(m_sexSprite, eggInfo?.egg.gender ?? 0);
        m_nameLabel.Text = eggInfo?.egg.name ?? Localization.Get("NULL_STATE_HATCH_2");
        if (eggInfo != null)
            m_eggMode.Show(eggInfo.egg.quality, EggModel.Idle);
    }

    protected override void OnCreate()
    {
        m_endlessView = new(m_eggSlotNode, columns: 5, rows: 4, cellWidth: 112, cellHeight: 116, OnItemUpdate);
        m_sortBtn.Items = [Localization.Get("RARE_NONE"), Localization.Get("COMPLETENESS")];
        m_sortBtn.Index = 0;
        m_sortBtn.Changed = _ => Sort();
        m_finishEffect = ResourceMgr.CreateEffectByAb(m_effectRoot, Vector3.Zero, "110008");
        m_finishEffect.SetActive(false);
        this.WhileAlive.AddReplies(NetWorkHandle);
        HttpMgr.HttpCmdWaitingRequest(ProtocolId.E_HATCH_GET_SLOT_DATA_252090, 0);
    }

    protected override void OnUpdate()
    {
        bool isReady = m_currEggInfo?.IsTimeOut() == true;
        m_timeOutState.IsActive = m_quickHatchBtn.Grey = isReady;
        m_remainTimeLabel.Text = isReady ? "" : m_currEggInfo?.TimeLabel() ?? Localization.Get("NULL_STATE_HATCH_3");
    }

    private SceneObject OnItemUpdate(SceneObject row, int index)
    {
        var (cell, egg) = (m_eggSlotItem.ShowCopy(row, $"Egg{index}"), m_eggInfoSlotList[index]);
        cell.Require<JxHatchItemSlot>().Create(egg, egg == m_currEggInfo);
        cell.OnClick(() => ClickHatchSlotHandle(egg));
        return cell;
    }

    private void Sort()
    {
        m_eggInfoSlotList =
        [
            .. m_eggInfoSlotList.OrderBy(egg => m_sortBtn.Index == 0 ? -egg.egg.quality : egg.GetRemainTime()),
        ];
        m_endlessView.Show(m_eggInfoSlotList.Count);
    }

    private void ShowCapacity(int capacity) =>
        m_packNumLabel.Text = Localization.Format("EGG_PACK_NUM", $"{m_eggInfoSlotList.Count}/{capacity}");

    private void NetWorkHandle(RspMsgCntx msg)
    {
        switch (msg.msgType)
        {
            // Any other list of creatures is only an update, and must not take the hatchling's place.
            case ProtocolId.E_GET_CHARACTER_LIST_1401 when msg.Accept(out GetCardsSC creatures) && creatures.isAdd:
                _hatchling = creatures.cards.FirstOrDefault();
                break;
            case ProtocolId.E_COMPUTER_GO_ONLINE7010 when msg.Accept(out BagMaxContent limits):
                ShowCapacity(limits.hatchContent);
                break;
            case ProtocolId.E_HATCH_GET_SLOT_DATA_252090 when msg.Accept(out IncubateInfoSC list):
                if (m_isFirstGetData)
                    LoadEggSlotData(list.eggs);
                else if (list.eggs is [var changed, ..])
                    EggHandle(changed);
                break;
            case ProtocolId.E_HATCH_EGG_HANDLE_252092:
                msg.Accept();
                break;
        }
    }

    private void LoadEggSlotData(List<Egg> eggs)
    {
        (m_isFirstGetData, m_eggInfoSlotList) = (false, eggs.ConvertAll(egg => new EggInfo(egg)));
        Sort();
        ClickHatchSlotHandle(m_eggInfoSlotList.FirstOrDefault());
    }

    private void EggHandle(Egg egg)
    {
        if (m_eggInfoSlotList.Find(entry => entry.egg.id == egg.id) is not { } entry)
            return;
        entry.egg = egg;
        if (m_eggTypeHandle != ActionType.OPEN_EGG)
        {
            ClickHatchSlotHandle(m_currEggInfo);
            return;
        }
        m_eggMode.PlayEggModeAnimation(EggModel.Shake);
        JxLockScreenWindow.Create(ShakeSeconds + BurstSeconds);
        CallLater(() => m_finishEffect.SetActive(true), ShakeSeconds);
        CallLater(() => DelayRemoveEggModeData(entry), ShakeSeconds + BurstSeconds);
    }

    private void DelayRemoveEggModeData(EggInfo opened)
    {
        m_finishEffect.SetActive(false);
        if (_hatchling != null)
            JxPetShow.Create(_hatchling, PetPanelType.PetShowPanel, false, true);
        _hatchling = null;
        m_eggInfoSlotList.Remove(opened);
        ClickHatchSlotHandle(m_eggInfoSlotList.FirstOrDefault());
    }
}
