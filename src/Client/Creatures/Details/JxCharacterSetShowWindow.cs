/*
 * Builds a chart with one cell for each nature in the table that belongs on the chosen chart.
 * Create loads the window and passes the creature on only from style 0 up; SetData picks the chart
 * from that creature's nature and marks the cells. Without a creature the first chart appears with
 * no marks.
 */
namespace Fernreach.Client.Creatures.Details;

/// <summary>The chart of natures, on which a creature's own and those that suit its species are marked.</summary>
public class JxCharacterSetShowWindow : Component
{
    /// <summary>Natures beyond these are on a second chart.</summary>
    private const int m_firstCharacterMaxNums = 25;

    [Bound]
    public Grid m_grid = null!;

    [Bound]
    public SceneObject m_cell = null!;

    private static JxCharacterDataMgr Store => JxCharacterDataMgr.SharedInstance;

    /// <summary>Below style 0 nothing is marked; from style 1 the creature's own nature is, too.</summary>
    public static void Create(int openStyle, Card? card, bool isHatch) =>
        ResourceMgr
            .CreateUiPrefab<JxCharacterSetShowWindow>("CharacterSetWindow_UI_Root")
            .SetData(openStyle, openStyle >= 0 ? card : null, isHatch);

    public void SetData(int openStyle, Card? card, bool isHatch)
    {
        // Nature 25 is still on the first chart, 26 is on the second.
        bool isFirstChart = card == null || IsOnFirstChart(card.personalityId);
        // When isHatch is set, a nature on the first chart is not marked as the creature's own;
        // one on the second still is.
        bool marksOwn = openStyle >= 1 && !(isHatch && isFirstChart);
        // The ids stay text and are compared whole, so "3" does not match "13". An unknown species
        // suits none.
        var suited = (card == null ? null : JxCharacterDataMgr.SpeciesOf(card))?.m_recommendPersonality.Split(';')
            ?? [];
        foreach (
            int nature in Store
                .m_personalityList.Select(row => row.m_personalityId)
                .Where(id => IsOnFirstChart(id) == isFirstChart)
        )
        {
            // SetData adds cells without removing earlier ones, so it is meant to run once per
            // window.
            var cell = m_cell.ShowCopy(m_grid.Object, $"red_{nature}");
            cell.Child<Label>("Name").Key = $"ELFPETINDEX_TYPE_{nature}";
            cell.Child<Label>("Effect").Text = Describe(nature);
            cell.Child("Suited").SetActive(suited.Contains($"{nature}"));
            cell.Child("Own").SetActive(marksOwn && nature == card?.personalityId);
        }
        m_grid.Arrange();
    }

    public void Close() => Object.Destroy();

    private static bool IsOnFirstChart(int nature) => nature <= m_firstCharacterMaxNums;

    /// <summary>
    /// Changes are sorted from high to low, which puts the raises, those above 1, before the rest.
    /// A nature without changes gets the even text.
    /// </summary>
    private static string Describe(int nature) =>
        Store.GetCharacterItemListById(nature) is { Count: > 0 } changes
            ? string.Join(
                "  ",
                changes
                    .OrderByDescending(change => change.m_num)
                    .Select(change =>
                        Localization.Format(
                            change.m_num > 1 ? "NATURE_RAISES" : "NATURE_LOWERS",
                            change.m_personAbility
                        )
                    )
            )
            : Localization.Get("NATURE_EVEN");
}
