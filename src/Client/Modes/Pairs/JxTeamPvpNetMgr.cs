using static Fernreach.Protocol.ProtocolId;

namespace Fernreach.Client.Modes.Pairs;

/// <summary>Serves a battle of pairs while it runs. Refusals and a lost link are the concern of the room's match flow.</summary>
public sealed class JxTeamPvpNetMgr : ManySidedNetMgr
{
    private static JxTeamPvpNetMgr? m_self;

    [Unused]
    public static JxTeamPvpNetMgr? Instance => m_self.OrNull();

    protected override void OnCreate()
    {
        m_self = this;
        base.OnCreate();
        Handle(E_REAL_PVP_BATTLE_RESULT_1905, OnBattleResult);
        Handle(E_TEAM_PVP_JOIN_SUCC_251044, UpdateUIMatchPanel);
        F_SendTcpMsg(E_REAL_PVP_READY_TO_PLAY_10012, 1);
    }

    private static void OnBattleResult(MsgNode msg)
    {
        if (msg.Ok && msg.Read<PVPBattleResult2>() is { battleType: (int)ManySidedBattle.Pairs } result)
            JxTeamPvpEntityMgr.GetInstance()?.ShowResult(result);
    }

    private static void UpdateUIMatchPanel(MsgNode msg)
    {
        if (msg.Ok)
            JxRealPvpDataMgr.SharedInstance.m_teamPvpUIInfo = msg.Read<Team2PJoinSC>();
    }
}
