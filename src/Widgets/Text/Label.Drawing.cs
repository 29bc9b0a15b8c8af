using System.Runtime.InteropServices;

namespace Fernreach.Widgets.Text;

public sealed partial class Label
{
    private const float UnderlineDrop = 0.16f;
    private const float UnderlineThickness = 0.07f;

    private const float PlateMargin = 4;
    private const int PlateCorner = 4;

    private static readonly List<PlacedGlyph> Run = [];

    public TextEffect Effect { get; set; }
    public Color EffectColor { get; set; } = Color.Black;

    /// <summary>The width of the outline, or how far the shadow falls to the right and down.</summary>
    public float EffectDistance { get; set; } = 1.5f;

    /// <summary>Multiplies the letters' colour by a fade from <see cref="GradientTop"/> to <see cref="GradientBottom"/>.</summary>
    public bool Gradient { get; set; }
    public Color GradientTop { get; set; } = Color.White;
    public Color GradientBottom { get; set; } = new(0.7f, 0.7f, 0.7f, 1);

    /// <summary>The colour of a plate that fits the text, for small figures over a picture or a bar. Clear for none.</summary>
    public Color Plate { get; set; }

    /// <summary>On a known ground the letters are flat: no effect and no gradient, whatever is set.</summary>
    public TextGround Ground { get; set; }

    /// <summary>Setting a style sets weight, outline and gradient.</summary>
    public TextStyle? Style
    {
        get;
        set
        {
            if ((field = value) is null)
                return;
            (Bold, Effect, EffectColor, EffectDistance) = (true, TextEffect.Outline, field.Outline, field.OutlineWidth);
            (Gradient, GradientTop, GradientBottom) = (true, field.Top, field.Bottom);
        }
    }

    /// <summary>How many characters are drawn; the others keep their places.</summary>
    public int VisibleCharacters { get; set; } = int.MaxValue;

    /// <summary>
    /// Letters that a shrunken parent would make smaller than this, in design units, are drawn as large. Only for short
    /// figures: they grow beyond the label's room.
    /// </summary>
    public float LeastSize { get; set; }

    /// <summary>The rectangle that the text takes within <see cref="Widget.LocalRect"/>.</summary>
    public Rect PrintedRect => Rects.Of(LocalRect.Min + (Size - PrintedSize) * Alignment, PrintedSize);

    private TextGround Surface =>
        IsOff ? TextGround.Light
        : Plate.A > 0 ? TextGround.Dark
        : Ground;

    private Vector2 Alignment =>
        new(
            Align switch
            {
                TextAlign.Left => 0,
                TextAlign.Center => 0.5f,
                TextAlign.Right => 1,
                _ => Pivot.Fraction().X,
            },
            VerticalAlign switch
            {
                VerticalAlign.Bottom => 0,
                VerticalAlign.Middle => 0.5f,
                VerticalAlign.Top => 1,
                _ => Pivot.Fraction().Y,
            }
        );

    /// <summary>The left end of a line, at half its height.</summary>
    internal Vector2 LineStart(int line)
    {
        var (layout, printed) = (Layout, PrintedRect);
        var drop = line * layout.Format.LineHeight + (layout.Format.LineHeight - LineSpacing) / 2;
        return new Vector2(printed.X + (printed.Width - layout.Lines[line].Width) * Alignment.X, printed.Max.Y - drop);
    }

    /// <summary>How many pixels a unit of the label takes at its real place, once its letters are large enough.</summary>
    internal float DrawnScale(in Matrix3x2 toScreen) =>
        Math.Max(
            new Vector2(toScreen.M21, toScreen.M22).Length(),
            LeastSize * WindowRoot.PixelsPerUnit / Layout.Format.Size
        );

    protected internal override void Draw(DrawList list, in Matrix3x2 toScreen, float alpha)
    {
        var (printed, pixels) = (PrintedRect, new Vector2(toScreen.M21, toScreen.M22).Length());
        if (LeastSize == 0 || pixels == 0)
            DrawText(list, toScreen, alpha);
        else
            DrawText(
                list,
                Matrix3x2.CreateScale(DrawnScale(toScreen) / pixels, printed.Min + printed.Size * Alignment) * toScreen,
                alpha
            );
    }

