namespace Fernreach.Client.Modes.Pairs;

/// <summary>The lobby of the two-against-two battles.</summary>
public partial class JxUITeamPvpWindow : Component
{
    public static void OpenWindowReq() => Pending.Feature();

    public static JxUITeamPvpWindow? GetInstance() => Pending.Feature<JxUITeamPvpWindow?>(null);

    public static void Create(Team2PInfoSC room) => Pending.Feature();

    public static void TeamMateCreate(Team2PJoinSC joined) => Pending.Feature();
}
