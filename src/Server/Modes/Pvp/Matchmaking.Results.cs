namespace Fernreach.Server.Modes.Pvp;

// How a match ended for somebody who has yet to hear of it: they may be cut off, or the server may end before they ask.
public sealed partial class Matchmaking
{
    /// <summary>Stores the result that has just been pushed.</summary>
    internal void KeepResult()
    {
        if (Player.Pushes.FindLast(Outbox.IsResult) is not { } result)
            return;
        (State.ResultId, State.Result) = (result.Id, result.Body);
        Live.ResultsSent = Live.ResultsSent.Add(Player.Id);
    }

    /// <summary>Forgets the result once it has been fetched, and sends it again if the server has restarted before that.</summary>
    private void WatchResult()
    {
        if (State.Result is not { } result)
            return;
        if (!Live.ResultsSent.Contains(Player.Id))
        {
            if (!Player.Awaits(State.ResultId))
                Player.Pushes.Add(new(State.ResultId, 0, result));
            Live.ResultsSent = Live.ResultsSent.Add(Player.Id);
        }
        else if (!Player.Awaits(State.ResultId))
        {
            State.Result = null;
            Live.ResultsSent = Live.ResultsSent.Remove(Player.Id);
        }
    }
}
