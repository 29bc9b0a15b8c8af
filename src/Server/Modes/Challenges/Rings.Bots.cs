using static Fernreach.Protocol.ProtocolId;

namespace Fernreach.Server.Modes.Challenges;

[Stored("ring-has-waited")]
public sealed record RingHasWaited(long RingId) : Deadline;

[Stored("ring-bot-ready")]
public sealed record BotGetsReady(long RingId) : Deadline;

// Bots open rings for whoever looks for one, and visit those that nobody else does. They get ready only after the
// person has, so the count never runs against somebody who is alone with one.
public sealed partial class Rings
{
    private const int FewestOnOffer = 3,
        BotLevelSpan = 5;

    private static readonly TimeSpan WaitForPeople = TimeSpan.FromSeconds(12),
        WaitForFriends = TimeSpan.FromMinutes(1),
        BotPatience = TimeSpan.FromMinutes(20);

    private static readonly string[] BotRingNames =
    [
        "All comers",
        "A quick bout",
        "Trying a new team",
        "No hard feelings",
        "Warming up",
        "Show me your best",
    ];

    /// <summary>Somebody for whom the ring may be meant, and who needs the time to find it.</summary>
    private bool HasFriendAbout =>
        Get<Friendships>().Ids.Exists(id => Call.GetPlayer(id) is { IsBot: false } && !IsAway(id));

    /// <summary>The bots that are free for a ring, those most like the player first.</summary>
    private IEnumerable<Player> FreeBots() =>
        Call.Get<Population>()
            .Like(Player, Population.PerRealm)
            .Where(bot => bot.Get<FriendlyDuels>().IsOpen && !bot.Get<Rings>().IsInOne);

    /// <returns>The rings that had to be opened to give the player a choice.</returns>
    private List<RingRoom> HaveBotsOpen(List<RingRoom> vacant)
    {
        int lacking = Get<FriendlyDuels>().IsOpen ? FewestOnOffer - vacant.Count(IsOpenToPlayer) : 0;
        return lacking > 0 ? [.. FreeBots().Take(lacking).Select(OpenAs)] : [];
    }

    private RingRoom OpenAs(Player bot)
    {
        var rings = bot.Get<Rings>();
        bot.Ask(
            E_CREATE_RING_5252,
            new SetupRingCS
            {
                ringName = BotRingNames[bot.Id % BotRingNames.Length],
                levelLimitMin = Math.Max(Math.Min(Level, rings.Level) - BotLevelSpan, 1),
                levelLimitMax = Math.Min(Math.Max(Level, rings.Level) + BotLevelSpan, TopLevel),
            }
        );
        return rings.Own!;
    }

    [Listens]
    private void StopWaiting(RingHasWaited due)
    {
        if (Own is not { GuestId: 0 } ring || ring.Id != due.RingId)
            return;
        if (Player.IsBot || IsAway(Player.Id))
            Dismiss(ring, Player.Id);
        else
            FreeBots()
                .FirstOrDefault(bot => bot.Get<Rings>().IsOpenToPlayer(ring))
                ?.Ask(E_CHALLENGE_RING_5254, new ChallengeRingCS { ringId = (int)ring.Id });
    }

    [Listens]
    private void GetReady(BotGetsReady due)
    {
        if (Own is { } ring && LaggardIn(ring) == Player)
            Player.Ask(E_RING_READY_5260, new ReadyToRingCS { ringId = (int)due.RingId, ready = true });
    }
}
