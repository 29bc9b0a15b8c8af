/*
 * Sends the typed line to the channel on show and turns the server's replies into rows, stored
 * messages and drafts. OnSendBtnClick picks the channel's own checks, and what passes them reaches
 * Send, which notes the request in Store.Outgoing. NetworkProc receives the replies while the
 * window is enabled and hands an accepted line to GetChatMessage. SettleDraft and KeepUnseen are
 * static, so they also work when there is no window. ReceiverOf gives all of them the same key for
 * a channel and partner, taken from the request and not from the tab on show.
 */
using static Fernreach.Client.Social.Chat.JxChattingDataMgr;
using static Fernreach.Client.Social.Chat.JxChattingDataMgr.ChattingType;

namespace Fernreach.Client.Social.Chat;

// What the window sends, and what it makes of the replies.
public sealed partial class JxChatPanel
{
    // The player's last accepted line.
    private string m_tempChatText = "";
    private ulong m_timeChat;

    /// <summary>Blocks the player of the action popup.</summary>
    public static void ConfirmBlackListListen(int playerId, string name) =>
        FriendRequests.SetBlocked(playerId, name, true);

    /// <summary>
    /// The request is noted before it goes out: OnDestroy reads Store.Outgoing to take a line that
    /// is still on its way out of the saved draft. Only private lines need a receiverId.
    /// </summary>
    public static void Send(ChatChannel channel, string text, int receiverId = 0)
    {
        Store.Outgoing = new()
        {
            chatStr = text,
            chatType = (int)channel,
            toplayerId = receiverId,
        };
        HttpMgr.HttpCmdWaitingRequest(ProtocolId.E_SEND_CHATTING_MSG_5002, Store.Outgoing);
    }

    /// <summary>
    /// Takes a line that has been sent out of the draft for its receiver, and puts one that was refused back if it is not there. What has been
    /// typed after it stays.
    /// </summary>
    public static void SettleDraft(SendChatCS line, bool isSent)
    {
        var receiver = ReceiverOf(line);
        // The draft is in an input only if the window exists and that input is now used for this
        // receiver. Otherwise, as when the player has moved on to another partner, it is in
        // Store.Drafts.
        var input =
            GetInstance() is not { } window ? null
            : receiver == OfAllInput ? window.AllInputPanel.AllInput
            : receiver == window._draftFor ? window.m_chatInput
            : null;
        string draft = input?.Text ?? Store.Drafts.GetValueOrDefault(receiver, ""),
            text = line.chatStr ?? "";
        // There is nothing to do if a sent line is not at the start of the draft, or a refused one
        // already is. Otherwise, with "hello" sent and "hello you" in the draft, " you" remains; a
        // refusal then makes it "hello you" again.
        if (draft.StartsWith(text, StringComparison.Ordinal) != isSent)
            return;
        draft = isSent ? draft[text.Length..] : text + draft;
        if (input != null)
            input.Text = draft;
        else
            Store.Drafts[receiver] = draft;
    }

    /// <summary>The window has gone before its line was accepted, which is there when it is opened again.</summary>
    public static void KeepUnseen(SendChatCS line, SendChatSC accepted)
    {
        var (type, kept) = (ReceiverOf(line).Item1, AcceptedLine(line, accepted));
        Store.UpdateChattingMsgList(kept, type);
        if (type == E_PRIVATE)
            Store.SetHaveSameTarget(kept);
    }

    /// <summary>
    /// Builds the player's own message from request and reply. The server's text wins over the
    /// typed one unless it is empty. In a private line playerInfo describes the partner and not the
    /// sender, so AddRow takes the sender of own lines from OwnSummary.
    /// </summary>
    private static ChatMsg AcceptedLine(SendChatCS line, SendChatSC accepted)
    {
        var (type, partnerId) = ReceiverOf(line);
        var isPrivate = type == E_PRIVATE;
        return new()
        {
            chatStr = accepted.chatStr != "" ? accepted.chatStr : line.chatStr,
            chatTime = accepted.chatTime,
            sendID = Player.GetId(),
            recvID = isPrivate ? partnerId : 0,
            playerInfo = isPrivate ? Store.GetPrivateMsgInfo(partnerId)?.m_targetInfo : OwnSummary(),
            SrvName = JxLoginWindow.m_currSelectedServerInfo?.srvName ?? "",
        };
    }

