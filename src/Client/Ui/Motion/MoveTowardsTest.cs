namespace Fernreach.Client.Ui.Motion;

/// <summary>For trying out slides in a scene: sets off by itself, in world space unless it is in a window, and then goes.</summary>
public sealed class MoveTowardsTest : JxMoveTowards
{
    protected override Vector3 Position
    {
        get => m_isUI ? Object.LocalPosition : Object.Position;
        set => _ = m_isUI ? Object.LocalPosition = value : Object.Position = value;
    }

    protected override void OnStart() => MoveToPosition(m_speed, m_targetPos, m_onFinished);

    protected override void Arrive()
    {
        Destroy();
        base.Arrive();
    }
}
