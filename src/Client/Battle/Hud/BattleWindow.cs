namespace Fernreach.Client.Battle.Hud;

/// <summary>A window that only a battle opens. It goes with the battle, whatever ends that, as the world has no use for its answer.</summary>
public abstract class BattleWindow : BattleListener
{
    protected override void OnCreate() => Listen(JxMacro.CST_BATTLE_CLOSE_SCENE, () => Object.Destroy());
}
