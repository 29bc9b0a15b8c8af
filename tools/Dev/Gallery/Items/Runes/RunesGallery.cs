/*
 * Clicks a running game through to one state of the rune screens per scene and leaves it there.
 * Scenes that need worn runes start from Dressed, which edits the player and restarts the game;
 * Feeding goes on from there to the strengthen view with two runes marked. Fuse and Check call
 * another scene first and carry on with the same game, so a change to the earlier scene moves the
 * later one too.
 */
using static Fernreach.Harness.RuneSteps;

namespace Fernreach.Dev.Gallery.Items.Runes;

/// <summary>The rune window in its three views, its popups and the catalogue.</summary>
public static class RunesGallery
{
    [Shown]
    public static void Suits(Game game) => Dressed(game).OpenRunes();

    [Shown(Save = PreparedSave.FirstRoute)]
    public static void Bare(Game game) => game.OpenRunes();

    [Shown]
    public static void OneSuit(Game game) => Dressed(game).OpenRunes().Click("Tide");

    [Shown]
    public static void OneSlot(Game game) => Dressed(game).OpenRunes().Click("By slot").Click("Fang");

    [Shown]
    public static void Compare(Game game) => Dressed(game).OpenRunes().Click("Tide").Click($"Rune{RuneId(2, 2, 3)}");

    [Shown]
    public static void Strengthen(Game game) => Feeding(game);

    /// <summary>
    /// Takes the route of Feeding but stops before a rune is clicked, so the strengthen view has
    /// nothing to use up.
    /// </summary>
    [Shown]
    public static void NothingMarked(Game game) =>
        Dressed(game).OpenRunes().Click("righttop/EndeavorItem").Click("Strengthen");

    /// <summary>
    /// Differs from NothingMarked in the slot alone: "top" in place of "righttop".
    /// </summary>
    [Shown]
    public static void AtTheTop(Game game) => Dressed(game).OpenRunes().Click("top/EndeavorItem").Click("Strengthen");

    [Shown]
    public static void MarkByKind(Game game) => Feeding(game).Click("Mark by kind");

    /// <summary>
    /// Two confirmations lie on the way: the first accepts the marking by kind, the second answers
    /// the question that Strengthen raises.
    /// </summary>
    [Shown]
    public static void LevelUp(Game game) =>
        Feeding(game)
            .Click("Mark by kind")
            .Click("Bg1/Confirm")
            .Click("Strengthen")
            .Click("QueryWindow_UI_Root/Confirm")
            .WaitFor("Got it");

    [Shown]
    public static void FuseTarget(Game game) => game.OpenRunes().Click("Fuse").Click("AddTarget").Click("Rune3");

    [Shown]
    public static void Fuse(Game game)
    {
        FuseTarget(game);
        game.Click("Confirm").Click("Mark the weakest");
    }

    [Shown]
    public static void Catalogue(Game game) => game.OpenRunes().Click("Catalogue").Click($"Rune{RuneId(1, 2)}");

    [Shown]
    public static void Filter(Game game) => game.OpenRunes().Click("Catalogue").Click("Filter");

    /// <summary>
    /// Opens the creature's window from code instead of through the rune window. It takes the first
    /// card of the PvE team, so that team must not be empty.
    /// </summary>
    [Shown]
    public static void Showcase(Game game) =>
        Dressed(game).Run(() => JxUIDataMgr.Instance.ShowElf(JxTeamsData.SharedInstance.GetPveTeamCardList()[0], null));

    [Shown]
    public static void Check(Game game)
    {
        Showcase(game);
        game.Click("LookRuneBtn");
    }

    private static Game Dressed(Game game)
    {
        game.Edit(player =>
        {
            player.WearRunes(10, [RuneId(1, 1, 5)]);
            player.WearRunes(3, [RuneId(1, 2, 4), RuneId(1, 3, 2), RuneId(1, 4, 3), RuneId(3, 5, 3), RuneId(3, 6)]);
        });
        // Restarts after both edits, so the scene goes on in a game that was started with the
        // runes already worn.
        return game.Restart();
    }

    private static Game Feeding(Game game) =>
        Dressed(game)
            .OpenRunes()
            .Click("righttop/EndeavorItem")
            .Click("Strengthen")
            .Click($"Rune{RuneId(1, 1)}")
            .Click($"Rune{RuneId(2, 1)}");
}
