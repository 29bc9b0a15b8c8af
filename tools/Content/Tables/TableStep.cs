/*
 * Creates one instance of each concrete ITableHook in the assembly and hands them, sorted, to a
 * new TableBuild, which does the compiling.
 */
namespace Fernreach.Content.Tables;

/// <summary>Compiles the YAML below content/tables into every table that the game reads. See docs/content.md.</summary>
public sealed class TableStep : IContentStep
{
    public const string SourceFolder = "content/tables";

    public static readonly string[] SourceFolders = [SourceFolder, MapCompiler.Folder];

    /// <summary>
    /// A hook needs a constructor without parameters. Hooks of equal Order are sorted by class
    /// name, so their sequence does not depend on reflection.
    /// </summary>
    private readonly List<ITableHook> _hooks =
    [
        .. typeof(ITableHook)
            .Assembly.GetTypes()
            .Where(type => !type.IsAbstract && type.IsAssignableTo(typeof(ITableHook)))
            .Select(type => (ITableHook)Activator.CreateInstance(type)!)
            .OrderBy(hook => hook.Order)
            .ThenBy(hook => hook.GetType().Name, StringComparer.Ordinal),
    ];

    public IEnumerable<string> Inputs =>
        _hooks
            .SelectMany(hook => hook.Inputs.Append(FolderOf(hook)))
            .Concat([.. SourceFolders, "src/Tables", "src/Protocol/shared-settings.json"])
            .Distinct();

    public void Build(ContentBuild build) => new TableBuild(build).Run(_hooks);

    /// <summary>
    /// A hook in Fernreach.Content.Tables yields tools/Content/Tables, so a hook's namespace must
    /// match its folder.
    /// </summary>
    private static string FolderOf(ITableHook hook) => "tools/Content/" + hook.GetType().Namespace!.Split('.')[2];
}
