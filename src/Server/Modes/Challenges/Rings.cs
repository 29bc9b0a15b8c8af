/*
 * Runs a realm's rings from opening to closing: a player opens a row, a challenger is joined to
 * it, and Review decides when the two fight. Membership is kept in two places, the RingRoom row
 * and the player's RingId, and Own counts a player as in a ring only while both agree. Joining
 * sets both, whereas Dismiss changes the row alone, so whoever is put out keeps a stale RingId
 * until Leave or the periodic Watch clears it. Listing and quick entry go through Vacant, which
 * also closes abandoned rings and has bots open new ones, so they change state too.
 */
using static Fernreach.Protocol.ProtocolId;

namespace Fernreach.Server.Modes.Challenges;

public sealed class RingsState() : SavedState("ring")
{
    /// <summary>The ring that the player's client shows; 0 for none. It outlasts the ring until the client is told.</summary>
    public long RingId { get; set; }
}

/// <summary>Opening, finding, entering and leaving rings.</summary>
public sealed partial class Rings : Feature<RingsState>
{
    private const int PerPage = 15,
        LongestName = 20,
        LongestPassword = 12,
        TopLevel = 100;

    /// <summary>How long the client waits for the room after an entry has been granted.</summary>
    private const int EntrySeconds = 5;
    /// <summary>
    /// Sent as the stat of a list record. Gone covers a ring that has been filled as well as one
    /// that has ended, since neither can be entered.
    /// </summary>
    private const int Opened = 1,
        Gone = 3;
    private const string NoSuchRing = "There is no ring of that number.";

    public bool IsInOne => Own != null;

    private RowList<RingRoom> Rows => Call.Rows<RingRoom>();
    private int Level => Get<Profile>().State.Level;

    /// <summary>
    /// A stale id gives null here: once a guest is put out the row no longer includes them, and
    /// once the host leaves the row is not found.
    /// </summary>
    private RingRoom? Own =>
        State.RingId != 0 && Rows.Find(State.RingId) is { } ring && ring.Includes(Player.Id) ? ring : null;

    [Handles(E_GET_RING_LIST_INFO_5250)]
    private RingListInfoSC List(RingListInfoCS request)
    {
        var vacant = Vacant();
        var pages = vacant.Chunk(PerPage).ToList();
        var reply = new RingListInfoSC { totalPage = pages.Count, perPageNum = PerPage };
        // Pages count from 1, and anything lower is read as 1. With 31 rings there are 3 pages:
        // page 3 holds one ring, and page 4 comes back empty instead of being refused.
        reply.rings.AddRange((pages.ElementAtOrDefault(Math.Max(request.page, 1) - 1) ?? []).Select(Describe));
        return reply;
    }

    [Handles(E_CREATE_RING_5252)]
    private SetupRingSC Open(SetupRingCS request)
    {
        Get<FriendlyDuels>().RequireFree();
        string name = request.ringName.Trim();
        Require(
            name.TypedLength <= LongestName && !name.Any(char.IsControl),
            $"A ring's name has at most {LongestName} characters."
        );
        Require(
            request.password.TypedLength <= LongestPassword,
            $"A password has at most {LongestPassword} characters."
        );
        // Both limits are inclusive, so 40 to 40 is allowed and admits level 40 alone.
        Require(
            request.levelLimitMin >= 0
                && request.levelLimitMin <= request.levelLimitMax
                && request.levelLimitMax <= TopLevel,
            "The lowest level must not be above the highest."
        );
        var ring = new RingRoom
        {
            RealmId = Player.RealmId,
            HostId = Player.Id,
            Name = name != "" ? name : $"{Player.Name}'s ring",
            MinLevel = request.levelLimitMin,
            MaxLevel = request.levelLimitMax,
        };
        if (request.password != "")
            ring.Lock(request.password);
        Rows.Add(ring);
        // OpenAs reads a bot's new ring through Own right after this request, which needs both the
        // row and this id.
        State.RingId = ring.Id;
        Offer(ring);
        return new() { ring = Describe(ring) };
    }

