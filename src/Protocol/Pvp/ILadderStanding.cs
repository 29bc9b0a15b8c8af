namespace Fernreach.Protocol.Pvp;

/// <summary>The layout that the standings of the live ladders share.</summary>
public interface ILadderStanding
{
    int ranking { get; set; }
    int score { get; set; }
    int level { get; set; }
    int winRate { get; set; }
    int totalChallengeTimes { get; set; }
    int remainingChallengeTimes { get; set; }
    int winTimes { get; set; }
    bool isSettlementTime { get; set; }
}
