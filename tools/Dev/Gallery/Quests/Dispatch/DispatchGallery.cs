namespace Fernreach.Dev.Gallery.Quests.Dispatch;

public static class DispatchGallery
{
    [Shown(OwnDeeds = ["SendTaskMainPanel/Board/"])]
    public static void Missions(Game game) =>
        game.PrepareMission().Click("Send them").WaitFor("Back in").Click("BackButton");

    [Shown]
    public static void Mission(Game game) => game.PrepareMission();

    [Shown(Save = PreparedSave.FirstRoute)]
    public static void Beginner(Game game) => game.PrepareMission();

    [Shown(Save = PreparedSave.FirstRoute)]
    public static void Failed(Game game) => game.FailMission().Click("Mission0/Look");

    [Shown]
    public static void Team(Game game) => game.PrepareMission().Click("Choose team");
}
