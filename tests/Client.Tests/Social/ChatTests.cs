/*
 * Checks the markup made from a chat line and the limits of the chat store. The store test feeds
 * one large batch and then a single message, because the second step depends on what the first
 * left behind.
 */
namespace Fernreach.Client.Tests.Social;

public sealed class ChatTests : EngineTest
{
    /// <summary>
    /// Square brackets typed by a player become round ones, so they cannot act as markup. A shared
    /// item is underlined and coloured, and its trailing number is left out; a line whose parts do
    /// not fit gives an empty string.
    /// </summary>
    [Theory]
    [InlineData(0, "[ff0000]free[-] gold", "(ff0000)free(-) gold")]
    [InlineData(1, "Look: +Sure Orb+2", "Look: [u][FF0000FF]Sure Orb[-][/u]")]
    [InlineData(2, "+[b]Kiln+1", "[u][FF00E6FF](b)Kiln[-][/u]")]
    [InlineData(5, "Egg: +Kiln+4", "Egg: [u][fc57faFF]Kiln[-][/u]")]
    [InlineData(1, "Look: +Sure Orb+3", "")]
    [InlineData(2, "no parts", "")]
    public void A_line_marks_up_what_is_shared_and_nothing_that_a_player_wrote(int type, string text, string markup) =>
        Assert.Equal(markup, ChatLine.Of(new() { msgType = type, chatStr = text }).Markup);

    [Fact]
    public void The_store_keeps_the_newest_lines_and_files_each_private_one_once()
    {
        var store = new JxChattingDataMgr();
        int own = JxPlayer.sharedInstance.GetId();
        var batch = new GetChatSC { prevChatTime = 25 };
        batch.worldChatList.AddRange(Enumerable.Range(1, 35).Select(time => new ChatMsg { chatTime = (ulong)time }));
        batch.playerChatList.AddRange(
            Enumerable
                .Range(1, 25)
                .Select(n => new ChatMsg
                {
                    chatTime = (ulong)n,
                    sendID = 900 + n,
                    recvID = own,
                })
        );
        store.UpdateChattingMsgList(batch);
        // Of the times 1 to 35 the line at the front is 6, so the newest 30 remain.
        Assert.Equal(6UL, store.GetWorldChattingList()[0].chatTime);
        Assert.Equal(906, store.GetLeastMsgInfo().targetId);
        Assert.False(store.IsPrivateChatHaveRed);

        store.UpdateChattingMsgList(
            new GetChatSC
            {
                playerChatList =
                {
                    new()
                    {
                        // An own message is filed under its receiver. It joins the talk with 925
                        // as its second line, so no new talk is opened that would push out 906.
                        chatTime = 26,
                        sendID = own,
                        recvID = 925,
                    },
                },
            }
        );
        Assert.Equal(2, store.GetPrivateMsgInfo(925)!.chatmsglist.Count);
        Assert.Equal(906, store.GetLeastMsgInfo().targetId);
        Assert.True(store.IsPrivateChatHaveRed);
    }
}
