namespace Fernreach.Client.Creatures.Talents;

/// <summary>The talents that are bound to one species each.</summary>
public class JxPetPotencyGodPanel : PotencyPage
{
    private const int Columns = 6,
        Rows = 4,
        CellSize = 120;

    private CellGrid? m_endlessView;

    protected override PotencySkillType Kind => PotencySkillType.E_God;

    protected override void Redraw() =>
        (m_endlessView ??= new(m_parentNode, Columns, Rows, CellSize, CellSize, OnItemUpdate)).Redraw(
            m_localInfoList.Count
        );

    private SceneObject OnItemUpdate(SceneObject row, int index)
    {
        var entry = CopyEntry(row);
        Fill(entry, m_localInfoList[index]);
        return entry.Object;
    }
}
