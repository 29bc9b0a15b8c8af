/*
 * Renders figures to bitmaps with a ToonCanvas. Portrait and FullLength each choose a view, a
 * tolerance and an outline width, then share Paint, which draws the body and the eyes. Sheet
 * arranges pictures from a delegate supplied by the caller, such as one of those two, in a
 * captioned grid. The caller owns the bitmap it gets back.
 */
using SkiaSharp;

namespace Fernreach.Content.Models.Pictures;

/// <summary>Portraits, full-length pictures and contact sheets of figures.</summary>
public static class FigurePictures
{
    private const int CaptionHeight = 22;
    private static readonly Vector2 PortraitView = new(-24, 8);
    private static readonly Vector2 FullView = new(-36, 13);

    public static SKBitmap Portrait(Figure figure, int size) =>
        Paint(
            new(size, size, figure.Portrait.Centre, PortraitView, figure.Portrait.Radius),
            figure,
            figure.Fine,
            size / 90f
        );

    /// <summary>The whole figure, as large as fits.</summary>
    public static SKBitmap FullLength(Figure figure, int size, bool coarse = false)
    {
        var tolerance = coarse ? figure.FindCoarse() : figure.Fine;
        // The camera stands at the origin, so this matrix only rotates; that is why its transpose
        // serves as its inverse below.
        var view = Matrix4x4.CreateLookToLeftHanded(default, -Spatial.Direction(FullView), Vector3.UnitY);
        var seen = figure.Body(tolerance).Points.ConvertAll(point => Vector3.Transform(point.Position, view));
        var (min, max) = (seen.Aggregate(Vector3.Min), seen.Aggregate(Vector3.Max));
        var middle = Vector3.Transform((min + max) / 2, Matrix4x4.Transpose(view));
        // Half the larger side would touch the edges; 0.53 leaves a small margin, so a span of 2
        // gives a radius of 1.06.
        var radius = MathF.Max(max.X - min.X, max.Y - min.Y) * 0.53f;
        return Paint(new(size, size, middle, FullView, radius), figure, tolerance, MathF.Max(1, size / 190f));
    }

    /// <summary>Lays captioned pictures out in a grid.</summary>
    public static SKBitmap Sheet(IReadOnlyList<Figure> figures, int columns, int cell, Func<Figure, SKBitmap> draw)
    {
        // The delegate runs on several threads at once and must allow for that. AsOrdered keeps
        // each picture in step with its figure's caption.
        var pictures = figures.AsParallel().AsOrdered().Select(draw).ToList();
        // Rounds up, so 7 figures in 3 columns take 3 rows.
        var rows = (figures.Count + columns - 1) / columns;
        var sheet = new SKBitmap(columns * cell, rows * (cell + CaptionHeight));
        using var canvas = new SKCanvas(sheet);
        using var typeface = SKTypeface.FromFamilyName("Inter");
        using var font = new SKFont(typeface, 14);
        using var ink = new SKPaint { Color = new(0xFF24303F), IsAntialias = true };
        canvas.Clear(new(0xFFD8EDE0));
        foreach (var (i, picture) in pictures.Index())
        {
            var (x, y) = (i % columns * cell, i / columns * (cell + CaptionHeight));
            // The sheet disposes each picture once it is drawn, so the delegate must return a new
            // bitmap every time.
            using (picture)
            using (var image = SKImage.FromBitmap(picture))
                canvas.DrawImage(image, x, y, SKSamplingOptions.Default);
            canvas.DrawText(Caption(figures[i].Name), x + cell / 2f, y + cell + 13, SKTextAlign.Center, font, ink);
        }
        return sheet;
    }

    /// <summary>
    /// Drops the first two pieces of a prefixed name and keeps the rest whole: "rbg_hero_fox_red"
    /// becomes "fox_red".
    /// </summary>
    private static string Caption(string name) =>
        name.StartsWith("rb", StringComparison.OrdinalIgnoreCase) ? name.Split('_', 3)[^1] : name;

    private static SKBitmap Paint(ToonCanvas canvas, Figure figure, float tolerance, float outline)
    {
        canvas.Draw(figure.Body(tolerance), outline);
        // Eyes come after the body and get no outline.
        canvas.Draw(figure.Eyes(tolerance, Expression.Normal), 0);
        return canvas.ToBitmap();
    }
}
