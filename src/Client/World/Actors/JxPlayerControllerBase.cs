/*
 * Builds a player's figure from a PlayerSceneInfo and keeps its model, name plate and follower up
 * to date. OnAwake finds the follower's marker, creates the surfing effects and subscribes to
 * messages; Init then makes the model, follower and plate, and last the mount or surfing creature,
 * which needs the model. The run and idle handlers choose between riding and walking clips. They
 * serve as state hooks but are also called directly when the clips must change within a state.
 */
namespace Fernreach.Client.World.Actors;

/// <summary>The figure of a player, with name plate, mount and follower.</summary>
public partial class JxPlayerControllerBase : JxCharacterControllerBase
{
    /// <summary>How far behind the player a follower of no size would stand.</summary>
    private const float FollowerGap = 0.6f;

    protected PlayerSceneInfo? m_playerInfo;
    protected JxEntityAppearence? m_app;
    protected CharacterMover? m_characterController;
    protected JxPetController? m_petController;
    protected PlayerType m_playerType;
    protected BusListeners _surfing = null!;

    private string? m_avatarName;
    /// <summary>
    /// The follower last asked for, noted even while surfing, so that F_LeverSurfing can create it
    /// on landing.
    /// </summary>
    private int m_followingPetId;

    /// <summary>Where the follower stands.</summary>
    public SceneObject? PetIdlePos { get; private set; }

    private bool IsOwn => m_playerType == PlayerType.MianPlayer;

    /// <summary>-1 before <see cref="Init"/>.</summary>
    public int GetPlayerId() => m_playerInfo?.id ?? -1;

    public PlayerSceneInfo? GetPlayerInfo() => m_playerInfo;

    public virtual void Init(PlayerSceneInfo? info)
    {
        if (info == null)
            return;
        (m_playerInfo, m_followingPetId) = (info, info.followingPetId);
        m_playerType = info.id == JxPlayer.sharedInstance.GetId() ? PlayerType.MianPlayer : PlayerType.OtherPlayer;
        CreateAvatar(info.modelName, 0, false);
        ChangeFollowPet(info.followingPetId);
        // If the figure is already mounted, the title keeps the height that Ride gave it.
        if (!m_isRide)
            SetTitleShowPoint();
        ShowName(IsOwn, info.badgeId);
        ChangeLayer(m_playerType);

        // Must be set before ChangeRide, which then only notes the mount of a surfing player
        // instead of creating it. F_EnterSurfing also dismisses the follower made above.
        m_surfPetId = info.surfPetId;
        ChangeRide(JxSceneMgr.MountCreatureOf(info.mountingPetId));
        if (IsSurfing)
            F_EnterSurfing();
        if (IsOwn)
            SurfingMgr.GetInstance().SetSurfingType(IsSurfing);
        StartRoutine(InitNavmesh);
    }

    /// <returns>False when the model cannot be made, which leaves the last one in place.</returns>
    public bool CreateAvatar(string modelName, int isFlash, bool isUI)
    {
        // A model of the same name is kept, so isFlash and isUI count only when a new one is made.
        if (m_app == null || m_avatarName != modelName)
        {
            if (JxEntityAppearence.CreateAppearence(modelName, isFlash, true, isUI) is not { } model)
                return false;
            // The old model is cleared only once the new one exists, so a failure leaves the
            // figure as it was.
            m_app?.ClearAll();
            (m_app, m_avatarName, m_avatarGo) = (model, modelName, model.Object);
        }
        (m_app.AppearenceOwner, m_characterAnimation) = (Object, m_app.PlayerAnimation);
        // A new model has yet to be placed on the mount or the ground and given a clip that suits
        // the current state.
        SeatRider();
        return true;
    }

    public override bool ChangeAvatar(string modelName) =>
        !string.IsNullOrEmpty(modelName) && CreateAvatar(modelName, 0, false);

    public override void ChangeName(string targetName)
    {
        // The plate is drawn afresh from the record, for example on leaving a party.
        m_playerInfo?.name = targetName;
        base.ChangeName(targetName);
    }

