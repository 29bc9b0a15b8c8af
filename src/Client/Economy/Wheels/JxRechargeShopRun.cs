/*
 * Shows the tiers of the rebate wheel, spins its light and reports each finished spin. Opening the
 * window or receiving a reply redraws the rows from JxRechargeShopDataMgr; the chosen row calls
 * back SetWlanUI, which fills the slots and keeps the tier. A spin goes from OnClickYesBtn to
 * GoWheel, which fixes the number of steps, then through ElfCenterRuning to ElfCenterRuning1,
 * which sends the report. _isSpinning holds from GoWheel until just before that report. A separate
 * routine counts down the time left and closes the window at zero.
 */
namespace Fernreach.Client.Economy.Wheels;

/// <summary>The rebate wheel. A light runs round twelve slots and stops on the one that the server has drawn beforehand.</summary>
public class JxRechargeShopRun : JxUIWindow
{
    private const int Slots = 12;
    private const int Pictures = 4;
    /// <summary>
    /// Must stay a multiple of Slots. The first spin starts on slot 1 and takes 48 + getIndex - 1
    /// steps, so for slot 5 it takes 52: four whole rounds and four slots more.
    /// </summary>
    private const int FirstSpinSteps = 48;
    private const int LaterSpinSteps = 40;
    /// <summary>
    /// Each of the last 16 steps adds 0.025 s to the wait, which so grows from 0.05 to 0.45 s. For
    /// slots 1 to 12 the shortest spin has 30 steps, from slot 7 to slot 1, so the slowing always
    /// fits.
    /// </summary>
    private const int SlowingSteps = 16;
    private const float StepSeconds = 0.05f;
    private const float Slowdown = 0.025f;
    /// <summary>
    /// Only an upper bound: ElfCenterRuning1 lifts the lock after the spin, and OnDisable does so
    /// if the window goes first.
    /// </summary>
    private const float LongestLock = 999;
    private const float FlashSeconds = 2;
    private const float OpeningDelay = 0.01f;

    /// <summary>The light of each slot.</summary>
    [Bound]
    public List<SceneObject> m_Obj = [];

    [Bound]
    public List<Label> m_Label = [];

    [Bound]
    public List<Sprite> m_iconIndex = [];

    [Bound]
    public Label m_remainTimeLabel = null!;

    [Bound]
    public SceneObject m_rechargeItem = null!;

    [Bound]
    public Grid m_rechargeItemNode = null!;

    [Bound]
    public SceneObject m_nullState = null!;

    [Bound]
    public SceneObject m_rechargeBtn = null!;

    [Bound]
    public Sprite m_spinBtn = null!;

    [Bound]
    public Label m_explainLabel = null!;

    [Bound]
    public Label m_lotteryNumLb = null!;

    /// <summary>
    /// The tier whose ratios fill the slots. GoWheel takes the winning slot from it and the report
    /// sends its recharge, so it must not change during a spin.
    /// </summary>
    private RebatingRotaryItem m_rechargeInfo = new();

    /// <summary>A spin takes these two less one steps; the second makes it end on its slot.</summary>
    private int m_maxwheelNum = FirstSpinSteps,
        m_findNum;
    private int m_wheelNum;
    private float m_wheelSpeed;

    /// <summary>The lit slot, from 1.</summary>
    private int m_nowNum = 1;

    /// <summary>The wheel has been spun in this window.</summary>
    private bool m_firstRecharge;
    private bool _isSpinning;

    /// <summary>Rests while the wheel turns: a press that waited for its end would close the window over the prize.</summary>
    [Bound]
    private Button _back = null!;

    private static JxRechargeShopDataMgr Data => JxRechargeShopDataMgr.GetInstance();

    public static void Create(List<RebatingRotaryItem>? rebates) =>
        JxUIWindowMgr
            .CreateWindow(JxWindowID.E_WINDOW_ID_RECHARGE_TURNPLATE)
            ?.Require<JxRechargeShopRun>()
            .SetRechargeItem(rebates ?? []);

    public void SetWlanUI(RebatingRotaryItem tier)
    {
        m_rechargeInfo = tier;
        // Indexes count from 1. A repeated index keeps its first ratio, and one outside 1 to 12 is
        // dropped because it would miss the lists of labels and icons. A slot that no ratio names
        // keeps its former content.
        foreach (
            var ratio in tier.ratios.DistinctBy(ratio => ratio.index).Where(ratio => ratio.index is >= 1 and <= Slots)
        )
            ShowSlot(ratio.index - 1, ratio);
    }

