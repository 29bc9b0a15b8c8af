namespace Fernreach.Widgets;

/// <summary>
/// Part of every window's frame: tells whoever wants to know that a window has opened or closed. One that comes by itself cannot be pressed at
/// first, as whoever clicks then has aimed at what was there before.
/// </summary>
public sealed class WindowFrame : Component
{
    /// <summary>A window that opens later than this after a press is not the answer to it.</summary>
    private const float SecondsToAnswer = 1;
    private const float SecondsToNotice = 0.4f;

    private static readonly List<WindowFrame> Living = [];
    private static (WindowFrame? Frame, float Time) _uninvited;
    private static float _expected;
    private static bool _opensUninvited;

    static WindowFrame() => GameLoop.Resetting += () => (_uninvited, _expected, IsAllExpected) = (default, 0, false);

    public static event Action<WindowFrame>? Shown;
    public static event Action<WindowFrame>? Hidden;

    /// <summary>The frames of all windows and dialogs that are open.</summary>
    public static IReadOnlyList<WindowFrame> All => Living;

    /// <summary>How many windows and dialogs are open.</summary>
    public static int Open => Living.Count;

    /// <summary>Counts windows that open or close.</summary>
    internal static int Changes { get; private set; }

    /// <summary>Set while the player waits for whatever opens, as in a battle.</summary>
    public static bool IsAllExpected { get; set; }

    /// <summary>Whether a window has just come by itself.</summary>
    public static bool HasNewcomer =>
        Clock.UnscaledTime - _uninvited.Time < SecondsToNotice
        && _uninvited.Frame.OrNull() is { IsActiveAndEnabled: true };

    /// <summary>Tells that what opens next is the answer to something that the player has done, however long ago.</summary>
    public static void Expect() => _expected = Clock.UnscaledTime;

    /// <summary>Whatever this opens comes by itself, however lately something was pressed: it may have waited for just that press.</summary>
    public static void OpenUninvited(Action open)
    {
        _opensUninvited = true;
        try
        {
            open();
        }
        finally
        {
            _opensUninvited = false;
        }
    }

    /// <summary>Whether something belongs to a window that has just come by itself.</summary>
    internal static bool HasJustCome(SceneObject member) =>
        HasNewcomer && WindowRoot.Of(_uninvited.Frame!.Object) == WindowRoot.Of(member);

    protected override void OnEnable()
    {
        if (
            _opensUninvited
            || !IsAllExpected && Clock.UnscaledTime - Math.Max(Input.LastPressed, _expected) > SecondsToAnswer
        )
            _uninvited = (this, Clock.UnscaledTime);
        Living.Add(this);
        Changes++;
        Shown?.Invoke(this);
    }

    protected override void OnDisable()
    {
        Living.Remove(this);
        Changes++;
        Hidden?.Invoke(this);
    }
}
