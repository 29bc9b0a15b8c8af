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
        using var first = new FileStream(
            Path.Combine(App.DataFolder, "game.lock"),
            FileMode.Create,
            FileAccess.Write,
            FileShare.None
        );
        Assert.Contains("another copy", FailToLaunch());
        Assert.Single(Directory.GetFileSystemEntries(App.DataFolder));
    }

    [Fact]
    public void A_folder_that_takes_no_log_is_named()
    {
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
        return Assert.Single(game.StandardError.ReadToEnd().Split('\n', StringSplitOptions.RemoveEmptyEntries));
    }
}
