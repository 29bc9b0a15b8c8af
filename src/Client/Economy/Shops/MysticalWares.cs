namespace Fernreach.Client.Economy.Shops;

/// <summary>What the mystical shop sells, and how long it stays.</summary>
public sealed class MysticalWares : Component
{
    [Bound]
    private Grid _grid = null!;

    [Bound]
    private ScrollView _scrollView = null!;

    [Bound]
    private Label _time = null!;

    /// <summary>The countdown and its caption.</summary>
    [Bound]
    private SceneObject _stay = null!;

    /// <summary>Stands in the place of the wares once the trader has gone.</summary>
    [Bound]
    private SceneObject _gone = null!;

    private static int SecondsLeft => JxMysticalShopData.GetInstance().SecondsLeft;

    public static void Open() => JxUIWindowMgr.CreateWindow(JxWindowID.E_WINDOW_ID_MYSTICALSHOP);

    protected override void OnCreate()
    {
        this.WhileAlive.AddReplies(NetworkProc);
        this.Follow(() => SecondsLeft, ShowTime);
        // A window that has been left open lists the next visit's wares too.
        this.Follow(() => SecondsLeft > 0, ShowVisit);
    }

    private void ShowTime(int seconds) => _time.Text = Countdown.Format(seconds);

    private void ShowVisit(bool isHere)
    {
        _gone.SetActive(!isHere);
        _stay.SetActive(isHere);
        if (isHere)
            HttpMgr.HttpCmdWaitingRequest(ProtocolId.E_MYSTICAL_SHOP_ITEMS_MSG_1222);
        else
            _grid.Object.DestroyChildren();
    }

    private void List(BlackShopSC shop)
    {
        _grid.Object.DestroyChildren();
        foreach (var offer in shop.itmes)
            ResourceMgr.CreateUiPrefab<JxMysticalItem>("MysticalItem", _grid.Object).SetInfo(offer, false);
        _grid.Arrange();
        _scrollView.ResetPosition();
    }

    private void NetworkProc(RspMsgCntx msg)
    {
        if (msg.msgType == ProtocolId.E_MYSTICAL_SHOP_ITEMS_MSG_1222 && msg.Accept(out BlackShopSC shop))
            this.KeepPlaces(() => List(shop));
        else if (msg.msgType == ProtocolId.E_MYSTICAL_SHOP_BUY_MSG_1223 && msg.Accept())
            Messenger.Broadcast(JxMacro.CST_UPDATE_HAVE_NUM);
    }
}
