namespace Fernreach.Client.Battle.Hud;

/// <summary>A card that slides in at the screen's edge, and out again on a tap anywhere.</summary>
public abstract class SlidingInfoWindow : Component
{
    private const float Speed = 700;
    private const float Acceleration = 200;

    protected static void Slide(SceneObject card, SceneObject background, Vector3 hidden, Vector3 shown)
    {
        card.LocalPosition = hidden;
        JxMoveTowards.Create(card, Speed, Acceleration, shown);
        background.OnClick(() => JxMoveTowards.Create(card, Speed, Acceleration, hidden, _ => card.Root.Destroy()));
    }
}
