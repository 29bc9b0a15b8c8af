namespace Fernreach.Client.Creatures.Teams;

/// <summary>The player's teams, one per game mode.</summary>
public partial class JxTeamsData
{
    private static JxTeamsData? m_self;

    public static JxTeamsData SharedInstance => m_self ??= new JxTeamsData();

    public int GetTeamsCombatPower(TeamType teamType) => Pending.Feature(0);
}
