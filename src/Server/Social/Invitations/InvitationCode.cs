namespace Fernreach.Server.Social.Invitations;

/// <summary>A player's id, stirred and written in six signs that are hard to mistake. It is no secret.</summary>
public static class InvitationCode
{
    private const string Signs = "ABCDEFGHJKLMNPQRSTUVWXYZ23456789";
    private const int Length = 6,
        BitsPerSign = 5;
    private const long Range = 1L << (Length * BitsPerSign);

    /// <summary>Odd, so that multiplying by it can be undone.</summary>
    private const long Stir = 0x2F6B5D35;

    private static readonly long Unstir = (long)System.Numerics.BigInteger.ModPow(Stir, Range / 2 - 1, Range);

    public static string Of(int playerId) =>
        string.Concat(
            Enumerable
                .Range(0, Length)
                .Select(place => Signs[(int)((playerId * Stir >> (place * BitsPerSign)) % Signs.Length)])
        );

    /// <summary>The id that a typed code stands for; 0 if it is no code.</summary>
    public static int OwnerOf(string? typed)
    {
        var code = typed?.Trim().ToUpperInvariant() ?? "";
        if (code.Length != Length || !code.All(Signs.Contains))
            return 0;
        var stirred = code.Select((sign, place) => (long)Signs.IndexOf(sign) << (place * BitsPerSign)).Sum();
        return (int)(stirred * Unstir % Range);
    }
}
