namespace Fernreach.Client.Creatures.Breeding;

/// <summary>Knows when the egg incubator wants the player's attention.</summary>
public class JxHatchRedPointMgr
{
    private static JxHatchRedPointMgr? m_self;

    private JxHatchRedPointMgr() => new BusListeners().AddReplies(NetworkProc);

    /// <summary>The server sets this; only the incubator clears it.</summary>
    public bool IsShowRedPoint { get; set; }

    public static JxHatchRedPointMgr GetInstance() => m_self ??= new JxHatchRedPointMgr();

    private void NetworkProc(RspMsgCntx msg)
    {
        if (
            msg.msgType != ProtocolId.E_HATCH_EGG_RED_POINT_252093
            || !msg.Accept(out IncubatorRedPointSC eggs)
            || eggs.cardIds.Count == 0
        )
            return;
        IsShowRedPoint = true;
        Messenger.Broadcast(JxMacro.E_HATCH_COMPUTER_RED_POINT);
    }

    [ForgetsPlayer]
    private static void ForgetPlayer() => GetInstance().IsShowRedPoint = false;
}
