/*
 * Create builds the panel and fills in all but the attempts, which stay as the prefab has them
 * until the caller uses ShowAttempts.
 */
namespace Fernreach.Client.Modes.Zones;

/// <summary>What a sweep of a zone has brought, with the way to another.</summary>
public sealed class ZoneSweepResult : Component
{
    [Bound]
    private Grid _rewards = null!;

    [Bound]
    private Label _best = null!,
        _attempts = null!;

    private Callback? _again;

    public static ZoneSweepResult Create(List<ItemMsg> rewards, int bestTurns, Callback again)
    {
        var panel = ResourceMgr.CreateUiPrefab<ZoneSweepResult>("ZoneSweepResult");
        panel._rewards.ShowRewards(rewards);
        panel._best.Text = $"{bestTurns}";
        panel._again = again;
        return panel;
    }

    public void ShowAttempts(int left) => _attempts.Text = $"{left}";

    private void Close() => Object.Destroy();

    /// <summary>
    /// Closes first, so this panel is already given up when the callback runs and perhaps creates
    /// the next.
    /// </summary>
    private void SweepAgain()
    {
        Close();
        _again?.Invoke();
    }
}
