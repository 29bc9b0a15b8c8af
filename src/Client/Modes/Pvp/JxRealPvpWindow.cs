namespace Fernreach.Client.Modes.Pvp;

/// <summary>The lobby of the ranked duels.</summary>
public partial class JxRealPvpWindow : Component
{
    public static void Create() => Pending.Feature();
}
