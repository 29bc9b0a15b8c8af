namespace Fernreach.Tables.Items;

/// <summary>The fixed places where an item can be got. Any other entry of a source list is a stage or a chest.</summary>
public enum ItemSource
{
    DailyBoss = 400000001,
    Capsules = 400000002,
    Expedition = 400000003,
    Hall = 400000004,
    RareCreatures = 400000005,
    Arena = 400000006,
    LiveMatches = 400000007,
    Shop = 400000008,
    Chests = 400000009,
    TeamDungeon = 400000010,
    Events = 400000011,
    Trials = 400000014,
    GoldZone = 400000015,
    ExpZone = 400000016,
    Decomposing = 400000017,
    StoneStudy = 400000660,
}
