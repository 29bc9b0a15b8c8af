using System.Text.Json.Nodes;
using static Fernreach.Protocol.ProtocolId;

namespace Fernreach.Server.Modes.Zones;

public sealed class RewardZonesState() : SavedState("reward-zones")
{
    /// <summary>The challenges taken today, by zone.</summary>
    public Dictionary<int, int> UsedToday { get; set; } = [];

    /// <summary>The rounds of the best-paid battle, by the boss of the difficulty.</summary>
    public Dictionary<int, int> Records { get; set; } = [];

    /// <summary>The boss of the battle that the client is playing; 0 for none.</summary>
    public int OpenEnemyId { get; set; }

    /// <summary>The day on which that battle began.</summary>
    public DateOnly OpenedOn { get; set; }

    /// <summary>How many times over the open battle pays, as was announced when it began.</summary>
    public int OpenDrops { get; set; } = 1;

    protected internal override int Version => 2;

    /// <summary>There used to be a mark at what had outlasted its day.</summary>
    protected internal override void Upgrade(JsonObject saved, int version) => saved.Remove("IsOpenFromThePast");
}

/// <summary>The gold zone, which pays for a quick win, and the experience zone, which pays for holding out.</summary>
public sealed class RewardZones : Feature<RewardZonesState>
{
    private List<JxLocalRewardInstanceInfo> Rows => Tables.Scene.m_RewardInstanceList;
    private int DropsNow => PrizeFactors.Of(Player, PrizeKind.Grounds).Drops;

    [Handles(E_DUPCIONOREXP_251071)]
    [Renewed]
    private GoldExpZoneInfoSC Describe(GoldExpZoneInfoCS request)
    {
        var reply = new GoldExpZoneInfoSC { type = request.type, remainCount = ChallengesLeft(request.type) };
        foreach (var row in Rows.Where(row => row.sysType == request.type))
        {
            if (State.Records.TryGetValue(row.enemyId, out int rounds))
                reply.infos.Add(
                    new()
                    {
                        level = row.diffLevel,
                        isUnlockSweep = true,
                        maxRecord = rounds,
                    }
                );
        }
        return reply;
    }

    [Handles(E_DUPCIONOREXP_CHALLENGE_251072)]
    private GoldExpZoneStartFightSC Challenge(GoldExpZoneStartFightCS request)
    {
        var row = Row(request.type, request.level);
        Require(Get<Formations>().Members().Count > 0, "Your team has no creature that can fight.");
        RequireAttempt(row);
        (State.OpenEnemyId, State.OpenedOn, State.OpenDrops) = (row.enemyId, Get<Attendance>().Day, DropsNow);
        return new() { enemyId = row.enemyId };
    }

    [Handles(E_DUPCIONOREXP_OVER_251073)]
    private GoldExpZoneEndFightSC Report(GoldExpZoneEndFightCS report)
    {
        var row = Row(report.type, report.level);
        Require(State.OpenEnemyId == row.enemyId, "There is no such battle to report.");
        State.OpenEnemyId = 0;
        // It counts from here on, so that nobody pays for a game that was cut short.
        if (Get<Attendance>().IsOfToday(State.OpenedOn))
            TakeAttempt(row);
        int rounds = Math.Clamp(report.round, 0, row.RoundLimit());
        int earned = row.RewardAfter(rounds);
        var reply = new GoldExpZoneEndFightSC { remainCount = ChallengesLeft(row.sysType) };
        if (earned <= 0)
            return reply;
        Player.Raise(new ChallengeWon());
        if (!State.Records.TryGetValue(row.enemyId, out int best) || earned > row.RewardAfter(best))
            State.Records[row.enemyId] = rounds;
        reply.rewards.AddRange(Pay(row, earned, State.OpenDrops));
        return reply;
    }

    /// <summary>Pays for the best battle so far once more, in exchange for an attempt.</summary>
    [Handles(E_DUPCIONOREXP_SWEEP_251074)]
    private GoldExpZoneSweepSC Sweep(GoldExpZoneSweepCS request)
    {
        var row = Row(request.type, request.level);
        Require(State.Records.TryGetValue(row.enemyId, out int best), "Earn something here in a battle first.");
        RequireAttempt(row);
        TakeAttempt(row);
        Get<Inventory>().IsSilent = true;
        var reply = new GoldExpZoneSweepSC();
        reply.rewards.AddRange(Pay(row, row.RewardAfter(best), DropsNow));
        return reply;
    }

    [Listens]
    private void Renew(NewDay _) => State.UsedToday.Clear();

    private void RequireAttempt(JxLocalRewardInstanceInfo row)
    {
        Require(ChallengesLeft(row.sysType) > 0, "You have no attempts left today.");
        Require(Get<Profile>().State.Level >= row.lvUnlock, $"That opens at level {row.lvUnlock}.");
    }

    private void TakeAttempt(JxLocalRewardInstanceInfo row) =>
        State.UsedToday[row.sysType] = State.UsedToday.GetValueOrDefault(row.sysType) + 1;

    private List<ItemMsg> Pay(JxLocalRewardInstanceInfo row, int earned, int times)
    {
        List<ItemMsg> prize = [.. row.Payment(earned), .. Get<Inventory>().Roll(row.fixRewards, times)];
        Get<Inventory>().Grant(prize);
        return prize;
    }

    private JxLocalRewardInstanceInfo Row(int zone, int difficulty) =>
        Rows.Find(row => row.sysType == zone && row.diffLevel == difficulty)
        ?? throw new Refusal("There is no such difficulty.");

    private int ChallengesLeft(int zone)
    {
        var vip = Get<VipStanding>().Privileges;
        var (function, allowed) = zone switch
        {
            JxLocalRewardInstanceInfo.GoldZone => (ChallengeRules.GoldFunction, vip.m_goldSysTimes),
            JxLocalRewardInstanceInfo.ExperienceZone => (ChallengeRules.ExpFunction, vip.m_experienceSysTimes),
            _ => throw new Refusal("There is no such place."),
        };
        Get<Levels>().RequireOpen(function);
        return Math.Max(allowed - State.UsedToday.GetValueOrDefault(zone), 0);
    }
}
