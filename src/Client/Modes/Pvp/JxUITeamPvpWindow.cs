namespace Fernreach.Client.Modes.Pvp;

/// <summary>The lobby of the two-against-two battles.</summary>
public partial class JxUITeamPvpWindow : Component
{
    public static void OpenWindowReq() => Pending.Feature();
}
