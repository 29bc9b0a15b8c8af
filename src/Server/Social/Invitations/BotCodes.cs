namespace Fernreach.Server.Social.Invitations;

public sealed class BotCodesState() : SavedState("bot-codes")
{
    /// <summary>The bot whose code the player was sent.</summary>
    public int InviterId { get; set; }
}

[Stored("bot-enters-code")]
public sealed record BotEntersCode(int FriendId) : Deadline;

/// <summary>Lets a lone player use the codes: a newcomer is sent one bot's, and the other bots enter a friend's.</summary>
public sealed class BotCodes : Feature<BotCodesState>
{
    private const SystemType CodeButton = (SystemType)667;

    private static readonly TimeSpan Delay = TimeSpan.FromSeconds(10);

    /// <summary>A letter of its own, since claiming the welcome gift throws that letter away.</summary>
    [Listens]
    private void GiveCode(PlayerWelcomed _)
    {
        if (Call.Get<Population>().AnyIn(Player.RealmId) is not { } bot)
            return;
        State.InviterId = bot.Id;
        Get<Mailbox>()
            .Send(
                "A code worth a gift",
                $"The invitation code of {bot.Name} is {InvitationCode.Of(bot.Id)}.\n\n"
                    + $"Type it in under \"Enter code\", which appears at the top of the screen at level {Get<Levels>().OpeningLevel(CodeButton)}, and a gift is yours."
            );
    }

    /// <summary>The letter's bot keeps out of it, or the player could no longer enter its code.</summary>
    [Listens]
    private void Consider(Befriended befriended)
    {
        if (Player.IsBot && Call.GetPlayer(befriended.FriendId).Get<BotCodes>().State.InviterId != Player.Id)
            Player.Deadlines.Set(new BotEntersCode(befriended.FriendId), Now + Delay);
    }

    [Listens]
    private void Enter(BotEntersCode due) =>
        Player.Ask(ProtocolId.E_INVITE_REWARD_252080, new InCodeCS { code = InvitationCode.Of(due.FriendId) });
}
