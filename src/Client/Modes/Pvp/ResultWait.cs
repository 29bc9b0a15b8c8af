namespace Fernreach.Client.Modes.Pvp;

/// <summary>
/// A live battle is over at this client, and the game server has yet to say how. It is asked every second. If it has fallen
/// silent the player may leave, and the result follows them into the world (see <see cref="MatchCases"/>).
/// </summary>
public sealed class ResultWait : Component
{
    protected override void OnCreate()
    {
        Object.GetOrAdd<PushPoller>();
        // Whoever leaves is still here for a moment, and has no more use for the offer.
        this.WhileAlive.AddReplies(EndWithResult).Add(JxMacro.CST_BATTLE_CLOSE_SCENE, () => CancelCall(OfferToLeave));
        CallRepeating(OfferToLeave, 1, 1);
    }

    private static void Leave() => Messenger.Broadcast(JxMacro.CST_BATTLE_CLOSE_SCENE);

    private static void OfferToLeave()
    {
        if (HttpMgr.IsServerSilent && !JxQueryWindow.IsOpen)
            JxQueryWindow.Tell("CONNECTION_LOST", Localization.Get("MATCH_RESULT_LATE"), Leave);
    }

    private void EndWithResult(RspMsgCntx msg)
    {
        if (!MatchCases.IsResult(msg))
            return;
        CancelCall(OfferToLeave);
        JxQueryWindow.Withdraw(Leave);
    }
}
