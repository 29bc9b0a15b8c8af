namespace Fernreach.Client.Modes.Pairs;

/// <summary>The hub's tile of the battles of pairs, with the matches that are left today.</summary>
public sealed class PairTile() : PvpTile(GameSystem.PairDuels)
{
    private const ProtocolId Standing = ProtocolId.E_TEAM_PVP_SEND_MYSELF_INFO_251041;

    public override void Refresh(JxEnterWinInfo tile) => HttpMgr.HttpCmdWaitingRequest(Standing);

    public override void Hear(RspMsgCntx msg, JxEnterWinInfo tile)
    {
        if (
            msg.msgType == Standing
            && msg.Ok
            && msg.Read<Team2PInfoSC>().info is { } own
            && own.id == JxPlayer.sharedInstance.GetId()
        )
            ShowTries(tile, own.remainingChallengeTimes);
    }
}
