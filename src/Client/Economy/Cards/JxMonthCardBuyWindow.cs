namespace Fernreach.Client.Economy.Cards;

/// <summary>The lengths in which a month card is sold. It closes when one has been paid for.</summary>
public class JxMonthCardBuyWindow : ListeningPopup
{
    private const int ShownWithoutLifeCard = 2;

    [Bound]
    public Grid CardGrid = null!;

    [Bound]
    public Label TitleLabel = null!;

    public static void Create(List<MallPageModel> mallInfoList, string title) =>
        ResourceMgr.CreateUiPrefab<JxMonthCardBuyWindow>("MonthCardBuy_UI_Root").Init(mallInfoList, title);

    public void Init(List<MallPageModel> mallInfoList, string title)
    {
        TitleLabel.Text = title;
        // The longest card comes first, and some platforms do not sell it.
        var shown = JxPlatformDataMgr.SharedInstance.HideLifeCard()
            ? mallInfoList.Skip(1).Take(ShownWithoutLifeCard)
            : mallInfoList;
        foreach (var goods in shown)
            JxMonthCardBuyItem.Create(CardGrid.Object, goods);
        CardGrid.Arrange();
    }

    protected override void NetworkProc(RspMsgCntx msg)
    {
        if (msg.msgType == ProtocolId.E_RECHARGE_MONTHCARD_MSG_7105 && msg.Accept())
            F_Close();
    }
}
