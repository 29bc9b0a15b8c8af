using static Fernreach.Client.World.Plates.JxShowNameController;

namespace Fernreach.Client.World.Actors;

// What happens in the volumes of a map: portals, guards, talks and counters.
public sealed partial class JxMainPlayerController
{
    private const string NurseModel = "rbg_npc_nurse",
        ShopGuideModel = "rbg_npc_gymguide";

    /// <summary>Until the talk at a counter lifts the lock.</summary>
    private const float CounterLockSeconds = 999999f;
    private const float CounterReach = 4f;
    private const float BarrierStepBack = 0.3f;

    /// <summary>What a member of a party was led into. It counts as entered once they walk by themselves.</summary>
    private readonly List<SceneObject> _ledInto = [];

    /// <summary>The barriers at which the player stands.</summary>
    private readonly List<SceneObject> _barriersInReach = [];

    public bool IsTouchProtal { get; private set; }

    private static JxSceneNpcInfo? Nurse => JxSceneMgr.Instance?.GetSceneNpcInfo(NurseModel);

    /// <summary>The area's own shopkeeper, or else a guide who minds the counter.</summary>
    private static JxSceneNpcInfo? Shopkeeper =>
        JxSceneMgr.Instance is { AreaInfo: { } area } scene
            ? scene.GetSceneNpcInfo(area.m_shopNpc) ?? scene.GetSceneNpcInfo(ShopGuideModel)
            : null;

    public void HandleCharacterCentre()
    {
        if (JxTeamsData.HasPartner)
            TalkAtCounter(Nurse, "CHARACTER_CENTRE_STORY_LOG", nurse => nurse.ChangeCharacterCentreState());
        else
            TalkAtCounter(Nurse, "ROSTER_NO_CREATURE", _ => JxLockScreenWindow.Hide());
    }

    public void HandleFriendShop() => TalkAtCounter(Shopkeeper, "FRIEND_SHOP_STORY_LOG1", _ =>
        {
            JxLockScreenWindow.Hide();
            JxRiskerShopWindow.SetCreate();
        });

    /// <summary>Tells whoever listens that the player has come to an NPC.</summary>
    [Unused]
    public static void TriggerNpc(SceneObject npcGo) => Messenger.Broadcast(JxMacro.INTERACTION_TRIGGER_NPC, npcGo);

    protected override void OnTriEnter(Collider other) => HandleTrigger(other.Object, true);

    protected override void OnTriExit(Collider other) => HandleTrigger(other.Object, false);

    private static void TriggerDialogue(SceneObject volume)
    {
        if (volume.Name.Split('_') is [_, var id, ..])
            // Whoever arrives inside the volume is put on their feet first, which would end a walk of the scene's.
            Attention.OnArrival(() => DialogueMgr.Instance.F_Start(JxUtils.ParseInt(id)));
        else
            Log.Error($"The dialogue volume {volume.Name} names no dialogue.");
    }

    private static JxNpcControllerBase? NpcOf(SceneObject npcObj) =>
        JxSceneMgr.Instance?.GetSceneNpcInfo(npcObj)?.GetNpcController();

    private static void TriggerNpcCreateArea(SceneObject npcObj)
    {
        if (NpcOf(npcObj) is not { } npc)
            return;
        if (npc.GetNameController is not { } plate)
        {
            Log.Error($"NPC {npcObj.Name} has no name plate.");
            return;
        }
        plate.ShowInteractionOne(InteractionType.Dialog, npc.VisitNpc, true, false);
        npc.BringPlateForward();
    }

    private static void ExitNpcCreateArea(SceneObject npcObj)
    {
        var npc = NpcOf(npcObj);
        npc?.GetNameController?.HideInteractionBtn(true);
        npc?.CheckTaskTitleShow();
    }

    /// <summary>A portal takes only those who walk into it.</summary>
    protected override void OnLeftTeam()
    {
        var volumes = _ledInto.FindAll(volume => volume != null && volume.Tag != JxTagLayer.PortalTag);
        _ledInto.Clear();
        if (!LeaveClosedRoad())
            volumes.ForEach(volume => HandleTrigger(volume, true));
    }

