/*
 * Shows challenges between two players, then the rings. A second game joins as the other side, and
 * each game has its own window, so it matters which of them a step is called on. Received and Room
 * build on Notice, which leaves a challenge from the rival waiting.
 */
namespace Fernreach.Dev.Gallery.Modes.Challenges;

public static class ChallengesGallery
{
    [Shown]
    public static void Notice(Game game)
    {
        game.Join(PreparedSave.WellStocked, "Rival")
            .OnFoot()
            .Hold(Key.D, 0.5f)
            .SendChallenge(game.PlayerId)
            .WaitFor("Cancel");
        // The steps before ran in the rival's game. The player's own game has to fetch its pushes
        // to learn of the challenge.
        game.FetchPushes();
    }

    [Shown]
    public static void Received(Game game)
    {
        // Marlo's challenge is sent and withdrawn before the rival's arrives, so the player has
        // had one of each kind when the window opens.
        game.Join(PreparedSave.WellStocked, "Marlo").SendChallenge(game.PlayerId).Click("Cancel");
        Notice(game);
        game.OpenChallenges();
    }

    /// <summary>
    /// The other way round from Notice: the rival joins first, as the argument is worked out before
    /// the call, and the player does the sending.
    /// </summary>
    [Shown]
    public static void Waiting(Game game) => game.SendChallenge(game.Join(PreparedSave.WellStocked, "Rival").PlayerId);

    // A room that nobody watches closes for one reason or another.
    [Shown(OwnDeeds = ["QueryWindow_UI_Root/Text"])]
    public static void Room(Game game)
    {
        Notice(game);
        game.OpenChallenges().Click("Accept").Click("Prepare");
    }

    [Shown]
    public static void Rings(Game game) => game.WithBots().OpenRings();

    [Shown]
    public static void NewRing(Game game) => game.OpenRings().Click("Rings/Open");

    [Shown]
    public static void FindRing(Game game) => game.OpenRings().Click("Rings/Search");

    /// <summary>
    /// Opens the entry dialog for ring 12 directly, so no such ring has to be set up.
    /// </summary>
    [Shown]
    public static void LockedRing(Game game) =>
        game.OpenRings().Run(() => JxArenaHandleWindow.Create(JxArenaHandleWindow.HandleType.Enter, 12, true));

    [Shown]
    public static void EmptyRing(Game game) => game.OpenRings().Click("Rings/Open").ConfirmRingDialog();

    [Shown]
    public static void Ring(Game game) => game.WithBots().OpenRings().Click("Quick");
}
