namespace Fernreach.Harness.Processes;

/// <summary>
/// Kills the real executable while a <see cref="Deal"/> is being done, and then looks into its save. There the deal
/// must have been done as a whole or not at all, and the next run must start from it without an error.
/// </summary>
public sealed class DealTrial : IDisposable
{
    private const string Customer = "Tamsin",
        Dealer = "Rowan";

    /// <summary>A commit writes several times, and so do the ticks around it.</summary>
    private const int MostWritesLetPass = 12;

    /// <summary>In seconds. The shortest duel takes a little longer than the second.</summary>
    private const float WritePatience = 5,
        MostOfDuel = 15;

    private readonly Random _random;
    private readonly DirectoryInfo _data = Directory.CreateTempSubdirectory("fernreach-deals-");
    private readonly int _customerId;
    private readonly int _dealerId;
    private bool _isKnown;

    public DealTrial(int seed)
    {
        _random = new(seed);
        using var server = ServerProcess.OpenHere(ServerFolder);
        _customerId = server.Prepare(PreparedSave.WellStocked, Customer, Game.Password);
        _dealerId = server.Prepare(PreparedSave.WellStocked, Dealer, Game.Password);
    }

    private string ServerFolder => Path.Combine(_data.FullName, "server");

    /// <returns>Whether the deal had been done when the game was killed.</returns>
    public bool KillDuring(Deal deal)
    {
        var (before, belongings) = Look(deal, isFirst: true);
        VirtualScreen.Start();
        using (var game = new GameProcess(GameProcess.Built, _data.FullName))
        {
            if (_isKnown)
                game.EnterWorld();
            else
                game.SignIn(Customer, Game.Password);
            _isKnown = true;
            PutNewsAway(game);
            if (!game.CanClick(deal.Way[0]))
                game.Follow("Pastimes/MoreButton", deal.Way[0]);
            game.Follow(deal.Way);
            if (deal.Way == DuelTrial.WayToLobby)
                KillInDuel(game);
            else
                KillAtWrite(game, deal.Way[^1]);
            game.RequireNoErrors();
        }
        var (after, kept) = Look(deal, isFirst: false);
        int[] change = [.. after.Zip(before, (now, then) => now - then)];
        if (change.Any(side => side != 0) && !change.SequenceEqual(deal.Change))
            throw new JourneyException(
                $"A {deal.Name} was half done: it changed {string.Join(", ", change)} in place of {string.Join(", ", deal.Change)}."
            );
        if (change[0] == 0 && kept.Except(belongings).Concat(belongings.Except(kept)).ToList() is [_, ..] odd)
            throw new JourneyException($"A {deal.Name} was not done, and yet changed {string.Join(", ", odd)}.");
        return change[0] != 0;
    }

    public void Dispose() => _data.Delete(recursive: true);

    private (int[] Sides, string[] Belongings) Look(Deal deal, bool isFirst)
    {
        using var server = ServerProcess.OpenHere(ServerFolder);
        if (isFirst)
            server.Edit(_customerId, player => deal.Stock(player, player.Get<Profile>().Call.GetPlayer(_dealerId)));
        return server.Edit(_customerId, player => (deal.Sides(player), Belongings(player)));
    }

    /// <summary>Whoever was killed in a duel reads first how it went on.</summary>
    private static void PutNewsAway(GameProcess game)
    {
        const int MostGlances = 6;
        for (int glances = 0; glances < MostGlances; glances++)
        {
            game.Pass(0.5f);
            if (game.CanClick("Got it"))
                game.Click("Got it");
        }
    }

    /// <summary>Gold, crystals, items and creatures, without what fills up with time.</summary>
    private static string[] Belongings(Player player) =>
        [
            .. player
                .Get<Inventory>()
                .State.Counts.Where(stack => stack.Key is not ((int)ItemId.E_ACTION_POWER or (int)ItemId.E_TIRED))
                .Select(stack => $"{stack.Value} of item {stack.Key}"),
            .. player.Get<Roster>().All.Select(card => $"creature {card.id}"),
        ];

    private void KillAtWrite(GameProcess game, string button)
    {
        var writesLetPass = _random.Next(MostWritesLetPass);
        using var watcher = new FileSystemWatcher(ServerFolder);
        watcher.Changed += (_, _) =>
        {
            if (writesLetPass-- <= 0)
                game.Kill();
        };
        using var timer = new System.Threading.Timer(_ => game.Kill());
        try
        {
            game.WaitFor(button);
            watcher.EnableRaisingEvents = true;
            timer.Change(TimeSpan.FromSeconds(WritePatience), Timeout.InfiniteTimeSpan);
            game.Click(button);
            game.WaitUntil(() => game.HasEnded, "the kill");
        }
        catch (JourneyException) when (game.HasEnded) { }
    }

    /// <summary>Somewhere in the battle, or else as soon as it shows its result.</summary>
    private void KillInDuel(GameProcess game)
    {
        DuelTrial.FindOpponent(game);
        using var timer = new System.Threading.Timer(_ => game.Kill());
        if (_random.Next(2) == 0)
            timer.Change(TimeSpan.FromSeconds(MostOfDuel * _random.NextSingle()), Timeout.InfiniteTimeSpan);
        try
        {
            DuelTrial.Fight(game);
            game.Kill();
        }
        catch (JourneyException) when (game.HasEnded) { }
    }
}
