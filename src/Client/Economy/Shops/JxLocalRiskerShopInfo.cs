namespace Fernreach.Client.Economy.Shops;

/// <summary>One level of the adventurer shop.</summary>
public sealed class JxLocalRiskerShopInfo(XmlRow row)
{
    public int m_shopLv = row.Int("riskerShopLv");

    /// <summary>The shop stays at this level up to this many refreshes in all.</summary>
    public int m_refreshCount = row.Int("itemRefreshCount");
    public int m_refreshTime = row.Int("itemRefreshInterval");
    public float m_discountItem = row.Float("shopDiscount");
    public int m_refreshTimes = row.Int("riskerShopRefreshTimes");
    public int m_expendCrystalCount = row.Int("refreshCost");
    public int m_extendRefreshNum = row.Int("extendRefreshTimes");
    public float m_discountPro = row.Float("discountPro");
}
