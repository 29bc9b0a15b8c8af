namespace Fernreach.Client.Ui.Lists;

/// <summary>A loop list that builds its own view and binds cells of type <typeparamref name="TItem"/> to a data list.</summary>
public sealed class LoopListMgr<TData, TItem> : LoopItemMgrBase
    where TItem : Component
{
    private static readonly Vector2 SoftEdge = new(4);

    private readonly LoopListBaseInfo mLoopInfo;
    private readonly Callback<TItem, TData>? mInitCallback;
    private readonly Callback<TItem, TData>? mLoopCallback;
    private LoopDataListBase<TData>? mLoopDataList;

    /// <param name="initCallback">Binds a cell when a list is shown from its start.</param>
    /// <param name="loopCallback">Binds a cell of a recycled row.</param>
    public LoopListMgr(
        LoopListBaseInfo info,
        List<TData>? dataList,
        Callback<TItem, TData>? initCallback,
        Callback<TItem, TData>? loopCallback
    )
        : base(info.PrefabName, BuildView(info), 0, info.LineCount, info.ItemSpace)
    {
        (mLoopInfo, mInitCallback, mLoopCallback) = (info, initCallback, loopCallback);
        RestList(dataList);
    }

    /// <summary>Shows a new list from its first line; false when there is nothing to show.</summary>
    public bool RestList(List<TData>? dataList)
    {
        if (!Adopt(dataList))
            return false;
        FillRows(mLoopDataList!, mLoopInfo.IsMinus, mInitCallback);
        return true;
    }

    /// <summary>Shows a list that has changed, and stays where the player has scrolled it to.</summary>
    public void RefreshList(List<TData>? dataList)
    {
        if (Adopt(dataList))
            RefillRows(mLoopDataList!, mLoopInfo.IsMinus, mInitCallback);
    }

    protected override void OnUpdateItem(SceneObject row, int wrapIndex, int realIndex)
    {
        var line = mLoopInfo.IsMinus ? -realIndex : realIndex;
        row.Get<LoopItem>()?.Fill(line < 0 ? null : mLoopDataList?.GetPetDataList(line), mLoopCallback);
    }

    protected override int GetMaxLine() => mLoopDataList?.MaxLine ?? 0;

    private bool Adopt(List<TData>? dataList)
    {
        mLoopDataList = null;
        if (dataList is { Count: > 0 })
            mLoopDataList = new LoopDataListBase<TData>(dataList, mLineCount);
        else
            // What was listed is forgotten, so that recycling cannot bring it back.
            HideAllItem();
        return mLoopDataList != null;
    }

    private static RecyclingContent BuildView(LoopListBaseInfo info)
    {
        var view = new SceneObject("LoopView", info.Target);
        view.Add<Panel>(panel =>
            (panel.Depth, panel.ClipRegion, panel.Softness) = (info.ViewDepth, info.ViewSize, SoftEdge)
        );
        view.Add<ScrollView>().Movement = info.Direction;
        var grid = new SceneObject("LoopGrid", view) { LocalPosition = info.GridPos.WithZ() };
        return grid.Add<RecyclingContent>(content => content.ItemSize = info.WrapHeight);
    }
}