    /// <summary>A main task has begun, perhaps while the player stands in the zone of its scene: that counts as entering it.</summary>
    public void EnterScenesHere()
    {
        foreach (var zone in Scene.FindAllWithTag(JxTagLayer.Dialogue))
            EnterIfInside(zone);
    }

    /// <returns>Whether the player stands in the volume already, and so enters it anew.</returns>
    public bool EnterIfInside(SceneObject volume)
    {
        if (m_characterController?.Bounds is not { } body || !volume.Require<BoxCollider>().Bounds.Intersects(body))
            return false;
        Attention.InWorld(() =>
        {
            if (volume != null)
                HandleTrigger(volume, true);
        });
        return true;
    }

    private void HandleTrigger(SceneObject volume, bool enter)
    {
        if (IsTeamMember())
        {
            if (enter)
                _ledInto.Add(volume);
            // What was entered before the party set out is left as usual. A scene is not missed by being led on.
            if (enter || volume.Tag is JxTagLayer.Dialogue or JxTagLayer.GrassPet || _ledInto.Remove(volume))
                return;
        }
        var isGuided = CheckState(CharacterState.PATHFINDING);
        switch (volume.Tag)
        {
            case JxTagLayer.GrassTag when enter && m_finishTransmit:
                TriggerGrass(volume);
                break;
            case JxTagLayer.GrassArea:
                TriggerGrassArea(JxUtils.ParseInt(volume.Name), enter);
                break;
            case JxTagLayer.GrassAreaTrigger:
                Messenger.Broadcast(JxMacro.CST_ENTER_CHECK_POINT, JxUtils.ParseInt(volume.Name), enter);
                break;
            case JxTagLayer.GrassPet when !isGuided && m_finishTransmit:
                TriggerGrassPet(volume);
                break;
            case JxTagLayer.PortalTag when m_finishTransmit:
                IsTouchProtal = enter;
                if (enter)
                    TriggerTransmit(volume.Name);
                break;
            // The way back may lead past the very trainer who has just won.
            case JxTagLayer.NpcEvent when enter && m_finishTransmit && !CheckState(CharacterState.BACKING):
                TriggerBlockNpc(volume);
                break;
            case JxTagLayer.EmenyTag when enter && m_finishInit && !isGuided && !CheckState(CharacterState.BATTLE):
                Touch(volume);
                break;
            case JxTagLayer.NpcTag when enter:
                TriggerNpcCreateArea(volume);
                break;
            case JxTagLayer.NpcTag:
                ExitNpcCreateArea(volume);
                break;
            case JxTagLayer.Dialogue when enter && m_finishTransmit && !JxAppManager.IsApCheck():
                TriggerDialogue(volume);
                break;
            default:
                HandleApproach(volume, enter, isGuided);
                break;
        }
    }

    /// <summary>Barriers and counters offer their button, and end a guided walk.</summary>
    private void HandleApproach(SceneObject volume, bool enter, bool isGuided)
    {
        switch (volume.Tag)
        {
            case JxTagLayer.HideObj:
                _barriersInReach.Remove(volume);
                if (enter)
                    _barriersInReach.Add(volume);
                if (isGuided && enter && LeadsThrough(volume))
                    StopAtBarrier(volume);
                Messenger.Broadcast<bool, SceneObject?>(JxMacro.SetInteractive, enter, volume);
                break;
            case JxTagLayer.CharacterCentre:
                if (isGuided && enter && IsHeadingFor(volume))
                {
                    if (followTarget is { } sought)
                        Touch(sought);
                    StopMove(CharacterState.IDLE);
                }
                Messenger.Broadcast(JxMacro.E_SHOW_CHARACTER_CENTRE_CITY_BTN, enter);
                break;
            case JxTagLayer.FriendShop:
                if (isGuided && enter && IsHeadingFor(volume))
                {
                    StopMove(CharacterState.IDLE);
                    HandleFriendShop();
                }
                Messenger.Broadcast(JxMacro.E_SHOW_FRIEND_SHOP_CITY_BTN, enter);
                break;
        }
    }

