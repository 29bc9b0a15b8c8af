namespace Fernreach.Client.Modes.Dungeons;

/// <summary>The way into the champion tower.</summary>
public partial class JxChampionLoadMgr
{
    public static void EnterScene() => Pending.Feature();
}
