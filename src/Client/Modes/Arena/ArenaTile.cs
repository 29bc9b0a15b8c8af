namespace Fernreach.Client.Modes.Arena;

/// <summary>The hub's tile of the arena, with the challenges that are left today.</summary>
public sealed class ArenaTile() : PvpTile(GameSystem.Arena)
{
    public override void Refresh(JxEnterWinInfo tile) =>
        HttpMgr.HttpCmdWaitingRequest(ProtocolId.E_RECHARGE_ARENAS_MSG_1601);

    public override void Hear(RspMsgCntx msg, JxEnterWinInfo tile)
    {
        if (msg.msgType == ProtocolId.E_RECHARGE_ARENAS_MSG_1601 && msg.Accept(out ArenaInfoSC standing))
            ShowTries(tile, standing.remainingChallengeTimes);
    }
}
