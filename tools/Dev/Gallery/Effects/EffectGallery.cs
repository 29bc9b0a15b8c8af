/*
 * Builds scenes from nothing, with no game behind them, to show effect templates on a creature.
 * Show sets a list of effects out in a grid under one camera, while Weather gives each effect a
 * camera and a part of the screen. The lists come from Elements or from template paths with a
 * common prefix, so new templates of that kind join by themselves. The Seconds of each entry
 * decide at which moment of the effect the picture is taken.
 */
namespace Fernreach.Dev.Gallery.Effects;

/// <summary>The battle effects side by side, each on a creature and caught at its height.</summary>
public static class EffectGallery
{
    private const int Columns = 6;
    private const float Spacing = 4.6f;
    private const float RowDepth = 13;
    private const float WeatherHeight = 7.24f;
    private const float CameraYaw = 58;

    private static readonly Color Lawn = new(0.53f, 0.77f, 0.4f);
    /// <summary>
    /// Turns the enum names into the endings of template names: E_FAIRY becomes fairy, and so
    /// hit_fairy. It counts from 0 to E_FAIRY, so the values must have no gaps, and an element
    /// placed after E_FAIRY would be left out.
    /// </summary>
    private static readonly string[] Elements =
    [
        .. Enumerable
            .Range(0, (int)JxRBElementType.E_FAIRY + 1)
            .Select(element => ((JxRBElementType)element).ToString()["E_".Length..].ToLowerInvariant()),
    ];

    [Shown(GalleryStart.Empty, Seconds = 0.2f)]
    public static void Hits() => Show(Elements.Select(element => $"hit_{element}"), height: 0.8f);

    [Shown(GalleryStart.Empty, Seconds = 0.3f)]
    public static void Shots() => Show(Elements.Select(element => $"shot_{element}"), height: 2);

    [Shown(GalleryStart.Empty, Seconds = 0.7f)]
    public static void Surges() => Show(Elements.Select(element => $"surge_{element}"));

    [Shown(GalleryStart.Empty, Seconds = 0.45f)]
    public static void Casts() => Show(Elements.Select(element => $"cast_{element}"));

    /// <summary>
    /// Mixes the status templates with single effects that share no prefix and are named in full.
    /// </summary>
    [Shown(GalleryStart.Empty, Seconds = 0.55f)]
    public static void Onsets() =>
        Show([
            .. Named("status_"),
            "Effects/Common/Healing",
            "Effects/Common/110004",
            "RB_Eff_TamuBall_03",
            "Effects/Common/RB_Eff_CommonEff_GrassSceneTransform",
        ]);

    [Shown(GalleryStart.Empty, Seconds = 2.6f)]
    public static void Lasting() => Show([.. Named("lasting_"), "Effects/Common/megaEvolutionEff"], height: 0.6f);

    /// <summary>Each weather has a field and an eighth of the picture to itself.</summary>
    [Shown(GalleryStart.Empty)]
    public static void Weather()
    {
        // The index gives the place in a grid of four by two: 0 is at the upper left, and 5 is in
        // the second column of the lower row, at (0.25, 0). A ninth would fall below the screen.
        foreach (var (index, weather) in Named("9001").Index())
        {
            // Fields lie 1000 apart so that no camera sees its neighbour's weather.
            var field = new SceneObject("Field")
            {
                LocalPosition = new(index * 1000, 0, 0),
                LocalEulerAngles = new(0, CameraYaw, 0),
            };
            // A child of the field, so its place is relative and it takes on the field's yaw.
            var camera = new SceneObject("Camera", field)
            {
                LocalPosition = new(0, 4, -11),
                LocalEulerAngles = new(13, 0, 0),
            }.Add<Camera>();
            (camera.Viewport, camera.FieldOfView) = (new(index % 4 / 4f, (1 - index / 4) / 2f, 1 / 4f, 1 / 2f), 35);
            (camera.Backdrop, camera.BackgroundColor) = (Backdrop.Color, Lawn);
            Stand(field.Position);
            // Not a child of the field, so the weather keeps its own direction and is placed in
            // world terms.
            Templates.Find(weather)!.Instantiate().LocalPosition = field.Position + Vector3.Up * WeatherHeight;
        }
    }

    /// <summary>
    /// The turn of 60 degrees is in world terms too: it is 2 degrees off the view in Weather and 60
    /// off the view in Show.
    /// </summary>
    private static void Stand(Vector3 place)
    {
        var creature = ModelAsset.Find("rb_monster_bracklope")!.Instantiate();
        (creature.LocalPosition, creature.LocalEulerAngles) = (place, new(0, 60, 0));
    }

    private static IEnumerable<string> Named(string prefix) => Templates.Paths.Where(path => path.StartsWith(prefix));

    private static void Show(IEnumerable<string> effects, float height = 0)
    {
        // Orthographic, so creatures in the back row are as large as those in front.
        var camera = new SceneObject("Camera")
        {
            LocalPosition = new(0, 20, -49),
            LocalEulerAngles = new(20, 0, 0),
        }.Add<Camera>();
        (camera.Orthographic, camera.OrthographicSize) = (true, 7.8f);
        (camera.Backdrop, camera.BackgroundColor) = (Backdrop.Color, Lawn);
        foreach (var (index, name) in effects.Index())
        {
            // Six to a row, centred on x: index 0 stands at (-11.5, 0, 13), index 5 at x 11.5, and
            // index 6 starts the next row at z 0, nearer the camera.
            Vector3 place = new((index % Columns - (Columns - 1) / 2f) * Spacing, 0, (1 - index / Columns) * RowDepth);
            Stand(place);
            // Find must succeed; a name with no template throws here and the entry ends with a
            // fault.
            Templates.Find(name)!.Instantiate().LocalPosition = place + Vector3.Up * height;
        }
    }
}
