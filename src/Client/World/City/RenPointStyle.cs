namespace Fernreach.Client.World.City;

/// <summary>The kinds of red dot on the main screen.</summary>
public enum RenPointStyle
{
    E_REDPOINT_ACTIVITYING = 4,
    E_REDPOINT_GUILD = 12,
    E_REDPOINT_VIPGIFT = 15,
    E_REDPOINT_WEAR = 21,
}
