/*
 * Keeps a pool of items cloned from one template. F_ShowRB fills the first items of the pool with
 * the forms of a line, adding clones when the pool is short and hiding the surplus.
 */
namespace Fernreach.Client.Creatures.Evolution;

/// <summary>The forms of a line, side by side.</summary>
public sealed class JxUIEvolutionScrollView(SceneObject root)
{
    private readonly SceneObject m_EvolutionItemObj = root.Child("EvolutionShowItem");
    private readonly Grid m_Grid = root.Child<Grid>("ScrollView/Grid");
    private readonly ScrollView m_ScrollView = root.Child<ScrollView>("ScrollView");
    private readonly List<JxEolutionShowItem> m_EvolutionItemList = [];

    /// <summary>
    /// An index past the end gives null instead of throwing, which tells F_ShowRB to add an item.
    /// </summary>
    public JxEolutionShowItem? GetEvolutionItem(int index) => m_EvolutionItemList.ElementAtOrDefault(index);

    public void F_ShowRB(List<int> line, int current, bool needMove, long id)
    {
        foreach (var (index, species) in line.Index())
        {
            var item = GetEvolutionItem(index) ?? AddItem();
            item.Show(species, id);
            // In a line of 3 forms, items 0 and 1 have this set and item 2, the last, does not.
            item.F_SetNextVisible(index < line.Count - 1);
            item.F_SetCurrentVisible(species == current);
        }
        foreach (var spare in m_EvolutionItemList.Skip(line.Count))
            spare.SetActive(false);
        m_Grid.Arrange();
        if (needMove)
            m_ScrollView.ResetPosition();
    }

    private JxEolutionShowItem AddItem()
    {
        m_EvolutionItemList.Add(m_EvolutionItemObj.Instantiate().AttachTo(m_Grid.Object).Require<JxEolutionShowItem>());
        return m_EvolutionItemList[^1];
    }
}
