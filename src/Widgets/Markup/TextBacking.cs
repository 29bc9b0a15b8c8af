namespace Fernreach.Widgets.Markup;

/// <summary>Keeps its object's widget just around the text of a label beside it, as a speech bubble is.</summary>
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
        Object.LocalPosition = Object.LocalPosition with
        {
            X = Target.Object.LocalPosition.X + Target.PrintedRect.Center.X,
        };
    }
}
