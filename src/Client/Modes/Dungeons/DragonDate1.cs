/*
 * Keeps a local copy of the player's dragon raid counters, opening ids and per-raid difficulties.
 * DungeonCases passes a server reply to Set, which overwrites the counters and rebuilds the
 * dictionary.
 */
namespace Fernreach.Client.Modes.Dungeons;

/// <summary>The player's attempts at the dragon raids.</summary>
public class DragonDate1
{
    public int remainingBattleNum;
    public int sweepNum;
    public int canBuySweepNum;
    public int[] openingIds = new int[6];
    public Dictionary<int, DragonDate2> m_DragonDate2 = [];

    public void Set(GetDragonRaidInfoSC raids)
    {
        (remainingBattleNum, sweepNum, canBuySweepNum) = (raids.battleNum, raids.sweepNum, raids.canBuySweepNum);
        // The smaller count bounds the copy, so eight ids would fill the six slots and lose the
        // last two.
        raids.openingIds.CopyTo(0, openingIds, 0, Math.Min(raids.openingIds.Count, openingIds.Length));
        m_DragonDate2.Clear();
        foreach (var raid in raids.battles)
            m_DragonDate2[raid.id] = new() { id = raid.id, difficultyLevel = raid.difficultyLevel };
    }
}

/// <summary>The difficulty reached in one raid.</summary>
public class DragonDate2
{
    public int id;
    public int difficultyLevel;
}
