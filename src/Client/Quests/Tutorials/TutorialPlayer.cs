/*
 * Walks a tutorial from step to step. _StartGuide stores the tutorial and its first step, and
 * CheckAndDoCurrStep then runs DoStep, which waits for the target and points at it, or goes
 * straight to DoNextStep if the step is recorded as finished. Input on the highlight reaches
 * ForwardClick or ForwardPress, which lead to DoNextStep; that talks, records, and either moves to
 * the next step or ends the tutorial. These methods share the current tutorial, step and target
 * fields, so CheckAndDoCurrStep stops the running routines before it starts one. Derived classes
 * supply the messages to the server and the idle flag.
 */
using System.Collections;

namespace Fernreach.Client.Quests.Tutorials;

/// <summary>
/// The step engine of the strong and the weak tutorials. A step waits for its target, points at it, and hands the
/// player's input on to it, so that the game itself does the work.
/// </summary>
public abstract partial class TutorialPlayer : BattleListener
{
    /// <summary>
    /// Treated like an empty text by IsGiven, so it neither plays a sound nor names a child to
    /// click.
    /// </summary>
    private const string NoValue = "null";

    protected JxTutorialInfo? m_currTutorialInfo;
    protected int m_currGuideId;
    protected JxTutorialStep? m_currTutorialStep;
    protected JxTutorialStep? m_preJxTutorialStep;
    protected SceneObject? m_currColliderTarget;
    protected bool m_isBattleFinished;
    private SceneObject? m_currTarget;
    private bool m_isDialogEnd;

    /// <summary>Whatever was handed a press and is still owed its release.</summary>
    private SceneObject? _pressed;

    protected static JxTutorialDataMgr Table => JxTutorialDataMgr.SharedInstance;

    protected abstract bool IsIdle { get; set; }

    /// <summary>Whether something else has the player's attention.</summary>
    protected virtual bool MustWait => Attention.IsNewsShown;

    [Unused]
    public void _StartGuide(int id)
    {
        if (!IsIdle && id == m_currGuideId)
            Log.Error($"The tutorial {id} is running already.");
        else
            _StartGuide(Table.GetInfo(id));
    }

    public virtual void _StartGuide(JxTutorialInfo? info)
    {
        // One tutorial at a time: a start during another is dropped without a message. If the
        // lookup below fails, IsIdle stays true, so a later start still works.
        if (!IsIdle)
            return;
        (m_currTutorialInfo, m_currTutorialStep) = (info, info == null ? null : FirstStepOf(info));
        if (info == null || m_currTutorialStep == null)
        {
            Log.Error(
                info == null
                    ? "There is no such tutorial."
                    : $"The tutorial {info.m_id} has no first step {info.m_startStepId}."
            );
            Object.SetActive(false);
            return;
        }
        (IsIdle, info.m_isFinished, m_currGuideId) = (false, false, info.m_id);
        Messenger.Broadcast(JxMacro.CST_START_TUTORIAL);
        Object.SetActive(true);
        HideStep();
        CheckAndDoCurrStep();
    }

    public void EndDialog() => m_isDialogEnd = true;

    public void CheckAndDoCurrStep()
    {
        StopSteps();
        // A step with a record id of 0 is shown every time. One already recorded is not shown, but
        // DoNextStep still plays its end talk if it has one.
        if (m_currTutorialStep is { m_recordStepId: > 0 } step && Table.IsStepFinished(step.m_recordStepId))
            StartRoutine(DoNextStep);
        else
            StartRoutine(DoStep);
    }

    protected override void OnCreate()
    {
        Object.KeepAcrossScenes();
        CreateDimming();
        // Undone in OnDestroy, or the event would keep calling a destroyed window.
        Screen.Resized += FollowTarget;
        m_hilitedCollider.Silent = true;
        m_hilitedCollider.OnClick(() =>
        {
            if (m_currTutorialStep?.m_operationMode == (int)OperationType.E_ON_CLICK)
                ForwardClick(m_currTutorialStep);
        });
        m_hilitedCollider.OnPress((_, down) => ForwardPress(down));
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        Screen.Resized -= FollowTarget;
        JxStoryWindow.GetInstance()?.Object.Destroy();
    }

    protected virtual JxTutorialStep? FirstStepOf(JxTutorialInfo info) => Table.GetFirstStep(info);

    protected virtual bool IsReady(SceneObject target) => target.IsActiveInHierarchy;

    /// <summary>A button that was folded away flies in first.</summary>
    private bool IsAtRest(SceneObject target) =>
        IsReady(target) && target.GetInParents<JxMoveTowards>() is not { IsMoving: true };

    protected virtual void PlayVoice(string path) => JxSoundMgr.PlaySeByAb(path);

    protected virtual IEnumerator PlayEndTalk(int talkId) => Talk(talkId);

    protected abstract void ForwardClick(JxTutorialStep step);

    protected abstract IEnumerator RecordStep(JxTutorialStep step);

    protected abstract void SendCompletion(int guideId);

    protected abstract void AnnounceEnd(JxTutorialInfo info);

    protected void StopSteps()
    {
        StopRoutine(DoStep);
        StopRoutine(DoNextStep);
    }

