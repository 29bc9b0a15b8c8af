namespace Fernreach.Client.Modes.Pvp;

/// <summary>
/// A tile whose tries arrive by the way, as nobody is held up for them. If the player hears a later answer first, the question was lost,
/// and is asked once more.
/// </summary>
public abstract class TriesTile(GameSystem system, ProtocolId standingId) : PvpTile(system)
{
    private bool _isAwaited;

    public override void Refresh(JxEnterWinInfo tile)
    {
        _isAwaited = true;
        HttpMgr.HttpCmdRequest(standingId);
    }

    public override void Hear(RspMsgCntx msg, JxEnterWinInfo tile)
    {
        if (msg.msgType == standingId)
        {
            _isAwaited = false;
            if (msg.Accept())
                ShowTries(tile, TriesIn(msg));
        }
        else if (_isAwaited && msg.IsAnswer)
        {
            _isAwaited = false;
            HttpMgr.HttpCmdRequest(standingId);
        }
    }

    protected abstract int TriesIn(RspMsgCntx standing);
}
