/*
 * Keeps m_avatar on the model in use and swaps it when the unit changes shape or hides behind its
 * doll. UseModel makes the change: it switches the old model off and the new one on, then has
 * InitCom find the clip player, boot and renderers that the animation, face and hiding calls work
 * on. CreateNewAvatar fills one of the three slots before it switches, while ShowModel turns to a
 * slot that is already filled.
 */
namespace Fernreach.Client.Battle.Units;

// A unit owns up to three models: its own, the one it has turned into, and a substitute doll. One is in use.
public partial class JxCharacterEntity
{
    public const string DollModel = "rb_pet";

    private const string IdleClip = "idle";
    private const string HurtClip = "hurt";
    private const string FaintClip = "dead";
    private const string ShowOffClip = "speact";

    /// <summary>The model that stands behind the doll.</summary>
    private SceneObject BodyModel =>
        m_TransformAvater != null && IsTransformStatus() ? m_TransformAvater : m_RealAvatar;

    /// <summary>Finds the parts of the model in use.</summary>
    /// <param name="reload">The model has changed since they were last found.</param>
    public void InitCom(bool reload)
    {
        // Without reload, the search runs only while no renderers are known. After a change of
        // model it must run again, or clips and faces would go to the hidden one.
        if (reload || m_SMRendererArr.Length == 0)
        {
            m_animation = m_avatar.GetInChildren<ClipPlayer>(includeInactive: true);
            m_boot = m_avatar.FindDeep("Boot") ?? m_avatar.FindDeep("boot");
            m_SMRendererArr = [.. m_avatar.GetAllInChildren<ModelRenderer>(includeInactive: true)];
            Array.ForEach(m_SMRendererArr, renderer => renderer.Detail = MeshDetail.Fine);
        }
        // Looked up through the unit's object and not the model, so it outlasts a change of model
        // and is kept once found.
        m_shadow ??= Object.Find("CharacterShadow");
    }

    public void Hide(bool hide)
    {
        SceneObject?[] parts = [m_effectRoot, m_buffEffectRoot, m_boot, m_shadow, .. m_defaultEffectList];
        foreach (var part in parts)
            JxUtils.ActiveGameObject(part, !hide);
        // Only the drawing stops here. The model itself stays active, and Wince ends early when it
        // finds no renderer enabled.
        foreach (var renderer in m_SMRendererArr)
            renderer.Enabled = !hide;
        m_avatar.OrNull()?.Get<BlobShadow>()?.Enabled = !hide;
    }

    public void SetEmoji(EmojiType type) => JxCharacterDataMgr.SetEmoji(m_SMRendererArr, type);

    public void ResetEmoji() => SetEmoji(HasMajorStatus ? EmojiType.E_SAD : EmojiType.E_NORMAL);

    public bool AnimationIsPlaying(string name) => JxGameEntityUtils.AnimationIsPlaying(m_animation, name);

    public void PlayAnimation(string name, float crossFadeTime, bool loop) =>
        JxGameEntityUtils.PlayAnimation(m_animation, name, crossFadeTime, loop, 1);

    /// <summary>Puts a new model in use. The one before it is hidden, and kept.</summary>
    public bool CreateNewAvatar(string newName, int isFlash, bool isMega)
    {
        // Nothing has been changed at this point, so after a failure the old model simply stays in
        // use.
        if (JxAvatarMgr.SharedInstance.CreateAvatarWithEffects(newName, isFlash, false) is not { } model)
            return false;
        model.AttachTo(Object);
        model.LocalEulerAngles = Yaw(
            Battle.IsMultyPvp() ? m_defaultAvatarRotationY
            : IsPlayers ? -90
            : 90
        );
        StagePresence.Add(model, IsPlayers);
        // The name decides first, so a doll goes to its own slot whatever isMega says. A mega form
        // becomes the unit's own model, the one that RecoverAvatar returns to.
        if (newName == DollModel)
            m_SubstituteAvatar = model;
        else if (isMega)
            m_RealAvatar = model;
        else
        {
            JxUtils.DestroyGo(m_TransformAvater);
            m_TransformAvater = model;
        }
        // Has to come before the clip is played, because PlayAnimation uses the player that
        // InitCom finds in the new model.
        UseModel(model);
        PlayAnimation(IdleClip, 0, loop: true);
        return true;
    }

    public bool CreateNewAvatarForIllusion(string newName, int isFlash)
    {
        m_isNewAvatarByIllusion = true;
        return CreateNewAvatar(newName, isFlash, isMega: false);
    }

    public void RecoverAvatarForIllusion()
    {
        // RecoverAvatar clears the flag, so a second call does nothing.
        if (m_isNewAvatarByIllusion)
            RecoverAvatar();
    }

    /// <summary>Returns to the unit's own model and destroys the other two.</summary>
    public void RecoverAvatar()
    {
        m_isNewAvatarByIllusion = false;
        // Switched before the others are dropped, because UseModel still has to deactivate the old
        // model through m_avatar.
        ShowModel(m_RealAvatar);
        DropEffect(ref m_SubstituteAvatar);
        DropEffect(ref m_TransformAvater);
    }

    public void ShowSubstituteAvatar()
    {
        if (m_SubstituteAvatar != null && m_avatar != m_SubstituteAvatar)
            ShowModel(m_SubstituteAvatar);
    }

    /// <summary>Brings the creature out from behind its doll, to act.</summary>
    public void HideSubstituteAvatar()
    {
        if (m_avatar == m_SubstituteAvatar)
            ShowModel(BodyModel);
    }

    public void RecoverSubstituteAvatar()
    {
        // A unit that is still transformed gets its transformed model back here, not its own.
        ShowModel(BodyModel);
        DropEffect(ref m_SubstituteAvatar);
    }

    public void HideSubstituteAvatarForMegaEvo(bool yes)
    {
        if (!IsHaveSubstitute())
            return;
        if (yes)
            HideSubstituteAvatar();
        else
            ShowSubstituteAvatar();
    }

    private static Vector3 Yaw(float degrees) => new(0, degrees, 0);

    private void UseModel(SceneObject model)
    {
        // The comparison leaves a model on if it is shown again while already in use.
        m_avatar.SetActive(m_avatar == model);
        model.SetActive(true);
        m_avatar = model;
        InitCom(reload: true);
        CreateDefaultEffects(model.Name);
    }

    private void ShowModel(SceneObject model)
    {
        UseModel(model);
        Hide(false);
        // A fainted unit plays its faint clip once and stays down instead of idling in a loop.
        PlayAnimation(IsInDeadState ? FaintClip : IdleClip, 0.2f, loop: !IsInDeadState);
    }
}
