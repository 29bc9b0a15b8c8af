/*
 * Offers two month cards on two tabs, where the P_ members serve PassImpeded and the E_ members
 * serve ToEnjoy. OnCreate fills the perks from the local table and asks for the catalogue; the
 * reply 7100 brings the days left and the goods, split into one list per card. Buy hands the
 * matching list to JxMonthCardBuyWindow, and when message 7105 reports a purchase, only the day
 * count of that card is renewed.
 */
namespace Fernreach.Client.Economy.Cards;

/// <summary>Offers the two month cards, each on a page of its own.</summary>
public class JxMonthCardWindow : ListeningPopup
{
    [Bound]
    public Label P_RemainLabel = null!,
        E_RemainLabel = null!;

    [Bound]
    public Grid P_Grid = null!,
        E_Grid = null!;

    [Bound]
    public Picture P_Texture = null!,
        E_Texture = null!;

    [Bound]
    public Toggle PassimpedBtn = null!;

    [Bound]
    public Toggle EnjoyBtn = null!;

    /// <summary>
    /// Both lists stay empty until message 7100 arrives, so before that Buy opens a window without
    /// goods.
    /// </summary>
    private List<MallPageModel> mPassimpedInfoList = [];
    private List<MallPageModel> mEnjoyInfoList = [];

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

    /// <summary>
    /// Any value other than PassImpeded selects the second tab.
    /// </summary>
    public void Show(MonthCardType cardType) =>
        (cardType == MonthCardType.PassImpeded ? PassimpedBtn : EnjoyBtn).Value = true;

    protected override void OnCreate()
    {
        ShowPerks(P_Grid, MonthCardType.PassImpeded);
        ShowPerks(E_Grid, MonthCardType.ToEnjoy);
        P_Texture.Texture = JxFileUtils.CreateTextureFromFile("MountCard_Bg_1.png");
        E_Texture.Texture = JxFileUtils.CreateTextureFromFile("MountCard_Bg_2.png");
        JxCrystalMallDataMgr.RequestCatalogue();
    }

    protected override void NetworkProc(RspMsgCntx msg)
    {
        switch (msg.msgType)
        {
            case ProtocolId.E_RECHARGE_SHOPDATE_MSG_7100 when msg.Accept(out MallInfoSC mall):
                (P_RemainLabel.Text, E_RemainLabel.Text) = ($"{mall.monthcard}", $"{mall.vipmonthcard}");
                // Goods whose isMonthCard matches neither card go into neither list.
                mPassimpedInfoList = mall.pageList.FindAll(goods =>
                    goods.isMonthCard == (int)MonthCardType.PassImpeded
                );
                mEnjoyInfoList = mall.pageList.FindAll(goods => goods.isMonthCard == (int)MonthCardType.ToEnjoy);
                break;
            case ProtocolId.E_RECHARGE_MONTHCARD_MSG_7105 when msg.Accept(out BugMonthCardSC bought):
                // The day count in the message replaces the text and is not added to it. For
                // another card type DaysLabelOf gives null, and nothing is set.
                DaysLabelOf((MonthCardType)bought.monthCardType)?.Text = $"{bought.monthCardDay}";
                break;
        }
    }

    /// <summary>
    /// The perks come from the table in memory, so JxMonthCardDataMgr.LoadData must have run before
    /// the window is created.
    /// </summary>
    private static void ShowPerks(Grid grid, MonthCardType card)
    {
        foreach (var perk in JxMonthCardDataMgr.Instance.GetMonthCardListByType(card))
            JxMonthCardPrivilegeItem.Create(grid.Object, perk);
        grid.Arrange();
    }

    private Label? DaysLabelOf(MonthCardType card) =>
        card switch
        {
            MonthCardType.PassImpeded => P_RemainLabel,
            MonthCardType.ToEnjoy => E_RemainLabel,
            _ => null,
        };

    private void ShowRules(MonthCardType card) =>
        JxQuestTipsWindow.ShowQuestTipsWindow(
            Localization.Get("ARENA_TITLE_6"),
            Localization.Get(card == MonthCardType.PassImpeded ? "MONTH_CARD_RELU_1" : "MONTH_CARD_RELU_2")
        );

    private void Buy(MonthCardType card)
    {
        if (card == MonthCardType.PassImpeded)
            JxMonthCardBuyWindow.Create(mPassimpedInfoList, Localization.Get("MOUNTH_CARD_TIPS_6"));
        else
            JxMonthCardBuyWindow.Create(mEnjoyInfoList, Localization.Get("MOUNTH_CARD_TIPS_7"));
    }
}
