/*
 * Defines the activities as data: each entry sets the numbers and texts, and its class supplies
 * the rules. Three arrays, one for each window, are joined into All, which ActivityBook goes
 * through to list activities, count deeds, deliver orders and settle weeks. Two plans are also
 * fields of their own, because the book addresses them directly. Entries depend on one another
 * through their numbers: keys, goods ids and ranges of drops must not overlap. A plan that names
 * no audience gets Seasoned, and one that names no deed is never fed by the book's counting.
 */
using static Fernreach.Tables.Economy.ActivityClass;

namespace Fernreach.Server.Economy.Activities;

/// <summary>
/// Every listed activity, in the order of the windows' tabs. The prizes are in <c>content/tables/economy/activities</c>.
/// </summary>
/// <remarks>
/// The welfare window reads every state as 0, 1 or 2, so exchanges and tiers that repeat stay out of its class. The
/// centre's loop comes before the lounge's, because its panel takes the first that is listed.
/// </remarks>
public static class ActivityCatalogue
{
    /// <summary>
    /// Used both as the first goods id and as the first tier, so the gifts' tiers and goods ids are
    /// the same numbers, 3950 to 3957.
    /// </summary>
    private const int FirstVipGift = 3950;

    /// <summary>
    /// Has to stand above the arrays, because static fields are initialised in the order in which
    /// they are written; below them, Welfare would hold a null in its place. The fourteen tiers
    /// take the drops 300126001 to 300126014, and Milestones begins at 300126015. A fifteenth day
    /// would therefore hand out the first parcel of Milestones unless the ranges are moved.
    /// </summary>
    public static readonly LoginDays LoginDays = new()
    {
        Key = 1,
        Kind = ActivityKind.LoginDays,
        Class = E_WELFARE,
        Audience = Audience.Settled,
        Name = "Login Gift",
        Intro = "A gift for each of fourteen days that you play, in a row or not.",
        Tiers = [.. Enumerable.Range(1, 14)],
        FirstDrop = 300126001,
    };

    /// <summary>
    /// Has to stand above Lounge for the same reason as LoginDays above Welfare. There are eight
    /// gifts for the levels up to 7, so level 0 has one too, and a tier of 0 would have no row;
    /// that is why the tiers hold goods ids instead of levels. The number of tiers, the list of
    /// prices and the drops 300126051 to 300126058 have to be changed together.
    /// </summary>
    public static readonly VipGifts VipGifts = new()
    {
        Key = 2,
        Kind = ActivityKind.VipGifts,
        Class = E_VIP,
        Name = "VIP Gifts",
        Intro = "Each VIP level up to 7 puts one more gift on sale in the lounge, and each is sold once.",
        Tiers = [.. Enumerable.Range(FirstVipGift, 8)],
        FirstGoodsId = FirstVipGift,
        Prices = [1, 2, 3, 5, 8, 10, 15, 20],
        FirstDrop = 300126051,
    };