    [Handles(E_SRARCH_RING_5256)]
    private SearchRingSC Search(SearchRingCS request) =>
        new() { ringId = request.ringId, requiredPassword = Numbered(request.ringId).IsLocked() };

    [Handles(E_CHALLENGE_RING_5254)]
    private ChallengeRingSC Enter(ChallengeRingCS request)
    {
        Get<FriendlyDuels>().RequireFree();
        var ring = Numbered(request.ringId);
        Require(ring.GuestId == 0, "That ring already has a challenger.");
        Require(ring.Admits(Level), $"That ring is for levels {ring.MinLevel} to {ring.MaxLevel}.");
        Require(ring.OpensTo(request.password), "That is not the ring's password.");
        Require(IsWelcomeIn(ring), "That ring is closed to you.");
        Join(ring);
        return new() { time = EntrySeconds };
    }

    [Handles(E_QUICK_ENTER_RING_5255)]
    private QuickJoinRingSC EnterAny()
    {
        Get<FriendlyDuels>().RequireFree();
        // Vacant puts people's rings first, so a bot's ring is taken only when no person's ring
        // suits.
        Join(Vacant().Find(IsOpenToPlayer) ?? throw new Refusal("No ring is open to you just now."));
        return new() { time = EntrySeconds };
    }

    [Handles(E_QUIT_RING_5253)]
    private QuitRingSC Quit()
    {
        Leave();
        Get<Matchmaking>().LeaveUnbegun<FriendlyDuels>();
        return new() { playerId = Player.Id, servetId = Player.RealmId };
    }

    /// <summary>A client that starts afresh is in no ring.</summary>
    [AtLogin(LoginPhase.Clock)]
    private void Leave()
    {
        if (Own is { } ring)
            Dismiss(ring, Player.Id);
        // Cleared even when Own is null, or Watch would later report the end of a ring that the
        // player has already left.
        State.RingId = 0;
    }

    [Listens]
    private void Watch(TimePassed _)
    {
        // If the host has gone, this removes the row, Own turns null and the steps below tell the
        // player in the same pass. If the guest has gone, the host stays in the ring and nothing
        // more is sent from here.
        if (Own is { GuestId: not 0 } ring && ring.OtherThan(Player.Id) is var otherId && HasGone(otherId))
            Dismiss(ring, otherId);
        if (State.RingId == 0 || IsInOne)
            return;
        // Told from here and not by a push, which is lost on somebody who is cut off for a while.
        State.RingId = 0;
        Push(E_RING_READY_STATUS_5259, new RingFightReadyStatus { playerId = Player.Id, ringId = 0 });
    }

    private bool HasGone(int playerId) => Call.GetPlayer(playerId).Get<FriendlyDuels>().HasGone;

    private bool IsAway(int playerId) => Call.GetPlayer(playerId).Get<FriendlyDuels>().IsAway;

    private bool IsWelcomeIn(RingRoom ring) => !Call.GetPlayer(ring.HostId).Get<Blocks>().Has(Player.Id);

    private bool IsOpenToPlayer(RingRoom ring) => !ring.IsLocked() && ring.Admits(Level) && IsWelcomeIn(ring);

    /// <summary>
    /// A ring whose person is merely away cannot be found by number, yet it stays open until
    /// HasGone is true of them.
    /// </summary>
    private RingRoom Numbered(int number) =>
        Rows.Find(number) is { } ring && ring.RealmId == Player.RealmId && !IsAway(ring.HostId)
            ? ring
            : throw new Refusal(NoSuchRing);

