/*
 * Shows the effort sources from a prefab, with a handbook button that appears only if a template
 * for that window exists and that closes this window before opening the handbook.
 */
namespace Fernreach.Client.Creatures.Effort;

/// <summary>Lists the elements whose defeat earns effort for each stat.</summary>
public sealed class EffortSourcesWindow : Component
{
    [Bound]
    public SceneObject m_handbookBtn = null!;

    public static void Create() => ResourceMgr.CreateUiPrefab<EffortSourcesWindow>("EffortSources");

    protected override void OnStart() =>
        m_handbookBtn.SetActive(JxUIWindowMgr.HasTemplate(JxWindowID.E_WINDOW_RBHANDBOOK));

    private void Close() => Object.Destroy();

    private void OpenHandbook()
    {
        Close();
        JxUIWindowMgr.CreateWindow(JxWindowID.E_WINDOW_RBHANDBOOK);
    }
}
