/*
 * Makes the rows of all four channels and decides what a tap on a shared link does.
 * CreateChattingGoItem sends a message to the method of its channel, which picks the pattern for
 * own or other lines, and AddRow copies and fills it. The row then joins the channel's list,
 * through which KeepNewest can later destroy it, and the grid is asked for a layout.
 */
using static Fernreach.Client.Social.Chat.JxChattingDataMgr;
using static Fernreach.Client.Social.Chat.JxChattingDataMgr.ChattingType;

namespace Fernreach.Client.Social.Chat;

// The rows of the four lists, and the links in them.
public sealed partial class JxChatPanel
{
    [Bound]
    private SceneObject m_chatCell = null!,
        m_chatSelfItem = null!,
        m_priChatOther = null!,
        m_priChatSelf = null!;

    public static void OnClickItemBtn(ChatMsg msg, SceneObject link)
    {
        if (msg.itemId != 0)
            JxItemShortcutShowWindow.Create(msg.itemId, link);
    }

    /// <summary>The strip on the main screen reads the reply and shows the creature.</summary>
    public static void OnClickPetBtn(ChatMsg msg)
    {
        if (JxExternalResDownloadDataMgr.SharedInstance.CheckIfNeedDownload())
            return;
        // The name and id are set before the request goes out, so that they are there when its
        // reply is read.
        var data = JxUIDataMgr.Instance;
        (data.m_ShowName, data.m_ShowPlayerId) = (msg.playerInfo?.name ?? "", msg.playerInfo?.id ?? 0);
        if (msg.petId != 0)
            HttpMgr.HttpCmdWaitingRequest(
                ProtocolId.E_LAST_CHAT_MSG_5008,
                new ItemExhibitionInfoCS { targetId = data.m_ShowPlayerId, petId = msg.petId }
            );
    }

    public void CreateChattingGoItem(ChatMsg msg, ChattingType type)
    {
        if (type == E_PRIVATE)
            AddPrivate(msg);
        else if (type == E_GUILD)
            AddGuild(msg);
        else
            Add(msg, isAllChat: type == E_ALLSERVE);
    }

    private static bool IsOwn(ChatMsg msg) => msg.sendID == Player.GetId();

    private static string RealmOf(ChatMsg msg) =>
        msg.SrvName != "" ? msg.SrvName : JxLoginWindow.GetSeverNameById(msg.SrvId);

    private void Add(ChatMsg msg, bool isAllChat)
    {
        // World and all-server lists are trimmed after the row is added, so the new row counts
        // towards CST_MAX_CHATTING_COUNT and the oldest one goes.
        AddRow(IsOwn(msg) ? m_chatSelfItem : m_chatCell, msg, isAllChat ? E_ALLSERVE : E_WORLD);
        if (isAllChat)
            DestroyAllChatList();
        else
            DestroyChatList();
    }

    private void AddPrivate(ChatMsg msg) => AddRow(IsOwn(msg) ? m_priChatSelf : m_priChatOther, msg, E_PRIVATE);

    private void AddGuild(ChatMsg msg) => AddRow(IsOwn(msg) ? m_chatSelfItem : m_chatCell, msg, E_GUILD);

    private void DestroyAllChatList() => KeepNewest(m_allChatItemList, CST_MAX_CHATTING_COUNT);

    private void DestroyChatList() => KeepNewest(m_pubChatItemList, CST_MAX_CHATTING_COUNT);

    private void AddRow(SceneObject pattern, ChatMsg msg, ChattingType type)
    {
        var channel = ViewOf(type);
        var row = pattern.CopyUnder(channel.Lines.Object).Require<JxChatTextItem>();
        // Own lines cannot rely on playerInfo, which names the partner in a private line that
        // AcceptedLine built. A message without sender data gets an empty summary.
        var sender = IsOwn(msg) ? OwnSummary() : msg.playerInfo ?? new();
        row.Show(msg, sender, type == E_ALLSERVE ? $"{RealmOf(msg)}-{sender.name}" : sender.name, type);
        row.OnLink(LinkOf(msg, type));
        channel.Rows.Add(row.Object);
        DelayRepositionNow(type);
    }

    /// <summary>
    /// Kind and channel must both match: a shared item has a link in the world channel, but the
    /// same message in the guild channel gets null.
    /// </summary>
    private Action<SceneObject>? LinkOf(ChatMsg msg, ChattingType type) =>
        (msg.msgType, type) switch
        {
            (ChatRules.SharedItem, E_WORLD) => link => OnClickItemBtn(msg, link),
            (ChatRules.SharedCreature, E_WORLD) => _ => OnClickPetBtn(msg),
            (ChatRules.SharedHatch, E_ALLSERVE) => _ => OnClickHatchBtn(msg),
            _ => null,
        };

    private void OnClickHatchBtn(ChatMsg msg)
    {
        (showHatchInfo, hatchId) = (true, msg.hatchId);
        // The egg must be noted first: CloseChat, which runs when the slide ends, requests it and
        // clears both fields. An id of 0 only closes the window.
        CloseChatLis();
    }
}
