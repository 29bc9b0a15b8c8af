/*
 * Spawns the local player's figure, keeps it alive from scene to scene and connects it to input,
 * server replies and NPC streaming. Create is the way in: it picks the starting place, fills the
 * shared JxPlayer profile and calls Init, which aims the camera and starts a wait for the first
 * scene to load. Enabling and disabling the figure attach and detach the stick, the message bus
 * and the position uploads. Arrive takes over the current scene's NPC list, and a repeating check
 * then gives a figure to those who are near and takes it from the rest.
 */
namespace Fernreach.Client.World.Actors;

/// <summary>The player's own figure. It outlives scenes, and brings the stick and the tap layer with it.</summary>
public sealed partial class JxMainPlayerController : JxPlayerControllerBase
{
    /// <summary>NPCs nearer than this have a figure.</summary>
    private const float m_npcCreateDistance = 70f;
    private const float NpcStreamingPeriod = 2f;

    private static readonly Vector3 ChampionEntrance = new(-23.8f, 0, 7.3f);

    /// <summary>False from the server's acceptance of a change of scene until the new one has loaded.</summary>
    public static bool m_finishTransmit = true;

    public bool isMove;

    private readonly JxSeekInfo m_seekInfo;
    /// <summary>
    /// Replaced at each Arrive; null while there is no scene manager to ask.
    /// </summary>
    private List<JxSceneNpcInfo>? m_sceneNpcInfoList;
    private SceneObject? _controls;

    /// <summary>The first scene has finished loading.</summary>
    private bool m_finishInit;

    /// <summary>
    /// Built here because a field initializer cannot refer to this.
    /// </summary>
    public JxMainPlayerController() => m_seekInfo = new(this);

    /// <summary>
    /// Set in OnAwake and cleared in OnDestroyObj, so it is null before the first spawn and after
    /// the figure is destroyed.
    /// </summary>
    public static JxMainPlayerController? SharedInstance { get; private set; }

    private static JxSceneDataMgr Store => JxSceneDataMgr.SharedInstance;

    public static JxMainPlayerController? Create(PlayerSceneInfo playerInfo)
    {
        // A figure that already exists is returned as it is, and playerInfo is then ignored.
        if (SharedInstance != null)
            return SharedInstance;
        // A newly created player starts at the scene's born point, and anyone in a champion area
        // at the fixed entrance. Otherwise the server's coordinates count, and only then is its
        // direction used, as a turn about the vertical axis.
        var place =
            playerInfo.isCreate ? Placement.At(RbMapDataMgr.GetBornPoint($"{JxSceneDataMgr.currentSceneId}"))
            : Store.IsCurAreaType(AreaType.SceneType_Champion) ? Placement.At(ChampionEntrance)
            : Placement.At(new(playerInfo.x, playerInfo.y, playerInfo.z), Vector3.Up * playerInfo.dir);
        if (
            JxCharacterControllerMgr
                .Spawn(JxCharacterControllerMgr.PlayerTemplate, place)
                ?.Add<JxMainPlayerController>()
            is not { } player
        )
            return null;

        var profile = JxPlayer.sharedInstance;
        profile.m_avatarName = playerInfo.modelName;
        profile.SetPortrait(playerInfo.modelName);
        profile.SetFollowPetId(playerInfo.followingPetId);
        profile.SetMountPetId(playerInfo.mountingPetId);
        player.Init(playerInfo);
        Log.Info($"{playerInfo.name} enters the world at {place.Position}.");
        return player;
    }

    public override void Init(PlayerSceneInfo? info)
    {
        base.Init(info);
        CameraMgr.SharedInstance.SetLookTarget(Object);
        Object.KeepAcrossScenes();
        (m_finishTransmit, m_IsTpWater) = (true, IsSurfing);
        // Until this routine ends m_finishInit stays false, and HandleTrigger ignores enemies that
        // the player touches.
        StartRoutine(DelayFinishInit);
    }

    public override void ChangeFollowPet(int petId)
    {
        base.ChangeFollowPet(petId);
        // Done after the base call, because the change may have brought a new creature object,
        // which must outlive the scene as its player does.
        m_petController.OrNull()?.Object.KeepAcrossScenes();
    }

