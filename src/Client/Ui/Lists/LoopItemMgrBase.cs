namespace Fernreach.Client.Ui.Lists;

/// <summary>Makes the rows of a loop list, two more than fit in its view, and keeps the bounds within which they recycle.</summary>
public class LoopItemMgrBase
{
    private const int SpareRows = 2;

    protected readonly int mLineCount;
    protected readonly List<LoopItem> mLoopItemList = [];
    protected readonly RecyclingContent mWrapContent;
    protected readonly Panel mLoopPanel;
    protected ScrollView? mLoopScrollView;
    protected Callback<SceneObject, int, int>? mWarpCallback;
    protected int mMaxShowCount;

    /// <summary>The number of lines that are shown.</summary>
    private int _lines;

    /// <param name="itemCount">Not used: the number of rows follows from the size of the view.</param>
    /// <param name="lineCount">Cells per row.</param>
    public LoopItemMgrBase(string prefabName, RecyclingContent wrapContent, int itemCount, int lineCount, int itemSpace)
    {
        (mWrapContent, mLineCount) = (wrapContent, lineCount);
        mLoopPanel = wrapContent.Object.Parent!.Require<Panel>();
        InitWrapContent(prefabName, itemSpace);
    }

    /// <summary>Cells per row.</summary>
    [Unused]
    public int LineCount => mLineCount;
    public List<LoopItem> LoopItemList => mLoopItemList;

    [Unused]
    public int LoopItemCount => mLoopItemList.Count;

    private Vector3 Axis => mLoopScrollView?.Movement == Axes.Horizontal ? Vector3.UnitX : Vector3.UnitY;

    public void HideAllItem() => mLoopItemList.ForEach(row => row.HideCells());

    /// <summary>Bounds the rows to so many lines.</summary>
    /// <param name="isMin">The lines run towards negative coordinates.</param>
    public void SetLimit(int limit, bool isMin)
    {
        // Equal bounds would mean no bounds, so there are never fewer than two lines.
        var last = Math.Max(Math.Max(limit, mMaxShowCount) - 1, 1);
        (mWrapContent.MinIndex, mWrapContent.MaxIndex) = isMin ? (-last, 0) : (0, last);
    }

    [Unused]
    public void SetLimit() => SetLimit(GetMaxLine(), true);

    public void ResetViewZero()
    {
        if (mLoopScrollView != null)
            mLoopPanel.ScrollToOrigin();
    }

    /// <summary>Shows a list from its first line: sets the bounds, places and fills every row, and scrolls back.</summary>
    public void FillRows<TItem, TData>(LoopDataListBase<TData> data, bool isMin, Callback<TItem, TData>? bind)
        where TItem : Component
    {
        _lines = data.MaxLine;
        SetLimit(_lines, isMin);
        foreach (var (line, row) in mLoopItemList.Index())
        {
            row.Object.LocalPosition = Axis * (isMin ? -line : line) * mWrapContent.ItemSize;
            row.Fill(data.GetPetDataList(line), bind);
        }
        ResetViewZero();
    }

    /// <summary>Fills the rows anew for a list that has changed, and leaves it where the player has scrolled it to.</summary>
    public void RefillRows<TItem, TData>(LoopDataListBase<TData> data, bool isMin, Callback<TItem, TData>? bind)
        where TItem : Component
    {
        if (data.MaxLine == _lines)
        {
            foreach (var row in mLoopItemList)
                row.Fill(data.GetPetDataList(LineOf(row)), bind);
            return;
        }
        // Before a first list there is no place to come back to.
        var place = _lines > 0 ? mLoopScrollView?.Place : null;
        FillRows(data, isMin, bind);
        if (place is { } reached)
            mLoopScrollView!.ReturnTo(reached);
    }

    protected virtual void OnUpdateItem(SceneObject row, int wrapIndex, int realIndex) =>
        mWarpCallback?.Invoke(row, wrapIndex, realIndex);

    protected virtual int GetMaxLine() => 0;

    private int LineOf(LoopItem row) =>
        Math.Abs(Maths.RoundToInt(Vector3.Dot(row.Object.LocalPosition, Axis) / mWrapContent.ItemSize));

    private void InitWrapContent(string prefabName, int itemSpace)
    {
        (mWrapContent.Culls, mWrapContent.ItemPlaced) = (false, HandleUpdateItem);
        mLoopScrollView ??= mLoopPanel.Get<ScrollView>();
        var viewLength = mLoopScrollView?.Movement switch
        {
            Axes.Horizontal => mLoopPanel.Width,
            Axes.Vertical => mLoopPanel.Height,
            _ => 0,
        };
        mMaxShowCount = Maths.CeilToInt(viewLength / mWrapContent.ItemSize);
        for (var i = 0; i < mMaxShowCount + SpareRows; i++)
            mLoopItemList.Add(LoopItem.Create(mWrapContent.Object, prefabName, mLineCount, itemSpace));
        mWrapContent.SortByPosition();
        HideAllItem();
    }

    private void HandleUpdateItem(SceneObject go, int wrapindex, int realindex) =>
        OnUpdateItem(go, wrapindex, realindex);
}
