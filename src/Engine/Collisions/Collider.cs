namespace Fernreach.Engine.Collisions;

/// <summary>A volume that rays hit, and that is either solid or a trigger.</summary>
public abstract class Collider : Component
{
    private const int Stale = -1;

    private static int _lastSerial;

    [NotCopied]
    internal readonly int Serial = ++_lastSerial;

    [NotCopied]
    private int _version = Stale;

    [NotCopied]
    private bool _hasChanged;

    [NotCopied]
    private Shape _shape;

    [NotCopied]
    private Bounds _bounds;

    [NotCopied]
    private bool _hasAgent;

    [NotCopied]
    private Vector3? _firstPlace;

    public Vector3 Center
    {
        get;
        set => Reshape(ref field, value);
    }
    public bool IsTrigger
    {
        get;
        set => Reshape(ref field, value);
    }

    /// <summary>
    /// Marks something that travels. Scenery does not set off scenery: an overlap is reported only when one side is a
    /// body. Character movers, colliders beside a navigation agent, and triggers that have moved since their first
    /// fixed step are bodies without being marked.
    /// </summary>
    public bool IsBody
    {
        get;
        set => Reshape(ref field, value);
    }

    /// <summary>In world space.</summary>
    public Bounds Bounds
    {
        get
        {
            Refresh();
            return _bounds;
        }
    }

    /// <summary>Whether it has kept its place and shape from one fixed step to the next.</summary>
    internal bool Rests { get; private set; }

    internal virtual bool Travels =>
        IsBody || _hasAgent || (IsTrigger && _firstPlace is { } place && place != _bounds.Center);

    internal Shape Shape
    {
        get
        {
            Refresh();
            return _shape;
        }
    }

    public virtual bool Raycast(Ray ray, out float distance) => Shape.Raycast(ray, out distance);

    /// <summary>The bounds, for a fixed step.</summary>
    internal Bounds Observe()
    {
        Refresh();
        _firstPlace ??= _bounds.Center;
        (Rests, _hasChanged) = (!_hasChanged, false);
        return _bounds;
    }

    internal void NoticeAgent() => Reshape(ref _hasAgent, true);

    protected override void OnEnable()
    {
        (_hasAgent, _firstPlace, _version) = (Get<NavAgent>() is not null, null, Stale);
        Physics.Colliders.Add(this);
    }

    protected override void OnDisable()
    {
        Physics.Colliders.Remove(this);
        Rests = false;
    }

    /// <summary>The half size of the core and the radius of the skin, at a world scale.</summary>
    private protected abstract (Vector3 Extents, float Radius) Measure(Vector3 scale);

    private protected void Reshape<T>(ref T setting, T value) => (setting, _version) = (value, Stale);

    private void Refresh()
    {
        if (_version == Object.TransformVersion)
            return;
        (_version, _hasChanged) = (Object.TransformVersion, true);
        var (extents, radius) = Measure(Vector3.Abs(Object.WorldScale));
        _shape = new(Object.TransformPoint(Center), Object.Rotation, extents, radius);
        _bounds = _shape.Bounds;
    }
}
