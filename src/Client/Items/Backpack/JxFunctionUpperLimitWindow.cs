/*
 * Shows one capacity and its next step, and sends the purchase for gold or money. Init sets the
 * look and asks for the mall's catalogue; the numbers follow when NetworkProc hears the replies.
 * The catalogue is kept in mMallInfoSC and drawn with the limits the app already holds, while a
 * reply with new limits is drawn directly. Both end in SetLimitInfo, which looks up the next step,
 * its gold cost and, in mPageModel, the goods that sell it for money.
 */
namespace Fernreach.Client.Items.Backpack;

/// <summary>Shows one of the four capacities beside its next step, and sells that step for gold or money.</summary>
public class JxFunctionUpperLimitWindow : Component
{
    [Bound]
    public Button CloseBtn = null!;

    [Bound]
    public SceneObject RmbBuyBtn = null!;

    [Bound]
    public SceneObject GoldBuyBtn = null!;

    [Bound]
    public Label TitleLabel = null!;

    [Bound]
    public Label CurrentLabel = null!;

    [Bound]
    public Label NextLabel = null!;

    [Bound]
    public Label RmbLabel = null!;

    [Bound]
    public Label GoldLabel = null!;

    [Bound]
    public Picture Bg = null!;

    private UpperLimitType mCurrenType;
    /// <summary>
    /// Null until the catalogue has arrived. Limits that come earlier are drawn with their gold
    /// cost but without a money price.
    /// </summary>
    private MallInfoSC? mMallInfoSC;
    /// <summary>
    /// Looked up again whenever SetLimitInfo finds a next step. It is null if the catalogue is not
    /// there yet or lacks the goods, and OnClickRmbBuy then does nothing.
    /// </summary>
    private MallPageModel? mPageModel;

    public static void Create(UpperLimitType limitType) =>
        ResourceMgr.CreateUiPrefab("FunctionUpperLimit_UI_Root")?.Require<JxFunctionUpperLimitWindow>().Init(limitType);

    public void Init(UpperLimitType limitType)
    {
        mCurrenType = limitType;
        // Without a texture the picture keeps what it had; with one it also takes on the texture's
        // size.
        if (JxFileUtils.CreateTextureFromFile($"Upper_Limit_Bg_{(int)limitType}.png") is { } banner)
            (Bg.Texture, Bg.Size) = (banner, new(banner.Width, banner.Height));
        CloseBtn.NormalSprite = $"Upper_Limit_Close_{(int)limitType}";
        TitleLabel.Text = Localization.Get($"UPPER_LIMIT_TITLE_{(int)limitType}");
        CurrentLabel.EffectColor = NextLabel.EffectColor = limitType switch
        {
            UpperLimitType.Bag => new(0.23137255f, 0.5176471f, 0.68235296f),
            UpperLimitType.SingleItem => new(0.27058825f, 0.5254902f, 0.15686275f),
            UpperLimitType.Computer => new(0.62352943f, 0.26666668f, 0.9019608f),
            UpperLimitType.Hatch => new(0.8392157f, 0.36862746f, 0.16470589f),
            _ => Color.White,
        };
        // The reply to this is what first fills the capacity labels, by way of NetworkProc.
        JxCrystalMallDataMgr.RequestCatalogue();
    }

    public void SetLimitInfo(BagMaxContent maxContent)
    {
        var current = mCurrenType switch
        {
            UpperLimitType.Bag => maxContent.bagContent,
            UpperLimitType.SingleItem => maxContent.bagSingleContent,
            UpperLimitType.Computer => maxContent.cardBagContent,
            UpperLimitType.Hatch => maxContent.hatchContent,
            _ => 0,
        };
        var next = SettingCharacterDataMgr.GetInstance().GetUpperLimitInfo(mCurrenType, current);
        RmbBuyBtn.SetActive(next != null);
        GoldBuyBtn.SetActive(next != null);
        // No further step means the top is reached: both buttons are already hidden, both labels
        // get the same text, and the code below, which reads next, is skipped.
        if (next == null)
        {
            CurrentLabel.Text = NextLabel.Text = Localization.Get("UPPER_LIMIT_6");
            return;
        }
        mPageModel = mMallInfoSC?.pageList.Find(goods => goods.mallGoodsId == next.m_unlockMoneyCost);
        if (mPageModel != null)
            RmbLabel.Text = Localization.Format("UPPER_LIMIT_BUY", $"${mPageModel.costCount}");
        CurrentLabel.Text = Localization.Format("UPPER_LIMIT_1", current);
        NextLabel.Text = Localization.Format("UPPER_LIMIT_1", next.m_storeContent);
        GoldLabel.Text = Localization.Format("UPPER_LIMIT_BUY", Amounts.Grouped(next.m_unlockGoldCost));
    }

    /// <summary>
    /// Sends which capacity to raise, but neither the step nor its cost.
    /// </summary>
    public void OnClickGoldBuy() =>
        HttpMgr.HttpCmdWaitingRequest(
            ProtocolId.E_COMPUTER_GO_ONLINEUNLOCK7011,
            new BuyBagMaxContent { type = (int)mCurrenType }
        );

    public void OnClickRmbBuy()
    {
        if (mPageModel != null)
            JxSdkMgr.GetOrderId(mPageModel.mallGoodsId, mPageModel.costCount, mPageModel.titleContent ?? "", false);
    }

    public void OnCloseWindow() => Object.Destroy();

    public void NetworkProc(RspMsgCntx msg)
    {
        switch (msg.msgType)
        {
            case ProtocolId.E_RECHARGE_SHOPDATE_MSG_7100 when msg.Accept(out MallInfoSC mall):
                mMallInfoSC = mall;
                // The catalogue carries no limits, so the app's stored ones are used, or an empty
                // BagMaxContent if it has none.
                SetLimitInfo(JxAppManager.v_Instance.m_Computerdata ?? new());
                break;
            // This reply only confirms the purchase. The labels change when the new limits arrive
            // in the 7010 message below.
            case ProtocolId.E_COMPUTER_GO_ONLINEUNLOCK7011 when msg.Accept():
                JxPopupWindow.ShowText("UPPER_LIMIT_5");
                break;
            case ProtocolId.E_COMPUTER_GO_ONLINE7010 when msg.Accept(out BagMaxContent limits):
                SetLimitInfo(limits);
                break;
        }
    }

    protected override void OnCreate() => this.WhileAlive.AddReplies(NetworkProc);
}
