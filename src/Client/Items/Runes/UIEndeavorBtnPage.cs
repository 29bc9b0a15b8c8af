namespace Fernreach.Client.Items.Runes;

/// <summary>The button that lists the spare runes of one slot.</summary>
public class UIEndeavorBtnPage : Component, IClickHandler
{
    public enEndeavorPosType m_Pos;

    /// <summary>Marks the slot that is listed.</summary>
    [Bound]
    public SceneObject bg = null!;

    private Callback<enEndeavorPosType>? m_OnClick;

    public void SetData(enEndeavorPosType shown, Callback<enEndeavorPosType> onClick)
    {
        m_OnClick = onClick;
        bg.SetActive(m_Pos == shown);
    }

    public void OnClick() => m_OnClick?.Invoke(m_Pos);
}
