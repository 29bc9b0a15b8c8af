/*
 * Puts the player on a mount or a surfing creature, both of which use the one slot m_mountApp.
 * Ride fills the slot and UnRide empties it; both end in SeatRider, which moves the player's model
 * and restarts the clips. Ride refuses while the slot is taken, so callers that swap creatures
 * call UnRide first. During surfing, ChangeRide only notes the wanted mount, and F_LeverSurfing
 * brings it back on landing.
 */
namespace Fernreach.Client.World.Actors;

// Mounts. On water the surfing creature takes the mount's place, and the mount and the follower come back on landing.
public partial class JxPlayerControllerBase
{
    private const string SeatBone = "Mounts_point";
    private const float WispelScale = 1.6f;
    private const float RidingStopDistance = 2.5f;
    private const float SpraySeconds = 0.8f;

    private static readonly Vector3 SeatAngles = new(90, 90, 0);

    protected JxEntityAppearence? m_mountApp;
    protected int m_surfPetId;

    private MountRideType m_rideType;
    /// <summary>
    /// The mount last asked for, which may differ from the creature ridden: surfing leaves this
    /// value alone so that landing can restore it.
    /// </summary>
    private int m_mountPetId;
    private SceneObject? m_SurfingSpray,
        m_SurfingWalk,
        m_SurfingIdle;

    public ClipPlayer? RideAnimation => m_mountApp?.PlayerAnimation;
    public bool GetIsRide => m_isRide;

    [Unused]
    public int GetSurfingId => m_surfPetId;

    protected bool m_isRide => m_mountApp != null;
    public bool IsSurfing => m_surfPetId != 0;

    /// <param name="petId">The mount's species; 0 to go on foot.</param>
    public virtual void ChangeRide(int petId)
    {
        (var last, m_mountPetId) = (m_mountPetId, petId);
        // The new id is already noted, so a surfing player gets that mount on landing. Asking for
        // the same mount twice does nothing, but 0 always goes on to UnRide, which returns by
        // itself if there is no mount.
        if (IsSurfing || petId == last && petId != 0)
            return;
        UnRide();
        Ride(petId, false);
    }

    public void Ride(int petId, bool isUI)
    {
        // The model is created by the last condition, so none is made and left over when an
        // earlier check fails.
        if (
            petId == 0
            || m_app == null
            || m_isRide
            || JxCharacterDataMgr.SharedInstance.GetLocalCharacter(petId) is not { } species
            || JxEntityAppearence.CreateAppearence(species.m_modelName, species.m_isFlash, false, isUI) is not { } mount
        )
            return;
        (m_mountApp, m_rideType, mount.AppearenceOwner) = (mount, RideTypeOf(species.m_modelName), Object);
        new Placement(Vector3.Zero, ModelTurn, new(m_rideType == MountRideType.Wispel ? WispelScale : 1)).Apply(
            mount.Object,
            Object
        );

        // A row in the table sets both title height and pace: a default speed of 4 with m_moveArgs
        // 1.5 gives 6. Without a row the pace stays, and the title rises by the seat's height
        // above the player: base 2, seat at 1.5 and player at 0.5 give 3.
        if (JxPersonalityDataMgr.SharedInstance.MountLocalInfos.Find(row => row.m_petId == petId) is { } steed)
        {
            RaiseTitle(steed.m_mountNameHigh);
            ChangePace(m_defaultSpeed * steed.m_moveArgs);
        }
        else if (mount.GetBindingPoint(SeatBone) is { } seat)
            RaiseTitle(m_titleBasePos.Y + seat.Position.Y - Object.Position.Y);
        SeatRider();
    }

    public void UnRide()
    {
        if (m_app == null || m_mountApp is not { } mount)
            return;
        // The slot is emptied first because ChangePace and SeatRider read it to tell riding from
        // walking. SeatRider then takes the player's model off the mount before the mount is
        // cleared.
        m_mountApp = null;
        ChangePace(m_defaultSpeed);
        RaiseTitle(m_titleBasePos.Y);
        SeatRider();
        mount.ClearAll();
    }

    public void PlayMountAnimation(string animName, bool isLoop)
    {
        if (RideAnimation is { } clips)
            JxGameEntityUtils.PlayAnimation(clips, animName, CrossFade, isLoop, 1f);
    }

    /// <summary>A rider rests in the saddle.</summary>
    public override void PlayRest()
    {
        if (m_isRide)
            PlayRiding(isMoving: false);
        else
            base.PlayRest();
    }

    /// <param name="surfingId">The species that carries the player; 0 on landing.</param>
    public void UpdateSceneSurfing(int playerId, int surfingId)
    {
        // The message reaches every player's figure; one with another id, or with no record yet,
        // ignores it.
        if (m_playerInfo?.id != playerId)
            return;
        m_surfPetId = surfingId;
        OnSurfingChanged();
    }

