namespace Fernreach.Client.Data.Players;

/// <summary>The price of fatigue, and how often it can still be bought today.</summary>
public sealed class TiredCntx
{
    public int v_remindBuyTimes;
    public int v_needCrystal;
    public int v_addCount;

    public void Set(BugFatigueSC bought) =>
        (v_remindBuyTimes, v_needCrystal, v_addCount) = (
            bought.remainingBuyTimes,
            bought.consumedCrystal,
            bought.addFatigue
        );
}
