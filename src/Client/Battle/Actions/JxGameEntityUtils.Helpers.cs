/*
 * Small helpers around battle units: they report a round's action to the server, list power
 * values, and move, animate and mirror scene objects. They keep no state between calls. The
 * movement, animation and mirroring helpers accept a missing object and then do nothing, so
 * callers need no check of their own. Movement over time is handed to JxMoveTowards, while the
 * flips change the object at once.
 */
namespace Fernreach.Client.Battle.Actions;

public static partial class JxGameEntityUtils
{
    /// <summary>Sends a side's action of the round to the fight server.</summary>
    public static void RealPvpActionReq(
        JxBattlePlayerEntity actionEntity,
        List<PVPRoundState>? selfRoundStateList,
        List<PVPRoundState>? oppoentRoundStateList
    )
    {
        var request = new PVPActionCS
        {
            type = (int)actionEntity.m_battleActionType,
            skillId = actionEntity.m_currUseSkillId,
            isMega = JxBattleDataMgr.SharedInstance.m_isMegaEvoThisTurn,
        };
        // Only a switch fills in the incoming card and its place; for other actions both fields
        // keep their defaults.
        if (actionEntity.m_changeCharacterEntity is { } incoming)
            (request.cardId, request.targetBattleIndex) = (incoming.m_cardInfo.id, incoming.m_standPos);
        // A side without states may be passed as null, which adds nothing to the request.
        request.selfState.AddRange(selfRoundStateList ?? []);
        request.targetState.AddRange(oppoentRoundStateList ?? []);
        TcpLcMgr.SendCmdWaitingRequest(ProtocolId.E_REAL_PVP_ACTION_REQ_10013, request);
    }

    public static List<CardFightingCapacity> GetCharacterPowerList(IEnumerable<Card> cardInfoList) =>
        [
            .. cardInfoList.Select(card => new CardFightingCapacity
            {
                cardId = card.id,
                fightingCapacity = JxCharacterDataMgr.SharedInstance.GetPetPowerNum(card, false),
            }),
        ];

    /// <summary>
    /// Whatever falls in none of the bands gets 25. A distance of 5 gives 14, 8 gives 20, 12 gives
    /// 25 and 16 gives 30.
    /// </summary>
    [Unused]
    public static float GetBulletSpeed(Vector3 source, Vector3 destination) =>
        Vector3.Distance(source, destination) switch
        {
            > 4 and < 6 => 14,
            > 6 and < 10 => 20,
            > 15 => 30,
            _ => 25,
        };

    /// <summary>Moves an object straight to a local position; one that is there already calls back at once.</summary>
    public static void MoveToPosition(
        SceneObject? go,
        float speed,
        Vector3 target,
        JxMoveTowards.Finished? onFinished,
        bool isUI = false,
        float alpha = 0
    )
    {
        // Without an object the callback is not invoked either, so a caller must not wait for it
        // in that case.
        if (go == null)
            return;
        // Here the callback runs before this method returns, so whatever it uses must be ready
        // before the call.
        if (go.LocalPosition == target)
            onFinished?.Invoke(go);
        else
            JxMoveTowards.Create(go, speed, alpha, target, onFinished, isUI);
    }

    /// <summary>
    /// The target's local position is read once, at the call, so a target that moves later is not
    /// followed.
    /// </summary>
    [Unused]
    public static void MoveToPosition(
        SceneObject? go,
        float speed,
        SceneObject target,
        JxMoveTowards.Finished? onFinished
    ) => MoveToPosition(go, speed, target.LocalPosition, onFinished);

    /// <summary>A clip that the model lacks plays nothing.</summary>
    public static void PlayAnimation(
        ClipPlayer? animation,
        string name,
        float crossFadeTime,
        bool loop,
        float speed = 1
    )
    {
        if (animation == null || animation[name] is not { } clip)
            return;
        // Speed is set on the clip, but looping on the player as a whole.
        clip.Speed = speed;
        animation.CrossFade(name, crossFadeTime);
        animation.Loop = loop;
    }

    public static bool AnimationIsPlaying(ClipPlayer? animation, string name) =>
        animation != null && animation.IsPlaying(name);

    [Unused]
    public static void StopAnimation(ClipPlayer? animation) => animation.OrNull()?.Stop();

    [Unused]
    public static void PauseAnimation(ClipPlayer? animation) => animation.OrNull()?.Speed = 0;

    /// <summary>
    /// The speed becomes 1, whatever it was before PauseAnimation.
    /// </summary>
    [Unused]
    public static void ResumeAnimation(ClipPlayer? animation) => animation.OrNull()?.Speed = 1;

    /// <summary>Mirrors an object from left to right.</summary>
    public static void Flip(SceneObject? transform)
    {
        if (transform == null)
            return;
        // Turn and X scale both change sign, so a second call undoes the first: an angle of 30
        // with a scale of 2 becomes -30 and -2.
        transform.EulerAngles = transform.EulerAngles.WithY(-transform.EulerAngles.Y);
        MirrorScale(transform);
    }

    /// <summary>
    /// Mirrors scales only; unlike Flip, it leaves rotations alone.
    /// </summary>
    [Unused]
    public static void FlipChildren(SceneObject? parent) => parent.OrNull()?.Subtree().ForEach(MirrorScale);

    /// <summary>Turns an effect around, to face the other side of the arena.</summary>
    public static void FlipWeaponTrail(SceneObject? transform)
    {
        if (transform == null)
            return;
        var angles = transform.EulerAngles;
        // Angles of (10, 30, 0) become (350, 150, 0).
        transform.EulerAngles = new Vector3(360 - angles.X, 180 - angles.Y, angles.Z);
    }

    private static void MirrorScale(SceneObject transform) =>
        transform.LocalScale = transform.LocalScale.WithX(-transform.LocalScale.X);
}
