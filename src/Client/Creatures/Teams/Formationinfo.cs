namespace Fernreach.Client.Creatures.Teams;

/// <summary>A team that is kept as the text in which it travels.</summary>
public sealed class Formationinfo
{
    public Formationtype m_FormationType = Formationtype.FORMATION_PVE;
    public string m_FormationInfo = FormationText.Empty;

    public void Set(Formationtype type, string? text) => (m_FormationType, m_FormationInfo) = (type, text ?? "");

    public bool IsContain(long serId) => FormationText.Members(m_FormationInfo).Contains(serId);

    /// <summary>The members that the player still owns.</summary>
    public List<Card> GetCards() => JxTeamsData.OwnedAmong(FormationText.Members(m_FormationInfo));
}
