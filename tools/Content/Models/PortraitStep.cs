using SkiaSharp;

namespace Fernreach.Content.Models;

/// <summary>Draws every creature and person into the portrait atlases, under the name of its model.</summary>
public sealed class PortraitStep : IContentStep
{
    private const int Size = 160;
    private const float PixelsPerUnit = 2;
    private const int PlainAtlases = 4;

    /// <summary>The portraits that a player can choose are named "1" to "46": heroes, other people, then creatures.</summary>
    private const int PlayerPortraits = 46;

    public IEnumerable<string> Inputs =>
        [ModelLibrary.Folder, "tools/Content/Art/AtlasPacker.cs", "src/Widgets/Markup/Atlases/AtlasFile.cs"];

    public void Build(ContentBuild build)
    {
        var library = ModelLibrary.Load(build.Sources);
        List<ModelBlock> creatures = [.. library.In(ModelStep.Creatures)];
        var plain = Draw(build, library, [.. library.In(ModelStep.People), .. creatures], flash: false);
        var numbered = plain.Take(PlayerPortraits).Select((image, index) => image with { Name = $"{index + 1}" });

        // The game opens all four plain atlases, but only ever looks in the first of each kind.
        build.WriteAtlas("CharacterPortrait_01_Atlas", plain.Concat(numbered));
        for (var number = 2; number <= PlainAtlases; number++)
            build.WriteAtlas($"CharacterPortrait_{number:d2}_Atlas", Enumerable.Empty<SpriteImage>());
        build.WriteAtlas("CharacterFlashPortraitAtlas_01", Draw(build, library, creatures, flash: true));
    }

    private static List<SpriteImage> Draw(ContentBuild build, ModelLibrary library, List<ModelBlock> models, bool flash)
    {
        var images = new SpriteImage?[models.Count];
        build.ForEach(models.Index(), entry =>
        {
            var pixels = build.Cached($"portrait {flash} {library.Fingerprint(entry.Item)}", () =>
            {
                using var picture = FigurePictures.Portrait(FigureBuilder.Build(library, entry.Item, flash), Size);
                using var straight = new SKBitmap(picture.Info.WithAlphaType(SKAlphaType.Unpremul));
                using var source = picture.PeekPixels();
                source.ReadPixels(straight.Info, straight.GetPixels(), straight.RowBytes);
                return straight.Bytes;
            });
            images[entry.Index] = new(entry.Item.Name, Size, Size, pixels, PixelsPerUnit);
        });
        return [.. images.OfType<SpriteImage>()];
    }
}
