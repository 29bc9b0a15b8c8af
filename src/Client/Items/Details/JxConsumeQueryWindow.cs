namespace Fernreach.Client.Items.Details;

/// <summary>Asks the player to confirm that an item is spent. It is made afresh after each answer.</summary>
public class JxConsumeQueryWindow : QueryDialogBase<JxConsumeQueryWindow>
{
    [Bound]
    public SceneObject m_itemRoot = null!;

    public static void ShowQueryWindow(
        string? title,
        string? content,
        string? confirmBtnText,
        string? cancelBtnText,
        Callback? confirmCallback,
        Callback? cancelCallback,
        ItemMsg itemMsg
    )
    {
        var dialog = _Create("ConsumeQueryWindow_UIRoot");
        dialog.SetQuestion(title, content, confirmBtnText, cancelBtnText, confirmCallback, cancelCallback);
        dialog.m_itemRoot.DestroyChildren();
        var slot = JxUIItemReviewSlot.Create(dialog.m_itemRoot, Vector3.Zero, false, itemMsg);
        slot.m_itemIconSetCS?.m_amountLabel?.Object.SetActive(true);
        slot.m_itemIconSetCS?.m_amountLabel?.Enabled = true;
    }

    public override void _HideWindowProc()
    {
        m_cancelCallback = null;
        base._HideWindowProc();
    }

    [ForgetsPlayer]
    private static void ForgetPlayer() => HideWindowProc();

    private void OnConfirm() => Answer(m_confirmCallback);

    private void OnCancel() => Answer(m_cancelCallback);

    // The dialog goes first, so that a callback which asks again gets a new one.
    private void Answer(Callback? callback)
    {
        m_self = null;
        Object.Destroy();
        callback?.Invoke();
    }
}
