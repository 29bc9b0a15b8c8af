using System.Xml;
using System.Xml.Linq;

namespace Fernreach.Content.Art;

/// <summary>An SVG file: a sprite for each <c>symbol</c> in it, or one sprite named after the file when it has none.</summary>
public sealed class SvgSheet
{
    private static readonly string[] OwnAttributes =
    [
        "id",
        "each",
        "as",
        "viewBox",
        "size",
        "slice",
        "bleed",
        "scale",
        "atlas",
        "width",
        "height",
    ];

    public SvgSheet(SourceFile file, MarkupKit theme)
    {
        File = file;
        var root = Parse(theme.FillValues(file.ReadText()));
        // When two elements share an id, the later one wins. Symbols stay out because they are
        // found through Sprites, under their filled-in names.
        foreach (
            var element in root.Descendants().Where(element => element.Attribute("id") != null && !IsSymbol(element))
        )
            Definitions[(string)element.Attribute("id")!] = element;
        var symbols = root.Descendants().Where(IsSymbol).ToList();
        if (symbols.Count == 0)
            Sprites.Add(Read(root, file.Name, text => text));
        foreach (var symbol in symbols)
        {
            var rows = Setting(symbol, "each") is { } each
                ? Placeholders.Rows(each, Setting(symbol, "as")?.Words ?? ["item"])
                :
                [
                    [],
                ];
            foreach (var row in rows)
            {
                string Fill(string text) => Placeholders.Fill(text, row.GetValueOrDefault);
                Sprites.Add(
                    Read(
                        symbol,
                        Fill((string?)symbol.Attribute("id") ?? throw LineOf(symbol).Error("a symbol needs an id")),
                        Fill
                    )
                );
            }
        }
    }

    public SourceFile File { get; }

    public List<SvgSprite> Sprites { get; } = [];

    /// <summary>The gradients, filters and shapes that the sheet's sprites may refer to, by id.</summary>
    public Dictionary<string, XElement> Definitions { get; } = [];

    private static bool IsSymbol(XElement element) => element.Name.LocalName == "symbol";

    private XElement Parse(string text)
    {
        try
        {
            var root = XElement.Parse(text, LoadOptions.SetLineInfo);
            foreach (var element in root.DescendantsAndSelf())
                element.Name = SvgSprite.Namespace + element.Name.LocalName;
            return root;
        }
        catch (XmlException error)
        {
            throw new SourceLine(File.RelativePath, error.LineNumber).Error(error.Message);
        }
    }

    private SourceLine LineOf(IXmlLineInfo element) => new(File.RelativePath, element.LineNumber);

    /// <summary>A symbol takes the settings that it lacks from the groups around it.</summary>
    private MarkupValue? Setting(XElement symbol, string name) =>
        symbol.AncestorsAndSelf().Attributes(name).FirstOrDefault() is { } found
            ? new(found.Value, LineOf(symbol))
            : null;

    private SvgSprite Read(XElement symbol, string name, Func<string, string> fill)
    {
        MarkupValue? Filled(string setting) =>
            Setting(symbol, setting) is { } value ? value.With(fill(value.Text)) : null;

        if (Filled("viewBox")?.Numbers is not [var left, var top, > 0 and var width, > 0 and var height])
            throw LineOf(symbol).Error($"'{name}' needs a viewBox of four numbers");
        var drawing = new XElement(SvgSprite.Namespace + "g", symbol.Elements());
        // Goes from the outermost element inwards, so the nearest one is written last and wins:
        // fill="red" on a group and fill="blue" on its symbol gives blue.
        foreach (var attribute in symbol.AncestorsAndSelf().Reverse().Attributes())
        {
            if (!attribute.IsNamespaceDeclaration && !OwnAttributes.Contains(attribute.Name.LocalName))
                drawing.SetAttributeValue(attribute.Name, attribute.Value);
        }
        string? atlas = Filled("atlas")?.Text;
        var slice = Insets.Read(Filled("slice"));
        // Filling the drawing as text reaches placeholders in attributes and lettering alike, and
        // parsing it again gives this row a tree of its own.
        return new(name, this, LineOf(symbol), XElement.Parse(fill(drawing.ToString())))
        {
            // A viewBox of 0 0 24 24 with no size, bleed or scale becomes 24 by 24 units: 48 by 48
            // pixels in an atlas, 24 by 24 as a texture.
            View = new(left, top, width, height),
            Size = Filled("size")?.Pair ?? new(width, height),
            Border = new(slice.Start, slice.End.X, slice.End.Y),
            Outset = Filled("bleed")?.Number ?? 0,
            Scale = Filled("scale")?.Number ?? (ArtStep.ShipsTextures(atlas) ? 1 : 2),
            Atlas = atlas,
        };
    }
}
