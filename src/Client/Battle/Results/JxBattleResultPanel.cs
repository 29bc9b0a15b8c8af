/*
 * Passes a finished battle's outcome to the page that can show it; the bound panels do all the
 * drawing. Story, champion, common and zone results share the PVE page, while the arena, real PvP
 * and road museum have their own. Where the mode brings no PassLevelSC, FullMarks supplies one,
 * because the PVE page needs it to fill its labels.
 */
namespace Fernreach.Client.Battle.Results;

/// <summary>Hands the outcome of a battle to the result screen of its mode.</summary>
public class JxBattleResultPanel : Component
{
    [Bound]
    public JxBattleResultPvePanel m_pvePanel = null!;

    [Bound]
    public JxBattleResultArenaPanel m_arenaPanel = null!;

    [Bound]
    public JxBattleResultRealPvpPanel m_realPvpPanel = null!;

    [Bound]
    public JxBattleResultRoadMuseumPvpPanel m_roadMuseumPvpPanel = null!;

    /// <summary>
    /// Builds a new object at each use, so no two results share one.
    /// </summary>
    private static PassLevelSC FullMarks => new() { score = 3 };

    /// <summary>However the battle has ended, the settings do not lie over its result.</summary>
    protected override void OnEnable() => JxSystemSettingWindow.GetInstance()?.CloseWindow();

    public void ShowPveResultPanel(PassLevelSC result, bool isWin, Card? cardInfo, bool isBoss) =>
        m_pvePanel.ShowResult(result, isWin, cardInfo, isBoss);

    /// <summary>
    /// Just the win or loss reaches the page; nothing is read from the champion result.
    /// </summary>
    public void ShowChampionResultPanel(GetChampionInfoSC result, bool isWin) => ShowCommonResultPanel(isWin);

    public void ShowCommonResultPanel(bool isWin) => m_pvePanel.ShowResult(FullMarks, isWin, null, false);

    /// <summary>
    /// The overload with the zone result fills in turns, earnings and remaining attempts first,
    /// then goes on to the common page.
    /// </summary>
    public void ShowCionExpResultPanel(GoldExpZoneEndFightSC result, bool isWin) =>
        m_pvePanel.ShowResult(result, FullMarks, isWin);

    public void ShowArenaResultPanel(EndChallengeSC result, bool isWin) => m_arenaPanel.ShowResult(result, isWin);

    public void ShowRoadMuseumPvpResultPanel(PVPBattleResult result, bool isWin) =>
        m_roadMuseumPvpPanel.ShowResult(result, isWin);

    public void ShowRealPvpResultPanel(PVPBattleResult result, bool isWin, int getScore) =>
        m_realPvpPanel.ShowResult(result, isWin, getScore);
}