    /// <summary>Counters stand in the street, and a guided walk that only passes one goes on.</summary>
    private bool IsHeadingFor(SceneObject counter) =>
        Vector3.Distance(m_characterAgent!.Destination.WithY(0), counter.Position.WithY(0)) <= CounterReach;

    /// <summary>Whether the rest of a guided walk would cross a barrier itself, and not only pass within its reach.</summary>
    private bool LeadsThrough(SceneObject barrier)
    {
        var solid = barrier.GetAll<BoxCollider>().First(box => !box.IsTrigger);
        var from = Object.Position.WithY(solid.Bounds.Center.Y);
        foreach (var corner in m_characterAgent!.Corners)
        {
            var way = corner.WithY(from.Y) - from;
            if (solid.Raycast(new Ray(from, way), out float distance) && distance <= way.Length())
                return true;
            from += way;
        }
        return false;
    }

    /// <summary>The barrier that a guided walk is about to cross from where the player stood already, and so did not enter its reach.</summary>
    private SceneObject? BarrierAhead()
    {
        foreach (var barrier in _barriersInReach)
            if (barrier != null && barrier.IsActive && LeadsThrough(barrier))
                return barrier;
        return null;
    }

    /// <summary>Routes lead through barriers, so a guided walk ends at one.</summary>
    private void StopAtBarrier(SceneObject barrier)
    {
        SetPosition(
            Object.Position + (Object.Position - barrier.Position).WithY(0).Normalized * BarrierStepBack,
            Object.EulerAngles.Y
        );
        StopMove(CharacterState.IDLE);
    }

    private void TriggerTransmit(string portalName)
    {
        // Nobody leaves a run by mistake, and its end may need the partner's word.
        if (JxDupMgr.instance is { } run)
        {
            StopMove(CharacterState.IDLE);
            Joystick.SharedInstance?.StopMove();
            run.LeaveBtnClick();
            return;
        }
        if (Store.GetAreaPortalInfo(portalName) is not { } portal || Store.GetAreaInfo(portal.m_areaId) is not { } area)
        {
            JxCommon.DebugForEditor($"The portal {portalName} leads nowhere.");
            return;
        }
        m_portalPoint = RbMapDataMgr.GetPortalSubPoint(area.m_id, portal.m_targetPortalName);
        StopForTransmit();
        if (JxSceneDataMgr.OfferEntry(area))
        {
            LeaveTransmit();
            Joystick.SharedInstance?.StopMove();
        }
        else
            JxSceneDataMgr.SendTransmitMessage(
                area.m_id,
                m_portalPoint,
                area.m_id,
                RbMapDataMgr.GetPortalTpWater(area.m_id, portal.m_targetPortalName)
            );
    }

    private void TriggerBlockNpc(SceneObject npcGo)
    {
        var npcId = JxUtils.ParseInt(npcGo.Parent?.Name);
        if (
            JxSceneMgr.Instance?.GetNpcController(npcId) is not JxBlockNpcController guard
            || guard.CheckState(CharacterState.DIALOG)
            || guard.PlayerEnterBlockArea()
        )
            return;
        Log.Info($"{Store.GetNpcInfo(npcId)?.m_name} ({npcId}) challenges the player.");
        JxNoticesWindow.GetInstance()?.CloseNitoceWindow();
        StopMove(CharacterState.BATTLE);
        followTarget = null;
    }

    private void TalkAtCounter(JxSceneNpcInfo? keeper, string textKey, Action<JxNpcControllerBase> finished)
    {
        if (keeper?.GetNpcController().OrNull() is not { } npc)
            return;
        JxLockScreenWindow.Create(CounterLockSeconds);
        LookAtTarget(keeper.GetNpcPosition());
        JxTopDialog.ShowDialog([Localization.Get(textKey)], npc, () => finished(npc), isClose: true);
    }
}
