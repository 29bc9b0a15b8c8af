/*
 * Chooses, by ranking type, what the last two columns show. The header methods return localization
 * keys, while the others return finished text. JxRankingItem takes OwnValue for the player's own
 * entry and RowValue for a row of the list, which differs from it in two types only.
 */
using static Fernreach.Tables.Social.RankingPanelEnum;

namespace Fernreach.Client.Social.Rankings;

/// <summary>What the last two columns of a ranking are called and hold.</summary>
public static class RankingColumns
{
    public static string NameHeader(RankingPanelEnum type) =>
        type is RankingPanelEnum.Level or PetLevel ? "PetName" : "TroopsName";

    public static string ValueHeader(RankingPanelEnum type) =>
        type switch
        {
            FightPower => "COMBAT_POWER",
            PetCollect => "NG_CardCollect",
            RankingPanelEnum.Level or PetLevel => "SORT_TYPE_1",
            FairBattle => "AthleticsLeague_Tips9",
            Hatch => "HatchCount",
            _ => "NG_ACTIVITY_TITLE_001",
        };

    /// <summary>
    /// This is the entry's own name, for the column before the value; the player's name comes from
    /// pinfo.
    /// </summary>
    public static string Name(RankingsItem entry) => entry.name != "" ? entry.name : Localization.Get("NONE");

    /// <summary>
    /// Each type keeps its number in a different field, and types not listed use pvpScore. A
    /// missing pinfo gives an empty text. For FairBattle, rankScore finds the grade but rankScore1
    /// is the number shown; without a grade the text is empty.
    /// </summary>
    public static string OwnValue(RankingsItem entry, RankingPanelEnum type) =>
        type switch
        {
            VirualBattle => $"{entry.arenaScore}",
            FightPower => $"{entry.pinfo?.fightingCapacity}",
            PetCollect => $"{entry.petsGetCount}",
            RankingPanelEnum.Level => $"{entry.pinfo?.lv}",
            PetLevel => $"{entry.level}",
            Hatch => $"{entry.count}",
            FairBattle => JxFairBattleMgr.GetInstance().GetRankInfo(entry.rankScore) is { } grade
                ? Localization.Format("AthleticsLeague_Tips11", grade.m_rankName, entry.rankScore1)
                : "",
            _ => $"{entry.pvpScore}",
        };

    /// <summary>
    /// For these two types, a player of level 30 reads "Lv.30".
    /// </summary>
    public static string RowValue(RankingsItem entry, RankingPanelEnum type) =>
        type is FightPower or RankingPanelEnum.Level ? $"Lv.{entry.pinfo?.lv}" : OwnValue(entry, type);
}