    private void DrawText(DrawList list, in Matrix3x2 toScreen, float alpha)
    {
        if (TextInput.Current is { } input && input.Label == this)
            input.DrawCaret(list, toScreen, alpha);
        if (Plate.A > 0 && PrintedSize.X > 0)
            DrawPlate(list, toScreen, alpha);
        DrawRunes(list, toScreen, alpha, bold: true);
        if (!Bold)
            DrawRunes(list, toScreen, alpha, bold: false);
    }

    // Strips that narrow towards the top and the bottom round the corners.
    private void DrawPlate(DrawList list, in Matrix3x2 toScreen, float alpha)
    {
        Rgba color = Plate with { A = Plate.A * alpha };
        var size = PrintedSize + new Vector2(2 * PlateMargin, Layout.Format.Size + 2 - Layout.Format.LineHeight);
        var body = Rect.FromCenter(PrintedRect.Center, size - new Vector2(0, 2 * PlateCorner));
        list.AddRect(null, body, Rects.Unit, color, color, toScreen);
        for (var row = 0; row < PlateCorner; row++)
        {
            var inset = PlateCorner - MathF.Sqrt(PlateCorner * PlateCorner - (row + 0.5f) * (row + 0.5f));
            foreach (var y in (ReadOnlySpan<float>)[body.Max.Y + row, body.Y - row - 1])
                list.AddRect(
                    null,
                    new Rect(body.X + inset, y, body.Width - 2 * inset, 1),
                    Rects.Unit,
                    color,
                    color,
                    toScreen
                );
        }
    }

    private void DrawRunes(DrawList list, in Matrix3x2 toScreen, float alpha, bool bold)
    {
        var layout = Layout;
        var size = layout.Format.Size;
        Run.Clear();
        for (var index = 0; index < layout.Lines.Count; index++)
        {
            var line = layout.Lines[index];
            var start = LineStart(index) - new Vector2(0, size * Font.BaselineDrop);
            for (var i = line.Start; i < Math.Min(line.Start + line.Count, VisibleCharacters); i++)
            {
                var (style, x, advance) = layout.Runes[i];
                if ((Bold || style.Bold) != bold)
                    continue;
                var color = style.Rgba is { } rgba ? Color.FromRgba(rgba) : Color with { A = 1 };
                color = IsOff
                    ? Button.OffInk
                    : Surface.Shade(color, Effect == TextEffect.Outline ? EffectColor : default);
                Run.Add(new PlacedGlyph(style.Rune.Value, start + new Vector2(x, 0), color));
                if (!style.Underline)
                    continue;
                Rgba ink = color with { A = color.A * alpha };
                // Thinner than a pixel, the line could fall between two rows.
                var thickness = Math.Max(
                    size * UnderlineThickness,
                    1 / new Vector2(toScreen.M21, toScreen.M22).Length()
                );
                list.AddRect(
                    null,
                    new Rect(start.X + x, start.Y - size * UnderlineDrop, advance, thickness),
                    Rects.Unit,
                    ink,
                    ink,
                    toScreen
                );
            }
        }
        var look = StyleOf(size, bold, alpha);
        if (look.OutlineWidth > 0 && IsDark(EffectColor) && Run.Exists(IsDark))
        {
            // Dark letters would melt into a dark outline, so theirs is white.
            list.AddText(
                CollectionsMarshal.AsSpan(Run.FindAll(IsDark)),
                look with
                {
                    OutlineColor = Color.White,
                },
                toScreen
            );
            Run.RemoveAll(IsDark);
        }
        if (Run.Count > 0)
            list.AddText(CollectionsMarshal.AsSpan(Run), look, toScreen);
    }

    private static bool IsDark(PlacedGlyph glyph) => IsDark(glyph.Color);

    private static bool IsDark(Color color) => TextGrounds.Lightness(color) < 1 / 3f;

    private GlyphStyle StyleOf(float size, bool bold, float alpha)
    {
        var flat = new GlyphStyle(size, Font.Of(bold).Weight) { Alpha = alpha };
        return Surface != TextGround.Unknown
            ? flat
            : flat with
            {
                OutlineWidth = Effect == TextEffect.Outline ? EffectDistance : 0,
                OutlineColor = EffectColor,
                ShadowOffset = new Vector2(EffectDistance, -EffectDistance),
                ShadowColor = Effect == TextEffect.Shadow ? EffectColor : default,
                GradientTop = Gradient ? GradientTop : Color.White,
                GradientBottom = Gradient ? GradientBottom : Color.White,
            };
    }
}
