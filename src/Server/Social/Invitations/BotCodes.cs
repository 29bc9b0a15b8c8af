namespace Fernreach.Server.Social.Invitations;

public sealed class BotCodesState() : SavedState("bot-codes")
{
    /// <summary>The bot whose code the player was sent.</summary>
    public int InviterId { get; set; }
}

[Stored("bot-enters-code")]
public sealed record BotEntersCode(int FriendId) : Deadline;

/// <summary>Lets a lone player use the codes: a new player is sent one bot's, and the other bots enter a friend's.</summary>
public sealed class BotCodes : Feature<BotCodesState>
{
    private static readonly SystemType CodeButton = GameSystem.InvitationCodes.Type();

    private static readonly TimeSpan Delay = TimeSpan.FromSeconds(10);

    private int OpeningLevel => Get<Levels>().OpeningLevel(CodeButton);

    [Listens]
    private void ChooseInviter(PlayerWelcomed _)
    {
        State.InviterId = Call.Get<Population>().AnyIn(Player.RealmId)?.Id ?? 0;
        if (Get<Levels>().IsOpen(CodeButton))
            SendCode();
    }

    /// <summary>The letter comes when its code can be entered.</summary>
    [Listens]
    private void FollowLevel(PlayerLevelled levelled)
    {
        if (levelled.Level == OpeningLevel)
            SendCode();
    }

    /// <summary>Many confirm a letter as they claim a gift, and only then see that the code went with it.</summary>
    [Listens]
    private void SendAgain(NewDay _)
    {
        if (
            Get<Levels>().IsOpen(CodeButton)
            && Get<Mailbox>().All.TrueForAll(letter => letter.Title != LetterTitles.InvitationCode)
        )
            SendCode();
    }

    /// <summary>A letter of its own, since claiming the welcome gift throws that letter away.</summary>
    private void SendCode()
    {
        if (State.InviterId == 0 || Get<Inviting>().HasEntered)
            return;
        var bot = Call.GetPlayer(State.InviterId).Get<PublicProfile>().Brief();
        Get<Mailbox>()
            .Send(
                LetterTitles.InvitationCode,
                $"The invitation code of {bot.name} is {InvitationCode.Of(State.InviterId)}.\n\n"
                    + "Type it in under \"Today\", \"Enter code\" at the top of the screen, and a gift is yours. "
                    + "Confirming throws this letter away. If you have not used the code by then, another comes tomorrow."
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
    private void Enter(BotEntersCode due)
    {
        if (!Get<Inviting>().HasEntered)
            Player.Ask(ProtocolId.E_INVITE_REWARD_252080, new InCodeCS { code = InvitationCode.Of(due.FriendId) });
    }
}
