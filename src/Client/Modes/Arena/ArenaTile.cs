namespace Fernreach.Client.Modes.Arena;

/// <summary>The hub's tile of the arena, with the challenges that are left today.</summary>
public sealed class ArenaTile() : TriesTile(GameSystem.Arena, ProtocolId.E_RECHARGE_ARENAS_MSG_1601)
{
    protected override int TriesIn(RspMsgCntx standing) => standing.Read<ArenaInfoSC>().remainingChallengeTimes;
}
