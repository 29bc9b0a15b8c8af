/*
 * Lays the chapters out in pages of six tiles, side by side, and moves between them by arrow or by
 * drag. Create opens the window only if StoryChapters.CheckOpen agrees, and SetData then builds
 * the pages through LoadChapter. The arrows merely ask m_Center to move; m_pagesNum and the
 * greying of the arrows change in OnPageCentered, which m_Center calls.
 */
namespace Fernreach.Client.Modes.Stages;

/// <summary>The choice of a story chapter, in pages of six tiles.</summary>
public sealed class JxPVEPreparePanel : JxUIWindow
{
    private const int TilesPerPage = 6,
        TilesPerRow = 3;

    [Bound]
    private Sprite m_PreviousPage = null!,
        m_NextPage = null!;

    [Bound]
    private CenterOnChild m_Center = null!;

    [Bound]
    private SceneObject m_PaginationClone = null!;

    /// <summary>
    /// Tiles by area id, kept so that OnEnable can refresh them without building the pages again.
    /// </summary>
    private readonly Dictionary<int, JxPVEPrepareAreaItem> m_Chapter = [];
    private readonly List<SceneObject> paginationList = [];
    private int m_pagesNum;

    /// <summary>The stage that the window was opened for.</summary>
    public JxLocalNpc? m_ShowNpcInfo { get; private set; }

    public static void Create(JxLocalNpc? showNpc)
    {
        if (StoryChapters.CheckOpen())
            JxUIWindowMgr
                .CreateWindow(JxWindowID.E_WINDOW_ID_PVE_PREPARE)
                ?.Require<JxPVEPreparePanel>()
                .SetData(showNpc);
    }

    public void SetData(JxLocalNpc? showNpc)
    {
        m_ShowNpcInfo = showNpc;
        LoadChapter();
    }

    [Unused]
    public void OnClickExperience() => JxPopupWindow.ShowText("FUNCOLLECT_MOUNT_STATE_UNOPEN_EXPECT");

    // A page is also turned by dragging it.
    protected override void OnCreate() => m_Center.Centered = OnPageCentered;

    protected override void OnEnable()
    {
        this.WhileEnabled.AddReplies(NetworkProc);
        foreach (var tile in m_Chapter.Values)
            tile.Refresh();
    }

    private void LoadChapter()
    {
        // Both collections point at objects that are destroyed just below, so they are emptied
        // with them; stale pages would also shift the page numbers.
        m_Chapter.Clear();
        paginationList.Clear();
        m_Center.Object.DestroyChildren();
        foreach (var (index, areas) in StoryChapters.InOrder().Chunk(TilesPerPage).Index())
        {
            var page = m_PaginationClone.CopyUnder(m_Center.Object, $"{index}");
            var grid = page.Child<Grid>("Grid");
            // Each page starts three cells after the one before: page 2 lies at six cell widths,
            // so neighbours touch without overlapping.
            page.LocalPosition = new(grid.CellWidth * TilesPerRow * index, 0, 0);
            paginationList.Add(page);
            foreach (var area in areas)
                m_Chapter[area.m_id] = JxPVEPrepareAreaItem.Create(grid.Object, area);
            grid.Arrange();
        }
        m_PreviousPage.Object.IsActive = m_NextPage.Object.IsActive = paginationList.Count > 1;
        OnSlideCenter(0);
    }

    private void TurnPage(int step) => OnSlideCenter(m_pagesNum + step);

    private void OnSlideCenter(int page)
    {
        // A step past either end is ignored: from page 0 a step of -1 asks for page -1 and nothing
        // moves. The check also covers an empty list.
        if (page >= 0 && page < paginationList.Count)
            m_Center.CenterOn(paginationList[page]);
    }

    private void OnPageCentered(SceneObject page)
    {
        m_pagesNum = paginationList.IndexOf(page);
        (m_PreviousPage.Grey, m_NextPage.Grey) = (m_pagesNum == 0, m_pagesNum == paginationList.Count - 1);
    }

    private void NetworkProc(RspMsgCntx msg)
    {
        if (msg.msgType == ProtocolId.E_RECEIVE_CHAPTER_REWARD_1211 && msg.Accept())
            JxPveChapterItem.m_self?.ChapterBoxListen();
    }
}
