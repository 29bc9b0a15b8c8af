namespace Fernreach.Client.Economy.Shops;

/// <summary>The week's gift packs, which are sold for money, on a strip that slides.</summary>
public class JxGiftBagMallMgr : JxUIWindow
{
    private const int SlidePerPack = 252;
    private const int PacksInView = 3;
    private const int Bought = 1;
    private const float SlideSeconds = 1 / 3f;

    /// <summary>This near to an end, the strip counts as being there.</summary>
    private const int Slack = 16;

    [Bound]
    public Label m_time = null!;

    [Bound]
    public Label m_des = null!;

    [Bound]
    public Button m_PreviousPage = null!;

    [Bound]
    public Button m_NextPage = null!;

    [Bound]
    public Grid m_Grid = null!;

    [Bound]
    public ScrollView m_view = null!;

    /// <summary>The cards by their pack's place in the sale, from 1.</summary>
    private readonly Dictionary<int, GiftPackCard> m_DicObjIcon1 = [];
    private GiftMallSC m_giftInfo = new();
    private Vector3 _home;

    /// <summary>A page button has set the strip sliding, and nobody has dragged it since.</summary>
    private bool m_Variable;

    /// <summary>When the sale ends, on the real clock.</summary>
    private float? _endsAt;

    private float Slid => _home.X - m_view.Object.LocalPosition.X;

    private int FullSlide => m_pagination * SlidePerPack;

    /// <summary>The strip stops once its last packs are in view, however far it is told to slide.</summary>
    private float End => MathF.Min(FullSlide, (m_pagination - PacksInView) * m_Grid.CellWidth);
    private int m_pagination => m_DicObjIcon1.Count;

    public static void Creat() => JxUIWindowMgr.CreateWindow(JxWindowID.E_WINDOW_OD_GIFTBAG_MALL, "JxGiftBagMall");

    protected override void OnCreate()
    {
        _home = m_view.Object.LocalPosition;
        m_view.DragStarted += OnDragSlotsFin1;
        HttpMgr.HttpCmdWaitingRequest(ProtocolId.E_GIFTBAG_MALL_7167);
    }

    protected override void OnEnable() => this.WhileEnabled.AddReplies(OnMysticgGiftResp);

    protected override void OnUpdate()
    {
        (m_PreviousPage.Interactable, m_NextPage.Interactable) = (Slid > Slack, Slid < End - Slack);
        TimeGo();
    }

    private static void OnBuyBtn(GiftMallAwardItem pack) =>
        JxSdkMgr.GetOrderId(pack.goodsId, pack.goodsPrice, pack.goodsName, false);

    private void TimeGo()
    {
        if (_endsAt - Clock.RealTime is not { } seconds)
            return;
        m_time.Text =
            seconds >= 1
                ? Countdown.InDays("SEVEN_LEAVE_TIME_TIP", seconds)
                : Localization.Format("ACTIVITY_TITLE_771", "00", "00", "00");
    }

    private void OnMysticgGiftResp(RspMsgCntx msg)
    {
        switch (msg.msgType)
        {
            case ProtocolId.E_GIFTBAG_MALL_7167 when msg.Ok:
                m_giftInfo = msg.Read<GiftMallSC>();
                _endsAt = msg.ArrivedAt + m_giftInfo.surplusTime / 1000f;
                SetLocalUI();
                SetWebUI();
                break;
            case ProtocolId.E_GIFTBAG_MALL_7167:
                JxPopupWindow.ShowText("SEVEN_DAYS_UN_OPEN");
                break;
            case ProtocolId.E_GET_CHARACTER_LIST_1401
                when msg.Accept(out GetCardsSC gained) && gained is { isAdd: true, cards: [var card, ..] }:
                JxPetShow.Create(card, PetPanelType.None, false, false);
                break;
        }
    }

    private void SetLocalUI()
    {
        var info = m_giftInfo.giftMallInfo ?? new();
        m_des.Text = info.activityDesc;
        while (m_pagination < info.awards.Count)
            m_DicObjIcon1.Add(
                m_pagination + 1,
                ResourceMgr.CreateUiPrefab<GiftPackCard>("JxMysticgGiftSan", m_Grid.Object)
            );
        m_Grid.Arrange();
        m_PreviousPage.SetActive(m_pagination > PacksInView);
        m_NextPage.SetActive(m_pagination > PacksInView);
    }

    /// <summary>Refills the cards where they stand, so that a new week's marks never land on the old week's packs.</summary>
    private void SetWebUI()
    {
        foreach (var (card, pack) in m_DicObjIcon1.Values.Zip(m_giftInfo.giftMallInfo?.awards ?? []))
            card.Show(pack.goodsName, pack.bgPic, pack.dropItem, pack.goodsPrice, pack.isHave == Bought, () =>
                OnBuyBtn(pack)
            );
    }

    /// <summary>A drag takes over from a slide that is under way.</summary>
    private void OnDragSlotsFin1() => m_Variable = false;

    private void OnClickPreviouPage() => MoveExpSlider(0);

    private void OnClickNextPage() => MoveExpSlider(FullSlide);

    private void MoveExpSlider(float distance)
    {
        m_view.Stop();
        m_Variable = true;
        this.TweenValue(Slid, distance, SlideSeconds, slid =>
        {
            if (m_Variable)
                m_view.Panel.ScrollTo(new(_home.X - slid, _home.Y));
        });
    }

    private void OnCloseUIBtn()
    {
        JxCheckActivityPanelMgr.GetInstance().OpenNextActivityPanel();
        CloseThisWindow();
    }
}
