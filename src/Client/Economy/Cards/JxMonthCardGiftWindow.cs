/*
 * Shows one month-card gift at a time, with its rewards, its two day conditions and the button
 * that fits its state. Creat builds the window and ShowPanel picks the gift from the
 * JxMonthCardDataMgr table, while the request sent by OnCreate brings the days bought and the ids
 * claimed. Both paths end in SetBtnState, which works from _gift, passCardDays, enjoyCardDays and
 * m_giftIdList, so it must run again after a change to one of them.
 */
namespace Fernreach.Client.Economy.Cards;

/// <summary>The three gifts that the bought days of both month cards add up to.</summary>
public class JxMonthCardGiftWindow : ListeningPopup
{
    private const int DaysPerMonth = 30;

    [Bound]
    public Dictionary<MonthCardGiftType, Toggle> m_tabs = null!;

    /// <summary>Lit while the gift of a tab waits to be taken.</summary>
    [Bound]
    private Dictionary<MonthCardGiftType, SceneObject> _dots = null!;

    [Bound]
    public Picture m_texture = null!;

    [Bound]
    public Grid m_grid = null!;

    [Bound]
    public Label m_condition1 = null!;

    [Bound]
    public Label m_condition2 = null!;

    [Bound]
    public SceneObject m_tick1 = null!;

    [Bound]
    public SceneObject m_tick2 = null!;

    [Bound]
    public SceneObject m_goBtn = null!;

    [Bound]
    public SceneObject m_getBtn = null!;

    [Bound]
    public SceneObject m_hasGetBtn = null!;

    /// <summary>The creatures that this window has announced.</summary>
    private readonly HashSet<long> m_DicCard = [];
    private JxLocalMonthCardInfo.MonthCardGift _gift = new();
    private List<int> m_giftIdList = [];
    private int passCardDays;
    private int enjoyCardDays;

    /// <summary>Which cards lack days for the shown gift.</summary>
    private bool isGoPass,
        isGoEnjoy;

    private static List<JxLocalMonthCardInfo.MonthCardGift> m_monthCardGiftList =>
        JxMonthCardDataMgr.Instance.GetAllWealInfo();

    public static void Creat(MonthCardGiftType type) =>
        ResourceMgr.CreateUiPrefab<JxMonthCardGiftWindow>("JxSubscibeWealWindow").ShowPanel(type);

    public void ShowPanel(MonthCardGiftType type)
    {
        // A type without a row in the table leaves the window on the gift it had.
        if (m_monthCardGiftList.Find(row => row.m_monthCardGiftId == (int)type) is not { } gift)
            return;
        _gift = gift;
        m_tabs[type].Value = true;
        m_texture.Texture = JxFileUtils.CreateTextureFromFile(gift.m_monthCardGiftPicRes + ".png");
        m_grid.Object.DestroyChildren();
        // When GetDropInfo finds no drop, the grid is left empty.
        foreach (var entry in JxItemDataMgr.SharedInstance.GetDropInfo(gift.m_giftDropId)?.m_dropInfoList ?? [])
            JxRegnRun.Create(m_grid.Object, new() { itemId = entry.m_itemId, itemCount = entry.m_amount });
        m_grid.Arrange();
        SetBtnState();
    }

    protected override void OnCreate() => HttpMgr.HttpCmdWaitingRequest(ProtocolId.E_MONTH_CARDGIFT_INFO_7135);

    protected override void NetworkProc(RspMsgCntx msg)
    {
        switch (msg.msgType)
        {
            case ProtocolId.E_MONTH_CARDGIFT_INFO_7135 when msg.Accept(out GetMonthCardGiftInfoSC info):
                (passCardDays, enjoyCardDays, m_giftIdList) = (
                    info.privilegeCardTotalDays,
                    info.primeCardTotalDays,
                    info.receivedGiftIds
                );
                SetBtnState();
                break;
            // The reply changes no button by itself: those follow m_giftIdList, which only message
            // 7135 replaces.
            case ProtocolId.E_MONTH_CARDGIFT_GET_7136:
                msg.Accept();
                break;
            case ProtocolId.E_GET_CHARACTER_LIST_1401 when msg.Ok && msg.Read<GetCardsSC>() is { isAdd: true } gained:
                // Add returns false for an id already in the set, so a creature reported twice
                // gets its window once.
                foreach (var card in gained.cards.Where(card => m_DicCard.Add(card.id)))
                    JxGetCharacterWindow.Create(card, JxCharacterDataMgr.SpeciesOf(card)?.m_name, null, null);
                break;
        }
    }

    private void SetBtnState()
    {
        // The division drops the remainder, so 90 days read as 3 months, and so do 100.
        m_condition1.Text = Localization.Format(
            "MONTHCARDGIFT_TIP1",
            _gift.m_primeCardDays / DaysPerMonth,
            passCardDays,
            _gift.m_primeCardDays
        );
        m_condition2.Text = Localization.Format(
            "MONTHCARDGIFT_TIP2",
            _gift.m_priviegeCardDays / DaysPerMonth,
            enjoyCardDays,
            _gift.m_priviegeCardDays
        );
        (isGoPass, isGoEnjoy) = (passCardDays < _gift.m_primeCardDays, enjoyCardDays < _gift.m_priviegeCardDays);
        m_tick1.SetActive(!isGoPass);
        m_tick2.SetActive(!isGoEnjoy);
        // Just one of the three buttons shows: a claimed gift comes first, then one that waits,
        // and otherwise the way to the card window.
        bool isClaimed = m_giftIdList.Contains(_gift.m_monthCardGiftId);
        m_hasGetBtn.SetActive(isClaimed);
        m_getBtn.SetActive(Waits(_gift));
        m_goBtn.SetActive(!isClaimed && !Waits(_gift));
        // Each tab is checked against the whole table, so a dot can light for a gift that is not
        // on show; a type without a row stays dark.
        foreach (var (type, dot) in _dots)
            dot.SetActive(m_monthCardGiftList.Exists(gift => gift.m_monthCardGiftId == (int)type && Waits(gift)));
    }

    /// <summary>
    /// Both cards must reach their count, and reaching it is enough: with 60 days needed, 60 will
    /// do and 59 will not.
    /// </summary>
    private bool Waits(JxLocalMonthCardInfo.MonthCardGift gift) =>
        passCardDays >= gift.m_primeCardDays
        && enjoyCardDays >= gift.m_priviegeCardDays
        && !m_giftIdList.Contains(gift.m_monthCardGiftId);

    /// <summary>
    /// When both cards lack days, PassImpeded is offered first. The answer dates from the last
    /// SetBtnState.
    /// </summary>
    private void Go() => JxMonthCardWindow.Create(isGoPass ? MonthCardType.PassImpeded : MonthCardType.ToEnjoy);

    private void Claim() =>
        HttpMgr.HttpCmdWaitingRequest(
            ProtocolId.E_MONTH_CARDGIFT_GET_7136,
            new ReceiveMonthCardGiftCS { giftId = _gift.m_monthCardGiftId }
        );
}
