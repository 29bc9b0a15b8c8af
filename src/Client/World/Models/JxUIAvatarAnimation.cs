namespace Fernreach.Client.World.Models;

/// <summary>Keeps a model in a window moving.</summary>
public class JxUIAvatarAnimation : Component
{
    protected override void OnStart() => Pending.Feature();
}
