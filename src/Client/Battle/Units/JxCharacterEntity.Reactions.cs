/*
 * Plays out what happens to a unit when it is hit, faints or wins. Each state's enter method sets
 * the battle state and the looks at once, then starts a routine that runs over the following
 * frames. Wince and Celebrate lead back to idle, while Faint ends with the unit's object switched
 * off. When a unit dies, the battle's records, queue and listeners are dealt with before the
 * routine starts, so the battle does not wait for the fading.
 */
namespace Fernreach.Client.Battle.Units;

// Flinching, fainting and winning.
public partial class JxCharacterEntity
{
    private const string TransparentShader = "DH/Transparent/SimpleAlphaZon";
    /// <summary>
    /// Alpha lost per second, so a fade takes half a second.
    /// </summary>
    private const float FadeSpeed = 2;

    private void BeHittedStateEnter()
    {
        PlaySound(m_beHittedSoundEff);
        SetBattleState(JxEntityBattleState.E_BE_HITTED);
        SetEmoji(EmojiType.E_PAIN);
        StartRoutine(Wince);
    }

    private IEnumerator Wince()
    {
        // A clip that is already playing would go on instead of starting again.
        if (AnimationIsPlaying(HurtClip))
            m_animation!.Stop();
        PlayAnimation(HurtClip, 0, loop: false);
        // Waits a frame before the first look at the clip. A unit that is hidden meanwhile has no
        // enabled renderer and goes idle without waiting for the end.
        do yield return null;
        while (AnimationIsPlaying(HurtClip) && m_SMRendererArr.Any(renderer => renderer.Enabled));
        ChangeToIdleState();
    }

    private void DeadStateEnter()
    {
        SetBattleState(JxEntityBattleState.E_DEAD);
        // Comes before the shadow, clip and face are set, because ShowModel turns the shadow on
        // again and brings in another clip player and other renderers.
        ReturnToOwnForm();
        JxUtils.ActiveGameObject(m_shadow, false);
        PlayAnimation(FaintClip, 0.2f, loop: false);
        SetEmoji(EmojiType.E_PAIN);
        m_playerEntity.AddDeadInfo(this, JxBattleDataMgr.m_staTurnCount);
        LeaveQueue();
        Messenger.Broadcast(JxMacro.CST_I_AM_DEAD, this);
        if (IsPlayers)
            Messenger.Broadcast(
                JxMacro.CST_BATTLE_UPDATE_RB_SLOT_STATE,
                m_cardInfo.id,
                JxUICharacterBattleSlot.State.E_DEAD
            );
        RemoveFromEntityList();
        HandleBuffInEnemyWhenDead();
        // CurrentMove is null from here on, so code that may have cost the unit its last HP must
        // check IsInDeadState before using it.
        m_currUseSkillInfo = null;
        ClearAllBuffers();
        LeaveField();
        StartRoutine(Faint);
    }

    private IEnumerator Faint()
    {
        yield return Wait.Seconds(1);
        var ball = ResourceMgr.CreateEffectByAb(
            m_eCamp == CampType.E_ENEMY ? "RB_Eff_TamuBall_03" : "RB_Eff_TamuBall_08"
        );
        ball.AttachTo(Object);
        ball.Destroy(2);
        if (HasTrainer && !IsPlayers)
            BattleTips.Show("BATTLE_DLG_047", m_mastersName, m_characterName);
        else
            JxGameUtils.ShowBattleTips(
                BattleTips.Text(IsPlayers ? "BATTLE_DLG_021" : "BATTLE_DLG_005", m_characterName),
                this
            );
        yield return Wait.Seconds(0.5f);

        ShowHpBar(false);
        Cry();
        yield return FadeOut(TransparentShader, (material, alpha) => material.Color = Color.White.WithAlpha(alpha));
        // Follows the fade without a yield between them; FadeOut has just set alpha back to 1, and
        // the model would flash up for a frame.
        Hide(true);
        yield return Wait.Seconds(6);
        Object.SetActive(false);
    }

    /// <summary>Fades the model away, then makes its materials solid again; the caller hides it in the same frame.</summary>
    private IEnumerator FadeOut(string shader, Action<Material, float> setAlpha)
    {
        var materials = m_SMRendererArr.Select(renderer => renderer.Material).ToList();
        materials.ForEach(material => material.Shader = shader);
        // With a delta of 0.1 the steps are 0, 0.2, 0.4, 0.6 and 0.8, so five frames. Without
        // materials the loop is skipped.
        for (float faded = 0; faded < 1 && materials.Count > 0; faded += FadeSpeed * Clock.Delta)
        {
            materials.ForEach(material => setAlpha(material, 1 - faded));
            yield return null;
        }
        materials.ForEach(material => setAlpha(material, 1));
    }

    private void VictoryStateEnter()
    {
        SetBattleState(JxEntityBattleState.E_VICTORY);
        MoveCamera(JxMainCameraController.AnimationType.E_VICTORY);
        ReturnToOwnForm();
        StartRoutine(Celebrate);
    }

    private IEnumerator Celebrate()
    {
        // The clip is not started here. If it is not playing after one frame, the unit goes
        // straight to idle.
        do yield return null;
        while (AnimationIsPlaying(ShowOffClip));
        ChangeToIdleState();
    }
}
