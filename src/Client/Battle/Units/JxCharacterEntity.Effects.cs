/*
 * Creates, places and turns the effects of a unit, and plays its sounds. Init finds the two effect
 * roots, sets the yaw of the first and then fills m_activeSkillEffectList with switched-off
 * effects, which hang under that root, the object or a bone unless their data asks for no parent.
 * Hit effects take another way: HandleBeHitEffect creates one per impact, with the element's
 * general effect as a fallback, and PlaceHitEffect puts it beside the unit and has it destroyed
 * after a time.
 */
namespace Fernreach.Client.Battle.Units;

public partial class JxCharacterEntity
{
    /// <summary>The name of the empty object that stands in for an effect that could not be loaded.</summary>
    private const string PlaceholderEffect = "空的特效";

    /// <summary>Effects are drawn along x; models face along z.</summary>
    private const float EffectYaw = 90;

    /// <summary>How the name of each element's general hit effect ends, in element order.</summary>
    private static readonly string[] ElementEffects =
    [
        "General",
        "Grapple",
        "Fly",
        "Poison",
        "earth",
        "Rock",
        "insect",
        "ghost",
        "steel",
        "inflammation",
        "water",
        "Grass",
        "Electric",
        "PsychicType",
        "IceType",
        "DragonType",
        "Dark",
        "Fairy",
    ];

    /// <summary>
    /// The element's number is the index into ElementEffects, so the array must keep the enum's
    /// order: 5 gives the name ending in Rock. A number outside the array gives an empty name, and
    /// then no effect is created.
    /// </summary>
    public static string GetEffectNameBySkillElement(JxRBElementType element) =>
        ElementEffects.ElementAtOrDefault((int)element) is { } ending ? "RB_Eff_SkillEff_CommonSkill_" + ending : "";

    [Unused]
    public static float GetRunningSpeed(Vector3 src, Vector3 dest) =>
        Vector3.Distance(src, dest) switch
        {
            > 4 and < 6 => 14,
            > 6 and < 10 => 16,
            > 10 and < 15 => 20,
            > 15 => 24,
            _ => 12,
        };

    public virtual void Init()
    {
        // The roots come before InitEffectList, because the new effects are hung under them.
        m_effectRoot = Object.Child("EffectsRoot");
        m_buffEffectRoot = Object.Child("BuffEffectsRoot");
        // Kept so that ResetTeamPvpEffRootRotation can come back to it; TakeSeat replaces it.
        m_effRotationY = m_avatar.LocalEulerAngles.Y + EffectYaw;
        SetTeamPvpEffRootRotation(m_effRotationY);
        InitEffectList();
        // A weight above 0 on the card wins; otherwise that of the species is used.
        m_weight = m_cardInfo.weight > 0 ? m_cardInfo.weight : m_localCharacter.m_weight;
    }

    /// <summary>Creates the effects of the unit's moves, switched off.</summary>
    public void InitEffectList()
    {
        foreach (var info in m_effectInfoList)
        {
            if (info.m_skillType != (int)SkillType.E_ACTIVE_SKILL)
            {
                JxStringUtils.LogError(
                    $"The effect {info.m_path} is of the kind {info.m_skillType}, which is no move."
                );
                return;
            }
            if (info.m_path != "")
                m_activeSkillEffectList.Add(CreateSkillEffect(info));
        }
    }

    /// <summary>Finds the effects that the model always carries, so that they are hidden with it.</summary>
    public void CreateDefaultEffects(string modelName)
    {
        // Cleared first, so that a change of model does not leave effects of the former one in the
        // list.
        m_defaultEffectList.Clear();
        foreach (var info in JxAvatarMgr.SharedInstance.GetAvatarEffectInfo(modelName)?.m_infoList ?? [])
            if (m_avatar.FindDeep(info.m_effectName) is { } effect)
                m_defaultEffectList.Add(effect);
    }

