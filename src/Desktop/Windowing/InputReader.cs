using Raylib_cs;

namespace Fernreach.Desktop.Windowing;

/// <summary>Passes the window's mouse and keyboard on to the engine's <see cref="Input"/>.</summary>
internal static class InputReader
{
    private static readonly (Key Key, KeyboardKey[] Sources)[] Keys =
    [
        .. Enum.GetValues<Key>().Select(key => (key, SourcesOf(key))),
    ];

    private static readonly List<KeyboardKey> Pressed = [];
    private static readonly Queue<int> Typed = [];

    public static void Poll()
    {
        // The window library keeps only a button's last state, so it loses a tap that begins and ends within one frame.
        var wasPressed =
            OperatingSystem.IsLinux() ? X11.WaitingPresses()
            : OperatingSystem.IsWindows() ? User32.WaitingPresses()
            : OperatingSystem.IsMacOS() ? AppKit.WaitingPresses()
            : default;
        Raylib.PollInputEvents();
        Screen.Resize(Raylib.GetRenderWidth(), Raylib.GetRenderHeight());
        ReadPointer(wasPressed);
        ReadKeys();
    }

    private static void ReadPointer((bool Left, bool Right) wasPressed)
    {
        var pixel = Raylib.GetMousePosition() * Screen.Width / Math.Max(Raylib.GetScreenWidth(), 1);
        Input.FeedPointer(new(pixel.X, Screen.Height - pixel.Y));
        ReadButton(PointerButton.Left, MouseButton.Left, wasPressed.Left);
        ReadButton(PointerButton.Right, MouseButton.Right, wasPressed.Right);
        ReadButton(PointerButton.Middle, MouseButton.Middle, wasPressed: false);
        Input.FeedWheel(Raylib.GetMouseWheelMoveV().Y);
    }

    private static void ReadButton(PointerButton button, MouseButton source, bool wasPressed)
    {
        if (wasPressed)
        {
            Input.FeedButton(button, false);
            Input.FeedButton(button, true);
        }
        Input.FeedButton(button, Raylib.IsMouseButtonDown(source));
    }

    private static void ReadKeys()
    {
        ReadPresses();

        foreach (var (key, sources) in Keys)
        {
            bool isDown = false;
            foreach (var source in sources)
            {
                isDown |= Raylib.IsKeyDown(source);
                if (Raylib.IsKeyPressedRepeat(source))
                    Input.FeedKeyRepeat(key);
            }
            Input.FeedKey(key, isDown);
        }

        // Those of a key that repeats, or of an input method.
        while (Typed.TryDequeue(out int character))
            Input.FeedText(char.ConvertFromUtf32(character));
    }

    /// <summary>
    /// Feeds the presses since the last frame, those included that are over already, each with its character. The window library has a queue of
    /// either, and does not tell which belong together.
    /// </summary>
    private static void ReadPresses()
    {
        Pressed.Clear();
        while ((KeyboardKey)Raylib.GetKeyPressed() is not KeyboardKey.Null and var pressed)
            Pressed.Add(pressed);
        while (Raylib.GetCharPressed() is > 0 and var character)
            Typed.Enqueue(character);
        if (Pressed.Count == 0)
            return;

        // Without a character are the keys of a shortcut, which follow Control, and accents, which wait for their letter.
        int mute = Pressed.Count(HasCharacter) - Typed.Count;
        int control = Pressed.FindIndex(key =>
            key is >= KeyboardKey.LeftControl and <= KeyboardKey.RightSuper and not KeyboardKey.RightShift
        );
        for (int i = 0; i < Pressed.Count; i++)
        {
            FeedPress(Pressed[i]);
            if (!HasCharacter(Pressed[i]))
                continue;
            if (i > control && mute > 0)
                mute--;
            else if (Typed.TryDequeue(out int character))
                Input.FeedText(char.ConvertFromUtf32(character));
        }
    }

    private static bool HasCharacter(KeyboardKey key) =>
        key switch
        {
            KeyboardKey.KpEnter => false,
            >= KeyboardKey.Space and <= KeyboardKey.Grave => true,
            >= KeyboardKey.Kp0 and <= KeyboardKey.KpEqual => true,
            _ => false,
        };

    private static void FeedPress(KeyboardKey pressed)
    {
        foreach (var (key, sources) in Keys)
        {
            if (Array.IndexOf(sources, pressed) < 0)
                continue;
            Input.FeedKey(key, false);
            Input.FeedKey(key, true);
        }
    }

    private static KeyboardKey[] SourcesOf(Key key) =>
        key switch
        {
            Key.Enter => [KeyboardKey.Enter, KeyboardKey.KpEnter],
            Key.Shift => [KeyboardKey.LeftShift, KeyboardKey.RightShift],
            Key.Control when OperatingSystem.IsMacOS() => [KeyboardKey.LeftSuper, KeyboardKey.RightSuper],
            Key.Control => [KeyboardKey.LeftControl, KeyboardKey.RightControl],
            Key.Alt => [KeyboardKey.LeftAlt, KeyboardKey.RightAlt],
            >= Key.D0 and <= Key.D9 => [KeyboardKey.Zero + (key - Key.D0)],
            _ => [Enum.Parse<KeyboardKey>(key.ToString())],
        };
}
