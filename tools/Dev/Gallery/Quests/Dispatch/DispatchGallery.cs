/*
 * Gallery entries for missions on which creatures are sent out, from the choice of a team to
 * success or failure. Most start from PrepareMission, and Returned goes on from Missions.
 */
namespace Fernreach.Dev.Gallery.Quests.Dispatch;

public static class DispatchGallery
{
    [Shown(OwnDeeds = ["SendTaskMainPanel/Board/"])]
    public static void Missions(Game game) =>
        game.PrepareMission().Click("Send them").WaitFor("Back in").Click("BackButton");

    /// <summary>The hub, whose way to the board has a dot.</summary>
    [Shown(Seconds = 2)]
    public static void Returned(Game game)
    {
        Missions(game);
        // Two hours are skipped so that the mission sent by Missions is over; its success may
        // still take up to 90 seconds to show.
        game.Skip(TimeSpan.FromHours(2)).WaitFor("Success", 90).Click("BackButton").WaitFor("Story Stages");
    }

    [Shown]
    public static void Mission(Game game) => game.PrepareMission();

    [Shown(Save = PreparedSave.FirstRoute)]
    public static void Beginner(Game game) => game.PrepareMission();

    [Shown(Save = PreparedSave.FirstRoute, OwnDeeds = ["DispatchDetails/Fail", "DispatchDetails/Asked"])]
    public static void Failed(Game game) => game.FailMission().Click("Mission0/Look");

    [Shown]
    public static void Team(Game game) => game.PrepareMission().Click("Choose team");
}
