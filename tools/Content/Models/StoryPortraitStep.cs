/*
 * Renders a full-length picture of each model in the ModelStep.People folder and writes it as PNG
 * bytes under the person's name.
 */
using SkiaSharp;

namespace Fernreach.Content.Models;

/// <summary>Draws every person at full length, for the story talks.</summary>
public sealed class StoryPortraitStep : IContentStep
{
    private const int Size = 520;

    public IEnumerable<string> Inputs => [ModelLibrary.Folder];

    public void Build(ContentBuild build)
    {
        var library = ModelLibrary.Load(build.Sources);
        build.ForEach(library.In(ModelStep.People), person =>
        {
            // The key holds the text of the person, its bases and its parts, so a change in any of
            // them gives another key.
            var png = build.Cached($"story portrait {library.Fingerprint(person)}", () =>
            {
                using var picture = FigurePictures.FullLength(FigureBuilder.Build(library, person, false), Size);
                using var encoded = picture.Encode(SKEncodedImageFormat.Png, 100);
                return encoded.ToArray();
            });
            build.WriteBuiltIn(new($"Story/PortraitImg/{person.Name}", AssetKinds.Bytes, png));
        });
    }
}
