namespace Fernreach.Client.Ui.Dialogs;

/// <summary>The confirmation in general use.</summary>
public class JxQueryWindow : QueryDialog<JxQueryWindow>, IQueryTemplate
{
    public static string Template => "QueryWindow_UI_Root";
}
