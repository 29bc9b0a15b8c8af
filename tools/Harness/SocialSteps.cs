using static Fernreach.Protocol.ProtocolId;

namespace Fernreach.Harness;

/// <summary>Steps for chat, friends and rankings.</summary>
public static class SocialSteps
{
    public static Game OpenChat(this Game game) =>
        game.OnFoot().Run(JxChatPanel.Create).WaitUntil(() => game.CanClick("Chat/World"), "the chat").Pass(0.3f);

    public static Game CloseChat(this Game game) => game.Click("Chat/CloseButton").WaitForGone("ChatWindow");

    /// <summary>Types a line into the open chat and sends it, once the last one lies a second back.</summary>
    public static Game Say(this Game game, string line, string input = "ChatInput") =>
        game.Pass(1.1f).Fill($"Foot/{input}", line).Click("Foot/SendButton");

    /// <summary>Writes in private to somebody who is no partner yet, and leaves the chat open.</summary>
    public static Game WriteTo(this Game game, string name, string line) =>
        game.OpenChat()
            .Click("Chat/Private")
            .Click("Partners/Add")
            .Fill("AddPartner/Name", name)
            .Click("AddPartner/Confirm")
            .WaitForGone("AddPartner")
            .Say(line);

    /// <summary>Has a bot of the player's realm send a request, a second after anything that it said before.</summary>
    /// <param name="number">0 for the weakest.</param>
    public static Game AsBot(this Game game, int number, ProtocolId id, Func<Player, object> request) =>
        game.Skip(TimeSpan.FromSeconds(1))
            .Edit(player =>
            {
                var bot = player.Get<Profile>().Call.Get<Population>().In(player.RealmId)[number];
                bot.Ask(id, request(bot));
            });

    public static Game BotSays(this Game game, int number, string line, ChatChannel channel = ChatChannel.World) =>
        game.AsBot(number, E_SEND_CHATTING_MSG_5002, _ => new SendChatCS
        {
            chatStr = line,
            chatType = (int)channel,
            toplayerId = game.PlayerId,
        });

    /// <param name="number">0 for the weakest who has the level for friends.</param>
    public static Game BotApplies(this Game game, int number)
    {
        int tooYoung = 0;
        game.Edit(player =>
            tooYoung = player
                .Get<Profile>()
                .Call.Get<Population>()
                .In(player.RealmId)
                .Count(bot => !bot.Get<Levels>().IsOpen(SystemType.E_RBFRIEND))
        );
        return game.AsBot(tooYoung + number, E_APPLY_FRIENDS_MSG_5203, _ => new ApplyFriendCS
        {
            friendId = game.PlayerId,
        });
    }

    /// <summary>Opens the inviter's page of the welfare window.</summary>
    public static Game OpenInviterPage(this Game game) => game.OpenPerk("Invite Friends");

    public static Game Befriend(this Game one, Game other)
    {
        var (oneId, otherId) = (one.PlayerId, other.PlayerId);
        one.Run(() =>
                HttpMgr.HttpCmdRequest(ProtocolId.E_APPLY_FRIENDS_MSG_5203, new ApplyFriendCS { friendId = otherId })
            )
            .Pass(0.2f);
        other.Run(() =>
            HttpMgr.HttpCmdRequest(ProtocolId.E_APPLY_FRIENDS_MSG_5203, new ApplyFriendCS { friendId = oneId })
        );
        return one.Pass(0.2f);
    }
}
