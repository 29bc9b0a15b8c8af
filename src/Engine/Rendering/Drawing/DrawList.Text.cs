/*
 * Turns laid-out glyphs into textured quads that go through AddRect like other flat drawing.
 * AddText measures the text on the screen and runs AddGlyphs up to three times, back to front:
 * shadow, outline, then face. Each run looks up glyph images at a stepped size and sets them on
 * whole pixels where it can, else scales them.
 */
namespace Fernreach.Engine.Rendering.Drawing;

public sealed partial class DrawList
{
    private const float PenStepsPerPixel = 3;
    private const float LargestGlyph = 256;
    private const float CapHeight = 0.75f;

    /// <summary>Adds laid-out text, rasterised at the size it has on the screen.</summary>
    /// <param name="toScreen">From the text's own units to screen pixels.</param>
    public void AddText(ReadOnlySpan<PlacedGlyph> run, in GlyphStyle style, in Matrix3x2 toScreen)
    {
        float pixelSize = style.Size * new Vector2(toScreen.M21, toScreen.M22).Length();
        if (glyphs is null || pixelSize < 1)
            return;

        // The offset is applied before toScreen, so it is in the text's units and scales and turns
        // with it. The shadow is as wide as the outlined glyph.
        if (style.ShadowColor.A > 0)
            AddGlyphs(
                run,
                style,
                Matrix3x2.CreateTranslation(style.ShadowOffset) * toScreen,
                pixelSize,
                style.OutlineWidth,
                style.ShadowColor
            );
        if (style.OutlineWidth > 0)
            AddGlyphs(run, style, toScreen, pixelSize, style.OutlineWidth, style.OutlineColor);
        AddGlyphs(run, style, toScreen, pixelSize, 0, null);
    }

    // Sizes come in steps, so that text which grows or shrinks does not rasterise its glyphs anew on every frame.
    private static float RasterSize(float pixelSize)
    {
        // For example, 13.3 becomes 13.5, 70 becomes 72, and 300 is held at 256.
        float step =
            pixelSize < 24 ? 0.5f
            : pixelSize < 64 ? 1
            : 8;
        return Math.Min(MathF.Round(pixelSize / step) * step, LargestGlyph);
    }

    private void AddGlyphs(
        ReadOnlySpan<PlacedGlyph> run,
        in GlyphStyle style,
        in Matrix3x2 toScreen,
        float pixelSize,
        float grow,
        Color? plain
    )
    {
        float size = RasterSize(pixelSize),
            unitsPerPixel = style.Size / size;
        float growPixels = MathF.Round(grow / unitsPerPixel * 4) / 4;
        bool isUpright =
            Math.Abs(toScreen.M12) + Math.Abs(toScreen.M21) + Math.Abs(toScreen.M11 - toScreen.M22)
            < 0.01f * toScreen.M22;
        // An upright image within half a pixel of the wanted size is drawn unscaled; otherwise, as
        // for 68 pixels rasterised at 72, the matrix makes up the difference.
        bool fitsPixels = isUpright && Math.Abs(size - pixelSize) <= 0.5f;
        var placement = fitsPixels ? Matrix3x2.Identity : Matrix3x2.CreateScale(unitsPerPixel) * toScreen;

        foreach (ref readonly var glyph in run)
        {
            var pen = Vector2.Transform(glyph.Origin, toScreen);
            float shift = 0;
            if (fitsPixels)
            {
                // A pen at 10.4 gives 31 steps: whole pixel 10 and a shift of 1/3. Only three
                // shifts can occur, which limits the images needed per glyph.
                float steps = MathF.Round(pen.X * PenStepsPerPixel);
                pen = new(MathF.Floor(steps / PenStepsPerPixel), MathF.Round(pen.Y));
                shift = (steps - pen.X * PenStepsPerPixel) / PenStepsPerPixel;
            }

            var image = glyphs!.Find(new(glyph.CodePoint, style.Weight, size, shift, growPixels));
            if (image.Texture is null)
                continue;

            Color bottom,
                top;
            if (plain is { } color)
                bottom = top = color with { A = color.A * glyph.Color.A };
            else
            {
                // Colours are taken at the image's own bottom and top, measured from the pen, so
                // tall and short glyphs share one gradient.
                bottom = glyph.Color * Gradient(style, image.Box.Y / size);
                top = glyph.Color * Gradient(style, (image.Box.Y + image.Box.Height) / size);
            }
            // Replaces the translation from toScreen, which the pen already includes.
            placement.Translation = pen;
            AddRect(
                image.Texture,
                image.Box,
                image.Uv,
                bottom with
                {
                    A = bottom.A * style.Alpha,
                },
                top with
                {
                    A = top.A * style.Alpha,
                },
                placement
            );
        }
    }

    private static Color Gradient(in GlyphStyle style, float heightInEms) =>
        Color.Lerp(style.GradientBottom, style.GradientTop, Math.Clamp(heightInEms / CapHeight, 0, 1));
}
