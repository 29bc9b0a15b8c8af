/*
 * Keeps the catalogue in one shared instance, which SetAllInfo fills and the shop windows read.
 * RequestCatalogue only sends the request; the answer has to be handed to SetAllInfo.
 */
namespace Fernreach.Client.Economy.Shops;

/// <summary>The catalogue of goods that are sold for money.</summary>
public class JxCrystalMallDataMgr
{
    private static JxCrystalMallDataMgr? m_self;
    private MallInfoSC? m_mallInfo;

    public static JxCrystalMallDataMgr SharedInstance => m_self ??= new();

    /// <summary>
    /// Drops the catalogue too: the next use of SharedInstance makes an empty one.
    /// </summary>
    public static void Release() => m_self = null;

    public static void RequestCatalogue() =>
        HttpMgr.HttpCmdWaitingRequest(
            ProtocolId.E_RECHARGE_SHOPDATE_MSG_7100,
            new MallInfoCS { goodIdPlatform = JxPlatformDataMgr.SharedInstance.GetGoodIdPlatform() }
        );

    public void SetAllInfo(MallInfoSC mall) => m_mallInfo = mall;

    public MallInfoSC? GetAllInfo() => m_mallInfo;

    /// <summary>
    /// Null for unknown goods, and for all goods while no catalogue has been set.
    /// </summary>
    public MallPageModel? GetMallItemInfo(int productId) =>
        m_mallInfo?.pageList.Find(goods => goods.mallGoodsId == productId);

    [Unused]
    public MallPageModel? GetMallItemInfoByIndex(int index) => m_mallInfo?.pageList.ElementAtOrDefault(index);

    /// <summary>Starts the payment for goods of the catalogue; others are ignored.</summary>
    public void Purchase(int productId, bool isFirstPay = false)
    {
        // Price and title come from the catalogue, so callers give only the id.
        if (GetMallItemInfo(productId) is { } goods)
            JxSdkMgr.GetOrderId(goods.mallGoodsId, goods.costCount, goods.titleContent ?? "", isFirstPay);
    }
}
