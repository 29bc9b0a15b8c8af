/*
 * Prepares the window layer when the scene starts, frees unused memory every minute and decides
 * when tutorials may begin. Full tutorials go through CheckTutorial, which keeps asking until the
 * screen and the player are free. Weak ones are checked shortly after enabling, when a battle
 * scene closes and when a finished one asks for another check; the last two checks are skipped,
 * not postponed, if a window is open.
 */
namespace Fernreach.Client.World.Scenes;

/// <summary>Opens the screen when a world scene starts, and starts waiting tutorials whenever the screen is free.</summary>
public sealed class JxCityManager : Component
{
    private const float OpeningLockSeconds = 0.5f;
    private const float ReleasePeriod = 60f;
    private const float TutorialDelay = 0.1f;
    private const float WeakTutorialDelay = 0.2f;

    /// <summary>
    /// A missing window manager counts as not free, because null is not equal to true.
    /// </summary>
    private static bool NoWindowIsOpen => JxUIWindowMgr.SharedInstance?.IsEmpty() == true;

    [Unused]
    public void SetGuid(int id) => JxTutorialMgr.StartGuide(JxTutorialDataMgr.SharedInstance.GetInfo(id));

    protected override void OnStart()
    {
        Messenger.Broadcast(JxMacro.CST_UIWINDOW_VISABLE, true);
        Messenger.Broadcast(JxMacro.CST_UIWINDOW_HIDE_TOP_WINDOW, false);
        JxLockScreenWindow.Create(OpeningLockSeconds);
        JxAppManager.m_staIsFirstBattle = false;
        CallRepeating(ReleaseUnUsedAssets, ReleasePeriod, ReleasePeriod);
    }

    protected override void OnEnable()
    {
        this.WhileEnabled.Add<JxTutorialInfo?>(JxMacro.CST_FINISHED_TUTORIAL, FinishedTutorialMsgProc)
            .Add<bool>(JxMacro.CST_FINISHED_WEAK_TUTORIAL, FinishedWeakTutorialProc)
            .Add(JxMacro.CST_BATTLE_CLOSE_SCENE, CheckWeakTutorial)
            .Add(JxMacro.CST_BATTLE_CLOSE_SCENE, () => CallLater(CheckTutorial, TutorialDelay));
        // The full tutorial is checked at 0.1 seconds and the weak one at 0.2, so the full one has
        // the first turn.
        CallLater(CheckTutorial, TutorialDelay);
        CallLater(CheckCityWeakTutorial, WeakTutorialDelay);
    }

    protected override void OnDestroy() => RbMapDataMgr.UnloadBundles();

    private void ReleaseUnUsedAssets() => JxAppManager.ReleaseUnusedMem();

    private void CheckTutorial()
    {
        // Several messages can ask for this check. Dropping the call still pending keeps them from
        // each starting a retry loop of their own.
        CancelCall(CheckTutorial);
        if (Attention.IsNewsShown || !NoWindowIsOpen || !Attention.IsPlayerFree)
            CallLater(CheckTutorial, TutorialDelay);
        else
            CheckCityTutorial();
    }

    private static void CheckCityTutorial() => JxTutorialMgr.CheckAndDoCityTutorial();

    private void FinishedTutorialMsgProc(JxTutorialInfo? tutorial)
    {
        if (NoWindowIsOpen)
            CheckTutorial();
    }

    private void FinishedWeakTutorialProc(bool needCheckAgain)
    {
        if (needCheckAgain && NoWindowIsOpen)
            CheckCityWeakTutorial();
    }

    private void CheckWeakTutorial() => FinishedWeakTutorialProc(needCheckAgain: true);

    private void CheckCityWeakTutorial() => JxWeakTutorialMgr.CheckAndDoCityTutorial();
}
