namespace Fernreach.Client.Modes.Arena;

/// <summary>One of the player's past challenges. The name, level and portrait are the rival's.</summary>
public sealed class RecordItemData(BattleRecord record)
{
    public string MPlayerHeadSpriteName { get; } = record.defenderIconUrl;
    public string MName { get; } = record.defenderName;
    public int MLevel { get; } = record.defenderLevel;
    public bool MIsWin { get; } = record.isAttackerWin;

    /// <summary>The player's score after the battle.</summary>
    public int MScore { get; } = record.score;

    /// <summary>What the battle added to the score; negative for a loss.</summary>
    public int MPvpFinallScore { get; } = record.addScore;
}
