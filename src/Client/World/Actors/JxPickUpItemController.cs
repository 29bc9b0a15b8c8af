namespace Fernreach.Client.World.Actors;

/// <summary>An item that lies in the world.</summary>
public partial class JxPickUpItemController : Component
{
    public SceneObject? m_showPoint;

    protected override void OnStart() => Pending.Feature();
}
