namespace Fernreach.Widgets;

/// <summary>
/// Tells windows that answer the player from those that come by themselves. The latter cannot be pressed at first, as whoever clicks then has
/// aimed at what was there before.
/// </summary>
public static class Visitors
{
    /// <summary>A window that opens later than this after a press is not the answer to it.</summary>
    private const float SecondsToAnswer = 1;
    private const float SecondsToNotice = 0.4f;

    private static (WindowFrame? Frame, float Time) _uninvited;
    private static float _expected;
    private static bool _opensUninvited;

    static Visitors() => GameLoop.Resetting += () => (_uninvited, _expected, AreAllExpected) = (default, 0, false);

    /// <summary>Set while the player waits for whatever opens, as in a battle.</summary>
    public static bool AreAllExpected { get; set; }

    /// <summary>Whether a window has just come by itself.</summary>
    public static bool HasUninvited =>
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
    internal static bool IsUninvited(SceneObject member) =>
        HasUninvited && WindowRoot.Of(_uninvited.Frame!.Object) == WindowRoot.Of(member);

    internal static void Receive(WindowFrame window)
    {
        if (
            _opensUninvited
            || !AreAllExpected && Clock.UnscaledTime - Math.Max(Input.LastPressed, _expected) > SecondsToAnswer
        )
            _uninvited = (window, Clock.UnscaledTime);
    }
}
