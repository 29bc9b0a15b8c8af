namespace Fernreach.Client.Ui.Dialogs;

/// <summary>The one-line message in the middle of the screen.</summary>
public class JxPopupWindow : Component
{
    public static void ShowPopupWindow(string? content) => Pending.Feature();
}
