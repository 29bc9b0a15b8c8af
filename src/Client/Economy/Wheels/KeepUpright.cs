namespace Fernreach.Client.Economy.Wheels;

/// <summary>Holds its object upright on a wheel that turns, so that its figures can be read all around.</summary>
public sealed class KeepUpright : Component
{
    protected override void OnLateUpdate() => Object.Rotation = Quaternion.Identity;
}
