namespace Fernreach.Client.Modes.Stages;

public sealed partial class JxInstanceDataMgr
{
    private readonly List<JxLocalChapterInfo> m_localChapterList = [];

    public List<JxLocalChapterInfo> GetLocalChapterList() => m_localChapterList;

    public JxLocalChapterInfo? GetChapterInfo(int chapterId) =>
        m_localChapterList.Find(chapter => chapter.m_id == chapterId);

    public JxLocalLevelInfo? GetLocalLevelInfo(int levelId) =>
        m_localChapterList
            .SelectMany(chapter => chapter.m_levelInfoList)
            .FirstOrDefault(level => level.m_id == levelId);

    public JxLocalChapterInfo? GetChapterInfoByLevelId(int levelId) =>
        GetLocalLevelInfo(levelId) is { } level ? GetChapterInfo(level.m_chapterId) : null;
}
