namespace Fernreach.Widgets.Tests.Runtime;

public sealed class SpriteTests : WindowTest
{
    private static readonly AtlasSprite Plain = new("plain", new Texture(128, 128), new Rect(0, 0, 80, 80));
    private static readonly Atlas Art = new(
        "Art",
        [Plain, Plain with { Name = "card", Border = new(10), Outset = new(4) }]
    );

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
        sprite.SetNativeSize();
        new DrawList().Capture();
        Assert.Contains("nowhere", Assert.Single(TakeFaults()).Message);
        Assert.False(Place<Picture>(Window).Load([1, 2, 3]));
    }
}
