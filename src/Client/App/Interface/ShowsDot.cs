namespace Fernreach.Client.App.Interface;

/// <summary>Keeps the red dot of a button or a tab lit while its reason in <see cref="DotTable"/> holds.</summary>
public sealed class ShowsDot : Component
{
    /// <summary>A free summons becomes due by the clock, which no store announces.</summary>
    private const float SecondsBetweenLooks = 20;

    public Dot Reason;

    [Bound]
    public SceneObject Lamp = null!;

    protected override void OnCreate() => CallRepeating(Show, SecondsBetweenLooks, SecondsBetweenLooks);

    protected override void OnEnable() => this.DrawFromStores(Show);

    private void Show() => Lamp.SetActive(DotTable.IsLit(Reason));
}
