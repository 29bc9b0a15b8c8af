namespace Fernreach.Client.Ui.Dialogs;

/// <summary>The overlay that blocks input while the game waits for a server.</summary>
public class JxWaitingWindow : Component
{
    public static void ShowWaitingWindow(float btnAppearTime) => Pending.Feature();

    public static void HideWaitingWindow() => Pending.Feature();
}
