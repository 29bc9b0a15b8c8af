namespace Fernreach.Client.App.Unlocks;

/// <summary>Whether the level-up window is showing.</summary>
public class JxAccountUpgradeData : JxSingleton<JxAccountUpgradeData>
{
    public bool IsUpgradePanelActive;

    [Unused]
    public bool IsAccountUpgradeActive() => IsUpgradePanelActive;
}
