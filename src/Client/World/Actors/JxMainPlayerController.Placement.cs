namespace Fernreach.Client.World.Actors;

// Where the player is: reporting it, changing scenes, being put somewhere, and taking to the water.
public sealed partial class JxMainPlayerController
{
    private const float UploadPeriod = 1f;
    private const float NpcDelayAfterLoad = 0.2f;

    /// <summary>The curtains have parted by then.</summary>
    private const float BannerDelayAfterLoad = 1.2f;

    /// <summary>Whether the next placement is on water. Until one is asked for, whether the player surfs.</summary>
    public bool m_IsTpWater;

    /// <summary>Whether the next embarking is announced by the wave over the screen.</summary>
    public bool m_IsAniSurfing = true;

    private Vector3 m_newPos,
        m_oldPos;
    private Vector3 m_portalPoint;

    public void UpMainPlayerPos() => UpLoadPosInfo();

    /// <summary>Says where <see cref="ResetPosition"/> puts the player, who keeps facing the same way.</summary>
    public void SetPortalPoint(Vector3 point, float dir) => m_portalPoint = point;

    public void SetPosition(Vector3 pos, float dir)
    {
        SetPortalPoint(pos, dir);
        ResetPosition();
        SetCurrDirection(Vector3.Up * dir);
    }

    public void ReturnToTowerEntrance()
    {
        StopRunning();
        ParkAgent();
        SwitchState(CharacterState.IDLE);
        Object.Position = ChampionEntrance;
        SetCurrDirection(Vector3.Zero);
        m_petController.OrNull()?.ResetPosition();
        SceneScan.Instance?.HandleTile();
    }

    public override bool ResetPosition()
    {
        if (JxSceneDataMgr.currentSceneId == JxSceneDataMgr.CST_CHAMPION_SCENE_ID)
            return false;
        if (m_IsTpWater != IsSurfing)
            SurfingMgr.RequestSurfing(m_IsTpWater);
        if (CheckState(CharacterState.PATHFINDING))
        {
            // The path belongs to the old place.
            ParkAgent();
            SwitchState(CharacterState.IDLE);
        }
        Object.Position = m_portalPoint;
        m_petController.OrNull()?.ResetPosition();
        UpLoadPosInfo();
        CheckNpcCreateDistance();
        SceneScan.Instance?.HandleTile();
        Messenger.Broadcast(JxMacro.E_UPDATE_MINIMAP_POS);
        return true;
    }

    /// <summary>The player was not taken across. The server has been told of the other side already.</summary>
    public void StayAshoreOrAfloat()
    {
        m_IsAniSurfing = true;
        if (CheckState(CharacterState.PATHFINDING))
            StopMove(CharacterState.IDLE);
        else
            UpLoadPosInfo();
    }

    protected override void OnSurfingChanged()
    {
        if (!SurfingMgr.GetInstance().IsCrossing)
            base.OnSurfingChanged();
        else if (!IsSurfing)
        {
            GoAcross();
            base.OnSurfingChanged();
            UpMainPlayerPos();
        }
        else if (m_IsAniSurfing)
            WindowPopupBase.F_Create<SurfingAnimationPanel>(
                new WP_SurfingAnimation { v_SurfingPetId = m_surfPetId, v_Callback = SurfingCallback }
            );
        else
            SurfingCallback();
        (m_IsTpWater, m_IsAniSurfing) = (IsSurfing, true);
        SurfingMgr.GetInstance().SetSurfingType(IsSurfing);
    }

    private void SurfingCallback()
    {
        if (!IsSurfing)
            return;
        GoAcross();
        StopRoutine(Splash);
        StartRoutine(Splash);
    }

    /// <summary>Puts the player beyond the shore, from where a walk goes on.</summary>
    private void GoAcross()
    {
        Object.Position = SurfingMgr.GetInstance().GetSurfingPos().WithY(Object.Position.Y);
        if (!CheckState(CharacterState.PATHFINDING) || m_characterAgent is not { } agent)
            return;
        agent.Enabled = true;
        agent.SetDestination(agent.Destination);
    }

    private void UpLoadPosTimer()
    {
        if (m_newPos == m_oldPos)
            return;
        m_oldPos = m_newPos;
        UpLoadPosInfo();
    }

    private void UpLoadPosInfo()
    {
        if (!m_finishTransmit || !JxAppManager.m_staHadLogined || JxSceneDataMgr.currentCheckPointId == 0)
            return;
        ReportPlace(Object.Position, Object.EulerAngles.Y);
    }

    /// <summary>Stops the player and keeps what is sought, because the state is set first.</summary>
    private void StopForTransmit()
    {
        if (IsTeamMember())
            return;
        SetState(CharacterState.TRANSMIT);
        StopMove(CharacterState.TRANSMIT);
    }

    private void LeaveTransmit()
    {
        if (CheckState(CharacterState.TRANSMIT))
            SwitchState(CharacterState.IDLE);
    }

    private void OnHandleSwitchScene()
    {
        StopForTransmit();
        LeaveGrass();
        _ledInto.Clear();
        _barriersInReach.Clear();
        (m_sceneNpcInfoList, IsTouchProtal) = (null, false);
        UIMainInteractiveBtn.m_isCharacterCentreState = UIMainInteractiveBtn.m_isFriendShopState = false;
        CancelCall(CheckNpcCreateDistance);
    }

    private void OnHandleSwitchSceneFinish()
    {
        // The login scene reports itself loaded too.
        if (JxSceneMgr.Instance == null)
            return;
        m_finishTransmit = true;
        LeaveTransmit();
        if (m_finishInit)
        {
            ResetPosition();
            EndWayBack();
            Arrive(NpcDelayAfterLoad);
            m_seekInfo.GoOnIn(JxSceneDataMgr.currentSceneId);
            CallLater(NameArea, BannerDelayAfterLoad);
        }
        else
        {
            (m_newPos, m_oldPos, m_finishInit) = (Object.Position, Object.Position, true);
            LeaveClosedRoad();
        }
        SceneScan.Instance?.HandleTile();
    }

    /// <summary>
    /// Leads the player back to where the area begins if they stand beyond a road that the story has not opened to them. A party goes where its
    /// captain may, and an older save may be from before the road was closed.
    /// </summary>
    /// <returns>Whether they stood there.</returns>
    private bool LeaveClosedRoad()
    {
        if (JxSceneMgr.Instance is not { AreaInfo: { } area } scene || !scene.IsRoadClosed(Object.Position))
            return false;
        m_IsTpWater = area.m_isWaterPos;
        SetPosition(JxUtils.ParseVector3(area.m_checkPointTransferPos), Object.EulerAngles.Y);
        Attention.WhenFree(() => JxPopupWindow.ShowText("ROAD_STILL_CLOSED"));
        return true;
    }

    private static void NameArea() => JxCheckPointTips.SharedInstance?.ShowTips(JxSceneDataMgr.currentCheckPointId);

    /// <summary>Tells the server where in the current area the player stands.</summary>
    public static void ReportPlace(Vector3 place, float heading) =>
        HttpMgr.HttpCmdRequest(
            ProtocolId.E_MoveCS_2003,
            new MoveCS
            {
                x = place.X,
                y = place.Y,
                z = place.Z,
                dir = heading,
                checkPointId = JxSceneDataMgr.currentCheckPointId,
            }
        );
}
