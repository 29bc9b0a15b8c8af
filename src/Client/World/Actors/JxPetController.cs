/*
 * Runs a creature's model, its blinking and its movement, which is either following a player or
 * strolling in a box. A follower alternates between two states: in IDLE a repeating check measures
 * the distance to its place and sets it off, and PATHFINDING steers it there and returns it to
 * IDLE. If it falls too far behind in either state, ResetPosition puts it straight back. A
 * stroller gets its box from F_StartMove, and from then on RandomMove, MoveToCallback and
 * PetDelayMove call one another in a circle. Init has to come first, as it loads the model.
 */
namespace Fernreach.Client.World.Actors;

/// <summary>A creature in the world: it follows a player, stands by a statue, or wanders in the grass.</summary>
public sealed class JxPetController : JxCharacterControllerBase
{
    internal const string MoveClip = "move";
    internal const float CheckPeriod = 0.1f;

    /// <summary>A follower further than this from its place sets off, after a moment's hesitation.</summary>
    internal const float Slack = 0.6f,
        Hesitation = 0.3f;

    /// <summary>
    /// A follower more than 2 from its place runs at 10, and a nearer one goes at its default
    /// speed.
    /// </summary>
    private const float SprintDistance = 2f,
        SprintSpeed = 10f;
    private const float ArrivalDistance = 0.01f,
        ShoreReach = 3f;

    private static readonly (float Least, float Most) StrollSpeed = (1.5f, 3f),
        StrollPause = (1.5f, 3f);

    private SurfaceRenderer[] m_SMRendererArr = [];
    private JxPlayerControllerBase? m_playerController;
    private JxLocalCharacterInfo? m_petLocalInfo;
    /// <summary>
    /// The box of F_StartMove, kept for the strolls that PetDelayMove starts later.
    /// </summary>
    private Bounds m_Bounds;

    // Made once, because a follower stops and starts all the time.
    [field: NotCopied]
    private Action Check => field ??= CheckDistanceForPlayer;

    [field: NotCopied]
    private Action SetOff => field ??= DelayMove;

    [field: NotCopied]
    private Action ShutEyes => field ??= CheckAndDoBlink;

    [field: NotCopied]
    private Action OpenEyes => field ??= EndBlink;

    /// <summary>Where a follower belongs: behind the player, or ashore when that is water.</summary>
    private Vector3? Place =>
        followTarget is { Position: var spot } ? NavGrid.Current?.NearestWalkable(spot, ShoreReach) ?? spot : null;

    /// <summary>
    /// Height is always 0. A box from x 10 to 14 and z -4 to 4 gives a spot anywhere between those
    /// sides.
    /// </summary>
    public static Vector3 GetRandomRounds(Bounds bounds) =>
        new(Rng.Range(bounds.Min.X, bounds.Max.X), 0, Rng.Range(bounds.Min.Z, bounds.Max.Z));

    /// <summary>
    /// 0 as long as no species has been loaded.
    /// </summary>
    public int GetPetId() => m_petLocalInfo?.m_id ?? 0;

    public JxLocalCharacterInfo? GetLocalInfo() => m_petLocalInfo;

