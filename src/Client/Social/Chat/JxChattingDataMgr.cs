namespace Fernreach.Client.Social.Chat;

/// <summary>The store of the chat channels.</summary>
public partial class JxChattingDataMgr
{
    public static JxChattingDataMgr SharedInstance { get; } = new();
    public static int LastReadForServe;
    public int m_allSrvChattingFreeTimes;

    public static void Release() => Pending.Feature();

    public void UpdateChattingMsgList(GetChatSC chat) => Pending.Feature();

    public void UpdateAllChattingMsgList(SendWordChatSC chat) => Pending.Feature();
}
