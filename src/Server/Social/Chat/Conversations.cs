/*
 * Takes in what a player says, stores it and brings it to those who may hear it. Say checks the
 * text and chooses the channel, and each channel's path ends in Post, which paces, stamps and
 * stores the line. World and private lines are then pushed to their hearers, while lines on the
 * all-server channel wait until clients poll for them. SendRecent replays stored lines at login.
 * The rows and the clock are shared by all players, but State belongs to one.
 */
using static Fernreach.Tables.Social.ChatChannel;

namespace Fernreach.Server.Social.Chat;

public sealed class ConversationsState() : SavedState("chat")
{
    public DateTimeOffset LastSpoke { get; set; }
    /// <summary>
    /// Kept apart from LastSpoke, so a bubble does not delay a line, nor a line a bubble.
    /// </summary>
    public DateTimeOffset LastBubble { get; set; }
    public int FreeLinesUsed { get; set; }

    /// <summary>The time up to which private lines are known to have reached the client.</summary>
    public long HeardUpTo { get; set; }

    /// <summary>The time of the newest private line to this player.</summary>
    public long LastAddressed { get; set; }
}

/// <summary>A private line has reached this player.</summary>
public sealed record Addressed(int SenderId) : GameEvent;

/// <summary>What a player says and hears. Sender, time and kind of a line are the server's, never the request's.</summary>
public sealed partial class Conversations : Feature<ConversationsState>
{
    private const int LongestLine = 100;
    /// <summary>
    /// Counted for each pair of channel and audience in Post. At login it also limits the private
    /// lines received and those sent, each on its own.
    /// </summary>
    private const int LinesKept = 100;
    private const int LinesShown = 30;
    private const int Bubbles = 6;

    private static readonly TimeSpan BetweenLines = TimeSpan.FromSeconds(1);

    private RowList<SaidLine> Lines => Call.Rows<SaidLine>();

    /// <summary>
    /// Paid lines are counted as used too, so the count can pass the limit. If 5 were free and 7
    /// used, this would give 0 and not -2.
    /// </summary>
    private int FreeLinesLeft => Math.Max(ChatRules.FreeLines - State.FreeLinesUsed, 0);

    private static string Checked(string? typed)
    {
        var text = typed?.Trim() ?? "";
        Require(VisibleText.IsIn(text), "Write something first.");
        Require(text.TypedLength <= LongestLine, $"A line has at most {LongestLine} characters.");
        // The two separators are named because IsControl is false for them, though they break a
        // line as well.
        Require(
            !text.Any(letter => char.IsControl(letter) || letter is '\u2028' or '\u2029'),
            "A line cannot hold control characters."
        );
        // Reading the first letter needs the first check above, which refuses a line with nothing
        // in it.
        Require(text[0] != '/', "A line cannot begin with a slash.");
        return text;
    }

    /// <summary>The sender's client shows the line itself, so it is not sent back.</summary>
    [Handles(ProtocolId.E_SEND_CHATTING_MSG_5002)]
    private SendChatSC Say(SendChatCS request)
    {
        var (message, price) = (new ChatMsg { chatStr = Checked(request.chatStr) }, 0);
        switch ((ChatChannel)request.chatType)
        {
            case ChatChannel.World:
                TellRealm(message);
                break;
            case Private:
                Whisper(message, Call.GetPlayer(request.toplayerId));
                break;
            case AllServer:
                // The price is settled before the count goes up. With one free line left, this
                // line costs nothing and the reply reports 0 left; the next costs LinePrice.
                price = FreeLinesLeft > 0 ? 0 : ChatRules.LinePrice;
                Get<Inventory>().Charge(ItemId.E_CRYSTAL, price);
                State.FreeLinesUsed++;
                Post(AllServer, 0, message);
                break;
            default:
                throw new Refusal("You are in no guild.");
        }
        // Post has stamped the message by now, so the sender learns the time under which the line
        // is stored.
        return new()
        {
            chatTime = message.chatTime,
            chatStr = message.chatStr,
            usecrystal = price,
            allSrvChatSurplus = FreeLinesLeft,
        };
    }

