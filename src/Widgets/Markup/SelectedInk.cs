namespace Fernreach.Widgets.Markup;

/// <summary>Sits on the highlight of a tab and recolours its caption while the highlight shows, whoever switches it.</summary>
public sealed class SelectedInk : Component
{
    public List<Widget> Targets = [];
    public Color Selected;
    public Color Resting;

    protected override void OnEnable() => Paint(Selected);

    protected override void OnDisable() => Paint(Resting);

    private void Paint(Color ink)
    {
        foreach (var target in Targets)
            target.Color = ink;
    }
}
