/*
 * Compiles models written in the line-based model language and checks their meshes, bones, clips
 * and error messages. Read puts a text into a fresh ModelLibrary under a fixed path, and Compile
 * builds one model of that library and passes it through the file format. Most tests start from
 * Critter, which has a plan with bones and a clip, a part, and a model that uses both; the tests
 * of single shapes write a minimal model of their own.
 */
namespace Fernreach.Content.Tests.Models;

public sealed class ModelCompilerTests
{
    /// <summary>
    /// Ten lines long, which the test of mistakes relies on when it appends an eleventh.
    /// </summary>
    private const string Critter = """
        plan walker
        bones body=Boot head=body leg=body
        clip walk 1 loop; leg.rx~ -30 30 -30; head.rx 0 10 0; tail.ry 0 9 0
        part nose
        ball fur- 3 0,0,0
        model critter walker
        colors fur=c08040; flash fur=4080c0; height 120
        body: ball fur 20 0,30,0
        *leg: tube fur 4 10,20,0 4 10,4,0
        head: ball fur 10 0,50,20; eyes ink 12,16 30,0; use nose @0,0
        """;

    [Fact]
    public void A_model_is_scaled_mirrored_and_turned_to_face_the_way_the_game_expects()
    {
        var model = Compile(Critter, "critter");

        var bones = model.Bones.ToDictionary(bone => bone.Name, bone => bone.Position);
        // A height of 120 in the source comes out as 1.2 units.
        Assert.Equal(1.2f, model.Parts[0].Variants[0].Fine.Vertices.Max(vertex => vertex.Position.Y), 0.02f);
        // The source draws the head at z 20, so a negative z shows that the model has been turned
        // round.
        Assert.True(bones["head"].Z < 0);
        // The star before "leg" makes two bones from one line, mirrored in x.
        Assert.Equal(bones["leg_R"] * new Vector3(-1, 1, 1), bones["leg_L"]);

        var walk = model.Clips.Single().Tracks.ToDictionary(track => track.Target);
        // The tilde in "leg.rx~" sets the two legs against each other, so that one swings forward
        // while the other swings back.
        Assert.Equal(-walk["leg_R"].Sample(0).X, walk["leg_L"].Sample(0).X);
        // The plan moves a tail, but no such bone exists here, and the track is left out.
        Assert.DoesNotContain("tail", walk.Keys);
    }

    [Fact]
    public void The_body_has_its_flash_colours_and_the_eyes_every_expression()
    {
        var parts = Compile(Critter, "critter").Parts.ToDictionary(part => part.Name, part => part.Variants);

        // The body has two variants, first in the usual colours and then in those of the flash
        // line.
        Assert.Equal(
            [new(0xC0, 0x80, 0x40), new Rgba(0x40, 0x80, 0xC0)],
            parts["critter_body"].Select(look => look.Fine.Vertices[0].Color)
        );
        // Expressions are looked up by their enum value, so there must be a variant for each value
        // below E_MAX.
        Assert.Equal((int)EmojiType.E_MAX, parts["critter_Eye"].Length);
        Assert.NotEqual(
            parts["critter_Eye"][(int)EmojiType.E_NORMAL].Fine.Vertices,
            parts["critter_Eye"][(int)EmojiType.E_EYE_CLOSE].Fine.Vertices
        );
    }

    /// <summary>
    /// The small gold ball lies hidden at the centre of the ink ball and goes. At 0,20,0 it sticks
    /// out and stays. On the head it stays though it is hidden at rest, since one bone can move
    /// away from the other.
    /// </summary>
    [Theory]
    [InlineData("body: ball gold 5 0,0,0", false)]
    [InlineData("body: ball gold 5 0,20,0", true)]
    [InlineData("head: ball gold 5 0,0,0", true)]
    public void A_shape_is_dropped_only_where_another_on_its_bone_covers_it(string inner, bool isKept)
    {
        var text = $"plan pair\nbones body=Boot head=body\nmodel thing pair\nbody: ball ink 20 0,0,0\n{inner}";
        var mesh = Compile(text, "thing").Parts[0].Variants[0].Fine;

        // Each shape has a colour of its own, so the number of colours tells how many shapes are
        // left.
        Assert.Equal(isKept ? 2 : 1, mesh.Vertices.DistinctBy(vertex => vertex.Color).Count());
    }

