namespace Fernreach.Harness;

// A target is a visible text or, failing that, the end of an object's path, such as "Frame/Close".
public sealed partial class Game
{
    /// <summary>How long a step waits by default, in seconds of the stepped clock.</summary>
    public const float Patience = 15f;

    /// <summary>How long a tap waits for a moving target to rest.</summary>
    private const float RestPatience = 1f;

    private const int DragFrames = 8;

    /// <summary>In seconds, from the release of a double click's first half to the press of its second.</summary>
    private const float BetweenHalves = 0.15f;

    /// <summary>What a player can read now, from back to front, without colour tags.</summary>
    public string[] VisibleTexts => Read(ScreenReader.VisibleTexts);

    /// <summary>The paths of everything that a tap can reach now.</summary>
    public string[] Tappables => Read(ScreenReader.TappablePaths);

    /// <summary>What the screen tells, by the path of each widget: its text or picture, and whether it can be tapped.</summary>
    public (string Path, string Text)[] Contents => Read(ScreenReader.Contents);

    /// <summary>Texts that do not fit their label, lie over one another or are too small to read.</summary>
    public string[] TextProblems => Read(ScreenReader.TextProblems);

    /// <summary>The texts on windows with their places in pixels from the bottom left.</summary>
    public (string Text, float X, float Y, float Width, float Height)[] PlacedTexts => Read(ScreenReader.PlacedTexts);

    /// <summary>Lists what is visible and tappable.</summary>
    public string Dump() => Read(ScreenReader.Dump);

    /// <summary>Whether a visible text contains this, or an object with this path is shown.</summary>
    public bool Sees(string target) => (bool)Context.Call(ScreenReader.Sees, target)!;

    public bool CanClick(string target) => Locate(target, 0) is not null;

    /// <summary>The texts shown at or below an object, joined by spaces.</summary>
    public string TextOf(string path) =>
        (string?)Context.Call(ScreenReader.TextOf, path) ?? throw Failure($"There is no object \"{path}\".");

    public Game WaitFor(string target, float seconds = Patience) =>
        WaitUntil(() => Sees(target), $"\"{target}\" to show", seconds);

    public Game WaitForGone(string target, float seconds = Patience) =>
        WaitUntil(() => !Sees(target), $"\"{target}\" to go", seconds);

    /// <summary>Waits for a condition that is tested inside the client.</summary>
    public Game WaitFor(
        Func<bool> insideClient,
        float seconds = Patience,
        [System.Runtime.CompilerServices.CallerArgumentExpression(nameof(insideClient))] string what = ""
    ) => WaitUntil(() => Read(insideClient), what, seconds);

    /// <summary>Waits for a condition that is tested outside the client.</summary>
    public Game WaitUntil(Func<bool> condition, string what, float seconds = Patience)
    {
        for (int frames = FramesIn(seconds); !condition(); frames--)
        {
            if (frames <= 0)
                throw Failure($"Waited {seconds} s for {what}.");
            Step();
        }
        return this;
    }

    /// <summary>Lets time pass frame by frame. Prefer waiting for a condition.</summary>
    public Game Pass(float seconds) => Step(FramesIn(seconds));

    /// <summary>Jumps the clock of the server and the clients.</summary>
    public Game Skip(TimeSpan span)
    {
        if (Sandbox.SkipsTime)
            Sandbox.Time.Advance(span);
        return Step();
    }

    /// <summary>
    /// Waits until a tap can reach the target and it has come to rest, and taps it. A button of the main screen that
    /// stands behind another one is fetched first.
    /// </summary>
    /// <param name="index">Which of several matches, in reading order.</param>
    public Game Click(string target, int index = 0) => ClickAt(Reach(target, index));

    /// <summary>Taps a pixel, counted from the bottom left, as somebody who has seen what the last tap has brought there.</summary>
    public Game ClickAt(Vector2 pixel) => LookBefore(pixel).Tap(pixel);

    /// <summary>Taps a pixel twice, as many people do everywhere.</summary>
    public Game DoubleClickAt(Vector2 pixel, float secondsBetween = BetweenHalves) =>
        ClickAt(pixel).Pass(secondsBetween).Tap(pixel);

    public Game DoubleClick(string target, int index = 0, float secondsBetween = BetweenHalves) =>
        DoubleClickAt(Reach(target, index), secondsBetween);

    public Game RightClick(string target) => RightClickAt(Reach(target, 0));

    public Game RightClickAt(Vector2 pixel)
    {
        PointAt(pixel).Context.Call(ClientDriver.SetRightButton, true);
        Step().Context.Call(ClientDriver.SetRightButton, false);
        return Step();
    }

