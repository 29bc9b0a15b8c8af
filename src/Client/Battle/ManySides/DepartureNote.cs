namespace Fernreach.Client.Battle.ManySides;

/// <summary>
/// Stands in the place of a side's bar once that side is gone. The line that tells of it is soon over, and whoever was
/// looking elsewhere would wonder about the empty place.
/// </summary>
public sealed class DepartureNote : Component
{
    public int PosIndex;

    [Bound]
    private SceneObject _note = null!;

    [Bound]
    private Label _line = null!;

    public void Show(string parting)
    {
        _line.Text = parting;
        _note.SetActive(true);
    }
}
