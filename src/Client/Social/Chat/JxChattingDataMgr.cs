namespace Fernreach.Client.Social.Chat;

/// <summary>A private conversation.</summary>
public sealed class PrivateMsgInfo
{
    public readonly List<ChatMsg> chatmsglist = [];
    public int targetId;

    /// <summary>The sender of the message that began the conversation.</summary>
    public PlayerInfo? m_targetInfo;

    /// <summary>The partner has written since the player last looked at the conversation.</summary>
    public bool IsUnread;
}

/// <summary>The messages of the chat channels, oldest first. It is fed whether or not the chat window is open.</summary>
public sealed class JxChattingDataMgr
{
    public const int CST_MAX_CHATTING_COUNT = 30;
    public const int CST_MAX_PRIVATE_COUNT = 20;

    /// <summary>How far the all-server channel has been read. It outlives a logout.</summary>
    public static int LastReadForServe;

    private static JxChattingDataMgr? m_self;

    public readonly List<PrivateMsgInfo> m_privateMsgInfoList = [];

    /// <summary>What has been typed and not sent, by channel and partner.</summary>
    public readonly Dictionary<(ChattingType, int), string> Drafts = [];

    /// <summary>The line that is on its way to the server.</summary>
    public SendChatCS? Outgoing;
    public bool IsShowChatState = true;
    public bool IsPrivateChatHaveRed,
        IsGuildChatHaveRed;
    public int m_allSrvChattingCD,
        m_allSrvChattingFreeTimes;
    public float allSrvChattingLastCDTime;
    public ServerType m_serverType;

    private readonly List<ChatMsg> m_allChattingList = [],
        m_worldChattingList = [],
        m_privateChattingList = [],
        m_guildChattingList = [];

    public enum ChattingType
    {
        E_ALLSERVE,
        E_WORLD,
        E_PRIVATE,
        E_GUILD,
        NONE,
    }

    /// <summary>Whether the newest conversation came from the server or was begun by the player.</summary>
    public enum ServerType
    {
        E_YES,
        E_NO,
    }

    public static JxChattingDataMgr SharedInstance => m_self ??= new();

    private static string UnreadKey => $"UnreadPartners_{JxPlayer.sharedInstance.GetId()}";

    private static string DeletedKey => $"DeletedPrivateChats_{JxPlayer.sharedInstance.GetId()}";

    public bool HasUnreadPartner => m_privateMsgInfoList.Exists(partner => partner.IsUnread);

    [ForgetsPlayer]
    public static void Release() => m_self = null;

    /// <summary>The other player of a private line.</summary>
    public static int PartnerOf(ChatMsg msg) => msg.recvID == JxPlayer.sharedInstance.GetId() ? msg.sendID : msg.recvID;

    public static PrivateMsgInfo AddPrivateMsgInfo(ChatMsg msg, int targetId, PlayerInfo? info) =>
        new()
        {
            targetId = targetId,
            m_targetInfo = info,
            chatmsglist = { msg },
        };

    public static bool IsHavePrivateMsgList(List<PrivateMsgInfo> list, int targetId) =>
        list.Exists(partner => partner.targetId == targetId);

    public static bool IsHaveChatMsg(List<ChatMsg> list, ulong time) => list.Exists(msg => msg.chatTime == time);

    public List<ChatMsg> GetAllChattingList() => m_allChattingList;

    public List<ChatMsg> GetWorldChattingList() => m_worldChattingList;

    public List<ChatMsg> GetPrivateChattingList() => m_privateChattingList;

    public List<ChatMsg> GetGuildChattingList() => m_guildChattingList;

    public PrivateMsgInfo? GetPrivateMsgInfo(int targetId) =>
        m_privateMsgInfoList.Find(partner => partner.targetId == targetId);

    [Unused]
    public PrivateMsgInfo GetLeastMsgInfo() => m_privateMsgInfoList[0];

    /// <summary>The player's own lines are here since they were accepted, and the poll brings them once more.</summary>
    public void UpdateAllChattingMsgList(SendWordChatSC chat) =>
        Append(m_allChattingList, chat.worldChatList.FindAll(line => !IsHaveChatMsg(m_allChattingList, line.chatTime)));

    public void UpdateChattingMsgList(GetChatSC chat)
    {
        Append(m_worldChattingList, chat.worldChatList);
        // The server keeps its latest lines, and sends them with every login.
        if (ulong.TryParse(Preferences.GetString(DeletedKey), out var deletedUpTo))
            chat.playerChatList.RemoveAll(line => line.chatTime <= deletedUpTo);
        if (chat.playerChatList.Count > 0)
        {
            m_privateChattingList.AddRange(chat.playerChatList);
            SetPrivateMsgInfo(chat.playerChatList);
            var unread = Preferences.GetString(UnreadKey).Split(',');
            foreach (
                var line in chat.playerChatList.Where(line =>
                    line.chatTime > chat.prevChatTime || unread.Contains($"{line.sendID}")
                )
            )
                if (GetPrivateMsgInfo(line.sendID) is { } partner)
                    partner.IsUnread = true;
            KeepUnread();
            MarkIfNew(ChattingType.E_PRIVATE, chat.playerChatList, chat.prevChatTime);
            if (HasUnreadPartner && JxChatPanel.GetInstance() == null)
                RedPointDo(ChattingType.E_PRIVATE, true);
            Messenger.Broadcast(JxMacro.E_DUP_PRI_CHAT, chat.playerChatList);
        }
        Append(m_guildChattingList, chat.guidChatList);
        MarkIfNew(ChattingType.E_GUILD, chat.guidChatList, chat.prevChatTime);
    }

