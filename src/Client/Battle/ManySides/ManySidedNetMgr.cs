/*
 * Passes battle messages on by way of one table from message id to handler. OnCreate enters the
 * two relays that it needs itself and then listens to both the pushed messages and the replies to
 * requests; both listeners look in the same table, and an id without a handler is ignored. In the
 * other direction, F_SendActionReq gathers the command and the state of all sides from the battle
 * store into one request.
 */
using static Fernreach.Protocol.ProtocolId;

namespace Fernreach.Client.Battle.ManySides;

/// <summary>Turns the messages of a battle of four into events for its driver, and sends the player's commands.</summary>
public abstract class ManySidedNetMgr : Component
{
    private readonly Dictionary<ProtocolId, NetEventDelegate> m_RoyalNetEventDic = [];

    protected delegate void NetEventDelegate(MsgNode msg);

    public static void F_SendHttpMsg<T>(ProtocolId msgId, T message) => HttpMgr.HttpCmdWaitingRequest(msgId, message);

    public static void F_SendTcpMsg<T>(ProtocolId msgId, T body) => TcpLcMgr.SendCmdWaitingRequest(msgId, body);

    /// <summary>Sends the side's command or, for a turn end, the replacement that it names.</summary>
    public static void F_SendActionReq(JxBattlePlayerEntity actor, JxBattleActionType type, List<PVPRoundKilled>? kills)
    {
        var store = JxBattleDataMgr.SharedInstance;
        var request = new PVPActionCS { type = (int)type, isMega = store.m_isMegaEvoThisTurn };
        request.killed.AddRange(kills ?? []);
        // Outside a turn end, the type sent is the one stored on the side, not the argument, which
        // then only ends up in m_preBattleActionType. A turn end carries no move and no target
        // list.
        if (type != JxBattleActionType.TURN_END)
        {
            (request.type, request.skillId) = ((int)actor.m_battleActionType, actor.m_currUseSkillId);
            request.targetBattleIndexes.AddRange(actor.m_targetList);
        }
        // Applies to a turn end too, which is how a replacement gets named.
        if (actor is { IsSwitching: true, m_changeCharacterEntity: { } incoming })
            (request.cardId, request.targetBattleIndex) = (incoming.m_cardInfo.id, incoming.m_standPos);
        // Every side but the actor goes into targetState, a teammate included. The comparison
        // expects the actor to be the very object in the store.
        foreach (var side in store.GetPlayerEntityList())
            (side == actor ? request.selfState : request.targetState).AddRange(GetRealPvpEntitiesStateByPlayer(side));
        actor.m_preBattleActionType = type;
        F_SendTcpMsg(E_REAL_PVP_ACTION_REQ_10013, request);
    }

    public static List<PVPRoundState> GetRealPvpEntitiesStateByPlayer(JxBattlePlayerEntity side) =>
        GetPlayerAllEntity(side).ConvertAll(unit => unit.GetRoundState());

    /// <summary>
    /// A new list, so callers may change it without changing the team.
    /// </summary>
    public static List<JxCharacterEntity> GetPlayerAllEntity(JxBattlePlayerEntity side) => [.. side.Team];

    protected override void OnCreate()
    {
        Relay<PVPReadySC>(E_REAL_PVP_READY_TO_PLAY_10012, JxMacro.E_REAL_PVP_READY_TO_PLAY_10012);
        Relay<PVPRoundActionsSC>(E_REAL_PVP_ACTION_LIST_10014, JxMacro.E_REAL_PVP_ACTION_LIST_10014);
        this.WhileAlive.Add<MsgNode>(JxMacro.TCPLC_NETWORK_CMD, RoyalNetListener)
            .Add<RspMsgCntx>(JxMacro.CST_NETWORK_CMD_GLOBAL, RoyalNetListener);
    }

    /// <summary>An id is handled the same whichever server sends it.</summary>
    protected void Handle(ProtocolId id, NetEventDelegate handler) => m_RoyalNetEventDic[id] = handler;

    /// <summary>
    /// A message that Accept turns down is dropped without a broadcast. Registering an id again
    /// replaces its earlier handler.
    /// </summary>
    protected void Relay<T>(ProtocolId id, JxMacro broadcast)
        where T : class, new() => Handle(id, msg =>
        {
            if (msg.Accept(out T message))
                Messenger.Broadcast(broadcast, message);
        });

    private void RoyalNetListener(MsgNode msg) => m_RoyalNetEventDic.GetValueOrDefault(msg.msgType)?.Invoke(msg);

    /// <summary>
    /// Wraps the reply as a MsgNode so that the same handlers can serve it; a reply without a body
    /// gets an empty one.
    /// </summary>
    private void RoyalNetListener(RspMsgCntx reply) =>
        m_RoyalNetEventDic
            .GetValueOrDefault(reply.msgType)
            ?.Invoke(new(new(reply.msgType, reply.code, reply.cmd ?? [])));
}
