namespace Fernreach.Client.Ui.Tabs;

/// <summary>A switch with two captions and a highlight that slides. Its click area lies over the one that is not chosen.</summary>
public sealed class JxSwitchTabItem : Component
{
    private const float SlideSpeed = 500;
    private static readonly Color mSelectColor = Color.White;
    private static readonly Color mUnSelectColor = Color.FromBytes(140, 200, 200);
    private static readonly Vector3 mTab1Pos = new(-60, 0, 0);
    private static readonly Vector3 mTab2Pos = new(60, 0, 0);

    [Bound]
    public SceneObject ClickBtn = null!;

    [Bound]
    public SceneObject ClickSprite = null!;

    [Bound]
    public Label Tab1Label = null!;

    [Bound]
    public Label Tab2Label = null!;

    private Callback<int>? mCallback;
    private int mCurrIndex = 1;

    /// <param name="callback">Hears 1 or 2 after a click.</param>
    public void Init(Callback<int>? callback) => mCallback = callback;

    /// <summary>Any index but 1 shows the second tab. It does not call back.</summary>
    public void SetIndex(int index)
    {
        mCurrIndex = index;
        bool isFirst = index == 1;
        (Tab1Label.Color, Tab2Label.Color) = isFirst ? (mSelectColor, mUnSelectColor) : (mUnSelectColor, mSelectColor);
        JxMoveTowards.Create(ClickSprite, SlideSpeed, 1, isFirst ? mTab1Pos : mTab2Pos);
        ClickBtn.LocalPosition = isFirst ? mTab2Pos : mTab1Pos;
    }

    protected override void OnCreate() => ClickBtn.OnClick(OnClick);

    private void OnClick()
    {
        SetIndex(mCurrIndex == 1 ? 2 : 1);
        mCallback?.Invoke(mCurrIndex);
    }
}
