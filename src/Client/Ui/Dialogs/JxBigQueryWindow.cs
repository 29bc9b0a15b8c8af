/*
 * Takes its behaviour from QueryDialog, adding its template's name and a ForgetPlayer that hides
 * the window.
 */
namespace Fernreach.Client.Ui.Dialogs;

/// <summary>The confirmation for long texts.</summary>
public class JxBigQueryWindow : QueryDialog<JxBigQueryWindow>, IQueryTemplate
{
    [Unused]
    public static string Template => "BIgQueryWindow_UI_Root";

    [ForgetsPlayer]
    private static void ForgetPlayer() => HideWindowProc();
}
