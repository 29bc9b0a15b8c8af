/*
 * Keeps the moment at which each known stone on a bench is ready. Store picks the bench list out
 * of the replies that carry one and replaces all the times; HasReadyStone then needs only the
 * device's clock, not another request.
 */
namespace Fernreach.Client.Creatures.Research;

/// <summary>Knows when the stones on the benches are ready, whether their page is open or not.</summary>
internal static class StudyCases
{
    /// <summary>In milliseconds of the device's clock.</summary>
    private static List<long> s_readyAt = [];

    public static bool HasReadyStone => s_readyAt.Exists(time => time <= JxServerTime.GetLocalTime());

    [ForgetsPlayer]
    private static void ForgetPlayer() => s_readyAt = [];

    [CasesOf<JxAppManager>]
    private static void Store(RspMsgCntx msg)
    {
        if (!msg.Ok || ColumnsOf(msg) is not { } columns)
            return;
        // The time already studied is taken off the duration. A one-hour stone with 600000
        // milliseconds done is ready 3600000 - 600000 = 3000000 milliseconds from now. Benches
        // without a known stone are left out.
        s_readyAt =
        [
            .. from column in columns
            let stone = JxUIDataMgr.Instance.m_JxPropertyInfo.RoughStone(column.roughId)
            where stone != null
            select JxServerTime.GetLocalTime() + (long)stone.Duration.TotalMilliseconds - column.trainingTime,
        ];
    }

    /// <summary>
    /// Null marks a reply without benches, on which Store leaves the times untouched.
    /// </summary>
    private static List<RoughTrainingColumn>? ColumnsOf(RspMsgCntx msg) =>
        msg.msgType switch
        {
            ProtocolId.E_RECHARGE_PROPERTY_MSG_9500 => msg.Read<RoughTrainingColumnListSC>().columns,
            ProtocolId.E_RECHARGE_PROPERTY_MSG_9503 => msg.Read<StartRoughTrainingSC>().columns,
            ProtocolId.E_RECHARGE_PROPERTY_MSG_9504 => msg.Read<TrainingByTakeAShortcutSC>().columns,
            ProtocolId.E_RECHARGE_PROPERTY_MSG_9506 => msg.Read<GetFeatureStoneSC>().columns,
            _ => null,
        };
}
