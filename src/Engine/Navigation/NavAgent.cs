namespace Fernreach.Engine.Navigation;

/// <summary>
/// Walks its object along a path over <see cref="NavGrid.Current"/>, leaving its height alone. Paths are planned
/// inside <see cref="SetDestination"/>, so none is ever pending. Switching the agent off drops its path.
/// </summary>
public sealed class NavAgent : Component
{
    [NotCopied]
    private readonly List<Vector3> _corners = [];

    public float Speed { get; set; } = 3.5f;

    /// <summary>Degrees per second at which the object turns to face its way; 0 leaves its rotation alone.</summary>
    public float TurnSpeed { get; set; } = 720f;

    /// <summary>The agent halts this far before the end of its path.</summary>
    public float StoppingDistance { get; set; }

    /// <summary>Pauses the walk and keeps the path. A new destination clears it.</summary>
    public bool IsStopped { get; set; }

    /// <summary>Complete when there is no path, as after walking a partial one to its end.</summary>
    [field: NotCopied]
    public PathStatus Status { get; private set; }
    public Vector3 Destination { get; private set; }
    public Vector3 Velocity { get; private set; }
    public bool HasPath => _corners.Count > 0;

    /// <summary>The points still to be reached.</summary>
    public IReadOnlyList<Vector3> Corners => _corners;

    /// <summary>Along the path, on the ground plane; 0 with no path.</summary>
    public float RemainingDistance
    {
        get
        {
            float distance = 0f;
            for (int i = 0; i < _corners.Count; i++)
                distance += Vector3.GroundDistance(i == 0 ? Object.Position : _corners[i - 1], _corners[i]);
            return distance;
        }
    }

    /// <summary>False when the agent is off or there is nowhere to walk.</summary>
    public bool SetDestination(Vector3 destination)
    {
        if (!IsActiveAndEnabled)
            return false;
        ResetPath();
        Destination = destination;
        if (NavGrid.Current is { } grid)
            Status = grid.FindPath(Object.Position, destination, _corners);
        else
            _corners.Add(destination);
        return Status != PathStatus.Invalid;
    }

    public void Stop() => (IsStopped, Velocity) = (true, Vector3.Zero);

    public void ResetPath()
    {
        _corners.Clear();
        (Status, IsStopped, Velocity) = (PathStatus.Complete, false, Vector3.Zero);
    }

    /// <summary>Puts the object somewhere else and drops the path.</summary>
    public void Warp(Vector3 position)
    {
        ResetPath();
        Object.Position = position;
    }

    protected override void OnCreate()
    {
        foreach (var collider in Object.GetAll<Collider>())
            collider.NoticeAgent();
    }

    protected override void OnDisable() => ResetPath();

    protected override void OnUpdate()
    {
        Velocity = Vector3.Zero;
        if (!HasPath || IsStopped || Clock.Delta == 0f)
            return;
        // A hair more than needed, so that rounding cannot leave the agent just outside its stopping distance.
        float allowed = RemainingDistance - StoppingDistance;
        if (allowed < 0f)
            return;
        Vector3 start = Object.Position,
            position = start;
        float stride = MathF.Min(Speed * Clock.Delta, allowed + 0.001f);
        while (HasPath && stride > 0f)
        {
            var corner = _corners[0].WithY(position.Y);
            float distance = Vector3.Distance(position, corner);
            position = Vector3.MoveTowards(position, corner, stride);
            if (distance <= stride)
                _corners.RemoveAt(0);
            stride -= distance;
        }
        if (!HasPath)
            Status = PathStatus.Complete;
        Object.Position = position;
        Velocity = (position - start) / Clock.Delta;
        if (TurnSpeed > 0f && Velocity.Normalized != Vector3.Zero)
            Object.Rotation = Quaternion.RotateTowards(
                Object.Rotation,
                Quaternion.LookRotation(Velocity),
                TurnSpeed * Clock.Delta
            );
    }
}
