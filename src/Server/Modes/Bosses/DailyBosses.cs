using System.Text.Json.Nodes;
using static Fernreach.Protocol.ProtocolId;

namespace Fernreach.Server.Modes.Bosses;

public sealed class DailyBossState() : SavedState("daily-bosses")
{
    public List<DailyBossInfo> Offers { get; set; } = [];
    public int RefreshesToday { get; set; }

    /// <summary>The battle that the client is playing.</summary>
    public BossFight? Open { get; set; }

    protected internal override int Version => 2;

    /// <summary>There used to be a mark at a battle that had outlasted its day.</summary>
    protected internal override void Upgrade(JsonObject saved, int version) =>
        (saved[nameof(Open)] as JsonObject)?.Remove("IsOfThePast");
}

/// <summary>
/// It keeps its drop and how many times over that is paid, so a battle that outlasts the day's offers still pays as was
/// announced. It then beats none of the new ones.
/// </summary>
public sealed record BossFight(int Index, int BossId, int Difficulty, int DropId, DateOnly BegunOn, int Drops = 1);

/// <summary>The day's three bosses. Each can be tried until it is beaten, at any one difficulty.</summary>
public sealed class DailyBosses : Feature<DailyBossState>
{
    private const int OnOffer = 3;

    /// <summary>A quality is as likely as it is frequent here.</summary>
    private static readonly int[] Qualities = [2, 2, 2, 2, 3, 3, 3, 4, 4, 5];

    private JxLocalDailyBossAllInfo Table => Tables.DailyBoss;

    [Handles(E_DAILYBOSSINFO_251067)]
    [Renewed]
    private DailyBossInfoSC Describe()
    {
        Get<Levels>().RequireOpen(SystemType.E_KING);
        if (State.Offers.Count == 0)
            Draw();
        var reply = new DailyBossInfoSC { times = State.RefreshesToday };
        reply.info.AddRange(State.Offers);
        return reply;
    }

    /// <summary>The window does nothing with the reply itself, so the new list follows it.</summary>
    [Handles(E_DAILYBOSSREFRESH_251068)]
    private void Refresh()
    {
        Require(Describe().info.Exists(offer => !offer.die), "You have beaten all of today's bosses.");
        if (State.RefreshesToday >= ChallengeRules.FreeBossRefreshes)
            Get<Inventory>().Charge(ItemId.E_CRYSTAL, Table.RefreshPrice(State.RefreshesToday));
        State.RefreshesToday++;
        State.Open = null;
        Draw();
        Push(E_DAILYBOSSINFO_251067, Describe());
    }

    [Handles(E_DATLYBOSS_START_FIGHT_251069)]
    private DailyBossStartFightSC Challenge(DailyBossStartFightCS request)
    {
        var boss = Describe().info.Find(offer => offer.index == request.index && offer.buff == request.buffType)
            ?? throw new Refusal("That boss is no longer here.");
        Require(!boss.die, "You have beaten this boss today.");
        int dropId = Table.DropId(boss.bossid, boss.quality, request.level);
        Require(dropId > 0, "There is no such difficulty.");
        int times = PrizeFactors.Of(Player, PrizeKind.Boss).Drops;
        State.Open = new(boss.index, boss.bossid, request.level, dropId, Get<Attendance>().Day, times);
        return new()
        {
            bossId = boss.bossid,
            level = request.level,
            buffType = boss.buff,
        };
    }

    [Handles(E_DATLYBOSS_FIGHT_FINISH_251070)]
    private DailyBossEndFightSC Report(DailyBossEndFightCS report)
    {
        if (State.Open is not { } fight || (fight.Index, fight.Difficulty) != (report.index, report.level))
            throw new Refusal("There is no boss battle to report.");
        State.Open = null;
        var reply = new DailyBossEndFightSC();
        if (!report.isWin)
            return reply;
        Player.Raise(new ChallengeWon());
        if (Get<Attendance>().IsOfToday(fight.BegunOn))
            State.Offers.Find(offer => (offer.index, offer.bossid) == (fight.Index, fight.BossId))?.die = true;
        reply.rewards.AddRange(Get<Inventory>().GrantDrop(fight.DropId, fight.Drops));
        return reply;
    }

    [Listens]
    private void Renew(NewDay _) => (State.Offers, State.RefreshesToday) = ([], 0);

    /// <summary>Puts another boss in every place whose boss has not been beaten.</summary>
    private void Draw()
    {
        var bosses = Table
            .m_LocalDailyBoss.Select(row => row.m_bossId)
            .Except(State.Offers.Select(offer => offer.bossid))
            .ToArray();
        var wards = Table.m_LocalDailyBuff.ToArray();
        Random.Shuffle(bosses);
        Random.Shuffle(wards);
        State.Offers =
        [
            .. Enumerable
                .Range(0, OnOffer)
                .Select(place =>
                    State.Offers.ElementAtOrDefault(place) is { die: true } beaten
                        ? beaten
                        : new DailyBossInfo
                        {
                            index = place,
                            bossid = bosses[place],
                            quality = Qualities[Random.Next(Qualities.Length)],
                            buff = wards[place % wards.Length].m_buffId,
                        }
                ),
        ];
    }
}
