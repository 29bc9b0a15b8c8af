namespace Fernreach.Widgets.Sprites;

/// <summary>How a picture covers its widget.</summary>
public enum GraphicMode
{
    /// <summary>Sliced when the picture has a border, else simple.</summary>
    Auto,
    Simple,
    Sliced,
    Tiled,

    /// <summary>Like <see cref="Auto"/>, but only <see cref="Graphic.FillAmount"/> of it.</summary>
    Filled,

    /// <summary>As large as fits without changing its shape.</summary>
    Fit,
}

/// <summary>The way a filled picture grows: to the right, upwards, or clockwise from the top.</summary>
public enum FillDirection
{
    Horizontal,
    Vertical,
    Radial,
}

/// <summary>A choice of the two axes of a window.</summary>
[Flags]
public enum Axes
{
    None = 0,
    Horizontal = 1,
    Vertical = 2,
    Both = Horizontal | Vertical,
}

/// <summary>A widget that shows part of a texture.</summary>
public abstract class Graphic : Widget
{
    private const int OctantsPerTurn = 8;

    // Below this area a plain fill saves less than it costs to interrupt a run of sprites.
    private const float SmallestPlainFill = 100 * 100;

    public GraphicMode Mode { get; set; }
    public FillDirection FillDirection { get; set; }
    public bool FillInverted { get; set; }
    public Axes Flip { get; set; }
    public bool Grey { get; set; }

    public float FillAmount
    {
        get;
        set => field = float.IsNaN(value) ? 0 : Math.Clamp(value, 0, 1);
    } = 1;

    /// <summary>What is shown, if anything.</summary>
    public abstract AtlasSprite? Source { get; }

    /// <summary>What is shown as part of a button that cannot be pressed.</summary>
    private protected virtual (AtlasSprite? Source, Color Color, bool IsGrey) OffLook => (Source, Color, true);

    /// <summary>Gives the widget the size at which its picture was drawn. Sliced and tiled ones have no such size.</summary>
    public void SetNativeSize()
    {
        if (Source is { } source && Mode != GraphicMode.Tiled && !IsSliced(source))
            Size = source.NativeSize;
    }

    protected internal override void Draw(DrawList list, in Matrix3x2 toScreen, float alpha)
    {
        var rect = DrawnRect;
        var (shown, color, isGrey) = IsOff ? OffLook : (Source, Color, Grey);
        if (shown is not { } source || rect.IsEmpty)
            return;
        if (Mode == GraphicMode.Fit)
            rect = Fit(rect, source.NativeSize);
        var mirror = Vector2.One - 2 * Flip.Mask();
        var sliced = IsSliced(source);
        // Corners shrink together, so that a short bar keeps its round ends.
        var scale = sliced
            ? new Vector2(Math.Min(1, SmallestRatio(rect.Size, source.Border.Total)))
            : rect.Size / source.NativeSize;
        var outer = Rect.FromMinMax(
            rect.Min - source.Outset.BottomLeft * scale,
            rect.Max + source.Outset.TopRight * scale
        );
        var brush = new Brush(
            list,
            source.Texture,
            Shade(color, alpha),
            Matrix3x2.CreateScale(mirror, rect.Center) * toScreen,
            outer.Part(FilledShare())
        );

        list.Grey |= isGrey;
        if (Mode == GraphicMode.Tiled)
            DrawTiles(brush, source, rect);
        else if (Mode == GraphicMode.Filled && FillDirection == FillDirection.Radial)
            DrawSector(brush, source.Uv, outer);
        else if (sliced)
            DrawSlices(brush, source, outer, scale);
        else
            brush.Paint(outer, source.Uv);
    }

    private static float SmallestRatio(Vector2 room, Vector2 size) => Math.Min(room.X / size.X, room.Y / size.Y);

    private static void DrawTiles(in Brush brush, AtlasSprite source, Rect rect)
    {
        var tile = source.Pixels.Size / source.Scale;
        for (var y = rect.Y; y < rect.Max.Y; y += tile.Y)
        for (var x = rect.X; x < rect.Max.X; x += tile.X)
            (brush with { Window = rect }).Paint(Rects.Of(new Vector2(x, y), tile), source.Uv);
    }