    public void Init(int petId, JxPlayerControllerBase? playerController)
    {
        // Without a player, an earlier owner and target stay as they were.
        if (playerController != null)
            (m_playerController, m_followTarget) = (playerController, playerController.PetIdlePos);
        // For the same species only the owner changes, and the model is not built again.
        if (m_petLocalInfo?.m_id == petId)
            return;
        JxUtils.DestroyGo(m_avatarGo);
        m_avatarGo = JxAvatarMgr.SharedInstance.CreateAvatarWithEffects(petId);
        if (m_avatarGo == null)
        {
            // Without a model the creature is hidden. ResetPosition shows a follower again once a
            // later Init succeeds.
            Object.SetActive(false);
            return;
        }
        var creatures = JxCharacterDataMgr.SharedInstance;
        m_petLocalInfo = creatures.GetLocalCharacter(petId);
        new Placement(
            Vector3.Zero,
            ModelTurn,
            new(creatures.F_GetScaleByCardIdAndUI(petId, enScaleUI.scaleMainInterface))
        ).Apply(m_avatarGo, Object);
        // The clip player and the renderers belong to the model, so they are fetched anew whenever
        // it is replaced.
        m_characterAnimation = m_avatarGo.Get<ClipPlayer>();
        m_SMRendererArr = [.. m_avatarGo.GetAllInChildren<ModelRenderer>(true)];
        ResetPosition();
        ChangeLayer(playerController is JxMainPlayerController ? PlayerType.MainPet : PlayerType.Pet);
    }

    public void ShowName()
    {
        if (m_petLocalInfo is not { } species)
            return;
        RaiseTitle(species.m_petNameHigh);
        // The plate is made once; further calls only adjust its height and kind.
        m_titleController ??= JxShowNameController.ShowNpcName(species.m_name, m_topShowPoint, isPass: false);
        m_titleController?.Kind = PlateKind.WildCreature;
    }

    public void SetEmoji(EmojiType type) => JxCharacterDataMgr.SetEmoji(m_SMRendererArr, type);

    /// <param name="speed">0 for the creature's own.</param>
    public void SetDefaultSpeed(float speed) => MoveSpeed = speed == 0 ? m_defaultSpeed : speed;

    /// <summary>Stands the creature somewhere for good.</summary>
    public void SetStatueState(Vector3 position)
    {
        // Pending checks and the agent are stopped before the position is set, or they could move
        // the creature off again.
        StopFollowing();
        ParkAgent();
        Object.Position = position;
    }

    /// <summary>Puts a follower back in its place behind the player.</summary>
    public override bool ResetPosition()
    {
        base.ResetPosition();
        // Without an owner or a place the creature is not moved here, and false tells
        // JumpIfLeftBehind that no jump took place.
        if (m_playerController == null || Place is not { } place)
            return false;
        Object.Position = place;
        Object.SetActive(true);
        SwitchState(CharacterState.IDLE);
        return true;
    }

    public void CheckDistanceForPlayer()
    {
        // The order matters: JumpIfLeftBehind writes m_checkDistance, which the comparison with
        // Slack then reads. At 0.5 the creature stays, at 0.7 it sets off after the hesitation,
        // and beyond m_maxRange it has already jumped.
        if (
            m_playerController == null
            || !CheckState(CharacterState.IDLE)
            || !Object.IsActive
            || JumpIfLeftBehind()
            || m_checkDistance <= Slack
        )
            return;
        // The check would otherwise come round about every 0.1 seconds during the 0.3 of
        // hesitation and schedule the start again each time.
        CancelCall(Check);
        CallLater(SetOff, Hesitation);
    }

    /// <summary>Sets the creature wandering in a box, as one that the player can walk into.</summary>
    public void F_StartMove(Bounds bounds)
    {
        if (m_characterAgent == null)
        {
            Log.Error($"A grass creature has no navigation agent.");
            return;
        }
        m_Bounds = bounds;
        // The trigger box and the GrassPet tag are what the main player's HandleTrigger goes by
        // when it meets the creature.
        var body = Object.GetOrAdd<BoxCollider>();
        (body.Center, body.Size, body.IsTrigger) = (Vector3.Up, Vector3.One, true);
        JxCommon.ChangedAllChildrenLayer(Object, JxTagLayer.Layer_Default, JxTagLayer.GrassPet);
        // It starts on height 0 within 1 of the centre on each axis: for a centre of (12, 5, 8), x
        // lies from 11 to 13 and z from 7 to 9.
        Object.Position = bounds.Center.WithY(0) + new Vector3(Rng.Range(-1f, 1f), 0, Rng.Range(-1f, 1f));
        RandomMove(bounds);
    }