    /// <summary>
    /// A weekly plan needs drops for two sets of prizes. Temple Bells has four tiers, so one week
    /// uses 300126121 to 300126124 and the next 300126125 to 300126128. A fifth tier would still
    /// fit before Collectors' Cup at 300126131, but a sixth would not. Plans that count the same
    /// deed are fed side by side: crystals spent go to both Market Week and Stamp Card. Double
    /// Crystals has no tiers, so it shows no rewards and refuses every claim; it only points to the
    /// shop.
    /// </summary>
    private static readonly ActivityPlan[] Centre =
    [
        new ItemExchange
        {
            // Keys must be unique over all three arrays, because saved progress is found by them.
            // In use are 1 to 8 and 10 to 23. Giving an activity another key would part players
            // from what they have done in it, and reusing an old key could hand its progress to a
            // different activity.
            Key = 10,
            Kind = ActivityKind.ItemExchange,
            IsWeekly = true,
            Audience = Audience.Settled,
            Name = "Swap Meet",
            Intro = "One keeper's clutter is another's treasure. The stalls want something else every week.",
            Tiers = [5, 3, 2, 1],
            FirstDrop = 300126101,
            FirstPrice = 300126111,
        },
        new()
        {
            Key = 11,
            Kind = ActivityKind.Summons,
            IsWeekly = true,
            Audience = Audience.Settled,
            Counts = Deed.Summons,
            Name = "Temple Bells",
            Intro = "The temple rings a bell for every summons this week, free ones too, and thanks its regulars.",
            Tiers = [3, 10, 30, 60],
            TierText = "Summon {0} times",
            FirstDrop = 300126121,
        },
        new CollectorRanking
        {
            Key = 12,
            Kind = ActivityKind.Ranking,
            IsWeekly = true,
            Name = "Collectors' Cup",
            Intro = "Who in the realm has owned the most species? The prizes go out by mail when the week ends.",
            Tiers = [1, 3, 10, 50],
            FirstDrop = 300126131,
        },
        new()
        {
            Key = 13,
            Kind = ActivityKind.CrystalsSpent,
            IsWeekly = true,
            Counts = Deed.CrystalsSpent,
            Name = "Market Week",
            Intro = "Every crystal that you spend this week counts, wherever you spend it.",
            Tiers = [100, 500, 1500, 4000],
            FirstDrop = 300126141,
        },
        new PointsExchange
        {
            Key = 14,
            Kind = ActivityKind.SpendingPoints,
            IsWeekly = true,
            Counts = Deed.CrystalsSpent,
            Name = "Stamp Card",
            Intro = "Spending crystals earns points to trade here. Points that are left lapse when the week ends.",
            Tiers = [100, 300, 800, 2000],
            Limits = [5, 3, 2, 1],
            FirstDrop = 300126151,
        },
        new()
        {
            Key = 15,
            Kind = ActivityKind.TopUpTotal,
            IsWeekly = true,
            Counts = Deed.CoinsPaid,
            Name = "Top-Up Trail",
            Intro = "Everything that you pay for this week takes you further along the trail.",
            Tiers = [5, 20, 50, 100],
            FirstDrop = 300126161,
        },
        new SingleTopUp
        {
            Key = 16,
            Kind = ActivityKind.SingleTopUp,
            IsWeekly = true,
            Counts = Deed.CoinsPaid,
            Name = "Baker's Dozen",
            Intro = "A little extra with each purchase: the best reward left in its reach.",
            Tiers = [1, 5, 20],
            FirstDrop = 300126171,
        },
        new TopUpLoop
        {
            Key = 17,
            Kind = ActivityKind.TopUpLoop,
            IsWeekly = true,
            Counts = Deed.CoinsPaid,
            Name = "Mill Wheel",
            Intro = "Top-ups turn the wheel. After a full turn every reward can be earned again.",
            Tiers = [5, 15, 30],
            FirstDrop = 300126181,
        },
        new PointsExchange
        {
            Key = 18,
            Kind = ActivityKind.TopUpPoints,
            IsWeekly = true,
            Counts = Deed.CoinsPaid,
            Name = "Token Stall",
            Intro = "Top-ups earn points to trade here. Points that are left lapse when the week ends.",
            Tiers = [2, 5, 15, 40],
            Limits = [5, 3, 2, 1],
            FirstDrop = 300126191,
        },
        new()
        {
            Key = 19,
            Kind = ActivityKind.GoToShop,
            Name = "Double Crystals",
            Intro = "The first time that you buy each pack of crystals in the Crystal Shop, you get twice as many.",
        },
    ];

