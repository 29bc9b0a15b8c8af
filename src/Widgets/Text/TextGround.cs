namespace Fernreach.Widgets.Text;

/// <summary>What a label lies on, when that is known. Its letters then need no outline, only a shade that stands out.</summary>
public enum TextGround
{
    Unknown,
    Light,
    Dark,
}

/// <summary>Finds the shade of a colour that can be read on a ground.</summary>
public static class TextGrounds
{
    private const float LeastChroma = 0.18f;
    private const float PaleOnLight = 0.24f;
    private const float PaleOnDark = 0.55f;
    private const float BrightestOnLight = 0.62f;
    private const float LightestOnLight = 0.38f;
    private const float MiddleGrey = 0.5f;

    private static readonly Color Ink = Color.FromRgb(0x24303F);

    /// <summary>Keeps the hue of the letters or, when they have none, that of their outline.</summary>
    public static Color Shade(this TextGround ground, Color letters, Color outline)
    {
        if (ground == TextGround.Unknown)
            return letters;
        var isDark = ground == TextGround.Dark;
        if ((HueOf(letters) ?? HueOf(outline)) is not { } hue)
            return Lightness(letters) > MiddleGrey == isDark
                ? letters
                : (isDark ? Color.White : Ink).WithAlpha(letters.A);
        var shade = Color.Lerp(hue, Color.White, isDark ? PaleOnDark : PaleOnLight);
        if (!isDark)
            shade *= Math.Min(BrightestOnLight, LightestOnLight / Lightness(shade));
        return shade.WithAlpha(letters.A);
    }

    /// <summary>How light a colour looks, from 0 to 1.</summary>
    public static float Lightness(Color color) => 0.3f * color.R + 0.59f * color.G + 0.11f * color.B;

    /// <summary>The colour at its purest; null for a grey.</summary>
    private static Color? HueOf(Color color)
    {
        var least = Math.Min(color.R, Math.Min(color.G, color.B));
        var chroma = Math.Max(color.R, Math.Max(color.G, color.B)) - least;
        return chroma < LeastChroma
            ? null
            : new Color((color.R - least) / chroma, (color.G - least) / chroma, (color.B - least) / chroma);
    }
}
