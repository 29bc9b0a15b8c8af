namespace Fernreach.Server.Social.Mail;

/// <summary>
/// The one way in which features write to a player, online or not. A gift is never lost: it waits until it is claimed,
/// and is handed over, room or no room, when its letter runs out.
/// </summary>
public sealed class Mailbox : Feature
{
    /// <summary>As many as the window counts to. Gifts beyond it show as others are claimed.</summary>
    public const int Capacity = 50;

    private const int PlainKind = 1;
    private const int CreatureKind = 9;

    public static readonly TimeSpan KeptFor = TimeSpan.FromDays(30);

    private RowList<Letter> Letters => Call.Rows<Letter>();

    private RowQuery<Letter> NewestFirst =>
        Letters.Where(letter => letter.OwnerId == Player.Id).OrderByDescending(letter => letter.Id);

    /// <summary>The player's letters, the newest first.</summary>
    public List<Letter> All => NewestFirst.ToList();

    /// <summary>Sends a letter. A bot reads none, and takes the gifts at once.</summary>
    /// <param name="creature">One that belongs to nobody: freshly rolled, or taken from its last owner.</param>
    public void Send(string title, string body, IEnumerable<ItemMsg>? items = null, Card? creature = null)
    {
        var stacks = Inventory.Merge(items ?? []).FindAll(stack => stack.itemCount > 0);
        stacks.ForEach(stack => Get<Inventory>().Row(stack.itemId));
        creature?.following = false;
        // The window shows no items beside a creature, so they go in a letter of their own.
        if (stacks.Count > 0 || creature == null)
            Deliver(
                new()
                {
                    Title = title,
                    Body = body,
                    Items = stacks,
                }
            );
        if (creature != null)
            Deliver(
                new()
                {
                    Title = title,
                    Body = body,
                    Creature = creature,
                }
            );
    }

    /// <summary>Sends the rewards that were earned, and not claimed before they were renewed. Writes nothing if there are none.</summary>
    public void SendUnclaimed(string title, string body, IEnumerable<int> drops)
    {
        var owed = drops.SelectMany(drop => Get<Inventory>().Roll(drop)).ToList();
        if (owed.Count > 0)
            Send(title, body, owed);
    }

    private void Deliver(Letter letter)
    {
        if (Player.IsBot)
        {
            HandOver(letter);
            return;
        }
        (letter.OwnerId, letter.Sent) = (Player.Id, Now);
        Letters.Add(letter);
        Player.Deadlines.Set(new LetterExpires(letter.Id), Now + KeptFor);
        Push(ProtocolId.E_RECHARGE_MAILBOX_MSG_5106, new NewMailSC { mail = Describe(letter) });

        var excess = NewestFirst.Count() - Capacity;
        if (excess > 0)
            All.Skip(1).Where(older => !older.HasGift).TakeLast(excess).ToList().ForEach(Discard);
    }

    [Handles(ProtocolId.E_RECHARGE_MAILBOX_MSG_5101)]
    private GetMailSC List()
    {
        var list = new GetMailSC();
        list.mailList.AddRange(NewestFirst.Take(Capacity).ToList().Select(Describe));
        return list;
    }

    /// <summary>A lack of room is an error reply: the reply's own failure code would offer to delete the letter.</summary>
    [Handles(ProtocolId.E_RECHARGE_MAILBOX_MSG_5104)]
    private GetMailExtSC Claim(GetMailExtCS request)
    {
        var letter = Owned(request.msgId);
        letter.Items.ForEach(stack => Get<Inventory>().GrantIfRoom(stack.itemId, stack.itemCount));
        if (letter.Creature is { } creature)
        {
            Require(Get<Formations>().HasRoom, "Your storage is full.");
            Require(Tables.Species(creature.cardId) != null, "This version of the game does not know that creature.");
            Get<Roster>().Add(creature);
        }
        Discard(letter);
        return new();
    }

    [Handles(ProtocolId.E_RECHARGE_MAILBOX_MSG_5103)]
    private void Delete(CloseMsgCS request) => Discard(Owned(request.msgId));

    [Listens]
    private void Expire(LetterExpires expiry)
    {
        var letter = Owned(expiry.LetterId);
        HandOver(letter);
        Discard(letter);
    }

    private void HandOver(Letter letter)
    {
        Get<Inventory>().Grant(letter.Items);
        if (letter.Creature is { } creature)
            Get<Roster>().Add(creature, present: false);
    }

    private Letter Owned(long id) =>
        Letters.Find(id) is { } letter && letter.OwnerId == Player.Id
            ? letter
            : throw new Refusal("That letter is gone.");

    private void Discard(Letter letter)
    {
        Letters.Remove(letter);
        Player.Deadlines.Cancel(new LetterExpires(letter.Id));
    }

    private MailMsg Describe(Letter letter)
    {
        var mail = new MailMsg
        {
            msgId = letter.Id,
            msgTime = letter.Sent.ToUnixTimeMilliseconds(),
            title = letter.Title,
            msgStr = letter.Body,
            recvID = Player.Id,
            playerInfo = new() { name = PlayerNames.PostOffice },
            mailType = letter.Creature == null ? PlainKind : CreatureKind,
            liveTime = Math.Max((int)(letter.Sent + KeptFor - Now).TotalSeconds, 0),
            card = letter.Creature,
        };
        mail.award_list.AddRange(letter.Items);
        return mail;
    }
}
