namespace Fernreach.Server.Social.Mail;

/// <summary>A letter from the game. It holds items or a creature, or neither.</summary>
[IndexedBy(nameof(OwnerId))]
public sealed class Letter() : SavedRow("letters")
{
    public int OwnerId { get; set; }
    public DateTimeOffset Sent { get; set; }
    public string Title { get; set; } = "";
    public string Body { get; set; } = "";
    public List<ItemMsg> Items { get; set; } = [];
    public Card? Creature { get; set; }

    public bool HasGift => Items.Count > 0 || Creature != null;
}

[Stored("letter-expires"), ByCalendar]
public sealed record LetterExpires(long LetterId) : Deadline;
