/*
 * Answers from one local table, which is read at the first question and then kept by the instance.
 */
namespace Fernreach.Client.Modes.Pvp;

// The league's opening hours and grades, read on first use.
public partial class JxFairBattleMgr
{
    private JxLocalFairBattleAllInfo Table => field ??= JxFileUtils.ReadPbFileOrEmpty(TableFiles.FairBattle);

    /// <summary>
    /// Only the first base row counts; without one the text is empty.
    /// </summary>
    public string GetOpenTimeDesc() => Table.m_baseInfo.FirstOrDefault()?.m_timeInDay ?? "";

    public JxLocalFairBattleRankRewards? GetRankInfo(int level) =>
        Table.m_rankRewards.Find(row => row.m_rankSort == level);

    public List<JxLocalFairBattleRankRewards> GetFairBattleRankRewardList() => Table.m_rankRewards;

    public int GetMaxRankNum() => Table.m_rankRewards.Count;
}
