namespace Fernreach.Client.World.Maps;

/// <summary>Glides the camera to somebody during a scripted scene, and reports when it is there.</summary>
public sealed class PixelCameraFollow : Component
{
    private const float Eagerness = 10f;

    /// <summary>Far from the origin single precision stalls the glide a little short of its end.</summary>
    private const float ArrivalDistance = 0.001f;
    private const float Far = 99f;

    private static PixelCameraFollow? m_Instance;

    private SceneObject? m_TargetObj;
    private bool m_FollowState;
    private Callback? m_Callback;

    public static PixelCameraFollow F_FollowEntity(SceneObject followObj, SceneObject targetObj, Callback? callback)
    {
        var follower = m_Instance = m_Instance.OrNull() ?? followObj.Add<PixelCameraFollow>();
        if (followObj.Get<Camera>() == null)
        {
            Log.Error($"{followObj.Name} is no camera, and cannot follow.");
            return follower;
        }
        (follower.m_TargetObj, follower.m_FollowState, follower.m_Callback) = (targetObj, true, callback);
        follower.OnLateUpdate();
        return follower;
    }

    public static void F_SetState(bool open)
    {
        m_Instance?.m_FollowState = open;
        if (!open)
            F_Destroy();
    }

    public static void F_Destroy()
    {
        m_Instance.OrNull()?.DestroyNow();
        m_Instance = null;
    }

    /// <summary>0 once the camera has arrived, and a large number until then.</summary>
    public static float CheckDistance(SceneObject followObj, SceneObject targetObj) =>
        Vector3.Distance(followObj.Position, PixelCameraMove.F_GetMovePos(targetObj.Position)) < ArrivalDistance
            ? 0
            : Far;

    protected override void OnLateUpdate()
    {
        if (!m_FollowState || m_TargetObj == null)
            return;
        Object.Position = Vector3.LerpClamped(
            Object.Position,
            PixelCameraMove.F_GetMovePos(m_TargetObj.Position),
            Clock.FixedDelta * Eagerness
        );
        if (CheckDistance(Object, m_TargetObj) > 0)
            return;
        (var arrived, m_Callback) = (m_Callback, null);
        arrived?.Invoke();
    }
}
