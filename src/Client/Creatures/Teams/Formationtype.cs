namespace Fernreach.Client.Creatures.Teams;

/// <summary>The modes for which a team can be put together. The server numbers them differently: see <see cref="TeamType"/>.</summary>
public enum Formationtype
{
    FORMATION_PVE = 1,
    FORMATION_PVP = 2,
    FORMATION_PVP2 = 3,
    FORMATION_PVP3 = 4,
    FORMATION_PVP_ROAD_MUSEUM = 5,
    FORMATION_PVP_FIRE = 6,
    FORMATION_PVP_WATER = 7,
    FORMATION_PVP_GRASS = 8,
    FORMATION_PVP_POISON = 9,
    FORMATION_PVP_ANIMAT = 10,
    FORMATION_PVP_GULIDWAR = 11,
    FORMATION_PVP_INSECT = 12,
    FORMATION_PVP_ROCK = 13,
    FORMATION_PVP_ROYAL = 14,
    FORMATION_PVP_ROYAL_SD = 15,
    FORMATION_PVP_TEAM_PVP = 16,
    FORMATION_PVP_TEAM_PVE = 17,
    FORMATION_SEND_TASK = 18,
    FORMATION_FAIR_PVP = 19,
    FORMATION_STANDARD_PVP = 20,
    MAX = 21,
}
