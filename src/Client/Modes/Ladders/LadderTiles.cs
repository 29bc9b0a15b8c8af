using static Fernreach.Protocol.ProtocolId;

namespace Fernreach.Client.Modes.Ladders;

/// <summary>The hub's tile of a ladder, with the matches that are left today.</summary>
public abstract class LadderTile(
    int systemId,
    enEnterWinStyle style,
    string lockedKey,
    ProtocolId standingId,
    PvpRewardType ladder
) : PvpTile(systemId, style, lockedKey)
{
    public override void Refresh(JxEnterWinInfo tile) => HttpMgr.HttpCmdWaitingRequest(standingId);

    public override void Hear(RspMsgCntx msg, JxEnterWinInfo tile)
    {
        if (msg.msgType == standingId && JxRealPvpDataMgr.SharedInstance.StandingOn(ladder) is { } standing)
            ShowTries(tile, standing.remainingChallengeTimes);
    }
}

public sealed class RankedTile()
    : LadderTile(800300008, enEnterWinStyle.LMDS, "ACTIVITY_TITLE_222", E_REAL_PVP_GET_INFO_1911, PvpRewardType.RealPvp)
{
    public override void Open() => JxRealPvpWindow.Create();
}

public sealed class FairTile()
    : LadderTile(
        800300042,
        enEnterWinStyle.GPDZ,
        "ACTIVITY_TITLE_1071",
        E_FAIR_PVP_GET_INFO_1931,
        PvpRewardType.FairPvp
    )
{
    public override void Open() => JxFairPvpWindow.Create(null);
}

public sealed class StandardTile()
    : LadderTile(
        800300043,
        enEnterWinStyle.BZC,
        "STANDARD_PVP_LOCKED",
        E_STABDARD_PVP_GET_INFO_1941,
        PvpRewardType.StandardPvp
    )
{
    public override void Open() => JxStandardPvpWindow.Create(null);
}
