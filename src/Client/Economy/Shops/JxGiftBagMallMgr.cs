namespace Fernreach.Client.Economy.Shops;

/// <summary>The week's gift packs, which are sold for money, on a strip that slides.</summary>
public class JxGiftBagMallMgr : JxUIWindow
{
    private const int SlidePerPack = 252;
    private const int PacksInView = 3;
    private const float SlideSeconds = 1 / 3f;

    /// <summary>This near to an end, the strip counts as being there.</summary>
    private const int Slack = 8;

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

    private readonly List<GiftPackCard> _cards = [];
    private Vector3 _home;

    /// <summary>When the sale ends, on the real clock.</summary>
    private float? _endsAt;

    private float Slid => _home.X - m_view.Object.LocalPosition.X;

    private int FullSlide => _cards.Count * SlidePerPack;

    public static void Creat() => JxUIWindowMgr.CreateWindow(JxWindowID.E_WINDOW_OD_GIFTBAG_MALL, "JxGiftBagMall");

    protected override void OnCreate()
    {
        _home = m_view.Object.LocalPosition;
        HttpMgr.HttpCmdWaitingRequest(ProtocolId.E_GIFTBAG_MALL_7167);
    }

    protected override void OnEnable() => this.WhileEnabled.AddReplies(OnMysticgGiftResp);

    protected override void OnUpdate()
    {
        (m_PreviousPage.Interactable, m_NextPage.Interactable) = (Slid > Slack, Slid < FullSlide - Slack);
        if (_endsAt - Clock.RealTime is not { } seconds)
            return;
        var left = TimeSpan.FromSeconds((int)seconds);
        m_time.Text =
            left > TimeSpan.Zero
                ? Localization.Format("SEVEN_LEAVE_TIME_TIP", left.Days, left.Hours, left.Minutes, left.Seconds)
                : Localization.Format("ACTIVITY_TITLE_771", "00", "00", "00");
    }

    private void OnMysticgGiftResp(RspMsgCntx msg)
    {
        switch (msg.msgType)
        {
            case ProtocolId.E_GIFTBAG_MALL_7167 when msg.Ok:
                SetLocalUI(msg.Read<GiftMallSC>());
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

    /// <summary>A later reply refills the cards where they stand, so that a new week's marks never land on the old week's packs.</summary>
    private void SetLocalUI(GiftMallSC sale)
    {
        var info = sale.giftMallInfo ?? new();
        _endsAt = Clock.RealTime + sale.surplusTime / 1000f;
        m_des.Text = info.activityDesc;
        while (_cards.Count < info.awards.Count)
            _cards.Add(ResourceMgr.CreateUiPrefab<GiftPackCard>("JxMysticgGiftSan", m_Grid.Object));
        foreach (var (card, pack) in _cards.Zip(info.awards))
            card.Show(pack);
        m_Grid.Arrange();
        m_PreviousPage.SetActive(_cards.Count > PacksInView);
        m_NextPage.SetActive(_cards.Count > PacksInView);
    }

    private void OnClickPreviouPage() => MoveExpSlider(0);

    private void OnClickNextPage() => MoveExpSlider(FullSlide);

    private void MoveExpSlider(float distance)
    {
        m_view.Stop();
        this.TweenValue(Slid, distance, SlideSeconds, slid => m_view.Panel.ScrollTo(new(_home.X - slid, _home.Y)));
    }

    private void OnCloseUIBtn()
    {
        JxCheckActivityPanelMgr.GetInstance().OpenNextActivityPanel();
        CloseThisWindow();
    }
}
