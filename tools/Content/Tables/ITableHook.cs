namespace Fernreach.Content.Tables;

/// <summary>
/// Derives rows from others, or checks them. Every class that implements this is found and run: after the sources are
/// read, all derive, and then all check.
/// </summary>
public interface ITableHook
{
    /// <summary>Lower runs first. Raise it to see what other hooks derive.</summary>
    int Order => 0;

    /// <summary>Sources and code that it reads outside content/tables and its own folder.</summary>
    IEnumerable<string> Inputs => [];

    void Derive(TableBuild build) { }

    void Check(TableBuild build) { }
}
