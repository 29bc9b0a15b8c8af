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

    static WindowFrame() => GameLoop.Resetting += () => _uninvited = default;

    public static event Action<WindowFrame>? Shown;
    public static event Action<WindowFrame>? Hidden;

    /// <summary>The frames of all windows and dialogs that are open.</summary>
    public static IReadOnlyList<WindowFrame> All => Living;

    /// <summary>How many windows and dialogs are open.</summary>
    public static int Open => Living.Count;

    /// <summary>Whether a window has just come by itself.</summary>
    public static bool HasNewcomer =>
        Clock.UnscaledTime - _uninvited.Time < SecondsToNotice
        && _uninvited.Frame.OrNull() is { IsActiveAndEnabled: true };

    /// <summary>Whether something belongs to a window that has just come by itself.</summary>
    internal static bool HasJustCome(SceneObject member) =>
        HasNewcomer && WindowRoot.Of(_uninvited.Frame!.Object) == WindowRoot.Of(member);

    protected override void OnEnable()
    {
        if (Clock.UnscaledTime - Input.LastPressed > SecondsToAnswer)
            _uninvited = (this, Clock.UnscaledTime);
        Living.Add(this);
        Shown?.Invoke(this);
    }

    protected override void OnDisable()
    {
        Living.Remove(this);
        Hidden?.Invoke(this);
    }
}
