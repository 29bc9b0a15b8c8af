namespace Fernreach.Client.Ui.Motion;

/// <summary>The game's additions to labels.</summary>
[Unused]
public static class LabelExtensions
{
    public static void F_SetLabel(this Label label, string? text) => label.Text = text;
}
