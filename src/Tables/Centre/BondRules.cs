using static Fernreach.Tables.Creatures.PBCardAblityType;

namespace Fernreach.Tables.Centre;

/// <summary>What the members of a bond must reach for a level.</summary>
public enum BondCondition
{
    Quality = 1,
    Star = 2,
    Level = 3,

    /// <summary>Owning them is enough.</summary>
    Owned = 4,
}

/// <summary>The effects of a bond that act in battle. Those from 1 to 6 raise the stat of that number.</summary>
public enum BondEffect
{
    /// <summary>Of moves of the element.</summary>
    MovePower = 13,

    /// <summary>From attackers of the element.</summary>
    DamageTaken = 14,

    /// <summary>To targets of the element.</summary>
    DamageDealt = 15,
}

/// <summary>What opens a group.</summary>
public enum GroupUnlock
{
    PlayerLevel = 1,
    CreatureCount = 2,
    Task = 3,
}

public partial class JxRbGroupData
{
    /// <summary>The element of a group that strengthens every creature.</summary>
    public const int EveryElement = 18;

    /// <summary>By level, from 1.</summary>
    public int[] Bonuses => [m_abilityIncrease_1, m_abilityIncrease_2, m_abilityIncrease_3, m_abilityIncrease_4];

    /// <summary>By level, from 1.</summary>
    public int[] Conditions => [m_abilityCondition_1, m_abilityCondition_2, m_abilityCondition_3, m_abilityCondition_4];

    public int TopLevel => 1 + Bonuses.Skip(1).TakeWhile(id => id != 0).Count();
}

public partial class JxRbGroupAbilityCondData
{
    /// <summary>Every creature has at least the first quality and one star.</summary>
    public bool AsksForNothing => m_qualityNeed <= 1 && m_starNeed <= 1;

    public bool IsMetBy(Card? card) => card != null && card.quality >= m_qualityNeed && card.star >= m_starNeed;
}

public partial class JxRbGroupAbilityData
{
    /// <summary>The groups number the stats in an order of their own, from 1.</summary>
    public static readonly IReadOnlyList<PBCardAblityType> StatOrder =
    [
        E_HP,
        E_SPEED,
        E_PHYDMG,
        E_SPECIAL_DMG,
        E_PHYDEF,
        E_SPECIAL_DEF,
    ];

    /// <summary>The first empty slot after the first ends the list, and of two slots for one stat the later counts.</summary>
    public Dictionary<PBCardAblityType, float> Shares()
    {
        (int Type, float Share)[] slots =
        [
            (m_groupIType_1, m_increasePercent_1),
            (m_groupIType_2, m_increasePercent_2),
            (m_groupIType_3, m_increasePercent_3),
            (m_groupIType_4, m_increasePercent_4),
            (m_groupIType_5, m_increasePercent_5),
            (m_groupIType_6, m_increasePercent_6),
        ];
        Dictionary<PBCardAblityType, float> shares = [];
        foreach (var (type, share) in slots.TakeWhile((slot, index) => index == 0 || slot.Type != 0))
            if (type >= 1 && type <= StatOrder.Count)
                shares[StatOrder[type - 1]] = share;
        return shares;
    }
}

public partial class JxPetBookFettersData
{
    /// <summary>By slot; 0 for a slot without a member.</summary>
    public int[] Species => [m_fettersPet_1, m_fettersPet_2, m_fettersPet_3, m_fettersPet_4, m_fettersPet_5];
}

public partial class JxPetBookFettersSysData
{
    public bool ActsInBattle => m_fettersEffectType >= (int)BondEffect.MovePower;

    public bool IsMetBy(Card card) =>
        (BondCondition)m_fettersType switch
        {
            BondCondition.Quality => card.quality >= m_fettersNumber,
            BondCondition.Star => card.star >= m_fettersNumber,
            BondCondition.Level => card.level >= m_fettersNumber,
            _ => true,
        };
}

public partial class JxPropertyInfo
{
    public JxRbGroupData? Group(int id) => m_RbGroupList.Find(row => row.m_groupId == id);

    /// <summary>The species that each place of a group asks for.</summary>
    public int[] SpeciesOf(JxRbGroupData group) =>
        m_RbGroupSetList.Find(row => row.m_setId == group.m_setId) is { } set
            ? [.. new[] { set.m_rbId_1, set.m_rbId_2, set.m_rbId_3, set.m_rbId_4, set.m_rbId_5 }.Take(set.m_setNum)]
            : [];

    public JxRbGroupUnlockCondData? UnlockOf(JxRbGroupData? group) =>
        m_RbGroupUnlockCondList.Find(row => row.m_unlockConditionId == group?.m_groupUnlockCondition);

    public JxRbGroupAbilityCondData? ConditionOf(JxRbGroupData? group, int level) =>
        m_RbGroupAbilityCondList.Find(row =>
            row.m_abilityCondtionId == group?.Conditions.ElementAtOrDefault(level - 1)
        );

    public JxRbGroupAbilityData? BonusOf(JxRbGroupData? group, int level) =>
        m_RbGroupAbilityList.Find(row => row.m_groupIncreaseId == group?.Bonuses.ElementAtOrDefault(level - 1));

    /// <summary>The highest level, up to 4, whose condition every member meets. A group with an empty place has 0.</summary>
    public int GroupLevel(JxRbGroupData group, IReadOnlyList<Card?> members) =>
        Enumerable
            .Range(1, group.Conditions.Length)
            .LastOrDefault(level => ConditionOf(group, level) is { } need && members.All(need.IsMetBy));

    public JxPetBookFettersSysData? BondLevel(int bondId, int level) =>
        m_PetBookFettersSysList.Find(row => row.m_fettersId == bondId && row.m_fettersLv == level);

    /// <summary>The level of a bond for whoever owns these creatures: as high as its weakest species allows.</summary>
    /// <param name="owned">See <see cref="JxLocalCharacterList.ByForm"/>.</param>
    public int BondLevelOf(JxPetBookFettersData bond, ILookup<int, Card> owned) =>
        bond.Species.Where(id => id > 0).Min(id => BondLevelWith(bond, BestMember(bond, owned[id])));

    public Card? BestMember(JxPetBookFettersData bond, IEnumerable<Card> candidates) =>
        candidates.MaxBy(card => (BondLevelWith(bond, card), card.level));

    /// <summary>How many of a bond's levels, one after the other, a creature is good enough for.</summary>
    private int BondLevelWith(JxPetBookFettersData bond, Card? card)
    {
        int level = 0;
        while (card != null && BondLevel(bond.m_fettersId, level + 1)?.IsMetBy(card) == true)
            level++;
        return level;
    }
}
