/*
 * Turns each line of "stones" into an item and a forging recipe, and writes the stone's id and
 * shard numbers into its trait's row. Quality picks the line of "stoneGrades" that sets the
 * shards, gold and sale price, so stones of one quality share them. The Order puts this before
 * ItemRows, which fills the fields left blank here, such as the icon.
 */
namespace Fernreach.Content.Tables.Hooks;

/// <summary>Makes an item and a forging row of each line of <c>stones</c>, and joins its characteristic to them.</summary>
public sealed class StoneRows : ITableHook
{
    /// <summary>The search by name adds this to what is typed.</summary>
    private const string NameEnding = " Stone";
    private const int TraitShard = 100500022;

    /// <summary>Before the items are completed.</summary>
    public int Order => 50;

    public void Derive(TableBuild build)
    {
        // ToDictionary throws when two grades have the same quality, so each quality may have one
        // line only.
        var grades = build.Section<Grade>("stoneGrades").ToDictionary(grade => grade.Quality);
        foreach (var stone in build.Section<Stone>("stones"))
        {
            var trait = build.Tables.Property.m_RbAbilityList.Find(row => row.m_rbAbilityId == (int)stone.Trait);
            // Both lookups must succeed before anything is written, so a reported stone leaves no
            // half-joined rows.
            if (trait == null || !grades.TryGetValue(stone.Quality, out var grade))
                build.Report(stone, "its characteristic or its grade has no row");
            else
                Add(build, stone, trait, grade);
        }
    }

    private static void Add(TableBuild build, Stone stone, JxRbAbilityData trait, Grade grade)
    {
        // Equal numbers fail too: a grade that costs 10 shards may yield 9 at most. Otherwise
        // making and breaking stones would cost no shards, or even gain some.
        build.Require(grade.Yields < grade.Shards, grade, "breaking must return less than making costs");
        (trait.m_rbAbilityStoneId, trait.m_rbAbilityType) = (stone.Id, stone.Kind);
        (trait.m_SynthesisNumber, trait.m_decomposeNumber) = (grade.Shards, grade.Yields);
        // The source is stated here because ItemSources does not look at forging recipes. It also
        // keeps ItemSources from falling back to Events.
        JxLocalItemInfo item = new()
        {
            m_id = stone.Id,
            m_type = (int)ItemType.E_CHARACTERISTIC_STONE,
            m_name = trait.m_rbAbilityName + NameEnding,
            m_desc = $"It echoes the trait {trait.m_rbAbilityName}.",
            m_qulity = (int)stone.Quality,
            m_sellPrice = grade.SellPrice,
            m_droppingLevelList = { (int)ItemSource.StoneStudy },
        };
        // The amount of shards is the same grade.Shards that went into m_SynthesisNumber above, so
        // the recipe and the trait's row agree.
        JxLocalEquipmentForging recipe = new()
        {
            m_orderId = stone.Id,
            m_equipmentId = stone.Id,
            m_forgingNeedGold = grade.Gold,
            m_matItemList =
            {
                new() { m_id = TraitShard, m_amount = grade.Shards },
            },
        };
        build.Tables.Items.m_itemList.Add(build.From(stone, item));
        build.Tables.Items.m_forgingList.Add(build.From(stone, recipe));
    }

    private sealed class Stone
    {
        public int Id { get; set; }
        public Characteristic Trait { get; set; }
        public int Kind { get; set; }
        public ItemQuality Quality { get; set; }
    }

    private sealed class Grade
    {
        public ItemQuality Quality { get; set; }
        public int Shards { get; set; }
        public int Gold { get; set; }
        public int Yields { get; set; }
        public int SellPrice { get; set; }
    }
}
