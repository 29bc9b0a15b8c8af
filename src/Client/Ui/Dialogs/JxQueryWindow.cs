namespace Fernreach.Client.Ui.Dialogs;

/// <summary>The dialog that asks the player to confirm something.</summary>
public class JxQueryWindow : Component
{
    public static void ShowQueryWindow(
        string? title,
        string? content,
        string? confirmBtnText,
        string? cancelBtnText,
        Callback? confirmCallback,
        Callback? cancelCallback,
        bool isOneBtn = false,
        bool isBgClose = false
    ) => Pending.Feature();
}
