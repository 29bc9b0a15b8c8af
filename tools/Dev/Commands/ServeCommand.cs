using System.CommandLine;
using System.Net;
using System.Net.NetworkInformation;
using System.Net.Sockets;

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
        var noBots = new Option<bool>("--no-bots") { Description = "Leave the simulated players out" };
        var command = new Command("serve", "Run the stand-in server alone") { data, port, open, noBots };
        command.SetAction(
            (result, stop) =>
                Serve(
                    new()
                    {
                        DataFolder = Path.GetFullPath(result.GetRequiredValue(data)),
                        Tables = GameTables.Load(Installation.PackagedFolder),
                        Port = result.GetValue(port),
                        HasBots = !result.GetValue(noBots),
                        Address = result.GetValue(open) ? IPAddress.Any : IPAddress.Loopback,
                    },
                    stop
                )
        );
        return command;
    }

    private static IEnumerable<IPAddress> OwnAddresses() =>
        NetworkInterface
            .GetAllNetworkInterfaces()
            .Where(network => network.OperationalStatus != OperationalStatus.Down)
            .SelectMany(network => network.GetIPProperties().UnicastAddresses)
            .Select(own => own.Address)
            .Where(address => address.AddressFamily == AddressFamily.InterNetwork && !IPAddress.IsLoopback(address));

    private static async Task<int> Serve(ServerOptions options, CancellationToken stop)
    {
        try
        {
            using var server = StandInServer.Start(options);
            Console.WriteLine($"Serving until Ctrl+C.\nOn this machine, join with ./play --server {server.Url}");
            if (!IPAddress.IsLoopback(options.Address))
            {
                foreach (var address in OwnAddresses())
                    Console.WriteLine(
                        $"On another, join with ./play --server http://{address}:{new Uri(server.Url).Port}"
                    );
            }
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
