namespace Fernreach.Client.Ui.Tabs;

/// <summary>One page button of a group, with a check mark, an icon and a red dot.</summary>
public sealed class ToggleBtnUI : Component
{
    private static readonly (Color Text, Color Outline) Selected = (
        Color.FromBytes(0, 148, 157),
        Color.FromBytes(206, 252, 255)
    );
    private static readonly (Color Text, Color Outline) Unselected = (
        Color.FromBytes(115, 232, 239),
        Color.FromBytes(24, 116, 0)
    );

    private SceneObject m_Self = null!;
    private Label m_Label = null!;
    private SceneObject m_Sprite = null!;
    private SceneObject m_Red = null!;
    private Sprite m_Icon = null!;
    private Action<int>? m_OnClick;
    private int m_PageIndex;
    private int m_type;

    /// <param name="onClick">Called with the page index.</param>
    /// <param name="type">The number of the icon.</param>
    public void SetData(int index, string name, Action<int>? onClick, int type) =>
        (m_PageIndex, m_Label.Text, m_OnClick, m_type) = (index, name, onClick, type);

    /// <summary>Shows the button as selected when the page is its own.</summary>
    public void F_SetState(int pageIndex)
    {
        var isSelected = pageIndex == m_PageIndex;
        m_Sprite.IsActive = isSelected;
        m_Icon.SpriteName = isSelected ? $"Icon_select_{m_type}" : $"Icon_{m_type}";
        (m_Label.Color, m_Label.EffectColor) = isSelected ? Selected : Unselected;
    }

    public void F_SetRedPoint(bool state) => m_Red.IsActive = state;

    /// <summary>The page index.</summary>
    public int F_GetType() => m_PageIndex;

    public SceneObject GetSelf() => m_Self.Parent!;

    protected override void OnCreate()
    {
        (m_Self, m_Sprite, m_Red) = (Object.Child("btn_drop"), Object.Child("btn_checkmark"), Object.Child("red"));
        (m_Label, m_Icon) = (m_Self.Child<Label>("Label"), m_Self.Child<Sprite>("Sprite"));
        m_Self.OnClick(() => m_OnClick?.Invoke(m_PageIndex));
    }
}
