namespace Fernreach.Client.Ui.Tabs;

/// <summary>One key of a sort control. Its label names the direction that a click on it will choose.</summary>
public sealed class JxSortItem : Component
{
    private const string TemplateName = "SortItem";

    [Bound]
    public Label SortNameLabel = null!;

    /// <summary>The rule under the entry.</summary>
    [Unused]
    public SceneObject? BottomGo;

    private Callback<JxSortItem>? mCallBack;
    private SortInfo mSortInfo = new();

    public bool IsUp
    {
        get => mSortInfo.IsUp;
        set => mSortInfo.IsUp = value;
    }

    /// <summary>The key's name with its direction. The localisation table trims its texts, so the space is added here.</summary>
    public string SortName => $"{mSortInfo.SortName} {Localization.Get(IsUp ? "SORT_UP" : "SORT_DOWN")}";
    public int SortId => IsUp ? mSortInfo.Id : mSortInfo.Id + 1;

    public static JxSortItem? Create(
        SortInfo info,
        SceneObject parent,
        Vector3 position,
        Callback<JxSortItem>? clickCallback
    )
    {
        var item = ResourceMgr.CreateUiPrefab(TemplateName)?.AttachTo(parent).Require<JxSortItem>();
        item?.Object.LocalPosition = position;
        item?.Init(info, clickCallback);
        return item;
    }

    public void Init(SortInfo info, Callback<JxSortItem>? clickCallback)
    {
        (mSortInfo, mCallBack) = (info, clickCallback);
        SetSortName();
    }

    public void SetSortName() => SortNameLabel.Text = SortName;

    protected override void OnCreate() => this.OnClick(Choose);

    private void Choose()
    {
        mCallBack?.Invoke(this);
        IsUp = !IsUp;
        SetSortName();
    }
}