    /// <summary>
    /// The pairs must match the keys that ShowDraft builds, with 0 as the id for world and guild,
    /// or a draft would not be found again. A channel without a case of its own counts as world.
    /// </summary>
    private static (ChattingType, int) ReceiverOf(SendChatCS line) =>
        (ChatChannel)line.chatType switch
        {
            ChatChannel.AllServer => OfAllInput,
            ChatChannel.Private => (E_PRIVATE, line.toplayerId),
            ChatChannel.Guild => (E_GUILD, 0),
            _ => (E_WORLD, 0),
        };

    private static PlayerInfo OwnSummary() =>
        new()
        {
            id = Player.GetId(),
            name = Player.GetName(),
            modelName = Player.GetPortrait(),
            iconFrame = 1,
            lv = Player.GetLv(),
            vipLv = Player.GetVipLv(),
        };

    /// <summary>Enter sends, and leaves the keyboard in the input for the next line.</summary>
    private void OnSubmit()
    {
        // The focus comes first because SendLine may take it away again to ask about the price;
        // set afterwards, it would draw the keys back from that question.
        GetChatInput().Focused = true;
        if (m_curPanelType == E_ALLSERVE)
            AllInputPanel.SendLine(isByKey: true);
        else
            OnSendBtnClick();
    }

    private void OnSendBtnClick()
    {
        switch (m_curPanelType)
        {
            case E_ALLSERVE:
                AllInputPanel.SendBtnClick();
                break;
            case E_WORLD:
                WorldMsgSend(m_chatInput.Text);
                break;
            case E_GUILD:
                GuildMsgSend(m_chatInput.Text);
                break;
            case E_PRIVATE:
                PrivateMsgSend(m_chatInput.Text);
                break;
        }
    }

    private static void WorldMsgSend(string text)
    {
        // A command must be the whole text, in lower case: "/cid" is answered here and not sent,
        // while "/cid 1" goes out as an ordinary line.
        switch (text)
        {
            case "/cid" or "\\cid":
                JxPopupWindow.ShowPopupWindow("SubChannelID:" + JxPlatformDataMgr.GetSubPlatform());
                break;
            case "/cname" or "\\cname":
                JxPopupWindow.ShowPopupWindow("ChannelName:" + JxPlatformDataMgr.SharedInstance.GetName());
                break;
            case "/showpet" or "\\showpet":
                JxNewCharacterChecker.Create();
                break;
            default:
                Send(ChatChannel.World, text);
                break;
        }
    }

    private static void GuildMsgSend(string text)
    {
        if (Player.GetGuildName() == "")
            JxPopupWindow.ShowText("NOT_JOIN_GUILD");
        else
            Send(ChatChannel.Guild, text);
    }

    private void PrivateMsgSend(string text)
    {
        // An id of 0 means that no partner is chosen.
        if (m_heroId == 0)
            JxPopupWindow.ShowText("CHOOSE_CHAT_TARGET");
        else if (text == "")
            JxPopupWindow.ShowText("INPUT_CHAT_TEXT");
        else
            Send(ChatChannel.Private, text, m_heroId);
    }

