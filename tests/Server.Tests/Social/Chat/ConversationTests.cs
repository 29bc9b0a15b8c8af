/*
 * Has Tamsin and Odo talk on the world, private and all-server channels and checks who hears what,
 * what is refused and what a line costs. Say speaks for Tamsin and first moves the clock by a
 * second, so lines sent through it keep clear of the limit on pace. Odo listens in two ways:
 * AtLogin reads the history that comes with a full read, and Poll asks for lines after a mark.
 * Reading is not neutral, since it moves the mark of what a player has already seen.
 */
using static Fernreach.Protocol.ProtocolId;

namespace Fernreach.Server.Tests.Social.Chat;

public sealed class ConversationTests : IDisposable
{
    private readonly TestServer _host = new();
    private readonly TestClient _tamsin,
        _odo;

    public ConversationTests() =>
        (_tamsin, _odo) = (_host.Join(PreparedSave.WellStocked), _host.Join(PreparedSave.WellStocked, "Odo"));

    public void Dispose() => _host.Dispose();

    [Fact]
    public void Unfit_and_hasty_lines_are_refused_and_reach_nobody()
    {
        // The escapes are characters that show nothing, so such lines count as empty. The 101
        // letters are one above the limit, and a leading space does not hide a command.
        foreach (
            var text in new[]
            {
                "",
                "  ",
                "\u200B\u2060",
                "\u3164",
                new('a', 101),
                "two\nlines",
                "/command",
                " /command",
            }
        )
            _tamsin.Refused(E_SEND_CHATTING_MSG_5002, Line(text));
        // The text is fit in both of these; what is refused is the channel and talking to oneself.
        _tamsin.Refused(E_SEND_CHATTING_MSG_5002, Line("hello", ChatChannel.Guild));
        _tamsin.Refused(E_SEND_CHATTING_MSG_5002, Line("hello", ChatChannel.Private, _tamsin.PlayerId));
        Say(new('a', 100));
        // The clock has not moved since the line of exactly 100 letters was accepted, so this one
        // comes too soon.
        Assert.Contains("fast", _tamsin.Refused(E_SEND_CHATTING_MSG_5002, Line("again")));

        // Single shows that none of the refused lines was kept.
        var heard = Assert.Single(AtLogin(_odo).worldChatList);
        Assert.Equal((_tamsin.PlayerId, "Tamsin", 0), (heard.sendID, heard.playerInfo!.name, heard.msgType));
    }

    [Fact]
    public void Lines_of_one_instant_get_rising_times_and_a_conversation_has_its_partners_new_name()
    {
        Say("one", ChatChannel.Private, _odo.PlayerId);
        // Sent directly and not through Say, so the clock stands still and both lines fall on one
        // instant. Their times must differ all the same.
        _odo.Ask<SendChatSC>(E_SEND_CHATTING_MSG_5002, Line("two", ChatChannel.Private, _tamsin.PlayerId));
        _odo.Ask<ResetNameSC>(E_CONFIRM_RENAME_MSG_6002, new ResetNameCS { resetName = "Odon" });

        var history = AtLogin(_tamsin);
        // Tamsin wrote the first line, yet both bear Odo's new name: playerInfo describes the
        // partner in the conversation, not the writer.
        Assert.Equal(["Odon", "Odon"], history.playerChatList.Select(line => line.playerInfo!.name));
        Assert.True(history.playerChatList[0].chatTime < history.playerChatList[1].chatTime);
        Assert.True(history.prevChatTime < history.playerChatList[1].chatTime);
        // The first read has moved the mark up to the last line, so a second one finds nothing
        // new.
        Assert.Equal(history.playerChatList[1].chatTime, AtLogin(_tamsin).prevChatTime);
    }

    [Fact]
    public void A_private_line_that_came_with_a_poll_is_not_new_at_the_next_login()
    {
        Say("psst", ChatChannel.Private, _odo.PlayerId);
        // Fetching the line by a poll counts as reading it, just as a login does.
        _odo.Send(E_GET_ALL_CHAT_DATA_MSG_5010, new SendWordChatCS());

        var history = AtLogin(_odo);
        Assert.Equal(history.playerChatList[^1].chatTime, history.prevChatTime);
    }

