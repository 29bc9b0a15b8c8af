namespace Fernreach.Tables.Accounts;

public partial class JxLocalTypeValueInfo
{
    /// <summary>The first id; 0 without one.</summary>
    public int Id => Ids().FirstOrDefault();

    /// <summary>The first number; 0 without one.</summary>
    public int Number => Numbers().FirstOrDefault();

    public List<int> Ids() => TableText.Numbers(m_ids);

    public List<int> Numbers() => TableText.Numbers(m_nums);
}

public partial class JxAppearDisInfo
{
    /// <summary>1 for the nearest creatures, up to 6.</summary>
    public int BandOf(int distance) =>
        1
        + new[] { m_mostNearDistance, m_moreNearDistance, m_nearDistance, m_middleDistance, m_farDistance }.Count(
            bound => distance >= bound
        );
}

public partial class JxLocalTiredInfo
{
    /// <summary>The least fatigue with which an encounter may start.</summary>
    public int EncounterTotal => m_encountersCost + m_battleCompleteCost;
}
