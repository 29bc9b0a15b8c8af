namespace Fernreach.Client.World.Actors;

/// <summary>Anybody who moves about in the world: a model, a name plate, a navigation agent and a state machine.</summary>
public partial class JxCharacterControllerBase : BaseGameEntity
{
    public const string IdleClip = JxAvatarMgr.Idle,
        RunClip = "run",
        PickUpClip = "pickup";

    protected const float CrossFade = 0.3f;

    /// <summary>The scale mode of <see cref="CreateAvatar"/> that enlarges the model.</summary>
    protected const int LargeModel = 2;

    /// <summary>Models face -z, and actors +z.</summary>
    protected static readonly Vector3 ModelTurn = new(0, 180, 0);

    private const float PlateClearance = 0.4f;
    private const float LargestScale = 5f,
        FallbackLargeScale = 1.8f;

    public bool isPickItem;

    protected ClipPlayer? m_characterAnimation;
    protected string m_currentPlayAnimation = "";
    protected JxShowNameController? m_titleController;
    protected SceneObject m_topShowPoint = null!;
    protected SceneObject? m_avatarGo;
    protected Vector3 m_titleBasePos;
    protected int m_minSpeactTime = 5;
    protected int m_maxSpeactTime = 10;

    private Routine? _speact;

    // Made once, and called later in place of a routine, because in a crowd somebody stops or sets off in every frame.
    [field: NotCopied]
    private Action ShowOff => field ??= PlaySpeact;

    public JxShowNameController? GetNameController => m_titleController.OrNull();

    /// <summary>Does nothing from the start of a pick-up until <see cref="SetCurrentAniName"/>.</summary>
    public void PlayAnimation(string animName, bool isLoop)
    {
        if (m_characterAnimation == null || m_currentPlayAnimation == PickUpClip)
            return;
        m_currentPlayAnimation = animName;
        JxGameEntityUtils.PlayAnimation(m_characterAnimation, animName, CrossFade, isLoop, 1f);
    }

    /// <returns>The clip's length in seconds; 0 when the model lacks it.</returns>
    public float PlayAnimation(bool isLoop, string animName)
    {
        PlayAnimation(animName, isLoop);
        if (m_characterAnimation != null)
            return m_characterAnimation[animName]?.Length ?? 0;
        Log.Error($"{Object.Name} has no animations, so it cannot play {animName}.");
        return 0;
    }

    /// <summary>Forgets the current clip, which lifts the lock of a pick-up.</summary>
    public void SetCurrentAniName() => m_currentPlayAnimation = "";

    public virtual void PlayRest() => PlayAnimation(IdleClip, true);

    public virtual void CreateAvatar(string modelName, SceneObject? parentGo, int scale)
    {
        m_avatarGo = JxAvatarMgr.SharedInstance.CreateAvatar(modelName, 0, false);
        if (m_avatarGo == null)
            return;
        new Placement(Vector3.Zero, ModelTurn, new(scale == LargeModel ? LargeModelScale() : 1)).Apply(
            m_avatarGo,
            parentGo ?? Object
        );
        m_characterAnimation = m_avatarGo.Get<ClipPlayer>();
    }

    public virtual void ChangeName(string targetName) => GetNameController?.ChangeName(targetName);

    public virtual bool ChangeAvatar(string modelName) => true;

    /// <param name="hide">True shows the plate.</param>
    [Unused]
    public void HideTitle(bool hide) => GetNameController?.Object.SetActive(hide);

    /// <summary>Puts the plate's anchor just above the model.</summary>
    public void SetTitleShowPoint()
    {
        if (Object.GetAllInChildren<ModelRenderer>().LastOrDefault(IsBody) is { } body)
            RaiseTitle(body.LocalBounds.Max.Y * body.Object.WorldScale.Y + PlateClearance);
        m_titleBasePos = m_topShowPoint.LocalPosition;

        static bool IsBody(ModelRenderer part) =>
            part.Object.Name is var name
            && !name.Contains("_Eye")
            && !name.Contains("_Mouth")
            && (name.Contains("_body") || name.Contains("Monster"));
    }

