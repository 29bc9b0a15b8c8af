/*
 * Holds a colour as four floats and converts it from and to bytes and hex text. Parse relies on
 * TryParse, which reads the digits as one number and has FromRgb or FromRgba split it. Arithmetic
 * doesn't limit the channels, so sums may pass 1; they are clamped only on the way to bytes, in
 * ToByte.
 */
using System.Globalization;

namespace Fernreach.Engine.Geometry;

/// <summary>A colour with straight alpha; channels run from 0 to 1.</summary>
public record struct Color(float R, float G, float B, float A = 1f)
{
    public static Color White => new(1f, 1f, 1f);
    public static Color Black => new(0f, 0f, 0f);
    /// <summary>
    /// All channels are 0, alpha too, because default bypasses the constructor and its alpha of 1.
    /// </summary>
    public static Color Clear => default;
    public static Color Grey => new(0.5f, 0.5f, 0.5f);
    public static Color Red => new(1f, 0f, 0f);
    public static Color Green => new(0f, 1f, 0f);
    public static Color Blue => new(0f, 0f, 1f);
    public static Color Yellow => new(1f, 1f, 0f);

    public static Color FromBytes(int r, int g, int b, int a = 255) => new(r / 255f, g / 255f, b / 255f, a / 255f);

    /// <summary>An opaque colour from 0xRRGGBB.</summary>
    public static Color FromRgb(uint rgb) => FromRgba(rgb << 8 | 0xFF);

    /// <summary>
    /// Each cast keeps the lowest eight bits, so 0x336699FF splits into 0x33, 0x66, 0x99 and 0xFF.
    /// </summary>
    public static Color FromRgba(uint rgba) =>
        FromBytes((byte)(rgba >> 24), (byte)(rgba >> 16), (byte)(rgba >> 8), (byte)rgba);

    /// <summary>Reads "rrggbb" or "rrggbbaa", with or without a leading '#'.</summary>
    public static bool TryParse(ReadOnlySpan<char> text, out Color color)
    {
        if (text.StartsWith('#'))
            text = text[1..];
        color = default;
        // The length is tested first because short forms such as "fff" are valid hex numbers too.
        // Eight digits just fit a uint.
        if (
            text.Length is not (6 or 8)
            || !uint.TryParse(text, NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out uint value)
        )
            return false;
        // The number alone can't tell the two forms apart, as leading zeros vanish in it; the
        // length can.
        color = text.Length == 6 ? FromRgb(value) : FromRgba(value);
        return true;
    }

    /// <summary>
    /// For text that has to be valid: it throws where TryParse returns false.
    /// </summary>
    public static Color Parse(string text) =>
        TryParse(text, out var color) ? color : throw new FormatException($"'{text}' is not a colour.");

    /// <summary>
    /// Blends each channel by itself, alpha included, with t held between 0 and 1 by Maths.Lerp.
    /// </summary>
    public static Color Lerp(Color from, Color to, float t) =>
        new(
            Maths.Lerp(from.R, to.R, t),
            Maths.Lerp(from.G, to.G, t),
            Maths.Lerp(from.B, to.B, t),
            Maths.Lerp(from.A, to.A, t)
        );

    public readonly Color WithAlpha(float alpha) => new(R, G, B, alpha);

    public readonly Vector4 ToVector4() => new(R, G, B, A);

    public readonly (byte R, byte G, byte B, byte A) ToBytes() => (ToByte(R), ToByte(G), ToByte(B), ToByte(A));

    /// <summary>"RRGGBB", as label markup wants it.</summary>
    public readonly string ToHex() => $"{ToByte(R):X2}{ToByte(G):X2}{ToByte(B):X2}";

    /// <summary>
    /// Tints one colour by another. Alphas multiply too, so a tint that should keep the opacity
    /// needs an alpha of 1.
    /// </summary>
    public static Color operator *(Color a, Color b) => new(a.R * b.R, a.G * b.G, a.B * b.B, a.A * b.A);

    /// <summary>
    /// Scales alpha along with the colour.
    /// </summary>
    public static Color operator *(Color a, float scale) => new(a.R * scale, a.G * scale, a.B * scale, a.A * scale);

    public static Color operator +(Color a, Color b) => new(a.R + b.R, a.G + b.G, a.B + b.B, a.A + b.A);

    /// <summary>
    /// Adding 0.5 rounds to the nearest step, as the cast cuts off: 0.5 becomes 128, not 127. The
    /// clamp comes first because a byte can't hold values beyond 0 to 255.
    /// </summary>
    private static byte ToByte(float channel) => (byte)(Maths.Clamp01(channel) * 255f + 0.5f);
}
