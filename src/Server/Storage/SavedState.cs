using System.Text.Json.Nodes;

namespace Fernreach.Server.Storage;

/// <summary>
/// What one feature keeps, as public properties stored in JSON under the class's name. Adding a property needs nothing
/// more; any other change raises <see cref="Version"/> and converts older saves in <see cref="Upgrade"/>.
/// </summary>
public abstract class SavedState
{
    protected internal virtual int Version => 1;

    /// <summary>Turns <paramref name="saved"/> from <paramref name="version"/> into the version after it.</summary>
    protected internal virtual void Upgrade(JsonObject saved, int version) =>
        throw new InvalidDataException($"{GetType().Name} cannot read its version {version}.");
}
