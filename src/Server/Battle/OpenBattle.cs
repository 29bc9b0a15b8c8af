namespace Fernreach.Server.Battle;

/// <summary>The battle that the client is playing. Its report names neither the enemies nor the stage, so the server remembers them.</summary>
public sealed class OpenBattle
{
    public DateOnly BegunOn { get; set; }

    /// <summary>0 in a wild battle.</summary>
    public int NpcId { get; set; }
    public int GrassId { get; set; }
    public bool CanCatch { get; set; }

    /// <summary>The enemies, less those that have been caught.</summary>
    public List<Enemy> Enemies { get; set; } = [];

    /// <summary>The instance ids of the team that began it.</summary>
    public List<long> Fighters { get; set; } = [];

    /// <summary>Taken with the report, so that nobody pays for a game that was cut short.</summary>
    public List<ItemMsg> Cost { get; set; } = [];

    /// <summary>What a win pays. It is rolled at the start, because a stage's start reply shows it.</summary>
    public List<ItemMsg> Reward { get; set; } = [];

    /// <summary>What a win gives each creature that is still standing.</summary>
    public int CreatureExp { get; set; }

    /// <summary>The player has been asked at a login whether to go on with it.</summary>
    public bool WasOffered { get; set; }
}
