namespace Fernreach.Client.Modes.Royal;

/// <summary>The lobby of the grand melee.</summary>
public partial class JxUIRoyalPvpWindow : Component
{
    public static bool v_IsSD;
}
