namespace Fernreach.Client.Modes.Stages;

public sealed partial class JxInstanceDataMgr
{
    private const int MaxLevelsOnMap = 10;
    private const float MapScale = 1.25f;

    private static readonly Vector2 ScreenCentre = new(640, 360);

    private readonly List<Vector2[]> m_chapterMapCoorList = [];
    private List<JxLocalChapterInfo> m_localChapterList = [];

    /// <summary>Loads the chapter table. The stage windows do without it: they read the scene table.</summary>
    [Unused]
    public void LoadLocalData()
    {
        m_localChapterList = JxFileUtils.ReadPbFile(TableFiles.Chapters).m_dataList;
        LoadChapterMapCoor();
    }

    [Unused]
    public void LoadChapterMapCoor()
    {
        m_chapterMapCoorList.Clear();
        var tree = JxFileUtils.ReadXmlTable($"{TableFiles.Folder}ChapterMapCoor.rc2");
        foreach (var chapter in tree.ChildrenFrom("chapter", tree.GetRootXMLElement()))
        {
            var points = tree.ChildrenFrom("position", chapter)
                .Select(point => JxUtils.ParseVector2(tree.textForElement(point)))
                .ToArray();
            Array.Resize(ref points, MaxLevelsOnMap);
            m_chapterMapCoorList.Add(points);
        }
    }

    [Unused]
    public void AddLocalLevelToChapter(JxLocalLevelInfo levelInfo) =>
        GetChapterInfo(levelInfo.m_chapterId)?.m_levelInfoList.Add(levelInfo);

    public List<JxLocalChapterInfo> GetLocalChapterList() => m_localChapterList;

    [Unused]
    public int GetChapterIndex(int chapterId) => m_localChapterList.FindIndex(chapter => chapter.m_id == chapterId);

    public JxLocalChapterInfo? GetChapterInfo(int chapterId) =>
        m_localChapterList.Find(chapter => chapter.m_id == chapterId);

    public JxLocalLevelInfo? GetLocalLevelInfo(int levelId) =>
        m_localChapterList
            .SelectMany(chapter => chapter.m_levelInfoList)
            .FirstOrDefault(level => level.m_id == levelId);

    public JxLocalChapterInfo? GetChapterInfoByLevelId(int levelId) =>
        GetLocalLevelInfo(levelId) is { } level ? GetChapterInfo(level.m_chapterId) : null;

    [Unused]
    public int GetChapterIndexByLevelId(int levelId) =>
        m_localChapterList.FindIndex(chapter => chapter.m_levelInfoList.Exists(level => level.m_id == levelId));

    /// <summary>A level's point on its chapter's map, in units from the centre of the screen.</summary>
    [Unused]
    public Vector2 GetLevelPointCoor(int chapterIndex, int levelIndex)
    {
        var point = m_chapterMapCoorList[chapterIndex][levelIndex] * MapScale;
        return new(point.X - ScreenCentre.X, ScreenCentre.Y - point.Y);
    }
}
