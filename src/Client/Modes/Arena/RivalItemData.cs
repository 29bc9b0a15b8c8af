namespace Fernreach.Client.Modes.Arena;

/// <summary>A rival on offer in the arena.</summary>
public sealed class RivalItemData(ChallengeTarget target)
{
    public ChallengeTarget Target { get; } = target;
    public int MChallengeId { get; } = target.id;
    public string MName { get; } = target.name;
    public string? MPlayerHeadUrl { get; } = target.iconUrl;
    public string MModeName { get; } = target.modelName;
    public int Mlevel { get; } = target.level;
    public int MVipLevel { get; } = target.vipLevel;
    public int MbattalePower { get; } = target.fightingCapacity;

    /// <summary>What a win would add to the player's score.</summary>
    public int MScore { get; } = target.winAddScore;

    /// <summary>The team on guard.</summary>
    public List<Card> MCard { get; } = [.. target.defCards];
}
