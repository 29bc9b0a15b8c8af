namespace Fernreach.Client.Modes.Pvp;

/// <summary>The result screen of a live match.</summary>
public class JxBattleResultRealPvpPanel : Component
{
    public void ShowResult(PVPBattleResult result, bool isWin, bool getScore) => Pending.Feature();
}
