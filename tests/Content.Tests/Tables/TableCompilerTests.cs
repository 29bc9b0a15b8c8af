/*
 * Compiles YAML tables and checks the loaded rows or the reported mistakes. Compile writes each
 * source to a numbered folder, runs a fixed set of hooks and returns the errors; the test of
 * materials calls RunTables itself with the one hook it needs. SpeciesSection and Source form a
 * small hook of the tests' own, which shows that rows can be derived from a section that is no
 * table.
 */
namespace Fernreach.Content.Tests.Tables;

public sealed class TableCompilerTests : CompilerTest
{
    [Fact]
    public void Several_files_feed_one_table_through_defaults_columns_names_and_formulas()
    {
        // The first source uses tonic and brew, which only the second defines, so names must hold
        // across files and in any order.
        var errors = Compile(
            """
            items.dropList:
              - { dropId: 7, desc: "${tonic};${brew}", dropInfoList: [[tonic, 2], [gold, 150]] }
            items.itemList: [{ id: ItemId.Gold, type: currency }]
            names: { gold: ItemId.E_GOLD }
            pets:
              lvExpList: [{ for: 1..3, lv: n, needExp: "max(20, 2.5 * (n + 1)^2)" }]
              megaEvoCntx.costInfoList: [{ costId: 1 }]
            """,
            """
            items.itemList:
              defaults: { qulity: green, compoundItemList: [tonic], medicineEffectInfo: { hpCoverType: static } }
              columns: [as, id, name]
              rows:
                - [tonic, 11, Tonic, { medicineEffectInfo: { hpCoverVal: 30 }, compoundItemList: [brew] }]
                - { as: brew, id: tonic + 1, qulity: blue, isPiece: true }
            pets.megaEvoCntx: { costInfoList: [{ costId: 2 }] }
            xml.storyChat: [{ storyChatId: 4, chatContent: "a < b" }]
            """
        );

        Assert.Empty(errors);
        var tables = GameTables.Load(Packaged);
        // The sources fill only a few tables, yet each table file must exist and load.
        Assert.All(TableFiles.All.Values, file => tables.Root(file));
        // Gold has quality 0, because the defaults hold only for the rows listed under them, not
        // for the whole table.
        Assert.Equal(
            [(100000001, 0), (11, 2), (12, 3)],
            tables.Items.m_itemList.Select(row => (row.m_id, row.m_qulity))
        );
        var tonic = tables.Item(11)!;
        // Defaults merge into a nested object: the type comes from them and the 30 from the row. A
        // list in the row replaces the default list instead, so 12 stands alone below.
        Assert.Equal((1, 30), (tonic.m_medicineEffectInfo!.m_hpCoverType, tonic.m_medicineEffectInfo.m_hpCoverVal));
        Assert.Equal([12], tonic.m_compoundItemList);
        Assert.Equal("11;12", tables.Drop(7)!.m_desc);
        Assert.Equal([2, 150], tables.Drop(7)!.m_dropInfoList.Select(stack => stack.m_amount));
        // 2.5 * (n + 1)^2 gives 10, 22.5 and 40 for n from 1 to 3. The first is raised to 20 by
        // max, and the second is rounded up to 23.
        Assert.Equal([20, 23, 40], tables.Pets.m_lvExpList.Select(row => row.m_needExp));
        // One file writes the path with dots, the other nests the list; both rows end up in the
        // same list.
        Assert.Equal(2, tables.Pets.m_megaEvoCntx!.m_costInfoList.Count);
        Assert.Contains("a &lt; b", DataScrambler.UnpackText(File.ReadAllBytes($"{Packaged}/Xml/RC2/storyChat.rc2")));
    }

