namespace Fernreach.Client.Creatures.Talents;

/// <summary>The tree of talents for stats. A line runs down each column.</summary>
public class JxPetPotencyBasicPanel : PotencyPage
{
    [Bound]
    public JxBasicItem m_basicItem = null!;

    public void LoadBasicItem()
    {
        LoadEntries(JxPetPotencyDataMgr.PotencySkillType.E_Basic, m_basicItem);
        foreach (var entry in m_entries.Cast<JxBasicItem>())
        {
            var talent = entry.m_localSkillInfo;
            var (column, row) = (ColumnOf(talent), RowOf(talent));
            entry.Object.LocalPosition = new Vector3(column - 1, 1 - row, 0) * JxBasicItem.Pitch;
            if (talent == SortLine(column, isMin: true))
                entry.SetLineWidth(RowOf(SortLine(column, isMin: false)!) - row);
        }
    }

    /// <summary>The talent at the top of a column, or the one at its foot.</summary>
    public JxLocalPlayerSkillSysData? SortLine(int currY, bool isMin)
    {
        var column = m_localInfoList.Where(talent => ColumnOf(talent) == currY);
        return isMin ? column.MinBy(RowOf) : column.MaxBy(RowOf);
    }

    /// <summary>The window opens on this page, so it also selects a talent.</summary>
    public void SetPbBasicItem(List<Talent> talents) => UpgradeHandle(talents);

    private static int ColumnOf(JxLocalPlayerSkillSysData talent) => talent.m_skillPosArray[0];

    private static int RowOf(JxLocalPlayerSkillSysData talent) => talent.m_skillPosArray[1];
}
