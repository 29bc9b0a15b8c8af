/*
 * Routes replies about activities by message type, with one handler each for the stored switches,
 * the main screen and the activity records. Two messages are handled twice: 7140 updates the
 * stored switches and the city's buttons, and 6502 the stored list and the fixed buttons. A case
 * whose guard fails does nothing, so a refused reply leaves the stored data as it was.
 */
namespace Fernreach.Client.Economy.Activities;

/// <summary>The messages about activities, heard whichever window is open.</summary>
internal static class ActivityCases
{
    [CasesOf<JxAppManager>]
    private static void Store(RspMsgCntx msg)
    {
        switch (msg.msgType)
        {
            case ProtocolId.E_FLICKER_ACTIVITY_MSG_7110 when msg.Accept():
                Log.Info("A notice of a flash activity has arrived, for which there is no window.");
                break;
            case ProtocolId.E_ACTIVITY_SWITCH_7140 when msg.Ok:
                JxLocalActivityDataMgr.Instance().SetActivitySwitchInfo(msg.Read<ActSwitchSC>());
                break;
            // Accepted without a guard and without reading its content; nothing is stored from it.
            case ProtocolId.E_FLICKER_ACTIVITY_THEME_7420:
                msg.Accept();
                break;
        }
    }

    [CasesOf<JxCityMainUICtrl>]
    private static void OnMainScreen(JxCityMainUICtrl city, RspMsgCntx msg)
    {
        switch (msg.msgType)
        {
            case ProtocolId.E_ACTIVITY_SWITCH_7140 when msg.Ok:
                city.CheckAcitityBtns(msg.Read<ActSwitchSC>());
                break;
            case ProtocolId.E_RECHARGE_ACTIVITYING_MSG_6502 when msg.Ok:
                city.m_CityMainActivity.ShowFixedButtons();
                break;
        }
    }

    [CasesOf<JxUISystem>]
    private static void OnSystem(JxUISystem system, RspMsgCntx msg)
    {
        // Accept both checks the reply and hands out its content. For 6503 that is not enough: an
        // accepted update that carries no activityState matches no case and stores nothing.
        switch (msg.msgType)
        {
            case ProtocolId.E_RECHARGE_ACTIVITYING_MSG_6502 when msg.Accept(out GetActivityListSC activities):
                system.StoreActivities(activities);
                break;
            case ProtocolId.E_RECHARGE_ACTIVITYING_MSG_6503
                when msg.Accept(out UpdateActivityStateSC update) && update.activityState is { } state:
                system.StoreActivityState(state);
                break;
            case ProtocolId.E_RECHARGE_ACTIVITYING_MSG_6506 when msg.Accept(out GetActivityStateSC states):
                system.StoreActivityStates(states);
                break;
        }
    }
}
