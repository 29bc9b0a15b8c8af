namespace Fernreach.Widgets.Scrolling;

/// <summary>Lets the player move the content of a clipping panel by dragging and with the wheel.</summary>
public sealed partial class ScrollView : Component
{
    // Content that overhangs by less than this is taken to fit.
    private const float Slack = 1;

    private static readonly List<ScrollView> Running = [];

    /// <summary>Those that are enabled and not hidden.</summary>
    public static IReadOnlyList<ScrollView> All => Running;

    public Axes Movement { get; set; } = Axes.Vertical;

    /// <summary>Whether content that is wholly in view can be dragged all the same.</summary>
    public bool DragWhenFits { get; set; }

    /// <summary>Whether content that was moved out of the view comes back.</summary>
    public bool KeepsInBounds { get; set; } = true;

    /// <summary>Where the content starts, and where it rests when it is smaller than the view.</summary>
    public Pivot ContentPivot { get; set; } = Pivot.TopLeft;
    public ScrollBar? ScrollBar
    {
        get;
        set => (field = value)?.View = this;
    }

    public Action? DragStarted { get; set; }
    public Action? DragFinished { get; set; }

    public Panel Panel => Object.GetOrAdd<Panel>();

    /// <summary>The rectangle around the content in the panel's space, including rows that recycling has yet to place.</summary>
    public Rect ContentBounds
    {
        get
        {
            var bounds = Bounds2D.OfChildren(Object) ?? View;
            return Recycler?.Extend(bounds) ?? bounds;
        }
    }

    /// <summary>How far the view is scrolled, from 0 at the left and top to 1 at the right and bottom.</summary>
    public Vector2 Amount
    {
        get
        {
            var (content, view) = (ContentBounds, View);
            var range = Vector2.Max(content.Size - view.Size, new Vector2(Slack));
            return Vector2.Clamp(
                new Vector2(view.X - content.X, content.YMax - view.YMax) / range,
                Vector2.Zero,
                Vector2.One
            );
        }
    }

    /// <summary>Whether a drag would move anything.</summary>
    public bool CanMove
    {
        get
        {
            if (!IsActiveAndEnabled)
                return false;
            var (content, view) = (ContentBounds, View);
            var overhang = Vector2.Max(view.Min - content.Min, content.Max - view.Max) * Movement.Mask();
            return DragWhenFits || Centerer is not null || overhang.X > Slack || overhang.Y > Slack;
        }
    }

    /// <summary>How far the player has moved on from the start of the content; null while there is none.</summary>
    public Vector2? Place
    {
        get
        {
            // Rows that were filled in just before still lie on top of each other.
            Arranger.ArrangePending(Object);
            return Bounds2D.OfChildren(Object) is null ? null : FromStart();
        }
    }

    internal Rect View => Rect.FromCenter(Panel.ClipRect.Center, Panel.Size - 2 * Panel.Softness);
    private RecyclingContent? Recycler => FindContent<RecyclingContent>();
    private CenterOnChild? Centerer => FindContent<CenterOnChild>();

    /// <summary>Returns to the start of the content.</summary>
    public void ResetPosition() => SetAmount(ContentPivot.Fraction().X, 1 - ContentPivot.Fraction().Y);

    /// <summary>Scrolls along the axes of <see cref="Movement"/> to an <see cref="Amount"/>.</summary>
    public void SetAmount(float x, float y)
    {
        Stop();
        Arranger.ArrangePending(Object);
        if (Recycler is not { IsEndless: true })
            MoveBy(DistanceTo(new Vector2(x, y)));
    }

    /// <summary>Moves the content along the axes of <see cref="Movement"/>, whatever its bounds.</summary>
    public void MoveBy(Vector2 distance)
    {
        Panel.ScrollBy(distance * Movement.Mask());
        Recycler?.Wrap();
    }

    /// <summary>Scrolls to an earlier <see cref="Place"/>, or as near as the content now reaches.</summary>
    public void ReturnTo(Vector2 place)
    {
        Arranger.ArrangePending(Object);
        if ((FromStart() - place) * Movement.Mask() is var distance && distance.Length() > Slack)
            MoveBy(distance);
        // What fits may lie a little beside the start, as a bar of tabs does, and is left there.
        bool hasMovedOn = ContentPivot != Pivot.TopLeft || place.X > Slack || place.Y < -Slack;
        if (hasMovedOn && !IsMoving)
            KeepInBounds(instant: true);
        if (Centerer is { } centerer && centerer.Current == null)
            centerer.Recenter();
    }

    /// <summary>Brings back content that has left a gap at an edge of the view.</summary>
    public void KeepInBounds(bool instant)
    {
        if (instant)
            MoveBy(Overscroll());
        else
            _isSettling = true;
    }

    protected override void OnCreate()
    {
        Panel.Clips = true;
        ScrollBar?.View = this;
    }

    protected override void OnEnable() => Running.Add(this);

    protected override void OnLateUpdate()
    {
        if (ScrollBar == null)
            return;
        var shown = View.Size / Vector2.Max(ContentBounds.Size, View.Size);
        var isVertical = Movement != Axes.Horizontal;
        ScrollBar.Show(isVertical ? Amount.Y : Amount.X, isVertical ? shown.Y : shown.X);
    }

    private Vector2 FromStart() => View.At(ContentPivot.Fraction()) - ContentBounds.At(ContentPivot.Fraction());

    private Vector2 DistanceTo(Vector2 amount)
    {
        var (content, view) = (ContentBounds, View);
        amount = Vector2.Clamp(amount, Vector2.Zero, Vector2.One);
        var share = Vector2.ConditionalSelect(
            Vector2.GreaterThan(content.Size, view.Size),
            amount with
            {
                Y = 1 - amount.Y,
            },
            ContentPivot.Fraction()
        );
        return view.At(share) - content.At(share);
    }

    /// <summary>The move that would close the gap between the content and the edges of the view.</summary>
    private Vector2 Overscroll() =>
        KeepsInBounds && Centerer is null ? ToBounds(ContentBounds, View) * Movement.Mask() : Vector2.Zero;

    private Vector2 ToBounds(Rect content, Rect view)
    {
        var closing =
            Vector2.Min(view.Min - content.Min, Vector2.Zero) + Vector2.Max(view.Max - content.Max, Vector2.Zero);
        var resting = view.At(ContentPivot.Fraction()) - content.At(ContentPivot.Fraction());
        return Vector2.ConditionalSelect(Vector2.GreaterThan(content.Size, view.Size), closing, resting);
    }

    private T? FindContent<T>()
        where T : Component
    {
        foreach (var child in Object.Children)
            if (child.IsActive && child.Get<T>() is { Enabled: true } content)
                return content;
        return null;
    }
}
