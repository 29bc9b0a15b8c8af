namespace Fernreach.Server.Hosting;

/// <summary>One entry of the server list.</summary>
public sealed record Realm(int Id, string Name)
{
    /// <summary>While set, the realm admits nobody and this says why.</summary>
    public string? Maintenance { get; set; }

    /// <summary>The realm belongs to the second version of the game.</summary>
    public bool IsSecondVersion { get; init; }
}
