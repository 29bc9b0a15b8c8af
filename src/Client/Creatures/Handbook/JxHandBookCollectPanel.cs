namespace Fernreach.Client.Creatures.Handbook;

/// <summary>Two pages over the collections' table that ask the server nothing: a list, and one collection at its first level.</summary>
public sealed class JxHandBookCollectPanel : Component
{
    [Bound]
    private JxHandBookMajorPanel m_major = null!;

    [Bound]
    private JxHandBookMinorPanel m_minor = null!;

    public static bool Owns(int speciesId) => JxCharacterDataMgr.SharedInstance.GetPbCardByPetId(speciesId) != null;

    public static float ShareOwned(List<int> species) => (float)species.Count(Owns) / species.Count;

    public static string Percent(float share) => FormattableString.Invariant($"{100 * share:f2}%");

    public void OpenMinorPanel(int id)
    {
        m_major.SetActive(false);
        m_minor.SetActive(true);
        m_minor.ShowAreaDetail(id);
    }

    public void OnClosePanel()
    {
        if (m_major.Object.IsActive)
            JxUIWindowMgr.CloseWindow(JxWindowID.E_WINDOW_HANDBOOKCOLLECT);
        m_major.SetActive(true);
        m_minor.SetActive(false);
    }
}
