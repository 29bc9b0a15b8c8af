/*
 * Carries the effect, amount and timing of one heal, together with the unit and the kind of move
 * it comes from. It is built either from a move's healing data or from bare values, and can then
 * be cloned and adjusted for each target.
 */
namespace Fernreach.Client.Battle.Actions;

/// <summary>What a healing move sends to each unit that it heals.</summary>
public sealed class JxHealing : JxCharacterProfHealingInfo
{
    private const float UsualEffectSeconds = 2;

    /// <summary>
    /// Stays null when the heal is built from bare values.
    /// </summary>
    public JxCharacterEntity? m_owner;
    public SkillType m_belongSkillType;

    public float DelayToDestroy
    {
        get => m_delayToDestroy;
        // Only an exact 0 is replaced, by 2 seconds. Both Create methods write the field directly
        // and so bypass this rule.
        set => m_delayToDestroy = value == 0 ? UsualEffectSeconds : value;
    }

    /// <summary>The amount is left for the move to fill in.</summary>
    public static JxHealing Create(JxCharacterProfHealingInfo data, JxCharacterEntity? owner, SkillType skillType) =>
        new()
        {
            m_effectPath = data.m_effectPath,
            m_healingPercent = data.m_healingPercent,
            m_extraHealingHp = data.m_extraHealingHp,
            m_delay = data.m_delay,
            m_delayToDestroy = data.m_delayToDestroy,
            m_delayToShowText = data.m_delayToShowText,
            m_delayToIdle = data.m_delayToIdle,
            m_isMagicalAtkPercent = data.m_isMagicalAtkPercent,
            m_owner = owner,
            m_belongSkillType = skillType,
        };

    /// <summary>
    /// A negative lifetime becomes 0 and stays 0; leaving the argument out gives 2.
    /// </summary>
    public static JxHealing Create(
        string effectPath,
        float healingHp,
        float delayToShow,
        float delayToDestroy = UsualEffectSeconds
    ) =>
        new()
        {
            m_effectPath = effectPath,
            m_healingHp = healingHp,
            m_delay = delayToShow,
            m_delayToDestroy = Math.Max(delayToDestroy, 0),
        };

    /// <summary>
    /// The copy is shallow: its numbers can change on their own, but it refers to the same owner.
    /// </summary>
    public JxHealing Clone() => (JxHealing)MemberwiseClone();
}
