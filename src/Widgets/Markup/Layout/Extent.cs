namespace Fernreach.Widgets.Markup.Layout;

/// <summary>How a box gets its width or height.</summary>
public enum ExtentKind
{
    /// <summary>Nothing was asked for: the content's size, or the room on offer where that suits the element.</summary>
    Unset,
    Content,
    Fixed,
    Share,
    Percent,
}

/// <summary>A width or height as written: "120", "*", "2*", "50%" or "auto".</summary>
public readonly record struct Extent(ExtentKind Kind, float Value)
{
    public static readonly Extent Fill = new(ExtentKind.Share, 1);

    public static Extent Read(MarkupValue value) =>
        value.Text switch
        {
            "auto" => new(ExtentKind.Content, 0),
            "*" => Fill,
            [.. var share, '*'] => new(ExtentKind.Share, value.With(share).Number),
            [.. var percent, '%'] => new(ExtentKind.Percent, value.With(percent).Number / 100),
            _ => new(ExtentKind.Fixed, value.Number),
        };
}

/// <summary>Room kept around or inside a box. <see cref="Start"/> is left and top.</summary>
public readonly record struct Insets(Vector2 Start, Vector2 End)
{
    public Vector2 Total => Start + End;

    /// <summary>Reads "all", "sides ends" or "left top right bottom".</summary>
    public static Insets Read(MarkupValue? value) =>
        value?.Numbers switch
        {
            null => default,
            [var left, var top, var right, var bottom] => new(new(left, top), new(right, bottom)),
            _ => new(value.Value.Pair, value.Value.Pair),
        };
}

/// <summary>How a box places its children.</summary>
public enum Flow
{
    Stack,
    Row,
    Column,
    Grid,
}

/// <summary>Where children go in the room that is left along one axis.</summary>
public enum Placing
{
    Start,
    Center,
    End,
    Spread,
    Left = Start,
    Top = Start,
    Right = End,
    Bottom = End,
}

/// <summary>The side or corner of its parent that a box sticks to.</summary>
public enum Dock
{
    TopLeft,
    Top,
    TopRight,
    Left,
    Center,
    Right,
    BottomLeft,
    Bottom,
    BottomRight,
    Fill,
}
