namespace Fernreach.Client.Economy.Cards;

/// <summary>Offers the two month cards, each on a page of its own.</summary>
public class JxMonthCardWindow : ListeningPopup
{
    [Bound]
    public MonthCardPage PassimpededPanel = null!;

    [Bound]
    public MonthCardPage EnjoyPanel = null!;

    [Bound]
    public Toggle PassimpedBtn = null!;

    [Bound]
    public Toggle EnjoyBtn = null!;

    private MonthCardPage[] Pages => [PassimpededPanel, EnjoyPanel];

    public static void Create(MonthCardType cardType) =>
        ResourceMgr.CreateUiPrefab<JxMonthCardWindow>("MonthCard_UI_Root").Show(cardType);

    /// <summary>Offers the card that gives a perk, and says why it is needed.</summary>
    /// <param name="tipKey">A text that takes the card's name and then <paramref name="detail"/>.</param>
    public static void OfferFor(MonthCardPerk perk, string detail, string tipKey = "MONTH_CARD_FUCN_TIPS")
    {
        var card = JxMonthCardDataMgr.Instance.GetMonthCardType(perk);
        Create(card);
        JxPopupWindow.ShowText(tipKey, Localization.Get($"MOUNTH_CARD_TYPE_{(int)card}"), detail);
    }

    public void Show(MonthCardType cardType) =>
        (cardType == MonthCardType.PassImpeded ? PassimpedBtn : EnjoyBtn).Value = true;

    protected override void OnCreate() => JxCrystalMallDataMgr.RequestCatalogue();

    protected override void NetworkProc(RspMsgCntx msg)
    {
        switch (msg.msgType)
        {
            case ProtocolId.E_RECHARGE_SHOPDATE_MSG_7100 when msg.Accept(out MallInfoSC mall):
                PassimpededPanel.ShowDaysLeft(mall.monthcard);
                EnjoyPanel.ShowDaysLeft(mall.vipmonthcard);
                foreach (var page in Pages)
                    page.Goods = mall.pageList.FindAll(goods => goods.isMonthCard == (int)page.m_card);
                break;
            case ProtocolId.E_RECHARGE_MONTHCARD_MSG_7105 when msg.Accept(out BugMonthCardSC bought):
                Pages
                    .FirstOrDefault(page => (int)page.m_card == bought.monthCardType)
                    ?.ShowDaysLeft(bought.monthCardDay);
                break;
        }
    }
}
