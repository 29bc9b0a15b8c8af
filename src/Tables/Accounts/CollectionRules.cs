namespace Fernreach.Tables.Accounts;

public partial class JxBadgeAdditionInfo
{
    public const int Any = 99;

    public bool IsForEveryCreature => m_additionPet1 == Any && m_additionPet2 == Any && m_additionPetAttribute == Any;
}

public partial class JxPersonalityInfo
{
    /// <summary>The levels of a mount whose bonuses count.</summary>
    public IEnumerable<JxMountAttributeInfo> LevelsReached(Mount mount)
    {
        int? ladder = m_MountList.Find(row => row.m_mountId == mount.mountId)?.m_mountAttributeId;
        return m_mountAttributeList.Where(row => row.m_attributeId == ladder && row.m_mountLevel <= mount.level);
    }
}

public partial class JxMountAttributeInfo
{
    /// <summary>What leaving this level for the next costs.</summary>
    public IEnumerable<(int Id, int Need)> Costs() =>
        new (int Id, int Need)[]
        {
            (m_Item1Id, m_Item1Amount),
            (m_Item2Id, m_Item2Amount),
            (m_Item3Id, m_Item3Amount),
        }.Where(cost => cost.Id != 0);
}

/// <summary>What the progress towards a badge or title counts.</summary>
public enum BadgeGoal
{
    Level = 1,
    Species,
    Catches,
    Wins,
    Mounts,
}
