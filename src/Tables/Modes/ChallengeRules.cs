namespace Fernreach.Tables.Modes;

/// <summary>What both sides know of the daily boss, the kings and the zones.</summary>
public static class ChallengeRules
{
    public const int Difficulties = 4;
    public const int FreeBossRefreshes = 2;

    public static readonly SystemType GoldFunction = GameSystem.TreasureGrounds.Type(),
        ExpFunction = GameSystem.PracticeGrounds.Type();

    /// <summary>The switches that double the drops of bosses and kings, the experience of stages, and other drops.</summary>
    public const int DoubleBossDrops = 2,
        DoubleExp = 41,
        DoubleDrops = 42;

    /// <summary>The largest first.</summary>
    public static readonly (int ItemId, int Exp)[] ExpPotions =
    [
        (100800003, 100_000),
        (100800002, 10_000),
        (100800001, 1_000),
    ];

    public static int RoundLimit(this JxLocalRewardInstanceInfo zone) =>
        zone.rewardFixed == 0 ? 0 : zone.rewardSum / zone.rewardFixed;

    /// <summary>The turns that can be played: at the limit the battle is over.</summary>
    public static int PlayableTurns(this JxLocalRewardInstanceInfo zone) => Math.Max(zone.RoundLimit() - 1, 0);

    /// <summary>A zone's gold, or its experience as potions.</summary>
    public static List<ItemMsg> Payment(this JxLocalRewardInstanceInfo zone, int amount)
    {
        List<ItemMsg> stacks = [];
        foreach (
            var (itemId, worth) in zone.sysType == JxLocalRewardInstanceInfo.GoldZone
                ? [((int)ItemId.E_GOLD, 1)]
                : ExpPotions
        )
        {
            if (amount >= worth)
                stacks.Add(new() { itemId = itemId, itemCount = amount / worth });
            amount %= worth;
        }
        return stacks;
    }

    /// <summary>The days are numbered from Monday, 1, to Sunday, 7.</summary>
    public static bool HoldsCourtOn(this JxLocalFourKingInfo king, DayOfWeek day) =>
        TableText.Numbers(king.m_openDays).Any(open => open % 7 == (int)day);

    /// <summary>The price of the day's next sweep of a king, on top of the battle's own; null when none is left.</summary>
    public static int? KingSweepPrice(this JxLocalVipPrivilegeData vip, int freeUsed, int bought) =>
        freeUsed < vip.m_fourKingsRaidSweepFreeTime ? 0
        : bought < vip.m_fourKingsRaidSweepPayTimes ? PriceAfter(vip.m_fourKingsRaidSweepCostNum, bought)
        : null;

    /// <summary>The price of the day's next sweep of the dungeon; null when none is left.</summary>
    public static int? DungeonSweepPrice(this JxLocalVipPrivilegeData vip, int freeUsed, int bought) =>
        freeUsed < vip.m_doubleCopySweepFreeTime ? 0
        : bought < vip.m_doubleCopySweepPayTimes ? PriceAfter(vip.m_doubleCopySweepCostNum, bought)
        : null;

    private static int PriceAfter(string prices, int bought) =>
        TableText.Numbers(prices).Take(bought + 1).LastOrDefault();
}
