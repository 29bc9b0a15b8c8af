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

    public void Set(GetDragonRaidInfoSC raids)
    {
        (remainingBattleNum, sweepNum, canBuySweepNum) = (raids.battleNum, raids.sweepNum, raids.canBuySweepNum);
        raids.openingIds.CopyTo(0, openingIds, 0, Math.Min(raids.openingIds.Count, openingIds.Length));
    }
}
