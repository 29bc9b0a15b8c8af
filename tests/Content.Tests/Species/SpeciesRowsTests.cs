/*
 * Compiles short species tables and checks how the rows are linked, or which line is blamed.
 * Compile first writes the creature model "pip", which the defaults in Header name for each
 * species, then the table, and returns the errors. The columns give a species' id, the one it
 * evolves from and the level at which it does.
 */
namespace Fernreach.Content.Tests.Species;

public sealed class SpeciesRowsTests : CompilerTest
{
    private const string Header = """
        species:
          defaults: { name: Pip, modelName: pip, elements: [fire], stats: [1, 2, 3, 9, 5, 6] }
          columns: [id, from, at]
          rows:
        """;

    [Fact]
    public void Lines_branches_megas_and_flash_twins_are_linked_as_the_game_reads_them()
    {
        Assert.Empty(
            Compile(
                "[1, 0, 0]",
                "[2, 1, 16]",
                "[3, 2, 30]",
                "[9, 3, 45, { mega: true }]",
                "[4, 0, 0]",
                "[5, 4, 20]",
                "[6, 4, 20]"
            )
        );

        var tables = GameTables.Load(Packaged);
        Assert.Equal(
            [(1, 1, 2, 0), (2, 2, 3, 0), (3, 3, 0, 0), (9, 4, 0, 3), (4, 1, 5, 0), (5, 3, 0, 4), (6, 3, 0, 4)],
            tables
                .Pets.m_characterList.Where(row => row.m_isFlash == 0)
                .Select(row => (row.m_id, row.m_petRank, row.m_superiorId, row.m_prePetId))
        );
        // The list holds one row per evolving species, so the two branches of 4 share one, and
        // flash twins add none.
        Assert.Equal(
            [(1, 16), (2, 30), (3, 45), (4, 20)],
            tables.Pets.m_characterEvolutionList.Select(row => (row.m_evolutionCondId, row.m_needLv))
        );
        // The twin of species 1 has the id 10000 + 1 and leads to the twin of species 2. With a
        // single element the second is -1, and the fourth stat, 9, is the magical damage.
        var flash = tables.Species(10001)!;
        Assert.Equal(
            (10002, 1, -1, 9),
            (flash.m_superiorId, flash.m_cid, flash.m_elementType2, flash.m_abilityInfo!.m_magicalDmg)
        );
    }

    [Theory]
    [InlineData("[3, 1, 16]", "must follow")]
    [InlineData("[3, 0, 0, { modelName: nobody }]", "no creature model")]
    [InlineData("[3, 0, 0, { stats: [1] }]", "six stats")]
    public void A_wrong_row_names_its_line(string row, string problem)
    {
        var error = Assert.Single(Compile("[1, 0, 0]", "[2, 0, 0]", row));

        Assert.Contains("species.yaml(7)", error);
        Assert.Contains(problem, error);
    }

    private List<string> Compile(params string[] rows)
    {
        Write($"{ModelLibrary.Folder}/creatures/pip.model", "model pip", "ball gold 50 0,50,0");
        Write($"{TableStep.SourceFolder}/species.yaml", [Header, .. rows.Select(row => $"    - {row}")]);
        return RunTables(new SpeciesRows());
    }
}
