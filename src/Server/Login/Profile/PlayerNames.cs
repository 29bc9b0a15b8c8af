namespace Fernreach.Server.Login.Profile;

/// <summary>What a player may be called.</summary>
internal static class PlayerNames
{
    /// <summary>The sender of the game's letters.</summary>
    public const string PostOffice = "Fernreach Post";

    private const int MaxLength = 16;

    /// <summary>The name without surrounding blanks; refuses one that is unfit or taken in the realm.</summary>
    /// <param name="ownerId">Who may keep their own name, and write it otherwise; 0 for a new player.</param>
    public static string Checked(Database database, int realmId, string? wanted, int ownerId = 0)
    {
        var name = wanted?.Trim() ?? "";
        if (!VisibleText.IsIn(name) || name.TypedLength > MaxLength)
            throw new Refusal($"A name has 1 to {MaxLength} characters.");
        // Other players see the name inside marked-up text, so brackets and braces stay out.
        if (!name.All(letter => char.IsLetterOrDigit(letter) || " '-_.".Contains(letter)))
            throw new Refusal("Use only letters, digits, spaces and ' - _ . in the name.");
        if (
            IsLike(name, PostOffice)
            || database.Number(
                "SELECT id FROM players WHERE realm = $1 AND name = $2 AND id <> $3",
                realmId,
                name,
                ownerId
            ) != null
        )
            throw new Refusal("That name is taken.");
        return name;
    }

    private static bool IsLike(string name, string other) =>
        name.Where(char.IsLetterOrDigit)
            .Select(char.ToUpperInvariant)
            .SequenceEqual(other.Where(char.IsLetterOrDigit).Select(char.ToUpperInvariant));
}
