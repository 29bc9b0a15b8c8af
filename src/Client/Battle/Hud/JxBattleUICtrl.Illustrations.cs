namespace Fernreach.Client.Battle.Hud;

// Words over a battle's start and end, and the way out and back in. A battle's entrance and result screen take their place.
public partial class JxBattleUICtrl
{
    [Bound]
    public SceneObject m_readyBattleSet = null!;

    [Bound]
    public SceneObject m_battleEndWinEff = null!;

    [Bound]
    public SceneObject m_battleEndLostEff = null!;

    [Unused]
    public void CombinationCGStart() => m_camera.Enabled = false;

    [Unused]
    public void CombinationCGEnd() => m_camera.Enabled = true;

    [Unused]
    public void BattleReadyStart()
    {
        m_readyBattleSet.SetActive(true);
        JxGOKillSelf.Create(m_readyBattleSet, 3);
    }

    [Unused]
    public void ShowBattleEndIllustration(bool isWin)
    {
        m_battleUIPanel.SetActive(false);
        (isWin ? m_battleEndWinEff : m_battleEndLostEff).SetActive(true);
    }

    [Unused]
    public void RestartPlay()
    {
        Object.SetActive(false);
        BackToCity();
        InterruptNetworkProc();
    }
}
