namespace Fernreach.Client.Modes.Dungeons;

/// <summary>A member of a party, or somebody who might become one. It fills whichever parts its template has.</summary>
public sealed class PartyMemberView : Component
{
    [Bound]
    private Label _name = null!,
        _level = null!;

    public Sprite? Portrait;
    public Label? Power,
        EscapeRate;
    public SceneObject? Hero;

    private string? _shownModel;

    public void Show(TeamPlayer player)
    {
        (_name.Text, _level.Text) = (player.name ?? "", Localization.Format("LEVEL", player.level));
        Portrait?.ShowPortrait(player.icon);
        Power?.Text = Amounts.Grouped(player.fight);
        EscapeRate?.Text = $"{EscapePercent(player)}%";
        if (_shownModel != player.model)
            Hero?.ShowHero(_shownModel = player.model);
    }

    /// <summary>A few runs say nothing about a player.</summary>
    private static int EscapePercent(TeamPlayer player) =>
        player.challenge < JxUtils.ParseInt(Localization.Get("TEAM_ESCAPE_MIN_RUNS"))
            ? 0
            : (int)(player.escape * 100f / player.challenge);
}
