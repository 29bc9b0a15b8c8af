namespace Fernreach.Client.Ui.Windows;

/// <summary>
/// The layer in which all windows of the world lie: the stack and its pages, the popups over it, the questions. A battle takes
/// them off the screen together and gives them back as they were. What opens in the meantime belongs to the battle.
/// </summary>
public static class WorldWindows
{
    private static readonly List<WindowRoot> Hidden = [];

    /// <summary>Raised when they are there again.</summary>
    internal static event Action? Returned;

    public static bool AreHidden { get; private set; }

    /// <summary>Whether an object lies in a window that waits for the end of a battle.</summary>
    public static bool Keeps(SceneObject member) => AreHidden && WindowRoot.Of(member) is { Enabled: false };

    internal static void Hide()
    {
        if (AreHidden)
            return;
        AreHidden = Visitors.AreAllExpected = true;
        // They live on behind the battle: what they hear and count meanwhile is not lost.
        foreach (var frame in WindowFrame.All)
        {
            if (WindowRoot.Of(frame.Object) is not { Enabled: true } root || root.Get<JxUIWindowMgr>() != null)
                continue;
            root.Enabled = false;
            Hidden.Add(root);
        }
        if (TextInput.Current is { } input && Keeps(input.Object))
            input.Focused = false;
    }

    internal static void Return()
    {
        if (!AreHidden)
            return;
        AreHidden = Visitors.AreAllExpected = false;
        foreach (var root in Hidden)
            root.OrNull()?.Enabled = true;
        Hidden.Clear();
        Log.GuardEach(Returned);
    }
}
