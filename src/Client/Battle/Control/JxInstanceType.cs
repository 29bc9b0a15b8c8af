namespace Fernreach.Client.Battle.Control;

/// <summary>The kinds of battle. The kind picks the arena, the turn driver and the report at the end.</summary>
public enum JxInstanceType
{
    /// <summary>A wild creature.</summary>
    E_TYPE_NORMAL,

    /// <summary>A trainer or a story stage.</summary>
    E_TYPE_NPC,
    E_TYPE_DRAGON_CORRIDOR,

    /// <summary>The arena, against another player's stored team.</summary>
    E_PVP,
    E_TYPE_MYTHICAL,
    E_TYPE_GUILD,
    E_PLUNDER,
    E_PLUNDER_FIGHT_BACK,
    E_STAR_PALACE,
    E_FIRST_BATTLE,
    E_REAL_PVP,
    E_CHAMPION,
    E_PVP_ROYAL,
    E_PVP_DOUBLE,
    E_PVP_TRIPLE,
    E_PVP_ROTATION,

    /// <summary>Two players against two.</summary>
    E_PVP_MULTY,

    /// <summary>The two-player dungeon.</summary>
    E_PVE_DOUBLE,
    E_SAFARI_TYPE,
    E_DAY_BOSS,
    E_GOLD,
    E_EXP,
    E_FairBattle,
    E_GUILD_BOSS,
    E_MAX,
}
