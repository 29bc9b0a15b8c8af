namespace Fernreach.Widgets;

/// <summary>A rectangle of a window. By itself it is invisible, and serves to size a hit box or to fade what is below it.</summary>
public class Widget : Component
{
    [Copied]
    private Vector2 _size = new(100);

    public virtual Vector2 Size
    {
        get => _size;
        set => _size = value;
    }

    public float Width
    {
        get => Size.X;
        set => Size = _size with { X = value };
    }

    public float Height
    {
        get => Size.Y;
        set => Size = _size with { Y = value };
    }

    /// <summary>The point of the rectangle that lies at the object's position.</summary>
    public Pivot Pivot { get; set; } = Pivot.Center;
    public Color Color { get; set; } = Color.White;

    /// <summary>Also fades every widget below this one.</summary>
    public float Alpha
    {
        get => Color.A;
        set => Color = Color with { A = Math.Clamp(value, 0, 1) };
    }

    /// <summary>Raises the widget and its children above others; it is added to the depths of the widgets above it.</summary>
    public int Depth { get; set; }

    public Rect LocalRect => Rects.Of(-Pivot.Fraction() * Size, Size);

    /// <summary>The share of the rectangle that is drawn, through which bars shorten their fill.</summary>
    internal Rect DrawnShare { get; set; } = Rects.Unit;

    /// <summary>A button's feedback, kept apart from <see cref="Color"/> so that it never undoes what game code set.</summary>
    internal float Brightness { get; set; } = 1;

    /// <summary>It belongs to a button that cannot be pressed, and is drawn in the colours of such buttons.</summary>
    internal bool IsOff { get; set; }

    internal Rect DrawnRect => LocalRect.Part(DrawnShare);

    /// <param name="alpha">The widget's own alpha times all those above it.</param>
    protected internal virtual void Draw(DrawList list, in Matrix3x2 toScreen, float alpha) { }

    protected Color Shade(Color color, float alpha) =>
        new(color.R * Brightness, color.G * Brightness, color.B * Brightness, alpha);

    protected override void OnEnable() => WorldWidgets.Add(this);

    protected override void OnDisable() => WorldWidgets.Remove(this);
}
