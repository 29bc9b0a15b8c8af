using System.CommandLine;
using System.Diagnostics;

namespace Fernreach.Dev.Commands;

/// <summary>Packs the game, unpacks the archive and plays what comes out, in a real window and in real time, from a new account through the first catch or through a <see cref="DuelTrial"/>.</summary>
public sealed class SmokeCommand : IDevCommand
{
    /// <summary>In seconds: several times what the longest of the first tasks takes on a busy machine.</summary>
    private const float TaskPatience = 360;

    /// <summary>Where a friend may unpack the game.</summary>
    private const string UnusualName = "Мои игры и 友達";

    public Command Describe()
    {
        var duel = new Option<bool>("--duel")
        {
            Description = "Play a duel instead, in two windows against a server of its own",
        };
        var command = new Command(
            "smoke",
            "Pack the game, unpack it elsewhere and play that from a new account through the first catch"
        )
        {
            duel,
        };
        command.SetAction(line => Run(line.GetValue(duel) ? PlayDuel : PlayThroughFirstCatch));
        return command;
    }

    private static int Run(Action<string, string> play)
    {
        var folder = Directory.CreateTempSubdirectory("fernreach-smoke-");
        var executable = Repository.Publish(Path.Combine(folder.FullName, UnusualName));
        var data = folder.CreateSubdirectory("data");
        try
        {
            play(executable, data.FullName);
        }
        catch (JourneyException failure)
        {
            Console.Error.WriteLine($"The published game failed; its data folder is {data}.\n{failure.Message}");
            return 1;
        }
        folder.Delete(recursive: true);
        return 0;
    }

    private static void PlayDuel(string executable, string dataFolder) =>
        new DuelTrial(executable, dataFolder, Console.WriteLine).Play(typeof(ServeCommand).Assembly.Location);

    private static void PlayThroughFirstCatch(string executable, string dataFolder)
    {
        VirtualScreen.Start();
        using var game = new GameProcess(executable, dataFolder);
        var clock = Stopwatch.StartNew();
        game.EnterWorld();
        var newcomer = new Newcomer(game) { Patience = TaskPatience };
        while (!newcomer.HasCaught)
        {
            var task = newcomer.MainTask;
            Console.WriteLine($"{clock.Elapsed.TotalSeconds, 4:0} s  task {task}");
            newcomer.PlayUntil(() => newcomer.MainTask != task || newcomer.HasCaught, $"the end of task {task}");
        }
        Console.WriteLine($"{clock.Elapsed.TotalSeconds, 4:0} s  back from the first catch");
        game.RequireNoErrors();
    }
}
