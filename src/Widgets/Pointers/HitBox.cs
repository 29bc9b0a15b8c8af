namespace Fernreach.Widgets.Pointers;

/// <summary>A rectangle that takes the pointer and keeps it from whatever lies under it.</summary>
public sealed class HitBox : Component
{
    private const float SecondsToLook = 0.8f;

    [Copied]
    private Vector2 _size;

    private float _restsUntil;

    /// <summary>Whether it has the rectangle of its object's widget or, without one, of all widgets below.</summary>
    public bool FollowsWidget { get; set; } = true;

    /// <summary>Setting it ends <see cref="FollowsWidget"/>.</summary>
    public Vector2 Size
    {
        get => LocalRect.Size;
        set => (_size, FollowsWidget) = (value, false);
    }

    /// <summary>The middle of a box with a size of its own.</summary>
    public Vector2 Center { get; set; }

    /// <summary>How far it goes beyond the widget that it follows, on each side.</summary>
    public Vector2 Reach { get; set; }

    /// <summary>Its clicks make no sound.</summary>
    public bool Silent { get; set; }

    /// <summary>Its drags do not scroll the view that it is in.</summary>
    public bool KeepsDrag { get; set; }

    /// <summary>
    /// A double click on it counts once, as it spends, gives away, sends or decides something. What asks the server needs no such mark:
    /// see <see cref="PassingCover.HasJustAnswered"/>.
    /// </summary>
    public bool Once { get; set; }

    public Shortcut Shortcut { get; set; } = Shortcut.ByCaption;

    /// <summary>Holding it only shows a tip, so a right click may hold it until the pointer leaves.</summary>
    public bool TellsWhenHeld { get; set; }

    /// <summary>
    /// What the pointer is told when it rests here: a text or its key. Without it a bare button tells what its icon means.
    /// A button that is off tells it to a click too.
    /// </summary>
    public string Tip { get; set; } = "";

    public Action<SceneObject>? Clicked { get; set; }
    public Action<SceneObject>? DoubleClicked { get; set; }
    public Action<SceneObject>? LongPressed { get; set; }
    public Action<SceneObject, bool>? Pressed { get; set; }
    public Action<SceneObject>? DragStarted { get; set; }
    public Action<SceneObject, Vector2>? Dragged { get; set; }
    public Action<SceneObject>? DragEnded { get; set; }

    /// <summary>Called with this object and the one released over it.</summary>
    public Action<SceneObject, SceneObject>? Dropped { get; set; }

    public Rect LocalRect
    {
        get
        {
            if (!FollowsWidget)
                return Rect.FromCenter(Center, _size);
            var widget = Get<Widget>()?.LocalRect ?? Bounds2D.Of(Object);
            return Rect.FromMinMax(widget.Min - Reach, widget.Max + Reach);
        }
    }

    /// <summary>Whether a tap does anything, as opposed to being merely blocked.</summary>
    public bool Responds =>
        !IsDeaf && (HearsClicks || Pressed is not null || Has<IPressHandler>()) && !Visitors.IsUninvited(Object);

    internal bool IsDeaf => Clock.UnscaledTime < _restsUntil || IsOff;
    internal bool IsOff => Get<Button>() is { Interactable: false };
    internal bool HearsClicks => Clicked is not null || Has<IClickHandler>();
    internal bool HearsLongPress => LongPressed is not null || Has<ILongPressHandler>();
    internal bool HearsDrags => Dragged is not null || DragStarted is not null || Has<IDragHandler>();

    /// <summary>Takes no click until the player can have seen that the next one would act on something else.</summary>
    public void Rest() => _restsUntil = Clock.UnscaledTime + SecondsToLook;

    private bool Has<T>()
        where T : class => Get<T>() is Component { Enabled: true };
}
