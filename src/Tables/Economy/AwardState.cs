namespace Fernreach.Tables.Economy;

/// <summary>What an entry of <c>awardState</c> means, unless its activity counts claims there.</summary>
public static class AwardState
{
    /// <summary>An exchange that cannot be made.</summary>
    public const int Impossible = -1;
    public const int Unmet = 0;
    public const int Ready = 1;
    public const int Claimed = 2;
}
