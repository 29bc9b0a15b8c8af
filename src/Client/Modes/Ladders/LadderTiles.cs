/*
 * Asks the server for a ladder's standing when the hub refreshes its tile, and fills in the tries
 * left when the reply arrives. The sealed tiles differ only in the system, message id and ladder
 * that they hand to the base class.
 */
using static Fernreach.Protocol.ProtocolId;

namespace Fernreach.Client.Modes.Ladders;

/// <summary>The hub's tile of a ladder, with the matches that are left today.</summary>
public abstract class LadderTile(GameSystem system, ProtocolId standingId, PvpRewardType ladder) : PvpTile(system)
{
    public override void Refresh(JxEnterWinInfo tile) => HttpMgr.HttpCmdWaitingRequest(standingId);

    public override void Hear(RspMsgCntx msg, JxEnterWinInfo tile)
    {
        // The request's id also marks the reply. The count is read from the stored standing, not
        // from the message, so nothing is shown while the store holds none.
        if (msg.msgType == standingId && JxRealPvpDataMgr.SharedInstance.StandingOn(ladder) is { } standing)
            ShowTries(tile, standing.remainingChallengeTimes);
    }
}

public sealed class RankedTile() : LadderTile(GameSystem.RankedDuels, E_REAL_PVP_GET_INFO_1911, PvpRewardType.RealPvp);

public sealed class FairTile() : LadderTile(GameSystem.FairDuels, E_FAIR_PVP_GET_INFO_1931, PvpRewardType.FairPvp);

public sealed class StandardTile()
    : LadderTile(GameSystem.StandardDuels, E_STABDARD_PVP_GET_INFO_1941, PvpRewardType.StandardPvp);
