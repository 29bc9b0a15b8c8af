/*
 * Declares the arena window's component, whose OnBattleOverSet only calls Pending.Feature.
 */
namespace Fernreach.Client.Modes.Pvp;

/// <summary>The arena's window.</summary>
public partial class VirtualPvpView : Component
{
    public void OnBattleOverSet() => Pending.Feature();
}
