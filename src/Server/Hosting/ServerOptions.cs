using System.Net;

namespace Fernreach.Server.Hosting;

/// <summary>How a <see cref="StandInServer"/> is set up.</summary>
public sealed record ServerOptions
{
    public const int UsualAllowance = 10;

    /// <summary>The port of a server that several players share, unless it is told another.</summary>
    public const int UsualPort = 7420;

    /// <summary>Where the database and the files offered for download are kept.</summary>
    public required string DataFolder { get; init; }

    /// <summary>The rules of the game. Servers may share them.</summary>
    public required GameTables Tables { get; init; }

    public IPAddress Address { get; init; } = IPAddress.Loopback;

    /// <summary>0 takes any free port.</summary>
    public int Port { get; init; }

    /// <summary>Live battles use the port after <see cref="Port"/>, or any free one if that is left open too.</summary>
    public int FightPort => Port == 0 || FightsOnAnyPort ? 0 : Port + 1;

    public bool FightsOnAnyPort { get; init; }

    public TimeProvider Clock { get; init; } = TimeProvider.System;

    /// <summary>Rolls drops, catches and the like. Secrets never come from it.</summary>
    public Random Random { get; init; } = new();

    /// <summary>
    /// If set, each feature rolls from this seed anew in every request, whatever was rolled before, and bots act only when
    /// they are told to catch up. Tests that compare two players need it: who does the same then gets the same.
    /// </summary>
    public int? LuckSeed { get; init; }

    /// <summary>Whether simulated players live in the realms. Tests leave them out unless they are about them.</summary>
    public bool HasBots { get; set; } = true;

    /// <summary>Rolls for the simulated players, so that what they do never shifts a person's luck.</summary>
    public Random BotRandom { get; init; } = new();

    /// <summary>Whether time passes for players between their requests too. Tests on a stepped clock turn this off.</summary>
    public bool TicksByItself { get; init; } = true;

    /// <summary>The client version that may play. Any other is shown the notice and sent to the address.</summary>
    public VersionItem CurrentClient { get; init; } =
        new() { version = "1.5.9", notice = "This server needs another version of Fernreach." };

    /// <summary>The server stops because its player quits, who thereby leaves any match. Other servers' ends are nobody's fault.</summary>
    public bool ClosesWithItsPlayer { get; init; }

    /// <summary>Admits battles with trainers who stand in no area. They cost nothing and never rest, so only tests set this.</summary>
    public bool AllowsSparring { get; init; }

    /// <summary>Whether a request is refused, whatever it asks. Only tests set this, to see what a refusal leaves behind.</summary>
    public Func<ProtocolId, bool>? Refuses { get; set; }

    /// <summary>The pretend money that every player gets a week for purchases, in dollars. Null lets everybody buy anything.</summary>
    public int? WeeklyAllowance { get; set; } = UsualAllowance;

    public int PasswordHashRounds { get; init; } = 100_000;

    public Action<string> Log
    {
        get;
        init => field = Forgiving(value);
    } = Forgiving(Console.WriteLine);

    /// <summary>Told of what should never happen: an unknown message id, or a handler that failed.</summary>
    public Action<string> LogError
    {
        get;
        init => field = Forgiving(value);
    } = Forgiving(Console.Error.WriteLine);

    /// <summary>The game servers on the list. They share this process, and an account has one player on each.</summary>
    public List<Realm> Realms { get; init; } =
    [new(1, "Fernreach Vale"), new(2, "Amber Coast"), new(3, "Duskwater") { IsSecondVersion = true }];

    /// <summary>The client's function types that are switched off: 2 is the website, and 6 would ask for review mode.</summary>
    public List<int> SwitchedOff { get; init; } = [2, 16, 17];

    /// <summary>The gift codes, in capitals.</summary>
    public Dictionary<string, Gift> GiftCodes { get; init; } =
        new() { ["WELCOME"] = new(Gold: 2000, Crystals: 100), ["TUFTLE"] = new(SpeciesId: 170100010) };

    /// <summary>What the game shows a player who asks for customer service.</summary>
    public string ServiceContact { get; init; } =
        "Lost? Click your task to be led on. Hurt? Click the heart beside your team. "
        + "Hold the mouse button on an item to read about it.\n\n"
        + "Meeting wild creatures uses up vigour (the flame), and stages use up energy (the bolt). Both come back with time.\n\n"
        + "Anything else: use \"Report a bug\", and whoever runs this server will find it.";

    /// <summary>A log that cannot be written, as on a full disk, must not stop the server.</summary>
    private static Action<string> Forgiving(Action<string> log) =>
        line =>
        {
            try
            {
                log(line);
            }
            catch (IOException) { }
        };
}
