namespace Fernreach.Widgets;

/// <summary>Part of every window's frame: tells whoever wants to know that a window has opened or closed.</summary>
public sealed class WindowFrame : Component
{
    private static readonly List<WindowFrame> Living = [];

    public static event Action<WindowFrame>? Shown;
    public static event Action<WindowFrame>? Hidden;

    /// <summary>The frames of all windows and dialogs that are open.</summary>
    public static IReadOnlyList<WindowFrame> All => Living;

    /// <summary>How many windows and dialogs are open.</summary>
    public static int Open => Living.Count;

    /// <summary>Counts windows that open or close.</summary>
    internal static int Changes { get; private set; }

    protected override void OnEnable()
    {
        Visitors.Receive(this);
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
