namespace Fernreach.Harness;

/// <summary>Steps through the tower, the bosses and the zones.</summary>
public static class ChallengeSteps
{
    public const int FirstTowerNpc = 110400620;

    /// <summary>Makes a first-route player one who has just reached a level, with three creatures a little below it.</summary>
    public static void JustReached(this Player player, int level)
    {
        const int Kilnail = 170100004,
            Tuftle = 170100010,
            Pipkite = 170100014;
        var roster = player.Get<Roster>();
        player.Get<Profile>().State.Level = level;
        List<Card> team =
        [
            roster.Grant(Kilnail, level, present: false),
            roster.Grant(Tuftle, level - 1, present: false),
            roster.Grant(Pipkite, level - 2, present: false),
        ];
        player.Get<Formations>().Set(TeamType.E_TYPE_PVE, team.ConvertAll(card => card.id));
    }

    /// <summary>Goes from the world to a tile of the adventure page, and taps it.</summary>
    public static Game OpenMode(this Game game, string name) => game.Click("Adventure").ClickTile(name).Settle();

    public static Game WalkTheTower(this Game game) =>
        game.Click("Walk the tower").WaitFor("TowerHud/TeamBar", seconds: 60).OnFoot();

    /// <summary>Waits for the battle that has been asked for, up to its first command.</summary>
    public static Game InBattle(this Game game)
    {
        game.WaitFor(() => JxBattleManager.IsInBattleScene());
        game.WaitUntil(
            () =>
                game.CanClick("CloseBg")
                || game.Read(() => JxBattleEntityManager.GetInstance()?.m_isInSelectingSkill == true),
            "the battle's opening"
        );
        return (game.CanClick("CloseBg") ? game.PastIntro() : game).AtCommand();
    }

    /// <summary>Plays the battle by taps, up to its result page.</summary>
    public static Game PlayChallenge(this Game game) => game.InBattle().PlayMatch();

    public static bool HasWon(this Game game) => game.Read(() => JxBattleDataMgr.SharedInstance.m_battleIsWin);
}
