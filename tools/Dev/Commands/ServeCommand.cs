using System.CommandLine;
using System.Net;

namespace Fernreach.Dev.Commands;

/// <summary>Runs the stand-in server alone, so that several clients can meet.</summary>
public sealed class ServeCommand : IDevCommand
{
    private const int DefaultPort = 7420;

    public Command Describe()
    {
        var data = new Option<string>("--data")
        {
            Description = "Folder for the server's database",
            DefaultValueFactory = _ =>
                Path.Combine(
                    Environment.GetFolderPath(
                        Environment.SpecialFolder.LocalApplicationData,
                        Environment.SpecialFolderOption.DoNotVerify
                    ),
                    "Fernreach",
                    "shared-server"
                ),
        };
        var port = new Option<ushort>("--port")
        {
            Description = "Port to listen on",
            DefaultValueFactory = _ => DefaultPort,
        };
        var open = new Option<bool>("--public") { Description = "Accept other machines too" };
        var command = new Command("serve", "Run the stand-in server alone") { data, port, open };
        command.SetAction(
            (result, stop) =>
                Serve(
                    new()
                    {
                        DataFolder = Path.GetFullPath(result.GetRequiredValue(data)),
                        ContentFolder = Installation.PackagedFolder,
                        Port = result.GetValue(port),
                        Address = result.GetValue(open) ? IPAddress.Any : IPAddress.Loopback,
                    },
                    stop
                )
        );
        return command;
    }

    private static async Task<int> Serve(ServerOptions options, CancellationToken stop)
    {
        try
        {
            using var server = StandInServer.Start(options);
            Console.WriteLine($"Serving. Join with ./play --server {server.Url} and stop with Ctrl+C.");
            await Task.Delay(Timeout.Infinite, stop).ConfigureAwait(ConfigureAwaitOptions.SuppressThrowing);
            return 0;
        }
        catch (IOException error)
        {
            Console.Error.WriteLine($"The server cannot start: {error.Message}");
            return 1;
        }
    }
}
