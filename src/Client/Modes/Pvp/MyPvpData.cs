namespace Fernreach.Client.Modes.Pvp;

/// <summary>The player's standing in the arena.</summary>
public partial class MyPvpData
{
    public int MMyPvpLevel;
}
