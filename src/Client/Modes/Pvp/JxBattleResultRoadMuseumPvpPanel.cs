namespace Fernreach.Client.Modes.Pvp;

/// <summary>The result screen of a hall match.</summary>
public class JxBattleResultRoadMuseumPvpPanel : Component
{
    public void ShowResult(PVPBattleResult result, bool isWin) => Pending.Feature();
}
