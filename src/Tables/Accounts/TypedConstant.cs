namespace Fernreach.Tables.Accounts;

/// <summary>The keys of the <see cref="JxLocalTypeValueInfo"/> rows that the game asks for.</summary>
public enum TypedConstant
{
    BreedingLevel = 42,
    CatchTaskLimit = 44,
    GrassRefreshCost = 51,
    IncenseCost = 53,
    QuickHatchGoldPerMinute = 1001,
    EggGenderPrice = 1002,
    AuctionDurations = 1005,
    AuctionWithdrawalPercent = 1008,
    AuctionCreatureLimit = 1010,
    AuctionRaisePercent = 1012,
    AuctionBuyOutPercent = 1013,
    AuctionItemLimit = 1016,
    TeleportTask = 1023,
    RemoteRecoveryGold = 1024,
    AuctionCreatureLimitWithPerk = 1026,
    AuctionItemLimitWithPerk = 1027,
    FairBattleLevel = 1029,

    /// <summary>The level of the creatures that the league and the draft cup lend, and their species.</summary>
    LentLevel = 1460,
    LeaguePool = 1461,
    LeagueGuests = 1462,
    DraftPool = 1463,
    AuctionTabs = 1030,
    AuctionSortOptions = 1031,
    AuctionEggFilters = 1032,
    BranchMapReturnScene = 1033,
    AuctionCoupon = 1034,
}