    protected IEnumerator DoNextStep()
    {
        // Held in locals, because m_currTutorialStep moves on below and the fields could change
        // during a wait.
        var (info, step) = (m_currTutorialInfo!, m_currTutorialStep!);
        if (step.m_endSubtitleId > 0)
            yield return PlayEndTalk(step.m_endSubtitleId);
        if (step is { m_recordStepId: > 0, m_needRecord: true })
            yield return RecordStep(step);

        if (Table.GetStep(step.m_nextStepId) is { } next)
        {
            // The end step need not be the last: with steps A, B, C and m_endStepId on B,
            // completion is reported on leaving B, C is still played, and m_isFinished then stops
            // a second report.
            if (step.m_id == info.m_endStepId && !info.m_isCompleteNeedBattleFinish)
                ReportCompletion(info);
            (m_preJxTutorialStep, m_currTutorialStep) = (step, next);
            // Reads the step just stored and stops this very routine, so nothing may follow but
            // the exit.
            CheckAndDoCurrStep();
            yield break;
        }

        HideStep();
        if (!info.m_isFinished)
        {
            if (info.m_isCompleteNeedBattleFinish)
            {
                yield return Wait.Until(() => m_isBattleFinished);
                // Used up here, so that the next tutorial waits for a battle of its own.
                m_isBattleFinished = false;
            }
            ReportCompletion(info);
        }
        m_preJxTutorialStep = null;
        Table.AddFinishedTrlId(info.m_id);
        yield return null;

        // The window is hidden and idle before the end is announced, so a listener can start the
        // next tutorial at once.
        Object.SetActive(false);
        IsIdle = true;
        Messenger.Broadcast(JxMacro.CST_CITY_SHOW_DEFAULT_BTN);
        AnnounceEnd(info);
    }

    private static bool IsGiven(string text) => text is not ("" or NoValue);

    private IEnumerator DoStep()
    {
        var step = m_currTutorialStep!;
        HideStep();
        m_currTarget = null;
        yield return null;
        yield return Wait.While(() => MustWait);
        m_currColliderTarget = null;
        // Goes round again if the target is gone after the pause or the talk and cannot be found.
        do
        {
            // Searched anew each frame until the target exists, is ready and no longer moves.
            while ((m_currTarget = Scene.Find(step.m_compenontPath)) == null || !IsAtRest(m_currTarget))
            {
                JxCityMainUICtrl.GetInstance()?.m_TightBtnControl.Reveal(step.m_compenontPath);
                yield return null;
            }
            ButtonDrawer.Reveal(m_currTarget);
            // Caught just as it had been folded away, it flies in only now.
            while (m_currTarget.OrNull()?.GetInParents<JxMoveTowards>() is { IsMoving: true })
                yield return null;
            if (m_currTarget.OrNull()?.GetInParents<ModeReel>() is { } reel)
                yield return reel.Bring(m_currTarget);
            m_maskRoot.SetActive(true);
            m_uiTexture.Enabled = step.m_needMask;
            // Given in milliseconds: 1500 waits 1.5 seconds.
            if (step.m_stepDuration > 0)
                yield return Wait.Seconds(step.m_stepDuration * 0.001f);
            if (step.m_beginSubtitleId > 0)
                yield return Talk(step.m_beginSubtitleId);
            // A list may have built its rows anew in the meantime.
            m_currTarget = m_currTarget.OrNull() ?? Scene.Find(step.m_compenontPath);
            m_maskRoot.SetActive(m_currTarget != null);
        } while (m_currTarget == null);

        if (IsGiven(step.m_dialogSoundFile))
            PlayVoice($"Sounds/SoundEffect/Dialog/{step.m_dialogSoundFile}");
        m_currColliderTarget = ColliderOf(step, m_currTarget);
        ShowStep(step, m_currTarget);
    }

    private static SceneObject? ColliderOf(JxTutorialStep step, SceneObject target) =>
        IsGiven(step.m_colliderName) ? target.Find(step.m_colliderName) : target;

    /// <summary>What the player's input goes on to. A list may have built its rows anew since they were pointed at.</summary>
    protected SceneObject? FindColliderTarget()
    {
        // A target that was never found stays null; one that was destroyed is replaced by what now
        // stands at the same path, and if nothing does, null is returned.
        if (m_currColliderTarget is { IsDestroyed: true } && Scene.Find(m_currTutorialStep!.m_compenontPath) is { } row)
            (m_currTarget, m_currColliderTarget) = (row, ColliderOf(m_currTutorialStep, row));
        return m_currColliderTarget.OrNull();
    }

    protected virtual IEnumerator Talk(int talkId)
    {
        // Cleared before the talk opens, so that an earlier EndDialog cannot end this one.
        m_isDialogEnd = false;
        JxStoryWindow.AddTalkItem(talkId, EndDialog);
        yield return Wait.Until(() => m_isDialogEnd);
        m_isDialogEnd = false;
    }

    /// <summary>The press completes the step, so its release comes when another step is current, or none.</summary>
    private void ForwardPress(bool down)
    {
        if (!down)
        {
            _pressed.OrNull()?.SendPress(false);
            _pressed = null;
        }
        else if (m_currTutorialStep?.m_operationMode == (int)OperationType.E_ON_PRESS)
        {
            // Kept so that the release goes to the same object after the step has changed.
            _pressed = FindColliderTarget();
            _pressed?.SendPress(true);
            // The press itself may have brought up something that ends a hint.
            if (IsIdle)
                return;
            StopPointing();
            StartRoutine(DoNextStep);
        }
    }

    /// <summary>
    /// Marks the tutorial finished even in the first battle, when nothing is sent, so DoNextStep
    /// does not come here twice in one run; _StartGuide clears the mark for a replay.
    /// </summary>
    private void ReportCompletion(JxTutorialInfo info)
    {
        info.m_isFinished = true;
        if (!JxAppManager.m_staIsFirstBattle)
            SendCompletion(info.m_id);
    }
}
