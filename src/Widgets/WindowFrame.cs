namespace Fernreach.Widgets;

/// <summary>Part of every window's frame: tells whoever wants to know that a window has opened or closed.</summary>
public sealed class WindowFrame : Component
{
    public static event Action<WindowFrame>? Shown;
    public static event Action<WindowFrame>? Hidden;

    protected override void OnEnable() => Shown?.Invoke(this);

    protected override void OnDisable() => Hidden?.Invoke(this);
}
