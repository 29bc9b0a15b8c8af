namespace Fernreach.Tests.Support;

/// <summary>
/// The base of tests that use the engine's static state. They run one at a time, each on a fresh engine with an empty
/// data folder, and fail if a callback throws or content is missing.
/// </summary>
[Collection(nameof(EngineTest))]
public abstract class EngineTest : IDisposable
{
    private readonly DirectoryInfo _dataFolder = Directory.CreateTempSubdirectory("fernreach-test-");

    protected EngineTest()
    {
        GameLoop.Reset();
        Rng.Seed(1);
        Engine.Devices.App.DataFolder = _dataFolder.FullName;
        Log.Written += Logged.Add;
    }

    protected List<LogEntry> Logged { get; } = [];

    /// <summary>Returns the faults logged so far, which then no longer fail the test.</summary>
    protected List<LogEntry> TakeFaults()
    {
        var faults = Logged.FindAll(entry => entry.IsFault);
        Logged.RemoveAll(entry => entry.IsFault);
        return faults;
    }

    public virtual void Dispose()
    {
        GameLoop.Reset();
        Log.Written -= Logged.Add;
        _dataFolder.Delete(recursive: true);
        if (TakeFaults() is [_, ..] faults)
            Assert.Fail(string.Join('\n', faults));
    }
}
