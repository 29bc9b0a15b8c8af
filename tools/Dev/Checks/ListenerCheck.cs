/*
 * Searches the uses in Messenger's assembly for AddListener and RemoveListener, and reports the
 * file of the user unless that is BusListeners, which may touch them.
 */
namespace Fernreach.Dev.Checks;

/// <summary>Verifies that nobody listens to the bus by hand, which leaves forgotten listeners behind.</summary>
public sealed class ListenerCheck : IContentCheck
{
    /// <summary>
    /// The text names only the file, so several such uses in one file collapse into one entry.
    /// </summary>
    public void Run(CheckReport report) =>
        report.Faults.UnionWith(
            CodeUses
                .In(typeof(Messenger).Assembly)
                .Where(use =>
                    use.Used.DeclaringType == typeof(Messenger)
                    && use.Used.Name is nameof(Messenger.AddListener) or nameof(Messenger.RemoveListener)
                    && use.User != typeof(BusListeners)
                )
                .Select(use =>
                    $"{CodeUses.FileOf(use.User)} listens by hand: a component does so through this.WhileAlive or "
                    + "this.WhileEnabled, and anything else through a BusListeners"
                )
        );
}