    public void F_EnterSurfing()
    {
        DismissFollower();
        UnRide();
        Ride(m_surfPetId, false);
    }

    public void F_LeverSurfing()
    {
        // Zeroed before the rest because ChangeFollowPet creates no follower while IsSurfing
        // holds, and PlayRiding would show the wake again.
        m_surfPetId = 0;
        ShowWake(false, false);
        UnRide();
        DismissFollower();
        ChangeFollowPet(m_followingPetId);
        Ride(m_mountPetId, false);
        m_petController?.Object.Position = Object.Position;
    }

    protected virtual void OnSurfingChanged()
    {
        if (IsSurfing)
            F_EnterSurfing();
        else
            F_LeverSurfing();
    }

    /// <summary>Mounts the surfing creature with a splash.</summary>
    protected IEnumerator Splash()
    {
        F_EnterSurfing();
        m_SurfingSpray?.SetActive(true);
        // Mounting has just started the riding clips, which show a wake while surfing; it stays
        // hidden until the splash is over.
        ShowWake(false, false);
        yield return Wait.Seconds(SpraySeconds);
        m_SurfingSpray?.SetActive(false);
        // Read only after the wait, since the player may have set off, halted or landed meanwhile.
        // After landing, both wakes stay hidden.
        var isMoving = currentState is CharacterState.JOYSTICKRUN or CharacterState.PATHFINDING;
        ShowWake(IsSurfing && isMoving, IsSurfing && !isMoving);
    }

    protected override void SetMoveStopDistance()
    {
        base.SetMoveStopDistance();
        if (m_followTarget != null && m_isRide)
            m_moveStopDistance = RidingStopDistance;
    }

    private static MountRideType RideTypeOf(string modelName) =>
        modelName switch
        {
            "rb_monster_dormo" => MountRideType.Dormo,
            "rb_monster_marevast" or "rb_monster_floewal" or "rb_monster_tempestrake" => MountRideType.Marevast,
            "rb_monster_wispel" => MountRideType.Wispel,
            _ => MountRideType.None,
        };

    /// <summary>Puts the player's model on the mount or on the ground, and starts the clips that suit.</summary>
    private void SeatRider()
    {
        // Needs m_app, which CreateAvatar sets and both Ride and UnRide check. On a Wispel of
        // scale 1.6 the rider is scaled by 1 / 1.6 = 0.625, which cancels the enlargement.
        var rider = m_app!.Object;
        if (m_mountApp == null)
            JxEntityAppearence.SetChildParent(rider, Object, Vector3.Zero, Vector3.One, ModelTurn, null);
        else // The rider keeps his size on an enlarged mount.
            m_mountApp.AddChildAtPoint(
                rider,
                Vector3.Zero,
                Vector3.One / m_mountApp.Object.LocalScale,
                SeatAngles,
                SeatBone
            );
        rider.Get<BlobShadow>()?.Enabled = !m_isRide;
        ChangeLayer(m_playerType);

        // The clips must suit the new seat even where the state does not change. SwitchState
        // ignores a team member, so the idle handler is called directly for one.
        if (CheckState(CharacterState.PATHFINDING) || _isKeepingUp)
            HandleEnterRun();
        else if (IsTeamMember())
            HandleEnterIdle();
        else
            SwitchState(CharacterState.IDLE);
    }

    private void PlayRiding(bool isMoving)
    {
        if (IsSurfing)
            ShowWake(isMoving, !isMoving);
        PlayMountAnimation(isMoving ? "mounts_move" : "mounts_idle", true);
        // Mount and rider play separate clips. A rider on a mount of no special type holds the
        // same pose at rest and on the move.
        var (resting, moving) = m_rideType switch
        {
            MountRideType.Dormo => ("dormo_mounts_idle", "dormo_mounts_move"),
            MountRideType.Marevast => ("marevast_mounts_idle", "marevast_mounts_move"),
            MountRideType.Wispel => ("wispel_mounts_idle", "wispel_mounts_move"),
            _ => ("mounts_idle", "mounts_idle"),
        };
        PlayAnimation(isMoving ? moving : resting, true);
    }

    private void ShowWake(bool moving, bool resting)
    {
        m_SurfingWalk?.SetActive(moving);
        m_SurfingIdle?.SetActive(resting);
    }

    private void CreateSurfingEffects()
    {
        (m_SurfingSpray, m_SurfingWalk, m_SurfingIdle) = (
            Hidden("Effects/Maps/1100045"),
            Hidden("Effects/Maps/1100046"),
            Hidden("Effects/Maps/1100047")
        );
        m_SurfingWalk?.LocalEulerAngles = ModelTurn;

        SceneObject? Hidden(string path)
        {
            var effect = MapObjects.Create(path, Object);
            effect?.SetActive(false);
            return effect;
        }
    }
}