    /// <summary>The mark is the id of the last line read. One past the end comes from another server's list.</summary>
    [Handles(ProtocolId.E_GET_ALL_CHAT_DATA_MSG_5010)]
    private SendWordChatSC Poll(SendWordChatCS request)
    {
        // The client polls for as long as it runs, and whatever waits for it comes along.
        State.HeardUpTo = Math.Max(State.HeardUpTo, State.LastAddressed);
        var newest = NewestFirst(AllServer, 0).FirstOrDefault()?.Id ?? 0;
        var reply = new SendWordChatSC { lastRead = (int)newest };
        // If the newest id is 40, a mark of 37 brings the lines after 37, while a mark of 55
        // counts as 0 and brings the latest ones. The reply's own mark is 40 in both cases, even
        // when blocked senders or the limit kept some lines out, so those are not offered again.
        long mark = request.lastRead > newest ? 0 : request.lastRead;
        if (mark < newest)
            reply.worldChatList.AddRange(
                Readable(
                    NewestFirst(AllServer, 0).Where(line => line.Id > mark),
                    Math.Min(request.maxCount, LinesShown)
                )
            );
        return reply;
    }

    [Handles(ProtocolId.E_BUBBLING_EMOTICON_5011)]
    private BubblingSC ShowBubble(BubblingCS request)
    {
        Require(
            int.TryParse(request.bubblingStr, out var number) && number is >= 1 and <= Bubbles,
            "There is no such bubble."
        );
        State.LastBubble = Paced(State.LastBubble);
        // Written anew from the parsed number, so "03" goes out as "3" and nothing else that was
        // typed is passed on.
        var bubble = new BubblingSC { playerId = Player.Id, bubblingStr = $"{number}" };
        foreach (
            var other in Get<Whereabouts>().Neighbours().Select(near => Call.GetPlayer(near.PlayerId)).Where(Hears)
        )
            other.Push(ProtocolId.E_BUBBLING_EMOTICON_5011, bubble);
        return bubble;
    }

    [AtLogin(LoginPhase.Progress)]
    private void SendRecent()
    {
        SendFreeLines();
        var heardUpTo = Math.Max(State.HeardUpTo, Get<PublicProfile>().State.SurelyPresent.ToUnixTimeMilliseconds());
        // The client gets the mark as it was before this login, so it must be read before
        // HeardUpTo moves on below.
        var recent = new GetChatSC { prevChatTime = (ulong)heardUpTo };
        recent.worldChatList.AddRange(Readable(NewestFirst(ChatChannel.World, Player.RealmId), LinesShown));
        // The player's own private lines are stored under their receivers, so they need a query by
        // sender. Withheld ones are included here, though they are left out of what a receiver
        // gets.
        var own = Lines
            .Where(line => line.SenderId == Player.Id && line.Channel == Private)
            .OrderByDescending(line => line.Id);
        recent.playerChatList.AddRange(
            Readable(NewestFirst(Private, Player.Id).Where(line => !line.IsWithheld), LinesKept)
                .Concat(own.Take(LinesKept).ToList().Select(line => line.Message))
                .OrderBy(message => message.chatTime)
                .Select(WithPartner)
        );
        // The clock's last time covers each line stored so far, on any channel.
        State.HeardUpTo = Call.Shared<ChatClock>().Last;
        Push(ProtocolId.E_GET_CHATTING_MSG_5001, recent);
    }

    [Listens]
    private void RenewFreeLines(NewDay _) => State.FreeLinesUsed = 0;

    [Renewed]
    private void SendFreeLines() =>
        Push(
            ProtocolId.E_GET_ALL_CHAT_FREE_TIMES_5013,
            new SendWordChatSurplusSC { allSrvChatSurplus = FreeLinesLeft }
        );

    private SaidLine TellRealm(ChatMsg message)
    {
        // Storing comes first because Post fills in the time and the sender that the pushed
        // message must carry.
        var line = Post(ChatChannel.World, Player.RealmId, message);
        foreach (
            var other in Call
                .OnlinePlayers.Where(other => other != Player && other.RealmId == Player.RealmId)
                .Where(Hears)
        )
            other.Push(ProtocolId.E_GET_CHATTING_MSG_5001, new GetChatSC { worldChatList = { message } });
        return line;
    }

