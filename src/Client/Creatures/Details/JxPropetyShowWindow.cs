/*
 * Builds a chart with one cell for each pair of elements, then marks those of one creature.
 * OnCreate fills the grid; SetData switches on the marks, and Create calls it only for a positive
 * openStyle with a card, so otherwise the chart stays unmarked.
 */
namespace Fernreach.Client.Creatures.Details;

/// <summary>The chart of how each element fares against every other, on which a species' own are marked.</summary>
public class JxPropetyShowWindow : Component
{
    [Bound]
    public Grid m_grid = null!;

    [Bound]
    public Sprite m_cell = null!;

    [Bound]
    public SceneObject m_selectObj = null!;

    public static void Create(int openStyle, Card? card)
    {
        var window = ResourceMgr.CreateUiPrefab<JxPropetyShowWindow>("CharacterPropetyWindow_UI_Root");
        if (openStyle > 0 && card != null)
            window.SetData(card);
    }

    public void SetData(Card card)
    {
        if (JxCharacterDataMgr.SpeciesOf(card) is not { } species)
            return;
        // A negative number ends the list, so 3 and -1 mark only red_4. Elements count from 0 and
        // the marks from 1.
        int[] elements = [species.m_elementType1, species.m_elementType2];
        foreach (int element in elements.TakeWhile(element => element >= 0))
            m_selectObj.Find($"red_{element + 1}")?.SetActive(true);
    }

    public void Close() => Object.Destroy();

    protected override void OnCreate()
    {
        // Cells are added in order, all targets of one move before the next move; swapping the
        // loops would turn the chart on its side.
        for (var move = JxRBElementType.E_NORMAL; move <= JxRBElementType.E_FAIRY; move++)
        for (var target = JxRBElementType.E_NORMAL; target <= JxRBElementType.E_FAIRY; target++)
        {
            var cell = m_cell.Instantiate(m_grid.Object);
            // Zero must be tested before "< 1", which would take it too. A factor of 0.5 is weak,
            // 1 even and 2 strong.
            cell.SpriteName = JxRBElementCntx.GetFactor(move, target) switch
            {
                0 => "matchup_none",
                < 1 => "matchup_weak",
                > 1 => "matchup_strong",
                _ => "matchup_even",
            };
            cell.SetActive(true);
        }
        m_grid.Arrange();
    }
}
