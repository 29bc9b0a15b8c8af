using System.Text.RegularExpressions;
using System.Xml.Linq;
using SkiaSharp;
using Svg.Skia;

namespace Fernreach.Content.Art;

/// <summary>One drawing of a sheet and how it becomes a sprite.</summary>
public sealed partial record SvgSprite(string Name, SvgSheet Sheet, SourceLine Source, XElement Drawing)
{
    public static readonly XNamespace Namespace = "http://www.w3.org/2000/svg";

    /// <summary>The left, top, width and height of the drawing in its own units.</summary>
    public Vector4 View { get; init; }
    public Vector2 Size { get; init; }
    public Vector4 Border { get; init; }
    public float Outset { get; init; }
    public float Scale { get; init; }

    /// <summary>The atlas that it asks for; null for the shared one.</summary>
    public string? Atlas { get; init; }

    /// <summary>
    /// The outset counts on both sides: a size of 24 by 24 with outset 2 and scale 2 gives (24 + 4)
    /// x 2 = 56 pixels each way.
    /// </summary>
    private Vector2 PixelSize => Vector2.Round((Size + new Vector2(2 * Outset)) * Scale);

    /// <summary>A document that draws this sprite alone, with everything that it refers to copied in.</summary>
    public string ToDocument(Func<string, SvgSprite?> findShared)
    {
        var definitions = new XElement(Namespace + "defs");
        // Ids that the document already holds or is about to. They are not copied again, which
        // also ends circular references.
        var known = new HashSet<string>();
        Collect(this, Drawing);
        // Turns the outset into the drawing's own units: a view 100 wide shown at size 50 with
        // outset 4 grows by 8 on either side.
        var outset = new Vector2(View.Z, View.W) / Size * Outset;
        // The data-sprite attribute draws nothing. It brings the name, border, outset and scale
        // into the cache key, since an atlas stores them beside the pixels and would otherwise
        // keep the old ones.
        var document = new XElement(
            Namespace + "svg",
            new XAttribute("width", PixelSize.X),
            new XAttribute("height", PixelSize.Y),
            new XAttribute("viewBox", ViewBox(View + new Vector4(-outset, 2 * outset.X, 2 * outset.Y))),
            new XAttribute("preserveAspectRatio", "none"),
            new XAttribute("color", "#fff"),
            new XAttribute("font-family", "Inter, sans-serif"),
            new XAttribute("data-sprite", $"{Name} {Border} {Outset} {Scale}"),
            definitions,
            Drawing
        );
        return document.ToString(SaveOptions.DisableFormatting);

        void Collect(SvgSprite owner, XElement element)
        {
            known.UnionWith(element.DescendantsAndSelf().Attributes("id").Select(id => id.Value));
            foreach (
                string id in Reference()
                    .Matches(element.ToString())
                    .Select(match => match.Groups[1].Value)
                    .Where(known.Add)
            )
            {
                // Looked up in the owner's sheet, so a shared sprite finds the gradients of the
                // sheet that it was drawn in.
                if (owner.Sheet.Definitions.TryGetValue(id, out var definition))
                {
                    definitions.Add(definition);
                    Collect(owner, definition);
                    continue;
                }
                var used = owner.Sheet.Sprites.Find(sprite => sprite.Name == id)
                    ?? findShared(id)
                    ?? throw owner.Source.Error($"nothing has the id '{id}'");
                definitions.Add(
                    new XElement(
                        Namespace + "symbol",
                        new XAttribute("id", id),
                        new XAttribute("viewBox", ViewBox(used.View)),
                        new XAttribute("overflow", "visible"),
                        used.Drawing
                    )
                );
                Collect(used, used.Drawing);
            }
        }
    }

    public SpriteImage Rasterise(string document)
    {
        using var svg = new SKSvg();
        svg.Settings.TypefaceProviders!.Insert(0, new ShippedTypefaces());
        var picture = svg.FromSvg(document) ?? throw Source.Error($"'{Name}' cannot be drawn");
        var info = new SKImageInfo((int)PixelSize.X, (int)PixelSize.Y, SKColorType.Rgba8888, SKAlphaType.Premul);
        using var surface = SKSurface.Create(info);
        surface.Canvas.DrawPicture(picture);
        // The surface is premultiplied, while SpriteImage wants straight alpha, so ReadPixels
        // converts on the way out.
        using var straight = new SKBitmap(info.WithAlphaType(SKAlphaType.Unpremul));
        surface.ReadPixels(straight.Info, straight.GetPixels(), straight.RowBytes, 0, 0);
        return new(Name, info.Width, info.Height, straight.Bytes, Scale) { Border = Border, Outset = Outset };
    }

    private static string ViewBox(Vector4 view) => $"{view.X} {view.Y} {view.Z} {view.W}";

    [GeneratedRegex("""(?:url\(|href=")#([^)"]+)""")]
    private static partial Regex Reference();
}
