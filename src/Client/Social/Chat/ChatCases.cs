/*
 * Turns server messages about chat and the marquee into chat data, marquee windows and emoticons
 * over the players' figures. Store picks a case by message type together with a guard, so a
 * message whose guard fails changes no chat data here. What must last is kept in
 * JxChattingDataMgr, and ActorOf finds the figure for an emoticon.
 */
namespace Fernreach.Client.Social.Chat;

/// <summary>The messages about chat and the marquee, heard whichever window is open.</summary>
internal static class ChatCases
{
    [CasesOf<JxAppManager>]
    private static void Store(RspMsgCntx msg)
    {
        switch (msg.msgType)
        {
            case ProtocolId.E_MARQUEE_CONTENT_MSG_5006 when msg.Accept(out GetNoticeSC marquee):
                // A negative loop count drops the notice; 0 still goes through.
                foreach (var notice in marquee.noticeMsgs.Where(notice => notice.loopCount >= 0))
                {
                    // Wheel notices are put together from their parts; other notices use their own
                    // text, or an empty one for null.
                    if (notice.msgType != WheelCases.WheelNotice)
                        JxMarqueeWindow.Create(notice.msg ?? "", notice.loopCount);
                    // The player's own would tell what the wheel stops on while it still turns.
                    else if (WheelCases.PartsOf(notice) is var parts && !WheelCases.IsOwn(parts))
                        JxMarqueeWindow.Create(string.Concat(parts), notice.loopCount);
                }
                break;
            // Without an outgoing line the reply is ignored. The line is cleared first, so a
            // second reply cannot settle it twice.
            case ProtocolId.E_SEND_CHATTING_MSG_5002 when JxChattingDataMgr.SharedInstance.Outgoing is { } line:
                JxChattingDataMgr.SharedInstance.Outgoing = null;
                JxChatPanel.SettleDraft(line, msg.Ok);
                if (msg.Ok && JxChatPanel.GetInstance() == null)
                    JxChatPanel.KeepUnseen(line, msg.Read<SendChatSC>());
                break;
            case ProtocolId.E_GET_ALL_CHAT_FREE_TIMES_5013 when msg.Accept(out SendWordChatSurplusSC free):
                JxChattingDataMgr.SharedInstance.m_allSrvChattingFreeTimes = free.allSrvChatSurplus;
                break;
            case ProtocolId.E_GET_CHATTING_MSG_5001 when msg.Accept(out GetChatSC chat):
                JxChattingDataMgr.SharedInstance.UpdateChattingMsgList(chat);
                break;
            case ProtocolId.E_GET_ALL_CHAT_DATA_MSG_5010 when msg.Ok:
                var lines = msg.Read<SendWordChatSC>();
                JxChattingDataMgr.LastReadForServe = lines.lastRead;
                JxChattingDataMgr.SharedInstance.UpdateAllChattingMsgList(lines);
                break;
            case ProtocolId.E_BUBBLING_EMOTICON_5011 when msg.Accept(out BubblingSC bubble):
                // Does nothing if the player has no figure here or the figure has no name
                // controller.
                ActorOf(bubble.playerId)?.GetNameController?.ShowEmoticon(bubble.bubblingStr);
                break;
        }
    }

    /// <summary>The player's figure in the world, if it is there.</summary>
    internal static JxPlayerControllerBase? ActorOf(int playerId) =>
        playerId == JxPlayer.sharedInstance.GetId()
            ? JxMainPlayerController.SharedInstance
            : JxSceneMgr.Instance?.GetControllerById(playerId) ?? JxSceneMgr.Instance?.GetTeamMeberById(playerId);
}
