/*
 * Plays a small scene in a real window on the virtual screen and checks its pixels and its answers
 * to real input. Open must come first in each test: it skips where there is no such screen, then
 * creates the window and the scene. Events sent through VirtualScreen arrive in their own time, so
 * RunUntil runs frames until their effect shows, while RunFrames runs a fixed number. PixelAt
 * reads the pictures that Shoot takes.
 */
using System.Runtime.InteropServices;

namespace Fernreach.Desktop.Tests;

/// <summary>A scene made only of content, in a real window. Its pictures are left beside the test assembly.</summary>
public sealed class GladeTests : EngineTest, IClassFixture<VirtualScreen>
{
    /// <summary>
    /// Bounds the wait for an event, so that one that has no effect fails the test instead of
    /// hanging it.
    /// </summary>
    private const int PatienceInFrames = 300;

    private GameWindow? _window;

    [Theory]
    [InlineData(1280, 720)]
    [InlineData(1920, 1080)]
    public void The_glade_is_drawn_with_its_popup_and_answers_the_mouse(int width, int height)
    {
        var glade = Open(width, height);
        var popup = glade.Child("Popup");
        var model = popup.FindDeep("Model")!;
        var covered = Shoot($"popup-{height}");
        model.SetActive(false);
        // If hiding the model changes the picture, the model was drawn in the popup before.
        Assert.NotEqual(covered.Pixels, _window!.TakeScreenshot().Pixels);

        var lastRow = popup.FindDeep("Green Tide")!;
        float before = lastRow.Position.Y;
        VirtualScreen.PointAt(ScreenQuery.RectOf(popup.FindDeep("Pebble Toss")!)!.Value.Center);
        // Button 5 is the wheel turned down under X, so the list scrolls and its last row moves
        // up.
        VirtualScreen.Send("click 5");
        RunUntil(() => lastRow.Position.Y > before);

        // Press and release arrive within one frame.
        VirtualScreen.PointAt(ScreenQuery.RectOf(popup.FindDeep("CloseButton")!)!.Value.Center);
        VirtualScreen.Send("click 1");
        RunUntil(() => !popup.IsActive);

        var open = Shoot($"glade-{height}");
        var clearing = Camera.Main!.WorldToScreen(new(0, 0, -1.5f)).XY;
        Assert.Equal(new Rgba(0xDF, 0xCA, 0x9A), PixelAt(open, clearing));
        // The same spot had another colour while the popup was open, so the popup did lie over the
        // clearing.
        Assert.NotEqual(PixelAt(open, clearing), PixelAt(covered, clearing));
    }

    [Fact]
    public void A_window_opened_again_draws_the_same_picture()
    {
        Open(1280, 720);
        var first = _window!.TakeScreenshot();
        _window.Dispose();
        _window = GameWindow.Open(smoothEdges: false);
        // The scene outlives the first window and no step runs in between, so any difference comes
        // from what the new window failed to set up again.
        Assert.Equal(first.Pixels, _window.TakeScreenshot().Pixels);
    }

    [Fact]
    public void Keys_walk_type_and_go_back()
    {
        var popup = Open(1280, 720).Child("Popup");
        // Where nothing has set the focus, an X server sends keys to the window under the pointer.
        VirtualScreen.PointAt(Screen.Size / 2);
        VirtualScreen.Send("keydown d");
        RunUntil(() => Input.Stick == Vector2.UnitX);
        VirtualScreen.Send("keyup d");
        RunUntil(() => Input.Stick == Vector2.Zero);

        string typed = "";
        VirtualScreen.Send("type Fern!");
        // On a slow machine the held key has repeated meanwhile.
        RunUntil(() => (typed += Input.TypedText).TrimStart('d') == "Fern!");

        // All within one frame; the shortcut brings no character.
        typed = "";
        VirtualScreen.Send("key e BackSpace f ctrl+a g BackSpace");
        // The first check comes before a new frame and may still see earlier strokes, so only the
        // end is compared.
        RunUntil(() => (typed += string.Concat(Input.Strokes.Select(Sign))).EndsWith("e<fAg<"));

        VirtualScreen.Send("key Escape");
        RunUntil(() => !popup.IsActive);

        static string Sign(Stroke stroke) =>
            stroke switch
            {
                { Key: Key.Backspace } => "<",
                { Key: Key.A } => "A",
                _ => stroke.Text,
            };
    }

    [Fact]
    public void The_picture_follows_the_size_of_the_window()
    {
        Open(1280, 720);
        VirtualScreen.Send("search --name Fernreach windowsize 1000 750");
        RunUntil(() => Screen.Size == new Vector2(1000, 750));
        RunFrames(2);
        // Near the top right corner, at a height of 748, which the old window of 720 did not
        // reach. Black would mean that the picture had not grown.
        Assert.NotEqual(new Rgba(0, 0, 0), PixelAt(Shoot("resized"), new(998, 748)));
    }

    [Fact]
    public void An_open_window_among_idle_objects_allocates_nothing()
    {
        Open(1280, 720);
        for (int i = 0; i < 5000; i++)
            _ = new SceneObject();
        // Lets work that is done only once, such as compiling methods on first use, happen before
        // the count begins.
        RunFrames(10);

        long before = GC.GetAllocatedBytesForCurrentThread();
        RunFrames(10);
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }

    public override void Dispose()
    {
        // Still null if the test was skipped, since Open skips before it creates the window.
        _window?.Dispose();
        base.Dispose();
    }

    /// <summary>
    /// Screen positions count from the bottom, picture rows from the top. In a picture of 1000 by
    /// 750 the pixel (998, 748) lies in row 750 - 1 - 748 = 1, at index 1 * 1000 + 998 = 1998.
    /// </summary>
    private static Rgba PixelAt(Texture picture, Vector2 pixel) =>
        MemoryMarshal.Cast<byte, Rgba>(picture.Pixels.AsSpan())[
            (picture.Height - 1 - (int)pixel.Y) * picture.Width + (int)pixel.X
        ];

    private SceneObject Open(int width, int height)
    {
        VirtualScreen.SkipIfAbsent();
        _window = GameWindow.Open(width, height, smoothEdges: false);
        string markup = File.ReadAllText(Path.Combine(AppContext.BaseDirectory, "Fixtures", "Glade.xml"));
        var glade = Template.Parse(markup, "Glade.xml").Instantiate();
        GameLoop.StepFor(1);
        return glade;
    }

    private Texture Shoot(string name)
    {
        _window!.SaveScreenshot(Path.Combine(AppContext.BaseDirectory, "pictures", name + ".png"));
        return _window.TakeScreenshot();
    }

    private void RunFrames(int count)
    {
        for (int frame = 0; frame < count; frame++)
        {
            // Input is read before the step so that the scene reacts to it in this frame, and
            // drawing comes last to show the result.
            _window!.ReadInput();
            GameLoop.Step();
            _window.Draw();
        }
    }

    private void RunUntil(Func<bool> condition)
    {
        // The condition is checked before the first frame and again after the last, so it may
        // still come true after exactly 300 frames.
        for (int frame = 0; !condition(); frame++)
        {
            Assert.True(frame < PatienceInFrames, "The window did not answer.");
            RunFrames(1);
        }
    }
}
