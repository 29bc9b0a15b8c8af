namespace Fernreach.Client.Modes.Dungeons;

/// <summary>The window of the two-player party.</summary>
public partial class JxTeamInfoPanel : JxUIWindow
{
    public static void CreateWin() => Pending.Feature();
}
