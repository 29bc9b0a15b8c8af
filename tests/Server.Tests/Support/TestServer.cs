/*
 * Runs a real server for one test and serves as its clock, so time moves only when the test sets
 * Now. Start builds the server from fixed seeds and without ticks of its own; Join prepares a save
 * and logs a client in to it. Restart puts a new server on the same folder, and Dispose fails the
 * test if an error was logged on the way.
 */
namespace Fernreach.Server.Tests.Support;

/// <summary>A real server on loopback, in a folder of its own, on a clock that the test moves.</summary>
public sealed class TestServer : TimeProvider, IDisposable
{
    public const string Password = "open-sesame";

    private readonly string _folder = Directory.CreateTempSubdirectory("fernreach-server").FullName;
    /// <summary>
    /// Kept outside the server's options, because Restart builds new ones from this field.
    /// </summary>
    private bool _hasBots;

    /// <summary>
    /// Field and property initializers run before this body, so the folder, clock and log lists are
    /// there when Start reads them.
    /// </summary>
    public TestServer() => Server = Start();

    public StandInServer Server { get; private set; }
    public string Database => Path.Combine(_folder, "server.db");
    public DateTimeOffset Now { get; set; } = new(2030, 5, 6, 12, 0, 0, TimeSpan.Zero);

    /// <summary>Counts from the next <see cref="Restart"/>.</summary>
    public bool AllowsSparring { get; set; } = true;
    public List<string> Errors { get; } = [];

    /// <summary>What the log has besides errors.</summary>
    public List<string> Told { get; } = [];

    /// <summary>
    /// Keeps the start of a day independent of the time zone of the machine.
    /// </summary>
    public override TimeZoneInfo LocalTimeZone => TimeZoneInfo.Utc;

    public override DateTimeOffset GetUtcNow() => Now;

    /// <summary>A client that is logged in to a freshly prepared save.</summary>
    public TestClient Join(PreparedSave save, string name = "Tamsin")
    {
        var client = new TestClient(this) { PlayerId = Server.Prepare(save, name, Password) };
        client.LogIn(name, Password);
        client.Send(ProtocolId.E_READ_PLAYER_ALL_DATA_1005);
        // The backpack frame stands for the login data as a whole. The message adds the last
        // logged error, which may tell why it is missing.
        Assert.True(
            client.Frames.Exists(frame => frame.Id == ProtocolId.E_GET_BACKPACK_7001),
            $"{name} got no login data, but {string.Join(", ", client.Frames.Select(frame => frame.Id))}. {Errors.LastOrDefault()}"
        );
        return client;
    }

    /// <summary>Fills the first realm with bots, for good. They act on <c>Server.Dispatcher.Tick()</c>.</summary>
    public TestServer WithBots()
    {
        Server.Options.HasBots = _hasBots = true;
        Server.Dispatcher.LetBotsCatchUp();
        return this;
    }

    public void Restart()
    {
        // The old server goes first, as both use the same data folder.
        Server.Dispose();
        Server = Start();
    }

    public void Dispose()
    {
        // The errors are checked last, so the folder is deleted even when the test then fails.
        Server.Dispose();
        Directory.Delete(_folder, recursive: true);
        Assert.Empty(Errors);
    }

    /// <summary>
    /// Climbs from the test binaries to the nearest folder named "artifacts", so the tests must run
    /// from somewhere beneath one.
    /// </summary>
    private static string FindContent()
    {
        var folder = new DirectoryInfo(AppContext.BaseDirectory);
        while (folder.Name != "artifacts")
            folder = folder.Parent!;
        return Path.Combine(folder.FullName, "content", "game!assets");
    }

    private StandInServer Start() =>
        StandInServer.Start(
            new()
            {
                DataFolder = _folder,
                Tables = GameTables.Load(FindContent()),
                Clock = this,
                Random = new(1),
                HasBots = _hasBots,
                BotRandom = new(1),
                TicksByItself = false,
                PasswordHashRounds = 1,
                AllowsSparring = AllowsSparring,
                WeeklyAllowance = null,
                Log = Told.Add,
                LogError = Errors.Add,
            }
        );
}
