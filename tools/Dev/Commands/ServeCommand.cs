/*
 * Starts the server with options from the command line and keeps the process alive until it is
 * told to stop. Serve blocks on StopRequests, which turns SIGINT and SIGTERM into counted signals
 * instead of letting them end the process. The first signal leads to a warning for the players and
 * a limited wait; a second one, or SIGTERM at the start, cuts that short. Leaving Serve's try
 * block then disposes the signal handlers and the server.
 */
using System.CommandLine;
using System.Net;
using System.Net.NetworkInformation;
using System.Net.Sockets;
using System.Runtime.InteropServices;

namespace Fernreach.Dev.Commands;

/// <summary>Runs the stand-in server alone, so that several clients can meet.</summary>
public sealed class ServeCommand : IDevCommand
{
    private const int WarningSeconds = 15;

    /// <summary>An idle client is heard from, and so can be told something, every ten seconds.</summary>
    private const int LongestSilence = 10;

    public Command Describe()
    {
        // DoNotVerify returns the path even when the system folder does not exist yet. Without it
        // the result would be empty, and the database would land under the current directory.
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
            DefaultValueFactory = _ => ServerOptions.UsualPort,
        };
        var open = new Option<bool>("--public") { Description = "Accept other machines too" };
        var noBots = new Option<bool>("--no-bots") { Description = "Leave the simulated players out" };
        var allowance = new Option<int>("--allowance")
        {
            Description = "Pretend money that each player gets a week for purchases, in dollars",
            DefaultValueFactory = _ => ServerOptions.UsualAllowance,
        };
        var freeShopping = new Option<bool>("--no-allowance") { Description = "Let players buy as much as they like" };
        var command = new Command("serve", "Run the stand-in server alone")
        {
            data,
            port,
            open,
            noBots,
            allowance,
            freeShopping,
        };
        // The tables are loaded when the command runs, not when it is described. --no-allowance
        // wins over --allowance by passing null, and a negative allowance becomes 0, which is
        // still a limit.
        command.SetAction(result =>
            Serve(
                new()
                {
                    DataFolder = Path.GetFullPath(result.GetRequiredValue(data)),
                    Tables = GameTables.Load(Installation.PackagedFolder),
                    Port = result.GetValue(port),
                    HasBots = !result.GetValue(noBots),
                    WeeklyAllowance = result.GetValue(freeShopping) ? null : Math.Max(0, result.GetValue(allowance)),
                    Address = result.GetValue(open) ? IPAddress.Any : IPAddress.Loopback,
                }
            )
        );
        return command;
    }

    /// <summary>
    /// Keeps IPv4 only, as the result is put into a URL as it stands and IPv6 would need brackets.
    /// Networks of unknown status are kept, because only those reported as down are dropped.
    /// </summary>
    private static IEnumerable<IPAddress> OwnAddresses() =>
        NetworkInterface
            .GetAllNetworkInterfaces()
            .Where(network => network.OperationalStatus != OperationalStatus.Down)
            .SelectMany(network => network.GetIPProperties().UnicastAddresses)
            .Select(own => own.Address)
            .Where(address => address.AddressFamily == AddressFamily.InterNetwork && !IPAddress.IsLoopback(address));

    private static int Serve(ServerOptions options)
    {
        try
        {
            using var server = StandInServer.Start(options);
            // Declared after the server and so disposed before it: once closing begins, Ctrl+C has
            // its usual effect again and can end a shutdown that hangs.
            using var requests = new StopRequests();
            Console.WriteLine($"Serving until Ctrl+C.\nOn this machine, join with ./play --server {server.Url}");
            if (!IPAddress.IsLoopback(options.Address))
            {
                foreach (var address in OwnAddresses())
                    Console.WriteLine(
                        $"On another, join with ./play --server http://{address}:{new Uri(server.Url).Port}"
                    );
            }
            requests.Await(Timeout.InfiniteTimeSpan);
            // After SIGTERM, or when AnnounceClosing returns false, there is no wait and the
            // server closes at once.
            if (!requests.IsUrgent && server.AnnounceClosing(WarningSeconds))
            {
                Console.WriteLine(
                    $"The players are told that the server closes in {WarningSeconds} s. Ctrl+C again stops it at once."
                );
                // A client may hear of the closing up to 10 s late and is still promised 15 s,
                // hence 25 s at most. Another signal ends the wait early.
                requests.Await(TimeSpan.FromSeconds(WarningSeconds + LongestSilence));
            }
            return 0;
        }
        catch (IOException error)
        {
            Console.Error.WriteLine($"The server cannot start: {error.Message}");
            return 1;
        }
    }

    /// <summary>The signals to end, each of which is waited for in turn.</summary>
    private sealed class StopRequests : IDisposable
    {
        /// <summary>
        /// Counts signals, so one that arrives between two waits is not lost: the next Await
        /// returns at once.
        /// </summary>
        private readonly SemaphoreSlim _signals = new(0);
        /// <summary>
        /// Kept in a field because a registration that is garbage collected stops handling its
        /// signal.
        /// </summary>
        private readonly PosixSignalRegistration[] _registrations;

        public StopRequests() =>
            _registrations = [
                .. new[] { PosixSignal.SIGINT, PosixSignal.SIGTERM }.Select(signal =>
                    PosixSignalRegistration.Create(signal, Note)
                ),
            ];

        /// <summary>Whoever ends the process this way, as a system does that shuts down, will not wait for players.</summary>
        public bool IsUrgent { get; private set; }

        /// <summary>
        /// Returns on a signal or when the time is up, without telling which; Serve goes on in the
        /// same way after both.
        /// </summary>
        public void Await(TimeSpan longest) => _signals.Wait(longest);

        public void Dispose() => Array.ForEach(_registrations, registration => registration.Dispose());

        /// <summary>
        /// Runs on another thread than the one that waits. Cancel stops the default action, which
        /// would end the process before the players are warned. IsUrgent is set before the release
        /// so that the woken thread sees it, and once true it stays true.
        /// </summary>
        private void Note(PosixSignalContext context)
        {
            context.Cancel = true;
            IsUrgent |= context.Signal == PosixSignal.SIGTERM;
            _signals.Release();
        }
    }
}
