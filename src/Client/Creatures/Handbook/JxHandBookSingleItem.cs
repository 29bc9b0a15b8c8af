/*
 * Fills a row with one collection's name, level and share of owned species, and opens that
 * collection's page on a click.
 */
namespace Fernreach.Client.Creatures.Handbook;

/// <summary>One collection's row in the list of <see cref="JxHandBookMajorPanel"/>.</summary>
public sealed class JxHandBookSingleItem(SceneObject row, int id)
{
    private readonly Label m_handbookName = row.Child<Label>("Name"),
        m_lv = row.Child<Label>("LV"),
        m_collectNum = row.Child<Label>("Count");
    private readonly Slider m_progressBar = row.Child<Slider>("ProgressBar");

    public void F_SetModul()
    {
        var data = JxHandBookCollectDataMgr.Instance;
        // Both lookups must succeed before anything is drawn or the click is attached; otherwise
        // the row keeps what it showed.
        if (data.GetHandBookPetData(id) is not { } species || data.GetHandBookBaseInfo(id, 1) is not { } first)
            return;
        m_handbookName.Text = CollectionViews.Table.GetAllHandBookInfo(id)?.m_illustrationName ?? "";
        m_lv.Text = $"Lv.{first.m_handbookLv}";
        m_progressBar.Value = JxHandBookCollectPanel.ShareOwned(species);
        m_collectNum.Text = JxHandBookCollectPanel.Percent(m_progressBar.Value);
        row.OnClick(TurnToHandBookMinorPanel);
    }

    /// <summary>
    /// The panel is found by walking up from a label, so the row must sit beneath a
    /// JxHandBookCollectPanel.
    /// </summary>
    private void TurnToHandBookMinorPanel() => m_lv.GetInParents<JxHandBookCollectPanel>()!.OpenMinorPanel(id);
}
