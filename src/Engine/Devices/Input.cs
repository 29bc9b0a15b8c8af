namespace Fernreach.Engine.Devices;

/// <summary>
/// The pointer and keyboard as they stand in this frame. The window or a test driver calls the <c>Feed</c> methods
/// between frames. Positions are in window pixels from the bottom-left corner, y up.
/// </summary>
public static class Input
{
    private static readonly Switches Keys = new(Enum.GetValues<Key>().Length);
    private static readonly Switches Buttons = new(Enum.GetValues<PointerButton>().Length);
    private static readonly Queue<(Stroke Stroke, int Frame)> FedStrokes = [];
    private static readonly List<Stroke> Typed = [];
    private static Vector2 _fedPosition;
    private static float _fedWheel;

    static Input() => GameLoop.Resetting += Reset;

    public static Vector2 PointerPosition { get; private set; }
    public static Vector2 PointerDelta { get; private set; }
    public static bool PointerHeld => IsHeld(PointerButton.Left);
    public static bool PointerPressed => WasPressed(PointerButton.Left);
    public static bool PointerReleased => WasReleased(PointerButton.Left);

    /// <summary>Notches turned in this frame; positive away from the player.</summary>
    public static float Wheel { get; private set; }
    public static string TypedText { get; private set; } = "";

    /// <summary>
    /// The texts and keys that were typed, in their order, however many came since the last frame. Whatever edits a text reads these, as the state
    /// of a key shows one press per frame.
    /// </summary>
    public static IReadOnlyList<Stroke> Strokes => Typed;

    public static bool BackPressed => WasPressed(Key.Escape);

    /// <summary>When the pointer last moved, or anything was last pressed, let go, turned or typed: the player is at something.</summary>
    public static float LastUsed { get; private set; }

    /// <summary>When a key or a button last went down or up.</summary>
    public static float LastPressed { get; private set; }

    /// <summary>Set while a text field has the keyboard, so that typing does not walk.</summary>
    public static bool IsTyping { get; set; }

    /// <summary>The direction of WASD and the arrows, of length 0 or 1.</summary>
    public static Vector2 Stick =>
        IsTyping
            ? Vector2.Zero
            : new Vector2(
                Push(Key.D, Key.Right) - Push(Key.A, Key.Left),
                Push(Key.W, Key.Up) - Push(Key.S, Key.Down)
            ).Normalized;

    public static bool IsHeld(Key key) => Keys.Held[(int)key];

    /// <summary>
    /// Whether Shift, Control or Alt goes with what else is pressed: it is down, or was earlier in this frame, as a quick
    /// chord can end before the frame does.
    /// </summary>
    public static bool IsWith(Key modifier) => IsHeld(modifier) || WasReleased(modifier);

    public static bool WasPressed(Key key) => IsHeld(key) && Keys.Changed[(int)key];

    public static bool WasReleased(Key key) => !IsHeld(key) && Keys.Changed[(int)key];

    public static bool IsHeld(PointerButton button) => Buttons.Held[(int)button];

    public static bool WasPressed(PointerButton button) => IsHeld(button) && Buttons.Changed[(int)button];

    public static bool WasReleased(PointerButton button) => !IsHeld(button) && Buttons.Changed[(int)button];

    public static void FeedPointer(Vector2 position) => _fedPosition = position;

    /// <summary>Feeding the state that a button already has does nothing.</summary>
    public static void FeedButton(PointerButton button, bool down) => Buttons.Feed((int)button, down);

    public static void FeedKey(Key key, bool down)
    {
        int frames = Keys.Feed((int)key, down);
        if (!down || frames == 0)
            return;
        // These also work buttons and windows, which go by their state: a press must not count for a field in one frame and for a button in another.
        bool leavesField = key is Key.Enter or Key.Tab or Key.Escape;
        FeedStroke(key, "", isRepeat: false, leavesField ? Clock.FrameCount + frames : 0);
    }

    public static void FeedKeyRepeat(Key key) => FeedStroke(key, "", isRepeat: true);

    public static void FeedWheel(float notches) => _fedWheel += notches;

    public static void FeedText(string text) => FeedStroke(null, text, isRepeat: false);

    internal static void BeginFrame()
    {
        // A field takes its spaces as text. Shown late, one would press a button after the field has been left.
        if (IsTyping)
            Keys.Settle((int)Key.Space);
        Keys.BeginFrame();
        Buttons.BeginFrame();
        (PointerDelta, PointerPosition) = (_fedPosition - PointerPosition, _fedPosition);
        (Wheel, _fedWheel) = (_fedWheel, 0f);
        TakeStrokes();
        if (PointerDelta != Vector2.Zero || Wheel != 0f || TypedText != "" || Keys.IsAnyChanged || Buttons.IsAnyChanged)
            LastUsed = Clock.UnscaledTime;
        if (Keys.IsAnyChanged || Buttons.IsAnyChanged)
            LastPressed = Clock.UnscaledTime;
    }

    private static void FeedStroke(Key? key, string text, bool isRepeat, int frame = 0) =>
        FedStrokes.Enqueue(
            (new(key, text, Keys.IsLast((int)Key.Shift), Keys.IsLast((int)Key.Control), isRepeat), frame)
        );

    private static void TakeStrokes()
    {
        Typed.Clear();
        TypedText = "";
        while (FedStrokes.TryPeek(out var next) && next.Frame <= Clock.FrameCount)
        {
            Typed.Add(FedStrokes.Dequeue().Stroke);
            TypedText += next.Stroke.Text;
        }
    }

    private static float Push(Key letter, Key arrow) => IsHeld(letter) || IsHeld(arrow) ? 1f : 0f;

    private static void Reset()
    {
        Keys.Clear();
        Buttons.Clear();
        FedStrokes.Clear();
        (_fedPosition, PointerPosition, _fedWheel, IsTyping) = (default, default, 0f, false);
        BeginFrame();
        LastUsed = LastPressed = 0f;
    }

    /// <summary>Shows one change per switch and frame, so that a tap shorter than a frame is still seen.</summary>
    private sealed class Switches(int count)
    {
        private readonly int[] _waitingChanges = new int[count];

        public bool[] Held { get; } = new bool[count];
        public bool[] Changed { get; } = new bool[count];
        public bool IsAnyChanged => Array.IndexOf(Changed, true) >= 0;

        /// <summary>The state that was fed last, which may still wait to be shown.</summary>
        public bool IsLast(int index) => Held[index] ^ (_waitingChanges[index] % 2 == 1);

        /// <returns>In how many frames the change shows; 0 if it is none.</returns>
        public int Feed(int index, bool down) => IsLast(index) == down ? 0 : ++_waitingChanges[index];

        /// <summary>Forgets the taps that wait to be shown.</summary>
        public void Settle(int index) => _waitingChanges[index] %= 2;

        public void BeginFrame()
        {
            for (int i = 0; i < Held.Length; i++)
            {
                Changed[i] = _waitingChanges[i] > 0;
                if (!Changed[i])
                    continue;
                _waitingChanges[i]--;
                Held[i] = !Held[i];
            }
        }

        public void Clear()
        {
            Array.Clear(_waitingChanges);
            Array.Clear(Held);
        }
    }
}
