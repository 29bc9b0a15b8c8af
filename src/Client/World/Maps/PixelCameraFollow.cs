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
        follower.m_Callback = callback;
        follower.FollowToEntity(followObj, targetObj);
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

    /// <summary>Takes the first step at once, so a camera that is already there reports it before this returns.</summary>
    public void FollowToEntity(SceneObject followObj, SceneObject targetObj)
    {
        if (followObj.Get<Camera>() == null)
        {
            Log.Error($"{followObj.Name} is no camera, and cannot follow.");
            return;
        }
        (m_TargetObj, m_FollowState) = (targetObj, true);
        OnLateUpdate();
    }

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
