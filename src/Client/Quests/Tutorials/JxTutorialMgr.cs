/*
 * Plays one locking tutorial at a time: the static checks ask the table for a due tutorial,
 * StartGuide creates the single window on demand, and the base class runs the steps. A click goes
 * through ForwardClick, which schedules DelayTime to hand it on while Report sends the step and
 * locks the screen. NetworkProc or a timer then calls StepReported, which starts DoNextStep. Steps
 * that lead to a place take a longer lock, and WatchWalk polls for the moment to lift it. These
 * methods share the waiting flags, which Report sets and StepReported clears.
 */
using System.Collections;

namespace Fernreach.Client.Quests.Tutorials;

/// <summary>Plays the strong tutorials, which let only the asked input through and report each step to the server.</summary>
public sealed class JxTutorialMgr : TutorialPlayer
{
    private const int AllTutorials = -1;
    private const float ClickDelay = 0.01f;
    private const float ReplyLock = 15;

    /// <summary>Lifted by whatever the walk leads to.</summary>
    private const float WalkLock = 3600;
    private const float WalkPollSeconds = 0.1f;

    /// <summary>
    /// Static, so it outlives the window; OnDestroy has to set it back to true, or a window
    /// destroyed in mid-tutorial would leave _StartGuide refusing each later start.
    /// </summary>
    public static bool m_isTutorialIdle = true;
    private static JxTutorialMgr? m_self;

    [Bound]
    public Button ExitTutorial = null!;

    private SceneObject m_waitingGo = null!;
    private bool m_isWaitingForNetwork;
    /// <summary>
    /// Set by ForwardClick alone. A report from RecordStep leaves it false, because DoNextStep is
    /// then already running and only waits for the reply; starting it again would disturb it.
    /// </summary>
    private bool m_isNeedToCheckStepAtferNetwork;
    private bool m_isCanHideLockScreenAtferNetwork;
    private int m_capturePet;
    private int m_capturePet2;
    private bool _hasSceneCutWalk;

    protected override bool IsIdle
    {
        get => m_isTutorialIdle;
        set => m_isTutorialIdle = value;
    }

    protected override bool MustWait => base.MustWait || !JxBattleBottomRightBarPanel.m_staIsShown;

    private static bool IsOn => !JxAppManager.IsApCheck() && !Table.IsSkipTutorial;

    public static void CheckAndDoCityTutorial()
    {
        if (IsOn && !JxFunctionOpen.IsFunctionOpenActive() && Table.GetCityCanDoInfo(isForce: true) is { } info)
            StartGuide(info);
    }

    public static void CheckAndDoBattleStartTutorial(int levelId)
    {
        if (IsOn && Table.GetBattleStartCanDoInfo(levelId, isForce: true) is { } info)
            StartGuide(info);
    }

    public static void CheckAndDoBattleEndTutorial()
    {
        if (IsOn && Table.GetBattleEndCanDoInfo() is { } info)
            StartGuide(info);
    }

    public static void StartGuide(JxTutorialInfo? info)
    {
        if (m_self == null)
        {
            m_self = ResourceMgr.CreateUiPrefab<JxTutorialMgr>("Tutorial_UI_Root", null);
            m_self.Object.Position = new(-100, -100, 100);
        }
        m_self._StartGuide(info);
    }

    /// <summary>After a scripted scene has cut a guided walk short, points the way again.</summary>
    public static void Restart()
    {
        // m_currTutorialInfo stays set after a tutorial has ended, so it can be started again
        // here, from its first step. While the tutorial still runs, StartGuide changes nothing.
        if (
            m_self
            is not { _hasSceneCutWalk: true, m_currTutorialInfo: { } info, m_currTutorialStep.m_isPathFinding: true }
        )
            return;
        m_self._hasSceneCutWalk = false;
        StartGuide(info);
    }

    [ForgetsPlayer]
    public static void Release() => DestroyWindow();

    public static void DestroyWindow() => m_self?.Object.Destroy();

    public static void CancelStopAllTutorial() =>
        HttpMgr.HttpCmdWaitingRequest(ProtocolId.E_COMLETED_GUIDE_6604, new GuideCompleteCS { guideId = AllTutorials });

