namespace Fernreach.Server.Battle;

/// <summary>What a prize is for, since a bonus may hold for some kinds only.</summary>
public enum PrizeKind
{
    /// <summary>A trainer outside the stages, or a mode that has no bonuses of its own.</summary>
    Other,
    Stage,
    Grounds,
    Boss,
}

/// <summary>
/// Gathers how many times over a prize is paid, for a battle and its sweep alike. Bonuses know nothing of each other, so
/// a listener can only multiply.
/// </summary>
public sealed record PrizeFactors(PrizeKind Kind) : GameEvent
{
    public int Drops { get; private set; } = 1;
    public int Exp { get; private set; } = 1;

    public static PrizeFactors Of(Player player, PrizeKind kind)
    {
        var factors = new PrizeFactors(kind);
        player.Raise(factors);
        return factors;
    }

    public void Multiply(int drops = 1, int exp = 1) => (Drops, Exp) = (Drops * drops, Exp * exp);
}
