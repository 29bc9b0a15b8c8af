namespace Fernreach.Client.Quests.Dispatch;

/// <summary>Keeps count of who is away on a mission and who is back, whether the board is open or not.</summary>
internal static class DispatchCases
{
    /// <param name="level">As <see cref="LevelOf"/> has it.</param>
    public static List<ItemMsg> RewardOf(JxSendData mission, int level) =>
        JxUIDataMgr.Instance.m_JxSendInfo.RewardAt(
            level,
            TaskDisplay.Stacks(JxItemDataMgr.SharedInstance.GetDropInfo(mission.m_basicDrop)?.m_dropInfoList ?? [])
        );

    /// <summary>The level that decides what a mission asks for and pays: today's, or that of the day on which the team set out.</summary>
    public static int LevelOf(SendTaskInfo? mission) =>
        mission is { startLevel: > 0 } ? mission.startLevel : JxPlayer.sharedInstance.GetLv();

    /// <summary>Those who are away, as they are now: they may have been healed since they set out.</summary>
    public static List<Card> TeamOf(SendTaskInfo mission) =>
        mission.cards.ConvertAll(card => JxCharacterDataMgr.SharedInstance.GetPbCard(card.id) ?? card);

    [CasesOf<JxAppManager>]
    private static void Store(RspMsgCntx msg)
    {
        switch (msg.msgType)
        {
            case ProtocolId.E_SEND_TASK_251144 when msg.Ok:
                var missions = msg.Read<requestSendTaskInfoSC>().sendTaskInfos;
                JxRedPoint.Register(
                    RedKey.missionsDone,
                    null,
                    missions.Exists(mission => mission.state == (int)DispatchState.Succeeded)
                );
                JxUIDataMgr.Instance.m_sendCards =
                [
                    .. from mission in missions
                    where mission.state == (int)DispatchState.UnderWay
                    from card in mission.cards
                    select card.id,
                ];
                break;
        }
    }
}
