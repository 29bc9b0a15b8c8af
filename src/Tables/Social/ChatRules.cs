namespace Fernreach.Tables.Social;

/// <summary>The channel numbers on the wire.</summary>
public enum ChatChannel
{
    World = 1,
    Guild = 2,
    Private = 3,
    AllServer = 4,
}

/// <summary>What both ends must know of the chat.</summary>
public static class ChatRules
{
    /// <summary>The kinds of line that end in a link.</summary>
    public const int SharedItem = 1,
        SharedCreature = 2,
        SharedHatch = 5;

    /// <summary>The item type of a request to share an entry of hatching with others.</summary>
    public const int HatchRequest = 3;

    /// <summary>All-server lines: how many a day are free, and the crystals that each further one costs.</summary>
    public const int FreeLines = 5,
        LinePrice = 10;
}
