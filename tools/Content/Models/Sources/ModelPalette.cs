using System.Globalization;

namespace Fernreach.Content.Models.Sources;

/// <summary>A model's named colours. A name may end in any number of <c>+</c> (lighter) or <c>-</c> (darker).</summary>
public sealed class ModelPalette
{
    private const float ShadeStep = 0.2f;
    private static readonly Vector3 Highlight = new(1, 0.98f, 0.9f);
    private static readonly Vector3 Shade = new(0.12f, 0.08f, 0.18f);

    private readonly Dictionary<string, string> _colours = new()
    {
        ["ink"] = "1c2433",
        ["white"] = "fffaf0",
        ["gold"] = "f4b740",
        ["blush"] = "f59a94",
    };

    /// <summary>Reads the <c>colors</c> lines and, for the flash variant, the <c>flash</c> lines over them.</summary>
    public ModelPalette(IReadOnlyList<ModelLine> lines, bool flash)
    {
        var plain = lines.Where(line => line.Verb == "colors");
        foreach (var line in plain.Concat(lines.Where(line => flash && line.Verb == "flash")))
        foreach (var (name, value) in line.Options)
            _colours[name] = value;
    }

    public Vector3 Get(string text, ModelLine user)
    {
        var name = text.TrimEnd('+', '-');
        var hex = _colours.GetValueOrDefault(name, name);
        hex = _colours.GetValueOrDefault(hex, hex); // One colour may stand for another.
        if (hex.Length != 6 || !int.TryParse(hex, NumberStyles.HexNumber, CultureInfo.InvariantCulture, out var rgb))
            throw user.Error($"'{name}' is not a colour");
        var colour = new Vector3(rgb >> 16, (rgb >> 8) & 0xFF, rgb & 0xFF) / 255;
        foreach (var step in text[name.Length..])
            colour = Vector3.Lerp(colour, step == '+' ? Highlight : Shade, ShadeStep);
        return colour;
    }
}