    protected override void OnEnable()
    {
        this.WhileEnabled.AddReplies(OnRechargeShopResp);
        CallLater(DelaySetRechargeItem, OpeningDelay);
        CallLater(DelayHideCurrency, OpeningDelay);
        // CountDownRemainTime leaves 0 here when the time is up, so a later opening starts no
        // countdown until new data has come.
        if (Data.m_remainTime > 0)
            StartRoutine(CountDownRemainTime);
    }

    protected override void OnStart() => m_rechargeBtn.OnClick(RechargeListen);

    /// <summary>A spin that is cut short has not been reported, so the player still has it.</summary>
    protected override void OnDisable()
    {
        if (_isSpinning)
            JxLockScreenWindow.Hide();
        _isSpinning = false;
        _back.Interactable = true;
    }

    private static string SetRemainLabel(float seconds) =>
        Localization.Get("ACTIVITY_LEFT_TIME") + " " + Countdown.InDays("ACTIVITY_TITLE_321", seconds);

    private static void RechargeListen() => JxUISystem.Instance.ShowUI("JxShop");

    private void DelayHideCurrency() => Messenger.Broadcast(JxMacro.CST_HIDE_CURRENCY_PANEL, true);

    private void DelaySetRechargeItem() => this.KeepPlaces(() => SetRechargeItem(Data.m_rechargeList));

    private void SetLotteryNum() => m_lotteryNumLb.Text = $"{Data.m_rechargeList.Sum(tier => tier.num)}";

    /// <summary>Lists the spins that were earned. The chosen one stays so while it is there.</summary>
    private void SetRechargeItem(List<RebatingRotaryItem> list)
    {
        // Tiers are matched by their payment, because a reply can bring new objects for the same
        // tier. An empty list gives null, and m_rechargeInfo then stays as it was.
        var chosen = list.Find(tier => tier.recharge == m_rechargeInfo.recharge) ?? list.FirstOrDefault();
        SetLotteryNum();
        m_explainLabel.Text = Data.m_explain;
        m_rechargeItemNode.Object.DestroyChildren();
        m_nullState.SetActive(list.Count == 0);
        // A press still says how a spin is earned.
        m_spinBtn.Grey = list.Count == 0;
        if (list.Count == 0)
            SetNullRechargeTimes();
        foreach (var tier in list)
        {
            var row = m_rechargeItemNode.AddCopy<JxRechargeShopItem>(m_rechargeItem);
            // Must be set before the click below, which reaches SetWlanUI only through this
            // reference.
            row.m_rechargeShop = this;
            row.Show(tier);
            if (tier == chosen)
                row.OnClick();
        }
        m_rechargeItemNode.Arrange();
    }

    private void SetNullRechargeTimes()
    {
        // Here the position in the list decides the slot, not ratio.index. Ratios after the
        // twelfth are left out.
        foreach (var (place, ratio) in Data.m_firstRatioList.Take(Slots).Index())
            ShowSlot(place, ratio);
    }

    private void ShowSlot(int place, RatioInfo ratio)
    {
        // The rate is a factor, so 1.15 shows as 15. Rounding matters: as a float, (1.15 - 1) *
        // 100 comes out just under 15, and the cast alone would give 14.
        m_Label[place].Text = Localization.Format("REBATE_SHARE", (int)MathF.Round((ratio.rate - 1) * 100));
        m_iconIndex[place].SpriteName =
            $"rechargeItem{(ratio.iconIndex is >= 1 and <= Pictures ? ratio.iconIndex : 1)}";
    }

    private void OnClickYesBtn()
    {
        if (Data.m_rechargeList.Count == 0)
            JxPopupWindow.ShowText("NULL_STATE_RECHARGE");
        else
            GoWheel(m_rechargeInfo);
    }

