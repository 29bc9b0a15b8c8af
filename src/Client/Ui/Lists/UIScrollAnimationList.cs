namespace Fernreach.Client.Ui.Lists;

/// <summary>
/// A short reel in a scroll view: the item in the middle has its full size, the others shrink, fade and bend away.
/// It keeps one object per element, under its first child.
/// </summary>
public sealed partial class UIScrollAnimationList : Component
{
    private static readonly Vector2 initPos = new(-100, 0);

    /// <summary>How strongly items bend off the axis.</summary>
    public float curveValue = 0.8f;

    /// <summary>How fast items shrink with distance.</summary>
    public float scaleValue = 1.5f;

    /// <summary>How fast items fade with distance; 0 for not at all.</summary>
    public float alphaValue;

    /// <summary>The size of the bend; 0 for none.</summary>
    public float offsetValue;

    /// <summary>How far the middle item stands before the middle of the view, where an even number of items fills it.</summary>
    public float leanValue;
    public bool isLoop;

    /// <summary>The fewest items with which the reel wraps around.</summary>
    public int loopCount = 5;

    /// <summary>Whether items turn away with distance.</summary>
    public bool isUsedRote;

    [Bound]
    public Grid grid = null!;

    private readonly Dictionary<SceneObject, object?> ItemsDict = [];
    private SceneObject[] ItemsArr = [];
    private Callback<SceneObject, object?>? OnRefreshCallBack;
    private Callback<SceneObject, object?>? OnCenterCallBack;
    private Callback<SceneObject, object?>? OnLastCenterCallBack;
    private SceneObject content = null!;
    private CenterOnChild CenterOnChild = null!;
    private Panel _panel = null!;
    private Axes movement;
    private SceneObject? lastOnClickItem;
    private bool isInited;
    private bool isDrag;
    private bool isCanLoop;

    /// <summary>Call once. Each callback gets an item's object and its data element.</summary>
    /// <param name="lastCentre">Called for the item that leaves the middle, before <paramref name="centre"/> is for the next.</param>
    public void OnInit(
        Callback<SceneObject, object?> refresh,
        Callback<SceneObject, object?>? centre,
        Callback<SceneObject, object?>? lastCentre
    )
    {
        content = Object.Children[0];
        CenterOnChild = content.GetOrAdd<CenterOnChild>();
        (CenterOnChild.Centered, CenterOnChild.Finished) = (OnCenterClick, OnFinished);
        var view = Require<ScrollView>();
        view.DragStarted = OnDragStart;
        (_panel, movement) = (view.Panel, view.Movement);
        (OnRefreshCallBack, OnCenterCallBack, OnLastCenterCallBack) = (refresh, centre, lastCentre);
        // At once, or a refresh in the same frame would take them for its items.
        foreach (var child in content.Children)
            child.DestroyNow();
    }

    /// <summary>Shows a list and centres one item. Elements beyond the items already there must be the objects to show.</summary>
    /// <param name="list">Null only refreshes the present items.</param>
    /// <param name="index">-1 for the middle item.</param>
    public void OnRefresh<T>(List<T>? list, int index)
    {
        if (list is null)
        {
            foreach (var item in ItemsArr)
                OnRefreshCallBack?.Invoke(item, ItemsDict[item]);
            return;
        }
        (lastOnClickItem, isDrag) = (null, false);
        TakeItems(list);
        Object.LocalPosition = initPos.WithZ();
        _panel.ClipOffset = _panel.ClipOffset * Across - initPos * Axis;
        (grid.Enabled, isInited) = (false, list.Count > 0);
        grid.Arrange();
        PosArr = Array.ConvertAll(ItemsArr, item => Vector2.Dot(item.LocalPosition.XY, Axis));
        if (!isInited)
            return;
        JumpToCenter(index == -1 ? list.Count / 2 : index);
        CheckCanLoop();
    }

    public void JumpToCenter(int index) => CenterOnChild.CenterOn(ItemsArr[index]);

    protected override void OnUpdate()
    {
        if (!isInited)
            return;
        OnUpdateScale();
        UpdateSliderMovement();
        LoopItem();
        if (!isDrag)
            MoveToCenter();
    }

    private void TakeItems<T>(List<T> list)
    {
        var present = content.Children.Where(child => !child.IsDoomed).ToList();
        foreach (var spare in present.Skip(list.Count))
            spare.IsActive = false;
        ItemsArr = new SceneObject[list.Count];
        for (var i = 0; i < list.Count; i++)
        {
            var item = ItemsArr[i] = i < present.Count ? present[i] : Clone(list[i]);
            item.IsActive = true;
            ItemsDict[item] = list[i];
            OnRefreshCallBack?.Invoke(item, list[i]);
        }
    }

    private SceneObject Clone(object? element) => ((SceneObject)element!).AttachTo(grid.Object);

    private void CheckCanLoop()
    {
        OnUpdateScale();
        isCanLoop = isLoop && ItemsArr.Length >= loopCount;
    }

    private void OnCenterClick(SceneObject centerObj)
    {
        // An item away from the middle is drawn in towards it: the spring must aim at the place that it returns to.
        if (Array.IndexOf(ItemsArr, centerObj) is >= 0 and var index && _panel.Get<PanelSpring>() is { } spring)
            spring.Target = spring.Target * Across - Axis * PosArr[index];
        if (centerObj == lastOnClickItem)
            return;
        if (lastOnClickItem is not null && ItemsDict.TryGetValue(lastOnClickItem, out var left))
            OnLastCenterCallBack?.Invoke(lastOnClickItem, left);
        lastOnClickItem = centerObj;
        if (ItemsDict.TryGetValue(centerObj, out var entered))
            OnCenterCallBack?.Invoke(centerObj, entered);
        isDrag = false;
    }

    private void OnDragStart() => isDrag = true;

    private void OnFinished() => isDrag = false;
}
