/*
 * Shows the halls contest opened by "DGZB", with its keepers, rankings and rewards. Scenes that
 * start a match or show the player's side field a hall team first.
 */
namespace Fernreach.Dev.Gallery.Modes.Gyms;

public static class GymsGallery
{
    [Shown]
    public static void Hall(Game game) => game.WithBots().FieldHallTeam().OpenContest("DGZB");

    [Shown]
    public static void Keepers(Game game) => game.OpenContest("DGZB").Click("Halls/504");

    [Shown]
    public static void Chart(Game game) => game.WithBots().OpenContest("DGZB").Click("PVPRoadMuseumWindow/Ranking");

    [Shown]
    public static void Bands(Game game) => game.OpenContest("DGZB").Click("PVPRoadMuseumWindow/Rewards");

    [Shown]
    public static void Leader(Game game) => game.WithBots().OpenContest("DGZB").Click("Place1");

    [Shown]
    public static void Result(Game game) =>
        game.WithBots().FieldHallTeam().OpenContest("DGZB").Click("StartMatch").GiveUp().Click("Got it");

    /// <summary>
    /// Waits for "Place1" before opening the window, because the window is built from the gym data,
    /// which has to have arrived by then.
    /// </summary>
    [Shown]
    public static void Lobby(Game game) =>
        game.FieldHallTeam()
            .OpenContest("DGZB")
            .WaitFor("Place1")
            .Run(() => JxRoadMuseumPvpWindow.Create(JxPVPRoadMuseumDataMgr.GetInstance().m_GymInfo!));
}
