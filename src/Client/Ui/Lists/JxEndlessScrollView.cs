namespace Fernreach.Client.Ui.Lists;

/// <summary>A long grid shown with a few recycled rows. The owner creates the cells anew each time a row is bound to a line.</summary>
public sealed class JxEndlessScrollView : Component
{
    private const string TemplateName = "EndlessScrollView";
    private const float TopMargin = 4;

    [Bound]
    public RecyclingContent m_wrapContent = null!;

    /// <summary>Fills the clip region and takes the touches that miss the cells.</summary>
    [Bound]
    public Label m_emptyLabel = null!;

    [Bound]
    public Panel m_uiPanel = null!;

    private int m_maxLine = 1;
    private int m_currLine;
    private Info m_info = new();

    /// <summary>Creates the cell of a data index under a row, at the given position, and returns it.</summary>
    public delegate SceneObject? OnSubItemUpdate(
        SceneObject row,
        int wrapIndex,
        int realIndex,
        int cellIndex,
        Vector3 position
    );

    /// <summary>The line that is nearest to the top of the view.</summary>
    public int TopLine =>
        Math.Clamp(
            Maths.RoundToInt(m_uiPanel.Object.LocalPosition.Y / m_info.m_itemHeight),
            0,
            Math.Max(m_maxLine - m_info.m_maxRowShow, 0)
        );

    /// <returns>The view's root object, which carries the component.</returns>
    public static SceneObject Create(Info info, SceneObject parent, Vector3 localPosition, Vector3 localScale)
    {
        var root = ResourceMgr.CreateUiPrefab(TemplateName)!.AttachTo(parent);
        (root.LocalPosition, root.LocalScale) = (localPosition, localScale);
        var view = root.Require<JxEndlessScrollView>();
        view.Show(info);
        view.m_wrapContent.m_dontResetChildPos = true;
        return root;
    }

    public void Show(Info info)
    {
        Init(info);
        for (var i = 0; i <= info.m_maxRowShow; i++)
            new SceneObject($"{i + 1}", m_wrapContent.Object).LocalPosition = new Vector3(0, i * info.m_itemHeight, 0);
    }

    public void Init(Info info)
    {
        m_info = info;
        m_maxLine = Math.Max(1, (info.m_maxSubItem + info.m_maxColShow - 1) / info.m_maxColShow);
        // Equal bounds would mean no bounds, so a single line gets an empty second one.
        (m_wrapContent.MinIndex, m_wrapContent.MaxIndex) = (Math.Min(1 - m_maxLine, -1), 0);
        (m_wrapContent.ItemPlaced, m_wrapContent.ItemSize) = (OnItemUpdate, info.m_itemHeight);
        (m_uiPanel.ClipRegion, m_uiPanel.Depth) = (info.m_clipRegion, info.m_uiPanelDepth);

        var size = m_uiPanel.Size;
        m_wrapContent.Object.LocalPosition = new Vector3(
            (info.m_subItemWidth - size.X) / 2,
            (size.Y - info.m_itemHeight) / 2 - TopMargin,
            0
        );
        m_emptyLabel.Size = Vector2.Truncate(size);
        m_emptyLabel.Object.LocalPosition = new Vector3(info.m_clipRegion.X, info.m_clipRegion.Y, 0);
    }

    /// <summary>Sets the number of cells and binds every row again.</summary>
    /// <param name="startLine">Negative for the line now at the top.</param>
    /// <param name="resetClipOffset">Scrolls to the start line; otherwise the rows are bound where they stand.</param>
    public void Refresh(int subItemMount, int startLine, bool resetClipOffset)
    {
        m_info.m_maxSubItem = subItemMount;
        Init(m_info);
        var (start, pitch) = (startLine < 0 ? m_currLine : startLine, m_info.m_itemHeight);
        start = Math.Min(start, Math.Max(m_maxLine - m_info.m_maxRowShow, 0));
        // What fits rests where it began.
        resetClipOffset |= m_maxLine * m_info.m_itemHeight <= m_uiPanel.Size.Y;

        // The panel moves first, because binding a row notes the line at the top.
        if (resetClipOffset)
        {
            m_uiPanel.Get<ScrollView>()?.Stop();
            m_uiPanel.Object.LocalPosition = new Vector3(m_uiPanel.Object.LocalPosition.X, start * pitch, 0);
            m_uiPanel.ClipOffset = new Vector2(0, -start * pitch);
        }
        foreach (var (index, row) in m_wrapContent.Object.Children.Index())
        {
            if (resetClipOffset)
                row.LocalPosition = new Vector3(0, -(start + index) * pitch, 0);
            OnItemUpdate(row, index, (int)row.LocalPosition.Y / pitch);
        }
        // A list that has become shorter comes back into view, as it does after a drag past its end.
        if (!resetClipOffset && m_uiPanel.Object.LocalPosition.Y > LowestPlace(m_maxLine))
            m_uiPanel.Get<ScrollView>()?.KeepInBounds(instant: false);
    }

    /// <summary>Moves a line that an edge cuts into view.</summary>
    public void ShowWhole(int line)
    {
        float scrolled = m_uiPanel.Object.LocalPosition.Y;
        float top = line * m_info.m_itemHeight;
        float lowest = LowestPlace(line + 1);
        m_uiPanel.Get<ScrollView>()?.MoveBy(new(0, Math.Clamp(scrolled, Math.Min(lowest, top), top) - scrolled));
    }

    public void OnItemUpdate(SceneObject go, int wrapIndex, int realIndex)
    {
        go.DestroyChildren();
        var line = -realIndex;
        if (line < 0 || line >= m_maxLine)
            return;
        if (go.IsActive)
            m_currLine = (int)(m_uiPanel.Object.LocalPosition.Y / m_info.m_itemHeight);
        var first = m_info.m_maxColShow * line;
        for (var column = 0; column < m_info.m_maxColShow && first + column < m_info.m_maxSubItem; column++)
        {
            var position = new Vector3(column * m_info.m_subItemWidth, 0, 0);
            m_info.m_onSubItemUpate?.Invoke(go, wrapIndex, realIndex, first + column, position)?.GetOrAdd<DragRelay>();
        }
    }

    /// <summary>How far the view is scrolled when it ends on the last of so many lines.</summary>
    private float LowestPlace(int lines) => lines * m_info.m_itemHeight + 2 * TopMargin - m_uiPanel.Size.Y;

    /// <summary>The shape of the list and the owner's cell callback.</summary>
    public sealed class Info
    {
        /// <summary>The number of cells.</summary>
        public int m_maxSubItem;

        /// <summary>Cells per row; at least 1.</summary>
        public int m_maxColShow;

        /// <summary>Rows in view; one more is kept.</summary>
        public int m_maxRowShow;
        public int m_itemHeight;
        public int m_subItemWidth;

        /// <summary>Centre x, centre y, width and height.</summary>
        public Vector4 m_clipRegion;
        public OnSubItemUpdate? m_onSubItemUpate;
        public int m_uiPanelDepth = 1;
    }
}
