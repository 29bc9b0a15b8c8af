/*
 * Applies server messages to the open friends window. NetworkProc listens while the window is
 * enabled; it updates the store on whichever tab is open, but redraws most lists only if their own
 * tab is showing. Replies to answers and unblocking do not lead to a row by themselves, so the row
 * comes from JxFriendItem.curSelectItem. Records leave the store before their rows leave the grid,
 * and the check for an empty list comes last.
 */
using static Fernreach.Client.Social.Friends.FriendWindowTabType;
using static Fernreach.Protocol.ProtocolId;

namespace Fernreach.Client.Social.Friends;

// What the window makes of replies and pushes.
public sealed partial class JxFriendListWindow
{
    private void NetworkProc(RspMsgCntx msg)
    {
        switch (msg.msgType)
        {
            // Accept stands first in the guard, so it runs on every tab; the tab only decides
            // whether a row is dropped.
            case E_SEND_BLACKLIST_MSG_5003 when msg.Accept() && CurTabType == BlackList:
                // With no row selected the id compares with null, and nothing is removed.
                Store.m_blackDataList?.RemoveAll(player => player.id == JxFriendItem.curSelectItem?.GetPlayerInfo().id);
                Store.RemoveSelectItemFromGrid(BlackList);
                m_blackListPart.ShowIfEmpty();
                break;
            case E_BLACK_LIST_MSG_5005 when msg.Accept(out GetBlacklistListSC blocked):
                Store.m_blackDataList = blocked.list;
                if (CurTabType == BlackList)
                    m_blackListPart.UpdateData(blocked);
                break;
            case E_GET_FRIENDS_MSG_5201 when msg.Accept(out GetFriendListSC friends):
                SetFriendSList(friends);
                break;
            case E_SEARCH_FRIENDS_MSG_5202 when msg.Accept(out FindFriendSC found):
                Store.isSearch = false;
                m_addFriendPart.SearchFriendListen(found);
                break;
            case E_APPLY_FRIENDS_MSG_5203 when msg.Accept(out ApplyFriendSC applied):
                m_addFriendPart.NoteApplied(applied.sendMsg?.friendId ?? 0);
                break;
            // Whoever has declined can be asked again.
            case E_APPLY_FRIENDS_MSG_5203 when !msg.IsAnswer:
                // The reply reaches the case below, which hands the applications still out to
                // SetApplied.
                HttpMgr.HttpCmdRequest(E_SEND_FRIEND_MSG_5205);
                break;
            case E_SEND_FRIEND_MSG_5205 when msg.Accept(out GetSendFriendMsgSC sent):
                m_addFriendPart.SetApplied(sent.msgList.Select(application => application.friendId));
                break;
            // The row goes even if the answer is refused: the server then sends the true list.
            case E_REFUSE_FRIEND_MSG_5206 or E_CONFIRM_FRIEND_MSG_5207:
                msg.Accept();
                DropAnswered();
                Store.GetFriendsMsg();
                break;
            case E_WAIT_FRIEND_MSG_5204 or E_GET_RECVFRIEND_MSG_5210:
                // FriendDataProc writes these two messages into the store; only the view is
                // refreshed here.
                ShowApplications();
                break;
            case E_PLAYER_INFO_8100 when msg.Accept(out HPSeeOtherPlayerInfoSC profile):
                JxPlayerInfoPopup.Open(profile);
                break;
        }
    }

    private void SetFriendSList(GetFriendListSC reply)
    {
        // F_CheckCanAddFriend counts this list, so the new length decides whether another player
        // can be added.
        Store.myFriendsDataList = reply.friendList;
        // Twelve friends of at most fifty read "12/50".
        m_friendNumLabel.Text =
            $"{reply.friendList.Count}/{JxUserDataMgr.SharedInstance.GetLocalFriendInfo()?.m_maxFriend}";
        m_addFriendPart.DropFriends();
        if (CurTabType == MyFriend)
            m_myFriendPart.UpdateData(reply);
    }

    private void DropAnswered()
    {
        // Removes by player id, so every waiting application of that player goes, whichever tab is
        // open. The row itself is touched only on the applications tab.
        Store.RemoveWaitReceiveFriendList(JxFriendItem.curSelectItem?.GetFriendMsg()?.friendId ?? 0);
        m_applyRed.SetActive(DotTable.IsLit(Dot.FriendRequests));
        if (CurTabType != ApplyFriend)
            return;
        Store.RemoveSelectItemFromGrid(ApplyFriend);
        m_applyListPart.ShowIfEmpty();
        ResetApplyItemPanelPos();
    }
}
