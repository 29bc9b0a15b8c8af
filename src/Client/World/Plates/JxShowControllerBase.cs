namespace Fernreach.Client.World.Plates;

/// <summary>Something that hangs over an actor and always faces the view.</summary>
public class JxShowControllerBase : Component
{
    protected override void OnLateUpdate()
    {
        if (CameraMgr.Existing is { } view && Object.Forward != view.Object.Forward)
            Object.Rotation = view.Object.Rotation;
    }
}
