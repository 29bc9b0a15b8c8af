namespace Fernreach.Client.Modes.Dungeons;

/// <summary>Runs the turns of a two-player dungeon battle.</summary>
public partial class JxTeamPveMgr : Component
{
    public void F_BattleInit() => Pending.Feature();

    public void F_CloseInterface() => Pending.Feature();
}
