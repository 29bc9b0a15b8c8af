/*
 * Checks that the camera's ways between world and screen agree with each other and with worked
 * numbers, and that the list of cameras follows their depth.
 */
namespace Fernreach.Engine.Tests.Rendering;

public sealed class CameraTests : EngineTest
{
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Screen_points_rays_and_the_drawing_matrix_agree(bool orthographic)
    {
        // Moved, turned, scaled and drawn into part of the screen, so that a step left out of one
        // conversion shows against the others.
        var camera = new SceneObject
        {
            Position = new(3, 8, -9),
            EulerAngles = new(35, -20, 0),
            LocalScale = new(4),
        }.Add<Camera>();
        (camera.Orthographic, camera.Viewport) = (orthographic, new(0.25f, 0.1f, 0.5f, 0.8f));
        // Lies at height zero, so the ray through its pixel must meet the ground exactly there.
        var point = new Vector3(1, 0, 2);

        var pixel = camera.WorldToScreen(point);
        var clip = Vector4.Transform(point, camera.ViewProjection);
        // Clip coordinates run from -1 to 1 after division by W, hence half the size: 0.5 lies a
        // quarter of the width right of the centre.
        var drawnAt = camera.PixelRect.Center + new Vector2(clip.X, clip.Y) / clip.W * camera.PixelRect.Size / 2;

        Assert.InRange(Vector2.Distance(pixel.XY, drawnAt), 0, 0.05f);
        Assert.True(camera.ScreenPointToRay(pixel.XY).HitsGround(0, out var hit));
        Assert.InRange(Vector3.Distance(point, hit), 0, 0.001f);
    }

    [Fact]
    public void Right_and_up_in_the_world_are_right_and_up_on_the_screen()
    {
        var camera = new SceneObject().Add<Camera>(camera => camera.FieldOfView = 90);
        // At 90 degrees, half the height, 360 pixels, spans 2 units at distance 2, so a unit is
        // 180 pixels: 640 + 2 * 180 = 1000 and 360 + 180 = 540. The third number is the distance
        // ahead, negative for points behind.
        Assert.InRange(Vector3.Distance(new(1000, 540, 2), camera.WorldToScreen(new(2, 1, 2))), 0, 0.01f);
        Assert.True(camera.WorldToScreen(new(0, 0, -5)).Z < 0);
    }

    [Fact]
    public void Cameras_are_ordered_by_their_present_depth()
    {
        Camera first = new SceneObject().Add<Camera>(),
            second = new SceneObject().Add<Camera>();
        Assert.Equal([first, second], Camera.All.ToArray());
        first.Depth = 1;
        Assert.Equal([second, first], Camera.All.ToArray());
        // With equal depths the order of creation counts again, not the order of the last sorting.
        second.Depth = 1;
        Assert.Equal([first, second], Camera.All.ToArray());
    }
}