    [Fact]
    public void A_blocked_player_is_heard_on_no_channel_and_a_private_line_stays_withheld()
    {
        _odo.Send(E_SEND_BLACKLIST_MSG_5003, new SetBlacklistCS { playerId = _tamsin.PlayerId, enable = 1 });
        Say("world");
        Say("private", ChatChannel.Private, _odo.PlayerId);
        Say("everywhere", ChatChannel.AllServer);
        // Lines and emoticons of a blocked player are accepted as usual, so nothing tells the
        // sender of the block. Only the application for friendship is refused.
        _tamsin.Ask<BubblingSC>(E_BUBBLING_EMOTICON_5011, new BubblingCS { bubblingStr = "1" });
        _tamsin.Refused(E_APPLY_FRIENDS_MSG_5203, new ApplyFriendCS { friendId = _odo.PlayerId });

        Assert.Empty(Poll(_odo, 0).worldChatList);
        Assert.DoesNotContain(_odo.Frames, frame => frame.Id is E_GET_CHATTING_MSG_5001 or E_BUBBLING_EMOTICON_5011);
        Assert.Empty(AtLogin(_odo).worldChatList);
        // With enable left at zero this lifts the block. The private line sent meanwhile must not
        // turn up afterwards.
        _odo.Send(E_SEND_BLACKLIST_MSG_5003, new SetBlacklistCS { playerId = _tamsin.PlayerId });
        Assert.Empty(AtLogin(_odo).playerChatList);
    }

    [Fact]
    public void All_server_lines_cost_crystals_after_the_free_ones_and_a_stale_mark_starts_over()
    {
        var before = Crystals();
        // The loop runs one time more than there are free lines, so exactly one line is paid for.
        for (var line = 0; line <= ChatRules.FreeLines; line++)
            Say($"line {line}", ChatChannel.AllServer);
        Assert.Equal(before - ChatRules.LinePrice, Crystals());

        // The mark 9999 lies beyond the last line. The server then starts from the beginning,
        // where it could otherwise return nothing for ever.
        var first = Poll(_odo, 9999);
        Assert.Equal(ChatRules.FreeLines + 1, first.worldChatList.Count);
        Assert.Empty(Poll(_odo, first.lastRead).worldChatList);

        _host.Now += TimeSpan.FromDays(1);
        // A new day restores the free lines, and this one has just used the first.
        Assert.Equal(ChatRules.FreeLines - 1, Say("morning", ChatChannel.AllServer).allSrvChatSurplus);

        int Crystals() =>
            _host.Server.Edit(_tamsin.PlayerId, player => player.Get<Inventory>().Count(ItemId.E_CRYSTAL));
    }

    [Fact]
    public void Only_ones_own_creature_can_be_shared_and_only_a_shared_one_looked_at()
    {
        var card = _host.Server.Edit(_tamsin.PlayerId, player =>
            player.Get<Roster>().All.First(player.Get<Conversations>().CanShare)
        );
        var (share, look) = (
            new ItemExhibitionCS { itemType = ChatRules.SharedCreature, petId = card.id },
            new ItemExhibitionInfoCS { targetId = _tamsin.PlayerId, petId = card.id }
        );
        _odo.Refused(E_LAST_CHAT_MSG_5007, share);
        // Odo may not look at the creature until its owner has shared it; the same request
        // succeeds at the end.
        _odo.Refused(E_LAST_CHAT_MSG_5008, look);
        _tamsin.Refused(E_LAST_CHAT_MSG_5007, new ItemExhibitionCS { itemType = 9 });

        _tamsin.Send(E_LAST_CHAT_MSG_5007, share);
        Assert.Equal(card.cardId, _odo.Ask<ItemExhibitionInfoSC>(E_LAST_CHAT_MSG_5008, look).cardInfo!.cardId);
    }

    private static SendChatCS Line(string text, ChatChannel channel = ChatChannel.World, int to = 0) =>
        new()
        {
            chatStr = text,
            chatType = (int)channel,
            toplayerId = to,
        };

    private static GetChatSC AtLogin(TestClient client)
    {
        client.Send(E_READ_PLAYER_ALL_DATA_1005);
        return client.Received<GetChatSC>(E_GET_CHATTING_MSG_5001);
    }

    private static SendWordChatSC Poll(TestClient client, int mark) =>
        client.Ask<SendWordChatSC>(E_GET_ALL_CHAT_DATA_MSG_5010, new SendWordChatCS { lastRead = mark, maxCount = 30 });

    private SendChatSC Say(string text, ChatChannel channel = ChatChannel.World, int to = 0)
    {
        _host.Now += TimeSpan.FromSeconds(1);
        return _tamsin.Ask<SendChatSC>(E_SEND_CHATTING_MSG_5002, Line(text, channel, to));
    }
}
