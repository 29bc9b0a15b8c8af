namespace Fernreach.Client.App.Platform;

// A purchase: the game server makes an order, the platform takes the payment, and the goods come as a server push.
public partial class JxAndroidSdkMgr
{
    private const float RecordCheckDelay = 30f;
    private const float RecordCheckPeriod = 20f;

    /// <summary>The channels whose orders carry the platform's own payment information.</summary>
    private static readonly string[] ChannelsWithPayInfo =
    [
        "fernreach_wallet",
        "fernreach_carrier",
        "fernreach_voucher",
    ];

    private static int m_currPurchaseGoodId;
    private static int m_currPurchasePrice;
    private static string m_currGoodName = "";
    private static bool m_isFirstPay;

    private long m_currOrderId;

    /// <summary>The order of the last verification. By the time of its answer another one may be on sale.</summary>
    private long _verifiedOrderId;
    private bool m_isVerifyNow;

    /// <summary>One channel does not tell the game server about payments, so the game has to.</summary>
    internal static bool VerifiesOrders => Config.GetID() == PlatformID.E_YING_YONG_BAO;

    public static void GetOrderId(int goodId, int price, string goodName, bool isFirstPay)
    {
        (m_currPurchaseGoodId, m_currPurchasePrice, m_currGoodName, m_isFirstPay) = (
            goodId,
            price,
            goodName,
            isFirstPay
        );
        Log.Info($"Ordering {goodName} ({goodId}) for {price}{(isFirstPay ? ", the first purchase" : "")}.");
        HttpMgr.HttpCmdRequest(
            ProtocolId.E_CHARGING_GET_ORDER_ID_1801,
            new CreateOrderCS { goodsId = goodId, ext = OrderExtension() },
            true
        );
    }

    public static void SdkAsyncRecharge(string goodId, string orderId, string price, string desc, bool isFirstPay) =>
        Call(
            "AsyncRecharge",
            SdkFuncPurchaseParamInfo.Create(goodId, orderId, price, desc, m_currGoodName, isFirstPay, false)
        );

    public void ChargingNotify(string? param)
    {
        if (param == Failed)
            Messenger.Broadcast(JxMacro.CST_3RD_PARTY_CHARGING_FAIL);
        if (param != Successful)
            return;
        Messenger.Broadcast(JxMacro.CST_3RD_PARTY_CHARGING_SUCC);
        if (VerifiesOrders)
            VerifyOrder(m_currOrderId, SdkGetChargingAuthParam());
    }

    /// <param name="param">Holds the payment's key and token, which must stay out of the log.</param>
    public void VerifyOrder(long orderId, string param)
    {
        Log.Info(
            $"Order {orderId} is to be verified for {Config.GetID()}{(m_isVerifyNow ? ", while another one is" : "")}."
        );
        if (!VerifiesOrders || m_isVerifyNow)
            return;
        _verifiedOrderId = orderId;
        HttpMgr.HttpCmdRequest(
            ProtocolId.E_CHARGING_AUTH_REQ_1803,
            new VerifyOrderCS { orderId = orderId, ext = param },
            true
        );
        m_isVerifyNow = true;
    }

    private static string OrderExtension()
    {
        if (ChannelsWithPayInfo.Contains(Config.GetName()))
            return SdkGetPayInfo() + JxPlayer.sharedInstance.GetId();
        if (Config.NeedHFP() && JxFunctionOpenDataMgr.IsFuncOpen(FuncType.E_ABP))
            return "h5";
        return m_staAccessToken.Length > 0 ? m_staAccessToken : JxAppManager.CST_GAME_VERSION;
    }

    private void Pay(CreateOrderSC order)
    {
        // The order's extension can echo the access token, so it is not logged.
        m_currOrderId = order.orderId;
        Log.Info($"Paying {m_currPurchasePrice} for order {order.orderId}.");
        SdkAsyncRecharge(
            $"{m_currPurchaseGoodId}",
            $"{order.orderId}",
            $"{m_currPurchasePrice}",
            order.ext ?? "",
            m_isFirstPay
        );
        JxStatisticsSdk.PayStart(m_currPurchasePrice, m_currPurchaseGoodId);
    }

    /// <summary>Has a paid order verified again for as long as the platform keeps its record.</summary>
    private void CheckPurchaseRecord()
    {
        if (
            m_haveLogined
            && JxStringUtils.JsonDeserialize<MsdkOrderInfo>(Call("GetRecordOrderInfo") as string) is { } record
        )
            VerifyOrder(JxUtils.ParseLong(record.order), record.ToAuthParam());
    }

    private void DeletePurchaseRecord()
    {
        if (m_haveLogined)
            Call("deleteFromlocal", $"{_verifiedOrderId}");
    }
}
