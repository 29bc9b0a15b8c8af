namespace Fernreach.Client.Social.Chat;

/// <summary>The chat window.</summary>
public class JxChatPanel : Component
{
    public static JxChatPanel? GetInstance() => Pending.Feature<JxChatPanel?>(null);

    public static void Create() => Pending.Feature();

    public void RedPointDo(JxChattingDataMgr.ChattingType type) => Pending.Feature();
}
