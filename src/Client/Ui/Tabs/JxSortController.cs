namespace Fernreach.Client.Ui.Tabs;

/// <summary>A sort button that unfolds its keys. Choosing the same key again reverses the direction.</summary>
public sealed class JxSortController : Component
{
    private const float FoldSeconds = 0.3f;
    private const int DefaultSortId = 1;
    private static readonly Vector3 Folded = new(1, 0, 1);

    /// <summary>Holds the keys and their distance; the controller places them itself.</summary>
    [Bound]
    public Grid ItemGrid = null!;

    [Bound]
    public Sprite ArrowSprite = null!;

    [Bound]
    public Label SortNameLabel = null!;

    /// <summary>The background of the keys, which folds by its vertical scale.</summary>
    [Bound]
    public Sprite ShrinkGo = null!;

    private readonly List<JxSortItem> mSortItemList = [];
    private Callback<int>? mCallback;
    private int mCurrenIndex;

    /// <summary>The current sort id.</summary>
    public int Index => mCurrenIndex;

    /// <param name="callback">Called with the chosen sort id.</param>
    public void Init(List<SortInfo> infoList, Callback<int>? callback)
    {
        mCallback = callback;
        var pitch = (int)ItemGrid.CellHeight;
        foreach (var (index, info) in infoList.Index())
        {
            if (
                JxSortItem.Create(
                    info,
                    ItemGrid.Object,
                    new Vector3(0, -ItemGrid.CellHeight * index, 0),
                    OnClickItem
                ) is
                { } item
            )
                mSortItemList.Add(item);
        }
        ShrinkGo.Height += pitch * mSortItemList.Count - pitch / 2;
        Reset();
    }

    /// <summary>Returns to the first key, ascending, without calling back.</summary>
    public void Reset()
    {
        mCurrenIndex = DefaultSortId;
        if (mSortItemList is not [var first, ..])
            return;
        first.IsUp = true;
        ShowChoice(first);
        first.IsUp = false;
        first.SetSortName();
    }

    public void Show()
    {
        Object.IsActive = true;
        Shrink(false);
    }

    /// <summary>Hiding also folds the keys.</summary>
    public void Hide() => Object.IsActive = false;

    /// <summary>Folds or unfolds the keys, unless they are on their way.</summary>
    public void Shrink(bool isShrink)
    {
        if (ShrinkGo.Object.LocalScale.Y == (isShrink ? 1 : 0))
            ShrinkGo.TweenScale(isShrink ? Folded : Vector3.One, FoldSeconds);
    }

    protected override void OnCreate()
    {
        this.OnClick(OnClickSort);
        ItemGrid.Enabled = false;
    }

    protected override void OnDisable()
    {
        ShrinkGo.StopTweens();
        ShrinkGo.Object.LocalScale = Folded;
    }

    private void OnClickSort() => Shrink(ShrinkGo.Object.LocalScale.Y == 1);

    private void OnClickItem(JxSortItem item)
    {
        ShowChoice(item);
        Shrink(true);
        mCallback?.Invoke(mCurrenIndex);
    }

    private void ShowChoice(JxSortItem item) =>
        (ArrowSprite.SpriteName, SortNameLabel.Text, mCurrenIndex) = (
            item.IsUp ? "N_sort_up" : "N_sort_down",
            item.SortName,
            item.SortId
        );
}
