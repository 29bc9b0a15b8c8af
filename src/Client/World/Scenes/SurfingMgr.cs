namespace Fernreach.Client.World.Scenes;

/// <summary>Watches the ground ahead of the player for water to surf on, or for a shore to land on.</summary>
public sealed class SurfingMgr : Singleton<SurfingMgr>
{
    private const float ProbeAhead = 1.3f;
    private const float ProbeHeight = 10f;
    private const float ProbeLength = 25f;
    private const float ShoreWall = 1f;

    private readonly BusListeners _listeners = new();
    private Vector3 m_CheckPos;
    private JxPlayerControllerBase? m_Entity;
    private bool m_IsSurfingState;
    private bool _awaitsAnswer;

    /// <summary>
    /// Whether the player asked for the creature at a shore, to set out from there. On a journey, or when one is refused,
    /// it comes to where they are.
    /// </summary>
    public bool IsCrossing => _awaitsAnswer;

    /// <summary>Asks the server for the surfing creature, or gives it back.</summary>
    public static void RequestSurfing(bool onWater) =>
        HttpMgr.HttpCmdWaitingRequest(
            ProtocolId.E_ChangeSurfPet_1445,
            onWater ? new ChangeSurfPetCS { petId = WorldIds.SurfingCreature } : null
        );

    public Vector3 GetSurfingPos() => m_CheckPos;

    public void SetSurfingType(bool IsSurfing) => (m_IsSurfingState, _awaitsAnswer) = (IsSurfing, false);

    [Unused]
    public void F_Clear() => _listeners.Clear();

    public void F_CheckSurfing(JxPlayerControllerBase entity)
    {
        // Whoever is led to another map still walks on this one until that is loaded.
        if (_awaitsAnswer || !JxMainPlayerController.m_finishTransmit)
            return;
        if (FindCrossing(entity) is not { } hit)
        {
            if (m_Entity != null)
                Withdraw();
            return;
        }

        // Whoever follows a captain only crosses after them.
        var leadsOn = LeadsOn(entity);
        if (entity.IsTeamMember() && !leadsOn)
            return;
        // The wall along the shore does not hold whoever is led. Left inside it, they could come out on the wrong side.
        var clearance = entity.IsTeamMember() ? entity.Object.Forward * ShoreWall : Vector3.Zero;
        (m_Entity, m_CheckPos) = (entity, hit.Point + clearance);
        Messenger.Broadcast<bool, SceneObject?>(JxMacro.SetInteractive, true, hit.Object);

        // A walk that leads on past the spot takes it by itself. Its agent stays on, or it would lose its path.
        if (leadsOn)
        {
            JxMainPlayerController.SharedInstance?.m_IsAniSurfing = false;
            OnClickSurfing(hit.Object);
        }
    }

    public void OnClickSurfing(SceneObject? waterObj)
    {
        if (m_Entity == null || waterObj?.Tag is not (JxTagLayer.Water or JxTagLayer.GroundTag))
            return;
        var embarks = waterObj.Tag == JxTagLayer.Water;
        if (embarks && JxSceneDataMgr.currentCheckPointId == 0)
            return;

        // Sent for a landing too, or a player who left the game then would come back on the water without a creature.
        JxMainPlayerController.ReportPlace(m_CheckPos, m_Entity.Object.EulerAngles.Y);
        // The answer takes the player across. Until then they stay on this side, as it may be lost.
        m_Entity.Get<NavAgent>()?.Stop();
        _awaitsAnswer = true;
        RequestSurfing(embarks);
        Withdraw();
    }

    /// <summary>
    /// Fetches the creature for a player who stands on the water without one, and takes it from one who sits on it on land: whoever left
    /// the game while the line was down may come back so.
    /// </summary>
    public static void SuitGround(JxPlayerControllerBase entity)
    {
        var isAfloat = Probe(entity.Object.Position, JxTagLayer.Layer_Water) is not null;
        if (isAfloat != entity.IsSurfing)
            RequestSurfing(isAfloat);
    }

    protected override void OnCreate() =>
        _listeners.Add<SceneObject?>(JxMacro.ON_CLICK_TARGET, OnClickSurfing).AddReplies(NoteAnswer);

    /// <summary>
    /// The water or the shore just ahead. A player who stands on the water without a creature may land too, and one who sits on it on
    /// land may take to the water.
    /// </summary>
    private RayHit? FindCrossing(JxPlayerControllerBase entity)
    {
        var (here, ahead) = (entity.Object.Position, entity.Object.Position + entity.Object.Forward * ProbeAhead);
        var isAfloat = Probe(here, JxTagLayer.Layer_Water) is not null;
        if (m_IsSurfingState)
            return Probe(ahead, JxTagLayer.Layer_Ground) ?? (isAfloat ? null : Probe(ahead, JxTagLayer.Layer_Water));
        return Probe(ahead, JxTagLayer.Layer_Water) ?? (isAfloat ? Probe(ahead, JxTagLayer.Layer_Ground) : null);
    }

    private static RayHit? Probe(Vector3 place, int layer) =>
        Physics.Raycast(new Ray(place + Vector3.Up * ProbeHeight, Vector3.Down), out var hit, ProbeLength, 1 << layer)
            ? hit
            : null;

    private static bool LeadsOn(JxPlayerControllerBase entity) =>
        (entity.GetState() == CharacterState.PATHFINDING || entity.IsTeamMember())
        && entity.Get<NavAgent>()?.RemainingDistance > ProbeAhead;

    /// <summary>A crossing that was granted has ended by now. Others on the map are seen to take to the water by the same message.</summary>
    private void NoteAnswer(RspMsgCntx msg)
    {
        if (!_awaitsAnswer || !msg.IsAnswer || msg.msgType != ProtocolId.E_ChangeSurfPet_1445)
            return;
        _awaitsAnswer = false;
        JxMainPlayerController.SharedInstance?.StayAshoreOrAfloat();
    }

    private void Withdraw()
    {
        m_Entity = null;
        Messenger.Broadcast<bool, SceneObject?>(JxMacro.SetInteractive, false, null);
    }
}
