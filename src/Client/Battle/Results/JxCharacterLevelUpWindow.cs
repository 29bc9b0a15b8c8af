namespace Fernreach.Client.Battle.Results;

/// <summary>A creature's stats at the level it has just reached, and how much each has grown.</summary>
public class JxCharacterLevelUpWindow : BattleWindow
{
    [Bound]
    public Label m_titleLabel = null!;

    /// <summary>In the order of <see cref="StatLine.All"/>, as are the increases.</summary>
    [Bound]
    public List<Label> m_valueLabels = [];

    [Bound]
    public List<Label> m_incLabels = [];

    public static SceneObject Create(Card cardInfo)
    {
        var window = ResourceMgr.CreateUiPrefab<JxCharacterLevelUpWindow>("CharacterLevelUpUIRoot");
        window.Show(cardInfo);
        return window.Object;
    }

    public void Show(Card cardInfo)
    {
        var species = JxCharacterDataMgr.SpeciesOf(cardInfo);
        var now = JxCharacterDataMgr.GetCharacterAbility(cardInfo, cardInfo.level, species?.m_abilityInfo);
        var before = JxCharacterDataMgr.GetCharacterAbility(cardInfo, cardInfo.level - 1, species?.m_abilityInfo);
        foreach (var (stat, value, increase) in StatLine.All.Zip(m_valueLabels, m_incLabels))
            (value.Text, increase.Text) = ($"{stat.Of(now)}", $"+{stat.Of(now) - stat.Of(before)}");
        m_titleLabel.Text = Localization.Format("BATTLE_TIP_010", species?.m_name ?? "");
    }
}
