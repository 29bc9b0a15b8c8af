namespace Fernreach.Client.Battle.Control;

/// <summary>How a guild-war battle ended, which picks the text of its result.</summary>
public enum GuildWarEnd
{
    Fought = 1,
    TurnLimit = 2,
    WarClosed = 3,
}
