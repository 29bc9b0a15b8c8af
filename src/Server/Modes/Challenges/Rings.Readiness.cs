using static Fernreach.Protocol.ProtocolId;

namespace Fernreach.Server.Modes.Challenges;

[Stored("ring-count-ends")]
public sealed record RingCountEnds(long RingId) : Deadline;

// Once one of the two is ready, the other has half a minute to follow or is put out.
public sealed partial class Rings
{
    /// <summary>The 30 s that the room shows, and time for the news to reach it.</summary>
    private static readonly TimeSpan StartCount = TimeSpan.FromSeconds(32);

    [Handles(E_RING_READY_5260)]
    private ReadyToRingSC SetReady(ReadyToRingCS request)
    {
        var ring = Own;
        Require(ring != null && ring.Id == request.ringId, "You are not in that ring.");
        if (request.ready)
            Get<FriendlyDuels>().RequireFit();
        ring.SetReady(Player.Id, request.ready);

        var status = new RingFightReadyStatus
        {
            ringId = request.ringId,
            playerId = Player.Id,
            status = (int)(request.ready ? ReplyType.Ready : ReplyType.CancelReady),
        };
        var answer = new ReadyToRingSC
        {
            ready = request.ready,
            playerId = Player.Id,
            serverId = Player.RealmId,
        };
        Push(E_RING_READY_STATUS_5259, status);
        if (Call.FindPlayer(ring.OtherThan(Player.Id)) is { } other)
        {
            other.Push(E_RING_READY_5260, answer);
            other.Push(E_RING_READY_STATUS_5259, status);
        }
        Review(ring);
        return answer;
    }

    /// <summary>Starts the battle, or starts or stops the count.</summary>
    private void Review(RingRoom ring)
    {
        var (host, count) = (Call.GetPlayer(ring.HostId), new RingCountEnds(ring.Id));
        if (ring.TakeReadiness())
            host.Get<FriendlyDuels>().StartAgainst(Call.GetPlayer(ring.GuestId));
        if (LaggardIn(ring) is not { } laggard)
            host.Deadlines.Cancel(count);
        else if (laggard.IsBot)
            laggard.Deadlines.Set(new BotGetsReady(ring.Id), Now + FriendlyDuels.BotDelay);
        else if (host.Deadlines.DueAt(count) == null)
            host.Deadlines.Set(count, Now + StartCount);
    }

    /// <summary>The one who keeps the other waiting, if anybody does.</summary>
    private Player? LaggardIn(RingRoom ring) =>
        ring is { GuestId: not 0, ReadyIds.Count: 1 } ? Call.GetPlayer(ring.OtherThan(ring.ReadyIds.First())) : null;

    [Listens]
    private void PutOut(RingCountEnds due)
    {
        if (Rows.Find(due.RingId) is { } ring && LaggardIn(ring) is { } laggard)
            Dismiss(ring, laggard.Id);
    }
}
