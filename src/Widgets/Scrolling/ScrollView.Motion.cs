/*
 * Moves the content of a scroll view by drag, momentum and wheel. Drags move it at once and build
 * up a velocity, while the wheel only adds to a distance still to go; OnUpdate spends both as long
 * as _isSettling holds, and draws content beyond the bounds back. BeginDrag must come first, since
 * Drag and EndDrag do nothing without it. With a Centerer, release and wheel leave the movement to
 * its spring instead.
 */
namespace Fernreach.Widgets.Scrolling;

public sealed partial class ScrollView
{
    private const float UnitsPerNotch = 90;
    private const float Friction = 3.5f;
    private const float EdgeFriction = 30;
    private const float ReturnStrength = 14;
    private const float WheelStrength = 20;
    private const float VelocityResponse = 25;
    private const float OverscrollResistance = 0.4f;
    private const float RestingSpeed = 12;
    private const float FlyingSpeed = 300;
    private const float RestingDistance = 0.3f;

    private Vector2 _velocity;
    private Vector2 _wheelDistance;
    private bool _isSettling;

    public bool IsDragging { get; private set; }
    public bool IsMoving => IsDragging || _isSettling;

    internal bool IsFlying => _isSettling && _velocity.Length() > FlyingSpeed;

    /// <summary>Ends all momentum and any spring.</summary>
    public void Stop()
    {
        (_velocity, _wheelDistance, _isSettling) = (Vector2.Zero, Vector2.Zero, false);
        PanelSpring.Stop(Panel);
    }

    /// <summary>
    /// Leaves _isSettling alone, so content beyond an edge still springs back.
    /// </summary>
    internal void Catch() => _velocity = Vector2.Zero;

    internal void BeginDrag()
    {
        Stop();
        IsDragging = true;
        DragStarted?.Invoke();
    }

    internal void Drag(Vector2 delta)
    {
        if (!IsDragging)
            return;
        delta *= Movement.Mask();
        // Blending keeps one jerky frame from deciding the throw; a frame of no length would
        // divide by zero.
        if (Clock.UnscaledDelta > 0)
            _velocity = Vector2.Lerp(
                _velocity,
                delta / Clock.UnscaledDelta,
                Easing.Spring(VelocityResponse, Clock.UnscaledDelta)
            );
        // Overscroll points back inside, so a negative product means pulling further out: a drag
        // of 10 then moves 4.
        MoveBy(Vector2.Dot(Overscroll(), delta) < 0 ? delta * OverscrollResistance : delta);
    }

    internal void EndDrag()
    {
        if (!IsDragging)
            return;
        IsDragging = false;
        if (Centerer is { } centerer)
        {
            // The distance that the momentum would still cover: 700 units a second give 200.
            centerer.Land(_velocity / Friction);
            _velocity = Vector2.Zero;
        }
        else
        {
            _isSettling = true;
        }
        DragFinished?.Invoke();
    }

    internal void Wheel(float notches)
    {
        // Turning the wheel towards the player shows what is further down, or further right.
        var direction = Movement == Axes.Horizontal ? Vector2.UnitX : -Vector2.UnitY;
        if (Centerer is { } centerer)
        {
            centerer.Step(-direction * Math.Sign(notches));
            return;
        }
        PanelSpring.Stop(Panel);
        _wheelDistance += direction * notches * UnitsPerNotch;
        (_velocity, _isSettling) = (Vector2.Zero, true);
    }

    protected override void OnUpdate()
    {
        if (!_isSettling)
            return;
        var seconds = Clock.UnscaledDelta;
        if (_wheelDistance != Vector2.Zero)
            FollowWheel(seconds);
        MoveBy(_velocity * seconds);
        var overscroll = Overscroll();
        var isOutside = overscroll.Length() > RestingDistance;
        _velocity *= 1 - Easing.Spring(isOutside ? EdgeFriction : Friction, seconds);
        // Within RestingDistance the rest is closed in one step, so that settling can end.
        MoveBy(isOutside ? overscroll * Easing.Spring(ReturnStrength, seconds) : overscroll);
        _isSettling = isOutside || _velocity.Length() > RestingSpeed || _wheelDistance != Vector2.Zero;
    }

    protected override void OnDisable()
    {
        Running.Remove(this);
        // No update will follow to spring the content back, so it returns at once; this must read
        // IsMoving before the reset below.
        if (IsMoving && !IsDoomed)
            Panel.ScrollBy(Overscroll());
        (_velocity, _wheelDistance, _isSettling, IsDragging) = (Vector2.Zero, Vector2.Zero, false, false);
    }

    private void FollowWheel(float seconds)
    {
        // A short remainder is taken whole, so the distance reaches exactly zero and lets OnUpdate
        // settle.
        var step =
            _wheelDistance.Length() < Slack ? _wheelDistance : _wheelDistance * Easing.Spring(WheelStrength, seconds);
        MoveBy(step);
        var overscroll = Overscroll();
        MoveBy(overscroll);
        // Being pushed back against the step means the edge is reached, so the remaining distance
        // is dropped.
        _wheelDistance = Vector2.Dot(overscroll, step) < 0 ? Vector2.Zero : _wheelDistance - step;
    }
}
