namespace Fernreach.Tables.Social;

/// <summary>The rankings, numbered as in their messages.</summary>
public enum RankingPanelEnum
{
    VirualBattle = 1,
    FightPower = 2,
    PetCollect = 3,
    Level = 4,
    CurServerLeague = 8,
    CurServerDouble = 12,
    Royal = 13,
    RoyalSD = 14,
    Draft = 15,
    FairBattle = 17,
    WorldServerLeague = 30,
    StandardBattle = 31,
    WorldServerDouble = 32,
    PetLevel = 36,
    Hatch = 37,

    /// <summary>Sent as <see cref="FairBattle"/>, under which the fair ladder is stored.</summary>
    League = 117,

    /// <summary>This week's wins on the Road Festival, which shows them in its own window.</summary>
    Festival = 150,
}
