namespace Fernreach.Client.Creatures.Store;

// A team for each element's hall, and the second one for duels.
public partial class JxUIDataMgr
{
    public readonly Formationinfo m_FormationPVP_FIRE = new();
    public readonly Formationinfo m_FormationPVP_WATER = new();
    public readonly Formationinfo m_FormationPVP_GRASS = new();
    public readonly Formationinfo m_FormationPVP_POISON = new();
    public readonly Formationinfo m_FormationPVP_INSECT = new();
    public readonly Formationinfo m_FormationPVP_ROCK = new();

    [Unused]
    public Formationinfo GetFormationPVP2() => m_FormationPVP2;
}
