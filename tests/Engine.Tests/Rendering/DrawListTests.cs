/*
 * Builds small scenes, lets a DrawList capture them and reads the commands back. Mesh commands are
 * judged by their triangle counts, where one square gives 2, and flat ones by their vertices. A
 * camera at z = -10 looking along +z is there from the constructor on; canvases are drawn through
 * a second camera whose Canvas is set. The list is used again for each capture, so its contents
 * must be read before the next one.
 */
namespace Fernreach.Engine.Tests.Rendering;

public sealed class DrawListTests : EngineTest
{
    private readonly DrawList _list = new();
    private readonly Camera _camera;

    public DrawListTests() => _camera = new SceneObject { Position = new(0, 0, -10) }.Add<Camera>();

    [Fact]
    public void A_camera_leaves_out_what_is_out_of_view_on_another_layer_or_in_a_window()
    {
        // One square in view, then one behind the camera, one far to the side, one on a masked
        // layer and one under a canvas. A single command of 2 triangles must remain.
        var seen = Square(Vector3.Zero);
        Square(new(0, 0, -20));
        Square(new(40, 0, 0));
        Square(Vector3.Zero).Object.Layer = 17;
        Square(Vector3.Zero, new SceneObject().Add<PictureCanvas>().Object);
        _camera.LayerMask &= ~(1 << 17);
        Assert.Equal([2], DrawnTriangles());

        // Moving the visible square under a canvas takes it out of the world camera's view as
        // well.
        seen.Object.Parent = new SceneObject().Add<PictureCanvas>().Object;
        Assert.Empty(DrawnTriangles());
    }

    [Fact]
    public void Solid_things_are_drawn_nearest_first_and_faded_ones_after_them_farthest_first()
    {
        // The squares at 1 and 3 are faded in two different ways, by the material's alpha and by
        // the renderer's colour, and both must count. Solid ones come first as 2, 4; the faded
        // follow as 3, 1, so that each blends over what lies behind it.
        Square(new(0, 0, 1)).Material.SetFloat(Material.AlphaProperty, 0.5f);
        Square(new(0, 0, 4));
        Square(new(0, 0, 3)).Color = Color.White.WithAlpha(0.5f);
        Square(new(0, 0, 2));
        _list.Capture();
        Assert.Equal([2, 4, 3, 1], _list.Matrices.ToArray().Select(matrix => matrix.Translation.Z));
    }

    [Fact]
    public void Merged_scenery_can_still_be_hidden_destroyed_and_faded_piece_by_piece()
    {
        var map = new SceneObject().Add<StaticScenery>().Object;
        var trees = Enumerable.Range(0, 5).Select(i => Square(new(i * 0.5f, 0, 0), map)).ToArray();
        // Gives the scenery a frame to merge in. The five squares then make one command of 5 * 2 =
        // 10 triangles.
        GameLoop.Step();
        Assert.Equal([10], DrawnTriangles());

        trees[0].SetActive(false);
        trees[1].Object.DestroyNow();
        trees[2].Material.SetColor(Material.SceneryTintProperty, Color.White.WithAlpha(0.3f));
        // Trees 3 and 4 stay merged with 4 triangles. The faded tree needs a command of its own,
        // drawn after the solid ones.
        Assert.Equal([4, 2], DrawnTriangles());

        map.SetActive(false);
        Assert.Empty(DrawnTriangles());
        map.SetActive(true);
        trees[0].SetActive(true);
        // Tree 0 is back beside 3 and 4, which makes 6. The destroyed tree stays away, and the
        // faded one stays separate.
        Assert.Equal([6, 2], DrawnTriangles());
    }

    /// <summary>
    /// The screen is 1280 wide. A width of 1270 leaves a strip open, and an alpha of 250 lets the
    /// world shine through, so in both cases it must be drawn.
    /// </summary>
    [Theory]
    [InlineData(1280, 255, false)]
    [InlineData(1270, 255, true)]
    [InlineData(1280, 250, true)]
    public void The_world_is_drawn_unless_a_solid_picture_covers_the_whole_screen(float width, byte alpha, bool isDrawn)
    {
        Square(Vector3.Zero);
        // Only the lower half of the picture's pixel data varies in alpha, so one solid pixel is
        // not enough to call the picture solid.
        var canvas = new SceneObject().Add<PictureCanvas>();
        (canvas.Picture, canvas.Width) = (new Texture(1, 2, [9, 9, 9, 255, 9, 9, 9, alpha]), width);
        canvas.Object.Add<Camera>().Canvas = canvas;
        Assert.Equal(isDrawn, DrawnTriangles().Length > 0);
    }

