/*
 * Writes one move's figures into labels and remembers its id, so that showing the same move again
 * does no work. The static helpers turn raw numbers into text, and other windows use them for rows
 * that are not JxLocalActiveSkillInfo.
 */
namespace Fernreach.Client.Creatures.Skills;

/// <summary>The class, power, accuracy and description of one move.</summary>
public class jxSkillInfoPanel : Component
{
    private const string NoValue = "--";

    [Bound]
    public Label m_skillType = null!,
        m_skillPower = null!,
        m_skillHit = null!,
        m_skillDes = null!;

    [Bound]
    public ScrollView m_scrollView = null!;
    public Label? m_nameLabel;
    private int m_currentSkill;

    public static string ClassOf(JxLocalActiveSkillInfo move) =>
        Localization.Get($"RB_MOVE_SKILL_MODE{move.m_classType}");

    public static string PowerOf(JxLocalActiveSkillInfo move) => Power(move.m_power);

    /// <summary>
    /// Keeps at most one decimal: 80 gives "80" and 62.5 gives "62.5". Zero or less gives the
    /// dashes.
    /// </summary>
    public static string Power(float power) => power > 0 ? $"{power:0.#}" : NoValue;

    /// <summary>
    /// The rate is a fraction, so 0.95 gives "95%".
    /// </summary>
    public static string Accuracy(float hitRate, string unit = "%") =>
        hitRate > 0 ? $"{hitRate * 100:0}{unit}" : NoValue;

    public void ShowSkillInfo(JxLocalActiveSkillInfo? skillInfo)
    {
        // A null move leaves the last one standing. A repeated one returns early, which also keeps
        // the scroll position.
        if (skillInfo == null || skillInfo.m_id == m_currentSkill)
            return;
        m_currentSkill = skillInfo.m_id;
        Object.SetActive(true);
        (m_skillType.Text, m_skillPower.Text) = (ClassOf(skillInfo), PowerOf(skillInfo));
        (m_skillHit.Text, m_skillDes.Text) = (Accuracy(skillInfo.m_hitRate), skillInfo.m_desc);
        m_nameLabel?.Text = skillInfo.m_name;
        m_scrollView.ResetPosition();
    }

    public void Hide()
    {
        // Forgets the move, or showing the same one next would return early and leave the panel
        // hidden.
        m_currentSkill = 0;
        Object.SetActive(false);
    }
}
