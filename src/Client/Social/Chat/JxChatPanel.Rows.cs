using static Fernreach.Client.Social.Chat.JxChattingDataMgr;
using static Fernreach.Client.Social.Chat.JxChattingDataMgr.ChattingType;

namespace Fernreach.Client.Social.Chat;

// The rows of the four lists, and the links in them.
public sealed partial class JxChatPanel
{
    [Bound]
    private Dictionary<ChattingType, JxChatGrid> m_grids = [];

    [Bound]
    private SceneObject m_chatCell = null!,
        m_chatSelfItem = null!;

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
        bool isOwn = msg.sendID == Player.GetId();
        var grid = m_grids[type];
        var row = (isOwn ? m_chatSelfItem : m_chatCell).CopyUnder(grid.Object).Require<JxChatTextItem>();
        var sender = isOwn ? OwnSummary() : msg.playerInfo ?? new();
        row.Show(msg, sender, type == E_ALLSERVE ? $"{RealmOf(msg)}-{sender.name}" : sender.name, type);
        row.OnLink(LinkOf(msg, type));
        if (type is E_ALLSERVE or E_WORLD)
            grid.KeepNewest(CST_MAX_CHATTING_COUNT);
        grid.ShowNewest();
    }

    /// <summary>Replaces the rows of a channel.</summary>
    public void ShowLines(List<ChatMsg> lines, ChattingType type)
    {
        m_grids[type].Object.DestroyChildren();
        lines.ForEach(line => CreateChattingGoItem(line, type));
    }

    private static string RealmOf(ChatMsg msg) =>
        msg.SrvName != "" ? msg.SrvName : JxLoginWindow.GetSeverNameById(msg.SrvId);

    private void FillFromStore()
    {
        ShowLines(Store.GetAllChattingList(), E_ALLSERVE);
        ShowLines(Store.GetWorldChattingList(), E_WORLD);
        ShowLines(Store.GetGuildChattingList(), E_GUILD);
    }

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
        hatchId = msg.hatchId;
        CloseChatLis();
    }
}
