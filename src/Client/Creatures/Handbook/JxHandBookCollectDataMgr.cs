/*
 * Holds the handbook table in two forms: species ids grouped by collection, and a flat list with a
 * row for each level. LoadLocalHandBookInfo must run first, since until then both are empty and
 * lookups find nothing.
 */
namespace Fernreach.Client.Creatures.Handbook;

/// <summary>The collections' table, arranged for the pages of <see cref="JxHandBookCollectPanel"/>.</summary>
public sealed class JxHandBookCollectDataMgr
{
    private Dictionary<int, List<int>> m_handbookPetDic = [];
    private List<JxLocalHandBookBase> m_handbookBaseList = [];

    public static JxHandBookCollectDataMgr Instance { get; } = new();

    public void LoadLocalHandBookInfo()
    {
        var table = JxLocalDataMgr.Instance.v_LocalAllHandBookInfo;
        m_handbookBaseList = table.m_localHandBookBaseList;
        // Collections and their species keep the order of the table's rows. Loading again replaces
        // the groups and does not add to them.
        m_handbookPetDic = table
            .m_localHandBookPetList.GroupBy(row => row.m_handbookID, row => row.m_petID)
            .ToDictionary(page => page.Key, page => page.ToList());
    }

    public Dictionary<int, List<int>> GetHandBookDic() => m_handbookPetDic;

    public List<int>? GetHandBookPetData(int id) => m_handbookPetDic.GetValueOrDefault(id);

    /// <summary>
    /// Both id and level must match; a level past the last row gives null.
    /// </summary>
    public JxLocalHandBookBase? GetHandBookBaseInfo(int id, int level) =>
        m_handbookBaseList.Find(row => row.m_handbookID == id && row.m_handbookLv == level);
}