    /// <summary>
    /// Each shape must enclose or surround the origin, because the test takes the direction from
    /// there to a corner as outwards. The starred leaf is mirrored, which reverses the order of a
    /// triangle's corners unless the compiler swaps them back.
    /// </summary>
    [Theory]
    [InlineData("ball gold 30,10,20 0,0,0")]
    [InlineData("box gold 30,10,20 0,0,0 rot=20,30,40")]
    [InlineData("tube gold 10 0,-20,0 14 0,0,0 0 0,20,0")]
    [InlineData("cone gold 20 0,-10,0 5 0,20,0 sides=4")]
    [InlineData("fin gold -20,-20,0 20,-20,0 0,40,0")]
    [InlineData("*leaf gold 8 0,-20,0 0,20,0")]
    public void Every_triangle_of_a_shape_faces_outwards(string shape)
    {
        var mesh = Compile($"model thing\n{shape}", "thing").Parts[0].Variants[0].Fine;

        // Assert.All passes on an empty list, so a shape without triangles has to be caught first.
        Assert.NotEmpty(mesh.Indices);
        // The cross product of two edges is the normal, and its dot product with a corner is
        // positive when it points away from the origin. A triangle without area gives 0 and fails
        // too.
        Assert.All(mesh.Indices.Select(index => mesh.Vertices[index].Position).Chunk(3), corner =>
            Assert.True(Vector3.Dot(Vector3.Cross(corner[1] - corner[0], corner[2] - corner[0]), corner[0]) > 0)
        );
    }

    [Theory]
    [InlineData("ball mauve 3 0,0,0", "'mauve' is not a colour")]
    [InlineData("ball fur 3 0,0", "should hold 3 numbers")]
    [InlineData("ball fur 3 0,0,0 rott=1", "no option 'rott'")]
    [InlineData("blob fur 3 0,0,0", "no statement 'blob'")]
    [InlineData("horn: ball fur 3 0,0,0", "no bone 'horn'")]
    [InlineData("use hat", "no model, part or plan 'hat'")]
    [InlineData("clip run 1 like=trot", "no other clip 'trot'")]
    public void A_mistake_names_its_file_and_line(string statement, string problem)
    {
        var error = Assert.Throws<ContentException>(() => Compile($"{Critter}\n{statement}", "critter"));

        Assert.StartsWith("content/models/props/test.model(11)", error.Message);
        Assert.Contains(problem, error.Message);
    }

    /// <summary>
    /// Neither edit touches the lines of the model itself: the first changes the part "nose", the
    /// second the plan "walker". The fingerprint must therefore take in whatever a model uses, or
    /// an outdated model would pass for current.
    /// </summary>
    [Theory]
    [InlineData("fur- 3", "fur- 4")]
    [InlineData("head.rx 0 10", "head.rx 0 12")]
    public void Editing_a_part_or_a_plan_makes_its_models_stale(string before, string after)
    {
        var (old, edited) = (Read(Critter), Read(Critter.Replace(before, after)));

        Assert.NotEqual(old.Fingerprint(old.Find("critter")!), edited.Fingerprint(edited.Find("critter")!));
    }

    private static ModelLibrary Read(string text)
    {
        var library = new ModelLibrary();
        library.Add("content/models/props/test.model", text);
        return library;
    }

    private static ModelAsset Compile(string text, string name)
    {
        var library = Read(text);
        // Writing and reading back makes each test cover the file format along with the compiler.
        return ModelFile.Read(ModelFile.Write(ModelStep.Compile(library, library.Find(name)!)));
    }
}
