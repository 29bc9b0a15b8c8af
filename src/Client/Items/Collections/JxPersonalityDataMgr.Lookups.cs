/*
 * Answers questions about the personality table in Data: rows by id, and the levels and scores of
 * the fair and standard arenas. A missing row comes back as null, an empty text, a zero or "not
 * found", depending on the method, so callers have to expect it. The two arenas share Rank, which
 * finds a row by its level, and LevelOf, which turns a score into a position in the list.
 */
namespace Fernreach.Client.Items.Collections;

// Lookups in the table. Each takes the first row that matches.
public partial class JxPersonalityDataMgr
{
    private const string NoLevelName = "not found";

    public List<JxMountInfo> MountLocalInfos => Data.m_MountList;
    public List<JxMountConditionInfo> MountConditionInfos => Data.m_MountConditionList;
    public List<JxMountAttributeInfo> MountAttributeInfos => Data.m_mountAttributeList;

    /// <summary>
    /// Sets the id alone; the other fields keep the defaults of Card.
    /// </summary>
    public static Card getCard(int petID) => new() { cardId = petID };

    public JxBadgeInfo? GetBadgeInfoById(int badgeId) => Data.m_badgeInfoList.Find(row => row.m_badgeId == badgeId);

    public JxBadgeAdditionInfo? GetBadgeAdditionInfo(int AdditionId) =>
        Data.m_JxBadgeAdditionInfo.Find(row => row.m_additionId == AdditionId);

    public JxBadgeConditionInfo? GetBadgeConditionInfo(int ConditionId) =>
        Data.m_badgeConditonList.Find(row => row.m_unLockId == ConditionId);

    public JxTowerReward.TowerRewardItem? GetTideRewardItem(int layerId) =>
        Data.m_localTowerRewardList.Find(row => row.layerId == layerId)?.m_tideReward;

    public string? GetElementTideDec(int tideId) =>
        Data.m_LocalElementTideList.Find(row => row.m_tideId == tideId)?.m_description;

    [Unused]
    public string GetTitleResName(int titleId) =>
        Data.m_TitleList.Find(row => row.m_titleID == titleId)?.m_titleResource ?? "";

    public string GetTitleName(int titleId) =>
        Data.m_TitleList.Find(row => row.m_titleID == titleId)?.m_titleName ?? "";

    /// <summary>
    /// A type without a row is logged as an error and still gives null, so the caller has to cope
    /// with that.
    /// </summary>
    public JxLocalTypeValueInfo? GetLocalTypeValueInfo(TypedConstant type)
    {
        var found = Data.m_localTypeValueList.Find(row => row.m_type == (int)type);
        if (found == null)
            Log.Error($"There is no constant {type} ({(int)type}).");
        return found;
    }

    [Unused]
    public JxMountInfo? GetLocalMountInfo(int id) => MountLocalInfos.Find(row => row.m_mountId == id);

    public JxMountConditionInfo? GetMountConditionInfo(int id) =>
        MountConditionInfos.Find(row => row.m_unlockConditionId == id);

    public List<JxMountAttributeInfo> GetMountAttrInfosById(int id) =>
        MountAttributeInfos.FindAll(row => row.m_attributeId == id);

    [Unused]
    public JxMountAttributeInfo? GetMountAttrByLevel(int id, int level) =>
        GetMountAttrInfosById(id).Find(row => row.m_mountLevel == level);

    [Unused]
    public List<JxMountAttributeInfo> GetMountAttrStageData(int id, int stage) =>
        GetMountAttrInfosById(id).FindAll(row => row.m_stage == stage);

    public JxLocalMountLevelColor? F_GetMountLevelColor(int mountTop) =>
        Data.m_mountLevelColor.Find(row => row.m_mountTop == mountTop);

    public JxNpcBattleDebuffInfo? GetLocalNpcBattleDebuffInfo(int buffType) =>
        Data.m_npcBattleDebuffInfoList.Find(row => row.m_buffID == buffType);

    public List<JxLocalRealPvpDataInfo> GetFairArenaLvList() => Data.m_fairArenaLevelInfoList;

    public List<JxLocalRealPvpDataInfo> GetStandardArenaLvList() => Data.m_standardAwardInfoList;

    public List<JxLocalStandardArenaInfo> GetBanListInfo() => Data.m_standardArenaInfoList;

    public List<Card> GetStandardPvpBanList() => GetBanListInfo().ConvertAll(row => getCard(row.m_prohibitPetId));

    public string GetFairLvName(int level) => Rank(GetFairArenaLvList(), level)?.m_name ?? NoLevelName;

    public string GetStandardLvName(int level) => Rank(GetStandardArenaLvList(), level)?.m_name ?? NoLevelName;

    /// <summary>
    /// The score still missing to the maximum of the current level: a maximum of 500 and a score of
    /// 420 give 80. Without a row for the level the subtraction is null and the result 0; past the
    /// maximum it is negative.
    /// </summary>
    public int GetNextLevelNeededScore(int currScore, int currLevel) =>
        Rank(GetFairArenaLvList(), currLevel)?.m_maxScore - currScore ?? 0;

    public int GetStandardNextLevelNeededScore(int currScore, int currLevel) =>
        Rank(GetStandardArenaLvList(), currLevel)?.m_maxScore - currScore ?? 0;

    /// <summary>The icon of the arena tier at a position; empty beyond the list.</summary>
    public string GetLevelSpriteName(int index) =>
        Data.m_localArenaLevelInfoList.ElementAtOrDefault(index) is { } tier ? $"{tier.m_arenaLevelId}N" : "";

    /// <summary>A score on a boundary belongs to the upper level.</summary>
    public int GetStandLevelByScore(int score) =>
        LevelOf(GetStandardArenaLvList(), score, row => row.m_minScore <= score);

    /// <summary>A score on a boundary belongs to the lower level.</summary>
    public int GetFairLevelByScore(int score) => LevelOf(GetFairArenaLvList(), score, row => row.m_minScore < score);

    /// <summary>
    /// Matches on m_lv, whereas LevelOf counts positions, so the two fit together only while the
    /// row of level n is the nth in the list.
    /// </summary>
    private static JxLocalRealPvpDataInfo? Rank(List<JxLocalRealPvpDataInfo> ranks, int level) =>
        ranks.Find(row => row.m_lv == level);

    /// <summary>
    /// Gives the position, counted from 1, of the last row whose range holds the score. With rows 0
    /// to 100, 100 to 200 and 200 to 300, a score of 100 gives 2 by the standard test (minimum
    /// &lt;= score) and 1 by the fair test (minimum &lt; score).
    /// </summary>
    private static int LevelOf(
        List<JxLocalRealPvpDataInfo> ranks,
        int score,
        Predicate<JxLocalRealPvpDataInfo> isReached
    )
    {
        int within = ranks.FindLastIndex(row => isReached(row) && score < row.m_maxScore);
        if (within >= 0)
            return within + 1;
        // No range held the score. From the last row's minimum upwards it gets the last position,
        // so the top level has no upper end. Below that, a score equal to a row's maximum gets
        // that row, and otherwise the -1 of FindIndex becomes 0, as it does for an empty list.
        return ranks.Count > 0 && score >= ranks[^1].m_minScore
            ? ranks.Count
            : ranks.FindIndex(row => row.m_maxScore == score) + 1;
    }
}