    public void ChangeLayer(PlayerType type)
    {
        (int Layer, string Tag)? kind = type switch
        {
            PlayerType.MianPlayer => (JxTagLayer.Layer_Player, JxTagLayer.PlayerTag),
            PlayerType.OtherPlayer => (JxTagLayer.Layer_OtherPlayer, JxTagLayer.OtherPlayerTag),
            PlayerType.Statue => (JxTagLayer.Layer_Statue, JxTagLayer.OtherPlayerTag),
            PlayerType.NormalNpc or PlayerType.BlockNpc => (JxTagLayer.Layer_Npc, JxTagLayer.NpcTag),
            PlayerType.EnemyNpc => (JxTagLayer.Layer_Enemy, JxTagLayer.EmenyTag),
            PlayerType.Pet or PlayerType.MainPet => (JxTagLayer.Layer_Pet, JxTagLayer.PetTag),
            _ => null,
        };
        if (kind is var (layer, tag))
            JxCommon.ChangedAllChildrenLayer(Object, layer, tag);
    }

    /// <summary>Puts the plate's anchor at a height, and the plate on it.</summary>
    protected void RaiseTitle(float height)
    {
        m_topShowPoint.LocalPosition = Vector3.Up * height;
        GetNameController?.Object.LocalPosition = Vector3.Zero;
    }

    /// <summary>Idles, and shows off every few seconds.</summary>
    protected void StartSpeact()
    {
        StopSpeact();
        if (m_avatarGo == null)
            return;
        PlayAnimation(IdleClip, true);
        CallLater(ShowOff, Rng.Range(m_minSpeactTime, m_maxSpeactTime));
    }

    protected void StopSpeact()
    {
        CancelCall(ShowOff);
        StopRoutine(_speact);
    }

    private void PlaySpeact()
    {
        PlayAnimation(JxAvatarMgr.Speact, false);
        _speact = StartRoutine(AwaitSpeact());
    }

    private IEnumerator AwaitSpeact()
    {
        yield return Wait.While(() => m_characterAnimation.OrNull()?.IsPlaying(JxAvatarMgr.Speact) == true);
        StartSpeact();
    }

    protected sealed override void OnCreate()
    {
        SetId();
        m_stateMachine = new(this);
        m_stateMachine.SetCurrState(States[CharacterState.IDLE]);
        m_characterAgent = Object.Get<NavAgent>();
        if (JxUserDataMgr.SharedInstance.GetCharacterMoveSpeedInfo() is { m_normalSpeed: > 0 } speeds)
            m_moveSpeed = m_defaultSpeed = speeds.m_normalSpeed;
        OnAwake();
    }

    protected virtual void OnAwake() => m_topShowPoint = new SceneObject("ShowPoint", Object);

    /// <summary>Runs the current state. An override calls this first.</summary>
    protected override void OnUpdate() => m_stateMachine.SMUpdate();

    protected sealed override void OnEnable() => OnChatacterEnable();

    protected sealed override void OnDisable() => OnCharacterDisable();

    protected sealed override void OnDestroy() => OnDestroyObj();

    protected sealed override void OnTriggerEnter(Collider other) => OnTriEnter(other);

    protected sealed override void OnTriggerExit(Collider other) => OnTriExit(other);

    protected virtual void OnChatacterEnable() { }

    protected virtual void OnCharacterDisable() { }

    protected virtual void OnDestroyObj() { }

    protected virtual void OnTriEnter(Collider other) { }

    protected virtual void OnTriExit(Collider other) { }

    /// <summary>The text table gives it in tenths.</summary>
    private static float LargeModelScale() =>
        JxUtils.ParseInt(Localization.Get("ACTIVITY_TITLE_868")) / 10f is > 0 and <= LargestScale and var scale
            ? scale
            : FallbackLargeScale;
}
