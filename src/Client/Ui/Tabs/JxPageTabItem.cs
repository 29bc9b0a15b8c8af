/*
 * Builds a tab from a UI prefab, fills in its icon and name, and switches its look between
 * selected and not. Create makes the object and hands it to Init, which stores the tab's data and
 * callback but leaves the colours and backgrounds alone. The owner therefore calls SetState once
 * the tab exists and again whenever the selection moves.
 */
namespace Fernreach.Client.Ui.Tabs;

/// <summary>One tab. A click only calls back: the owner decides which tab is selected.</summary>
public sealed class JxPageTabItem : Component
{
    public Sprite? TabIcon;
    public SceneObject? SelectBg;
    public SceneObject? UnSelectBg;
    public Label? TabNameLabel;
    public SceneObject? RedPoint;

    /// <summary>The colour of icon, label and outline while the tab is not selected.</summary>
    public Color mGaryColor = new(0.7f, 0.7f, 0.7f);
    public Color mLabelColor = Color.White;
    public Color mLabelOutLineColor = Color.White;

    /// <summary>Whether <see cref="UnSelectBg"/> is hidden while the tab is selected.</summary>
    public bool mIsHideBg = true;
    public bool mIsChangeLabelColor = true;
    public bool mIsChangeIconColor = true;
    public bool mIsChangeOutLineColor;

    private Callback<JxPageTabItem>? mClickCallback;
    private PageTabInfo mTabInfo = new();
    private bool mIsSelect;

    public bool IsSelect => mIsSelect;

    [Unused]
    public PageTabInfo TabInfo => mTabInfo;
    public int TabId => mTabInfo.Id;

    /// <summary>
    /// Gives null when no prefab could be created; Init is then skipped, so the caller has to check
    /// the result.
    /// </summary>
    public static JxPageTabItem? Create(
        string prefabName,
        SceneObject parent,
        PageTabInfo info,
        Callback<JxPageTabItem>? clickCallback
    )
    {
        var tab = ResourceMgr.CreateUiPrefab(prefabName)?.AttachTo(parent).Require<JxPageTabItem>();
        tab?.Init(info, clickCallback);
        return tab;
    }

    public void Init(PageTabInfo info, Callback<JxPageTabItem>? clickCallback)
    {
        (mTabInfo, mClickCallback) = (info, clickCallback);
        TabIcon?.SpriteName = info.IconName;
        // Must follow the sprite name, so that the size is that of the new icon.
        TabIcon?.SetNativeSize();
        TabNameLabel?.Text = info.TabName;
    }

    /// <summary>
    /// A style switch that is off leaves its part as it was: without mIsHideBg, for instance,
    /// UnSelectBg is not touched in either state.
    /// </summary>
    public void SetState(bool isSelect)
    {
        mIsSelect = isSelect;
        if (mIsChangeIconColor)
            TabIcon?.Color = isSelect ? Color.White : mGaryColor;
        if (mIsChangeLabelColor)
            TabNameLabel?.Color = isSelect ? mLabelColor : mGaryColor;
        if (mIsChangeOutLineColor)
            TabNameLabel?.EffectColor = isSelect ? mLabelOutLineColor : mGaryColor;
        SelectBg?.IsActive = isSelect;
        if (mIsHideBg)
            UnSelectBg?.IsActive = !isSelect;
    }

    /// <summary>
    /// Stores the switches without repainting, so a change shows at the next SetState.
    /// </summary>
    public void SetTabStyle(bool isHideBg, bool isChangeLabelColor, bool isChangeIconColor) =>
        (mIsHideBg, mIsChangeLabelColor, mIsChangeIconColor) = (isHideBg, isChangeLabelColor, isChangeIconColor);

    public void SetReadPoint(bool isShow) => RedPoint?.IsActive = isShow;

    public void Click() => mClickCallback?.Invoke(this);

    protected override void OnCreate() => this.OnClick(Click);
}