    public virtual void ShowName(bool isSelf, int titleId)
    {
        if (m_playerInfo is not { } info)
            return;
        // The first call creates the plate at the title point; later calls redraw the existing
        // one.
        if (m_titleController == null)
            m_titleController = JxShowNameController.ShowPlayerName(
                info.name ?? "",
                m_topShowPoint,
                titleId,
                isSelf,
                info.type
            );
        else
            ShowName(isSelf, titleId, info.type);
    }

    public virtual void ShowName(bool isSelf, int titleId, int playerType) =>
        GetNameController?.InitPlayerName(m_playerInfo?.name ?? "", titleId, isSelf, playerType);

    public virtual void ChangeTitle(int titleId) => GetNameController?.ShowPlayerTitle(titleId);

    /// <param name="playerId">0 stands for the local player.</param>
    public void UpdateScenePlayerHeadTitle(int playerId, int titleId)
    {
        // The message reaches every figure. For id 0 only the local player's answers, otherwise
        // the one whose record has that id.
        if (playerId == 0 ? IsOwn : playerId == GetPlayerId())
            GetNameController?.ShowPlayerHeadTitle(titleId);
    }

    /// <summary>A surfing player's follower appears only on landing.</summary>
    public virtual void ChangeFollowPet(int petId)
    {
        // While this function is open the request is dropped altogether, so not even the wanted
        // follower is noted.
        if (JxFunctionOpenDataMgr.IsFuncOpen(FuncType.E_CLOSE_FOLLOWER))
            return;
        m_followingPetId = petId;
        if (IsSurfing || m_petController.OrNull()?.GetPetId() == petId)
            return;
        DismissFollower();
        m_petController = JxCharacterControllerMgr.CreatePetEntity(petId, this);
        if (m_petController?.GetLocalInfo() is not { } species || PetIdlePos == null)
            return;
        // Larger species stand further back: a scale of 1.5 gives z = -0.6 - 1.5 = -2.1, while x
        // and y stay. The marker is moved before the follower's position is reset.
        PetIdlePos.LocalPosition = PetIdlePos.LocalPosition.WithZ(-FollowerGap - species.m_cityModelScale);
        m_petController.ResetPosition();
    }

    public void HideFollowPet(bool isHide) => m_petController.OrNull()?.Object.SetActive(!isHide);

    /// <param name="speed">0 for the follower's own.</param>
    public void SetPetMoveSpeed(float speed) => m_petController.OrNull()?.SetDefaultSpeed(speed);

    protected virtual void HandleEnterRun()
    {
        StopSpeact();
        if (m_isRide)
            PlayRiding(isMoving: true);
        else
            PlayAnimation(RunClip, true);
    }

    protected virtual void HandleEnterIdle()
    {
        StopSpeact();
        if (m_isRide)
            PlayRiding(isMoving: false);
        else
            StartSpeact();
    }

    protected override void OnAwake()
    {
        base.OnAwake();
        (m_characterController, PetIdlePos) = (Object.Get<CharacterMover>(), Object.Find("PetPos"));
        CreateSurfingEffects();
        this.WhileAlive.Add<int, int>(JxMacro.Update_ScenePlayer_HeadTitle, UpdateScenePlayerHeadTitle);
        _surfing = this.WhileAlive.Add<int, int>(JxMacro.Update_ScenesurfingPet, UpdateSceneSurfing);
    }

    /// <summary>
    /// The follower is an object of its own, made by JxCharacterControllerMgr, so it is destroyed
    /// explicitly along with the player.
    /// </summary>
    protected override void OnDestroyObj() => DismissFollower();

    protected override void IdleStateEnter() => HandleEnterIdle();

    protected override void IdleStateExit() => StopSpeact();

    private void DismissFollower()
    {
        m_petController.OrNull()?.Object.Destroy();
        // Once this is null, ChangeFollowPet no longer finds a matching id and can create the same
        // species anew.
        m_petController = null;
    }
}
