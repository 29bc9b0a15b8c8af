namespace Fernreach.Widgets.Scrolling;

/// <summary>Sends the drags on its object to a chosen scroll view, by default the one that it is in; disabled, to none.</summary>
public sealed class DragRelay : Component
{
    public ScrollView? Target { get; set; }
}
