namespace Fernreach.Client.Items.Stones;

/// <summary>The tab of one kind of stone.</summary>
public class BtnControl : Component, IClickHandler
{
    public int m_Type;

    /// <summary>Shown while its kind is listed.</summary>
    [Bound]
    public SceneObject m_BG = null!;
    public Callback<int>? m_callBack;

    public void OnClick() => m_callBack?.Invoke(m_Type);
}
