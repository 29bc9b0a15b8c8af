namespace Fernreach.Widgets.Markup.Layout;

/// <summary>What one element asks of the layout and the rectangle it gets. Here y grows downwards.</summary>
public sealed class LayoutBox
{
    public const int X = 0;
    public const int Y = 1;
    private const float DefaultGap = 8;

    public LayoutBox(MarkupNode node, Flow flow)
    {
        Source = node.Source;
        Flow = node.Take("layout")?.Choice<Flow>() ?? flow;
        if (node.Take("size") is { } size)
        {
            if (size.Words.Length is not (1 or 2))
                throw size.Error("'size' is a width and a height");
            Wanted = [Extent.Read(size.With(size.Words[0])), Extent.Read(size.With(size.Words[^1]))];
        }
        if (node.Take("width") is { } width)
            Wanted[X] = Extent.Read(width);
        if (node.Take("height") is { } height)
            Wanted[Y] = Extent.Read(height);
        Minimum = new(node.Take("min-width")?.Number ?? 0, node.Take("min-height")?.Number ?? 0);
        Align = [node.Take("align")?.Choice<Placing>(), node.Take("valign")?.Choice<Placing>()];
        Dock = node.Take("dock")?.Choice<Dock>();
        Offset = new(node.Take("x")?.Number ?? 0, -node.Take("y")?.Number ?? 0);
        Margin = Insets.Read(node.Take("margin"));
        Padding = Insets.Read(node.Take("pad"));
        Gap = node.Take("gap")?.Pair ?? new Vector2(Flow == Flow.Stack ? 0 : DefaultGap);
        if (Flow == Flow.Grid)
        {
            var columns = node.Take("columns");
            IsOneLine = columns?.Text == "all";
            Columns = IsOneLine ? 0 : (int)(columns?.Number ?? 0);
            Cell = node.Take("cell")?.Pair ?? default;
        }
    }

    public SourceLine Source { get; }
    public Flow Flow { get; }
    public Extent[] Wanted { get; } = new Extent[2];
    public Vector2 Minimum { get; }
    public Placing?[] Align { get; }
    public Dock? Dock { get; }
    public Vector2 Offset { get; }
    public Insets Margin { get; }
    public Insets Padding { get; }
    public Vector2 Gap { get; }
    public List<LayoutBox> Children { get; } = [];

    /// <summary>A grid's cells per line; the layout fills it in when the template leaves it open.</summary>
    public int Columns { get; set; }

    /// <summary>The grid never wraps.</summary>
    public bool IsOneLine { get; }

    /// <summary>The size of a grid's cell without the gap; the layout fills in an axis that is zero.</summary>
    public Vector2 Cell { get; set; }

    /// <summary>Per axis: whether the box takes the room on offer across its parent's flow when it names no size.</summary>
    public bool[] Stretches { get; } = new bool[2];

    /// <summary>The axis along which the content may be larger than the box.</summary>
    public int? ScrollAxis { get; set; }

    /// <summary>The size of the element's own text or picture along an axis. Widths are settled before heights are asked.</summary>
    public Func<int, float>? MeasureContent { get; set; }

    public Vector2 Position;
    public Vector2 Size;

    /// <summary>The centre of a grid's first cell.</summary>
    public Vector2 FirstCell;

    /// <summary>The children that take part in the flow; the others are docked.</summary>
    public IEnumerable<LayoutBox> Flowing => Children.Where(child => child.Dock == null);

    public bool FlowsAlong(int axis) => Flow == (axis == X ? Flow.Row : Flow.Column);

    /// <summary>The share of spare room that the box asks for. A box with no size asks on behalf of its children.</summary>
    public float Share(int axis) =>
        Wanted[axis].Kind switch
        {
            ExtentKind.Share => Wanted[axis].Value,
            ExtentKind.Unset when Flow != Flow.Grid && Flowing.Any(child => child.Share(axis) > 0) => 1,
            _ => 0,
        };

    public bool Overlaps(LayoutBox other) =>
        Vector2.LessThanAll(Position, other.Position + other.Size)
        && Vector2.LessThanAll(other.Position, Position + Size);
}
