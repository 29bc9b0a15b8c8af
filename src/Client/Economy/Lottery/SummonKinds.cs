/*
 * Turns a kind of summons into its pool, price and server request. Kinds are numbered in pairs, a
 * single and then a tenfold summons for each place, which Of builds and Pool takes apart. Price
 * and IsFree read the shared player data at each call, so their answers change with tickets,
 * discounts and free turns.
 */
using static Fernreach.Client.Creatures.Store.LotteryResultStyle;

namespace Fernreach.Client.Economy.Lottery;

/// <summary>What each kind of summons costs, and how it is asked for.</summary>
public static class SummonKinds
{
    private const int VipMode = 3;

    /// <summary>What the last summons took; null if it was free.</summary>
    public static ItemId? LastPaid { get; private set; }

    public static bool IsTenfold(this LotteryResultStyle kind) =>
        kind is SHOW_GOLD_TEN or SHOW_DIAMOND_TEN or SHOW_VIP_TEN;

    /// <summary>Null for the VIP summons, which the temple does not offer.</summary>
    public static SummonPool? Pool(this LotteryResultStyle kind) => SummonPool.All.ElementAtOrDefault((int)kind / 2);

    /// <summary>
    /// Place 1 gives 2 for a single summons and 3 for a tenfold one; Pool halves either back to 1.
    /// </summary>
    public static LotteryResultStyle Of(int place, bool isTenfold) =>
        (LotteryResultStyle)(place * 2 + (isTenfold ? 1 : 0));

    /// <summary>Null while the mall has named no price.</summary>
    public static (ItemId Currency, int Amount)? Price(this LotteryResultStyle kind)
    {
        var hub = JxUIDataMgr.Instance;
        if (!JxUISystem.Instance.m_ShopClickDate.TryGetValue((int)kind, out var entry))
            return null;
        int times = kind.IsTenfold() ? SummonPool.Tenfold : 1;
        // Enough tickets for the whole summons replace crystals in the crystal pool; with 9
        // tickets, a tenfold summons still costs crystals.
        if (kind.Pool() == SummonPool.Crystal && hub.GetPbItemNum((int)ItemId.E_NIUDAN_QUAN) >= times)
            return (ItemId.E_NIUDAN_QUAN, times);
        // The cap keeps the percentage from raising the price above the full one.
        int percent = Math.Min(hub.m_EggsData.DiscountOf(kind), EggsData.FullPrice);
        // Adding 0.5 before the cast rounds to the nearest whole: 51 at 90 percent is 45.9 and
        // costs 46.
        return (kind.Pool()?.Currency ?? ItemId.E_CRYSTAL, (int)(entry.expendCount * percent * 0.01f + 0.5f));
    }

    public static bool IsFree(this LotteryResultStyle kind) =>
        !kind.IsTenfold() && kind.Pool() is { } pool && JxUIDataMgr.Instance.GetIsCanEggs(pool.Place);

    public static void Request(this LotteryResultStyle kind)
    {
        // Settled before the request goes out, while tickets and free turns are still as the
        // player saw them. It is also null when no price is known.
        LastPaid = kind.IsFree() ? null : kind.Price()?.Currency;
        int mode = kind.Pool()?.Mode ?? VipMode;
        if (kind.IsTenfold())
            HttpMgr.HttpCmdRequest(ProtocolId.E_RECHARGE_HERO_TEN_MSG_7202, new SummonHeroTenCS { mode = mode }, true);
        else
            HttpMgr.HttpCmdRequest(ProtocolId.E_RECHARGE_HERO_ONE_MSG_7201, new SummonHeroCS { mode = mode }, true);
        JxUIDataMgr.Instance.m_LotteryResultStyle = kind;
    }
}
