namespace Fernreach.Client.Quests.Dispatch;

/// <summary>Keeps count of who is away on a mission, whether the board is open or not.</summary>
internal static class DispatchCases
{
    [CasesOf<JxAppManager>]
    private static void Store(RspMsgCntx msg)
    {
        switch (msg.msgType)
        {
            case ProtocolId.E_SEND_TASK_251144 when msg.Ok:
                JxUIDataMgr.Instance.m_sendCards =
                [
                    .. from mission in msg.Read<requestSendTaskInfoSC>().sendTaskInfos
                    where mission.state == (int)DispatchState.UnderWay
                    from card in mission.cards
                    select card.id,
                ];
                break;
        }
    }
}
