namespace Fernreach.Client.Economy.Lottery;

/// <summary>
/// Covers the temple while a repeated summons is under way. The result takes its place; if none comes because the player
/// has stopped waiting for the server, it goes by itself.
/// </summary>
public sealed class SummonBackdrop : Component
{
    private bool _wasAwaited = true;

    /// <summary>In the frame of the answer itself, the result may be about to open.</summary>
    protected override void OnUpdate()
    {
        if (!_wasAwaited && !HttpMgr.IsAwaited)
        {
            JxUISystem.Instance.m_JxLotteryResultMgr.RemovePlaceholder();
            Messenger.Broadcast(JxMacro.CST_HIDE_CURRENCY_PANEL, false);
        }
        _wasAwaited = HttpMgr.IsAwaited;
    }
}
