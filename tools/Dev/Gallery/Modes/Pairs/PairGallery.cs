/*
 * Gallery entries for the TEAM_PVP contest, from its window through the search for a match to the
 * battle and its result. Those before the battle start from WithTeam, which adds the bots; the
 * others start from MeetThree and leave the search out. Scores goes on from Result, so a change to
 * Result alters both pictures.
 */
namespace Fernreach.Dev.Gallery.Modes.Pairs;

public static class PairGallery
{
    /// <summary>
    /// Seconds that WaitFor may take until the interlude is there, because a match has to be found
    /// first.
    /// </summary>
    private const float SearchPatience = 30;

    [Shown]
    public static void Alone(Game game) => WithTeam(game).OpenContest("TEAM_PVP").WaitFor("Guests/Invite");

    [Shown]
    public static void Room(Game game) => WithTeam(game).PairUp();

    [Shown]
    public static void Grades(Game game) => WithTeam(game).OpenContest("TEAM_PVP").Click("TeamPvpUIWindow/Reward");

    [Shown]
    public static void Searching(Game game) => WithTeam(game).PairUp().Click("Find a match");

    [Shown(Seconds = 3)]
    public static void Interlude(Game game) =>
        WithTeam(game).PairUp().Click("Find a match").WaitFor("TeamPVPInterludeUIRoot/Name", SearchPatience);

    [Shown]
    public static void Field(Game game) => game.MeetThree(ManySidedBattle.Pairs).Click("skillBtn00");

    [Shown(Seconds = 0.5f)]
    public static void RainAndEmote(Game game) =>
        game.MeetThree(ManySidedBattle.Pairs)
            .Run(() => WeatherMgr.Instance.ChangeToWeather(BattleWeatherType.BWRain, false, 5))
            .Click("BaseFaceBtn")
            .Click("Hello");

    // Nobody changes form before the choice, so the battle's own buttons are pressed elsewhere.
    [Shown(Seconds = 1.2f, IsInert = true)]
    public static void CloseUp(Game game) =>
        game.MeetThree(ManySidedBattle.Pairs)
            .Run(() => JxBattleDataMgr.SharedInstance.GetSelfPlayerEntity()!.DoMegaEvo());

    [Shown]
    public static void Result(Game game) => game.MeetThree(ManySidedBattle.Pairs).FightUntil("PairResult/Next");

    /// <summary>
    /// FightUntil in Result names the very button that is pressed here, so nothing has to be waited
    /// for.
    /// </summary>
    [Shown]
    public static void Scores(Game game)
    {
        Result(game);
        game.Click("PairResult/Next");
    }

    private static Game WithTeam(Game game) => game.WithBots();
}
