/*
 * Checks that nothing of one account survives in the client when another logs in without a
 * restart. The first test fills the client's stores by visiting as much of the game as it can,
 * then compares two readings for the account Odo, one after the change of account and one after a
 * fresh start. The second looks at the screen for notices meant for the player before.
 */
using System.Text.RegularExpressions;

namespace Fernreach.Journeys.Login;

public sealed partial class AccountChangeJourneys
{
    private const int HunkerSlate = 100100001;

    private static readonly string[] Contests =
    [
        "BZC",
        "DGZB",
        "DZZX",
        "GPDZ",
        "HJDZ",
        "JDLS",
        "JJLS",
        "LMDS",
        "TEAM_PVP",
        "XZDD",
    ];
    private static readonly string[] Modes = ["Champion Tower", "Daily Boss", "Practice Grounds", "Duo Dungeon"];
    /// <summary>
    /// The names in these three lists are handed to OpenContest, OpenMode and OpenResearch, so a
    /// new one is covered once it is added here.
    /// </summary>
    private static readonly string[] ResearchTabs = ["Groups", "Nests", "Stones"];

    /// <summary>Not the player's: set anew by each battle, or by the window that reads them as it opens.</summary>
    private static readonly string[] Scratch =
    [
        "JxGameUtils.m_gameRandom",
        "WeatherMgr.",
        "BattlePace.",
        "StoreChanges.Count",
        "ResourceMgr._atHandSince",
        "MissedNews.s_asked[] = E_HEART_BEAT",
        "Attention._last",
        "JxBattleDataMgr.m_staBattleFinished",
        "JxBattleDataMgr.m_staTurnCount",
        "JxBattleEntityManager.FixedSeed",
        "JxUIRoyalPvpWindow.v_IsSD",
        "JxUIDataMgr._instance.m_rechargeRank",
        "JxUISystem._instance.uiMgrs[JxluckWheel]",
    ];

    [Fact]
    public void The_stores_of_a_second_account_are_as_on_a_client_that_has_just_started()
    {
        using var game = Game.Start(PreparedSave.WellStocked).WithBots().OnFoot();
        game.BotApplies(1).BotSays(1, "Just between us", ChatChannel.Private).OpenChat().CloseChat();
        // Odo must exist on the server before the visits begin, as both readings are taken from
        // that account.
        game.Server.Prepare(PreparedSave.FirstRoute, "Odo", Game.Password);
        foreach (var button in CityWindows.Buttons)
            game.Click(button).BackToTheCity();
        foreach (var contest in Contests)
            game.OpenContest(contest).BackToTheCity();
        foreach (var mode in Modes)
            game.OpenMode(mode).BackToTheCity();
        foreach (var tab in ResearchTabs)
            game.OpenResearch(tab).BackToTheCity();
        game.OpenResearch().Click($"{HunkerSlate}").Click("Study").WaitFor("4%").BackToTheCity();
        game.FightWild(Sparring.Bracklope).FightItOut().LeaveBattle();
        game.FieldTeam(TeamType.E_TYPE_REAL_PVP, 1)
            .OnFoot()
            .OpenContest("LMDS")
            .Click("StartMatch")
            .AtVersus()
            .PlayMatch()
            .LeaveBattle();
        game.Pass(2).BackToTheCity();
        game.FormParty();

        // This reading has to come before the restart, which would wipe out the very leftovers
        // that are looked for.
        var afterAnother = EnterAsOdo(game.Run(JxAppManager.GobackToLoginWindowAndLogoutSDK));
        var afterStart = EnterAsOdo(game.Restart(signIn: false));
        // Lines found only after the account change count, not those found only after a start.
        // Names that contain Time or token, such as lastTime.Ticks, are dropped by the pattern,
        // and those in Scratch by how they begin.
        var leftovers = afterAnother
            .Except(afterStart)
            .Where(line => !DiffersAnyway().IsMatch(line) && !Scratch.Any(line.StartsWith))
            .ToList();
        Assert.True(leftovers.Count == 0, string.Join('\n', leftovers.Take(40)));
    }

    [Fact]
    public void What_one_player_gained_and_lost_is_not_told_to_the_next()
    {
        using var game = Game.Start(PreparedSave.WellStocked).WithBots();
        game.Server.Prepare(PreparedSave.FirstRoute, "Odo", Game.Password);
        // A match has been found and a gain announced just before logging out, so both a loss and
        // seven crystals are waiting to be told.
        game.FieldTeam(TeamType.E_TYPE_RoYAL_SD, 3)
            .OpenContest("XZDD")
            .Click("Find a match")
            .WaitFor("Everyone for themselves!", seconds: 60)
            .Run(() => JxComeResourceWindow.ShowGain((int)ItemId.E_CRYSTAL, 7))
            .Run(JxAppManager.GobackToLoginWindowAndLogoutSDK)
            .LogIn("Odo", Game.Password)
            .Click("StartBtn")
            .WaitForEntry();
        // The texts are read four times, a second apart, because a late notice would slip past a
        // single look.
        for (int second = 0; second < 4; second++)
            Assert.DoesNotContain(game.Pass(1).VisibleTexts, text =>
                text.Contains("Crystals x7") || text.Contains("loss")
            );
    }

    /// <summary>Clocks, counters and the secrets of a session.</summary>
    [GeneratedRegex(@"^\S*(Time|token|SessionId|m_staAccountName|m_idCount)\w*(\.\w+)? =")]
    private static partial Regex DiffersAnyway();

    /// <summary>
    /// Both readings go through the same steps and the same wait, so that a difference between them
    /// comes from what the client held before.
    /// </summary>
    private static string[] EnterAsOdo(Game game) =>
        game.LogIn("Odo", Game.Password).Click("StartBtn").WaitForEntry().Pass(3).Read(StoreContents.Read);
}
