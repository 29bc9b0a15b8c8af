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
        if (dataList is not { Count: > 0 })
        {
            // Forgotten, so that recycling cannot bring the old elements back.
            mLoopDataList = null;
            HideAllItem();
            return false;
        }
        mLoopDataList = new LoopDataListBase<TData>(dataList, mLineCount);
        FillRows(mLoopDataList, mLoopInfo.IsMinus, mInitCallback);
        return true;
    }

    protected override void OnUpdateItem(SceneObject row, int wrapIndex, int realIndex)
    {
        var line = mLoopInfo.IsMinus ? -realIndex : realIndex;
        row.Get<LoopItem>()?.Fill(line < 0 ? null : mLoopDataList?.GetPetDataList(line), mLoopCallback);
    }

    protected override int GetMaxLine() => mLoopDataList?.MaxLine ?? 0;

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
