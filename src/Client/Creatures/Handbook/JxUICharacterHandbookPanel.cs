/*
 * Builds one slot for every species flagged for the handbook, with striped bars behind the rows,
 * and afterwards only shows or hides them. OnStart creates the slots and bars and ends in ShowAll;
 * the three public filters go through Filter, which switches the slots, counts the shown ones and
 * lays the grids out again.
 */
namespace Fernreach.Client.Creatures.Handbook;

/// <summary>Every species of the handbook in one grid, with a filter for heroes and monsters.</summary>
public sealed class JxUICharacterHandbookPanel : Component
{
    private const int PerRow = 6;
    private const int LeastBars = 3;
    private const int ShownLevel = 100;

    [Bound]
    private Grid m_slotsGridCS = null!,
        m_slotBarsGrid = null!;

    [Bound]
    private Sprite m_slotBarSprite = null!;

    [Bound]
    private ScrollView m_clipPanel = null!;

    /// <summary>Stands in the place of the species when none is of the chosen kind.</summary>
    [Bound]
    private SceneObject _nobody = null!;

    private readonly List<JxUICharacterHandbookSlot> m_slotList = [];
    private readonly List<Sprite> m_barList = [];

    /// <summary>
    /// Passing the bar count keeps all bars, even those below the last row of species; the other
    /// two filters show only as many as their rows need.
    /// </summary>
    public void ShowAll() => Filter(_ => true, m_barList.Count);

    public void ShowHeroesOnly() => Filter(slot => !IsMonster(slot));

    public void ShowMonstersOnly() => Filter(IsMonster);

    protected override void OnStart()
    {
        // Index runs before Where, so a slot keeps its place in the whole list: if the second of
        // three species is left out, the slots get 0 and 2.
        foreach (
            var (index, species) in JxCharacterDataMgr
                .SharedInstance.GetLocalCharacterList()
                .Index()
                .Where(row => row.Item.m_isInHandBook)
        )
        {
            var slot = ResourceMgr.CreateUiPrefab<JxUICharacterHandbookSlot>(
                "UICharacterHandbookSlot",
                m_slotsGridCS.Object
            );
            (slot.Object.Name, slot.m_slotIndex) = (JxUIItemBaseSlot.SlotName(index), index);
            slot.Create(species.m_id, ShownLevel);
            slot.HideStatusSprite();
            m_slotList.Add(slot);
        }
        for (int row = 0; row < Math.Max(RowsOf(m_slotList.Count), LeastBars); row++)
        {
            m_barList.Add(m_slotBarSprite.ShowCopy(m_slotBarsGrid.Object, $"bar{row:D3}"));
            if (row % 2 == 0)
                m_barList[row].Color = Color.White;
        }
        ShowAll();
    }

    /// <summary>
    /// Rounds up: 13 species give (13 + 5) / 6 = 3 rows.
    /// </summary>
    private static int RowsOf(int count) => (count + PerRow - 1) / PerRow;

    /// <summary>
    /// A slot without a species is no monster, so it would count among the heroes.
    /// </summary>
    private static bool IsMonster(JxUICharacterHandbookSlot slot) =>
        slot.GetLocalCharacter()?.m_modelName.Contains("Monster", StringComparison.OrdinalIgnoreCase) == true;

    private void Filter(Func<JxUICharacterHandbookSlot, bool> isShown, int leastBars = 0)
    {
        m_slotList.ForEach(slot => slot.SetActive(isShown(slot)));
        int shown = m_slotList.Count(isShown);
        _nobody.SetActive(shown == 0);
        int rows = Math.Max(RowsOf(shown), leastBars);
        foreach (var (row, bar) in m_barList.Index())
            bar.SetActive(row < rows);
        // The layout follows the switching of slots and bars, and the scroll position is reset
        // because the content may have become shorter.
        m_slotsGridCS.Arrange();
        m_slotBarsGrid.Arrange();
        m_clipPanel.ResetPosition();
    }
}
