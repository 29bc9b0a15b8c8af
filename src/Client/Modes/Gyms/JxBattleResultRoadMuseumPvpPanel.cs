namespace Fernreach.Client.Modes.Gyms;

/// <summary>The result page of a hall match. The stored status is still the one from before the battle.</summary>
public sealed class JxBattleResultRoadMuseumPvpPanel : PvpResultPage
{
    /// <summary>A match of teams, which has no score.</summary>
    private const int TeamMatch = 8;

    private static JxPVPRoadMuseumDataMgr Halls => JxPVPRoadMuseumDataMgr.GetInstance();

    public void ShowResult(PVPBattleResult result, bool isWin)
    {
        Open(isWin, result.battleType != TeamMatch && !JxBattleDataMgr.Battle.m_isPrivatePvp);
        if (isWin)
            ShowWinPanel(result);
        else
            ShowLosePanel(result);
        int hallId = Halls.m_GymInfo?.gymId ?? 0;
        m_honorLabel.Text = Halls.GetRoadMuseumName(hallId);
        m_leftTipLabel.Text = m_rightTipLabel.Text = "";
        ShowBadge(hallId == 0 ? "" : $"{hallId}");
    }

    private static int ChangeIn(PVPBattleResult result) => Math.Abs(result.score - Halls.GetRoadMuseumScore());

    private void ShowWinPanel(PVPBattleResult result) =>
        m_scoreLabel.Text = $"[FFE15A]{result.score}[-] [EDFF77](+{ChangeIn(result)})[-]";

    private void ShowLosePanel(PVPBattleResult result) =>
        m_scoreLabel.Text = $"[FFE15A]{result.score}[-] [FF7843](-{ChangeIn(result)})[-]";
}
