namespace Fernreach.Client.App.Interface;

// Who has the screen. Each question names for the log what has the player, and is null if nothing does.
public static partial class Attention
{
    /// <summary>Whoever has just stopped, or closed something, mostly goes on at once.</summary>
    private const float SecondsOfLeisure = 2;

    /// <summary>After a battle, scene or talk the player first looks what they are to do now.</summary>
    private const float SecondsToLookAbout = 6;

    private const float SecondsToStopClicking = 0.8f;

    /// <summary>Enough to read a task and to open the next window.</summary>
    private const float SecondsOfPeace = 10;

    private static float _lastBusy,
        _lastInScene,
        _lastAway = -SecondsOfPeace;

    /// <summary>From a battle's first picture until the player is back in the world. Practice counts as one.</summary>
    public static bool BattleIsOpen =>
        JxBattleManager.IsInBattleScene() || JxBattleDataMgr.SharedInstance.m_isInSkillReview;

    /// <summary>
    /// The world is there, and nothing else has the player: no battle, load, scene, talk, window, question or tutorial. Nor are they being led
    /// to a place of their choice, where a talk or a journey begins by itself.
    /// </summary>
    public static bool IsPlayerFree => WhatIsOn() is null;

    /// <summary>Free, and standing still.</summary>
    public static bool IsPlayerIdle => IsPlayerFree && JxMainPlayerController.SharedInstance is { isMove: false };

    /// <summary>
    /// The player has only just come back to the world, from a battle, a window, a talk or a journey, and has not taken a step since. What
    /// strolls about there leaves them alone.
    /// </summary>
    public static bool IsPlayerArriving =>
        JxMainPlayerController.SharedInstance is { isMove: false } && Clock.UnscaledTime - _lastAway < SecondsOfPeace;

    /// <summary>The game itself tells something: of a function that has opened, a task's reward, the offers after signing in.</summary>
    public static bool IsNewsShown =>
        JxFunctionOpen.IsFunctionOpenActive()
        || JxTaskController.GetInstance().IsActiveTaskPanel
        || JxActiveRechargeData.GetInstance().IsShowActivePanel;

    /// <summary>Whoever clicks through a talk mostly clicks once more than it has lines.</summary>
    public static bool HasJustTalked => Clock.UnscaledTime - _lastInScene < SecondsToStopClicking;

    /// <summary>A window or a dialog is open, so that the main screen can tell nothing.</summary>
    public static bool HasWindow => JxUIWindowMgr.SharedInstance?.IsEmpty() == false || WindowFrame.Open > 0;

    /// <summary>Something lies over the world: a window, a talk, a question, a transition, a passing message.</summary>
    public static bool IsWorldCovered => HasWindow || WhatCoversWindow() is not null;

    /// <summary>What is pressed must still be there when it is let go, or the click is lost.</summary>
    private static bool IsPressing => Input.PointerHeld || Input.PointerReleased;

    /// <summary>What lies over the window on top, or over the world if none is open.</summary>
    public static string? WhatCoversWindow()
    {
        foreach (var camera in Camera.All)
            if (camera.Canvas is WindowRoot { InTheWay: true } screen)
                return screen.Object.Name;
        return null;
    }

    /// <summary>A battle, a press that is not over yet, or a question.</summary>
    public static string? WhatAsksPlayer() =>
        WhatIsFought()
        ?? (
            IsPressing ? "a press"
            : JxQueryWindow.m_self.OrNull()?.IsActiveAndEnabled == true ? "a question"
            : null
        );

    /// <summary>Called in every frame, as what comes later must know what has just been.</summary>
    internal static void Watch()
    {
        if (!IsPlayerIdle || IsPressing)
            _lastBusy = Clock.UnscaledTime;
        if (BattleIsOpen || DialogueMgr.IsSceneOn || !JxTopDialog.IsInIdle())
            _lastInScene = Clock.UnscaledTime;
        if (JxMainPlayerController.SharedInstance is { isMove: true })
            _lastAway = -SecondsOfPeace;
        else if (!IsPlayerFree)
            _lastAway = Clock.UnscaledTime;
    }

    private static string? WhatIsFought() => BattleIsOpen ? "a battle" : null;

    private static string? WhatDelaysArrival() =>
        WhatIsFought()
        ?? (AsyncLoadingScene.mStaIsLoadingNow || !JxMainPlayerController.m_finishTransmit ? "a journey" : null);

    private static string? WhatIsPlayed() =>
        WhatIsFought()
        ?? (
            AsyncLoadingScene.mStaIsLoadingNow ? "a journey"
            : DialogueMgr.IsSceneOn ? "a scene"
            : !JxTopDialog.IsInIdle() ? "a talk"
            : null
        );

    private static string? WhatHidesWorld() => WhatIsPlayed() ?? (HasWindow ? "a window" : WhatCoversWindow());

    private static string? WhatIsHeard() => WhatIsPlayed() ?? (JxPopupWindow.IsShown ? "the last line" : null);

    private static string? WhatIsOn() =>
        WhatDelaysArrival()
        ?? WhatIsPlayed()
        ?? (
            JxMainPlayerController.SharedInstance?.CheckState(CharacterState.PATHFINDING) != false ? "a walk"
            : JxCityMainUICtrl.GetInstance() is not { IsShown: true, Object.IsActiveInHierarchy: true }
                ? "another screen"
            : !JxTutorialMgr.m_isTutorialIdle ? "a tutorial"
            : HttpMgr.IsAwaited ? "a wait for the server"
            : !HasWindow ? WhatCoversWindow()
            : WindowFrame.All is [.., var window] ? window.Object.Name
            : "a window"
        );

    private static string? WhatHasPlayer() => WhatIsOn() ?? (IsPressing ? "a press" : null);

    /// <summary>Whoever moves the pointer is on the way to a button.</summary>
    private static string? WhatHurriesPlayer() =>
        WhatHasPlayer()
        ?? (
            !IsPlayerIdle
            || Clock.UnscaledTime - Math.Max(_lastBusy, Input.LastUsed) < SecondsOfLeisure
            || Clock.UnscaledTime - _lastInScene < SecondsToLookAbout
                ? "a busy moment"
                : null
        );
}
