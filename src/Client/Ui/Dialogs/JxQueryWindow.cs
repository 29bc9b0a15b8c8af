namespace Fernreach.Client.Ui.Dialogs;

/// <summary>The confirmation in general use.</summary>
public class JxQueryWindow : QueryDialog<JxQueryWindow>, IQueryTemplate
{
    [Unused]
    public static string Template => "QueryWindow_UI_Root";

    /// <summary>
    /// Shows a text with one button; a tap on the background does not close it. What is only to be read is closed by "Got it".
    /// </summary>
    /// <param name="titleKey">What it is about, in a word or two: "Passes", "Connection lost".</param>
    public static void Tell(string titleKey, string? text, Callback? then = null, string? buttonKey = null) =>
        ShowQueryWindow(
            Localization.Get(titleKey),
            text,
            Localization.Get(buttonKey ?? "GOT_IT"),
            "",
            then,
            null,
            true,
            false
        );

    /// <summary>A question to the player who has left is not for the login panel.</summary>
    [ForgetsPlayer]
    private static void ForgetPlayer() => HideWindowProc();
}
