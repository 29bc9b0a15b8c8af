namespace Fernreach.Client.Ui.Dialogs;

/// <summary>What every confirmation has: a title, a text, a pair of buttons and a check box.</summary>
public abstract class QueryDialogBase<TSelf> : LastingDialog<TSelf>, IQuestion
    where TSelf : QueryDialogBase<TSelf>
{
    [Bound]
    public Label m_title = null!;

    [Bound]
    public Label m_content = null!;

    [Bound]
    public Label m_twoBtnLeftLabel = null!;

    [Bound]
    public SceneObject m_twoBtnLeftGo = null!;

    [Bound]
    public Label m_twoBtnRightLabel = null!;

    [Bound]
    public SceneObject m_twoBtnRightGo = null!;

    [Bound]
    public Label m_checkBoxLabel = null!;

    [Bound]
    public SceneObject m_CheckBoxGo = null!;

    [Bound]
    public Toggle m_Toggle = null!;

    protected Callback? m_confirmCallback;
    protected Callback? m_cancelCallback;
    protected Callback<bool>? m_CheckCallback;

    /// <summary>Takes a question away unanswered.</summary>
    public static void HideWindowProc() => m_self?._HideWindowProc();

    /// <summary>Whether the question on screen is the one that has this callback.</summary>
    public static bool IsAsking(Callback confirmCallback) =>
        m_self is { IsActiveAndEnabled: true } dialog && dialog.m_confirmCallback == confirmCallback;

    public static bool IsOpen => m_self is { IsActiveAndEnabled: true };

    /// <summary>Takes this question away unanswered, and leaves any other.</summary>
    public static void Withdraw(Callback confirmCallback)
    {
        if (IsAsking(confirmCallback))
            HideWindowProc();
    }

    public virtual void _HideWindowProc() => Object.SetActive(false);

    protected static TSelf _Create(string template)
    {
        Messenger.Broadcast(JxMacro.CST_UIWINDOW_CREATE);
        return Activate(template);
    }

    protected static string TextOr(string? text, string key) =>
        string.IsNullOrEmpty(text) ? Localization.Get(key) : text;

    protected void SetQuestion(
        string? title,
        string? content,
        string? confirmBtnText,
        string? cancelBtnText,
        Callback? confirmCallback,
        Callback? cancelCallback
    )
    {
        (m_title.Text, m_content.Text) = (title, content);
        (m_twoBtnRightLabel.Text, m_twoBtnLeftLabel.Text) = (
            TextOr(confirmBtnText, "CONFIRM"),
            TextOr(cancelBtnText, "CANCEL")
        );
        (m_confirmCallback, m_cancelCallback, m_CheckCallback) = (confirmCallback, cancelCallback, null);
        m_CheckBoxGo.SetActive(false);
        Log.Info($"The player reads: {m_content.PlainText}");
    }

    /// <summary>Passes the tick on, once it counts: whoever ticks it and turns back has agreed to nothing.</summary>
    protected void OnValueChange() => m_CheckCallback?.Invoke(m_Toggle.Value);
}
