namespace Fernreach.Harness.Benchmarks;

/// <summary>Other players who stroll about the first town. They are ordinary accounts without a client.</summary>
internal sealed class Crowd(StandInServer server, int size, Vector3 middle)
{
    private readonly Random _random = new(1);
    private readonly string[] _sessions =
    [
        .. Enumerable
            .Range(1, size)
            .Select(number => WirePlayer.Enter(server, PreparedSave.FirstRoute, $"Walker{number}").Session),
    ];

    public IReadOnlyList<string> Sessions => _sessions;

    public void Stroll()
    {
        foreach (var session in _sessions)
            WirePlayer.Send(server, session, ProtocolId.E_MoveCS_2003, Step(_random));
    }

    /// <summary>A step to somewhere near the middle.</summary>
    public MoveCS Step(Random random) =>
        new()
        {
            x = middle.X + 8 * random.NextSingle() - 4,
            z = middle.Z + 6 * random.NextSingle() - 3,
            checkPointId = WorldIds.FirstArea,
        };
}
