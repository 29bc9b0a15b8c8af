/*
 * Turns the short entries of two sections into flat rows of the property tables, where members,
 * stats and levels sit in numbered columns. Derive hands a group to AddGroup, which writes four
 * bonus rows, a member set, an unlock condition and the group row that ties them together by id.
 * For a series it goes through the bonds, and AddBond writes one row for the bond and one for each
 * step of the series. Both pass their member lists through Padded, so that the numbered columns
 * can be filled whatever the count.
 */
namespace Fernreach.Content.Tables.Hooks;

/// <summary>Spreads each line of <c>groups</c> and of <c>bondSeries</c> over the lists that the game reads.</summary>
public sealed class BondRows : ITableHook
{
    /// <summary>
    /// The row types have four bonus columns and five member columns, filled below by fixed index,
    /// so neither number can change on its own.
    /// </summary>
    private const int Levels = 4,
        MostMembers = 5;

    /// <summary>After the species.</summary>
    public int Order => 900;

    public void Derive(TableBuild build)
    {
        foreach (var group in build.Section<GroupSource>("groups"))
            AddGroup(build, group);
        foreach (var series in build.Section<Series>("bondSeries"))
        foreach (var bond in series.Bonds)
            AddBond(build, series, bond);
    }

    /// <summary>
    /// Appends five zeros, so that indexes 0 to 4 exist however short the list is: [7, 9] becomes
    /// [7, 9, 0, 0, 0, 0, 0], and the columns without a member get 0.
    /// </summary>
    private static int[] Padded(List<int> species) => [.. species, .. new int[MostMembers]];

    private static void AddGroup(TableBuild build, GroupSource group)
    {
        var (table, id, members) = (build.Tables.Property, group.Id, Padded(group.Members));
        build.Require(group.Members.Count is >= 2 and <= MostMembers, group, "a group has two to five members");
        build.Require(group.Stats.Count is 1 or 2, group, "a group raises one or two stats");
        // A species that isn't found gives null and passes here; its id is looked up by
        // CreatureReferences, which covers the set rows.
        build.Require(
            group.Members.TrueForAll(member => build.Tables.Species(member)?.m_superiorId is null or 0),
            group,
            "a member that evolves loses its place: use final forms"
        );
        // A bonus id is the group id with the level as its last digit: group 12 gets 121 to 124.
        // The group row below refers to the same four ids.
        int[] bonuses = [.. Enumerable.Range(1, Levels).Select(level => id * 10 + level)];
        // A stat is stored as its place in StatOrder counted from 1, since IndexOf gives -1 for a
        // stat that isn't there and 0 then stands for none. The added zeros let stats[1] be read
        // when the group names one stat.
        int[] stats = [.. group.Stats.Select(stat => JxRbGroupAbilityData.StatOrder.ToList().IndexOf(stat) + 1), 0, 0];
        foreach (var (index, bonus) in bonuses.Index())
        {
            // Grows by one Share per level: 0.05 gives 0.05, 0.10, 0.15 and 0.20. Both stat
            // columns get the same figure.
            float share = group.Share * (index + 1);
            JxRbGroupAbilityData ability = new() { m_groupIncreaseId = bonus };
            (ability.m_groupIType_1, ability.m_increasePercent_1) = (stats[0], share);
            (ability.m_groupIType_2, ability.m_increasePercent_2) = (stats[1], share);
            table.m_RbGroupAbilityList.Add(build.From(group, ability));
        }

        JxRbGroupSetData set = new() { m_setId = id, m_setNum = group.Members.Count };
        (set.m_rbId_1, set.m_rbId_2, set.m_rbId_3, set.m_rbId_4, set.m_rbId_5) = (
            members[0],
            members[1],
            members[2],
            members[3],
            members[4]
        );
        // A Task above 0 decides the condition, and Level is then ignored.
        JxRbGroupUnlockCondData unlock = new()
        {
            m_unlockConditionId = id,
            m_conditionType_1 = (int)(group.Task > 0 ? GroupUnlock.Task : GroupUnlock.PlayerLevel),
            m_conditionArgs_1 = group.Task > 0 ? group.Task : group.Level,
        };
        // The group, its set and its unlock condition share one id, so the three rows find each
        // other without a numbering of their own.
        JxRbGroupData row = new()
        {
            m_groupId = id,
            m_groupName = group.Name,
            m_groupUnlockCondition = id,
            m_setId = id,
            m_rbGroupType = group.Tab,
            m_elementEffect = group.Element == JxRBElementType.E_ALL ? JxRbGroupData.EveryElement : (int)group.Element,
        };
        (row.m_abilityIncrease_1, row.m_abilityIncrease_2, row.m_abilityIncrease_3, row.m_abilityIncrease_4) = (
            bonuses[0],
            bonuses[1],
            bonuses[2],
            bonuses[3]
        );
        (row.m_abilityCondition_1, row.m_abilityCondition_2, row.m_abilityCondition_3, row.m_abilityCondition_4) = (
            1,
            2,
            3,
            4
        );
        table.m_RbGroupSetList.Add(build.From(group, set));
        table.m_RbGroupUnlockCondList.Add(build.From(group, unlock));
        table.m_RbGroupList.Add(build.From(group, row));
    }

