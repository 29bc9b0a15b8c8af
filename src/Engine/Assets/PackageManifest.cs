using System.Text;

namespace Fernreach.Engine.Assets;

/// <summary>Which packages each package of a folder needs. Stored as one line of tab-separated names per package.</summary>
public sealed class PackageManifest
{
    public const string Kind = "manifest";

    private readonly SortedDictionary<string, string[]> _dependencies = new(StringComparer.OrdinalIgnoreCase);

    public IEnumerable<string> Packages => _dependencies.Keys;

    public void Add(string package, params IEnumerable<string> dependencies) =>
        _dependencies[package] = [.. dependencies];

    /// <summary>The direct and indirect dependencies of a package, each once, those needed by others first.</summary>
    public List<string> GetAllDependencies(string package)
    {
        var found = new List<string>();
        var seen = new HashSet<string>(StringComparer.OrdinalIgnoreCase) { package };
        Visit(package);
        return found;

        void Visit(string name)
        {
            foreach (var dependency in _dependencies.GetValueOrDefault(name, []).Where(seen.Add))
            {
                Visit(dependency);
                found.Add(dependency);
            }
        }
    }

    public byte[] Write() =>
        Encoding.UTF8.GetBytes(
            string.Join('\n', _dependencies.Select(row => string.Join('\t', row.Value.Prepend(row.Key))))
        );

    public static PackageManifest Read(byte[] bytes)
    {
        var manifest = new PackageManifest();
        foreach (var line in Encoding.UTF8.GetString(bytes).Split('\n', StringSplitOptions.RemoveEmptyEntries))
        {
            var names = line.Split('\t');
            manifest.Add(names[0], names[1..]);
        }
        return manifest;
    }
}
