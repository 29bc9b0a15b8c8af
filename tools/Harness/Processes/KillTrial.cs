namespace Fernreach.Harness.Processes;

/// <summary>When a <see cref="KillTrial"/> strikes.</summary>
public enum KillMoment
{
    Unpacking,
    WritingPreferences,
    WritingPassword,
    WritingDatabase,
    Starting,
    Playing,

    /// <summary>Out of battle, with every request answered. Only then is it known what has been spent.</summary>
    Settled,
}

/// <summary>
/// Plays the real executable on one data folder and kills it again and again. Every run must start without an error
/// and show all that the runs before it have shown.
/// </summary>
public sealed class KillTrial(int seed, float longestPlay)
{
    private const float LongestStart = 4;
    private const int MostWritesLetPass = 6;

    /// <summary>A run in which the awaited file is not written is ended after this many seconds of play.</summary>
    private const float WritePatience = 15;

    private readonly Random _random = new(seed);
    private readonly Dictionary<string, long> _attained = [];
    private readonly DirectoryInfo _data = Directory.CreateTempSubdirectory("fernreach-kills-");

    /// <summary>What was held at the last kill, if that was a settled one.</summary>
    private Dictionary<string, long> _belongings = [];

    public string Attained =>
        string.Join(", ", _attained.Concat(_belongings).Select(entry => $"{entry.Key}: {entry.Value}"));

    /// <summary>Starts the game and plays on until it has been killed.</summary>
    /// <returns>What was going on when it was.</returns>
    public string KillAt(KillMoment moment)
    {
        VirtualScreen.Start();
        using var game = new GameProcess(GameProcess.Built, _data.FullName);
        using var watcher = new FileSystemWatcher(_data.FullName) { IncludeSubdirectories = true };
        string? occasion = null;
        using var timer = new System.Threading.Timer(_ => Strike("no write in particular"));
        var play = longestPlay * _random.NextSingle();

        // The database is written all through the game; the other files mostly before the world is reached.
        var waitsForWorld = moment == KillMoment.WritingDatabase && _attained.Count > 1;
        var isArmed = !waitsForWorld;
        var writesLetPass = moment is KillMoment.Unpacking or KillMoment.WritingDatabase
            ? _random.Next(MostWritesLetPass)
            : 0;
        FileSystemEventHandler onWrite = (_, file) =>
        {
            if (isArmed && IsWrittenIn(moment, file.Name!) && writesLetPass-- <= 0)
                Strike($"a write to {file.Name}");
        };
        watcher.Created += onWrite;
        watcher.Changed += onWrite;
        watcher.EnableRaisingEvents = true;
        if (moment == KillMoment.Starting)
            StrikeAfter(LongestStart * _random.NextSingle());

        try
        {
            Resume(game);
            _belongings = [];
            if (moment != KillMoment.Settled)
                StrikeAfter(moment == KillMoment.Playing ? play : play + WritePatience);
            var armedAt = game.Now.AddSeconds(play);
            new Newcomer(game).PlayUntil(
                () =>
                {
                    Note(game);
                    isArmed |= game.Now > armedAt;
                    return moment == KillMoment.Settled && game.Now > armedAt && IsSettled(game);
                },
                "the kill"
            );
            _belongings = game.Read(Attainments.Belongings);
            Strike("a pause between requests");
        }
        catch (JourneyException) when (game.HasEnded && occasion is not null) { }
        game.RequireNoErrors();
        return occasion!;

        void StrikeAfter(float seconds) => timer.Change(TimeSpan.FromSeconds(seconds), Timeout.InfiniteTimeSpan);

        void Strike(string what)
        {
            if (Interlocked.CompareExchange(ref occasion, what, null) is null)
                game.Kill();
        }
    }

    /// <summary>Starts the game once more, to see that the last kill has cost nothing either. Only then is the folder removed.</summary>
    public void Conclude()
    {
        using (var game = new GameProcess(GameProcess.Built, _data.FullName))
        {
            Resume(game);
            game.RequireNoErrors();
        }
        _data.Delete(recursive: true);
    }

    private static bool IsWrittenIn(KillMoment moment, string file) =>
        moment switch
        {
            KillMoment.Unpacking => file.Contains("AssetBundles"),
            KillMoment.WritingPreferences => file.StartsWith(Preferences.FileName),
            KillMoment.WritingPassword => file.StartsWith("Credentials/"),
            KillMoment.WritingDatabase => file.Contains("server.db"),
            _ => false,
        };

    private static bool IsSettled(GameProcess game) => game.IsInWorld() && !game.Read(JxBattleManager.IsInBattleScene);

    private void Resume(GameProcess game)
    {
        var owed = _attained.Concat(_belongings).ToList();
        game.EnterWorld(() => Note(game));
        var shown = Note(game).Concat(game.Read(Attainments.Belongings)).ToDictionary();
        foreach (var (what, figure) in owed.Where(entry => shown.GetValueOrDefault(entry.Key) < entry.Value))
            throw game.Failure($"Lost {what}: it was {figure} and is {shown.GetValueOrDefault(what)}.");
    }

    private Dictionary<string, long> Note(GameProcess game)
    {
        var shown = game.Read(Attainments.Shown);
        foreach (var (what, figure) in shown)
            _attained[what] = Math.Max(figure, _attained.GetValueOrDefault(what));
        return shown;
    }
}
