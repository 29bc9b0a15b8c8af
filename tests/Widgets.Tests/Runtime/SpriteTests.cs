/*
 * Checks what reaches the draw list for sprites, sprite animations, models and buttons. Most tests
 * set up widgets, capture a fresh DrawList and then look at its flat vertices or commands, so they
 * judge the drawn result and not the settings. The sprites come from one small shared atlas, apart
 * from the animation test, which builds its own.
 */
namespace Fernreach.Widgets.Tests.Runtime;

public sealed class SpriteTests : WindowTest
{
    private static readonly AtlasSprite Plain = new("plain", new Texture(128, 128), new Rect(0, 0, 80, 80));
    /// <summary>
    /// The outset of 4 lets the card reach beyond its widget on every side, so 100 by 60 is drawn
    /// as 108 by 68.
    /// </summary>
    private static readonly Atlas Art = new(
        "Art",
        [Plain, Plain with { Name = "card", Border = new(10), Outset = new(4) }]
    );

    /// <summary>
    /// Fit keeps the square picture square, hence 60 by 60. Filled draws a quarter of the width: 25
    /// for plain and 27 for card. Those 27 pass the border of 10 but end before the right-hand
    /// column, so six of the nine pieces are left.
    /// </summary>
    [Theory]
    [InlineData("plain", GraphicMode.Auto, 1, 100 * 60)]
    [InlineData("plain", GraphicMode.Fit, 1, 60 * 60)]
    [InlineData("plain", GraphicMode.Tiled, 6, 100 * 60)]
    [InlineData("plain", GraphicMode.Filled, 1, 25 * 60)]
    [InlineData("card", GraphicMode.Auto, 9, 108 * 68)]
    [InlineData("card", GraphicMode.Filled, 6, 27 * 68)]
    public void Each_mode_covers_its_area_exactly_once(string name, GraphicMode mode, int quads, float area)
    {
        var sprite = Place<Sprite>(Window, height: 60);
        (sprite.SpriteName, sprite.Atlas, sprite.Mode, sprite.FillAmount, sprite.Flip) = (
            name,
            Art,
            mode,
            0.25f,
            Axes.Horizontal
        );
        var list = new DrawList();
        list.Capture();
        var triangles = list.FlatVertices.ToArray().Select(vertex => vertex.Position).Chunk(3).ToList();
        Assert.Equal(quads * 2, triangles.Count);
        // Adds up the triangle areas, so an overlap would make the sum too large and a gap too
        // small. The absolute value is needed because a flipped sprite may turn its corners the
        // other way round.
        Assert.Equal(
            area,
            triangles.Sum(corners => Math.Abs(Vector2.Cross(corners[1] - corners[0], corners[2] - corners[0])) / 2),
            0.5
        );
    }

    [Fact]
    public void An_unknown_sprite_is_reported_once_and_bytes_that_are_no_picture_are_refused()
    {
        var sprite = Place<Sprite>(Window);
        (sprite.Atlas, sprite.SpriteName) = (Art, "nowhere");
        // Sizing and drawing both need the sprite that is missing, yet only one fault may come of
        // it.
        sprite.SetNativeSize();
        new DrawList().Capture();
        Assert.Contains("nowhere", Assert.Single(TakeFaults()).Message);
        Assert.False(Place<Picture>(Window).Load([1, 2, 3]));
    }

    [Fact]
    public void Frames_play_in_the_order_of_their_numbers_and_a_single_run_stays_on_the_last()
    {
        var sprite = Place<Sprite>(Window);
        // Listed out of order on purpose. Sorted as text, w10 would come before w2, and "other"
        // lacks the prefix and must not be shown.
        sprite.Atlas = new("Wave", ((string[])["w10", "w2", "other", "w1"]).Select(name => Plain with { Name = name }));
        var frames = sprite.Object.Add<SpriteAnimation>(frames => (frames.Prefix, frames.Loop) = ("w", false));
        for (var step = 0; step < 20; step++)
        {
            GameLoop.Step();
            Heard.Add(sprite.SpriteName);
        }
        // A frame may stay for several steps, so repeats are dropped and only the order of first
        // appearance is compared.
        Assert.Equal(["w1", "w2", "w10"], Heard.Distinct());
        Assert.Equal(("w10", false), (sprite.SpriteName, frames.IsPlaying));
    }

    [Fact]
    public void A_model_is_drawn_between_the_widgets_around_it_and_clipped_by_its_panel()
    {
        Place<Box>(Window);
        var square = new MeshBuilder();
        foreach (var corner in (Vector3[])[default, Vector3.UnitY, Vector3.UnitX])
            square.Add(new Vertex(corner * 100, -Vector3.UnitZ, Rgba.White));
        square.AddTriangle(0, 1, 2);
        new SceneObject("Model", NewScrollView(Window).Object).Add<MeshRenderer>().Mesh = square.Build();
        Place<Box>(Window);

        var list = new DrawList();
        list.Capture();
        var commands = list.Commands.ToArray().ToList();
        var model = commands.FindIndex(command => command.Mesh != null);
        // The model lies in a scroll view whose panel is 300 by 300, and its command must carry
        // that clip.
        Assert.Equal(new Vector2(300), commands[model].Clip.Bounds.Size);
        Assert.Contains(commands[..model], command => command.Kind == DrawKind.Flat);
        Assert.Equal(DrawKind.Flat, commands[^1].Kind);
    }

    [Theory]
    [InlineData(false, false)]
    [InlineData(true, true)]
    public void Buttons_that_cannot_be_pressed_look_alike_whatever_their_colour(bool isInteractable, bool isGrey)
    {
        var face = Place<Sprite>(Window);
        (face.Atlas, face.SpriteName) = (Art, "plain");
        var button = face.Object.Add<Button>();
        button.OffSprite = "plain";
        // Shows first that the colour does reach the vertices, since otherwise the equality below
        // would prove nothing.
        Assert.NotEqual(DrawnIn(Color.Red), DrawnIn(Color.Green));

        (button.Interactable, face.Grey) = (isInteractable, isGrey);
        Assert.Equal(DrawnIn(Color.Red), DrawnIn(Color.Green));

        Rgba DrawnIn(Color color)
        {
            face.Color = color;
            var list = new DrawList();
            list.Capture();
            // The greying has to be in the vertex colour itself, so the command must not ask for
            // it as well.
            Assert.False(list.Commands[0].Grey);
            return list.FlatVertices[0].Color;
        }
    }
}
