namespace Fernreach.Client.Battle.Control;

/// <summary>The kinds of battle.</summary>
public enum JxInstanceType
{
    E_TYPE_NORMAL = 0,
    E_TYPE_NPC = 1,
    E_TYPE_DRAGON_CORRIDOR = 2,
    E_PVP = 3,
    E_TYPE_MYTHICAL = 4,
    E_TYPE_GUILD = 5,
    E_PLUNDER = 6,
    E_PLUNDER_FIGHT_BACK = 7,
    E_STAR_PALACE = 8,
    E_FIRST_BATTLE = 9,
    E_REAL_PVP = 10,
    E_CHAMPION = 11,
    E_PVP_ROYAL = 12,
    E_PVP_DOUBLE = 13,
    E_PVP_TRIPLE = 14,
    E_PVP_ROTATION = 15,
    E_PVP_MULTY = 16,
    E_PVE_DOUBLE = 17,
    E_SAFARI_TYPE = 18,
    E_DAY_BOSS = 19,
    E_GOLD = 20,
    E_EXP = 21,
    E_FairBattle = 22,
    E_GUILD_BOSS = 23,
    E_MAX = 24,
}
