namespace Fernreach.Widgets.Markup;

/// <summary>
/// Keeps its object's widget just before the text of a centred label, so that icon and text stand together in the middle of a wide
/// button. Where the text takes all of its room the widget stays where the layout has put it.
/// </summary>
public sealed class BesideText : Component
{
    private const float Gap = 8;

    [Bound]
    public Label Target = null!;

    protected override void OnLateUpdate()
    {
        if (Target.Pivot.Fraction().X != 0.5f)
            return;
        float textStart = Target.Object.LocalPosition.X + Target.PrintedRect.Min.X;
        float place = textStart - Gap - Require<Widget>().LocalRect.Max.X;
        if (Object.LocalPosition.X != place)
            Object.LocalPosition = Object.LocalPosition with { X = place };
    }
}
