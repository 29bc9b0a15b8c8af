namespace Fernreach.Widgets.Pointers;

/// <summary>Turns keys into taps. A key reaches only what the pointer could, so whatever blocks taps blocks keys too.</summary>
public static class Shortcuts
{
    private static readonly (string TextKey, Shortcut Keys)[] Captions =
    [
        ("CANCEL", Shortcut.Back),
        ("BACK", Shortcut.Back),
        ("CLOSE", Shortcut.Back),
        ("NG_Abandon", Shortcut.Back),
        ("GOT_IT", Shortcut.Both),
        ("CONTINUE", Shortcut.Both),
    ];

    /// <summary>
    /// Taps the topmost hit box that the key stands for; false when none is within reach. A window that has just come by itself keeps the key,
    /// and does nothing with it. What a <see cref="PassingCover"/> lies over is tapped when that has gone.
    /// </summary>
    public static bool Tap(Shortcut key)
    {
        if (Find(key, underCovers: false).Box is { } box)
            Pointer.Tap(box);
        else if (Visitors.HasUninvited)
            return true;
        else if (PassingCover.IsAny && Find(key, underCovers: true) is { Box: { } covered } found)
            Pointer.KeepKey(covered, found.Point);
        else
            return false;
        return true;
    }

    // Escape is the platform's key, which calls Tap itself. Alt and Enter switch full screen.
    internal static void Route()
    {
        if ((Input.WasPressed(Key.Space) || Input.WasPressed(Key.Enter)) && !Input.IsTyping && !Input.IsWith(Key.Alt))
            Tap(Shortcut.Onward);
        if (Input.WasPressed(Key.Left) && !Input.IsTyping)
            Tap(Shortcut.Previous);
        if (Input.WasPressed(Key.Right) && !Input.IsTyping)
            Tap(Shortcut.Next);
        if (Input.WasPressed(Key.Tab) && !Input.IsTyping && !Input.IsWith(Key.Alt))
            TextInput.FocusFirst();
    }

    private static Tappable Find(Shortcut key, bool underCovers) =>
        ScreenQuery.Tappables(underCovers).FindLast(found => found.Box.HearsClicks && KeysOf(found.Box).HasFlag(key));

    private static Shortcut KeysOf(HitBox box) =>
        box.Shortcut != Shortcut.ByCaption ? box.Shortcut
        : box.Get<Button>()?.Text is { } caption
            ? Array.Find(Captions, known => Localization.Translate(known.TextKey) == caption).Keys
        : Shortcut.None;
}
