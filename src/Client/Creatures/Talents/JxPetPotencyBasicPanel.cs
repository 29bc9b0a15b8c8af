namespace Fernreach.Client.Creatures.Talents;

/// <summary>The tree of talents for stats. A line runs down each column.</summary>
public class JxPetPotencyBasicPanel : PotencyPage
{
    private List<JxBasicItem>? m_basicItemList;

    protected override PotencySkillType Kind => PotencySkillType.E_Basic;

    protected override void Redraw()
    {
        m_basicItemList ??= m_localInfoList.ConvertAll(LoadBasicItem);
        foreach (var (entry, talent) in m_basicItemList.Zip(m_localInfoList))
            Fill(entry, talent);
    }

    private static (int Column, int Row) PlaceOf(TalentStanding talent) =>
        (talent.Info.m_skillPosArray[0], talent.Info.m_skillPosArray[1]);

    private JxBasicItem LoadBasicItem(TalentStanding talent)
    {
        var entry = (JxBasicItem)CopyEntry(m_parentNode);
        var (column, row) = PlaceOf(talent);
        entry.Object.LocalPosition = new Vector3(column - 1, 1 - row, 0) * JxBasicItem.Pitch;
        var rows = m_localInfoList
            .Select(PlaceOf)
            .Where(place => place.Column == column)
            .Select(place => place.Row)
            .ToList();
        if (row == rows.Min())
            entry.SetLineWidth(rows.Max() - row);
        return entry;
    }
}
