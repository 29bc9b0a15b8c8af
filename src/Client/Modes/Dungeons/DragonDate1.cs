namespace Fernreach.Client.Modes.Dungeons;

/// <summary>The player's attempts at the dragon raids.</summary>
public class DragonDate1
{
    public int remainingBattleNum;
    public int sweepNum;
    public int canBuySweepNum;
    public int[] openingIds = new int[6];
    public Dictionary<int, DragonDate2> m_DragonDate2 = [];
}

/// <summary>The difficulty reached in one raid.</summary>
public class DragonDate2
{
    public int id;
    public int difficultyLevel;
}