    /// <summary>
    /// Nothing here is weekly, so each plan needs only one set of drops and its progress is not
    /// cleared with the round. The ranges lie close together: the six tiers of Milestones use
    /// 300126015 to 300126020, and a seventh would take the Acorn Fund's first drop, 300126021.
    /// Mealtimes has a single drop before those of the two passes. The funds' goods ids, 3940 and
    /// 3941, must stay distinct, because a paid order is delivered to every plan that sells its
    /// goods id.
    /// </summary>
    private static readonly ActivityPlan[] Welfare =
    [
        LoginDays,
        new Meals
        {
            Key = 3,
            Kind = ActivityKind.Meals,
            Class = E_WELFARE,
            Audience = Audience.Settled,
            Name = "Mealtimes",
            Intro = "Granny Mabel always cooks too much. Drop in for each meal while it is on the table.",
            FirstDrop = 300126041,
        },
        new LevelGifts
        {
            Key = 4,
            Kind = ActivityKind.Levels,
            Class = E_WELFARE,
            Audience = Audience.Settled,
            Name = "Milestones",
            Intro = "Professor Alder keeps a chart of your progress, and a parcel for every new mark on it.",
            Tiers = [10, 15, 20, 30, 40, 50],
            FirstDrop = 300126015,
        },
        new PassGift
        {
            Key = 5,
            Kind = ActivityKind.PassGift,
            Class = E_WELFARE,
            Audience = Audience.Settled,
            Name = "Pass Perks",
            Intro = "While you hold the Wayfarer's Pass, a small gift waits here every day.",
            Pass = MonthCardType.PassImpeded,
            FirstDrop = 300126042,
        },
        new PassGift
        {
            Key = 6,
            Kind = ActivityKind.VipPassGift,
            Class = E_WELFARE,
            Audience = Audience.Settled,
            Name = "Patron's Perks",
            Intro = "While you hold the Patron's Pass, a gift waits here every day.",
            Pass = MonthCardType.ToEnjoy,
            FirstDrop = 300126043,
        },
        new GrowthFund
        {
            Key = 7,
            Kind = ActivityKind.Fund,
            Class = E_WELFARE,
            Name = "Acorn Fund",
            Intro = "Buy it once and it pays out as you grow, also for the levels that you have already reached.",
            Tiers = [20, 25, 30, 40, 50],
            FirstGoodsId = 3940,
            Prices = [10],
            FirstDrop = 300126021,
        },
        new GrowthFund
        {
            Key = 8,
            Kind = ActivityKind.VipFund,
            Class = E_WELFARE,
            VipLevel = 3,
            Name = "Oak Fund",
            Intro = "The greater fund, on sale from VIP 3. It too pays for the levels that you have already reached.",
            Tiers = [20, 30, 40, 50, 60],
            FirstGoodsId = 3941,
            Prices = [30],
            FirstDrop = 300126031,
        },
    ];

    /// <summary>
    /// No plan here names an audience, so all are for Seasoned players, which is also what
    /// ShowLounge asks for. VipLevel hides nothing: a locked plan is listed, its tiers read as
    /// unmet and claims are refused, but deeds still count. Someone who pays 40 in a week before
    /// reaching VIP 1 finds the tiers of 10 and 40 in Velvet Trail ready on reaching it. Payments
    /// also count in the centre's plans, so one purchase can move both trails.
    /// </summary>
    private static readonly ActivityPlan[] Lounge =
    [
        VipGifts,
        new()
        {
            Key = 20,
            Kind = ActivityKind.TopUpTotal,
            Class = E_VIP,
            VipLevel = 1,
            IsWeekly = true,
            Counts = Deed.CoinsPaid,
            Name = "Velvet Trail",
            Intro = "For VIP 1 and above: a second set of rewards for all that you pay this week.",
            Tiers = [10, 40, 120],
            FirstDrop = 300126201,
        },
        new SingleTopUp
        {
            Key = 21,
            Kind = ActivityKind.SingleTopUp,
            Class = E_VIP,
            VipLevel = 2,
            IsWeekly = true,
            Counts = Deed.CoinsPaid,
            Name = "On the House",
            Intro = "For VIP 2 and above: each larger purchase brings the best reward left in its reach.",
            Tiers = [10, 30, 75],
            FirstDrop = 300126211,
        },
        new TopUpLoop
        {
            Key = 22,
            Kind = ActivityKind.TopUpLoop,
            Class = E_VIP,
            VipLevel = 3,
            IsWeekly = true,
            Counts = Deed.CoinsPaid,
            Name = "Carousel",
            Intro = "For VIP 3 and above: after a full turn every reward can be earned again.",
            Tiers = [10, 25, 50],
            TierText = "Top up ${0} in a turn",
            FirstDrop = 300126221,
        },
        new PointsExchange
        {
            Key = 23,
            Kind = ActivityKind.TopUpPoints,
            Class = E_VIP,
            VipLevel = 4,
            IsWeekly = true,
            Counts = Deed.CoinsPaid,
            Name = "Glass Cabinet",
            Intro = "For VIP 4 and above: top-ups earn points for rarer wares. They lapse when the week ends.",
            Tiers = [10, 30, 80],
            Limits = [3, 2, 1],
            FirstDrop = 300126231,
        },
    ];

    /// <summary>
    /// Must remain the last field, since it copies the three arrays when it is initialised and they
    /// would still be null any earlier. The order here is the order in which activities are sent to
    /// the client. A plan that is in none of the arrays is never listed, counted or settled.
    /// </summary>
    public static readonly ActivityPlan[] All = [.. Centre, .. Welfare, .. Lounge];
}
