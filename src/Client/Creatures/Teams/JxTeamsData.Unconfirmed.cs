namespace Fernreach.Client.Creatures.Teams;

public partial class JxTeamsData
{
    /// <summary>The teams that already show an unanswered save, each with the text that the server still has.</summary>
    private readonly Dictionary<TeamInfo, string> _unconfirmed = [];

    /// <summary>Shows a team with new members at once and saves it, unless nothing changes.</summary>
    public void Rearrange(TeamInfo team, IEnumerable<long> ids)
    {
        var text = FormationText.Write(ids.Where(id => id > 0));
        if (text == team.ToText())
            return;
        _unconfirmed.TryAdd(team, team.ToText());
        Apply(team, text);
        F_SendToSaveFormation(team);
    }

    /// <summary>The server has answered a save. After a refusal the teams are put back as they were.</summary>
    public void SettleSave(bool isAccepted)
    {
        if (isAccepted)
            UpdateAllRealData();
        else
            foreach (var (team, text) in _unconfirmed)
                Apply(team, text);
        _unconfirmed.Clear();
    }

    private void Apply(TeamInfo team, string text)
    {
        ParseFormationInfo(team, text);
        team.UpdateRealData();
    }
}
