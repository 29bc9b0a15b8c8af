namespace Fernreach.Client.Economy.Shops;

/// <summary>A shop whose offers the server renews by the clock, or early for a price.</summary>
public abstract class TimedShopPanel : JxUIWindow
{
    [Bound]
    public Grid m_grid = null!;

    [Bound]
    public ScrollView m_scrollView = null!;

    [Bound]
    public Sprite m_titleSprite = null!;

    [Bound]
    public Label m_refreshCountLabel = null!;

    [Bound]
    public Label m_refreshTimeLab = null!;

    /// <summary>Early renewals used today.</summary>
    private int m_vipUseNum;

    /// <summary>The seconds that the list had left at <see cref="m_lastTime"/>; null while nothing is counted.</summary>
    private int? m_remainTime;
    private float m_lastTime;
    private float _arrivedAt;

    /// <summary>The last request was sent because the time was up.</summary>
    private bool _hasRunOut;
    private StockedShopRow? _boughtRow;

    protected abstract TimedShopSetup Setup { get; }

    /// <summary>The row whose purchase was sent last.</summary>
    protected virtual StockedShopRow? BoughtRow => _boughtRow;

    private float? leftTime => m_remainTime - (Clock.RealTime - m_lastTime);
    private int m_remainNum => EarlyRenewals.Left(Setup.Terms.Allowance, m_vipUseNum);

    public static void BuyVipJumpShop() => JxCurrencyController.ConfirmBuyCry();

    /// <summary>Sends the purchase of a row, which is marked as sold out when the server agrees.</summary>
    public void ConfirmBuyListen(StockedShopRow row, object request)
    {
        _boughtRow = row;
        HttpMgr.HttpCmdWaitingRequest(Setup.Purchase, request);
    }

    protected abstract void ReadList(RspMsgCntx msg);

    protected override void OnEnable()
    {
        m_titleSprite.SpriteName = Setup.TitleSprite;
        this.DrawFromStores(ShowRenewalsLeft);
        this.WhileEnabled.AddReplies(NetworkProc);
        ShowCurrency(true);
    }

    protected override void OnDisable() => ShowCurrency(false);

    /// <summary>Shows the time left. When there is none, it asks for new offers, once.</summary>
    protected void CountDown(Action expired)
    {
        if (leftTime is not { } left)
            return;
        m_refreshTimeLab.Text = $"{Localization.Get("TASK_TASK_TIME_TEXT")} {Countdown.Format((int)left)}";
        if (left > 0)
            return;
        (m_remainTime, _hasRunOut) = (null, true);
        expired();
    }

    protected void ShowTerms(int renewalsUsed, int secondsLeft)
    {
        m_vipUseNum = renewalsUsed;
        // A list without time is asked for again once. Asking each time would never end, and the VIP shop would pay for it.
        (m_remainTime, m_lastTime) = (secondsLeft < 1 && _hasRunOut ? null : secondsLeft, _arrivedAt);
        _hasRunOut &= secondsLeft < 1;
    }

    protected void OfferRenewal(Callback renew)
    {
        float shownSince = _arrivedAt;
        EarlyRenewals.Offer(
            Setup.Kind,
            Setup.Terms.Allowance,
            Setup.Terms.RenewalPrice,
            () => _arrivedAt == shownSince ? m_vipUseNum : null,
            Setup.PriceKey,
            renew
        );
    }

    private void ShowCurrency(bool isShown)
    {
        if (Setup.CurrencyEvent is { } currency)
            Messenger.Broadcast(currency, isShown);
    }

    private void ShowRenewalsLeft() =>
        m_refreshCountLabel.Text = Localization.Format("REFRESH_NUM", Math.Max(0, m_remainNum));

    private void CleanData() => m_grid.Object.DestroyChildren();

    private void NetworkProc(RspMsgCntx msg)
    {
        if (msg.msgType == Setup.List && msg.Accept())
        {
            _arrivedAt = msg.ArrivedAt;
            this.KeepPlaces(() =>
            {
                CleanData();
                ReadList(msg);
                m_grid.Arrange();
                m_scrollView.ResetPosition();
            });
        }
        else if (msg.msgType == Setup.Renewal)
            msg.Accept();
        else if (msg.msgType == Setup.Purchase && msg.Accept())
        {
            BoughtRow.OrNull()?.MarkSoldOut();
            Messenger.Broadcast(JxMacro.CST_UPDATE_HAVE_NUM);
        }
    }
}
