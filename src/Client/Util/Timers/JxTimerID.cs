namespace Fernreach.Client.Util.Timers;

/// <summary>The ids of <see cref="JxTimerMgr"/>. They are global: two features that share one replace each other's timer.</summary>
public enum JxTimerID
{
    E_DELAY_SKIP_THIS_TURN,
    E_UNKOWN_1,
    E_UNKOWN_2,
    E_STOP_ACTIVEEFFECT,
    E_CHECK_IF_TURN_END,
    E_LOAD_MAP_FINISHED,
    E_RELEASE_UNUSED_MEM,
    E_LOOP_ITEM_INIT_FINISH,
    E_NPC_REMAINTIME,
    E_SUMMON_REVEAL,
}
