namespace Fernreach.Client.Modes.Bosses;

/// <summary>The player's attempts at the dragon raids.</summary>
public class DragonDate1
{
    /// <summary>The battles fought today, whatever the name says.</summary>
    public int remainingBattleNum;
    public int sweepNum;
    public int canBuySweepNum;

    /// <summary>The kings who hold court, numbered from 1; 10 is nobody.</summary>
    public int[] openingIds = [10, 10, 10, 10, 10, 10];

    /// <summary>The raids by their number.</summary>
    public Dictionary<int, DragonDate2> m_DragonDate2 = [];

    public void Set(GetDragonRaidInfoSC raids)
    {
        (remainingBattleNum, sweepNum, canBuySweepNum) = (raids.battleNum, raids.sweepNum, raids.canBuySweepNum);
        raids.openingIds.CopyTo(0, openingIds, 0, Math.Min(raids.openingIds.Count, openingIds.Length));
        m_DragonDate2.Clear();
        foreach (var raid in raids.battles)
            m_DragonDate2[raid.id] = new() { id = raid.id, difficultyLevel = raid.difficultyLevel };
    }
}
