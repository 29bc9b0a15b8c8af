/*
 * Opens a dialog with the ways to get a species, or shows only a short message when none are
 * recorded for it.
 */
namespace Fernreach.Client.Creatures.Handbook;

/// <summary>The dialog around a <see cref="JxUIGetFromFrame"/>, which the handbook and its collections both open.</summary>
public sealed class SpeciesSources : Component
{
    [Bound]
    private Label m_title = null!;

    private JxUIGetFromFrame? m_GetFromFrame;

    public void Show(JxLocalCharacterInfo? species)
    {
        if (string.IsNullOrEmpty(species?.m_activityGetWay))
        {
            JxPopupWindow.ShowText("NULL_GET_LEVEL");
            return;
        }
        Object.SetActive(true);
        m_title.Text = Localization.Format("HANDBOOK_SOURCES_OF", species.m_name);
        // Created at the first use and kept for later ones.
        m_GetFromFrame ??= new(Object.Child("GetF"));
        // The ways are split at commas and semicolons, so "a,b;c" gives three. A true result is
        // only logged, and the dialog stays open.
        if (m_GetFromFrame.F_SetGetInfo(species.m_activityGetWay.Split(',', ';'), species))
            Log.Error($"Of the ways to get {species.m_name}, {species.m_activityGetWay}, some do not exist.");
    }

    private void OnClickCloseFB()
    {
        m_GetFromFrame?.F_Close();
        Object.SetActive(false);
    }
}
