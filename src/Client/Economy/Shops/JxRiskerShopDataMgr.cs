/*
 * Keeps the last adventurer list handed to SetServerData and finds offers in it by item.
 * GetShopItem returns the first match, or null if there is none; it logs an error when no list has
 * been stored yet.
 */
namespace Fernreach.Client.Economy.Shops;

/// <summary>The adventurer shop's levels and offers.</summary>
public partial class JxRiskerShopDataMgr
{
    private static JxRiskerShopDataMgr? m_self;
    private AdventurerShopSC? m_adventurerShopSC;

    public static JxRiskerShopDataMgr SharedInstance => m_self ??= new();

    public void SetServerData(AdventurerShopSC shop) => m_adventurerShopSC = shop;

    public AdventurerShopSC? GetSErverData() => m_adventurerShopSC;

    public ShopItem? GetShopItem(int itemId)
    {
        if (m_adventurerShopSC == null)
            Log.Error("The adventurers' shop is asked for an item before its list has arrived.");
        return m_adventurerShopSC?.itmes.Find(offer => offer.itemId == itemId);
    }
}
