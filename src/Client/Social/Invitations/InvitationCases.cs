namespace Fernreach.Client.Social.Invitations;

/// <summary>The messages about invitation codes, heard whichever window is open.</summary>
internal static class InvitationCases
{
    [CasesOf<JxCityMainUICtrl>]
    private static void OnMainScreen(RspMsgCntx msg)
    {
        switch (msg.msgType)
        {
            case ProtocolId.E_INVITE_REWARD_252082 when msg.Ok:
                Messenger.Broadcast(JxMacro.E_InvitationReawardRed, DotTable.IsLit(Dot.InviterPrize));
                break;
        }
    }
}
