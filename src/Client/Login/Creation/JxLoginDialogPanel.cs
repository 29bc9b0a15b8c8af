/*
 * Types the opening's lines as CST_LOGIN_DIALOG_SHOW messages bring them. The last line of a step
 * schedules the hiding of the box and that step's callback, which LoginOpening supplies.
 * SkipAction takes a shorter way to the same callbacks.
 */
namespace Fernreach.Client.Login.Creation;

/// <summary>The dialogue box of the opening: first the lines under the creatures, then the professor's.</summary>
public sealed class JxLoginDialogPanel : TypedDialogBox
{
    private const float FirstStepHideDelay = 3.5f;
    private const float FirstStepEndDelay = 4f;
    private const float SecondStepEndDelay = 2f;

    public Callback? FirstStepOver;
    public Callback? SecondStepOver;

    private LoginDialogType m_curDialogType;
    private bool m_isOver;
    private BusListeners _lines = null!;

    public void SetDialog(LoginDialogType type, int index, bool isOver)
    {
        (m_curDialogType, m_isOver) = (type, isOver);
        if (type == LoginDialogType.None)
            return;
        var isFirstStep = type == LoginDialogType.FirstStepType;
        Type(isFirstStep ? FirstStepLine(index) : SecondStepLine(index), isOver);
        if (!isOver)
            return;
        CallLater(Hide, isFirstStep ? FirstStepHideDelay : SecondStepEndDelay);
        if (isFirstStep)
            CallLater(() => Finish(ref FirstStepOver), FirstStepEndDelay);
        else
            CallLater(() => Finish(ref SecondStepOver), SecondStepEndDelay);
    }

    protected override void OnCreate()
    {
        _lines = this.WhileAlive.Add<LoginDialogType, int, bool>(JxMacro.CST_LOGIN_DIALOG_SHOW, SetDialog);
        Hide();
    }

    /// <summary>
    /// Empties the field before the call. SkipAction relies on this to tell which step is running:
    /// once FirstStepOver is null, it falls through to SecondStepOver.
    /// </summary>
    private static void Finish(ref Callback? stepOver)
    {
        (var callback, stepOver) = (stepOver, null);
        callback?.Invoke();
    }

    private void DialogClick()
    {
        if (m_curDialogType != LoginDialogType.SecondSteType)
            return;
        // A tap first completes a line still being typed; the next tap asks for the following
        // line, unless this is the last.
        if (CurTypewriterEffect.IsTyping)
            CurTypewriterEffect.Finish();
        else if (!m_isOver)
            Messenger.Broadcast(JxMacro.CST_LOGIN_NEXT_DIALOG);
    }

    private void SkipAction()
    {
        if ((FirstStepOver ?? SecondStepOver) is not { } stepOver)
            return;
        // Must come before the callback, which reads it to close the opening instead of bringing
        // on the professor.
        JxLoginWindow.IsSkip = true;
        stepOver();
        CancelAllCalls();
        // Stops listening, or a line broadcast later would show the box again.
        _lines.Clear();
        Hide();
    }
}
