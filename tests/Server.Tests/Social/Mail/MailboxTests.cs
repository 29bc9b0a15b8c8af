/*
 * Tests the mailbox from sending to claiming, expiry and overflow. Send puts letters in through
 * the server, while Listed and the claims go through the client's requests, so both the stored
 * state and the replies are checked. Time passes only by moving the host's clock, and restarts in
 * between show what has been saved.
 */
using static Fernreach.Protocol.ProtocolId;

namespace Fernreach.Server.Tests.Social.Mail;

public sealed class MailboxTests : IDisposable
{
    private const int Tonic = 100300001,
        Dewdle = 170100036;

    private readonly TestServer _host = new();
    private readonly TestClient _client;

    public MailboxTests() => _client = _host.Join(PreparedSave.FirstRoute);

    private List<MailMsg> Listed => _client.Ask<GetMailSC>(E_RECHARGE_MAILBOX_MSG_5101).mailList;
    private int Tonics => _host.Server.Edit(_client.PlayerId, player => player.Get<Inventory>().Count(Tonic));

    public void Dispose() => _host.Dispose();

    [Fact]
    public void A_letter_is_claimed_once_and_only_by_its_owner()
    {
        // Tonics are counted before the letter is sent, so that the end of the test can tell one
        // payment of 3 from two.
        var (other, tonics) = (_host.Join(PreparedSave.FirstRoute, "Odo"), Tonics);
        Send("Parcel", 3);
        var letter = Assert.Single(Listed);
        Assert.Equal(letter.msgId, _client.Received<NewMailSC>(E_RECHARGE_MAILBOX_MSG_5106).mail!.msgId);
        var claim = new GetMailExtCS { msgId = letter.msgId };

        other.Refused(E_RECHARGE_MAILBOX_MSG_5104, claim);
        other.Refused(E_RECHARGE_MAILBOX_MSG_5103, new CloseMsgCS { msgId = letter.msgId });
        // The claim is made after a restart, so the letter must have been saved and not merely
        // held in memory.
        _host.Restart();
        Assert.Equal(0, _client.Ask<GetMailExtSC>(E_RECHARGE_MAILBOX_MSG_5104, claim).code);
        _client.Refused(E_RECHARGE_MAILBOX_MSG_5104, claim);

        // A letter that runs out hands over what is unclaimed, as the next test shows. This one
        // was claimed, so going past its time must not pay the 3 tonics again.
        _host.Now += 2 * Mailbox.KeptFor;
        Assert.Empty(Listed);
        Assert.Equal(tonics + 3, Tonics);
    }

    [Fact]
    public void What_finds_no_room_stays_in_its_letter_until_that_runs_out()
    {
        var tonics = Tonics;
        _host.Server.Edit(_client.PlayerId, player =>
        {
            // Creatures are granted until the formations are full, so that the one in the letter
            // finds no place.
            while (player.Get<Formations>().HasRoom)
                player.Get<Roster>().Grant(170100010, 1);
            player.Get<Mailbox>().Send("Both", "", [Inventory.Stack(Tonic, 999)], player.Get<Roster>().Roll(Dewdle, 5));
        });

        // A single Send with both items and a creature arrives as two letters, each claimed by
        // itself.
        Assert.Equal(2, Listed.Count);
        Listed.ForEach(letter =>
            _client.Refused(E_RECHARGE_MAILBOX_MSG_5104, new GetMailExtCS { msgId = letter.msgId })
        );
        // A refused claim takes nothing away: both letters remain and no part of the 999 tonics
        // has been paid.
        Assert.Equal((2, tonics), (Listed.Count, Tonics));

        // Once their time is up the letters go and their contents are handed over in spite of the
        // lack of room: all 999 tonics and the one Dewdle.
        _host.Now += Mailbox.KeptFor;
        _host.Restart();
        Assert.Equal((0, tonics + 999), (Listed.Count, Tonics));
        Assert.Single(_host.Server.Edit(_client.PlayerId, player => player.Get<Roster>().All), card =>
            card.cardId == Dewdle
        );
    }

    [Fact]
    public void A_full_mailbox_drops_its_oldest_plain_letters_and_never_a_gift()
    {
        Send("First gift", 1);
        // A stack of 0 tonics makes a plain letter, which may be dropped. With any tonics it is a
        // gift.
        Send("Old note", 0);
        for (var i = 0; i < Mailbox.Capacity; i++)
            Send("Gift", 1);
        Send("New note", 0);

        // The client is shown only the newest letters up to Capacity, though the mailbox below
        // holds Capacity + 2: the new note and every gift. Only the old note was dropped.
        Assert.Equal((Mailbox.Capacity, "New note"), (Listed.Count, Listed[0].title));
        var kept = _host.Server.Edit(_client.PlayerId, player =>
            player.Get<Mailbox>().All.ConvertAll(letter => letter.Title)
        );
        Assert.Equal(["New note", .. Enumerable.Repeat("Gift", Mailbox.Capacity), "First gift"], kept);
    }

    [Fact]
    public void The_welcome_and_each_present_of_the_story_come_once()
    {
        var newcomer = _host.Join(PreparedSave.NewPlayer, "Odo");
        _host.Server.Edit(newcomer.PlayerId, player =>
        {
            // Finishing a main task brings up the next, so the loop runs until the story has none
            // left.
            while (player.Get<TaskLog>().MainTask is { } task)
                player.Get<TaskLog>().Finish(task);
        });
        newcomer.Send(E_READ_PLAYER_ALL_DATA_1005);

        var letters = newcomer.Ask<GetMailSC>(E_RECHARGE_MAILBOX_MSG_5101).mailList;
        // Letters are listed newest first, so the welcome is last and the one with a creature is
        // the second newest.
        Assert.Equal([false, true, false, false], letters.Select(letter => letter.card != null));
        Assert.Equal("Welcome to Fernreach", letters[^1].title);
    }

    private void Send(string title, int tonics) =>
        _host.Server.Edit(_client.PlayerId, player =>
            player.Get<Mailbox>().Send(title, "", [Inventory.Stack(Tonic, tonics)])
        );
}
