using SkiaSharp;

namespace Fernreach.Dev.Gallery;

/// <summary>Measures in a finished picture how well its texts stand out, whatever drew the letters and the ground.</summary>
public static class Legibility
{
    // Three to one, less what the softened edges of thin letters take.
    private const double LeastContrast = 2.95;

    // What stands out by less is not to be seen at all: a picture without a hit box covers it.
    private const double CoveredContrast = 1.2;

    // Thin letters are mostly softened edges. What so many of the pixels reach is the colour of their strokes.
    private const double StrokeShare = 0.02;

    // Shades this close are one ground: a gradient, or the softened edge of a letter.
    private const int ShadeBits = 4;

    public static bool IsIllegible(string problem) => problem.StartsWith("pale") || problem.StartsWith("small");

    public static IEnumerable<string> PaleTexts(
        SKBitmap picture,
        IEnumerable<(string Text, float X, float Y, float Width, float Height)> texts
    ) =>
        from text in texts
        let area = new SKRectI(
            (int)text.X,
            (int)(picture.Height - text.Y - text.Height),
            (int)(text.X + text.Width),
            (int)(picture.Height - text.Y)
        )
        let contrast = ContrastIn(picture, SKRectI.Intersect(area, picture.Info.Rect))
        where contrast is > CoveredContrast and < LeastContrast
        select FormattableString.Invariant($"pale ({contrast:0.0}:1): {text.Text}");

    /// <summary>Between the most common colour of an area and the strokes on it.</summary>
    private static double ContrastIn(SKBitmap picture, SKRectI area)
    {
        var pixels = new List<SKColor>();
        for (int y = area.Top; y < area.Bottom; y++)
        for (int x = area.Left; x < area.Right; x++)
            pixels.Add(picture.GetPixel(x, y));
        if (pixels.Count == 0)
            return LeastContrast;
        double ground = pixels
            .GroupBy(color => (color.Red >> ShadeBits, color.Green >> ShadeBits, color.Blue >> ShadeBits))
            .MaxBy(shades => shades.Count())!
            .Average(Luminance);
        return pixels
            .Select(color => Contrast(Luminance(color), ground))
            .OrderDescending()
            .ElementAt((int)(pixels.Count * StrokeShare));
    }

    private static double Contrast(double one, double other) =>
        (Math.Max(one, other) + 0.05) / (Math.Min(one, other) + 0.05);

    private static double Luminance(SKColor color) =>
        0.2126 * Linear(color.Red) + 0.7152 * Linear(color.Green) + 0.0722 * Linear(color.Blue);

    private static double Linear(byte value) =>
        value / 255.0 is var share && share <= 0.04045 ? share / 12.92 : Math.Pow((share + 0.055) / 1.055, 2.4);
}
