/*
 * Follows lines of talk from id to id through m_NextStoryChatId. GetContentList builds the chain
 * with Find, and GetDialogContent keeps only its texts. The table is read when SharedInstance is
 * first used and then kept.
 */
namespace Fernreach.Client.Quests.Story;

/// <summary>The lines that people in the world say, chained into conversations.</summary>
public sealed class JxStoryChatDataMgr(List<JxLocalStoryChatInfo> lines)
{
    private static JxStoryChatDataMgr? m_self;

    private readonly List<JxLocalStoryChatInfo> m_StoryChatInfoList = lines;

    public static JxStoryChatDataMgr SharedInstance => m_self ??= new(LoadLocalQuestData());

    public List<string> GetDialogContent(int storyChatId) =>
        GetContentList(storyChatId).ConvertAll(line => line.m_ChatContent);

    /// <summary>The conversation that starts at a line. One that loops ends before it would repeat itself.</summary>
    public List<JxLocalStoryChatInfo> GetContentList(int chatId)
    {
        List<JxLocalStoryChatInfo> chain = [];
        for (var line = Find(chatId); line != null && !chain.Contains(line); line = Find(line.m_NextStoryChatId))
            chain.Add(line);
        return chain;
    }

    [Unused]
    public void GetContent(List<string> dialogList, int chatId) => dialogList.AddRange(GetDialogContent(chatId));

    [Unused]
    public void GetContent(List<JxLocalStoryChatInfo> chatList, int chatId) =>
        chatList.AddRange(GetContentList(chatId));

    /// <summary>
    /// Takes the last line with this id, while Find takes the first; an unknown id gives an empty
    /// text.
    /// </summary>
    public string GetContent(int chatId) =>
        m_StoryChatInfoList.FindLast(line => line.m_StoryChatId == chatId)?.m_ChatContent ?? "";

    [Unused]
    public int GetStroyChatType(int chatId) => Find(chatId)?.m_StoryChatType ?? 0;

    private static List<JxLocalStoryChatInfo> LoadLocalQuestData() => JxFileUtils.ReadPbFile(TableFiles.StoryChat);

    /// <summary>
    /// An id of 0 means no line, which is how a chain ends.
    /// </summary>
    private JxLocalStoryChatInfo? Find(int chatId) =>
        chatId == 0 ? null : m_StoryChatInfoList.Find(line => line.m_StoryChatId == chatId);
}
