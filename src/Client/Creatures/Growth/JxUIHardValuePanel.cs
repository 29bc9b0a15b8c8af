/*
 * Showing a creature here only calls Pending.Feature(); the card goes unread.
 */
namespace Fernreach.Client.Creatures.Growth;

/// <summary>Spends effort points.</summary>
public partial class JxUIHardValuePanel : Component
{
    public void Show(Card card) => Pending.Feature();
}
