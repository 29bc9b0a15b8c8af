/*
 * Loads the league's table on the first call that needs it and answers later ones from the cached
 * copy. A grade is found by its m_rankSort, not by its position in the list, and GetRankInfo gives
 * null for a level without a row.
 */
namespace Fernreach.Client.Modes.League;

// The league's opening hours and grades, read on first use.
public partial class JxFairBattleMgr
{
    private JxLocalFairBattleAllInfo? m_allFairBattleInfo;

    public JxLocalFairBattleAllInfo GetFairBattleAllInfo() => m_allFairBattleInfo ??= LoadLocalData();

    public string GetOpenTimeDesc() => GetFairBattleAllInfo().m_baseInfo.FirstOrDefault()?.m_timeInDay ?? "";

    public JxLocalFairBattleRankRewards? GetRankInfo(int level) =>
        GetFairBattleRankRewardList().Find(row => row.m_rankSort == level);

    public List<JxLocalFairBattleRankRewards> GetFairBattleRankRewardList() => GetFairBattleAllInfo().m_rankRewards;

    public int GetMaxRankNum() => GetFairBattleRankRewardList().Count;

    private static JxLocalFairBattleAllInfo LoadLocalData() => JxFileUtils.ReadPbFileOrEmpty(TableFiles.FairBattle);
}
