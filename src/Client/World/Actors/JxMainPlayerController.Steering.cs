/*
 * Turns the stick and taps into movement, and runs the states in which a party leader or a guard
 * decides the way. Holding the stick sets m_moveDirection and enters JOYSTICKRUN, which walks
 * along it; letting go parks the agent and returns to IDLE. A tap casts a ray and hands most kinds
 * of hit to WalkUpTo. StopMove ends a walk together with its goal, and MayGo holds party members
 * back. States that move the player copy the position to m_newPos, which UpLoadPosTimer compares
 * with m_oldPos before it reports.
 */
namespace Fernreach.Client.World.Actors;

// The stick, taps on the world, and being turned back.
public sealed partial class JxMainPlayerController
{
    private const float TapRange = 1000f;
    /// <summary>
    /// One bit for each layer, as the ray cast expects: a layer numbered 5 would add 1 &lt;&lt; 5 =
    /// 32. Objects on layers left out do not stop the ray.
    /// </summary>
    private const int TappableLayers =
        1 << JxTagLayer.Layer_UI
        | 1 << JxTagLayer.Layer_OtherPlayer
        | 1 << JxTagLayer.Layer_Npc
        | 1 << JxTagLayer.Layer_Enemy
        | 1 << JxTagLayer.Layer_PickUpItem
        | 1 << JxTagLayer.Layer_Statue;
    private const float StickSpeedUpRate = 3f;
    private const float LongestFall = 1000f;
    private const float BackWalkLockSeconds = 10f;

    private SceneObject m_forwardPoint = null!;
    private Vector3 m_moveDirection;
    private bool m_DontUseJoystick;

    /// <summary>A member of a party has been told, and still holds the key.</summary>
    private bool _knowsWhoLeads;

    public void StopMove(CharacterState switchState)
    {
        if (switchState != CharacterState.IDLE)
            HandleEnterIdle();
        // Has to come before SwitchState, as it looks at the state being left. That is why
        // StopForTransmit sets TRANSMIT beforehand: the goal would be lost otherwise.
        ExitNavMesh();
        ParkAgent();
        UpLoadPosInfo();
        SwitchState(switchState);
    }

    /// <param name="state">True hides and blocks the stick.</param>
    public void F_SetJotickState(bool state)
    {
        // Remembered besides hiding the stick, because TeamStateExit shows the stick again unless
        // this is set.
        m_DontUseJoystick = state;
        Joystick.SharedInstance?.Object.SetActive(!state);
        if (state)
            StopRunning();
    }

    /// <summary>
    /// The one answer to whether the player may go somewhere now, which says why not. Whatever leads somewhere asks it
    /// before it changes anything.
    /// </summary>
    public static bool MayGo()
    {
        // Without a main player the left side is null, which differs from true, so the answer is
        // yes.
        if (SharedInstance?.IsTeamMember() != true)
            return true;
        SayWhoLeads("TEAM_FOLLOWING_TIP");
        return false;
    }

    /// <summary>Walking by itself is a perk of a month card, which is offered to those who lack it.</summary>
    protected override bool CanMove()
    {
        // Comes before the card, so that a party member is told who leads and not offered a perk
        // that would not help now.
        if (!MayGo())
            return false;
        if (JxMonthCardDataMgr.Instance.MonthCardFunctionIsOpen(MonthCardPerk.AutoFind))
            return true;
        JxMonthCardWindow.OfferFor(MonthCardPerk.AutoFind, Localization.Get("MONTH_CARD_FUNC_3"));
        return false;
    }

    protected override void OnPlayerMoveAnim() => HandleEnterRun();

    protected override void HandleEnterRun()
    {
        base.HandleEnterRun();
        JxCityMainUICtrl.GetInstance()?.m_CityMainActivity.HideFoldBtn();
    }

    protected override void HandleEnterIdle()
    {
        base.HandleEnterIdle();
        m_newPos = Object.Position;
    }

    protected override void JoystickRunStateEnter()
    {
        HandleEnterRun();
        (isMove, m_speedUpRate) = (true, StickSpeedUpRate);
        // The stick overrules a guided walk. With the agent still running, both would move the
        // player.
        ExitNavMesh();
        ParkAgent();
    }

    protected override void JoystickRunStateExecute()
    {
        SurfingMgr.GetInstance().F_CheckSurfing(this);
        m_newPos = Object.Position;
        // When Walk returns false, the player is moved straight down, by up to LongestFall.
        // Without a controller neither happens.
        if (m_characterController?.Walk(m_moveDirection) == false)
            m_characterController.Move(Vector3.Down * LongestFall);
    }

    protected override void JoystickRunStateExit() => isMove = false;

    protected override void BackingStateEnter() => isMove = true;

    protected override void BackingStateExecute()
    {
        m_newPos = Object.Position;
        if (!PathFindingMove())
            return;
        UpLoadPosInfo();
        SwitchState(CharacterState.IDLE);
    }

    protected override void BackingStateExit()
    {
        // Lifts the lock that OnHandleBack took, however the state is left.
        JxLockScreenWindow.Hide();
        isMove = false;
    }

    protected override void TeamStateEnter()
    {
        ExitNavMesh();
        base.TeamStateEnter();
        if (IsTeamMember())
            Joystick.SharedInstance?.Object.SetActive(false);
    }

