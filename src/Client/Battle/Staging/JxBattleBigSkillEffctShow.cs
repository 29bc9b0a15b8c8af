/*
 * Keeps a second camera on the scenery in step with the main one by copying its pose and field of
 * view in each late update. EffectShow activates the object and leads, at once or after a delay,
 * to Show, which darkens the veil and books Brighten to lift it. Close cancels what is pending and
 * deactivates the object.
 */
namespace Fernreach.Client.Battle.Staging;

/// <summary>Draws the scenery under a dark veil, behind the creatures, while the main camera leaves it out.</summary>
public class JxBattleBigSkillEffctShow : Component
{
    [Bound]
    public AlphaTween alpha = null!;

    [Bound]
    public SceneObject m_groundCamera = null!;
    private SceneObject? m_mainCamera;
    private float m_duration;

    public static JxBattleBigSkillEffctShow Create(SceneObject parent, SceneObject mainCamera)
    {
        var show = ResourceMgr.CreateUiPrefab<JxBattleBigSkillEffctShow>("MapCamera", parent);
        show.m_mainCamera = mainCamera;
        show.SetActive(false);
        return show;
    }

    public void EffectShow(float delay, float time)
    {
        Object.SetActive(true);
        m_duration = time;
        if (delay <= 0)
            Show();
        else
            CallLater(Show, delay);
    }

    public void Show()
    {
        alpha.PlayForward();
        CancelCall(Brighten);
        // The reverse fade should end with the effect, so a duration of 2 and a tween of 0.5 start
        // it at 1.5. A duration below the tween's length gives 0, not a negative delay.
        CallLater(Brighten, Math.Max(m_duration - alpha.Duration, 0));
    }

    public void Close()
    {
        CancelAllCalls();
        Object.SetActive(false);
    }

    protected override void OnLateUpdate()
    {
        if (m_mainCamera is null)
            return;
        (m_groundCamera.Position, m_groundCamera.Rotation) = (m_mainCamera.Position, m_mainCamera.Rotation);
        m_groundCamera.Require<Camera>().FieldOfView = m_mainCamera.Require<Camera>().FieldOfView;
    }

    private void Brighten() => alpha.PlayReverse();
}
