/*
 * Translates between the server's module message, which has one named field per function, and
 * lookups by SystemType. Read and Write list the same sixteen pairs in opposite directions, so a
 * pair added or changed in one must be matched in the other. Values pass through unchanged.
 */
using static Fernreach.Tables.Accounts.SystemType;

namespace Fernreach.Tables.Accounts;

/// <summary>Which field of the server's module message locks which function. 0 is open.</summary>
public static class ModuleFlags
{
    /// <summary>
    /// Builds a new dictionary on each call. It has keys for the listed systems only, so indexing
    /// it with another system throws; use TryGetValue for those.
    /// </summary>
    public static Dictionary<SystemType, int> Read(GetModuleInfoSC flags) =>
        new()
        {
            [E_TRAINING] = flags.training,
            [E_ACHTASK] = flags.achievement,
            [E_DAYTASK] = flags.dayTask,
            [E_RBFRIEND] = flags.social,
            [E_HUNTING] = flags.hunting,
            [E_KING] = flags.boss,
            [E_BATTLE_CENTER] = flags.arena,
            [E_PVP] = flags.allianceCompetitive,
            [E_RBSHOP] = flags.friendlyShop,
            [E_FIXED_EXCHANGE] = flags.staticExchange,
            [E_FLICKER_EXCHANGE] = flags.shiningExchange,
            [E_WONDER_EXCHANGE] = flags.miracleExchagne,
            [E_RB_CAPSULE_EGG] = flags.summon,
            [E_BOUNTY_MISSION] = flags.optionalTask,
            [E_CHAMPION_ROAD] = flags.champion,
            [E_GUILD] = flags.alliance,
        };

    /// <summary>
    /// Calls flagOf once for each field, so it must answer for all sixteen systems; an exception
    /// from it leaves no message.
    /// </summary>
    public static GetModuleInfoSC Write(Func<SystemType, int> flagOf) =>
        new()
        {
            training = flagOf(E_TRAINING),
            achievement = flagOf(E_ACHTASK),
            dayTask = flagOf(E_DAYTASK),
            social = flagOf(E_RBFRIEND),
            hunting = flagOf(E_HUNTING),
            boss = flagOf(E_KING),
            arena = flagOf(E_BATTLE_CENTER),
            allianceCompetitive = flagOf(E_PVP),
            friendlyShop = flagOf(E_RBSHOP),
            staticExchange = flagOf(E_FIXED_EXCHANGE),
            shiningExchange = flagOf(E_FLICKER_EXCHANGE),
            miracleExchagne = flagOf(E_WONDER_EXCHANGE),
            summon = flagOf(E_RB_CAPSULE_EGG),
            optionalTask = flagOf(E_BOUNTY_MISSION),
            champion = flagOf(E_CHAMPION_ROAD),
            alliance = flagOf(E_GUILD),
        };
}
