using System.Globalization;

namespace Fernreach.Client.Creatures.Details;

/// <summary>A sheet of a creature's six stats and six rates.</summary>
public class JxCharacterAbilityDetail : Component
{
    /// <summary>The stats first.</summary>
    [Bound]
    public List<Label> m_values = [];

    [Bound]
    public List<SceneObject> m_stars = [];

    public void ShowAttrItems(JxCharacterAbility ability, JxLocalCharacterInfo species)
    {
        foreach (var (index, stat) in StatLine.All.Index())
        {
            var isMain = index + 1 == species.m_mainAttrType;
            m_values[index].Text = isMain ? $"[FEF7C9]{stat.Of(ability)}[-]" : $"{stat.Of(ability)}";
            m_stars[index].SetActive(isMain);
        }
        float[] rates =
        [
            ability.m_criticalRate,
            ability.m_criticalDmg,
            ability.m_penetration,
            ability.m_block,
            ability.m_weaknessAtkRate,
            ability.m_dodge,
        ];
        foreach (var (label, rate) in m_values.Skip(StatLine.All.Length).Zip(rates))
            label.Text = string.Format(CultureInfo.InvariantCulture, "{0:#0.#}%", rate * 100);
    }

    public void Hide() => Object.SetActive(false);
}
