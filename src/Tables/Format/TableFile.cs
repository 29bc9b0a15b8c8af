namespace Fernreach.Tables.Format;

/// <summary>A table file: its relative name, such as "/Xml/RC2/items.pb", and the record that it holds.</summary>
public abstract record TableFile(string Path, Type RootType)
{
    public object NewRoot() => Activator.CreateInstance(RootType)!;
}

/// <inheritdoc/>
public sealed record TableFile<T>(string Path) : TableFile(Path, typeof(T))
    where T : class, new();