    protected override void OnAwake()
    {
        // Set before the base call, so that whatever runs from there can already find the player.
        SharedInstance = this;
        base.OnAwake();
        m_forwardPoint = Object.Child("WalkPoint");
        _controls = ResourceMgr.CreateUiPrefab("World/Controls");
    }

    protected override void OnStart() => Arrive(firstPassDelay: 0);

    protected override void OnChatacterEnable()
    {
        // The three static events would hold on to this figure, so OnCharacterDisable must undo
        // each of them, and the repeating upload too. A new subscription here needs its
        // counterpart there, unless it goes through WhileEnabled.
        Joystick.On_JoystickHolding += Joystick_On_JoystickHolding;
        Joystick.On_JoystickMoveEnd += Joystick_On_JoystickMoveEnd;
        HttpMgr.ServerReturned += UpLoadPosInfo;
        this.WhileEnabled.Add<Vector3, bool>(JxMacro.CST_PLAYER_ON_TOUCH_SCREEN, MouseOrTouchClickHandler)
            .Add<float>(JxMacro.CST_BACK_DIR, OnHandleBack)
            .Add<int>(JxMacro.CST_UIWINDOW_CREATE_STOP, UiWindowCreate)
            .Add(JxMacro.CST_SWITCH_SCENE, OnHandleSwitchScene)
            .Add(JxMacro.CST_SWITCH_SCENE_FINISH, OnHandleSwitchSceneFinish)
            .Add(JxMacro.CST_BATTLE_CLOSE_SCENE, LeaveBattle)
            .AddReplies(ResumeIfRefused);
        CallRepeating(UpLoadPosTimer, 0, UploadPeriod);
    }

    protected override void OnCharacterDisable()
    {
        Joystick.On_JoystickHolding -= Joystick_On_JoystickHolding;
        Joystick.On_JoystickMoveEnd -= Joystick_On_JoystickMoveEnd;
        HttpMgr.ServerReturned -= UpLoadPosInfo;
        CancelCall(UpLoadPosTimer);
    }

    protected override void OnDestroyObj()
    {
        base.OnDestroyObj();
        SharedInstance = null;
        JxUtils.DestroyGo(_controls);
        // Existing may be null by the time the figure goes, for instance when the camera went
        // first.
        CameraMgr.Existing?.Object.Destroy();
    }

    private static void Touch(SceneObject target) => Messenger.Broadcast<SceneObject?>(JxMacro.ON_CLICK_TARGET, target);

    private IEnumerator DelayFinishInit()
    {
        yield return Wait.While(() => AsyncLoadingScene.mStaIsLoadingNow);
        m_finishInit = true;
        SurfingMgr.SuitGround(this);
    }

    /// <summary>Tells the maps of the player, and starts streaming this scene's NPCs.</summary>
    private void Arrive(float firstPassDelay)
    {
        // A check that is still pending is not started twice: it reads the new list on its next
        // pass, and firstPassDelay then has no effect.
        Messenger.Broadcast(JxMacro.CST_ROLE_CREATE, Object, JxSceneDataMgr.TargetType.Player);
        m_sceneNpcInfoList = JxSceneMgr.Instance?.GetAllNpcSceneInfo();
        if (!IsCallPending(CheckNpcCreateDistance))
            CallRepeating(CheckNpcCreateDistance, firstPassDelay, NpcStreamingPeriod);
    }

    private void CheckNpcCreateDistance()
    {
        if (m_sceneNpcInfoList is null or [])
        {
            // With nobody to stream the check ends itself, and the next Arrive finds no pending
            // call and starts it again.
            CancelCall(CheckNpcCreateDistance);
            return;
        }
        foreach (var npc in m_sceneNpcInfoList)
        {
            // An NPC 69 away gets its figure and one exactly 70 away loses it. The call is
            // repeated on each pass while the player stays near, so CreateNpcEntity has to bear
            // that.
            if (CheckTargetDistance(npc.GetNpcPosition()) < m_npcCreateDistance)
            {
                npc.CreateNpcEntity();
                continue;
            }
            // Asked before the figure is cleared, since the target may be that very figure. The
            // walk is then aimed at the NPC's position, so that it does not lose its goal.
            var isSought = followTarget is { } target && npc.CheckSelf(target);
            npc.ClearNpcEntity();
            if (isSought)
                followTarget = npc.GetNpcPosition();
        }
    }
}
