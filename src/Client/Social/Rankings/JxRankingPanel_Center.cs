/*
 * Splits a ranking into the player's own entry, which comes first, and the others, which fill a
 * scrolling list. F_Awake sets the known types, F_SetModel stores the rankings without drawing,
 * and F_SetData draws one of them. The scroll view built by CreateList calls CreateRankItem for
 * its cells. A click on a row first reports its place through Chosen and then asks for that
 * player's profile.
 */
namespace Fernreach.Client.Social.Rankings;

/// <summary>One ranking: the player's own entry above the list.</summary>
public sealed class JxRankingPanel_Center : Component
{
    private const int RowHeight = 52,
        RowsInView = 9,
        FewestCells = 10,
        ListDepth = 13;

    [Bound]
    private Label m_nameHeader = null!,
        m_valueHeader = null!;

    [Bound]
    private JxRankingItem m_mySelfGroup = null!;

    [Bound]
    private Widget m_listArea = null!;

    [Bound]
    private SceneObject m_nullTips1 = null!,
        m_nullTips2 = null!;

    /// <summary>
    /// Does not count the player's own entry, and changes only when F_SetData draws a ranking.
    /// </summary>
    public bool HasEntries => m_tempItemList.Count > 0;

    /// <summary>Hears the place in its list of an entry that is clicked.</summary>
    public Callback<int>? Chosen;

    /// <summary>The entries after the player's own.</summary>
    private List<RankingsItem> m_tempItemList = [];
    private RankingPanelEnum m_curType;

    /// <summary>The rankings that have a tab.</summary>
    private List<RankingPanelEnum> m_dataStyle = [];

    /// <summary>Null until the rankings have arrived.</summary>
    private List<RankingsOneTypeListInfo>? m_rankInfo;

    /// <summary>
    /// Copies the sequence, so the tabs are read once and not at each later look-up.
    /// </summary>
    public void F_Awake(IEnumerable<RankingPanelEnum> types) => m_dataStyle = [.. types];

    public List<RankingPanelEnum> GetDataStyleList() => m_dataStyle;

    /// <summary>
    /// Keeps the caller's list itself, so rankings added to it later are seen here. F_SetData must
    /// follow to show them.
    /// </summary>
    public void F_SetModel(List<RankingsOneTypeListInfo> rankings) => m_rankInfo = rankings;

    public void F_SetData(RankingPanelEnum type)
    {
        m_curType = type;
        // The old scroll view goes before any return, so no rows of the former tab stay under the
        // new headers.
        m_listArea.Object.DestroyChildren();
        (m_nameHeader.Key, m_valueHeader.Key) = (RankingColumns.NameHeader(type), RankingColumns.ValueHeader(type));
        if (m_rankInfo == null)
            return;
        // A ranking that the server did not send is treated as an empty one.
        var entries = m_rankInfo.Find(ranking => ranking.type == (int)type)?.rankingItems ?? [];
        m_tempItemList = [.. entries.Skip(1)];
        // No entries show both tips, the player's own entry alone shows just the first, and two or
        // more entries show neither.
        m_nullTips1.SetActive(entries.Count < 2);
        m_nullTips2.SetActive(entries.Count == 0);
        m_mySelfGroup.F_SetVisable(entries.Count > 0);
        if (entries is [var own, ..])
            m_mySelfGroup.ShowOwn(own, type);
        if (m_tempItemList.Count > 0)
            CreateList();
    }

    private static void OperateTipsPanel() => JxCommonRulePanel.Show("RankPanelDesc");

    /// <summary>
    /// Asks for at least 10 cells, one more than are in view. Three entries therefore still make 10
    /// cells, and CreateRankItem returns null for the last seven.
    /// </summary>
    private void CreateList() =>
        JxEndlessScrollView.Create(
            new()
            {
                m_maxColShow = 1,
                m_maxRowShow = RowsInView,
                m_maxSubItem = Math.Max(m_tempItemList.Count, FewestCells),
                m_itemHeight = RowHeight,
                m_subItemWidth = (int)m_listArea.Width,
                m_clipRegion = new(0, 0, m_listArea.Width, m_listArea.Height),
                m_uiPanelDepth = ListDepth,
                m_onSubItemUpate = CreateRankItem,
            },
            m_listArea.Object,
            Vector3.Zero,
            Vector3.One
        );

    /// <summary>
    /// Called by the scroll view for a cell; index is the place in m_tempItemList and the only one
    /// of the three numbers used.
    /// </summary>
    private SceneObject? CreateRankItem(SceneObject cell, int wrapIndex, int realIndex, int index, Vector3 position)
    {
        if (index >= m_tempItemList.Count)
            return null;
        var (entry, row) = (m_tempItemList[index], ResourceMgr.CreateUiPrefab<JxRankingItem>("JxRankItem", cell));
        row.Object.LocalPosition = position;
        row.F_SetData(entry, m_curType);
        row.OnClick(() =>
        {
            // m_tempItemList lacks the player's own entry, so row 0 is reported as 1, its place in
            // rankingItems.
            Chosen?.Invoke(index + 1);
            OnClickRankItem(entry);
        });
        return row.Object;
    }

    private void OnClickRankItem(RankingsItem entry) =>
        JxPlayerInfoPopup.Ask(
            new SeeOtherPlayerInfoCS
            {
                playerId = entry.pinfo?.id ?? 0,
                isFairFight = m_curType == RankingPanelEnum.FairBattle,
                rankingsType = (int)m_curType,
            }
        );
}
