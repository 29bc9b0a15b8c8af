namespace Fernreach.Client.World.City;

/// <summary>Says for a moment why a button has appeared.</summary>
public sealed class BriefNote : Component
{
    private const float Seconds = 5;

    [Bound]
    private SceneObject _note = null!;

    protected override void OnEnable()
    {
        CancelCall(Hide);
        _note.SetActive(true);
        CallLater(Hide, Seconds);
    }

    /// <summary>The note is as good as its button.</summary>
    private void Open() => this.SendClick();

    private void Hide() => _note.SetActive(false);
}