    public static void FinishedTutorialReq(int guideId) =>
        HttpMgr.HttpCmdRequest(ProtocolId.E_COMLETED_GUIDE_6604, new GuideCompleteCS { guideId = guideId });

    protected override void OnCreate()
    {
        base.OnCreate();
        m_waitingGo = Object.Child("Camera/Mask/WaitingPanel");
        m_capturePet = JxUtils.ParseInt(Localization.Get("CAPTURE_PET_GUIDE"));
        m_capturePet2 = JxUtils.ParseInt(Localization.Get("CAPTURE_PET_GUIDE_2"));
        // Destroying the window frees the idle flag, and IsSkipTutorial turns IsOn false, so the
        // static checks start nothing more.
        ExitTutorial.OnClick(() =>
        {
            CancelStopAllTutorial();
            Table.IsSkipTutorial = true;
            Object.Destroy();
        });
        Listen(JxMacro.CST_BATTLE_FINISHED_IS_RECORD, () => m_isBattleFinished = true);
        Listen<RspMsgCntx>(JxMacro.CST_NETWORK_CMD, NetworkProc);
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        (m_self, m_isTutorialIdle) = (null, true);
    }

    /// <summary>
    /// Both offsets at 0 mean no fixed place; 0 and 40 give the point (0, 40).
    /// </summary>
    protected override Vector2? FixedPlace(JxTutorialStep step) =>
        step is { m_offsetCollideX: 0, m_offsetCollideY: 0 } ? null : new(step.m_offsetCollideX, step.m_offsetCollideY);

    protected override void PlayVoice(string path)
    {
        JxSoundMgr.StopUiSoundEffect();
        base.PlayVoice(path);
    }

    // A talk takes every click, so the way out is offered only between talks.
    protected override IEnumerator Talk(int talkId)
    {
        ExitTutorial.SetActive(false);
        yield return base.Talk(talkId);
        ExitTutorial.SetActive(true);
    }

    protected override IEnumerator PlayEndTalk(int talkId)
    {
        HideStep();
        yield return null;
        yield return Wait.While(JxFunctionOpen.IsFunctionOpenActive);
        yield return base.PlayEndTalk(talkId);
    }

    protected override void ForwardClick(JxTutorialStep step)
    {
        // A target gets the click 0.01 seconds later in DelayTime; without one, listeners are told
        // of the click instead.
        if (FindColliderTarget() != null)
            CallLater(DelayTime, ClickDelay);
        else
            Messenger.Broadcast(JxMacro.CST_CURR_STEP_ON_CLICK);
        // Hides the hit box, so a second click cannot send the report again while the first is
        // under way.
        StopPointing();
        m_isNeedToCheckStepAtferNetwork = true;
        Report(step, ProtocolId.E_RECORD_GUIDE_STEP_6606, new GuideStepLogCS { actionId = step.m_id });
    }

    protected override IEnumerator RecordStep(JxTutorialStep step)
    {
        if (step.m_isPathFinding)
            Log.Info("This step of the tutorial leads the player to a place.");
        Report(step, ProtocolId.E_RECORD_GUIDE_STEP_6605, new GuideStepCompleteCS { stepId = step.m_recordStepId });
        // Report has set the flag before this wait begins, and StepReported clears it on a reply
        // or after 15 seconds, so the step is not left before then.
        yield return Wait.While(() => m_isWaitingForNetwork);
    }

    protected override void SendCompletion(int guideId)
    {
        FinishedTutorialReq(guideId);
        m_waitingGo.SetActive(true);
    }

    protected override void AnnounceEnd(JxTutorialInfo info) =>
        Messenger.Broadcast<JxTutorialInfo?>(JxMacro.CST_FINISHED_TUTORIAL, info);

    private void Report(JxTutorialStep step, ProtocolId id, object message)
    {
        HttpMgr.HttpCmdRequest(id, message);
        m_waitingGo.SetActive(true);
        m_isWaitingForNetwork = true;
        m_isCanHideLockScreenAtferNetwork = !step.m_isPathFinding;
        if (step.m_isPathFinding)
            LockForWalk();
        else
            JxLockScreenWindow.Create(ReplyLock);
        // The report is not a blocking request, so nothing retries it: a lost one must not hold the tutorial for ever.
        CallLater(StepReported, ReplyLock);
    }

