/*
 * Gives the widget tests their window, the helpers that fill it and the ones that feed input.
 * Input is only queued by the Feed calls and takes effect in a step of the game loop, so each
 * input helper steps after feeding. Boxes made by Listening report to Heard, which the tests
 * compare at the end.
 */
namespace Fernreach.Widgets.Tests.Runtime;

/// <summary>An empty window, and a hand to work it with. Points are design units from the middle of the screen.</summary>
public abstract class WindowTest : EngineTest
{
    protected WindowTest() => Window = NewWindow(depth: 0);

    protected SceneObject Window { get; }
    protected List<string> Heard { get; } = [];

    /// <summary>
    /// Returns the camera's object, under which widgets are placed, and not the root. The root is
    /// moved with its depth, so windows do not share one spot in the scene: depth 1 stands 300
    /// lower than depth 0.
    /// </summary>
    protected static SceneObject NewWindow(float depth)
    {
        var root = new SceneObject("Root") { Position = new Vector3(5000, -300 * depth, 40) }.Add<WindowRoot>();
        root.Camera.Depth = depth;
        return root.Camera.Object;
    }

    /// <summary>
    /// Takes the position as the widget's middle, so a box of 100 placed at 0 reaches from -50 to
    /// 50.
    /// </summary>
    protected static T Place<T>(SceneObject parent, float x = 0, float y = 0, float width = 100, float height = 100)
        where T : Widget, new()
    {
        var widget = new SceneObject(typeof(T).Name, parent) { LocalPosition = new Vector3(x, y, 0) }.Add<T>();
        widget.Size = new Vector2(width, height);
        return widget;
    }

    protected static ScrollView NewScrollView(SceneObject parent, Axes movement = Axes.Vertical)
    {
        var view = new SceneObject("View", parent).Add<ScrollView>();
        (view.Movement, view.Panel.Size) = (movement, new Vector2(300));
        return view;
    }

    protected static void MoveTo(float x, float y)
    {
        // Turns design units into pixels. At two pixels to the unit, 100 to the right would be 200
        // pixels from the middle.
        Input.FeedPointer(Screen.Size / 2 + new Vector2(x, y) * WindowRoot.PixelsPerUnit);
        GameLoop.Step();
    }

    protected static void Hold(bool down)
    {
        Input.FeedButton(PointerButton.Left, down);
        GameLoop.Step();
    }

    /// <summary>Taps as somebody who has seen what the last tap has brought there.</summary>
    protected static void Tap(float x = 0, float y = 0)
    {
        // Long enough for the next press not to count as the second half of a double click.
        GameLoop.StepFor(0.4f);
        TapAtOnce(x, y);
    }

    protected static void TapAtOnce(float x = 0, float y = 0) => Drag(x, y, x, y);

    /// <summary>Drags and comes to rest before letting go, so that nothing flies on.</summary>
    protected static void Drag(float fromX, float fromY, float toX, float toY)
    {
        MoveTo(fromX, fromY);
        Hold(true);
        // Ten steps cover the way and twenty more feed the end point again, which relies on Lerp
        // stopping at 1. With equal ends the loop is skipped and only a tap remains.
        for (var step = 1; (fromX, fromY) != (toX, toY) && step <= 30; step++)
            MoveTo(Maths.Lerp(fromX, toX, step / 10f), Maths.Lerp(fromY, toY, step / 10f));
        Hold(false);
    }

    protected static void Press(params Key[] keys)
    {
        // Feeds all keys before the step, so they go down in one frame and come up together in the
        // next, as a key combination.
        foreach (var down in (bool[])[true, false])
        {
            Array.ForEach(keys, key => Input.FeedKey(key, down));
            GameLoop.Step();
        }
    }

    /// <summary>
    /// A later OnClick on the same box replaces this handler, and the name is then no longer heard.
    /// </summary>
    protected Box Listening(string name, SceneObject parent, float x = 0, float y = 0)
    {
        var box = Place<Box>(parent, x, y);
        box.OnClick(() => Heard.Add(name));
        return box;
    }
}
