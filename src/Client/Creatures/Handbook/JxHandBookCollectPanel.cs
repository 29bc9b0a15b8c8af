/*
 * Switches between the list of collections and the page of one, and offers both the sums on
 * ownership they share. The table is loaded on start, before the list is drawn from it. Ownership
 * is judged by the cards the player holds now.
 */
namespace Fernreach.Client.Creatures.Handbook;

/// <summary>Two pages over the collections' table that ask the server nothing: a list, and one collection at its first level.</summary>
public sealed class JxHandBookCollectPanel : Component
{
    [Bound]
    private JxHandBookMajorPanel m_major = null!;

    [Bound]
    private JxHandBookMinorPanel m_minor = null!;

    private HandBookPanelEnum m_curEnum;

    private enum HandBookPanelEnum
    {
        Major,
        Minor,
    }

    public static bool Owns(int speciesId) => JxCharacterDataMgr.SharedInstance.GetCardsOfSpecies(speciesId).Count > 0;

    /// <summary>
    /// A share from 0 to 1, which is the form Percent expects: 3 of 8 species give 0.375, and
    /// Percent writes that as "37.50%" in every locale.
    /// </summary>
    public static float ShareOwned(List<int> species) => (float)species.Count(Owns) / species.Count;

    public static string Percent(float share) => FormattableString.Invariant($"{100 * share:f2}%");

    public void OpenMinorPanel(int id)
    {
        TurnTo(HandBookPanelEnum.Minor);
        m_minor.ShowAreaDetail(id);
    }

    public void OnClosePanel()
    {
        // One button serves as close and as back: on the list it closes the window, on a
        // collection it returns to the list.
        if (m_curEnum == HandBookPanelEnum.Major)
            JxUIWindowMgr.CloseWindow(JxWindowID.E_WINDOW_HANDBOOKCOLLECT);
        else
            TurnTo(HandBookPanelEnum.Major);
    }

    protected override void OnStart()
    {
        // The list takes its rows from this data, so drawing it first would leave it empty.
        JxHandBookCollectDataMgr.Instance.LoadLocalHandBookInfo();
        m_major.SetModul();
    }

    private void TurnTo(HandBookPanelEnum page)
    {
        m_curEnum = page;
        m_major.SetActive(page == HandBookPanelEnum.Major);
        m_minor.SetActive(page == HandBookPanelEnum.Minor);
    }
}