    private void GoWheel(RebatingRotaryItem tier)
    {
        // Later spins have a base of three rounds and four slots, of which one step is never taken.
        int ahead = tier.getIndex - m_nowNum - (LaterSpinSteps - 1) % Slots;
        // Both later cases end on getIndex and differ by one round. From slot 5 to 2 the sum is
        // 10, so m_findNum is -6 and the spin takes 33 steps; from slot 10 to 3 the sum is 16, so
        // it is -10 + 12 = 2 and the spin takes 41.
        m_findNum =
            !m_firstRecharge ? tier.getIndex
            : m_nowNum + tier.getIndex + 3 < Slots ? ahead
            : ahead + Slots;
        // Like the choice above, this reads m_firstRecharge before the next statement sets it.
        m_maxwheelNum = m_firstRecharge ? LaterSpinSteps : FirstSpinSteps;
        (m_wheelNum, m_wheelSpeed, m_firstRecharge, _isSpinning) = (0, StepSeconds, true, true);
        _back.Interactable = false;
        JxSoundMgr.PlayUiSeByAb(UISoundEffectType.E_RB_lUCKWHEEL_GO);
        JxLockScreenWindow.Create(LongestLock);
        // Two routines at once would both advance m_nowNum and m_wheelNum, and the light would
        // miss its slot.
        StopRoutine(ElfCenterRuning);
        StartRoutine(ElfCenterRuning);
    }

    private IEnumerator ElfCenterRuning()
    {
        int steps = m_maxwheelNum + m_findNum - 1;
        while (m_wheelNum < steps)
        {
            m_Obj[m_nowNum - 1].SetActive(false);
            // Slot 12 gives 12 % 12 + 1 = 1, which closes the circle.
            m_nowNum = m_nowNum % Slots + 1;
            m_Obj[m_nowNum - 1].SetActive(true);
            if (++m_wheelNum > steps - SlowingSteps)
                m_wheelSpeed += Slowdown;
            yield return Wait.Seconds(m_wheelSpeed);
        }
        JxGOKillSelf.Create(
            JxEffectProperty.CreateUiEffect(m_Obj[m_nowNum - 1], "Effects/UI/RB_Eff_UI_turntable01"),
            FlashSeconds
        );
        JxSoundMgr.PlayUiSeByAb(UISoundEffectType.E_RB_lUCKWHEEL_Get);
        StartRoutine(ElfCenterRuning1);
    }

    /// <summary>Reports the spin. The request blocks input by itself, so no lock can outlast a reply that never comes.</summary>
    private IEnumerator ElfCenterRuning1()
    {
        yield return Wait.Seconds(1);
        // Cleared before the request, so that closing the window while the reply is awaited does
        // not hide the lock a second time.
        _isSpinning = false;
        _back.Interactable = true;
        JxLockScreenWindow.Hide();
        HttpMgr.HttpCmdWaitingRequest(
            ProtocolId.E_RECHARGE_RECHARGERANK_MSG_7157,
            new TurnRebatingRotaryTableCS { recharge = m_rechargeInfo.recharge }
        );
    }

    private void OnRechargeShopResp(RspMsgCntx msg)
    {
        switch (msg.msgType)
        {
            case ProtocolId.E_RECHARGE_RECHARGERANK_MSG_7157 when msg.Accept(out TurnRebatingRotaryTableSC reply):
                // New data replaces the list, the texts and the time left together. Without any
                // tiers only the list is emptied, so the explanation and the countdown go on and
                // m_firstRatioList fills the slots.
                if (reply.next is { items.Count: > 0 } next)
                    Data.SetRechargeData(next);
                else
                    Data.m_rechargeList = [];
                DelaySetRechargeItem();
                break;
            // A redraw during a spin could rewrite the slots and the chosen tier under the running
            // light. The reply to the spin redraws the rows anyway.
            case ProtocolId.E_RECHARGE_RECHARGERANK_MSG_7156 when msg.Ok && !_isSpinning:
                CallLater(DelaySetRechargeItem, OpeningDelay);
                break;
        }
    }

    private IEnumerator CountDownRemainTime()
    {
        yield return null;
        // Data is read anew on every frame, so a reply that brings a new time corrects the running
        // countdown. With 90 s stored at clock 100, clock 130 leaves 60.
        while (Data.m_remainTime - (Clock.RealTime - Data.m_lastTime) is > 0 and var left)
        {
            m_remainTimeLabel.Text = SetRemainLabel(left);
            yield return null;
        }
        (Data.m_lastTime, Data.m_remainTime) = (Clock.RealTime, 0);
        OnClickCloseBtn();
    }

    private void OnClickCloseBtn()
    {
        Messenger.Broadcast(JxMacro.CST_UPDATE_RECHARGERETURN_RED);
        CloseThisWindow();
    }
}
