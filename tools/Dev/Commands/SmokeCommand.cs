using System.CommandLine;
using System.Diagnostics;

namespace Fernreach.Dev.Commands;

/// <summary>Publishes the game and plays that build, in a real window and in real time, from a new account to the first catch.</summary>
public sealed class SmokeCommand : IDevCommand
{
    private const string Goal = "Keep";
    private static readonly TimeSpan Patience = TimeSpan.FromMinutes(8);
    private static readonly TimeSpan Stride = TimeSpan.FromSeconds(0.4);

    /// <summary>What a newcomer taps on sight, the most pressing first.</summary>
    private static readonly string[] Prompts =
    [
        "Line/Tap",
        "Mask/Highlight",
        "UICinema/Skip",
        "CloseBg",
        "RedBall",
        "Hand in",
        "Thank you",
        "Travel together",
        "Next",
        "Travel",
        "Keep",
        "Continue",
        "Confirm",
        "ClickBg",
    ];

    /// <summary>The way to an orb, from its last tap back to its first.</summary>
    private static readonly string[] Catching = ["ItemList/slot_002", "BallBtn", "BagToggle"];

    public Command Describe()
    {
        var command = new Command(
            "smoke",
            "Publish the game and play that build from a new account through the first catch"
        );
        command.SetAction(_ => Run());
        return command;
    }

    private static int Run()
    {
        var executable = Repository.Publish();
        VirtualScreen.Start();
        var data = Directory.CreateTempSubdirectory("fernreach-smoke");
        var clock = Stopwatch.StartNew();
        using (var game = new PublishedGame(executable, data.FullName))
        {
            Array.ForEach(["Quick start", "Got it", "StartBtn", "Girl", "Set out"], game.Click);
            if (!PlayToFirstCatch(game, clock))
            {
                Console.WriteLine($"Nothing was caught; the log is in {data}.\n{game.Dump()}");
                return 1;
            }
        }
        var faults = data.GetFiles("*.log").SelectMany(log => File.ReadLines(log.FullName)).Where(IsFault).ToList();
        faults.ForEach(Console.WriteLine);
        Console.WriteLine($"Caught a creature after {clock.Elapsed.TotalSeconds:0} s, with {faults.Count} faults.");
        data.Delete(recursive: true);
        return faults.Count == 0 ? 0 : 1;
    }

    private static bool IsFault(string line) => line.Contains("[Exception]") || line.Contains("[Missing]");

    private static bool PlayToFirstCatch(PublishedGame game, Stopwatch clock)
    {
        var wantsCatch = false;
        while (clock.Elapsed < Patience)
        {
            Thread.Sleep(Stride);
            var screen = game.Dump();
            wantsCatch |= screen.Contains("Room for One More");
            bool Tap(string target) =>
                (screen.Contains($"/{target}") || screen.Contains($" {target}") || screen.Contains($"\"{target}\""))
                && game.TryClick(target);
            if (wantsCatch && screen.Contains($"\"{Goal}\""))
                return true;
            if (Prompts.Any(Tap) || wantsCatch && Catching.Any(Tap) || Tap("skillBtn00"))
                continue;
            if (!Tap("Grid/CityTaskItem"))
                continue;
            Thread.Sleep(5 * Stride);
            // Only steps stir the grass.
            for (var turn = 0; wantsCatch && turn < 4; turn++)
                game.Hold(turn % 2 == 0 ? "a" : "d", Stride);
        }
        return false;
    }
}
