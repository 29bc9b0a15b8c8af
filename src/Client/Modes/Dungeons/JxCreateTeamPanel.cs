namespace Fernreach.Client.Modes.Dungeons;

/// <summary>Forms a party for the team dungeon.</summary>
public class JxCreateTeamPanel : Component
{
    public static JxCreateTeamPanel? CreateWin() => Pending.Feature<JxCreateTeamPanel?>(null);

    public void SetFindTeamBtn() => Pending.Feature();
}
