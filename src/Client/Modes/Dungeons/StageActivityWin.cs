namespace Fernreach.Client.Modes.Dungeons;

/// <summary>The window of the stage activity.</summary>
public class StageActivityWin : Component
{
    public static void CreateWindow() => Pending.Feature();
}