    public void UpdateChattingMsgList(ChatMsg msg, ChattingType type)
    {
        var list = type switch
        {
            ChattingType.E_ALLSERVE => m_allChattingList,
            ChattingType.E_WORLD => m_worldChattingList,
            ChattingType.E_PRIVATE => m_privateChattingList,
            _ => m_guildChattingList,
        };
        list.Add(msg);
        if (list.Count > CST_MAX_CHATTING_COUNT)
            list.RemoveAt(0);
    }

    /// <summary>
    /// Sorts private messages into conversations. Too many of them lose the one that has been silent for longest, but never the
    /// one that the player is in.
    /// </summary>
    public void SetPrivateMsgInfo(List<ChatMsg> list)
    {
        list.ForEach(SetHaveSameTarget);
        int current = JxChatPanel.GetInstance()?.m_heroId ?? 0;
        while (m_privateMsgInfoList.Count > CST_MAX_PRIVATE_COUNT)
            m_privateMsgInfoList.Remove(
                m_privateMsgInfoList
                    .Where(partner => partner.targetId != current)
                    .MinBy(partner => partner.chatmsglist.LastOrDefault()?.chatTime ?? 0)!
            );
    }

    /// <summary>Files a message under its partner, once: its time is its identity.</summary>
    public void SetHaveSameTarget(ChatMsg msg)
    {
        int partnerId = PartnerOf(msg);
        if (partnerId == JxPlayer.sharedInstance.GetId())
            return;
        if (GetPrivateMsgInfo(partnerId) is not { } partner)
            m_privateMsgInfoList.Add(AddPrivateMsgInfo(msg, partnerId, msg.playerInfo));
        else if (!IsHaveChatMsg(partner.chatmsglist, msg.chatTime))
            partner.chatmsglist.Add(msg);
    }

    public void AddPrivateMsgInfoList(int targetId, PrivateMsgInfo info)
    {
        if (!IsHavePrivateMsgList(m_privateMsgInfoList, targetId))
            m_privateMsgInfoList.Add(info);
    }

    /// <summary>Deletes the private lines up to that time, for the next logins too, and the conversations that end with them.</summary>
    public void DeletePrivateChats(ulong upTo)
    {
        if (upTo > 0)
            Preferences.SetString(DeletedKey, $"{upTo}");
        m_privateChattingList.RemoveAll(line => line.chatTime <= upTo);
        m_privateMsgInfoList.ForEach(partner => partner.chatmsglist.RemoveAll(line => line.chatTime <= upTo));
        m_privateMsgInfoList.RemoveAll(partner => partner.chatmsglist.Count == 0);
        KeepUnread();
    }

    public void RedPointDo(ChattingType type, bool isHaveRed)
    {
        if (type == ChattingType.E_GUILD)
            IsGuildChatHaveRed = isHaveRed;
        else if (type == ChattingType.E_PRIVATE)
            IsPrivateChatHaveRed = isHaveRed;
        IsRedShow();
    }

    /// <summary>Keeps for the next login whose lines have not been read: the server knows only which ones have arrived.</summary>
    public void KeepUnread() =>
        Preferences.SetString(
            UnreadKey,
            string.Join(
                ',',
                m_privateMsgInfoList.FindAll(partner => partner.IsUnread).Select(partner => partner.targetId)
            )
        );

    public void IsRedShow() => JxCityLastChat.GetInstance()?.OnNewChatTip(DotTable.IsLit(Dot.Chat));

    private static void Append(List<ChatMsg> channel, List<ChatMsg> batch)
    {
        channel.AddRange(batch);
        KeepNewest(channel, CST_MAX_CHATTING_COUNT);
    }

    private static void KeepNewest<T>(List<T> list, int count) => list.RemoveRange(0, Math.Max(list.Count - count, 0));

    private void MarkIfNew(ChattingType type, List<ChatMsg> batch, ulong seenUpTo)
    {
        if (batch is not [.., var last] || last.chatTime <= seenUpTo)
            return;
        if (JxChatPanel.GetInstance() is { } window)
        {
            window.RedPointDo(type);
            return;
        }
        RedPointDo(type, true);
        if (type == ChattingType.E_PRIVATE)
            Tidings.TellInWindows("CHAT_WRITES", last.playerInfo?.name);
    }
}
