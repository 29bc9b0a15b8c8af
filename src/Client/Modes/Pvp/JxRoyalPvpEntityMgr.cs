namespace Fernreach.Client.Modes.Pvp;

/// <summary>Runs the turns of a free-for-all battle.</summary>
public partial class JxRoyalPvpEntityMgr : Component
{
    public void F_BattleInit() => Pending.Feature();
}
