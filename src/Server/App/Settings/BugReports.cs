/*
 * Trims and checks each report, then stores it in the player's saved state; the log line names
 * only the player, not the text.
 */
namespace Fernreach.Server.App.Settings;

public sealed record BugReport(DateTimeOffset Sent, string Text);

public sealed class BugReportsState() : SavedState("bugreports")
{
    public List<BugReport> Reports { get; set; } = [];
}

/// <summary>Keeps a player's latest bug reports for whoever runs the server.</summary>
public sealed class BugReports : Feature<BugReportsState>
{
    private const int MaxLength = 500;
    private const int MaxKept = 50;

    [Handles(ProtocolId.E_SUBNIT_BUG_MSG_6201)]
    private void Receive(SendBugMsgCS request)
    {
        var text = request.bugStr?.Trim() ?? "";
        Require(text.TypedLength is > 0 and <= MaxLength, $"A report has 1 to {MaxLength} characters.");
        // Dropping to 49 before adding keeps at most 50, so the oldest report gives way.
        State.Reports = [.. State.Reports.TakeLast(MaxKept - 1), new(Now, text)];
        Call.Options.Log($"Player {Player.Id} has sent a bug report.");
    }
}
