namespace Fernreach.Server.Storage;

/// <summary>
/// An event that is stored until its time comes. Its properties, usually ids, say what it is about; a kind that needs
/// other properties later is a new kind.
/// </summary>
public abstract record Deadline : GameEvent;

/// <summary>The name, which never changes, under which a kind of <see cref="Deadline"/> is stored.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class StoredAttribute(string name) : Attribute
{
    public string Name => name;
}
