/*
 * Shows what the next purchase costs and brings, and sends it on confirmation. Both _Create
 * methods go through Open, which builds the window, stores the callback and calls Show; Show picks
 * the texts and pictures by type and starts the opening animation. Gold is requested by the window
 * itself, while action points and fatigue are requested by the callback that the opener passes.
 * Closing shrinks the frame first and destroys the window afterwards.
 */
namespace Fernreach.Client.Economy.Wallet;

/// <summary>Exchanges crystals for gold, action points or fatigue. It stays open for further purchases.</summary>
public class JxBuyGoldWindow : WinPopupBase
{
    /// <summary>
    /// The scales are factors of the full size and the speeds are changes of scale per second.
    /// Opening takes about 0.85 / 8 + 0.05 / 1 = 0.16 seconds, closing from full size 1 / 10 = 0.1.
    /// </summary>
    private const float FirstScale = 0.2f;
    private const float Overshoot = 1.05f;
    private const float GrowSpeed = 8;
    private const float SettleSpeed = 1;
    private const float ShrinkSpeed = 10;

    [Bound]
    public Label Num = null!;

    [Bound]
    public Label m_DiamondNum = null!;

    [Bound]
    public Label m_ItemNum = null!;

    [Bound]
    public Label m_Title = null!;

    [Bound]
    public Picture m_ExchangeType = null!;

    [Bound]
    public JxUIItemBaseSlot m_costSlot = null!;

    [Bound]
    public JxUIItemBaseSlot m_itemSlot = null!;

    [Bound]
    public SceneObject m_Frame = null!;

    [Bound]
    private HitBox _confirm = null!;

    private BuyType m_Type;
    private Callback? m_confirmCallback;

    /// <summary>
    /// The order matters: Show adds 1 to the value to get the number of the background picture, so
    /// Glod loads 1, Power 2 and Tired 3.
    /// </summary>
    public enum BuyType
    {
        Glod,
        Power,
        Tired,
    }

    private static JxVipLocalDataMgr Vip => JxVipLocalDataMgr.GetInstance();

    private static int GoldBought => JxCharacterRecoverData.GetInstance().m_useBuyGoldTimes;

    /// <summary>
    /// The allowance of the player's VIP level less today's purchases. It can fall below zero, so
    /// ShowNumbers clamps it for display.
    /// </summary>
    private static int GoldPurchasesLeft =>
        Vip.RefreshNum(Vip.VipPrivilegeId(JxPlayer.sharedInstance.GetVipLv()), VipTypePermission.E_RB_BUYGOLD)
        - GoldBought;

    public static void _Create() => Open("BuyGoldWindow_UI_Root", BuyType.Glod, null);

    public static void _Create(BuyType type, Callback? callBack) => Open("BuyGoldWindow_UIRoot", type, callBack);

    /// <summary>Despite its name, true while gold can still be bought today.</summary>
    public static bool CanNotBuyGold() => GoldPurchasesLeft > 0;

    public void Show(BuyType type)
    {
        // Set before ShowNumbers is registered, as that method chooses its figures by the type.
        m_Type = type;
        this.DrawFromStores(ShowNumbers);
        var (title, item) = type switch
        {
            BuyType.Glod => ("GlodExchange", ItemId.E_GOLD),
            BuyType.Power => ("PowerExchange", ItemId.E_AP),
            _ => ("TiredExchange", ItemId.E_TIRED),
        };
        m_Title.Text = Localization.Get(title);
        m_costSlot.Create((int)ItemId.E_CRYSTAL);
        m_itemSlot.Create((int)item);
        m_ExchangeType.Texture = JxFileUtils.CreateTextureFromFile($"NG_Shop_Bg_{(int)type + 1}.png");
        // Ends an animation that is still running; otherwise two routines would write the scale of
        // the frame against each other.
        StopAllRoutines();
        StartRoutine(Appear);
    }

    protected override void OnEnable() => this.WhileEnabled.AddReplies(NetworkProc);

