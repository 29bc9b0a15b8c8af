/*
 * Plays the level-up animation after an improvement. Celebrate locks the screen and starts
 * DoImprSuccAnim, which fills the bar once per level and sends off a spark each time. A spark that
 * lands calls FlyingEffectMoveFinished and, shortly after, DelayToUpdateLv, which counts
 * m_currImprLv up. The landing that brings this count to the card's level unlocks the screen and
 * shows the gains, so the count must start at the old level.
 */
namespace Fernreach.Client.Creatures.Growth;

public partial class JxUICharacterImprovePanel
{
    private const string SparkEffect = "Effects/UI/QZ_Eff_UI_PetUI_PetStrengthen_1";
    private const string LastLevelEffect = "Effects/UI/QZ_Eff_UI_PetUI_PetStrengthen_2";
    private const string LandingEffect = "Effects/UI/QZ_Eff_UI_PetUI_PetStrengthen_3";
    private const float LongestLock = 6;
    /// <summary>
    /// At 2 fills per second a full bar takes half a second, so a climb of three levels takes about
    /// 1.5 seconds before the remainder.
    /// </summary>
    private const float FillsPerSecond = 2;
    private const float SparkSpeed = 1000;
    private const float SparkAcceleration = 200;
    private const float BurstScale = 65;
    private const float BurstSeconds = 2;
    private const float LandingDelay = 0.02f;

    /// <summary>The end of the bar and the creature, as places in the window.</summary>
    private static readonly Vector3 SparkStart = new(200, 190, -1000);
    private static readonly Vector3 SparkTarget = new(453, 20, -1000);

    /// <summary>
    /// While this is set, Refresh returns at once. The routine clears it when the bar comes to
    /// rest, and OnEnable clears it too.
    /// </summary>
    private bool _isCelebrating;
    private int _oldPower;
    private JxCharacterAbility _oldStats = new();
    private JxUICharacterImproveSuccPanel? _result;
    private int m_currImprLv;

    private static SceneObject CreateEffect(string path, Vector3 place)
    {
        var effect = JxEffectProperty.CreateUiEffect(JxCharacterWindow.GetInstance()?.Object, path);
        effect.LocalPosition = place;
        return effect;
    }

    private static void Burst(string path)
    {
        var effect = CreateEffect(path, SparkTarget);
        effect.LocalScale = new(BurstScale);
        JxGOKillSelf.Create(effect, BurstSeconds);
    }

    private void Celebrate(int oldLevel)
    {
        (_isCelebrating, m_currImprLv, m_currLvLabel.Text) = (true, oldLevel, $"{oldLevel}");
        Messenger.Broadcast(JxMacro.CST_CHARACTER_UPDATE_RED_POINT);
        JxLockScreenWindow.Create(LongestLock);
        // The card already holds its new level here: from 1 to 4 the routine gets 3.
        StartRoutine(DoImprSuccAnim(m_ShowCard.strengthenLevel - oldLevel));
    }

    private IEnumerator DoImprSuccAnim(int lvCount)
    {
        // Copied because landing sparks raise m_currImprLv while this loop still runs. From level
        // 1 with two levels gained, the label shows 2 and then 3 whatever the sparks do.
        var oldLv = m_currImprLv;
        for (var count = 1; count <= lvCount; count++)
        {
            for (m_expSlider.Value = 0; m_expSlider.Value < 1; m_expSlider.Value += Clock.Delta * FillsPerSecond)
                yield return null;
            JxMoveTowards.Create(
                CreateEffect(SparkEffect, SparkStart),
                SparkSpeed,
                SparkAcceleration,
                SparkTarget,
                FlyingEffectMoveFinished
            );
            m_currLvLabel.Text = $"{oldLv + count}";
        }
        // The last stretch stops at the experience left over on the new level. The bar is then set
        // to exactly that, as a frame's step can overshoot it.
        var rest = Store.GetImproveExpPercent(m_ShowCard);
        for (m_expSlider.Value = 0; m_expSlider.Value < rest; m_expSlider.Value += Clock.Delta * FillsPerSecond)
            yield return null;
        (m_expSlider.Value, _isCelebrating) = (rest, false);
    }

    private void FlyingEffectMoveFinished(SceneObject owner)
    {
        owner.Destroy();
        Burst(LandingEffect);
        CallLater(DelayToUpdateLv, LandingDelay);
    }

    private void DelayToUpdateLv()
    {
        // Counts one landed spark; the extra burst belongs to the landing that reaches the last
        // level.
        if (++m_currImprLv == MaxLevel)
            Burst(LastLevelEffect);
        // Earlier landings stop here. From 1 to 3, the spark that makes the count 2 returns and
        // the one that makes it 3 goes on to the results.
        if (m_currImprLv != m_ShowCard.strengthenLevel)
            return;
        Messenger.Broadcast(JxMacro.CST_CHARACTER_IMPROVE_LV_UP, m_ShowCard.id);
        JxCombatPowerUpdateWindow.Create(_oldPower, Store.GetPetPowerNum(m_ShowCard));
        JxLockScreenWindow.Hide();
        JxSoundMgr.PlayUiSeByAb(UISoundEffectType.E_CHARACTER_STRENGTHEN);
        // The result panel is kept in the field and shown again next time; a new one is made when
        // OrNull gives nothing.
        _result = _result.OrNull()
            ?? JxUICharacterImproveSuccPanel.Create(JxCharacterWindow.GetInstance()?.Object, Vector3.Zero);
        _result.Show(_oldStats, JxCharacterDataMgr.GetCharacterAbility(m_ShowCard));
    }
}
