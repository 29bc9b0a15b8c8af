namespace Fernreach.Server.Social.Chat;

/// <summary>A line of chat. Each audience keeps only its latest.</summary>
[IndexedBy(nameof(Channel), nameof(Audience))]
[IndexedBy(nameof(SenderId))]
public sealed class SaidLine() : SavedRow("chat-lines")
{
    public ChatChannel Channel { get; set; }

    /// <summary>The realm of a world line, the receiver of a private one, and 0 on the all-server channel.</summary>
    public int Audience { get; set; }
    public int SenderId { get; set; }
    public ChatMsg Message { get; set; } = new();

    /// <summary>The receiver had blocked the sender, and is not shown the line after lifting the block either.</summary>
    public bool IsWithheld { get; set; }

    /// <summary>The creature that the line shares, as it was then.</summary>
    public Card? Creature { get; set; }
}

/// <summary>The client tells lines apart by their time, so no two get the same.</summary>
public sealed class ChatClock() : SavedState("chat-clock")
{
    public long Last { get; set; }
}
