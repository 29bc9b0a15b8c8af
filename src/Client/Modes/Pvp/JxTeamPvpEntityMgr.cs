namespace Fernreach.Client.Modes.Pvp;

/// <summary>Runs the turns of a battle of two against two.</summary>
public partial class JxTeamPvpEntityMgr : Component
{
    public void StartTeamPvpBattle() => Pending.Feature();
}
