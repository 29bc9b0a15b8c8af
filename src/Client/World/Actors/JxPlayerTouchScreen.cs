/*
 * Turns clicks and presses on the background collider into CST_PLAYER_ON_TOUCH_SCREEN messages
 * with the pointer's position. A click reports once, while a held press reports every frame after
 * a short delay. The object outlives scene changes, and during a battle its camera is off, which
 * also silences Report.
 */
namespace Fernreach.Client.World.Actors;

/// <summary>Lies behind every window, and reports taps and long presses on the world.</summary>
public sealed class JxPlayerTouchScreen : Component
{
    private const float LongPressSeconds = 0.1f;

    [Bound]
    private SceneObject m_bgCollider = null!;

    [Bound]
    private Camera m_camera = null!;

    protected override void OnCreate()
    {
        JxAppManager.SetCameraViewportRect(m_camera);
        m_bgCollider.OnClick(DoOnClickEvent);
        m_bgCollider.OnPress(DoOnPressEvent);
        Object.KeepAcrossScenes();
        this.WhileAlive.Add(JxMacro.CST_BATTLE_OPEN_SCENE, OnBattleOpened)
            .Add(JxMacro.CST_BATTLE_CLOSE_SCENE, OnBattleClosed)
            .Add(JxMacro.CST_UIWINDOW_CREATE, EndLongPress)
            .Add(JxMacro.CST_SWITCH_SCENE, EndLongPress);
    }

    private void Report(bool isLongPress)
    {
        if (m_camera.Enabled)
            Messenger.Broadcast(JxMacro.CST_PLAYER_ON_TOUCH_SCREEN, new Vector3(Input.PointerPosition, 0), isLongPress);
    }

    private void DoOnClickEvent() => Report(isLongPress: false);

    private void DoOnPressEvent(SceneObject go, bool isDown)
    {
        // Runs on press and on release, so no two press routines overlap. A release within 0.1
        // seconds ends the routine before its first report.
        EndLongPress();
        if (isDown)
            StartRoutine(DoLongPressEvent);
    }

    private IEnumerator DoLongPressEvent()
    {
        yield return Wait.Seconds(LongPressSeconds);
        // Has no end of its own: release, a new window, a scene switch or a battle stops it
        // through EndLongPress.
        while (true)
        {
            Report(isLongPress: true);
            yield return null;
        }
    }

    private void EndLongPress() => StopRoutine(DoLongPressEvent);

    private void OnBattleOpened()
    {
        m_camera.Enabled = false;
        EndLongPress();
    }

    private void OnBattleClosed() => m_camera.Enabled = true;
}
