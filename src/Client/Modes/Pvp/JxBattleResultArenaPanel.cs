namespace Fernreach.Client.Modes.Pvp;

/// <summary>The result screen of an arena challenge.</summary>
public class JxBattleResultArenaPanel : Component
{
    public void ShowResult(EndChallengeSC result, bool isWin) => Pending.Feature();
}
