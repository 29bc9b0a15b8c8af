/*
 * Looks up halls, their rewards and their special opponents in one local table, read on first use
 * and then kept. Each element maps to a team, and one without a case of its own gets the fire
 * team.
 */
namespace Fernreach.Client.Modes.Pvp;

/// <summary>The halls' table, status and rankings.</summary>
public partial class JxPVPRoadMuseumDataMgr : Singleton<JxPVPRoadMuseumDataMgr>
{
    private JxLocalRoadMuseumInfo Table => field ??= JxFileUtils.ReadPbFileOrEmpty(TableFiles.Museums);

    /// <summary>The team that fights in a hall whose first element is this one.</summary>
    public static Formationtype GetFormationtype(int element) =>
        element switch
        {
            3 => Formationtype.FORMATION_PVP_POISON,
            5 => Formationtype.FORMATION_PVP_ROCK,
            6 => Formationtype.FORMATION_PVP_INSECT,
            10 => Formationtype.FORMATION_PVP_WATER,
            11 => Formationtype.FORMATION_PVP_GRASS,
            _ => Formationtype.FORMATION_PVP_FIRE,
        };

    /// <summary>
    /// Hands out the table's own list, so sorting or trimming it would change the lookup by id too.
    /// </summary>
    public List<JxLocalRoadMuseum> GetAllRoadMuseum() => Table.m_RoadMuseum;

    public JxLocalRoadMuseum? GetRoadMuseumInfoById(int roadMuseumId) =>
        Table.m_RoadMuseum.Find(row => row.m_RoadMuseumId == roadMuseumId);

    /// <summary>
    /// Builds a new list on each call, empty when the hall has no rows.
    /// </summary>
    public List<JxLocalRoadMuseumReward> GetRoadMuseumReward(int roadMuseumId) =>
        Table.m_RoadMuseumReward.FindAll(row => row.m_RoadMuseumId == roadMuseumId);

    public List<JxLocalRoadMuseumSpecial> GetRoadMuseumSpecialNpc(int roadMuseumId) =>
        Table.m_RoadMuseumSpecial.FindAll(row => row.m_RoadMuseumId == roadMuseumId);
}