    [Unused]
    public void ActiveSkillEffectList(List<JxEffectProperty> effects)
    {
        // A player's unit normally takes the left list and one of the other side the right;
        // m_isInChaos swaps the two.
        if (m_isInChaos == IsPlayers)
            JxEffectProperty.ActiveEffListRight(effects, true);
        else
            JxEffectProperty.ActiveEffListLeft(effects, true);
    }

    public SceneObject? CreateBulletPrefab(JxCharacterProfBulletInfo bulletInfo)
    {
        if (bulletInfo.m_prefabPath == "")
            return null;
        var projectile = CreateEffect(bulletInfo.m_prefabPath);
        if (m_eCamp == CampType.E_ENEMY && bulletInfo.m_prefabFlipType == 1)
            JxGameEntityUtils.Flip(projectile);
        else if (m_eCamp == CampType.E_ENEMY)
            JxGameEntityUtils.FlipWeaponTrail(projectile);
        return projectile;
    }

    public void HandleBeHitEffect(JxBullet bullet)
    {
        var info = bullet.GetInfo();
        if (info.m_hitEffPath == "")
        {
            // A small installation lacks the moves' own effects until the rest has been downloaded.
            if (
                JxPlatformDataMgr.SharedInstance.IsSmallPackage()
                && !JxExternalResDownloadDataMgr.SharedInstance.IsNewestVer()
            )
                CreateBeHitEffect(bullet);
            return;
        }
        SceneObject? effect = CreateEffect(info.m_hitEffPath);
        // An effect that could not be loaded arrives as a placeholder object and not as null, so
        // it is recognised by name and destroyed before the element's effect takes its place.
        if (effect.Name == PlaceholderEffect)
        {
            effect.Destroy();
            effect = CreateElementEffect(info);
        }
        PlaceHitEffect(effect, info, info.m_hitEffDelayDestroy);
    }

    /// <summary>
    /// Uses a fixed 1.5 seconds instead of the delay in the projectile's info, which goes with the
    /// move's own effect.
    /// </summary>
    public void CreateBeHitEffect(JxBullet bullet) =>
        PlaceHitEffect(CreateElementEffect(bullet.GetInfo()), bullet.GetInfo(), 1.5f);

    public IEnumerator DelayToPlaySound(JxCharacterProfSoundInfo? soundInfo)
    {
        if (soundInfo == null)
            yield break;
        yield return Wait.Seconds(soundInfo.m_delay);
        PlaySound(soundInfo.m_path);
    }

    public Vector3 GetFloatingTextPos() => Object.LocalPosition + new Vector3(-1.2f, 1.8f, -1.2f);

    /// <summary>
    /// A little above the middle: a unit of height 2 is hit 1.2 above its position.
    /// </summary>
    public Vector3 GetHitPoint() => Object.LocalPosition + new Vector3(0, m_height * 0.5f + 0.2f, 0);

    public Vector3 GetHitEffPoint() => GetHitPoint();

    [Unused]
    public float GetHeadBuffEffHeight() => m_height + 0.5f;

    public float GetBulletSpeed() =>
        m_standPos switch
        {
            1 => 18,
            2 => 16,
            3 => 28,
            4 => 22,
            5 => 32,
            _ => 40,
        };

    public void SetDefaultAvatarRotationY(float degrees) => m_defaultAvatarRotationY = degrees;

    public float GetDefaultAvatarRotationY() => m_defaultAvatarRotationY;

    /// <summary>
    /// Takes the yaw of the model and adds EffectYaw, whereas SetTeamPvpEffRootRotation takes the
    /// finished angle. A model yaw of 180 gives 270 here.
    /// </summary>
    public void SetEffectRootRotation(float offsetY) => SetTeamPvpEffRootRotation(offsetY + EffectYaw);

    public void ResetEffectRootRotation() => SetEffectRootRotation(m_defaultAvatarRotationY);

    public void SetTeamPvpEffRootRotation(float offsetY) => m_effectRoot.LocalEulerAngles = Yaw(offsetY);

