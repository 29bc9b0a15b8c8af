namespace Fernreach.Client.Creatures.Store;

/// <summary>The free and paid attempts at raising a star.</summary>
[Unused]
public sealed class StarLvData
{
    public int m_FreeTimes;
    public int m_PayTimes;
    public int m_StarBuyValue;
    public int m_StarAllBuyValue;
}