    private static void DrawSlices(in Brush brush, AtlasSprite source, Rect outer, Vector2 scale)
    {
        var (low, high) = (
            source.Border.BottomLeft + source.Outset.BottomLeft,
            source.Border.TopRight + source.Outset.TopRight
        );
        var uv = source.Uv;
        var uvPerUnit = uv.Size / source.Pixels.Size * source.Scale;
        ReadOnlySpan<Vector2> cuts = [outer.Min, outer.Min + low * scale, outer.Max - high * scale, outer.Max];
        ReadOnlySpan<Vector2> uvs = [uv.Min, uv.Min + low * uvPerUnit, uv.Max - high * uvPerUnit, uv.Max];
        for (var row = 0; row < 3; row++)
        for (var column = 0; column < 3; column++)
        {
            var cell = Cell(cuts, column, row);
            if ((row, column) == (1, 1) && source.Middle is { } middle && cell.Area >= SmallestPlainFill)
                brush.Fill(cell, middle);
            else
                brush.Paint(cell, Cell(uvs, column, row));
        }

        static Rect Cell(ReadOnlySpan<Vector2> at, int x, int y) =>
            Rect.FromMinMax(new(at[x].X, at[y].Y), new(at[x + 1].X, at[y + 1].Y));
    }

    private Rect Fit(Rect rect, Vector2 shape)
    {
        var size = shape * SmallestRatio(rect.Size, shape);
        return Rects.Of(rect.Min + (rect.Size - size) * Pivot.Fraction(), size);
    }

    private bool IsSliced(AtlasSprite source) =>
        Mode is GraphicMode.Auto or GraphicMode.Sliced or GraphicMode.Filled && source.Border != default;

    private Rect FilledShare()
    {
        var start = FillInverted ? 1 - FillAmount : 0;
        return (Mode, FillDirection) switch
        {
            (GraphicMode.Filled, FillDirection.Horizontal) => new Rect(start, 0, FillAmount, 1),
            (GraphicMode.Filled, FillDirection.Vertical) => new Rect(0, start, 1, FillAmount),
            _ => Rects.Unit,
        };
    }

    private void DrawSector(in Brush brush, Rect uv, Rect rect)
    {
        var octants = FillAmount * OctantsPerTurn;
        var center = brush.Corner(rect, uv, new Vector2(0.5f));
        for (var i = 0; i < octants; i++)
            brush.List.AddTriangle(
                brush.Texture,
                center,
                brush.Corner(rect, uv, Rim(i)),
                brush.Corner(rect, uv, Rim(Math.Min(i + 1, octants)))
            );
    }

    /// <summary>Where the hand of a clock meets the edge of the unit square.</summary>
    private Vector2 Rim(float octant)
    {
        var (sin, cos) = MathF.SinCos(octant * MathF.Tau / OctantsPerTurn * (FillInverted ? -1 : 1));
        return new Vector2(0.5f) + new Vector2(sin, cos) / (2 * Math.Max(Math.Abs(sin), Math.Abs(cos)));
    }

    /// <summary>Paints textured rectangles, cropped to a window.</summary>
    private readonly record struct Brush(DrawList List, Texture Texture, Rgba Color, Matrix3x2 ToScreen, Rect Window)
    {
        public void Paint(Rect rect, Rect uv)
        {
            var shown = rect.Intersect(Window);
            if (!shown.IsEmpty)
                List.AddRect(
                    Texture,
                    shown,
                    uv.Part(Rects.Of((shown.Min - rect.Min) / rect.Size, shown.Size / rect.Size)),
                    Color,
                    Color,
                    ToScreen
                );
        }

        public void Fill(Rect rect, Rgba fill)
        {
            Rgba color = fill.ToColor() * Color.ToColor();
            if (color.A > 0 && rect.Intersect(Window) is { IsEmpty: false } shown)
                List.AddRect(null, shown, Rects.Unit, color, color, ToScreen);
        }

        public FlatVertex Corner(Rect rect, Rect uv, Vector2 share) =>
            new(Vector2.Transform(rect.At(share), ToScreen), uv.At(share), Color);
    }
}
