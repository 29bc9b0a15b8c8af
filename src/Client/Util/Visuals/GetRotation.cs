namespace Fernreach.Client.Util.Visuals;

/// <summary>Logs its object's rotation and the mirrored one, as a help in placing effects.</summary>
public class GetRotation : Component
{
    protected override void OnStart()
    {
        Log.Error("eularAngles=" + Object.EulerAngles);
        Log.Error("localRotation=" + Object.LocalRotation);
        Log.Error($"new eularAngles={Object.EulerAngles}{FlipEffect.Mirrored(Object.EulerAngles).WithZ(0)}");
    }
}
