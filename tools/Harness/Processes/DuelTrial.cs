/*
 * Prepares two accounts, starts a server and two clients on them, and takes both clients through
 * the same stages: lobby, duel, result and lobby again. A stage starts only when both clients have
 * finished the one before without errors, and at the end the server is stopped and must have
 * logged none either. The way to the lobby, the search, the fight and the fielding of a creature
 * are shared with the trial that kills the game during a deal.
 */
using System.Diagnostics;
using System.Globalization;

namespace Fernreach.Harness.Processes;

/// <summary>
/// Two copies of the real executable, each on a screen of its own, meet on <c>./dev serve</c> and fight a ranked duel.
/// One side is far stronger, so that the duel is short and its winner known.
/// </summary>
public sealed class DuelTrial(string executable, string dataFolder, Action<string> report)
{
    private const int Species = 170100006;
    /// <summary>
    /// The mark by which the result is judged: the winner must end above it and the loser below it.
    /// </summary>
    private const int FirstScore = 1000;
    private const float DuelPatience = 360;
    private const string Search = "StartMatch",
        LeaveResult = "BackToCity",
        OwnScore = "Own/Score/Value";

    private static readonly Duellist Favourite = new("Tamsin", Level: 50),
        Outsider = new("Rival", Level: 10);

    /// <summary>
    /// DealTrial recognises the duel by comparing a deal's way with this very array, by reference.
    /// A copy with the same entries would be treated as an ordinary deal.
    /// </summary>
    internal static readonly string[] WayToLobby = ["Adventure", "ToPvp", "PVP/LMDS", Search];

    private readonly Stopwatch _clock = Stopwatch.StartNew();

    /// <param name="devTools">The assembly that <c>./dev</c> runs.</param>
    public void Play(string devTools)
    {
        // The accounts are prepared first, and the server that writes them is disposed before this
        // one opens the same folder.
        using var server = new ServerProcess(devTools, PrepareAccounts());
        using GameProcess first = Start(Favourite, server),
            second = Start(Outsider, server);

        Together("in the lobby", GoToLobby);
        Together("in the duel", (game, _) => FindOpponent(game));
        Together("at the result", (game, _) => Fight(game));
        Together("back in the lobby, with the new scores", RequireNewScore);
        // Only a text that is not empty matches, so a silent server passes.
        if (server.Stop() is [_, ..] errors)
            throw new JourneyException($"The server logged errors:\n{errors}");

        // Both play at once, since the server waits only so long for either.
        void Together(string stage, Action<GameProcess, Duellist> step)
        {
            try
            {
                // Waits for both even if one fails early, so the message below can give the
                // reasons of both.
                Task.WaitAll(Begin(first, Favourite), Begin(second, Outsider));
            }
            catch (AggregateException failures)
            {
                var reasons = string.Join("\n\n", failures.InnerExceptions.Select(failure => failure.Message));
                throw new JourneyException($"Not both are {stage}.\n{reasons}\n{server.Stop()}", failures);
            }
            first.RequireNoErrors();
            second.RequireNoErrors();
            report($"{_clock.Elapsed.TotalSeconds, 4:0} s  both {stage}");

            // The steps block for long stretches, so each gets a thread of its own and does not
            // hold up the thread pool.
            Task Begin(GameProcess game, Duellist duellist) =>
                Task.Factory.StartNew(() => step(game, duellist), TaskCreationOptions.LongRunning);
        }
    }

    private static void GoToLobby(GameProcess game, Duellist duellist)
    {
        game.SignIn(duellist.Name, Game.Password);
        game.Follow(WayToLobby);
    }

    /// <summary>
    /// Expects the lobby to be open, and returns once the client is in the battle scene.
    /// </summary>
    internal static void FindOpponent(GameProcess game)
    {
        game.Click(Search);
        game.WaitUntil(() => IsInBattle(game), "an opponent");
    }

    // The newcomer goes on from a result page that appears between a look and a tap.
    internal static void Fight(GameProcess game) =>
        new Newcomer(game) { Patience = DuelPatience }.PlayUntil(
            () => game.Sees(LeaveResult) || !IsInBattle(game),
            "the result page"
        );

    private static void RequireNewScore(GameProcess game, Duellist duellist)
    {
        game.Follow(LeaveResult, Search);
        var wins = duellist == Favourite;
        // Looks again until the score has moved, since the page may still show the old one. Text
        // that is not a number counts as not yet there. "1,025" is read as 1025 and satisfies the
        // winner, while exactly 1000 satisfies neither.
        game.WaitUntil(
            () =>
                int.TryParse(
                    game.Read(() => ScreenReader.TextOf(OwnScore)),
                    NumberStyles.AllowThousands,
                    CultureInfo.InvariantCulture,
                    out var score
                ) && (wins ? score > FirstScore : score < FirstScore),
            $"the score of {duellist.Name} to {(wins ? "rise" : "fall")}"
        );
    }

    private static bool IsInBattle(GameProcess game) => game.Read(JxBattleManager.IsInBattleScene);

    /// <summary>
    /// Each client gets a data folder named after its player and a display of its own, so the two
    /// do not share local files.
    /// </summary>
    private GameProcess Start(Duellist duellist, ServerProcess server) =>
        new(executable, Path.Combine(dataFolder, duellist.Name), server: server.Url, display: VirtualScreen.Launch());

    /// <returns>The server's data folder.</returns>
    private string PrepareAccounts()
    {
        using var server = ServerProcess.OpenHere(Path.Combine(dataFolder, "server"));
        foreach (var (name, level) in new[] { Favourite, Outsider })
            server.Edit(server.Prepare(PreparedSave.WellStocked, name, Game.Password), player => Field(player, level));
        return server.Options.DataFolder;
    }

    /// <summary>
    /// Makes a newly rolled creature the whole team for ranked duels. Its skills are cleared first
    /// so that Ember is the only one, and it must be added to the roster before the formation can
    /// refer to its id. Each call adds another creature.
    /// </summary>
    internal static void Field(Player player, int level)
    {
        var roster = player.Get<Roster>();
        var card = roster.Roll(Species, level);
        card.characteristicId = 0;
        card.skills.Clear();
        roster.Learn(card, [(int)SkillId.Ember]);
        player.Get<Formations>().Set(TeamType.E_TYPE_REAL_PVP, [roster.Add(card, present: false).id]);
    }

    /// <param name="Level">Of the one creature that is fielded.</param>
    private sealed record Duellist(string Name, int Level);
}
