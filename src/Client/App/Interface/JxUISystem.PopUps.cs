/*
 * Keeps the popups in m_popUps, oldest first. Opening one hides the last entry and appends the new
 * one; closing one destroys it and shows its neighbour below. An object can be destroyed while its
 * entry remains, hence OrNull before each use.
 */
namespace Fernreach.Client.App.Interface;

// Popups that are known by name and cover one another: only the last is shown.
public partial class JxUISystem
{
    private static readonly Vector3 PopUpPosition = new(0, 0, -1000);

    private readonly List<(string Name, SceneObject Object)> m_popUps = [];

    public void ShowPopUpWindow(string WindowName, SceneObject? parent)
    {
        if (GetPopUpObj(WindowName) != null)
            return;
        // An entry reaches this point only if its object is gone; dropping it keeps names unique,
        // since lookups take the first match.
        m_popUps.RemoveAll(popUp => popUp.Name == WindowName);
        if (m_popUps.Count > 0)
            m_popUps[^1].Object.OrNull()?.SetActive(false);
        if (GetResourcesObj(WindowName, parent) is not { } opened)
            return;
        opened.LocalPosition = PopUpPosition;
        m_popUps.Add((WindowName, opened));
    }

    public void ClosePopUpWindow(string WindowName)
    {
        int position = m_popUps.FindIndex(popUp => popUp.Name == WindowName);
        if (position < 0)
            return;
        m_popUps[position].Object.OrNull()?.Destroy();
        m_popUps.RemoveAt(position);
        if (position == 0)
            return;
        // A neighbour whose object is gone cannot be shown, so its entry goes too.
        if (m_popUps[position - 1].Object.OrNull() is { } below)
            below.SetActive(true);
        else
            m_popUps.RemoveAt(position - 1);
    }

    public SceneObject? GetPopUpObj(string WindowName) =>
        m_popUps.Find(popUp => popUp.Name == WindowName).Object.OrNull();
}