    private void NetworkProc(RspMsgCntx msg)
    {
        switch (msg.msgType)
        {
            case ProtocolId.E_GET_CHATTING_MSG_5001 when msg.Accept(out GetChatSC chat):
                chat.worldChatList.ForEach(line => CreateChattingGoItem(line, E_WORLD));
                chat.guidChatList.ForEach(line => CreateChattingGoItem(line, E_GUILD));
                UpdateCurrPrivateChat(chat);
                break;
            // This case has no condition, as a refusal matters too: the all-server wait began when
            // the line was sent, and EndWait lifts it.
            case ProtocolId.E_SEND_CHATTING_MSG_5002:
                if (msg.Accept(out SendChatSC accepted))
                    GetChatMessage(accepted, (SendChatCS)msg.Request!);
                else if (GetIsAllSrv())
                    AllInputPanel.EndWait();
                break;
            case ProtocolId.E_GET_ALL_CHAT_DATA_MSG_5010 when msg.Ok:
                // What the player typed got its row when it was accepted; a link comes only this way.
                foreach (var line in msg.Read<SendWordChatSC>().worldChatList)
                    if (line.sendID != Player.GetId() || line.msgType != 0)
                        CreateChattingGoItem(line, E_ALLSERVE);
                break;
            case ProtocolId.E_GET_ALL_CHAT_FREE_TIMES_5013 when msg.Accept():
                AllInputPanel.SetState();
                break;
            case ProtocolId.E_GET_FRIENDS_MSG_5201 when msg.Accept(out GetFriendListSC friends):
                m_friendList = friends.friendList;
                m_privateChatPanel.ShowFriendMarks();
                break;
            case ProtocolId.E_PLAYER_INFO_8100 when msg.Accept(out HPSeeOtherPlayerInfoSC profile):
                JxPlayerInfoPopup.Open(profile);
                break;
        }
    }

    /// <summary>
    /// The server does not send the player's own line back, so it is shown and stored here: where it was said, as the window may have been closed
    /// and opened again meanwhile.
    /// </summary>
    private void GetChatMessage(SendChatSC reply, SendChatCS sent)
    {
        // Channel and partner come from the request, since the player may have changed tabs before
        // the reply came.
        var ((type, partnerId), line) = (ReceiverOf(sent), AcceptedLine(sent, reply));
        (m_tempChatText, m_timeChat) = (line.chatStr ?? "", line.chatTime);
        AllInputPanel.RestAfterLine();
        if (type == E_ALLSERVE)
        {
            // SetFreeTimes empties the input, so what is in it now is put aside and written back.
            string next = AllInputPanel.AllInput.Text;
            AllInputPanel.SetFreeTimes(reply.allSrvChatSurplus);
            AllInputPanel.AllInput.Text = next;
        }
        if (m_tempChatText == "")
            return;
        // A line that starts with a slash is stored without a row. So is a private line whose
        // partner is no longer the chosen one: sent to player 7 while 8 is open, it must not
        // appear among the lines of 8.
        if (!m_tempChatText.StartsWith('/') && (type != E_PRIVATE || partnerId == m_heroId))
            CreateChattingGoItem(line, type);
        if (type == E_PRIVATE)
        {
            m_privateChatList.Add(line);
            Store.SetHaveSameTarget(line);
            Messenger.Broadcast<List<ChatMsg>>(JxMacro.E_DUP_PRI_CHAT, [line]);
        }
        else
            Store.UpdateChattingMsgList(line, type);
        JxCityLastChat.Create();
    }

    private void UpdateCurrPrivateChat(GetChatSC chat)
    {
        // Distinct handles a partner once, however many lines came from them. The open
        // conversation is told to update; a partner not yet in the panel is added if the store
        // knows them. For the others only ShowUnread follows.
        foreach (int partnerId in chat.playerChatList.Select(PartnerOf).Distinct())
        {
            if (partnerId == m_heroId)
                Messenger.Broadcast(JxMacro.E_UPDATE_PRIVATE_CHAT_MSG, partnerId);
            else if (
                !m_privateChatPanel.IsPrivateTarget(partnerId) && Store.GetPrivateMsgInfo(partnerId) is { } partner
            )
            {
                Store.m_serverType = ServerType.E_YES;
                m_privateChatPanel.Create(partner);
            }
        }
        m_privateChatPanel.ShowUnread();
    }
}
