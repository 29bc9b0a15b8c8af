/*
 * Yields named figures lazily: a value is measured only when the caller's enumeration reaches it,
 * and the game that a method opens stays open until that enumeration ends. Frame figures come
 * through Measure, which brackets an action with FrameMeter.Start and FrameMeter.Stop and hands
 * back the frames between them for Fps, Percentile or a maximum to reduce. The order of steps
 * within a method matters, because the earlier ones warm the code up or set the scene for those
 * that count. Percentile serves ServerBench too.
 */
using System.Diagnostics;
using Frame = (double LogicMs, long Bytes, double DrawMs);

namespace Fernreach.Harness.Benchmarks;

/// <summary>The figures of docs/performance.md that are taken inside this process.</summary>
public static class Bench
{
    private const int FirstRoute = 110700001;
    private const int Starter = 170100001;
    private const double Megabyte = 1 << 20;
    /// <summary>
    /// Opposite keys are held equally long, so a round ends about where it began unless something
    /// stands in the way.
    /// </summary>
    private static readonly Key[] Round = [Key.W, Key.D, Key.S, Key.A];

    public static IEnumerable<(string Name, double Value)> Drawing()
    {
        using var game = Game.Start(PreparedSave.WellStocked).WithBots().OnFoot().WithWindow();
        var crowd = Gather(game, others: 5);
        yield return ("town_fps", Fps(Walk(game, crowd, rounds: 3)));
        // The frames of the battle's opening are dropped, so that battle_fps covers one turn and
        // the pass after it.
        Measure(game, () => game.FightWild(Sparring.Bracklope));
        yield return ("battle_fps", Fps(Measure(game, () => game.UseMove().Pass(1))));
        // The peak belongs to the whole process, so whatever ran in it earlier counts too.
        yield return ("rss_mb", Process.GetCurrentProcess().PeakWorkingSet64 / Megabyte);

        // Last, because the yardstick's meshes take memory of their own.
        game.FightItOut().LeaveBattle().OnFoot();
        List<double> ratios = [];
        // Three rounds of four keys give twelve ratios, of which the sixth smallest is reported.
        // The frames of this walk are not used.
        Walk(game, crowd, rounds: 3, atCorner: () => ratios.Add(game.Read(ClientDriver.DrawRatio)));
        yield return ("draw_ratio", Percentile(ratios, 50));
    }

    public static IEnumerable<(string Name, double Value)> Royal()
    {
        using var game = Game.Start(PreparedSave.WellStocked).MeetThree(ManySidedBattle.Royal).WithWindow();
        Measure(game, () => game.Pass(1));
        yield return ("royal_fps", Fps(Measure(game, () => game.Answer().Pass(12))));
    }

    public static IEnumerable<(string Name, double Value)> Logic()
    {
        const int Others = 30;
        using var game = Game.Start(PreparedSave.FirstRoute).OnFoot();
        var walk = Walk(game, Gather(game, Others), rounds: 10);
        yield return ("update_ms_p50", Percentile(walk.Select(frame => frame.LogicMs), 50));
        yield return ("update_ms_p99", Percentile(walk.Select(frame => frame.LogicMs), 99));
        yield return ("alloc_bytes_per_frame", Percentile(walk.Select(frame => (double)frame.Bytes), 50));
    }

    public static IEnumerable<(string Name, double Value)> Storage()
    {
        // An opening takes a few milliseconds, so one pair alone says little.
        const int Pairs = 3;
        // Percentile runs through this lazy query once, so three pairs are measured and the middle
        // ratio is taken.
        var ratios = Enumerable.Range(0, Pairs).Select(_ => StorageMs(1000) / StorageMs(50));
        yield return ("storage_ratio", Percentile(ratios, 50));
    }

    public static IEnumerable<(string Name, double Value)> Endurance()
    {
        using var game = Game.Start(PreparedSave.WellStocked).OnFoot();
        // A first, shorter run lets caches and lazily built state fill, so that the growth below
        // is that of the later 90 battles and 18 map changes alone.
        Play(game, battles: 10, mapChanges: 2);
        var before = GC.GetTotalMemory(forceFullCollection: true);
        var speed = Play(game, battles: 90, mapChanges: 18);
        yield return ("headless_speed", speed);
        yield return ("heap_growth_mb", (GC.GetTotalMemory(forceFullCollection: true) - before) / Megabyte);
    }

