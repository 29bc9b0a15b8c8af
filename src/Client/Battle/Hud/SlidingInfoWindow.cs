namespace Fernreach.Client.Battle.Hud;

/// <summary>
/// A card that slides in at the screen's edge, and out again on a tap anywhere. It goes when the time to choose is up, and does not
/// lie over the battle's result.
/// </summary>
public abstract class SlidingInfoWindow : BattleWindow
{
    private const float Speed = 700;
    private const float Acceleration = 200;

    protected override void OnCreate()
    {
        base.OnCreate();
        Listen(JxMacro.RTP_OP_TIME_OUT, () => Object.Destroy());
        Listen<bool>(JxMacro.CST_BATTLE_FINISHED, _ => Object.Destroy());
    }

    protected static void Slide(SceneObject card, SceneObject background, Vector3 hidden, Vector3 shown)
    {
        card.LocalPosition = hidden;
        JxMoveTowards.Create(card, Speed, Acceleration, shown);
        background.OnClick(() => JxMoveTowards.Create(card, Speed, Acceleration, hidden, _ => card.Root.Destroy()));
    }
}
