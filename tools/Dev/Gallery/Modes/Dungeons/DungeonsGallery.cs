/*
 * Takes a party from the dungeon entrance through the vault to the chests and back to town.
 * Partner joins a second game as Wagtail, and Together brings both players inside; EnterAlone does
 * so for one. Where a fight is not the subject, HavingBeaten puts the wardens behind the player
 * without a battle. Several scenes continue from another one in the same game.
 */
using static Fernreach.Harness.DungeonSteps;

namespace Fernreach.Dev.Gallery.Modes.Dungeons;

public static class DungeonsGallery
{
    [Shown]
    public static void Entrance(Game game) => game.OpenDungeon();

    [Shown]
    public static void Terms(Game game) => game.OpenDungeon().Click("Form a party");

    [Shown]
    public static void Gathering(Game game) => game.FormParty();

    [Shown]
    public static void Parties(Game game)
    {
        // The partner's party must exist before the player goes looking for one.
        Partner(game).FormParty();
        game.OpenDungeon().Click("Find a party");
    }

    [Shown]
    public static void Applicants(Game game)
    {
        // The player's party comes first, since the partner needs one to apply to.
        game.FormParty();
        Partner(game).ApplyToParty();
        game.Click("Free/Applicants");
    }

    [Shown]
    public static void FullParty(Game game) => game.TakeOn(Partner(game));

    // The name of the woods shows while it comes and goes.
    [Shown(Seconds = 4)]
    public static void Door(Game game) => game.NearGate().PlaceAt(new(20.4f, 0, 42));

    [Shown]
    public static void EntryWindow(Game game) => game.AtGateWith(Partner(game));

    // The vault's name shows while it comes and goes.
    [Shown(Seconds = 4)]
    public static void Vault(Game game) => Together(game).WalkTo(new(26, 0, 13)).WalkTo(new(23, 0, 13));

    [Shown]
    public static void Speech(Game game) =>
        Together(game).WriteTo("Wagtail", "I'll draw it out, then you finish it!").CloseChat();

    [Shown]
    public static void Chest(Game game) => game.EnterAlone().HavingBeaten(WestWarden).WalkTo(new(13, 0, 23));

    [Shown]
    public static void ClearedVault(Game game) => Cleared(game.EnterAlone());

    [Shown]
    public static void VaultMap(Game game) => game.EnterAlone().Click("MiniMap/Frame");

    [Shown]
    public static void FightAlone(Game game) =>
        game.EnterAlone().Challenge(EastWarden).AtDungeonCommand().Click("skillBtn00");

    [Shown]
    public static void FightOfTwo(Game game) => Together(game).Challenge(WestWarden).AtDungeonCommand();

    [Shown(Seconds = 2)]
    public static void FightWon(Game game) => game.EnterAlone().Challenge(WestWarden).FightInDungeon();

    [Shown(Seconds = 2)]
    public static void Result(Game game) =>
        Cleared(game.EnterAlone()).Click("DupHud/Leave").Click("Confirm").WaitFor("Choose a chest");

    /// <summary>
    /// With the Lamplighter beaten as well as both wardens, Leave goes on to the chests without the
    /// confirmation that Result has to click.
    /// </summary>
    [Shown(Seconds = 2)]
    public static void ResultOfTwo(Game game) =>
        Cleared(Together(game)).HavingBeaten(Lamplighter).Click("DupHud/Leave").WaitFor("Choose a chest");

    [Shown(Seconds = 1)]
    public static void LastChest(Game game)
    {
        Result(game);
        game.Click("DupFinishWin/2").WaitFor("Continue");
    }

    /// <summary>
    /// Leaves with nobody beaten and stops at the question this raises, which TeamTab answers with
    /// "Leave now".
    /// </summary>
    [Shown]
    public static void EarlyEnd(Game game) => Together(game).Click("DupHud/Leave");

    // The name of the town shows while it comes and goes.
    [Shown(Seconds = 4)]
    public static void TeamTab(Game game) =>
        Together(game).Click("DupHud/Leave").Click("Leave now").InTown().WaitFor("TeamPage/SetOut");

    [Shown]
    public static void Proposal(Game game)
    {
        TeamTab(game);
        game.Click("TeamPage/SetOut");
    }

    /// <summary>
    /// Takes the steps of Together itself, because it needs to keep hold of the mate.
    /// </summary>
    [Shown]
    public static void LostContact(Game game)
    {
        var mate = Partner(game);
        game.TakeOn(mate).SetOutWith(mate);
        // The mate comes back without signing in, so the player's game loses touch with them.
        // Noticing that takes a while, hence the longer wait.
        mate.Restart(signIn: false);
        game.WaitFor("Contact lost", 60);
    }

    private static Game Cleared(Game game) => game.HavingBeaten(WestWarden, EastWarden);

    /// <summary>
    /// Joins anew on each call. A scene that needs the same mate twice must keep the result.
    /// </summary>
    private static Game Partner(Game game) => game.Join(PreparedSave.WellStocked, "Wagtail");

    /// <summary>
    /// Returns the player's game, not the mate's; the steps chained onto it are the player's.
    /// </summary>
    private static Game Together(Game game)
    {
        var mate = Partner(game);
        return game.TakeOn(mate).SetOutWith(mate);
    }
}
