namespace Fernreach.Client.Data.Unlocks;

/// <summary>Shows what a new account level has brought, and what opens next.</summary>
public class JxUserAccountUpgradeWindow : Component
{
    /// <summary>Called whenever the level has risen. The game is not interrupted for that, so nothing opens.</summary>
    public static JxUserAccountUpgradeWindow? Create() => null;
}