    /// <summary>Strolls to some spot of a box.</summary>
    public void RandomMove(Bounds bounds)
    {
        MoveSpeed = Rng.Range(StrollSpeed.Least, StrollSpeed.Most);
        StartAutoNavigate(GetRandomRounds(bounds), MoveToCallback);
    }

    protected override void SetMoveStopDistance() => m_moveStopDistance = ArrivalDistance;

    protected override void IdleStateEnter()
    {
        // A follower at rest faces the way its place behind the player does.
        if (followTarget is { } place)
            Object.Rotation = place.Rotation;
        StartSpeact();
        CallLater(ShutEyes, JxUIAvatarAnimation.NextBlink);
        // The first check comes without delay, so a follower whose player has walked on meanwhile
        // soon sets off again. For a creature without an owner the check does nothing.
        CallRepeating(Check, 0, CheckPeriod);
    }

    protected override void IdleStateExit()
    {
        StopSpeact();
        // Either half of a blink may be pending, so both are cancelled. The normal face is then
        // restored, because the creature may be leaving with its eyes shut.
        CancelCall(ShutEyes);
        CancelCall(OpenEyes);
        SetEmoji(EmojiType.E_NORMAL);
        StopFollowing();
    }

    protected override void PathFindingStateEnter()
    {
        base.PathFindingStateEnter();
        PlayAnimation(MoveClip, true);
    }

    protected override void PathFindingStateExecute()
    {
        base.PathFindingStateExecute();
        // With no place to follow, the speed chosen by RandomMove stays, and arrival is left to
        // the callback. After a jump the state is IDLE already, so nothing more may be done here.
        if (Place is not { } place || JumpIfLeftBehind())
            return;
        MoveSpeed = m_checkDistance > SprintDistance ? SprintSpeed : m_defaultSpeed;

        // Aiming before asking keeps it from stopping at every step of a player who walks on.
        if (m_characterAgent?.SetDestination(place) == true && m_characterAgent.RemainingDistance >= ArrivalDistance)
            return;
        // Reached on arrival, but also when there is no agent or it refuses the destination. IDLE
        // then measures the distance again and may start another walk.
        ParkAgent();
        SwitchState(CharacterState.IDLE);
    }

    /// <summary>
    /// Stores the fresh distance for the callers as well as testing it. Without a place the
    /// distance is 0, so there is no jump.
    /// </summary>
    private bool JumpIfLeftBehind() =>
        (m_checkDistance = Place is { } place ? CheckTargetDistance(place) : 0) > m_maxRange && ResetPosition();

    private void StopFollowing()
    {
        CancelCall(Check);
        CancelCall(SetOff);
    }

    private void DelayMove()
    {
        // The check was cancelled when the hesitation began and only entering IDLE starts it, so a
        // walk that cannot begin must lead back there.
        if (Place is not { } place || !MoveToTarget(place))
            SwitchState(CharacterState.IDLE);
    }

    private void CheckAndDoBlink()
    {
        SetEmoji(EmojiType.E_EYE_CLOSE);
        CallLater(OpenEyes, JxUIAvatarAnimation.BlinkSeconds);
    }

    private void EndBlink()
    {
        // Each half of the blink schedules the other, and this goes on until IdleStateExit cancels
        // them.
        SetEmoji(EmojiType.E_NORMAL);
        CallLater(ShutEyes, JxUIAvatarAnimation.NextBlink);
    }

    private void PetDelayMove() => RandomMove(m_Bounds);

    private void MoveToCallback()
    {
        SwitchState(CharacterState.IDLE);
        // At most one next stroll may be pending. It follows after a pause of 1.5 to 3 seconds, in
        // the same box.
        CancelCall(PetDelayMove);
        CallLater(PetDelayMove, Rng.Range(StrollPause.Least, StrollPause.Most));
    }
}
