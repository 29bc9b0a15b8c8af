/*
 * Shows the mailbox empty, as a list, and with single letters opened. All but the empty scene
 * share Open, which prepares the letters and returns the game with the mailbox on screen.
 */
namespace Fernreach.Dev.Gallery.Social.Mail;

public static class MailGallery
{
    [Shown]
    public static void Empty(Game game) => game.OnFoot().Click("Mail");

    [Shown(OwnDeeds = ["JxMailboxSubkey/"])]
    public static void Welcome(Game game) => Open(game).Click("Welcome to Fernreach");

    [Shown(OwnDeeds = ["JxMailboxSubkey/"])]
    public static void Creature(Game game) => Open(game).Click("A lodger for you");

    [Shown(OwnDeeds = ["JxMailboxSubkey/"])]
    public static void Plain(Game game) => Open(game);

    /// <summary>A login brings all of the game's own letters to a player who has had none.</summary>
    private static Game Open(Game game) =>
        game.WithBots()
            .Edit(player =>
            {
                // Both the flag and the list of sent letters are reset before Restart, because the
                // login that follows decides by them what to send. The season letter is sent only
                // after that login.
                var letters = player.Get<StoryLetters>().State;
                letters.IsWelcomed = false;
                letters.Sent.Clear();
            })
            .Restart()
            .Edit(player =>
                player.Get<Mailbox>().Send("The season is over", "You finished in 12th place. Well fought!")
            )
            .OnFoot()
            .Click("Mail");
}
