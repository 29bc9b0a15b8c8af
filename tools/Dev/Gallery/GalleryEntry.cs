/*
 * Finds the methods marked with Shown and turns each into a picture file and a report. All
 * collects them by reflection, and Take makes one picture: either the method draws the bitmap
 * itself, or a fresh client is started, played to the right moment and photographed. Play is
 * separate, so that others can bring a game to the same state without a shot. Whatever goes wrong
 * in Take ends up in the result's Fault instead of being thrown.
 */
using System.Reflection;
using System.Text.RegularExpressions;
using SkiaSharp;

namespace Fernreach.Dev.Gallery;

/// <summary>One picture of the gallery, taken in a client of its own.</summary>
public sealed partial class GalleryEntry(MethodInfo method, ShownAttribute settings)
{
    /// <summary>
    /// The last part of the namespace below the gallery's own: Economy.Activities gives Activities,
    /// and Items alone gives Items. A marked method must therefore be in a namespace below this
    /// one.
    /// </summary>
    public string Feature => Folders[^1];
    public string Name => $"{Feature}-{method.Name}";
    public ShownAttribute Settings => settings;

    /// <summary>
    /// The return type decides: a method that returns a bitmap draws its picture without the game.
    /// </summary>
    public bool NeedsClient => method.ReturnType != typeof(SKBitmap);

    /// <summary>The entry's area and, unless it serves the whole area, its feature.</summary>
    private string[] Folders =>
        method.DeclaringType!.Namespace![(typeof(GalleryEntry).Namespace!.Length + 1)..].Split('.');

    /// <summary>
    /// Looks at private methods as well as public ones, but only static ones, and makes one entry
    /// for each attribute.
    /// </summary>
    public static List<GalleryEntry> All() =>
        [
            .. typeof(GalleryEntry)
                .Assembly.GetTypes()
                .SelectMany(type => type.GetMethods(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic))
                .SelectMany(
                    method => method.GetCustomAttributes<ShownAttribute>(),
                    (method, settings) => new GalleryEntry(method, settings)
                )
                .OrderBy(entry => entry.Name),
        ];

    /// <summary>Those that begin in the game, of some areas, features or names; of all when none is given.</summary>
    public static List<GalleryEntry> SignedIn(string[] names) =>
        All()
            .FindAll(entry =>
                entry.NeedsClient
                && entry.Settings.Start == GalleryStart.SignedIn
                && (names.Length == 0 || names.Any(entry.IsCalled))
            );

    /// <summary>
    /// Compares whole names without regard to case. Activities-Loop answers to economy, activities,
    /// activities-loop and loop.
    /// </summary>
    public bool IsCalled(string name) =>
        Folders.Append(Name).Append(method.Name).Contains(name, StringComparer.OrdinalIgnoreCase);

    /// <summary>Writes the picture into a folder.</summary>
    public GalleryPicture Take(string folder, int width, int height)
    {
        string path = Path.Combine(folder, Name + ".png");
        try
        {
            VirtualScreen.Start();
            return NeedsClient ? TakeInClient(path, width, height) : Draw(path);
        }
        catch (Exception error)
        {
            // The message of a JourneyException is enough by itself; for other errors the type and
            // stack trace are kept.
            return new(Name, [], [], Fault: error is JourneyException ? error.Message : error.ToString());
        }
    }

    /// <summary>
    /// The delegate type demands a static method without parameters.
    /// </summary>
    private GalleryPicture Draw(string path)
    {
        using var picture = method.CreateDelegate<Func<SKBitmap>>()();
        using var png = picture.Encode(SKEncodedImageFormat.Png, quality: 100);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllBytes(path, png.ToArray());
        return new(Name, [], []);
    }

    private GalleryPicture TakeInClient(string path, int width, int height)
    {
        using var game = new Game().Resize(width, height);
        // An entry that starts Empty matches neither case and plays in a client that has not been
        // booted.
        if (settings.Start == GalleryStart.SignedIn)
            game.Prepare(settings.Save).Boot().SignIn();
        else if (settings.Start == GalleryStart.Booted)
            game.Boot();
        // The shot comes before the checks, which read the saved file and the game as it stands at
        // that moment.
        Play(game).Shot(path);

        // The log names a window within another by the outer one.
        string[] windows =
        [
            .. game.LogLines.Select(line => OpenedWindow().Match(line).Groups["name"].Value),
            .. game.Read(() => WindowFrame.All.Select(frame => frame.Object.Name.Replace("(Clone)", "")).ToArray()),
        ];
        using var shot = SKBitmap.Decode(path);
        // Only the check for pale texts is left out by this; text problems and shape faults are
        // still reported.
        var texts = settings.HidesTexts ? [] : game.PlacedTexts;
        return new(
            Name,
            [.. game.TextProblems, .. Legibility.PaleTexts(shot, texts), .. game.ShapeFaults()],
            [.. windows.Distinct()]
        );
    }

    /// <summary>Plays from where the entry starts to the moment of its picture.</summary>
    public Game Play(Game game)
    {
        // A method without parameters runs inside the client; one with a parameter drives the Game
        // from outside. Exceptions are not wrapped there, or Take would not recognise a
        // JourneyException.
        if (method.GetParameters().Length == 0)
            game.Run(method);
        else
            method.Invoke(null, BindingFlags.DoNotWrapExceptions, null, [game], null);
        return game.Pass(settings.Seconds);
    }

    /// <summary>
    /// Anchored at the line's end, so a name may itself contain full stops: "] Opened A.B." gives
    /// A.B.
    /// </summary>
    [GeneratedRegex(@"\] Opened (?<name>.+)\.$")]
    private static partial Regex OpenedWindow();
}
