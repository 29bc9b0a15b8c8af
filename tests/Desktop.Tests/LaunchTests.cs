/*
 * Starts the built game as a child process under conditions where it must give up, then checks its
 * one line of complaint and what lies in the data folder. FailToLaunch runs the process, and a
 * test can change the start information through its callback. The child works in the test's own
 * App.DataFolder, so lock files or obstacles planted there beforehand are what it meets. Only the
 * server address test stays in-process and calls ServerAddress.Read directly.
 */
using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Fernreach.Desktop.Tests;

/// <summary>The real executable on machines where it cannot run.</summary>
public sealed class LaunchTests : EngineTest, IClassFixture<VirtualScreen>
{
    [Theory]
    [InlineData("DISPLAY", "", "no display")]
    [InlineData("MESA_GL_VERSION_OVERRIDE", "2.1", "no OpenGL 3.3")]
    public void Without_a_usable_display_the_game_says_so_in_one_line_and_names_its_log(
        string variable,
        string value,
        string complaint
    )
    {
        var line = FailToLaunch(start => start.Environment[variable] = value);
        var log = Path.Combine(App.DataFolder, "game.log");
        Assert.Contains(complaint, line);
        Assert.Contains(log, line);
        Assert.Contains(
            $"Fernreach {JxAppManager.CST_GAME_VERSION} on {RuntimeInformation.OSDescription}",
            File.ReadLines(log).First()
        );
    }

    [Fact]
    public void A_second_copy_leaves_the_first_ones_folder_alone()
    {
        // FileShare.None holds the lock for as long as this stream is open, so it has to stay
        // undisposed until the second copy has exited.
        using var first = new FileStream(
            Path.Combine(App.DataFolder, "game.lock"),
            FileMode.Create,
            FileAccess.Write,
            FileShare.None
        );
        Assert.Contains("another copy", FailToLaunch());
        // The one entry is the lock made above, so the second copy may not even leave a log.
        Assert.Single(Directory.GetFileSystemEntries(App.DataFolder));
    }

    [Fact]
    public void A_second_start_asks_the_first_for_its_window_and_says_that_the_game_runs()
    {
        var folder = Directory.CreateDirectory(Path.Combine(App.DataFolder, "Fernreach"));
        var call = Path.Combine(folder.FullName, "game.call");
        using var first = new FileStream(
            Path.Combine(folder.FullName, "game.lock"),
            FileMode.Create,
            FileAccess.Write,
            FileShare.None
        );
        // Plays the part of the first copy: it waits for the call file and deletes it as the
        // answer.
        var answer = Task.Run(() =>
        {
            while (!File.Exists(call))
                Thread.Sleep(10);
            File.Delete(call);
        });
        var line = FailToLaunch(start =>
        {
            // Clearing the arguments also drops --data, so the folder now follows from
            // XDG_DATA_HOME. That is why the lock and the call lie in a Fernreach subfolder here.
            start.ArgumentList.Clear();
            start.ArgumentList.Add(typeof(GameWindow).Assembly.Location);
            start.Environment["XDG_DATA_HOME"] = App.DataFolder;
        });
        Assert.Equal("Fernreach is already running.", line);
        Assert.True(answer.IsCompletedSuccessfully);
    }

    /// <summary>
    /// A missing port becomes 7420, while port 80 vanishes because it is the default of http.
    /// Another scheme or an empty text gives null.
    /// </summary>
    [Theory]
    [InlineData("192.168.1.5:8600", "http://192.168.1.5:8600")]
    [InlineData(" http://192.168.1.5:8600/ ", "http://192.168.1.5:8600")]
    [InlineData("192.168.1.5", "http://192.168.1.5:7420")]
    [InlineData("localhost:80", "http://localhost")]
    [InlineData("ftp://example", null)]
    [InlineData("", null)]
    public void A_server_address_is_taken_as_it_is_meant(string written, string? meant) =>
        Assert.Equal(meant, ServerAddress.Read(written));

    [Fact]
    public void A_folder_that_takes_no_log_is_named()
    {
        // A directory with the log's name keeps the log from being opened as a file.
        Directory.CreateDirectory(Path.Combine(App.DataFolder, "game.log"));
        Assert.Contains($"{App.DataFolder} cannot be written to", FailToLaunch());
    }

    private static string FailToLaunch(Action<ProcessStartInfo>? prepare = null)
    {
        VirtualScreen.SkipIfAbsent();
        var start = new ProcessStartInfo("dotnet", [typeof(GameWindow).Assembly.Location, "--data", App.DataFolder])
        {
            RedirectStandardError = true,
        };
        prepare?.Invoke(start);
        using var game = Process.Start(start)!;
        if (!game.WaitForExit(TimeSpan.FromSeconds(60)))
            game.Kill();
        Assert.Equal(1, game.ExitCode);
        // Dropping empty entries removes the piece after the final newline. Single then both
        // demands exactly one line and returns it.
        return Assert.Single(game.StandardError.ReadToEnd().Split('\n', StringSplitOptions.RemoveEmptyEntries));
    }
}
