/*
 * Lists a creature's stats, then its rates, in rows copied from one template. ShowAttrItems first
 * has CreateAttrItems supply the rows, then fills them by position from StatLine.All and
 * StatLine.Rates, so the row order must follow those two tables.
 */
using System.Globalization;

namespace Fernreach.Client.Creatures.Details;

/// <summary>A sheet of a creature's six stats and six rates.</summary>
public class JxCharacterAbilityDetail : Component
{
    [Bound]
    public Grid m_grid = null!;

    [Bound]
    public SceneObject m_attrItem = null!;

    /// <summary>The stats first.</summary>
    private readonly List<JxUICharacterAbilityItem> m_abilityItemList = [];

    public void ShowAttrItems(JxCharacterAbility ability, JxLocalCharacterInfo species)
    {
        CreateAttrItems();
        foreach (var (index, stat) in StatLine.All.Index())
        {
            // The species' main stat is coloured and flagged as such.
            var (row, isMain) = (m_abilityItemList[index], stat.Kind == species.m_mainAttrType);
            row.Show(
                Localization.Get(stat.Key),
                isMain ? $"[FEF7C9]{stat.Of(ability)}[-]" : $"{stat.Of(ability)}",
                isMain
            );
            row.m_attrIcon.SpriteName = stat.Icon;
        }
        // Skipping the stat rows lines up the first rate with the first row after them. A rate of
        // 0.125 reads "12.5%", and 0.5 reads "50%".
        foreach (var (row, rate) in m_abilityItemList.Skip(StatLine.All.Length).Zip(StatLine.Rates))
            row.Show(
                Localization.Get(rate.Key),
                string.Format(CultureInfo.InvariantCulture, "{0:#0.#}%", rate.Of(ability) * 100),
                false
            );
    }

    public void CreateAttrItems()
    {
        // Rows are kept between calls, so only missing ones are made.
        while (m_abilityItemList.Count < StatLine.All.Length + StatLine.Rates.Length)
        {
            var row = m_attrItem.ShowCopy(m_grid.Object);
            m_abilityItemList.Add(row.Require<JxUICharacterAbilityItem>());
        }
        m_grid.Arrange();
    }

    public void Hide() => Object.SetActive(false);
}
