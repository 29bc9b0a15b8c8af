using System.Text.Json.Nodes;

namespace Fernreach.Server.Storage;

/// <summary>
/// Something that is stored as the JSON of its public properties, under a name that never changes. Adding a property
/// needs nothing more; any other change raises <see cref="Version"/> and converts older saves in <see cref="Upgrade"/>.
/// </summary>
public abstract class Saved(string name)
{
    internal string SavedName => name;

    protected internal virtual int Version => 1;

    /// <summary>Turns <paramref name="saved"/> from <paramref name="version"/> into the version after it.</summary>
    protected internal virtual void Upgrade(JsonObject saved, int version) =>
        throw new UnreadableSaveException($"version {version} of \"{name}\" has no upgrade");
}