    [Theory]
    [InlineData(255, true)]
    [InlineData(250, false)]
    public void What_lies_behind_a_solid_card_is_cut_away_and_the_rest_stays_in_place(byte alpha, bool hides)
    {
        // The first square lies behind the card in the middle of the screen, the second to the
        // left of it.
        Square(Vector3.Zero);
        Square(new(-8, 0, 0));
        var (picture, screen) = (new Texture(1, 1), new Rect(0, 0, Screen.Width, Screen.Height));
        var (card, speck) = (new Rect(400, 100, 500, 520), new Rect(500, 200, 10, 10));
        var canvas = new SceneObject().Add<LayeredCanvas>();
        // Painted from back to front: backdrop, a speck under the card, the card, a speck on top.
        // Those without a picture share the last command with 6 vertices each, which makes 18, or
        // 12 once the solid card swallows the lower speck.
        canvas.Layers = [(picture, screen, 255), (null, speck, 255), (null, card, alpha), (null, speck, 255)];
        canvas.Object.Add<Camera>().Canvas = canvas;

        Assert.Equal(hides ? 1 : 2, DrawnTriangles().Length);
        Assert.Equal(hides ? 12 : 18, _list.Commands[^1].Count);
        var backdrop = _list.FlatVertices.Slice(_list.Commands[^2].First, _list.Commands[^2].Count).ToArray();
        // The pieces left of the backdrop must keep the texture coordinates of their place, or the
        // picture would shift or stretch around the hole.
        Assert.All(backdrop, corner =>
            Assert.Equal(0, Vector2.Distance(corner.Uv * screen.Size, corner.Position), 0.01)
        );
        // Summing triangle areas shows that the pieces neither overlap nor leave gaps: 1280 * 720
        // - 500 * 520 = 661600 with a solid card, 921600 without.
        Assert.Equal(
            screen.Area - (hides ? card.Area : 0),
            backdrop
                .Chunk(3)
                .Sum(at =>
                    Math.Abs(Vector2.Cross(at[1].Position - at[0].Position, at[2].Position - at[0].Position)) / 2
                )
        );
    }

    [Fact]
    public void Flat_drawing_joins_its_like_unless_something_between_them_would_change_places()
    {
        _camera.Enabled = false;
        Texture icons = new(4, 4),
            letters = new(4, 4);
        // The alphas 1 to 5 serve as tags. Rect 3 may join 1, and 4 may join 2, because nothing
        // they are moved past overlaps them. Rect 5 lies over the letters of 2, so joining it to
        // the first icons would put it underneath them.
        new SceneObject().Add<Camera>().Canvas = new SceneObject().Add<LayeredCanvas>(canvas =>
            canvas.Layers = [
                (icons, new(0, 0, 20, 20), 1),
                (letters, new(0, 0, 20, 5), 2),
                (icons, new(30, 0, 20, 20), 3),
                (letters, new(30, 0, 20, 5), 4),
                (icons, new(10, 0, 5, 5), 5),
            ]
        );
        _list.Capture();
        Assert.Equal(
            ["1 3", "2 4", "5"],
            _list
                .Commands.ToArray()
                .Where(command => command.Kind == DrawKind.Flat)
                .Select(command =>
                    string.Join(
                        ' ',
                        _list
                            .FlatVertices.Slice(command.First, command.Count)
                            .ToArray()
                            .Select(vertex => vertex.Color.A)
                            .Distinct()
                    )
                )
        );
    }

    [Fact]
    public void A_copy_of_a_model_has_its_own_bones_and_tint()
    {
        var original = SampleModel.Asset.Instantiate().GetInChildren<ModelRenderer>()!;
        original.Material.SetFloat("_Gloss", 2);
        var copy = original.Object.Root.Instantiate().GetInChildren<ModelRenderer>()!;
        // Changed after the copy was made, so the copy must still show 2.
        original.Material.SetFloat("_Gloss", 3);

        Assert.Equal(2, copy.SharedMaterial.GetFloat("_Gloss"));
        // The copy's bones have to point into its own hierarchy, or it would move with the
        // original's skeleton.
        Assert.Same(copy.Object.Root.FindDeep("Head"), copy.Bones[1]);
    }

