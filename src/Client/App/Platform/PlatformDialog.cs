/*
 * Keeps one platform dialog at a time in the static `open`. Show cancels the earlier dialog before
 * it builds the next, and OnConfirm, OnCancel and Dismiss all end in Close, which destroys the
 * dialog and runs one of the two stored callbacks.
 */
namespace Fernreach.Client.App.Platform;

/// <summary>The phone platform's own dialog, over everything of the game's: a payment, or the question before leaving.</summary>
public class PlatformDialog : Component
{
    private static PlatformDialog? open;

    [Bound]
    private Label m_title = null!;

    [Bound]
    private Label m_message = null!;

    [Bound]
    private Label m_note = null!;

    [Bound]
    private Button m_confirmBtn = null!;

    private Action? _confirmed;
    private Action? _cancelled;

    public static void Show(
        string titleKey,
        string message,
        string note,
        string confirmKey,
        Action confirmed,
        Action? cancelled = null
    )
    {
        // A dialog that is still open gets its cancel callback here, before the new one is
        // created, so whoever asked is not left without an answer.
        Dismiss();
        open = ResourceMgr.CreateUiPrefab<PlatformDialog>("PlatformDialog");
        open.Object.KeepAcrossScenes();
        (open.m_title.Text, open.m_message.Text, open.m_note.Text) = (Localization.Get(titleKey), message, note);
        (open.m_confirmBtn.Text, open._confirmed, open._cancelled) = (
            Localization.Get(confirmKey),
            confirmed,
            cancelled
        );
    }

    /// <summary>Cancels the dialog; false when none is open.</summary>
    public static bool Dismiss()
    {
        if (open == null)
            return false;
        open.OnCancel();
        return true;
    }

    private void OnConfirm() => Close(_confirmed);

    private void OnCancel() => Close(_cancelled);

    private void Close(Action? answer)
    {
        // Cleared before the callback runs: an answer that calls Show again would otherwise find
        // this dialog still open and cancel what was just answered.
        open = null;
        Object.Destroy();
        answer?.Invoke();
    }
}
