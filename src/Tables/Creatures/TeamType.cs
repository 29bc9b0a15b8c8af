namespace Fernreach.Tables.Creatures;

/// <summary>The game modes that have a team of their own; the values are those of a formation's type on the wire.</summary>
public enum TeamType
{
    E_TYPE_PVE = 1,
    E_TYPE_PVP = 2,
    E_TYPE_DEFENCE = 3,
    E_TYPE_REAL_PVP = E_TYPE_DEFENCE,
    E_TYPE_CHAMPION = 4,
    E_TYPE_ROAD_MUSEUM_PVP = 5,
    E_TYPE_RoYAL = 6,
    E_TYPE_TEAM_PVP = 7,
    E_TYPE_TEAM_PVE = 8,
    E_TYPE_RoYAL_SD = 9,
    E_TYPE_FAIT = 14,
    E_TYPE_STANDARD = 15,
    E_TYPE_FAIRBATTLE = 16,
    E_TYPE_STANDARDBATTLE = 17,
    E_MAX = 18,
}