    private void Whisper(ChatMsg message, Player receiver)
    {
        Require(receiver != Player, "That is you.");
        Require(!Get<Blocks>().Has(receiver.Id), "Unblock that player first.");
        message.recvID = receiver.Id;
        var line = Post(Private, receiver.Id, message);
        // One clock stamps all chat, so this also marks every earlier line to the sender as heard.
        State.HeardUpTo = (long)message.chatTime;
        // A withheld line stays stored and the sender gets the usual reply, but the receiver gets
        // no push, no event and no new LastAddressed.
        line.IsWithheld = !Hears(receiver);
        if (line.IsWithheld)
            return;
        // A push does not prove that the line arrived. The receiver's next poll does, and copies
        // this time to HeardUpTo.
        receiver.Get<Conversations>().State.LastAddressed = (long)message.chatTime;
        receiver.Push(ProtocolId.E_GET_CHATTING_MSG_5001, new GetChatSC { playerChatList = { message } });
        receiver.Raise(new Addressed(Player.Id));
    }

    /// <summary>Signs, dates and stores a line.</summary>
    private SaidLine Post(ChatChannel channel, int audience, ChatMsg message)
    {
        // Comes first, so that a line sent too soon is refused before the clock moves or old lines
        // are removed.
        State.LastSpoke = Paced(State.LastSpoke);
        var clock = Call.Shared<ChatClock>();
        // Times grow strictly, even within one millisecond or when the system clock goes back. If
        // the last was 1000 and it is now 1000, the line gets 1001; if it is now 5000, it gets
        // 5000.
        message.chatTime = (ulong)(clock.Last = Math.Max(Now.ToUnixTimeMilliseconds(), clock.Last + 1));
        (message.sendID, message.playerInfo, message.SrvId) = (Player.Id, Get<PublicProfile>().Brief(), Player.RealmId);
        message.SrvName = Call.Options.Realms.Find(realm => realm.Id == Player.RealmId)?.Name ?? "";
        // Skips the newest 99 and removes the rest, which makes 100 with the line added next.
        NewestFirst(channel, audience).Skip(LinesKept - 1).RemoveAll();
        return Lines.Add(
            new()
            {
                Channel = channel,
                Audience = audience,
                SenderId = Player.Id,
                Message = message,
            }
        );
    }

    private DateTimeOffset Paced(DateTimeOffset last)
    {
        // Duration drops the sign, so a last time that lies ahead by a second or more does not
        // lock the player out. The caller must store the returned time, or the pace is not kept.
        Require((Now - last).Duration() >= BetweenLines, "Not so fast: one line a second.");
        return Now;
    }

    /// <summary>
    /// Asks the other player's blocks, not this player's own.
    /// </summary>
    private bool Hears(Player other) => !other.Get<Blocks>().Has(Player.Id);

    private RowQuery<SaidLine> NewestFirst(ChatChannel channel, int audience) =>
        Lines.Where(line => line.Channel == channel && line.Audience == audience).OrderByDescending(line => line.Id);

    /// <summary>The latest lines by anybody whom the player has not blocked, oldest first.</summary>
    private IEnumerable<ChatMsg> Readable(RowQuery<SaidLine> newestFirst, int count)
    {
        // Blocked senders are dropped before Take, so their lines do not use up the count.
        var blocked = Get<Blocks>().Ids;
        return newestFirst
            .Where(line => !blocked.Contains(line.SenderId))
            .Take(count)
            .ToList()
            .Select(line => line.Message)
            .Reverse();
    }

    /// <summary>
    /// The client names a conversation by the summary in its first line, so the player's own lines carry the partner's, and none an older name.
    /// </summary>
    private ChatMsg WithPartner(ChatMsg line) =>
        new()
        {
            chatTime = line.chatTime,
            chatStr = line.chatStr,
            sendID = line.sendID,
            recvID = line.recvID,
            playerInfo = Call.GetPlayer(line.sendID == Player.Id ? line.recvID : line.sendID)
                .Get<PublicProfile>()
                .Brief(),
        };
}
