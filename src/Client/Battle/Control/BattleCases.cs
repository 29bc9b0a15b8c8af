namespace Fernreach.Client.Battle.Control;

/// <summary>The messages about the start and the breaking off of a battle, heard whichever window is open.</summary>
internal static class BattleCases
{
    [CasesOf<JxAppManager>]
    private static void BattleDataProc(RspMsgCntx msg)
    {
        switch (msg.msgType)
        {
            case ProtocolId.E_START_BATTLE_1202 when msg.Accept(out StartLevelSC stage):
                JxBattleDataMgr.SharedInstance.SetRewardList(stage.reward);
                break;
            case ProtocolId.E_BATTLE_ERROR_EXIT_22008 when msg.Accept(out FightError error):
                JxQueryWindow.Tell("RESULT_BROKEN_OFF", error.content);
                break;
            case ProtocolId.E_BATTLE_EXIT_251049 when msg.Accept(out FightAlterSC alert):
                JxQueryWindow.Tell("RESULT_BROKEN_OFF", alert.content);
                break;
        }
    }
}