    protected override void TeamStateExecute()
    {
        if (!SurfingMgr.GetInstance().IsCrossing)
            base.TeamStateExecute();
        m_newPos = Object.Position;
        if (!IsTeamMember())
            return;
        SurfingMgr.GetInstance().F_CheckSurfing(this);
        // The stick is hidden, so the keys push nothing.
        if (Input.Stick == Vector2.Zero)
            _knowsWhoLeads = false;
        else if (!_knowsWhoLeads && !Attention.IsWorldCovered)
        {
            // Told once for each push, until the stick is back at zero. While the world is covered
            // the flag stays unset, so a key still held afterwards brings the message then.
            _knowsWhoLeads = true;
            SayWhoLeads("TEAM_FOLLOWING_TIP");
        }
    }

    private static void SayWhoLeads(string key)
    {
        if (JxTeamDataMgr.Instance.Partner is { } leader)
            JxPopupWindow.ShowText(key, leader.name);
    }

    protected override void TeamStateExit()
    {
        base.TeamStateExit();
        Joystick.SharedInstance?.Object.SetActive(!m_DontUseJoystick);
    }

    private void StopRunning()
    {
        if (CheckState(CharacterState.JOYSTICKRUN))
            SwitchState(CharacterState.IDLE);
    }

    private void Joystick_On_JoystickHolding(Joystick joystick)
    {
        if (
            m_DontUseJoystick
            || currentState is CharacterState.BATTLE or CharacterState.BACKING or CharacterState.TRANSMIT
        )
            return;
        // Set before the switch, so that the first step of JOYSTICKRUN already follows this push.
        SetMoveDirection(joystick.JoystickAxis.OnGround(0));
        if (!CheckState(CharacterState.JOYSTICKRUN))
            SwitchState(CharacterState.JOYSTICKRUN);
    }

    // Letting go must not cut short a journey, nor being turned back: the guard could be slipped past.
    private void Joystick_On_JoystickMoveEnd(Joystick joystick)
    {
        if (m_DontUseJoystick || currentState is CharacterState.BACKING or CharacterState.TRANSMIT)
            return;
        ParkAgent();
        SwitchState(CharacterState.IDLE);
    }

    /// <param name="moveDir">As the camera sees it; zero keeps the last direction.</param>
    private void SetMoveDirection(Vector3 moveDir)
    {
        var way = CameraMgr.SharedInstance.Object.TransformDirection(moveDir);
        // Rescaled on each call, so a change of MoveSpeed takes effect even when moveDir is zero.
        // A last direction of (3, 0, 4) has length 5 and becomes (3.6, 0, 4.8) at a speed of 6.
        m_moveDirection = (moveDir == Vector3.Zero ? m_moveDirection : way).Normalized * MoveSpeed;
        LookAtTargetPoint(Object.Position + way);
    }

    private void MouseOrTouchClickHandler(Vector3 touchPos, bool isLongPress)
    {
        var camera = CameraMgr.SharedInstance.Camera;
        if (isLongPress || !camera.Enabled || CheckState(CharacterState.BACKING))
            return;
        bool isHit = Physics.Raycast(camera.ScreenPointToRay(touchPos.XY), out var hit, TapRange, TappableLayers);
        // Precedes MayGo, which would refuse as well but with the general message in place of the
        // one about chests.
        if (IsTeamMember() && isHit && hit.Object.Tag == JxTagLayer.ChestPickUpTag)
        {
            SayWhoLeads("TEAM_CHEST_TIP");
            return;
        }
        if (!MayGo())
            return;
        if (!isHit)
        {
            if (!CheckState(CharacterState.IDLE))
                StopMove(CharacterState.IDLE);
            return;
        }
        switch (hit.Object.Tag)
        {
            // Who has just spoken stands in the middle of the picture, with the button to speak to them.
            case JxTagLayer.NpcTag or JxTagLayer.InteractiveTitle when Attention.HasJustTalked:
                break;
            case JxTagLayer.NpcTag or JxTagLayer.EmenyTag or JxTagLayer.ChestPickUpTag or JxTagLayer.OtherPlayerTag:
            // A pick-up named LockPickItem matches no case, so a tap on it does nothing.
            case JxTagLayer.PickUpTag when hit.Object.Name != "LockPickItem":
            case JxTagLayer.InteractiveObject:
                WalkUpTo(hit.Object);
                break;
            case JxTagLayer.InteractiveTitle:
                HandleInteractiveTitle(hit.Object);
                break;
        }
    }

    private void HandleInteractiveTitle(SceneObject button)
    {
        button.GetInParents<JxShowNameController>()?.ClickIntercationBtn(button);
        LookAtTarget(button);
    }

    private void UiWindowCreate(int winId)
    {
        // Chatting does not interrupt a walk. The three states listed are left alone because
        // StopMove would replace them with IDLE or, in IDLE, has no walk to end.
        if (
            winId != (int)JxWindowID.E_WINDOW_ID_CHATTING
            && currentState is not (CharacterState.IDLE or CharacterState.DIALOG or CharacterState.BATTLE)
        )
            StopMove(CharacterState.IDLE);
    }

    private void OnHandleBack(float backDir)
    {
        (Object.EulerAngles, followTarget) = (Object.EulerAngles.WithY(backDir), null);
        // Locked only if the walk back has begun, since it is the end of the BACKING state that
        // unlocks the screen.
        if (MoveToTarget(m_forwardPoint.Position, isBack: true))
            JxLockScreenWindow.Create(BackWalkLockSeconds);
    }
}
