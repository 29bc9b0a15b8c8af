/*
 * Sets up a sandbox and a game in it, then has a DriveScript play the lines of a file or of
 * standard input. Bots and the prepared save are arranged before the game boots, and the script
 * starts only after that. The exit code is 0 when the script has played to its end and 1 when an
 * expected error stops it.
 */
using System.CommandLine;

namespace Fernreach.Dev.Commands;

/// <summary>Plays a script against a real client and server.</summary>
public sealed class DriveCommand : IDevCommand
{
    private const string StandardInput = "-";

    public Command Describe()
    {
        var file = new Argument<string>("file") { Description = "The script, or - for standard input" };
        var window = new Option<bool>("--window") { Description = "Show the game while it is played" };
        var data = new Option<string>("--data")
        {
            Description = "Keep the client's and the server's files in this folder",
        };
        // Nullable, so that Drive can tell a missing option from the type's default value: null
        // only boots the game, while a value also signs the player in.
        var save = new Option<PreparedSave?>("--save") { Description = "Start signed in to a prepared save" };
        var bots = new Option<bool>("--bots") { Description = "Have the simulated players about" };
        var byHand = new Option<bool>("--by-hand")
        {
            Description = "Answer each step with the game's time, and go on after one that fails",
        };
        var command = new Command("drive", $"Play a script through real pointer and key events\n\n{DriveScript.Help}")
        {
            file,
            window,
            data,
            save,
            bots,
            byHand,
        };
        command.SetAction(result =>
            Drive(
                result.GetRequiredValue(file),
                result.GetValue(window),
                result.GetValue(data),
                result.GetValue(save),
                result.GetValue(bots),
                result.GetValue(byHand)
            )
        );
        return command;
    }

    private static int Drive(string file, bool window, string? data, PreparedSave? save, bool bots, bool byHand)
    {
        try
        {
            // Opened first, so a missing script fails before any game is made. On the way out the
            // order is reversed: the game is disposed before the sandbox that it was given.
            using var lines = file == StandardInput ? Console.In : File.OpenText(file);
            using var sandbox = new Sandbox(data);
            using var game = new Game(sandbox);
            var script = new DriveScript(game, Console.Out) { IsByHand = byHand };
            if (bots)
                game.WithBots();
            if (window)
            {
                game.Watch();
                // Repeats the call above after each restart of the script, so that --window does
                // not end with the first one.
                script.Restarted += () => game.Watch();
            }
            if (save is null)
                game.Boot();
            else
                game.Prepare(save.Value).Boot().SignIn();
            script.Play(lines, file);
            return 0;
        }
        catch (Exception error) when (error is JourneyException or IOException or Refusal)
        {
            // Only these three kinds of error become a plain message; any other goes on to the
            // caller. The game and sandbox are already disposed here, since they belong to the try
            // block.
            Console.Error.WriteLine(error.Message);
            return 1;
        }
    }
}
