namespace Fernreach.Client.Ui.Motion;

/// <summary>Moves its object from one local position to another, over and over. The first run starts where it stands.</summary>
public sealed class JxLoopFlying : Component
{
    public Vector3 m_starPos;
    public Vector3 m_endPos;
    public float m_speed = 20;

    protected override void OnUpdate()
    {
        var position = Vector3.MoveTowards(Object.LocalPosition, m_endPos, Clock.Delta * m_speed);
        Object.LocalPosition = position == m_endPos ? m_starPos : position;
    }
}