    [Theory]
    [InlineData("items.itemList:\n- { id: 1 }\n- { id: 2, colour: red }", "has no field 'colour'")]
    [InlineData("\n\nitems.shelves: []", "has no field 'shelves'")]
    [InlineData("\n\nshelves: []", "no table or section")]
    [InlineData("items.itemList:\n- { id: 1 }\n- { id: 1 }", "already defined at content/tables/0/rows.yaml(2)")]
    [InlineData("items.itemList: [{ id: 1 }]\nitems.dropList:\n- { dropInfoList: [[2, 1]] }", "there is no item 2")]
    [InlineData("\n\nitems.itemList: [{ id: tonic }]", "nothing is called 'tonic'")]
    [InlineData("\n\nitems.itemList: [{ id: 1.5 }]", "whole number")]
    [InlineData("\n\nitems.itemList: [{ id: 1 + }]", "not a number")]
    [InlineData("\n\nitems.itemList: [{ as: loop, id: loop }]", "defined by itself")]
    [InlineData("\n\npets.lvExpList: [[1, 2, 3]]", "at most 2 values")]
    [InlineData("userData.expInfoList:\n- [1, 5]\n- [3, 5]", "expected 2 here")]
    [InlineData("items.itemList:\n- { id: 1 }\n- { id: 1, id: 2 }", "Duplicate key")]
    public void A_mistake_is_reported_once_with_its_file_and_line(string source, string problem)
    {
        var error = Assert.Single(Compile(source));
        Assert.StartsWith("content/tables/0/rows.yaml(3)", error);
        Assert.Contains(problem, error);
    }

    [Fact]
    public void A_material_that_nothing_takes_or_gives_is_reported()
    {
        // Item 1 drops somewhere but goes into nothing; item 2 is used in forging but comes from
        // nowhere.
        Write(
            "content/tables/rows.yaml",
            "items.itemList:",
            "- { id: 1, type: horm, droppingLevelList: [9] }",
            "- { id: 2, type: horm }",
            "items.forgingList: [{ matItemList: [[2, 1]] }]"
        );

        var errors = RunTables(new ItemPurposes());

        Assert.Collection(
            errors,
            error => Assert.Matches(@"\(2\).*no use", error),
            error => Assert.Matches(@"\(3\).*no source", error)
        );
    }

    [Fact]
    public void A_hook_derives_rows_from_a_section_of_its_own_and_is_blamed_at_that_line()
    {
        // Scratch is defined and Ember is not, so just one of the two learned moves is reported,
        // at the line of the species.
        var error = Assert.Single(
            Compile(
                "skills.activeSkillList: [{ id: Scratch }]\nspecies:\n- { id: 5, elementType1: fire, learns: { Scratch: 1, Ember: 4 } }"
            )
        );
        Assert.Matches($@"\(3\).*no move {(int)SkillId.Ember}", error);
        // The tables can be loaded in spite of the reported mistake.
        Assert.Equal((int)JxRBElementType.E_FIRE, GameTables.Load(Packaged).Species(5)!.m_elementType1);
    }

    private List<string> Compile(params string[] sources)
    {
        // The index becomes the folder's name, hence the "0" in the paths of the expected errors.
        foreach (var (index, source) in sources.Index())
            Write($"{TableStep.SourceFolder}/{index}/rows.yaml", source);
        return RunTables(
            new SpeciesSection(),
            new XmlTables(),
            new UniqueKeys(),
            new RowLayout(),
            new ItemReferences(),
            new CreatureReferences()
        );
    }

    private sealed class SpeciesSection : ITableHook
    {
        public void Derive(TableBuild build)
        {
            foreach (var source in build.Section<Source>("species"))
            {
                build.Tables.Pets.m_characterList.Add(source.Row);
                foreach (var move in source.Learns.Keys)
                    build.Tables.Pets.m_characterGrowSkillList.Add(
                        build.From(source, new JxLocalCharacterGrowSkillInfo { m_skillId = (int)move })
                    );
            }
        }
    }

    private sealed class Source
    {
        /// <summary>
        /// The fields of the row stand beside "learns" in the same mapping, as in { id: 5,
        /// elementType1: fire, learns: ... }, with no key for the row itself.
        /// </summary>
        [Inline]
        public JxLocalCharacterInfo Row { get; } = new();

        public Dictionary<SkillId, int> Learns { get; } = [];
    }
}
