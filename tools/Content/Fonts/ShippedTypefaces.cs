using SkiaSharp;
using Svg.Skia.TypefaceProviders;

namespace Fernreach.Content.Fonts;

/// <summary>Lets lettering in drawings use the game's own typeface, whatever is installed on this machine.</summary>
internal sealed class ShippedTypefaces : ITypefaceProvider
{
    private static readonly Lazy<SKTypeface[]> Weights = new(() =>
        [.. Font.ShippedWeights.Select(weight => SKTypeface.FromData(SKData.CreateCopy(Typeface.Read(weight))))]
    );

    public SKTypeface? FromFamilyName(
        string fontFamily,
        SKFontStyleWeight fontWeight,
        SKFontStyleWidth fontWidth,
        SKFontStyleSlant fontStyle
    ) => Weights.Value.MinBy(typeface => Math.Abs(typeface.FontWeight - (int)fontWeight));
}
