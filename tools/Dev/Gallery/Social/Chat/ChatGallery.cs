/*
 * Stages chat scenes by scripting a running game through chained calls. Where bots take part, they
 * speak before the chat opens, so their lines are already waiting when the player's own input
 * follows. Each chain runs in order and leaves the game in the state to be looked at; the last
 * scene needs no game and only builds a prefab.
 */
namespace Fernreach.Dev.Gallery.Social.Chat;

public static class ChatGallery
{
    [Shown]
    public static void World(Game game)
    {
        // Assigned inside the Edit lambda and read inside the Run lambda, so the Edit step has to
        // come first; otherwise ShowElf would get 0. First throws if nothing in the roster passes
        // CanShare.
        var rare = 0L;
        game.WithBots()
            .BotSays(3, "I caught a level 12 Tuftle.")
            .BotSays(9, "I won three times in a row {20}{31}, so who would like to try their luck against me? {6}")
            .Edit(player => rare = player.Get<Roster>().All.First(player.Get<Conversations>().CanShare).id)
            .OpenChat()
            .Say("Anyone for the quarry? {0}")
            .Pass(1.1f)
            .Run(() => JxUIDataMgr.Instance.ShowElf(rare))
            .Pass(3)
            .Say("We are four at the mill already, but the more the merrier. Bring a lantern, a coat and some soup!");
    }

    [Shown]
    public static void Private(Game game) =>
        game.WithBots()
            .BotSays(5, BotTalk.Answer, ChatChannel.Private)
            .BotSays(6, BotTalk.Answer, ChatChannel.Private)
            .OpenChat()
            .Click("Chat/Private")
            .Say("Good to know {5}")
            .Fill("Foot/ChatInput", "Until noon {0} at the mill")
            .Click("Foot/Faces")
            .Click("FacePicker/Grid/{12}");

    [Shown]
    public static void Realms(Game game) =>
        game.WithBots()
            .BotSays(20, "I reached level 24.", ChatChannel.AllServer)
            .Pass(6)
            .OpenChat()
            .Click("Chat/All")
            .Say("Greetings from the Vale!", "Input");

    /// <summary>
    /// If no chat panel exists when Run executes, the null-conditional call skips the toggle
    /// without an error.
    /// </summary>
    [Shown]
    public static void Guild(Game game) =>
        game.OpenChat()
            .Run(() => JxChatPanel.GetInstance()?.ToggleBtnListen(JxChattingDataMgr.ChattingType.E_GUILD))
            .Pass(3)
            .Click("Chat/Bubbles");

    [Shown]
    public static void Bubble(Game game) => game.OpenChat().Click("Chat/Bubbles").Click("BubblePicker/Grid/2");

    /// <summary>
    /// The chat stays closed here, so the bot's private answer is left unopened.
    /// </summary>
    [Shown]
    public static void Unread(Game game) => game.WithBots().BotSays(5, BotTalk.Answer, ChatChannel.Private).Pass(6);

    [Shown]
    public static void Actions() => ResourceMgr.CreateUiPrefab("PrivateUI");
}
