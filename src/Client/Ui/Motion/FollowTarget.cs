/*
 * Copies the target's world position to the following object at each late update, through one
 * component that the static methods share and create on demand.
 */
namespace Fernreach.Client.Ui.Motion;

/// <summary>Keeps one object on the position of another. There is at most one follower.</summary>
public sealed class FollowTarget : Component
{
    private static FollowTarget? m_Instance;

    private SceneObject? m_FollowObj;
    private SceneObject? m_TargetObj;
    private bool m_FollowState;

    [Unused]
    public static void F_FollowEntity(SceneObject followObj, SceneObject targetObj)
    {
        // A living component is reused and stays on the object it was first added to, even when a
        // later call moves another.
        m_Instance = m_Instance.OrNull() ?? followObj.Add<FollowTarget>();
        (m_Instance.m_FollowObj, m_Instance.m_TargetObj, m_Instance.m_FollowState) = (followObj, targetObj, true);
        // Places the object at once instead of leaving it where it was until the next late update.
        m_Instance.OnLateUpdate();
    }

    /// <summary>Switching it off removes the follower.</summary>
    [Unused]
    public static void F_SetState(bool isOpen)
    {
        m_Instance?.m_FollowState = isOpen;
        if (!isOpen)
            F_Destroy();
    }

    [Unused]
    public static void F_Destroy()
    {
        m_Instance.OrNull()?.DestroyNow();
        m_Instance = null;
    }

    protected override void OnLateUpdate()
    {
        if (m_FollowState && m_FollowObj != null && m_TargetObj != null)
            m_FollowObj.Position = m_TargetObj.Position;
    }
}