    public Game PointAt(Vector2 pixel) => Point(pixel, down: false);

    /// <summary>Taps where the main camera shows a point of the world.</summary>
    public Game ClickWorld(Vector3 point) => ClickAt(PixelOf(point));

    public Game DoubleClickWorld(Vector3 point) => DoubleClickAt(PixelOf(point));

    private Vector2 PixelOf(Vector3 point) =>
        (Vector2?)Context.Call(ScreenReader.WorldToPixel, point) ?? throw Failure($"{point} is not in view.");

    /// <summary>Keeps the pointer down on a target.</summary>
    public Game Hold(string target, float seconds)
    {
        var pixel = Reach(target, 0);
        return LookBefore(pixel).Point(pixel, down: true).Pass(seconds).Point(pixel, down: false);
    }

    /// <param name="letsGoThere">Otherwise the pointer leaves first, and so clicks nothing.</param>
    public Game HoldAt(Vector2 pixel, float seconds, bool letsGoThere)
    {
        LookBefore(pixel).Point(pixel, down: true).Pass(seconds);
        return letsGoThere
            ? Point(pixel, down: false)
            : Point(Vector2.Zero, down: true).Point(Vector2.Zero, down: false);
    }

    /// <summary>Waits until a press there would not come too soon.</summary>
    private Game LookBefore(Vector2 pixel)
    {
        while (Read(() => Pointer.Ignores(pixel)))
            Step();
        return this;
    }

    public Game Drag(string target, string onto) => DragBetween(Reach(target, 0), Aim(onto));

    /// <param name="offset">In pixels, y up.</param>
    public Game Drag(string target, Vector2 offset)
    {
        var start = Aim(target);
        return DragBetween(start, start + offset);
    }

    /// <summary>Turns the wheel over a target; negative notches scroll down.</summary>
    public Game Scroll(string target, float notches)
    {
        Point(Aim(target), down: false);
        return Run(() => Input.FeedWheel(notches));
    }

    /// <summary>Types into whatever has the keyboard.</summary>
    public Game Type(string text) => Run(() => Input.FeedText(text));

    /// <summary>Clicks a text field and replaces what it holds.</summary>
    public Game Fill(string target, string text)
    {
        Click(target);
        if (!Read(ClientDriver.ClearFocusedInput))
            throw Failure($"\"{target}\" is not a text field.");
        return Type(text);
    }

    /// <summary>Presses keys together for one frame.</summary>
    /// <summary>Presses keys as somebody who has seen what is open.</summary>
    public Game Press(params Key[] keys)
    {
        while (Read(() => Visitors.HasUninvited))
            Step();
        return Hold(keys, 0f);
    }

    public Game Hold(Key key, float seconds) => Hold([key], seconds);

    public Game Hold(Key[] keys, float seconds)
    {
        int[] codes = Array.ConvertAll(keys, key => (int)key);
        Context.Call(ClientDriver.SetKeys, codes, true);
        Step(Math.Max(FramesIn(seconds), 1));
        Context.Call(ClientDriver.SetKeys, codes, false);
        return Step();
    }

    private static int FramesIn(float seconds) => Maths.RoundToInt(seconds / GameLoop.DefaultStep);

    private Vector2? Locate(string target, int index) => (Vector2?)Context.Call(ScreenReader.TapPoint, target, index);

    private Vector2 Aim(string target) => (Vector2)WaitFor(target).Context.Call(ScreenReader.CenterOf, target)!;

    // A window that is still growing would move the target away between the press and the release. Something that
    // bobs for ever never rests, so it is taken as it is after a while.
    private Vector2 Reach(string target, int index)
    {
        Vector2? point = null;
        int framesInMotion = 0;
        WaitUntil(HasSettled, $"\"{target}\" to be tappable");
        return point!.Value;

        bool HasSettled()
        {
            var before = point;
            point = Locate(target, index);
            if (point is null && Context.Call(ScreenReader.WayToFolded, target) is Vector2 opener)
                ClickAt(opener);
            return point is not null && (point == before || ++framesInMotion > FramesIn(RestPatience));
        }
    }

    private Game Tap(Vector2 pixel) => Point(pixel, down: true).Point(pixel, down: false);

    private Game Point(Vector2 pixel, bool down)
    {
        Context.Call(ClientDriver.SetPointer, pixel, down);
        return Step();
    }

    internal Game DragBetween(Vector2 from, Vector2 to)
    {
        for (int frame = 0; frame <= DragFrames; frame++)
            Point(Vector2.Lerp(from, to, (float)frame / DragFrames), down: true);
        return Point(to, down: false);
    }
}
