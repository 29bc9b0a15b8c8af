/*
 * Compiles a small map from YAML and checks the tables that come out, or the one complaint that a
 * spoilt copy of it brings. Both tests start from Glade: the first takes it as it stands and reads
 * the trainer back through GameTables, the second swaps one piece of its text per case. Compile
 * writes the source into the map folder, runs the compiler and hands back its errors, so an empty
 * list means success.
 */
namespace Fernreach.Content.Tests.Maps;

public sealed class MapCompilerTests : CompilerTest
{
    private const string Glade = """
        surfaces: [{ name: floor, color: 88C465 }]
        themes: [{ name: meadow, haze: CFE9DD, arena: RBNG_BattleScene_Plane }]
        terrain: [{ mark: "." }, { mark: "#", solid: true }, { mark: "v", tuft: grass }]
        maps:
          - id: 7
            start: [2, 4]
            grid: |
              #######
              #vv...#
              #vv...#
              ##...##
              #.....#
              #######
            portals: []
            grass: [{ id: 110810002, at: [1, 1], wild: [[5, 3, 1]] }]
            npcs: [{ id: 110400101, at: [4, 3], facing: 90, blocks: South, team: [[5, 4], [6, 8]], challenge: [Halt, Fight] }]
        """;

    [Fact]
    public void A_trainer_gets_a_team_and_bars_the_road_from_wall_to_wall_whichever_way_they_face()
    {
        Assert.Empty(Compile(Glade));

        var tables = GameTables.Load(Packaged);
        var trainer = tables.Npc(110400101)!;
        Assert.True(trainer.IsStage);
        // The second number of each pair in the team is the level, so [[5, 4], [6, 8]] gives 4 and
        // 8.
        Assert.Equal([4, 8], trainer.m_petList.Select(id => tables.Enemy(id)!.m_lv));
        Assert.Equal(0, trainer.m_normalChatId);
        Assert.NotEqual(0, trainer.m_battleChatId);

        // The gap is three cells wide, and its middle lies one cell behind the trainer, who looks east.
        var placed = Assert.Single(tables.Map(7).m_mapNpcList);
        // A cell measures 2 units, so the three open cells of "##...##" make a width of 6, and one
        // cell back is -2.
        Assert.Equal(6, placed.m_subColliderSize!.x, 0.01);
        Assert.Equal(-2, placed.m_subLocalPosition!.z, 0.01);
        Assert.Equal(90, placed.m_subLocalEulerAngle!.y);
    }

    /// <summary>
    /// Replace changes nothing where it finds no match, and Assert.Single then fails on the empty
    /// list, so each first string must match Glade exactly. The grid rows keep six spaces of
    /// indentation, which the case of two rows repeats.
    /// </summary>
    [Theory]
    [InlineData("start: [2, 4]", "start: [0, 0]", "the start lies in a solid cell")]
    [InlineData("#.....#", "#....v#", "is not listed under grass")]
    [InlineData("#.....#", "#....#", "rows of one length")]
    [InlineData("#.....#", "#..?..#", "the legend has no '?'")]
    [InlineData("[[5, 3, 1]]", "[]", "nothing lives in this grass")]
    [InlineData("#vv...#\n      #vv...#", "#vv...#\n      #.....#", "so narrow a patch")]
    [InlineData("portals: []", "portals: [{ to: 8, at: [1, 4] }]", "no portal that leads back")]
    [InlineData("portals: []", "props: [[castle, [1, 4]]]", "the scenery list has no 'castle'")]
    public void A_mistake_in_a_map_fails_the_build(string right, string wrong, string complaint) =>
        Assert.Contains(complaint, Assert.Single(Compile(Glade.Replace(right, wrong))));

    private List<string> Compile(string source)
    {
        Write($"{MapCompiler.Folder}/glade.yaml", source);
        return RunTables(new MapCompiler(), new XmlTables());
    }
}
