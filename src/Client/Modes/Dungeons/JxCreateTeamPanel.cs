namespace Fernreach.Client.Modes.Dungeons;

/// <summary>Forms a party for the team dungeon.</summary>
public class JxCreateTeamPanel : Component
{
    public static void CreateWin() => Pending.Feature();
}
