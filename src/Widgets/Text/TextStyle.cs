namespace Fernreach.Widgets.Text;

/// <summary>What a label does with a text that is too large for it.</summary>
public enum TextOverflow
{
    /// <summary>Wraps, then makes the letters smaller, and only then cuts.</summary>
    Shrink,

    /// <summary>Wraps, and ends in an ellipsis where the room does.</summary>
    Clamp,

    /// <summary>Takes the size of its text and breaks only at line feeds.</summary>
    Grow,

    /// <summary>Wraps and takes the height of its text.</summary>
    GrowHeight,
}

/// <summary>Where lines stand within the width of a label.</summary>
public enum TextAlign
{
    /// <summary>On the side of the pivot.</summary>
    Auto,
    Left,
    Center,
    Right,
}

/// <summary>Where the text stands within the height of a label.</summary>
public enum VerticalAlign
{
    /// <summary>On the side of the pivot.</summary>
    Auto,
    Top,
    Middle,
    Bottom,
}

/// <summary>What sets letters off from their background.</summary>
public enum TextEffect
{
    None,
    Shadow,
    Outline,
}

/// <summary>Display lettering, such as damage numbers: bold and outlined, shaded from one colour to another.</summary>
public sealed record TextStyle(Color Top, Color Bottom, Color Outline, float OutlineWidth = 2);
