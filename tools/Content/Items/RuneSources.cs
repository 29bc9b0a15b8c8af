namespace Fernreach.Content.Items;

/// <summary>Most runes come in a pouch, so a rune is also found wherever its pouch is.</summary>
public sealed class RuneSources : ITableHook
{
    /// <summary>After the sources of all items.</summary>
    public int Order => 960;

    public void Derive(TableBuild build)
    {
        foreach (var rune in build.Tables.Items.m_itemList.Where(item => item.Kind == ItemType.E_RUNE))
        {
            var pouches = build.Tables.Items.m_itemList.Where(item => rune.m_droppingAreaList.Contains(item.m_id));
            rune.m_droppingLevelList.AddRange([
                .. pouches.SelectMany(pouch => pouch.m_droppingLevelList).Except(rune.m_droppingLevelList),
            ]);
        }
    }
}
