namespace Fernreach.Client.Modes.Pvp;

/// <summary>The lobby of the draft cup.</summary>
public partial class JxJdlsWindow : Component
{
    public static void CreatWindow() => Pending.Feature();
}
