namespace Fernreach.Tables.Economy;

/// <summary>The two month cards.</summary>
public enum MonthCardType
{
    PassImpeded = 4,
    ToEnjoy = 5,
}

/// <summary>The gifts for long ownership.</summary>
public enum MonthCardGiftType
{
    Month = 160000001,
    Season = 160000002,
    Year = 160000003,
}

/// <summary>The perks of the month cards. A message of the same name lists those that a player has.</summary>
public enum MonthCardFunction
{
    AutoFind = 1,
    MapTransmit = 2,
    RemoteRecovery = 3,
    QuickCatch = 4,
    RemoteChallenge = 5,
    FunctionQuickEnter = 6,
    ExpGetSpeed = 7,
    ExpGetMax = 8,
    ExpReduce = 9,
    GoldGetAddition = 10,
    FreeGiftBag = 11,
    RarePetEncounter = 12,
    HatchTimeReduce = 13,
    AuctionUpCount = 14,
    OneKeySweep = 15,
}
