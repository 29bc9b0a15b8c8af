namespace Fernreach.Tables.Centre;

public partial class JxElfCenterInfo
{
    /// <summary>The step above a store's capacity; null at the top, or for a capacity that is no step.</summary>
    public JxLocalComputerCapacityData? NextCapacityStep(int storeType, int capacity) =>
        m_localComputerCapacityDataList
            .Where(row => row.m_storeType == storeType)
            .SkipWhile(row => row.m_storeContent != capacity)
            .ElementAtOrDefault(1);
}

public partial class JxLocalPlayerSkillSysData
{
    /// <param name="gradeOf">The player's grade in a skill; null for one not learned.</param>
    public bool IsLocked(Func<int, int?> gradeOf) => m_frontSkillId > 0 && !(gradeOf(m_frontSkillId) >= m_frontSkillLv);
}

public partial class JxPropertyInfo
{
    public int ResearchUnlockCost => m_RoughResearchSysList.LastOrDefault()?.m_roughResearchUnlockCost ?? 0;

    public JxRoughResearchData? RoughStone(int itemId) => m_RoughResearchList.Find(row => row.m_roughId == itemId);

    public JxRbAbilityData? TraitOfStone(int itemId) =>
        itemId > 0 ? m_RbAbilityList.Find(row => row.m_rbAbilityStoneId == itemId) : null;

    /// <summary>Crystals that end a stone's research at once. Every started minute is paid.</summary>
    public int ResearchFinishPrice(int secondsLeft) =>
        (m_RoughResearchSysList.LastOrDefault()?.m_acceleratePrice ?? 1) * ((secondsLeft + 59) / 60);
}

public partial class JxRoughResearchData
{
    public TimeSpan Duration => TimeSpan.FromHours(m_researchTime);
}
