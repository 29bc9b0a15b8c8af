/*
 * Makes bots talk by sending the same chat requests that a client sends, so the checks in
 * Conversations apply to them too. What happens to a bot is kept as a single piece of news, and a
 * timed turn lets one bot of the realm tell its news or show a creature. A private line from a
 * human sets a deadline, and when that falls due the bot sends its fixed answer.
 */
namespace Fernreach.Server.Social.Chat;

public sealed class BotTalkState() : SavedState("bot-talk")
{
    /// <summary>The latest thing that the bot has done and not yet told; empty for none.</summary>
    public string News { get; set; } = "";

    /// <summary>The creature that the news is about.</summary>
    public long CreatureId { get; set; }
}

[Stored("bot-answers-line")]
public sealed record BotAnswersLine(int SenderId) : Deadline;

/// <summary>What bots say: things that they really did, and that they are bots. Nothing else.</summary>
public sealed class BotTalk : Feature<BotTalkState>
{
    public const string Answer = "I am a bot, played by the game, and cannot read what you write.";

    private static readonly TimeSpan AnswerDelay = TimeSpan.FromSeconds(2);

    private Roster Roster => Get<Roster>();

    [Listens]
    private void Note(CreatureCaught caught) =>
        Note($"I caught a level {caught.Card.level} {NameOf(caught.Card.cardId)}.", caught.Card);

    /// <summary>
    /// The card already holds the new species, so the old name has to come from the event.
    /// </summary>
    [Listens]
    private void Note(CreatureEvolved evolved) =>
        Note($"My {NameOf(evolved.OldSpeciesId)} evolved into {NameOf(evolved.Card.cardId)}.", evolved.Card);

    [Listens]
    private void Note(PlayerLevelled levelled) => Note($"I reached level {levelled.Level}.", null);

    [Listens]
    private void Hear(Addressed addressed)
    {
        // Bots do not answer bots. Each answer is itself a private line, so two of them would go
        // on answering each other.
        if (Player.IsBot && !Call.GetPlayer(addressed.SenderId).IsBot)
            Player.Deadlines.Set(new BotAnswersLine(addressed.SenderId), Now + AnswerDelay);
    }

    [Listens]
    private void Reply(BotAnswersLine due) => Say(Answer, ChatChannel.Private, due.SenderId);

    /// <summary>The turn goes to a bot with news, and else to one with a creature worth showing.</summary>
    [BotTurn(EverySeconds = 150)]
    private void TakeTurn()
    {
        // The shuffle gives each bot with news the same chance, as Find takes the first. Without
        // news, Any stops at the first bot that shares something. A bot with nothing to share gets
        // null from MaxBy, and the next one is tried.
        var bots = Call.Get<Population>().In(Player.RealmId).Select(bot => bot.Get<BotTalk>()).ToArray();
        Random.Shuffle(bots);
        if (Array.Find(bots, bot => bot.State.News != "") is { } informed)
            informed.TellNews();
        else
            _ = bots.Any(bot =>
                bot.TryShare(bot.Roster.All.Where(bot.Get<Conversations>().CanShare).MaxBy(_ => Random.Next()))
            );
    }

    private void Note(string news, Card? card)
    {
        // Newer news replaces what has not been told. A new level has no card, so its creature id
        // is 0.
        if (Player.IsBot)
            (State.News, State.CreatureId) = (news, card?.id ?? 0);
    }

    private void TellNews()
    {
        // A creature that can be shared is shown in place of the text. Otherwise the text goes out
        // as a world line.
        if (!TryShare(Roster.Find(State.CreatureId)))
            Say(State.News, ChatChannel.World);
        State.News = "";
    }

    private bool TryShare(Card? card)
    {
        // Checked before asking, so that the caller can fall back on words or on another bot.
        if (card == null || !Get<Conversations>().CanShare(card))
            return false;
        Player.Ask(
            ProtocolId.E_LAST_CHAT_MSG_5007,
            new ItemExhibitionCS { itemType = ChatRules.SharedCreature, petId = card.id }
        );
        return true;
    }

    private void Say(string text, ChatChannel channel, int receiverId = 0) =>
        Player.Ask(
            ProtocolId.E_SEND_CHATTING_MSG_5002,
            new SendChatCS
            {
                chatStr = text,
                chatType = (int)channel,
                toplayerId = receiverId,
            }
        );

    private string NameOf(int speciesId) => Roster.Species(speciesId).m_name;
}
