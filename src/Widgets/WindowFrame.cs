namespace Fernreach.Widgets;

/// <summary>Part of every window's frame: tells whoever wants to know that a window has opened or closed.</summary>
public sealed class WindowFrame : Component
{
    public static event Action<WindowFrame>? Shown;
    public static event Action<WindowFrame>? Hidden;

    /// <summary>How many windows and dialogs are shown.</summary>
    public static int Open { get; private set; }

    protected override void OnEnable()
    {
        Open++;
        Shown?.Invoke(this);
    }

    protected override void OnDisable()
    {
        Open--;
        Hidden?.Invoke(this);
    }
}
