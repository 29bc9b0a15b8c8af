namespace Fernreach.Client.Util.Visuals;

/// <summary>Mirrors an effect once, for the other side of a battle.</summary>
public class FlipEffect : Component
{
    internal static Vector3 Mirrored(Vector3 angles) => new(360f - angles.X, 180f - angles.Y, angles.Z);

    protected override void OnStart() => Object.EulerAngles = Mirrored(Object.EulerAngles);
}
