namespace Fernreach.Client.World.Maps;

/// <summary>Moves the camera in a straight line during a scripted scene, and then removes itself.</summary>
public sealed class PixelCameraMove : Component
{
    private Callback? m_CallBack;
    private Vector3 m_StartPos;
    private Vector3 m_TargetPos;
    private float m_StartTime;
    private float m_SpentTime;

    /// <summary>The camera stays still afterwards, until the scene lets it follow again.</summary>
    /// <param name="point">What the camera is to look at in the end.</param>
    public static PixelCameraMove F_Move(Camera camera, Vector3 point, float seconds, Callback? callback)
    {
        PixelCameraFollow.F_SetState(false);
        CameraMgr.SharedInstance.F_SetDontUpdateState(true);
        var mover = camera.Object.Add<PixelCameraMove>();
        mover.Move(camera, point, seconds, callback);
        return mover;
    }

    public static Vector3 F_GetMovePos(Vector3 point) => CameraMgr.SharedInstance.GetMoveTargetPos(point);

    public void Move(Camera camera, Vector3 point, float seconds, Callback? callback)
    {
        (m_StartPos, m_TargetPos) = (camera.Object.Position, F_GetMovePos(point));
        (m_StartTime, m_SpentTime, m_CallBack) = (Clock.Time, seconds, callback);
    }

    public void F_Clear() => Destroy();

    protected override void OnUpdate()
    {
        var elapsed = Clock.Time - m_StartTime;
        if (elapsed < m_SpentTime)
        {
            Object.Position = Vector3.Lerp(m_StartPos, m_TargetPos, elapsed / m_SpentTime);
            return;
        }
        Object.Position = m_TargetPos;
        F_Clear();
        m_CallBack?.Invoke();
    }
}
