namespace Fernreach.Client.World.Npcs;

/// <summary>What both kinds of statue share: the like.</summary>
public abstract class JxStatueBase : JxPlayerControllerBase
{
    /// <summary>The kinds of statue that are honoured rather than liked, with the kind of honour.</summary>
    private static readonly Dictionary<int, int> WorshipTypes = new() { [10] = 1, [9] = 3 };

    protected StatueInfo m_data = new();

    private BusListeners? _like;

    public void MakePoint()
    {
        _like?.Clear();
        _like = this.WhileAlive.AddReplies(StatueNetworkProc);
        var playerId = m_data.playerSceneInfo?.id ?? 0;
        if (WorshipTypes.TryGetValue(m_data.type, out var worshipType))
            HttpMgr.HttpCmdWaitingRequest(
                ProtocolId.E_STATUE_WORSHIP_9021,
                new StatueWorshipCS { worshipType = worshipType, beWorshipId = playerId }
            );
        else
            HttpMgr.HttpCmdWaitingRequest(
                ProtocolId.E_RECHARGE_ARENAS_MSG_1626,
                new FallInLoveWithCS { playerId = playerId, rankType = m_data.type }
            );
    }

    protected abstract void ShowLike();

    protected override void OnAwake()
    {
        base.OnAwake();
        ParkAgent();

        // A statue shares its player's id, but does not go surfing when the player does.
        _surfing.Clear();
    }

    private void StatueNetworkProc(RspMsgCntx msg)
    {
        if (msg.msgType is not (ProtocolId.E_STATUE_WORSHIP_9021 or ProtocolId.E_RECHARGE_ARENAS_MSG_1626))
            return;
        _like?.Clear();
        if (!msg.Accept())
            return;
        JxPopupWindow.ShowText("ACTIVITY_TITLE_170");
        ShowLike();
    }
}