    /// <summary>
    /// Runs from the timer, or early from StepReported, but in both cases before DoNextStep changes
    /// the current step it reads.
    /// </summary>
    private void DelayTime()
    {
        var step = m_currTutorialStep!;
        switch ((TutorialScene)step.m_actionScene)
        {
            case TutorialScene.MuseumPage:
                JxUIEnterWinPVP.F_PanelMoveTo(enEnterWinStyle.DGZB);
                break;
            case TutorialScene.TeamPvpPage:
                JxUIEnterWinPVP.F_PanelMoveTo(enEnterWinStyle.TEAM_PVP);
                break;
            case TutorialScene.TeamDungeonPage:
                JxUIEnterWinPVE.F_PanelMoveTo(enEnterWinStyle.TEAM_PVE);
                break;
        }
        FindColliderTarget()?.SendClick();
        // The click comes first, as it may open the creature window these calls need; with no
        // window they do nothing.
        if (step.m_actionScene == (int)TutorialScene.CreatureToRaise)
            JxCharacterWindow.GetInstance()?.ShowOneToRaise();
        else if (step.m_actionScene == (int)TutorialScene.CreatureToEvolve)
            JxCharacterWindow.GetInstance()?.ShowOneToEvolve();
        else if (step.m_actionScene == (int)TutorialScene.CreatureToTeach)
            JxCharacterWindow.GetInstance()?.ShowOneToTeach();
        if (step.m_id == m_capturePet || step.m_id == m_capturePet2)
            JxMainPlayerController.SharedInstance?.AbsoluteTriggerPet();
        if ((m_preJxTutorialStep ?? step).m_isPathFinding)
            LockForWalk();
    }

    private void LockForWalk()
    {
        JxLockScreenWindow.Create(WalkLock);
        // Stops an earlier poll, so repeated locks leave one poll running, first due after 0.1
        // seconds.
        CancelCall(WatchWalk);
        CallRepeating(WatchWalk, WalkPollSeconds, WalkPollSeconds);
    }

    /// <summary>A walk that never began, or that leads to nothing that lifts the lock, must not leave the screen dead.</summary>
    private void WatchWalk()
    {
        // A poll that comes before the reply, or while the player walks, leaves everything as it
        // is; a missing player counts as not walking.
        if (
            m_isWaitingForNetwork
            || JxMainPlayerController.SharedInstance?.CheckState(CharacterState.PATHFINDING) == true
        )
            return;
        CancelCall(WatchWalk);
        _hasSceneCutWalk = UICinema.GetUICinema != null;
        // A lock of another length, such as the 15 seconds of a reply, was not set for the walk
        // and stays.
        if (JxLockScreenWindow.m_lockTime == WalkLock)
            JxLockScreenWindow.Hide();
    }

    /// <summary>
    /// The result of the reply is not looked at: a refused step moves the tutorial on just like an
    /// accepted one.
    /// </summary>
    private void NetworkProc(RspMsgCntx msg)
    {
        if (msg.msgType == ProtocolId.E_COMLETED_GUIDE_6604)
            m_waitingGo.SetActive(false);
        else if (msg.msgType is ProtocolId.E_RECORD_GUIDE_STEP_6605 or ProtocolId.E_RECORD_GUIDE_STEP_6606)
            StepReported();
    }

    private void StepReported()
    {
        // The click is handed on a moment late, and a quick reply must not move to the next step before that.
        if (IsCallPending(DelayTime))
        {
            CancelCall(DelayTime);
            DelayTime();
        }
        // The fallback timer must go, or it would end the wait for a later report too early.
        CancelCall(StepReported);
        m_waitingGo.SetActive(false);
        if (m_isCanHideLockScreenAtferNetwork)
            JxLockScreenWindow.Hide();
        (m_isWaitingForNetwork, m_isCanHideLockScreenAtferNetwork) = (false, false);
        if (!m_isNeedToCheckStepAtferNetwork)
            return;
        m_isNeedToCheckStepAtferNetwork = false;
        StartRoutine(DoNextStep);
    }
}
