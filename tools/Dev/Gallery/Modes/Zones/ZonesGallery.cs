/*
 * Gallery entries for the Treasure Grounds and the Practice Grounds, from the choice of a
 * difficulty to the battle and its result. Swept goes on from Treasure, and PickedUp from
 * Progress.
 */
namespace Fernreach.Dev.Gallery.Modes.Zones;

public static class ZonesGallery
{
    private const int EasyGourdle = 171790001,
        HardGourdle = 171790003;

    /// <summary>On a Saturday.</summary>
    [Shown]
    public static void Treasure(Game game) =>
        game.Skip(TimeSpan.FromDays(3))
            .Restart()
            .Edit(player =>
            {
                // Two different records, 2 for easy and 5 for hard, let the picture tell the
                // difficulties apart.
                var records = player.Get<RewardZones>().State.Records;
                (records[EasyGourdle], records[HardGourdle]) = (2, 5);
            })
            .OpenMode("Treasure Grounds");

    [Shown]
    public static void Swept(Game game)
    {
        Treasure(game);
        game.Click("Hard").Click("Sweep").WaitFor("Sweep again");
    }

    [Shown(Save = PreparedSave.FirstRoute, OwnDeeds = ["CurrencyBar/Ap/"])]
    public static void Practice(Game game)
    {
        // The level is edited before the restart, so the client signs in with it.
        game.Edit(player => player.JustReached(9));
        game.Restart().OpenMode("Practice Grounds");
    }

    [Shown]
    public static void Progress(Game game) =>
        game.OpenMode("Practice Grounds").Click("Normal").Click("Challenge").InBattle().UseMove();

    /// <summary>
    /// Plays the same as Progress and differs only in the time before the picture: two seconds, not
    /// one.
    /// </summary>
    [Shown(Seconds = 2)]
    public static void PickedUp(Game game) => Progress(game);

    [Shown(Seconds = 4)]
    public static void Result(Game game) =>
        game.OpenMode("Treasure Grounds").Click("Easy").Click("Challenge").InBattle().FightItOut();
}
