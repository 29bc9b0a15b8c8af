/*
 * Turns messages about friends into changes of the shared store and notices to the player, without
 * needing the friends window. FriendDataProc writes applications into JxFriendDataManager and
 * hands friend lists to Remember, which announces new friends. OnMainScreen shows the outcome of
 * applying and blocking as popups. The friends window handles several of the same messages in its
 * own NetworkProc, where it refreshes its view.
 */
namespace Fernreach.Client.Social.Friends;

/// <summary>The messages about friends, heard whichever window is open.</summary>
internal static class FriendCases
{
    [CasesOf<JxAppManager>]
    private static void FriendDataProc(RspMsgCntx msg)
    {
        switch (msg.msgType)
        {
            case ProtocolId.E_WAIT_FRIEND_MSG_5204 when msg.Accept(out GetFriendMsgSC waiting):
                JxFriendDataManager.GetInstance().m_waitReceiveFriendList = waiting.msgList;
                JxFriendDataManager.GetInstance().AddFriendBtnRedPoint();
                break;
            case ProtocolId.E_GET_RECVFRIEND_MSG_5210 when msg.Accept(out RecvFriendMsgSC application):
                var friends = JxFriendDataManager.GetInstance();
                // The merge takes the application from this field and clears it, so the field is
                // set first. The red point is noted last, once the list holds the application.
                friends.m_midwayReceiveFriend = application.friendMsg;
                friends.AddMidWayReceiveFriend();
                friends.AddFriendBtnRedPoint();
                Tidings.TellUnless(
                    // Before its level the button that the line speaks of is not there. The request waits for it.
                    () =>
                        JxFriendListWindow.GetInstance() != null
                        || !JxFunctionOpen.GetInstance().IsFunctionOpen(SystemType.E_RBFRIEND),
                    "FRIEND_ASKS",
                    application.friendMsg?.friendInfo?.name
                );
                break;
            case ProtocolId.E_GET_FRIENDS_MSG_5201 when msg.Ok:
                JxFriendDataManager.GetInstance().Remember(msg.Read<GetFriendListSC>().friendList);
                break;
            case ProtocolId.E_FRIEND_REDPOINT_MSG_5213 when msg.Accept(out FriendPush push):
                // Fetches the list in the background; its reply comes back to the case above,
                // where Remember compares it with the known ids.
                JxFriendDataManager.GetInstance().GetFriendsMsg(waits: false);
                Preferences.SetInt(JxPerferKeys.SocalKeyRedPoint, push.pushState);
                Messenger.Broadcast(JxMacro.SOCIAL_RED_POINT, push.pushState);
                break;
        }
    }

    [CasesOf<JxCityMainUICtrl>]
    private static void OnMainScreen(RspMsgCntx msg)
    {
        switch (msg.msgType)
        {
            case ProtocolId.E_GET_FRIENDS_MSG_5201:
                msg.Accept();
                break;
            case ProtocolId.E_APPLY_FRIENDS_MSG_5203 when msg.Ok:
                JxPopupWindow.ShowText("ADD_FRIEND_SUCCESS");
                break;
            // Reached only when Ok is false, because the guarded case above comes first.
            case ProtocolId.E_APPLY_FRIENDS_MSG_5203:
                Attention.InPassing(() => msg.Accept());
                break;
            case ProtocolId.E_SEND_BLACKLIST_MSG_5003 when msg.Accept():
                // SendBlock stored this pair just before the request, and it decides between the
                // blocked and the unblocked text.
                var (name, isBlocked) = JxFriendDataManager.GetInstance().m_lastBlock;
                JxPopupWindow.ShowText(isBlocked ? "BLACK_LIST_CHANGED" : "BLACK_LIST_LEFT", name);
                break;
        }
    }
}
