namespace Fernreach.Client.Ui.Motion;

/// <summary>Slides its object to a local position at a growing speed, then calls back.</summary>
public class JxMoveTowards : Component
{
    public Finished? m_onFinished;
    public bool m_isUI;

    /// <summary>How much the speed grows per second.</summary>
    public float m_alpha;
    public Vector3 m_targetPos;
    public float m_speed;

    private Routine? _move;

    public delegate void Finished(SceneObject go);

    public bool IsMoving => _move is { IsDone: false };

    protected virtual Vector3 Position
    {
        get => Object.LocalPosition;
        set => Object.LocalPosition = value;
    }

    /// <summary>Shows an object and starts moving it. A move still under way is dropped with its callback.</summary>
    public static JxMoveTowards Create(
        SceneObject go,
        float speed,
        float aSpeed,
        Vector3 target,
        Finished? onFinished = null,
        bool isUI = true
    )
    {
        go.IsActive = true;
        var move = go.GetOrAdd<JxMoveTowards>();
        (move.m_isUI, move.m_alpha) = (isUI, aSpeed);
        move.MoveToPosition(speed, target, onFinished);
        return move;
    }

    /// <summary>An inactive object neither moves nor calls back.</summary>
    public void MoveToPosition(float speed, Vector3 target, Finished? onFinished = null)
    {
        StopRoutine(Move);
        (m_speed, m_targetPos, m_onFinished) = (speed, target, onFinished);
        _move = StartRoutine(Move);
    }

    protected virtual void Arrive() => m_onFinished?.Invoke(Object);

    private IEnumerator Move()
    {
        for (var seconds = 0f; Position != m_targetPos; seconds += Clock.Delta)
        {
            Position = Vector3.MoveTowards(Position, m_targetPos, Clock.Delta * (m_speed + m_alpha * seconds));
            yield return null;
        }
        Arrive();
    }
}