    /// <summary>
    /// The number of squares tells which mesh was chosen: 3 for the finest, 2 for the medium, 1 for
    /// the coarse. At distance 20, Fine gives the medium mesh, one step better than Auto, and not
    /// the finest.
    /// </summary>
    [Theory]
    [InlineData(MeshDetail.Auto, 20, 1)]
    [InlineData(MeshDetail.Fine, 20, 2)]
    [InlineData(MeshDetail.Auto, 6.5f, 2)]
    [InlineData(MeshDetail.Auto, 2, 3)]
    public void The_larger_a_model_is_on_the_screen_the_finer_is_its_mesh(MeshDetail detail, float away, int squares)
    {
        var model = SampleModel.Asset with { Parts = [new("body", [new(Squares(3), Squares(2), Squares(1))])] };
        var shown = model.Instantiate();
        shown.LocalPosition = _camera.Object.Position + new Vector3(0, 0, away);
        shown.GetInChildren<ModelRenderer>()!.Detail = detail;

        Assert.Equal([2 * squares], DrawnTriangles());
    }

    [Fact]
    public void A_model_is_drawn_only_while_its_pose_reaches_into_view()
    {
        var model = SampleModel.Asset.Instantiate();
        // The right edge of the view at distance 10, the plane in which the model stands.
        float edge = _camera.ScreenToWorld(new(Screen.Width, Screen.Height / 2f, 10)).X;
        // The square reaches 1 unit to each side, so its left edge stays 0.3 outside the view.
        // Moving the hips by -0.5 brings it 0.2 inside, though the model's own position is
        // unchanged: culling must follow the bones.
        model.LocalPosition = new(edge + 1.3f, 0, 0);
        Assert.Empty(DrawnTriangles());

        model.FindDeep("Hips")!.LocalPosition += new Vector3(-0.5f, 0, 0);
        Assert.Equal([2], DrawnTriangles());
    }

    [Fact]
    public void Capturing_a_moving_scene_allocates_nothing()
    {
        SampleModel.Asset.Instantiate().Require<ClipPlayer>().Play("idle");
        new SceneObject().Add<ParticleEmitter>(emitter =>
            (emitter.Rate, emitter.Loop, emitter.MaxParticles) = (100, true, 20)
        );
        new SceneObject().Add<Light>();
        Square(Vector3.Zero);
        // The first run lets buffers grow and code compile, so that the second measures the steady
        // state alone.
        RunFrames();

        long before = GC.GetAllocatedBytesForCurrentThread();
        RunFrames();
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);

        void RunFrames()
        {
            for (int frame = 0; frame < 60; frame++)
            {
                GameLoop.Step();
                _list.Capture();
            }
        }
    }

    /// <summary>
    /// Puts the same square into one mesh several times, so the triangle count changes while the
    /// outline stays the same.
    /// </summary>
    private static Mesh Squares(int count) =>
        Enumerable
            .Repeat(SampleModel.Square, count)
            .Aggregate(new MeshBuilder(), (builder, square) => builder.AddMesh(square, Matrix4x4.Identity))
            .Build();

    private static MeshRenderer Square(Vector3 position, SceneObject? parent = null) =>
        new SceneObject("Square", parent) { LocalPosition = position }.Add<MeshRenderer>(renderer =>
            renderer.Mesh = SampleModel.Square
        );

    /// <summary>
    /// Captures afresh on each call and returns one number per mesh command, in drawing order. A
    /// merged group is one number, and flat commands are left out.
    /// </summary>
    private int[] DrawnTriangles()
    {
        _list.Capture();
        return
        [
            .. _list
                .Commands.ToArray()
                .Where(command => command.Kind == DrawKind.Mesh)
                .Select(command => command.Mesh!.TriangleCount),
        ];
    }

    /// <summary>
    /// Draws its layers in list order, so later ones lie on top.
    /// </summary>
    private sealed class LayeredCanvas : Component, ICanvas
    {
        public (Texture? Picture, Rect Area, byte Alpha)[] Layers { get; set; } = [];

        public void Draw(Camera camera, DrawList list)
        {
            foreach (var (picture, area, alpha) in Layers)
                list.AddRect(
                    picture,
                    area,
                    new(0, 0, 1, 1),
                    new(9, 9, 9, alpha),
                    new(9, 9, 9, alpha),
                    Matrix3x2.Identity
                );
        }
    }

    /// <summary>
    /// With its width left at zero it serves just as a window for squares to hang under.
    /// </summary>
    private sealed class PictureCanvas : Component, ICanvas
    {
        public Texture? Picture { get; set; }
        public float Width { get; set; }

        public void Draw(Camera camera, DrawList list) =>
            list.AddRect(
                Picture,
                new(0, 0, Width, Screen.Height),
                new(0, 0, 1, 1),
                Rgba.White,
                Rgba.White,
                Matrix3x2.Identity
            );
    }
}
