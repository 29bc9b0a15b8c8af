using System.Runtime.InteropServices;

namespace Fernreach.Engine.Rendering;

/// <summary>Something that cameras see. Disabling it hides it.</summary>
public abstract class Renderer : Component
{
    private static readonly List<Renderer> Listed = [];
    private static int _lastSerial;

    [NotCopied]
    private int _place = -1;

    [NotCopied]
    private ICanvas? _stage;

    [NotCopied]
    private bool _isStageKnown;

    [NotCopied]
    internal readonly int Serial = ++_lastSerial;

    /// <summary>The box around it in the world.</summary>
    public abstract Bounds Bounds { get; }

    /// <summary>Among see-through things, a higher order is drawn later whatever the distance.</summary>
    public int DrawOrder { get; set; }

    internal static ReadOnlySpan<Renderer> InScene => CollectionsMarshal.AsSpan(Listed);

    /// <summary>The window that it stands in; none in the world.</summary>
    internal ICanvas? Stage
    {
        get
        {
            if (!_isStageKnown)
                (_stage, _isStageKnown) = (GetInParents<ICanvas>(), true);
            return _stage;
        }
    }

    /// <summary>The box that it stays inside however it moves.</summary>
    internal virtual Bounds Reach => Bounds;
    internal virtual int Layer => Object.Layer;
    internal virtual bool IsOpaque => false;

    /// <summary>Runs for everything in view before any of it is drawn.</summary>
    internal virtual void PrepareToDraw() { }

    /// <summary>The pixels that it can touch as it stands now.</summary>
    internal virtual Rect FootprintIn(DrawList list) => list.FootprintOf(Bounds, Matrix4x4.Identity);

    internal abstract void Draw(DrawList list);

    protected override void OnEnable()
    {
        _isStageKnown = false;
        SetListed(true);
    }

    protected override void OnDisable() => SetListed(false);

    protected override void OnParentChanged() => _isStageKnown = false;

    private protected void SetListed(bool isListed)
    {
        if (isListed == _place >= 0)
            return;
        if (isListed)
        {
            _place = Listed.Count;
            Listed.Add(this);
            return;
        }
        var last = Listed[_place] = Listed[^1];
        last._place = _place;
        Listed.RemoveAt(Listed.Count - 1);
        _place = -1;
    }
}
