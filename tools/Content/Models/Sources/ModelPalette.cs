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

    /// <param name="text">A name or six hexadecimal digits, with its shading signs.</param>
    /// <param name="user">The line to blame.</param>
    /// <param name="passed">The colours given to the part being drawn, which come before the model's own.</param>
    public Vector3 Get(string text, ModelLine user, IReadOnlyDictionary<string, Vector3>? passed = null)
    {
        var name = text.TrimEnd('+', '-');
        if (passed is null || !passed.TryGetValue(name, out var colour))
            colour = Resolve(name, user);
        foreach (var step in text[name.Length..])
            colour = Vector3.Lerp(colour, step == '+' ? Highlight : Shade, ShadeStep);
        return colour;
    }

    private Vector3 Resolve(string name, ModelLine user)
    {
        // One colour may stand for another; counting the steps ends a circle.
        var hex = name;
        for (var step = 0; step < _colours.Count && _colours.TryGetValue(hex, out var meaning); step++)
            hex = meaning;
        if (hex.Length != 6 || !int.TryParse(hex, NumberStyles.HexNumber, CultureInfo.InvariantCulture, out var rgb))
            throw user.Error($"'{name}' is not a colour");
        return new Vector3(rgb >> 16, (rgb >> 8) & 0xFF, rgb & 0xFF) / 255;
    }
}