    private static void AddBond(TableBuild build, Series series, Bond bond)
    {
        var (table, members) = (build.Tables.Property, Padded(bond.Members));
        JxPetBookFettersData row = new()
        {
            m_petBookFettersId = series.Id,
            m_petBookFettersName = series.Name,
            m_uclockLv = series.Level,
            m_fettersId = bond.Id,
            m_fettersName = bond.Name,
            m_picId = bond.Picture,
        };
        (row.m_fettersPet_1, row.m_fettersPet_2, row.m_fettersPet_3, row.m_fettersPet_4, row.m_fettersPet_5) = (
            members[0],
            members[1],
            members[2],
            members[3],
            members[4]
        );
        table.m_PetBookFettersList.Add(build.From(series, row));
        // Steps belong to the series, so its bonds share conditions and numbers and differ only in
        // effect, element and share. A series without steps gives its bonds no level rows.
        foreach (var (index, step) in series.Steps.Index())
        {
            // The effect number counts from 1, unlike a group's share: a Share of 0.02 gives 1.02
            // at level 1 and 1.06 at level 3.
            JxPetBookFettersSysData level = new()
            {
                m_fettersId = bond.Id,
                m_fettersLv = index + 1,
                m_fettersType = (int)step.Condition,
                m_fettersNumber = step.Number,
                m_fettersEffectType = bond.Effect,
                m_petElement = (int)bond.Element,
                m_fettersEffectNumber = 1 + bond.Share * (index + 1),
            };
            table.m_PetBookFettersSysList.Add(build.From(series, level));
        }
    }

    private sealed class GroupSource
    {
        public int Id { get; set; }
        public string Name { get; set; } = "";
        public int Tab { get; set; }
        public int Level { get; set; }
        public int Task { get; set; }
        public JxRBElementType Element { get; set; }
        public List<PBCardAblityType> Stats { get; } = [];
        public float Share { get; set; }
        public List<int> Members { get; } = [];
    }

    private sealed class Series
    {
        public int Id { get; set; }
        public string Name { get; set; } = "";
        public int Level { get; set; }
        public List<Step> Steps { get; } = [];
        public List<Bond> Bonds { get; } = [];
    }

    private sealed class Step
    {
        public BondCondition Condition { get; set; }
        public int Number { get; set; }
    }

    private sealed class Bond
    {
        public int Id { get; set; }
        public string Name { get; set; } = "";
        public int Picture { get; set; }
        public int Effect { get; set; }
        public JxRBElementType Element { get; set; }
        public float Share { get; set; }
        public List<int> Members { get; } = [];
    }
}