    /// <returns>Game seconds per real second in the battles.</returns>
    private static double Play(Game game, int battles, int mapChanges)
    {
        var (frames, clock) = (0, new Stopwatch());
        for (var battle = 0; battle < battles; battle++)
        {
            game.Edit(player =>
            {
                player.Get<Inventory>().Grant(ItemId.E_TIRED, 1);
                player.Get<Roster>().All.ToList().ForEach(player.Get<Roster>().Heal);
            });
            game.FightWild(seed: battle);
            // Only the fight itself is timed, and only its frames are counted. Time spent on
            // opening or leaving a battle would otherwise lower the speed.
            clock.Start();
            frames += Measure(game, () => game.FightItOut()).Length;
            clock.Stop();
            game.LeaveBattle().OnFoot();
        }
        // Even steps go out to the route and odd ones come back, so an even number of changes ends
        // in the first area, where the next run expects to start.
        for (var change = 0; change < mapChanges; change++)
            game.WalkThroughPortal(change % 2 == 0 ? FirstRoute : WorldIds.FirstArea);
        // For example, 600 frames of 0.05 s are 30 game seconds; played in 1.5 real seconds, they
        // give 20.
        return frames * game.Sandbox.FrameLength / clock.Elapsed;
    }

    private static double StorageMs(int creatures)
    {
        using var game = Game.Start(PreparedSave.FirstRoute, player =>
        {
            var roster = player.Get<Roster>();
            while (roster.All.Count < creatures)
                roster.Add(roster.Roll(Starter + roster.All.Count % 9, 5));
        });
        return OpeningMs(game.OnFoot(), () => game.Run(() => JxCharacterWindow.CreateForComputer()));
    }

    /// <summary>
    /// The longest frame of an opening, once the code is as quick as that of the published game. Until it has run thirty
    /// times, it is not. Garbage is collected before each: every second opening or so would meet a collection, and the median be
    /// one with it or one without by chance.
    /// </summary>
    private static double OpeningMs(Game game, Action open)
    {
        const int First = 31,
            Openings = 9;
        // ToList makes the 31 warm-up openings really run, since Skip directly on the projected
        // range may pass over them without calling Open. The median is the fifth of the nine left.
        return Percentile(Enumerable.Range(0, First + Openings).Select(_ => Open()).ToList().Skip(First), 50);

        double Open()
        {
            GC.Collect(1);
            var frames = Measure(game, () =>
            {
                open();
                game.Pass(1);
            });
            // Closing the window lies outside Measure, so its frames cannot become the longest
            // one.
            game.Run(() => Messenger.Broadcast(JxMacro.CST_UIWINDOW_CLOSE_ALL)).Pass(1);
            return frames.Max(frame => frame.LogicMs);
        }
    }

    /// <summary>Brings other players into the town, and walks about until all of them are there.</summary>
    private static Crowd Gather(Game game, int others)
    {
        // After its login the client has told the server its own setting.
        game.Edit(player => player.Get<Presence>().State.Crowd = others);
        game.Run(() => JxSceneDataMgr.playerDisplayCount = others);
        // Bots that already stand nearby count towards the total, and walkers fill the rest: with
        // 2 bots and 5 wanted, 3 walkers enter.
        int bots = game.Server.Edit(game.PlayerId, player => player.Get<Whereabouts>().Neighbours().Count);
        var crowd = new Crowd(game.Server, others - bots, game.PlayerPosition());
        Walk(game, crowd, rounds: 5);
        int shown = game.Read(() => Scene.FindAll<JxOtherPlayerController>().Count);
        return shown == others ? crowd : throw new JourneyException($"{shown} of {others} other players are shown.");
    }

    private static Frame[] Walk(Game game, Crowd crowd, int rounds, Action? atCorner = null) => Measure(game, () =>
        {
            foreach (var key in Enumerable.Repeat(Round, rounds).SelectMany(keys => keys))
            {
                crowd.Stroll();
                game.Hold(key, 0.8f);
                atCorner?.Invoke();
            }
        });

    private static Frame[] Measure(Game game, Action play)
    {
        game.Run(FrameMeter.Start);
        play();
        return game.Read(FrameMeter.Stop);
    }

    private static double Fps(Frame[] frames) => 1000 / frames.Average(frame => frame.LogicMs + frame.DrawMs);

    /// <summary>
    /// Takes the value at a rank rounded down, without interpolation: of 12 values, 50 gives index
    /// 11 * 50 / 100 = 5 and 99 gives index 10, the second largest. An empty input throws.
    /// </summary>
    internal static double Percentile(IEnumerable<double> values, int percent)
    {
        var sorted = values.Order().ToList();
        return sorted[(sorted.Count - 1) * percent / 100];
    }
}
