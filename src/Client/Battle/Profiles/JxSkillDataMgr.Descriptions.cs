/*
 * Fills the placeholders of move descriptions with numbers and appends what the level has gained.
 * An ordinary move gains one step for each level above the first, so level 1 shows no bonus; a
 * combined move reads its bonus from the upgrade table instead. The three public methods work out
 * the bonuses, while WithMainValue and WithStatusValues put them into the text.
 */
using static System.FormattableString;

namespace Fernreach.Client.Battle.Profiles;

// A description holds its main value as {0} and the values of up to four statuses as {1} to {4}. What the move's level
// adds follows each in green.
public sealed partial class JxSkillDataMgr
{
    private const int DescribedStatuses = 4;
    private const string MainValue = "{0}";
    private const string MainPercentage = "{0}%";

    public string GetSkillDesc(JxLocalActiveSkillInfo skill, int skillLv)
    {
        var upgrade = GetSkillUpgradeValue(skill.m_skillUpgradeId);
        var gained = Math.Max(skillLv - 1, 0);
        // The step is already in percentage points, while m_value is a share. With a value of 0.5,
        // an extra value of 2 and level 4, the step is 2 * 3 = 6 and "{0}%" becomes
        // "50%([00ff00]+6[-])".
        var step = (upgrade?.m_extraValue ?? 0) * gained;
        var text = WithMainValue(skill.m_desc, skill.m_value, step >= 1 ? Bonus(step) : "");
        // Slots count from 0, so slot 1 fills {2}. It keeps finer digits than the others: a bonus
        // of 0.0123 reads 1.23 there and 1.2 elsewhere.
        return WithStatusValues(text, skill, slot => BuffValue(upgrade, slot) * gained is > 0 and var bonus
                ? slot == 1
                    ? Green(Percent(bonus))
                    : Bonus(bonus * 100)
                : "");
    }

    public string GetSkillDesc(JxLocalPassiveSkillInfo skill, int skillLv)
    {
        var upgrade = GetSkillUpgradeValue(skill.m_skillUpgradeId);
        var gained = Math.Max(skillLv - 1, 0);
        var value = skill.m_abilityList.FirstOrDefault()?.m_value ?? 0;
        if (upgrade?.m_extraValue * gained is >= 1 and var step)
            return WithMainValue(skill.m_desc, value, Bonus(step * 100));

        // Reached when the extra value yields less than 1 or there is no upgrade row. With a value
        // of 0.1, a buff value of 0.02 and level 3, "{0}%" becomes "10([00ff00]+4[-]%)": the
        // percent sign moves into the brackets.
        var bonus = BuffValue(upgrade, 0) * gained;
        return bonus > 0 && skill.m_desc.Contains(MainPercentage)
            ? skill.m_desc.Replace(MainPercentage, Percent(value) + Bonus(bonus * 100, unit: "%"))
            : WithMainValue(skill.m_desc, value, bonus > 0 ? Bonus(bonus * 100) : "");
    }

    public string GetCombineSkillDesc(JxLocalActiveSkillInfo skill, int skillLevel)
    {
        var statusBonus = GetCombineSkillBuffUpgradeValue(skillLevel);
        var damageBonus = GetCombineSkillDmgUpgradeValue(skillLevel);
        var text = WithMainValue(
            skill.m_desc,
            skill.m_value,
            damageBonus >= 1 ? Localization.Format("COMBINE_SKILL_DMG_BONUS", damageBonus) : ""
        );
        // All statuses share one bonus, rounded to a whole number.
        return WithStatusValues(text, skill, _ =>
            statusBonus > 0 ? Green($"{Maths.RoundToInt(statusBonus * 100)}") : ""
        );
    }

    /// <summary>The bonus goes after the value's percent sign, when it has one.</summary>
    private static string WithMainValue(string text, float value, string bonus) =>
        bonus != "" && text.Contains(MainPercentage)
            ? text.Replace(MainPercentage, $"{Percent(value)}%{bonus}")
            : text.Replace(MainValue, Percent(value) + bonus);

    private static string WithStatusValues(string text, JxLocalActiveSkillInfo skill, Func<int, string> bonusOf)
    {
        // A status without a valid id leaves its placeholder in the text and still uses up its
        // number, so those after it keep theirs.
        foreach (var (index, slot) in (skill.m_buffContext?.m_buffList ?? []).Take(DescribedStatuses).Index())
            if (slot.m_info is { m_id: > 0 } status)
                text = text.Replace($"{{{index + 1}}}", Percent(status.m_propertyValue) + bonusOf(index));
        return text;
    }

    /// <summary>
    /// A missing upgrade row or a list too short for the slot counts as no bonus.
    /// </summary>
    private static float BuffValue(JxLocalSkillUpgradeValue? upgrade, int slot) =>
        upgrade?.m_buffValueList.ElementAtOrDefault(slot)?.m_value ?? 0;

    /// <summary>Seven digits hide the noise of the multiplication: 0.3 reads 30.</summary>
    private static string Percent(float share) => Invariant($"{share * 100:G7}");

    private static string Bonus(float amount, string unit = "") => Green(Invariant($"{amount:#0.#}"), unit);

    private static string Green(string amount, string unit = "") => $"([00ff00]+{amount}[-]{unit})";
}
