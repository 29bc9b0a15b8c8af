namespace Fernreach.Client.Modes.Royal;

/// <summary>The hub's tile of a free-for-all, with the matches that are left today.</summary>
public abstract class RoyalTile(int systemId, enEnterWinStyle style, string lockedKey, ProtocolId standingId)
    : PvpTile(systemId, style, lockedKey)
{
    public override void Refresh(JxEnterWinInfo tile) => HttpMgr.HttpCmdWaitingRequest(standingId);

    public override void Hear(RspMsgCntx msg, JxEnterWinInfo tile)
    {
        if (msg.msgType == standingId && msg.Ok)
            ShowTries(tile, msg.Read<RoyalBattleSC>().remainingChallengeTimes);
    }
}

/// <summary>The plain kind is entered at its herald in town.</summary>
public sealed class PlainRoyalTile()
    : RoyalTile(800300024, enEnterWinStyle.HJDZ, "CAN_PLAY_ROYAL", ProtocolId.E_REAL_PVP_GET_ROYAL_INFO_1921)
{
    private const int Herald = 173000003;

    public override void Open() => JxMainPlayerController.SharedInstance?.SeekNpc(Herald, true);
}

public sealed class SdRoyalTile()
    : RoyalTile(800300027, enEnterWinStyle.XZDD, "CAN_PLAY_SD", ProtocolId.E_REAL_PVP_GET_ROYAL_SD_INFO_1922)
{
    public override void Open() => JxUIDataMgr.Instance.OpenUI(OpenUIStyle.OPENUI_XZDD);
}
