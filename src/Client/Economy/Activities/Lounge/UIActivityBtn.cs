/*
 * Draws one button of the lounge and reports its presses. The lounge fills a UIActivityBtnMode and
 * passes it to F_SetMode, while selection is set apart from that through F_SetSelectState. A press
 * hands the button itself to the callback, which lets the lounge find the activity it stands for.
 */
namespace Fernreach.Client.Economy.Activities.Lounge;

/// <summary>What a <see cref="UIActivityBtn"/> shows.</summary>
public sealed class UIActivityBtnMode
{
    public bool v_IsLock;
    public string v_LockLabel = "";
    public string v_BtnName = "";
    public bool v_isCanGet;
}

/// <summary>An activity's button in the lounge.</summary>
public sealed class UIActivityBtn
{
    private readonly SceneObject m_LockObj,
        m_SelectState,
        m_redPoint;
    private readonly Label m_LockLabel,
        m_Name;
    private readonly Callback<UIActivityBtn>? m_OnClickBtn;

    /// <summary>
    /// The child names are fixed by the button's prefab. The lock's label lies under "Lock", so it
    /// disappears together with the lock.
    /// </summary>
    public UIActivityBtn(SceneObject button, Callback<UIActivityBtn>? onClick)
    {
        (m_LockObj, m_SelectState, m_redPoint) = (
            button.Child("Lock"),
            button.Child("Select"),
            button.Child("RedPoint")
        );
        (m_LockLabel, m_Name) = (button.Child<Label>("Lock/Label"), button.Child<Label>("Label"));
        m_OnClickBtn = onClick;
        button.OnClick(OnClickBtn);
    }

    /// <summary>
    /// A locked button shows no dot, even when v_isCanGet is true.
    /// </summary>
    public void F_SetMode(UIActivityBtnMode mode)
    {
        (m_LockLabel.Text, m_Name.Text) = (mode.v_LockLabel, mode.v_BtnName);
        (m_LockObj.IsActive, m_redPoint.IsActive) = (mode.v_IsLock, !mode.v_IsLock && mode.v_isCanGet);
    }

    public void F_SetSelectState(bool isSelect) => m_SelectState.SetActive(isSelect);

    private void OnClickBtn() => m_OnClickBtn?.Invoke(this);
}
