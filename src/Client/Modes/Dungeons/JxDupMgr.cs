namespace Fernreach.Client.Modes.Dungeons;

/// <summary>The state of the two-player dungeon.</summary>
public partial class JxDupMgr
{
    public static bool IsSingleMode { get; set; }

    public static JxDupMgr? instance => Pending.Feature<JxDupMgr?>(null);

    public bool GetChangeFormationState() => Pending.Feature(false);

    public void ChangeFormationByHand() => Pending.Feature();

    public void RequestBattle(int npcId) => Pending.Feature();

    public void BattleOver(int npcId) => Pending.Feature();
}