    private static void Open(string template, BuyType type, Callback? callBack)
    {
        // Without the prefab or its component nothing is announced, and the callback is dropped.
        if (ResourceMgr.CreateUiPrefab(template)?.Get<JxBuyGoldWindow>() is not { } window)
            return;
        window.m_confirmCallback = callBack;
        Messenger.Broadcast(JxMacro.CST_UIWINDOW_CREATE);
        window.Show(type);
    }

    private void ShowNumbers()
    {
        var (power, tired) = (JxCurrencyController.m_actionPowerCntx, JxCurrencyController.m_tiredCntx);
        // Gold is priced by the number of the coming purchase, hence the 1 added: after 3
        // purchases the cost and yield of the 4th are shown. The other two types carry ready
        // figures in their contexts.
        var (cost, amount, left) = m_Type switch
        {
            BuyType.Glod => (
                Vip.GetCostCryStalCount(GoldBought + 1),
                Vip.GetBuyGoldNum(GoldBought + 1),
                GoldPurchasesLeft
            ),
            BuyType.Power => (power.m_needCrystal, power.m_sellingApAmount, power.m_leftBuyTime),
            _ => (tired.v_needCrystal, tired.v_addCount, tired.v_remindBuyTimes),
        };
        string price = Amounts.Grouped(cost);
        // Each purchase is dearer than the last, which a slow double click has not read.
        if (m_DiamondNum.Text is { Length: > 0 } before && before != price)
            _confirm.Rest();
        (m_DiamondNum.Text, Num.Text) = (price, $"{Math.Max(left, 0)}");
        m_ItemNum.Text = JxCurrencyController.Shorten(amount);
    }

    /// <summary>
    /// Gold is either requested or, with no purchases left, answered with the VIP offer. The
    /// callback runs last in every case; for Power and Tired it is the only step that does
    /// anything.
    /// </summary>
    private void OnConfirm()
    {
        if (m_Type == BuyType.Glod && CanNotBuyGold())
            HttpMgr.HttpCmdWaitingRequest(ProtocolId.E_BUY_GOLD_1224);
        else if (m_Type == BuyType.Glod)
            ShowBuyVip();
        m_confirmCallback?.Invoke();
    }

    private void ShowBuyVip()
    {
        OnClickClose();
        JxCurrencyController.OfferHigherVip("GOLD_BUY_RECHARGE_TIP");
    }

    private void OnClickClose()
    {
        StopAllRoutines();
        StartRoutine(Vanish);
    }

    private IEnumerator Appear()
    {
        m_Frame.LocalScale = new(FirstScale, FirstScale, 1);
        yield return ScaleTo(Overshoot, GrowSpeed);
        yield return ScaleTo(1, SettleSpeed);
    }

    private IEnumerator Vanish()
    {
        yield return ScaleTo(0, ShrinkSpeed);
        Object.Destroy();
    }

    /// <summary>
    /// Ends on an exact comparison, which works because MoveTowards stops at the target instead of
    /// passing it. At 0.02 seconds a frame and speed 8, the scale goes from 0.2 by steps of 0.16 to
    /// 1.0, then to 1.05. Unscaled time keeps it moving while the game's time is slowed or stopped.
    /// </summary>
    private IEnumerator ScaleTo(float target, float speed)
    {
        while (m_Frame.LocalScale.X != target)
        {
            yield return null;
            float scale = Maths.MoveTowards(m_Frame.LocalScale.X, target, speed * Clock.UnscaledDelta);
            m_Frame.LocalScale = new(scale, scale, 1);
        }
    }

    private void NetworkProc(RspMsgCntx msg)
    {
        // Updates the shared fatigue context, from which ShowNumbers takes the next price and the
        // purchases left.
        if (msg.msgType == ProtocolId.E_BUY_TIRED_INFO_9104 && msg.Accept(out BugFatigueSC bought))
            JxCurrencyController.m_tiredCntx.Set(bought);
    }
}
