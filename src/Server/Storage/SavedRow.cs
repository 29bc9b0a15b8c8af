using System.Text.Json.Serialization;

namespace Fernreach.Server.Storage;

/// <summary>One entry of a list that grows with the players, such as a letter or a lot. See <see cref="RowList{T}"/>.</summary>
public abstract class SavedRow(string listName) : Saved(listName)
{
    /// <summary>Given when the row is added. Ids rise, and none is used twice within a list.</summary>
    [JsonIgnore]
    public long Id { get; internal set; }
}

/// <summary>
/// An index of a list: first the properties that a query compares for equality, then the one that it sorts or bounds.
/// A property of a property is written "Card.level".
/// </summary>
[AttributeUsage(AttributeTargets.Class, AllowMultiple = true)]
public sealed class IndexedByAttribute(params string[] properties) : Attribute
{
    public string[] Properties => properties;
}
