namespace Fernreach.Widgets.Markup;

/// <summary>Keeps its object's widget just large enough for the text of a label, such as a speech bubble.</summary>
public sealed class TextBacking : Component
{
    [Bound]
    public Label Target = null!;

    /// <summary>The room at each side of the text, and above and below it.</summary>
    public Vector2 Around = new(16, 8);

    protected override void OnLateUpdate()
    {
        var widget = Require<Widget>();
        widget.Enabled = Target.Object.IsActive && !string.IsNullOrEmpty(Target.Text);
        widget.Size = Target.PrintedSize + 2 * Around;
    }
}
