namespace Fernreach.Client.Items.Runes;

/// <summary>A tab of the rune list, with the button that leads back out of one of its pages.</summary>
public class UIBtn : Component
{
    public enUIBtnType m_BtnType;

    [Bound]
    public SceneObject m_NormalSelect = null!;

    /// <summary>Only a tab that has pages below it has one.</summary>
    public SceneObject? m_BackBtn;

    private Callback<enUIBtnType>? m_OnClickNormal;
    private Callback<enUIBtnType>? m_OnClickBack;

    public enum enUIBtnType
    {
        None,
        Type,
        Pos,
    }

    public enum enUIBtnState
    {
        NormalSelect,
        NormalNull,
        Back,
    }

    public void Init(Callback<enUIBtnType> onClickNormal, Callback<enUIBtnType> onClickBack)
    {
        (m_OnClickNormal, m_OnClickBack) = (onClickNormal, onClickBack);
        this.OnClick(() => m_OnClickNormal(m_BtnType));
        m_BackBtn?.OnClick(() => m_OnClickBack(m_BtnType));
    }

    public void F_SetBtn(enUIBtnState state)
    {
        m_NormalSelect.SetActive(state != enUIBtnState.NormalNull);
        m_BackBtn?.SetActive(state == enUIBtnState.Back);
    }
}
