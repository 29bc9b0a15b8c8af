namespace Fernreach.Client.App.Interface;

/// <summary>A layer that takes the touches on the world while somebody talks.</summary>
public class JxTopDialogTouchScreen : Component
{
    [Bound]
    public SceneObject m_bgCollider = null!;

    [Bound]
    public SceneObject m_camera = null!;

    protected override void OnCreate()
    {
        m_bgCollider.OnClick(() => Messenger.Broadcast(JxMacro.DIALOG_TOUCH_SCENE));
        m_camera.SetActive(false);
        this.WhileAlive.Add<bool>(JxMacro.DIALOG_START_OR_END, m_camera.SetActive);
    }
}
