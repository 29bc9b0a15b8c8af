/*
 * Waits delayTime, then announces line Index to the dialogue box and, by a second message, to the
 * creatures and the sky. Without isFirstLogin it announces nothing.
 */
namespace Fernreach.Client.Login.Creation;

/// <summary>Cues one line of the first-login dialogue a set time after its object appears.</summary>
public class Delay : Component
{
    private const int FirstLine = 1;
    private const int LastLine = 6;
    private const float FirstLinePause = 0.8f;

    public float delayTime = 1f;
    public bool isFirstLogin;
    public int Index;

    protected override void OnStart() => CallLater(DelayFunc, delayTime);

    /// <summary>
    /// Drops a call still waiting, so that DelayFunc doesn't run for a destroyed object.
    /// </summary>
    protected override void OnDestroy() => CancelCall(DelayFunc);

    private void DelayFunc()
    {
        if (!isFirstLogin)
            return;
        var isOver = Index == LastLine;
        if (Index == FirstLine)
            JxTimerMgr.StartTimer(JxTimerID.E_UNKOWN_1, FirstLinePause, ShowLine);
        else
            ShowLine();

        void ShowLine()
        {
            Messenger.Broadcast(JxMacro.CST_LOGIN_DIALOG_SHOW, LoginDialogType.FirstStepType, Index, isOver);
            Messenger.Broadcast(JxMacro.CST_LOGIN_NEXT_INDEX, Index);
        }
    }
}
