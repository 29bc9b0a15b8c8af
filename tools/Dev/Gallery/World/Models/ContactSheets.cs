/*
 * Draws grids of models straight from the repository's sources, where each entry picks models by
 * their folder and Sheet loads the library, builds the figures and lays them out.
 */
using Fernreach.Content.Models;
using Fernreach.Content.Models.Pictures;
using Fernreach.Content.Models.Sources;
using SkiaSharp;

namespace Fernreach.Dev.Gallery.World.Models;

/// <summary>Every model side by side, drawn from the sources.</summary>
public static class ContactSheets
{
    private const int Columns = 11;
    /// <summary>
    /// Goes to the sheet as well as to the drawing of each figure, so the two sizes change
    /// together.
    /// </summary>
    private const int Cell = 220;

    [Shown]
    public static SKBitmap Creatures() => Sheet(folder => folder == ModelStep.Creatures);

    [Shown]
    public static SKBitmap Flash() => Sheet(folder => folder == ModelStep.Creatures, flash: true);

    [Shown]
    public static SKBitmap People() => Sheet(folder => folder == ModelStep.People);

    /// <summary>
    /// Turns round the test that Portraits uses, so no model is on both sheets.
    /// </summary>
    [Shown]
    public static SKBitmap Scenery() => Sheet(folder => !ModelStep.IsCharacter(folder));

    [Shown]
    public static SKBitmap Portraits() => Sheet(ModelStep.IsCharacter, figure => FigurePictures.Portrait(figure, Cell));

    /// <summary>
    /// Without a way to draw, figures are shown at full length. The flash is passed on to the
    /// building of the figures, not to their drawing.
    /// </summary>
    private static SKBitmap Sheet(Func<string, bool> inFolder, Func<Figure, SKBitmap>? draw = null, bool flash = false)
    {
        var library = ModelLibrary.Load(Repository.Sources);
        List<Figure> figures =
        [
            .. library
                .Models.Where(model => inFolder(model.Folder))
                .Select(model => FigureBuilder.Build(library, model, flash)),
        ];
        return FigurePictures.Sheet(
            figures,
            Columns,
            Cell,
            draw ?? (figure => FigurePictures.FullLength(figure, Cell))
        );
    }
}
