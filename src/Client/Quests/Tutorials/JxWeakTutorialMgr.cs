using System.Collections;

namespace Fernreach.Client.Quests.Tutorials;

/// <summary>Plays the weak tutorials: hints that lock nothing, wait for no reply and give way to whatever comes up.</summary>
public sealed class JxWeakTutorialMgr : TutorialPlayer
{
    public const int CST_SPECAIL_MAIN_TASK_TUTORIAL_ID = 9999;
    private const int MainTaskStep = 800200001;
    private const int FirstGuidedLevel = 5;
    private const int LastGuidedLevel = 10;

    /// <summary>Over the main screen or the commands of a battle, and under their windows.</summary>
    private const int DepthInWorld = 2,
        DepthInBattle = 6;

    private static JxWeakTutorialMgr? m_self;

    [Bound]
    public Camera m_camera = null!;

    private bool m_isTutorialIdle = true;

    /// <summary>What the hint points at in the world is out of sight during a battle.</summary>
    private bool _awaitsWorld;

    protected override bool IsIdle
    {
        get => m_isTutorialIdle;
        set => m_isTutorialIdle = value;
    }

    /// <summary>In a battle there is nothing to point at before the player may choose.</summary>
    protected override bool MustWait =>
        base.MustWait
        || JxBattleManager.IsInBattleScene()
            && JxBattleEntityManager.GetInstance() is not { m_isInSelectingSkill: true };

    public static bool CheckAndDoCityTutorial()
    {
        if (JxFunctionOpen.IsFunctionOpenActive() || Table.GetCityCanDoInfo(isForce: false) is not { } info)
            return false;
        StartGuide(info);
        return true;
    }

    public static void CheckAndDoBattleStartTutorial(int levelId) =>
        StartGuide(Table.GetBattleStartCanDoInfo(levelId, isForce: false));

    public static void StartGuide(JxTutorialInfo? info)
    {
        if (info == null)
            return;
        if (m_self == null)
        {
            m_self = ResourceMgr.CreateUiPrefab<JxWeakTutorialMgr>("Tutorial_UI_Root_Weak", null);
            m_self.Object.Position = new(-2000, -200, 100);
        }
        m_self._StartGuide(info);
    }

    /// <summary>The hint at the main task, for players who have outgrown the strong tutorials but are still new.</summary>
    public static JxTutorialInfo? CheckIfNeedTaskGuide() =>
        JxPlayer.sharedInstance.GetLv() is >= FirstGuidedLevel and <= LastGuidedLevel
        && JxUIWindowMgr.SharedInstance?.IsEmpty() != false
            ? new() { m_id = CST_SPECAIL_MAIN_TASK_TUTORIAL_ID, m_eventType = (int)TutorialTrigger.BattleEnd }
            : null;

    /// <summary>Whether a hint points at a button, or at something on it.</summary>
    public static bool PointsAt(SceneObject button) =>
        m_self.OrNull() is { IsIdle: false, m_currColliderTarget: { } target }
        && target.OrNull()?.IsInside(button) == true;

    public static void Release() => DestroyWindow();

    public static void DestroyWindow() => m_self?.Object.Destroy();

    public override void _StartGuide(JxTutorialInfo? info)
    {
        if (IsIdle)
            (m_camera.Enabled, _awaitsWorld) = (true, false);
        m_camera.Depth = JxBattleManager.IsInBattleScene() ? DepthInBattle : DepthInWorld;
        base._StartGuide(info);
    }

    /// <summary>The step that leads to the temple opens it, wherever it points.</summary>
    public static void ResetTexture() => JxUISystem.Instance.ShowUI(JxLightTemple.UIName);

    public void ClearCurrTutorial()
    {
        StopSteps();
        HideStep();
        Object.SetActive(false);
        (m_currTutorialInfo, m_currTutorialStep, IsIdle) = (null, null, true);
    }

    public void HideUI(bool hide, bool hideDroppingItem) => m_camera.Enabled = !hide && !_awaitsWorld;

    protected override void OnCreate()
    {
        base.OnCreate();
        Listen(JxMacro.CST_CLEAR_CURR_WEAK_TUTORIAL, ClearCurrTutorial);
        Listen<bool>(JxMacro.SHOW_TOP_DIALOG, _ => ClearCurrTutorial());
        Listen<bool, bool>(JxMacro.CST_HIDE_BATTLE_UI, HideUI);
        Listen<bool, bool>(JxMacro.CST_HIDE_BATTLE_UI_AND_MAP, HideUI);
        Listen(JxMacro.CST_BATTLE_OPEN_SCENE, () => AwaitWorld(m_camera.Depth == DepthInWorld));
        Listen(JxMacro.CST_BATTLE_CLOSE_SCENE, () => AwaitWorld(false));
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        m_self = null;
    }

    private void AwaitWorld(bool awaits)
    {
        _awaitsWorld = awaits;
        HideUI(false, false);
    }

    protected override JxTutorialStep? FirstStepOf(JxTutorialInfo info) =>
        info.m_id == CST_SPECAIL_MAIN_TASK_TUTORIAL_ID ? Table.GetFirstStep(MainTaskStep) : base.FirstStepOf(info);

    protected override bool IsReady(SceneObject target) => target.IsActive || !JxAppManager.m_staIsFirstBattle;

    protected override string ArrowText(JxTutorialStep step) =>
        m_currGuideId == CST_SPECAIL_MAIN_TASK_TUTORIAL_ID ? "GO" : step.m_desc;

    protected override void ForwardClick(JxTutorialStep step)
    {
        if (step.m_actionScene == (int)TutorialScene.Temple)
            ResetTexture();
        else
            FindColliderTarget()?.SendClick();
        // The click itself may have brought up something that ends the hint.
        if (IsIdle)
            return;
        StopPointing();
        StartRoutine(DoNextStep);
    }

    protected override IEnumerator RecordStep(JxTutorialStep step)
    {
        HttpMgr.HttpCmdWaitingRequest(
            ProtocolId.E_RECORD_GUIDE_STEP_6605,
            new GuideStepCompleteCS { stepId = step.m_recordStepId }
        );
        yield break;
    }

    protected override void SendCompletion(int guideId) =>
        HttpMgr.HttpCmdWaitingRequest(ProtocolId.E_COMLETED_GUIDE_6604, new GuideCompleteCS { guideId = guideId });

    protected override void AnnounceEnd(JxTutorialInfo info) =>
        Messenger.Broadcast(JxMacro.CST_FINISHED_WEAK_TUTORIAL, info.m_id != CST_SPECAIL_MAIN_TASK_TUTORIAL_ID);
}