    public void ResetTeamPvpEffRootRotation() => SetTeamPvpEffRootRotation(m_effRotationY);

    /// <summary>
    /// Only the last part of the path names the effect: Effects/Common/110004 becomes 110004.
    /// </summary>
    private static SceneObject CreateEffect(string path) =>
        ResourceMgr.CreateEffectByAb(path.Split('/', StringSplitOptions.RemoveEmptyEntries).LastOrDefault(""));

    private static SceneObject? CreateElementEffect(JxBullet.Info info) =>
        GetEffectNameBySkillElement((JxRBElementType)info.m_elementType) is { Length: > 0 } name
            ? ResourceMgr.CreateEffectByAb(name)
            : null;

    /// <summary>
    /// Takes the variable by reference, so that it does not go on pointing to the destroyed object.
    /// </summary>
    private static void DropEffect(ref SceneObject? effect)
    {
        JxUtils.DestroyGo(effect);
        effect = null;
    }

    private static void PlaySound(string name)
    {
        if (name != "")
            JxSoundMgr.PlaySeByBigPackage(name, "base");
    }

    /// <summary>
    /// The number is padded to three digits, so voice 7 plays 007.
    /// </summary>
    private void Cry() => JxSoundMgr.PlaySeByBigPackage($"{m_localCharacter.m_petVoice:d3}", "shout");

    private void ShowImpact(JxBullet bullet)
    {
        HandleBeHitEffect(bullet);
        StartRoutine(DelayToPlaySound(bullet.GetInfo().m_hitSoundInfo));
    }

    private void PlaceHitEffect(SceneObject? effect, JxBullet.Info info, float seconds)
    {
        if (effect == null)
            return;
        // Hung beside the unit and not under it, so the unit's LocalPosition is valid for the
        // effect too. The parent must be set before the position, which is relative to it.
        effect.Parent = Object.Parent;
        // A foot hit or a given offset counts from the unit's own position, other hits from the
        // hit point.
        effect.LocalPosition =
            info.m_isHitFoot || info.m_hitEffOffset != ""
                ? Object.LocalPosition + JxUtils.ParseVector3(info.m_hitEffOffset)
                : GetHitEffPoint();
        effect.LocalScale = Vector3.One;
        if (info.m_hitEffNeedFlip && IsPlayers)
            JxGameEntityUtils.FlipWeaponTrail(effect);
        effect.Destroy(seconds);
    }

    private JxEffectProperty CreateSkillEffect(JxCharacterProfEffectInfo info)
    {
        var effect = CreateEffect(info.m_path);
        effect.SetActive(false);
        // A bone that the model lacks falls back on the effect root.
        if (!info.m_noParent)
            effect.Parent = info.m_boneName switch
            {
                "" => m_effectRoot,
                "Root" => Object,
                var bone => Object.FindDeep(bone) ?? m_effectRoot,
            };
        effect.LocalPosition = info.m_position == "" ? Vector3.Zero : OffsetOf(info);
        if (!info.m_useDefaultRotate)
            effect.LocalRotation = Quaternion.Identity;
        effect.LocalScale = Vector3.One;
        // Built last, since m_defaultRotation must record the rotation after the reset above.
        return new()
        {
            m_instance = effect,
            m_effectName = info.m_path,
            m_isPreActions = info.m_isPreEffect,
            m_belongSkillId = info.m_belongSkillId,
            m_defaultRotation = effect.LocalEulerAngles,
        };
    }

    private Vector3 OffsetOf(JxCharacterProfEffectInfo info)
    {
        var offset = JxBulletManager.GetBulletOffset(ModleName, info.m_positionList);
        // A zero offset for the model counts as none of its own, and the general position is used.
        if (offset == Vector3.Zero)
            offset = JxUtils.ParseVector3(info.m_position);
        // The other side mirrors x, so (1, 2, 0) becomes (-1, 2, 0).
        return IsPlayers ? offset : offset.WithX(-offset.X);
    }
}
