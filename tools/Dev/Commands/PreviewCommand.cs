/*
 * Renders each named template to a PNG in a real game window, without the components that the
 * game's own assembly adds. Run parses or looks up a template, WithoutScripts makes a stripped
 * copy, and that copy enters a fresh stage, is stepped for a moment and is photographed. The first
 * display, markup or asset error ends the run with exit code 1.
 */
using System.CommandLine;
using Fernreach.Desktop.Windowing;

namespace Fernreach.Dev.Commands;

/// <summary>Draws templates as they are written, with the game's scripts left out, so that a layout can be judged alone.</summary>
public sealed class PreviewCommand : IDevCommand
{
    private const float SettlingSeconds = 0.5f;
    /// <summary>
    /// The node's name must equal the constant's own name, because Run finds it with nameof(Stage).
    /// Renaming only one of the two breaks the lookup.
    /// </summary>
    private const string Stage =
        """<Root depth="0"><Sprite sprite="backdrop" dock="fill" /><Node name="Stage" /></Root>""";

    public Command Describe()
    {
        var folder = new Argument<string>("DIR") { Description = "Where the pictures go" };
        var names = new Argument<string[]>("NAME") { Description = "Paths of templates, or XML files" };
        var all = new Option<bool>("--all") { Description = "Show hidden elements too" };
        var command = new Command("preview", "Draw templates without running their scripts") { folder, names, all };
        command.SetAction(result =>
            Run(result.GetRequiredValue(folder), result.GetValue(names) ?? [], result.GetValue(all))
        );
        return command;
    }

    private static int Run(string folder, string[] names, bool showsHidden)
    {
        // Set before the window opens, so that what the game does with its data folder from then
        // on happens under the temporary folder.
        App.DataFolder = Path.Combine(Path.GetTempPath(), "fernreach-preview");
        Directory.CreateDirectory(folder);
        Log.Written += entry => Console.WriteLine(entry);
        try
        {
            using var window = GameWindow.Open(Screen.DesignWidth, Screen.DesignHeight);
            foreach (string name in names)
            {
                var stage = Template.Parse(Stage, nameof(Stage)).Instantiate();
                // An existing file wins over a template path of the same spelling. A name that is
                // neither throws, so the names after it are not drawn.
                var template = File.Exists(name)
                    ? Template.Parse(File.ReadAllText(name), name)
                    : Templates.Find(name) ?? throw new AssetException($"There is no template {name}.");
                WithoutScripts(template.Prototype, showsHidden).EnterScene(stage.Child(nameof(Stage)));
                GameLoop.StepFor(SettlingSeconds);
                // Only the last part of the name counts: ui/bag.xml becomes bag.png in the output
                // folder.
                window.SaveScreenshot(Path.Combine(folder, Path.GetFileNameWithoutExtension(name) + ".png"));
                stage.DestroyNow();
                foreach (string warning in template.Warnings)
                    Log.Warning(warning);
            }
            return 0;
        }
        catch (Exception error) when (error is DisplayException or MarkupException or AssetException)
        {
            Console.Error.WriteLine(error.Message);
            return 1;
        }
    }

    /// <summary>
    /// Works on a copy, so that the prototype held by the template keeps its components and its
    /// hidden elements.
    /// </summary>
    private static SceneObject WithoutScripts(SceneObject prototype, bool showsHidden)
    {
        var copy = prototype.CopyAsPrototype();
        foreach (var component in copy.GetAllInChildren<Component>(includeInactive: true))
        {
            // The assembly decides what counts as a script: components from the one that holds
            // JxAppManager go, and those from other assemblies stay. Inactive children are
            // searched too, since they may be shown below.
            if (component.GetType().Assembly == typeof(JxAppManager).Assembly)
                component.DestroyNow();
        }
        // The root is activated even without --all, or a template that starts hidden would give an
        // empty picture.
        foreach (var shown in showsHidden ? copy.Subtree(includeInactive: true) : [copy])
            shown.SetActive(true);
        return copy;
    }
}
