namespace Fernreach.Client.Modes.Arena;

/// <summary>The hub's tile of the arena, with the challenges that are left today.</summary>
public sealed class ArenaTile() : PvpTile(800300007, enEnterWinStyle.DZZX, "ACTIVITY_TITLE_220")
{
    public override void Open() => JxUIWindowMgr.CreateWindow(JxWindowID.E_WINDOW_ID_VIRTUAL_PVP);

    public override void Refresh(JxEnterWinInfo tile) =>
        HttpMgr.HttpCmdWaitingRequest(ProtocolId.E_RECHARGE_ARENAS_MSG_1601);

    public override void Hear(RspMsgCntx msg, JxEnterWinInfo tile)
    {
        if (msg.msgType == ProtocolId.E_RECHARGE_ARENAS_MSG_1601 && msg.Accept(out ArenaInfoSC standing))
            ShowTries(tile, standing.remainingChallengeTimes);
    }
}
