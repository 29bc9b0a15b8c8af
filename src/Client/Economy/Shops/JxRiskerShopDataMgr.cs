namespace Fernreach.Client.Economy.Shops;

/// <summary>The adventurer shop's levels and offers.</summary>
public partial class JxRiskerShopDataMgr
{
    private static JxRiskerShopDataMgr? m_self;

    public static JxRiskerShopDataMgr SharedInstance => m_self ??= new();

    public void SetServerData(AdventurerShopSC shop) => Pending.Feature();

    public ShopItem? GetShopItem(int itemId) => Pending.Feature<ShopItem?>(null);
}
