using System.CommandLine;
using System.Diagnostics;

namespace Fernreach.Dev.Commands;

/// <summary>Publishes the game and plays that build, in a real window and in real time, from a new account through the first catch.</summary>
public sealed class SmokeCommand : IDevCommand
{
    /// <summary>In seconds: several times what the longest of the first tasks takes on a busy machine.</summary>
    private const float TaskPatience = 360;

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
        var data = Directory.CreateTempSubdirectory("fernreach-smoke-");
        try
        {
            using var game = new GameProcess(executable, data.FullName);
            PlayThroughFirstCatch(game);
            game.RequireNoErrors();
        }
        catch (JourneyException failure)
        {
            Console.Error.WriteLine($"The published game failed; its data folder is {data}.\n{failure.Message}");
            return 1;
        }
        data.Delete(recursive: true);
        return 0;
    }

    private static void PlayThroughFirstCatch(GameProcess game)
    {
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
    }
}
