/*
 * Reads the riskerShop table and expands its running refresh totals into a lookup from refresh
 * number to shop level. Loading clears both collections first, so it can be repeated. The queries
 * by level search the list and give 0 for a level that is not there.
 */
namespace Fernreach.Client.Economy.Shops;

// The levels of the adventurer shop, which rise with the number of refreshes.
public partial class JxRiskerShopDataMgr
{
    public readonly List<JxLocalRiskerShopInfo> m_localRiskerShopList = [];

    /// <summary>The shop level at each refresh, counted from 1.</summary>
    public readonly Dictionary<int, int> m_riskerDic = [];

    public void LoadRiskerShopData()
    {
        m_localRiskerShopList.Clear();
        m_localRiskerShopList.AddRange(XmlRow.ReadTable("riskerShop").Select(row => new JxLocalRiskerShopInfo(row)));

        m_riskerDic.Clear();
        var previous = 0;
        foreach (var level in m_localRiskerShopList)
        {
            // Adds one entry for each refresh beyond the previous total: totals of 3 and 5 give
            // keys 1 to 3 the first level, and 4 and 5 the second. This needs rows in rising order
            // of m_refreshCount.
            for (var count = previous; count < level.m_refreshCount; count++)
                m_riskerDic.Add(m_riskerDic.Count + 1, level.m_shopLv);
            previous = level.m_refreshCount;
        }
    }

    [Unused]
    public void PrepUpdateLoadData() => LoadRiskerShopData();

    [Unused]
    public int GetLocalRefreshCount(int lv) => Level(lv)?.m_refreshCount ?? 0;

    [Unused]
    public int GetExtendCrystalCount(int lv) => Level(lv)?.m_expendCrystalCount ?? 0;

    private JxLocalRiskerShopInfo? Level(int lv) => m_localRiskerShopList.Find(row => row.m_shopLv == lv);
}
