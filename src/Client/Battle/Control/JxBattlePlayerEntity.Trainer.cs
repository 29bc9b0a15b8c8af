/*
 * Stages the trainer's figure for one side of a battle: building it, showing or hiding it, fading
 * it in and playing its gestures. CreateAvatar has to run before there is anything to show, since
 * gestures and fades work on m_playerAvatarCS and are passed over while it is null. OnCreate
 * subscribes DoCameraAnimation to the battle's camera message, and that method picks the gesture
 * by the message's type and the side's camp. One-off clips go through PlayOnce, which starts
 * IdleAfter to bring the idle loop back.
 */
using static Fernreach.Client.Battle.Staging.JxMainCameraController;

namespace Fernreach.Client.Battle.Control;

public partial class JxBattlePlayerEntity
{
    private const float FadeInSeconds = 0.5f;

    public JxEntityAppearence? m_playerAvatarCS;

    protected override void OnCreate() =>
        this.WhileAlive.Add<AnimationType, int>(JxMacro.BATTLE_DO_CAMERA_ANIM, DoCameraAnimation);

    public SceneObject CreateAvatar(string modelName, Vector3 localPos, Vector3 rotation, bool isPlayer)
    {
        m_playerAvatarCS = JxEntityAppearence.CreateAppearence(modelName, 0, isPlayer, false)!;
        var avatar = m_playerAvatarCS.Object;
        avatar.SetParent(Object, keepWorld: false);
        avatar.LocalPosition = localPos;
        avatar.LocalEulerAngles = rotation;
        ResourceMgr.CreateUiPrefab("CharacterContainer")?.AttachTo(avatar);
        // Set last, so that the container just attached gets the side's layer too.
        avatar.SetLayerRecursively(Object.Layer);
        return avatar;
    }

    public bool IsAvatarExist() => m_playerAvatarCS != null;

    public SceneObject? GetAvatar() => m_playerAvatarCS?.Object;

    public void HideAvatar(bool hide)
    {
        GetAvatar()?.SetActive(!hide);
        if (!hide)
            m_playerAvatarCS?.PlayAnimation("idle", true);
    }

    public void PlayThrowPetballAnim()
    {
        if (IsAvatarExist())
            PlayOnce("throwball");
        else
            Log.Error("There is no trainer to throw the orb.");
    }

    public void DoFadeIn()
    {
        // A fade still running is stopped first, or two of them would write different alphas to
        // the same materials.
        StopRoutine(FadeIn);
        if (IsAvatarExist())
            StartRoutine(FadeIn);
    }

    public void DoCameraAnimation(AnimationType type, int userData)
    {
        bool isPlayers = m_campType == CampType.E_PLAYER;
        switch (type)
        {
            case AnimationType.E_VICTORY when isPlayers:
                PlayOnce("victory");
                break;
            // Only the trainer of an NPC battle acts out the defeat. IdleAfter is stopped and not
            // started again, so no earlier wait puts the idle loop over "fail".
            case AnimationType.E_VICTORY
                when JxBattleDataMgr.CurrType == JxInstanceType.E_TYPE_NPC && m_playerAvatarCS is { } loser:
                StopRoutine(IdleAfter);
                loser.Object.SetActive(true);
                loser.PlayAnimation("fail", false);
                loser.Object.LocalPosition = new(8.8f, 0, -4.2f);
                JxMoveTowards.Create(loser.Object, 8, 3, new(6.5f, 0, -1.4f));
                break;
            case AnimationType.E_CATCH_RB_SUCC_START or AnimationType.E_CATCH_RB_FAIL_START when isPlayers:
                // Showing comes before throwing, because HideAvatar(false) starts the idle clip
                // and would otherwise replace the throw.
                HideAvatar(false);
                PlayThrowPetballAnim();
                m_currCharacterEntity?.Hide(true);
                break;
            case AnimationType.E_CATCH_RB_SUCC_END or AnimationType.E_CATCH_RB_FAIL_END when isPlayers:
                HideAvatar(true);
                m_currCharacterEntity?.Hide(false);
                break;
            case AnimationType.E_MEGA_EVO when !isPlayers:
                // The close-up is taken from behind the opponents, who would stand in its picture.
                HideAvatar(userData == 0);
                m_currCharacterEntity?.Hide(userData == 0);
                break;
        }
    }

    private void PlayOnce(string clip)
    {
        if (m_playerAvatarCS is null)
            return;
        m_playerAvatarCS.PlayAnimation(clip, false);
        // Ends the wait for an earlier clip, which would set the idle loop over this one.
        StopRoutine(IdleAfter);
        StartRoutine(IdleAfter(m_playerAvatarCS, clip));
    }

    private static IEnumerator IdleAfter(JxEntityAppearence avatar, string clip)
    {
        yield return Wait.While(() => avatar.IsPlayingAnimation(clip));
        avatar.PlayAnimation("idle", true);
    }

    private IEnumerator FadeIn()
    {
        var materials = m_playerAvatarCS!
            .Object.GetAllInChildren<ModelRenderer>(true)
            .Select(part => part.Material)
            .ToList();
        // The step depends on the frame time: at 0.02 seconds a frame alpha grows by 0.04, so the
        // fade takes about 25 frames. The loop ends without writing 1, which is left to the line
        // after it.
        for (float alpha = 0; alpha < 1; alpha += Clock.Delta / FadeInSeconds)
        {
            materials.ForEach(material => material.Color = material.Color.WithAlpha(alpha));
            yield return null;
        }
        materials.ForEach(material => material.Color = material.Color.WithAlpha(1));
    }
}
