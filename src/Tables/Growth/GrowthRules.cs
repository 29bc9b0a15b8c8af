/*
 * Checks evolution requirements and works out experience gains, reset prices and effort bonuses
 * from growth table rows. Each method reads only its own row or its arguments and changes neither,
 * so calls need no order. The effort bonus relies on tiers that arrive with ascending ceilings.
 */
namespace Fernreach.Tables.Growth;

public partial class JxLocalCharacterEvolutionCond
{
    /// <summary>Tests the creature only, not the items.</summary>
    public bool IsMetBy(Card card) =>
        card.level >= m_needLv
        && card.awakenLevel >= m_needAwakeLv
        && card.star >= m_needStar
        && card.quality >= m_needBreakLv;
}

public partial class JxLocalCharacterImproveCond
{
    public const int MaxLevel = 5;

    /// <summary>
    /// Entries past MaxLevel are ignored. With needs of 10, 20 and 30, level 0 with 5 experience
    /// that gains 30 ends at level 2 with 5 left.
    /// </summary>
    public (int Level, int Exp) Add(int level, int exp, int gained) =>
        Levelling.Add([.. m_needExpList.Take(MaxLevel)], level, exp + gained);
}

public partial class JxLocalAwakenExpList
{
    /// <summary>
    /// A level outside 0 to 7 gives 0.
    /// </summary>
    public int At(int awakeningLevel) =>
        new[]
        {
            m_awakenExp_0,
            m_awakenExp_1,
            m_awakenExp_2,
            m_awakenExp_3,
            m_awakenExp_4,
            m_awakenExp_5,
            m_awakenExp_6,
            m_awakenExp_7,
        }.ElementAtOrDefault(awakeningLevel);
}

public partial class JxLocalCharacterResetInfo
{
    /// <summary>The price of one reset with some values locked: new stacks, one per item.</summary>
    public List<ResetItem> CostWith(int lockedCount)
    {
        // With nothing locked the index is -1, which yields null for each list; OfType drops those
        // nulls below.
        var locks = new[] { m_lockItemList, m_lockItemList2, m_lockItemList3 }.Select(list =>
            list.ElementAtOrDefault(lockedCount - 1)
        );
        var items = m_resetItemList
            .Concat(locks.OfType<ResetItem>())
            .GroupBy(stack => stack.m_itemId, stack => stack.m_itemAmount);
        return [.. items.Select(item => new ResetItem { m_itemId = item.Key, m_itemAmount = item.Sum() })];
    }
}

public partial class JxEffortValue
{
    /// <summary>The stat points that effort points are worth along the tiers of one stat.</summary>
    public static int BonusOf(IEnumerable<JxEffortValue> tiers, int effort)
    {
        var (bonus, floor) = (0f, 0);
        // The test runs before each tier, against the floor that the previous pass set.
        foreach (var tier in tiers.TakeWhile(_ => effort > floor))
        {
            // Ceilings of 100 and 255 at rates 1 and 0.5 turn 150 effort into 100 + 25 = 125.
            bonus += (Math.Min(effort, tier.m_BaseStatMaxCount) - floor) * tier.m_abilityTransform;
            floor = tier.m_BaseStatMaxCount;
        }
        // Fractions are cut once, after all tiers are summed.
        return (int)bonus;
    }
}
