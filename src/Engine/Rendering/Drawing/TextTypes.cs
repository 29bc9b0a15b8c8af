namespace Fernreach.Engine.Rendering.Drawing;

/// <summary>A laid-out character: its code point, the start of its baseline in the text's own units (y up), and its colour.</summary>
public readonly record struct PlacedGlyph(int CodePoint, Vector2 Origin, Color Color);

/// <summary>How a run of glyphs is drawn. Lengths are in the text's own units.</summary>
/// <param name="Weight">400 is regular, 700 bold.</param>
public readonly record struct GlyphStyle(float Size, int Weight = 400)
{
    /// <summary>Multiplies the opacity of glyphs, outline and shadow.</summary>
    public float Alpha { get; init; } = 1;
    public float OutlineWidth { get; init; }
    public Color OutlineColor { get; init; }
    public Vector2 ShadowOffset { get; init; }
    public Color ShadowColor { get; init; }

    /// <summary>Multiplies each glyph's colour at the top of its line.</summary>
    public Color GradientTop { get; init; } = Color.White;

    /// <summary>Multiplies each glyph's colour at the baseline.</summary>
    public Color GradientBottom { get; init; } = Color.White;
}

/// <summary>One rasterised form of a character. Lengths are in pixels.</summary>
/// <param name="Shift">How far right of a whole pixel the pen stands, from 0 to under 1.</param>
/// <param name="Grow">How far the shape is widened all round, for outlines.</param>
public readonly record struct GlyphKey(int CodePoint, int Weight, float Size, float Shift, float Grow);

/// <summary>Where a white glyph lies in an atlas, and its box in pixels from the pen. Blanks have no texture.</summary>
public readonly record struct GlyphImage(Texture? Texture, Rect Uv, Rect Box);

/// <summary>Rasterises glyphs on demand.</summary>
public interface IGlyphSource
{
    GlyphImage Find(GlyphKey key);
}
