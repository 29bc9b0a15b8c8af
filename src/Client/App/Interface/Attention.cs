namespace Fernreach.Client.App.Interface;

/// <summary>
/// Knows who has the screen, and keeps what comes from outside until it can have it. Whatever opens a window, loads a map or
/// tells news without the player having asked for it goes through <see cref="WhenFree"/>.
/// </summary>
public static class Attention
{
    /// <summary>What is always on screen lies no higher than this, and what covers the world lies higher.</summary>
    private const float HighestWorldDepth = 7;

    /// <summary>Whoever has just stopped, or closed something, mostly goes on at once.</summary>
    private const float SecondsOfLeisure = 2;

    /// <summary>After a battle, scene or talk the player first looks what they are to do now.</summary>
    private const float SecondsToLookAbout = 6;

    private static readonly List<(Func<bool> MayCome, Action Come)> Waiting = [];
    private static float _lastBusy,
        _lastInScene;
    private static Routine? _delivery;

    /// <summary>From a battle's first picture until the player is back in the world.</summary>
    public static bool BattleIsOpen => JxBattleManager.IsInBattleScene();

    /// <summary>
    /// The world is there, and nothing else has the player: no battle, load, scene, talk, window, question or tutorial. Nor are they being led
    /// to a place of their choice, where a talk or a journey begins by itself.
    /// </summary>
    public static bool IsPlayerFree =>
        !BattleIsOpen
        && !AsyncLoadingScene.mStaIsLoadingNow
        && JxMainPlayerController.m_finishTransmit
        && JxMainPlayerController.SharedInstance is { } player
        && !player.CheckState(CharacterState.PATHFINDING)
        && JxCityMainUICtrl.GetInstance() is { IsShown: true, Object.IsActiveInHierarchy: true }
        && JxTutorialMgr.m_isTutorialIdle
        && JxTopDialog.IsInIdle()
        && !DialogueMgr.IsSceneOn
        && !HttpMgr.IsAwaited
        && !IsWorldCovered;

    /// <summary>The game itself tells something: of a function that has opened, a task's reward, the offers after signing in.</summary>
    public static bool IsNewsShown =>
        JxFunctionOpen.IsFunctionOpenActive()
        || JxTaskController.GetInstance().IsActiveTaskPanel
        || JxActiveRechargeData.GetInstance().IsShowActivePanel;

    /// <summary>Free, and standing still.</summary>
    public static bool IsPlayerIdle => IsPlayerFree && JxMainPlayerController.SharedInstance is { isMove: false };

    /// <summary>Something lies over the world: a window, a talk, a question, a transition, a passing message.</summary>
    public static bool IsWorldCovered =>
        JxUIWindowMgr.SharedInstance?.IsEmpty() == false || WindowFrame.Open > 0 || IsWindowCovered;

    /// <summary>Something lies over the window on top, or over the world if none is open.</summary>
    public static bool IsWindowCovered
    {
        get
        {
            foreach (var camera in Camera.All)
                if (camera.Depth > HighestWorldDepth && camera.Target is null)
                    return true;
            return false;
        }
    }

    /// <summary>Runs something at once if the player is free, else as soon as they are: in order, and one at a time.</summary>
    public static void WhenFree(Action come) => Run(IsFree, come);

    /// <summary>For what can wait until the player has nothing better to do: an offer, a calendar.</summary>
    public static void AtLeisure(Action come) => Run(HasLeisure, come);

    /// <summary>For a notice that may come over a window, but neither over a battle nor in the place of another question.</summary>
    public static void BetweenQuestions(Action come) => Run(IsUnasked, come);

    /// <summary>For the thanks for a payment: over the shop if the player is still there, and in the place of no other question.</summary>
    public static void AfterPayment(Action come) => Run(JxSdkMgr.IsBuying ? IsUnasked : IsFree, come);

    /// <summary>For what the player has waited for, over whatever they read meanwhile, but not over a scene or a talk.</summary>
    public static void AfterScene(Action come) => Run(IsOutOfScene, come);

    /// <summary>For what the player has asked for, or must not stay out of: it waits for the end of a battle only.</summary>
    public static void AfterBattle(Action come) => Run(IsOutOfBattle, come);

    /// <summary>For a line that passes by itself: not in a battle, scene or talk, and not before the last one has been read.</summary>
    public static void InPassing(Action tell) => Run(IsListening, tell);

    /// <summary>Runs something once a condition holds, for those few that none of the above fits.</summary>
    public static void Run(Func<bool> mayCome, Action come)
    {
        if (!Waiting.Exists(other => other.MayCome == mayCome) && mayCome())
        {
            WindowFrame.OpenUninvited(come);
            return;
        }
        Waiting.Add((mayCome, come));
        if (_delivery is not { IsDone: false })
            _delivery = JxAppManager.v_Instance.StartRoutine(Deliver());
    }

    /// <summary>Called in every frame, as what comes later must know what has just been.</summary>
    internal static void Watch()
    {
        if (!IsPlayerIdle || IsPressing)
            _lastBusy = Clock.UnscaledTime;
        if (BattleIsOpen || DialogueMgr.IsSceneOn || !JxTopDialog.IsInIdle())
            _lastInScene = Clock.UnscaledTime;
    }

    private static IEnumerator Deliver()
    {
        while (Waiting.Count > 0)
        {
            // What one of them opens is on the screen in the next frame, and the others wait for it.
            yield return null;
            int next = Waiting.FindIndex(each => each.MayCome());
            if (next < 0)
                continue;
            var come = Waiting[next].Come;
            Waiting.RemoveAt(next);
            Log.Guard(() => WindowFrame.OpenUninvited(come), JxAppManager.v_Instance);
        }
    }

    /// <summary>What is pressed must still be there when it is let go, or the click is lost.</summary>
    private static bool IsPressing => Input.PointerHeld || Input.PointerReleased;

    private static bool IsFree() => IsPlayerFree && !IsPressing;

    private static bool IsOutOfBattle() => !BattleIsOpen;

    private static bool IsListening() => IsOutOfScene() && !JxPopupWindow.IsShown;

    private static bool IsOutOfScene() =>
        !BattleIsOpen && !AsyncLoadingScene.mStaIsLoadingNow && !DialogueMgr.IsSceneOn && JxTopDialog.IsInIdle();

    private static bool IsUnasked() =>
        !BattleIsOpen && !IsPressing && JxQueryWindow.m_self.OrNull()?.IsActiveAndEnabled != true;

    /// <summary>Whoever moves the pointer is on the way to a button.</summary>
    private static bool HasLeisure() =>
        IsPlayerIdle
        && Clock.UnscaledTime - Math.Max(_lastBusy, Input.LastUsed) >= SecondsOfLeisure
        && Clock.UnscaledTime - _lastInScene >= SecondsToLookAbout;

    [ForgetsPlayer]
    private static void ForgetPlayer()
    {
        _delivery?.Stop();
        Waiting.Clear();
        (_lastBusy, _lastInScene) = (0, 0);
    }
}
