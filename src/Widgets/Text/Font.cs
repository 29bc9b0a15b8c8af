using System.Globalization;
using System.Text;
using SkiaSharp;

namespace Fernreach.Widgets.Text;

/// <summary>A weight of the game's typeface, Inter, which ships with it. What it lacks comes from the system's fonts, per character.</summary>
public sealed class Font
{
    /// <summary>How far the baseline lies under the middle of a line, per unit of size. It centres capitals.</summary>
    public const float BaselineDrop = 0.365f;

    private const string Family = "Inter";
    private const float MeasuringSize = 256;

    private readonly SKFontStyle _style;
    private readonly SKFont _main;
    private readonly Dictionary<string, SKFont> _fallbacks = [];
    private readonly Dictionary<Rune, (SKFont Font, float Advance, bool IsKnown)> _glyphs = [];

    private Font(SKFontStyle style)
    {
        _style = style;
        var shipped = BuiltInAssets.Load<byte[]>(AssetOf(style.Weight == SKFontStyle.Bold.Weight ? "Bold" : "Regular"));
        _main = Open(
            (shipped is null ? null : SKTypeface.FromData(SKData.CreateCopy(shipped)))
                ?? SKFontManager.Default.MatchFamily("sans-serif", style)
                ?? SKTypeface.Default
        );
    }

    public static IReadOnlyList<string> ShippedWeights { get; } = ["Regular", "Bold"];

    public static Font Regular { get; } = new(SKFontStyle.Normal);
    public static Font Bold { get; } = new(SKFontStyle.Bold);

    public int Weight => _style.Weight;

    public static Font OfWeight(int weight) => Of(weight > SKFontStyle.Normal.Weight);

    public static Font Of(bool bold) => bold ? Bold : Regular;

    /// <summary>The built-in asset that holds a weight such as "Bold".</summary>
    public static string AssetOf(string weight) => $"Fonts/{Family}-{weight}";

    /// <summary>Stands for whatever no font can draw.</summary>
    public static Rune Unknown { get; } = new('□');

    /// <summary>Characters that only tell how others are drawn.</summary>
    public static bool IsInvisible(Rune rune) =>
        rune.Value is >= 0xFE00 and <= 0xFE0F || Rune.GetUnicodeCategory(rune) == UnicodeCategory.Format;

    /// <summary>Whether any font can draw a character. Those with coloured pictures alone cannot.</summary>
    public bool Knows(Rune rune) => Find(rune).IsKnown;

    /// <summary>The width of a character per unit of size.</summary>
    public float Advance(Rune rune) => Find(rune).Advance;

    /// <summary>The typeface that a character is measured with, and must be drawn with.</summary>
    public SKTypeface TypefaceOf(Rune rune) => Find(rune).Font.Typeface;

    private static bool HasOutline(SKFont font, ushort glyph)
    {
        using var path = glyph == 0 ? null : font.GetGlyphPath(glyph);
        return path is { IsEmpty: false };
    }

    private static SKFont Open(SKTypeface typeface) =>
        new(typeface, MeasuringSize)
        {
            Hinting = SKFontHinting.None,
            LinearMetrics = true,
            Subpixel = true,
        };

    private (SKFont Font, float Advance, bool IsKnown) Find(Rune rune)
    {
        if (_glyphs.TryGetValue(rune, out var known))
            return known;
        if (IsInvisible(rune))
            return _glyphs[rune] = (_main, 0, true);
        // A wide space is missing from many fonts, and their stand-in for a missing character is a box.
        if (Rune.IsWhiteSpace(rune) && !_main.ContainsGlyph(rune.Value))
            return _glyphs[rune] = (_main, 1, true);
        var font = _main;
        if (
            !_main.ContainsGlyph(rune.Value)
            && SKFontManager.Default.MatchCharacter(Family, _style, null, rune.Value) is { } other
        )
        {
            if (!_fallbacks.TryGetValue(other.FamilyName, out font))
                _fallbacks[other.FamilyName] = font = Open(other);
        }
        var glyph = font.GetGlyph(rune.Value);
        return _glyphs[rune] = (
            font,
            font.GetGlyphWidths([glyph])[0] / MeasuringSize,
            font == _main && glyph != 0 || HasOutline(font, glyph)
        );
    }
}