    /// <summary>The realm's rings that wait for a challenger, those of people first.</summary>
    private List<RingRoom> Vacant()
    {
        var rings = Rows.Where(ring => ring.RealmId == Player.RealmId);
        // The loop runs over a copy because DismissAbsent can remove rows. A ring that loses its
        // guest here counts as vacant in the next step.
        rings.ToList().ForEach(DismissAbsent);
        var vacant = rings.ToList().FindAll(ring => ring.GuestId == 0);
        vacant.AddRange(HaveBotsOpen(vacant));
        return [.. vacant.OrderBy(ring => Call.GetPlayer(ring.HostId).IsBot).ThenBy(ring => ring.Id)];
    }

    /// <summary>Bots do not watch their rings, so one whose opponent vanished would otherwise wait there for good.</summary>
    private void DismissAbsent(RingRoom ring)
    {
        if (HasGone(ring.HostId))
            Dismiss(ring, ring.HostId);
        else if (ring.GuestId != 0 && HasGone(ring.GuestId))
            Dismiss(ring, ring.GuestId);
    }

    private void Join(RingRoom ring)
    {
        (ring.GuestId, State.RingId) = (Player.Id, ring.Id);
        foreach (int id in (int[])[ring.HostId, ring.GuestId])
        {
            var entered = new RingFightMsg
            {
                ringId = (int)ring.Id,
                ringName = ring.Name,
                pvpInfo = Call.GetPlayer(ring.OtherThan(id)).Get<FriendlyDuels>().Describe(),
                opStatus = ring.ReadyIds.Contains(ring.OtherThan(id)),
            };
            Call.GetPlayer(id).Push(E_RING_PLAYER_ENTER_5257, entered);
        }
        Announce(ring, Gone);
        // The host can have got ready while alone. Review then starts the count against the
        // newcomer, or lets a bot follow after BotDelay.
        Review(ring);
    }

    /// <summary>Takes a player out. A ring ends with its host, and waits for another challenger otherwise.</summary>
    private void Dismiss(RingRoom ring, int playerId)
    {
        var host = Call.GetPlayer(ring.HostId);
        // The count is kept with the host, whichever of the two is late.
        host.Deadlines.Cancel(new RingCountEnds(ring.Id));
        if (playerId == ring.HostId)
        {
            Announce(ring, Gone);
            Rows.Remove(ring);
            return;
        }
        ring.GuestId = 0;
        // Left in ReadyIds, the old guest would be the one ready player when the next guest joins,
        // and LaggardIn would name the host as late. The host's own readiness is kept.
        ring.SetReady(playerId, false);
        host.Push(E_QUIT_RING_5253, new QuitRingSC { playerId = playerId, servetId = ring.RealmId });
        Offer(ring);
    }

    private void Offer(RingRoom ring)
    {
        Announce(ring, Opened);
        var host = Call.GetPlayer(ring.HostId);
        // When this runs out on a vacant ring, StopWaiting closes it if the host is a bot or away,
        // and otherwise sends a bot to challenge.
        var patience =
            host.IsBot ? BotPatience
            : host.Get<Rings>().HasFriendAbout ? WaitForFriends
            : WaitForPeople;
        host.Deadlines.Set(new RingHasWaited(ring.Id), Now + patience);
    }

    /// <summary>Keeps the lists of the realm's other players up to date.</summary>
    private void Announce(RingRoom ring, int change)
    {
        var record = Describe(ring);
        record.stat = change;
        // Nothing is filtered by level or password, so players also hear of rings they could not
        // enter.
        foreach (var other in Call.OnlinePlayers.Where(other => other.RealmId == ring.RealmId && other != Call.Sender))
            other.Push(E_RING_UPDATE_5258, new RingListInfoSC { rings = { record } });
    }

    private Ring Describe(RingRoom ring) =>
        new()
        {
            ringId = (int)ring.Id,
            ringName = ring.Name,
            playerId = ring.HostId,
            challengeId = ring.GuestId,
            levelLimitMin = ring.MinLevel,
            levelLimitMax = ring.MaxLevel,
            mlock = ring.IsLocked(),
            playerInfo = Call.GetPlayer(ring.HostId).Get<FriendlyDuels>().Describe(),
        };
}
