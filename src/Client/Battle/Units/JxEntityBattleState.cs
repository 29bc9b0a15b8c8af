/*
 * Gives each state of a unit a fixed number, in bands: 0 to 8 for general states, 100 to 106 for
 * attacks, 201 and 202, 1001 to 1007, then E_DEAD with E_MAX one above it. A member added without
 * a number takes the previous one plus one.
 */
namespace Fernreach.Client.Battle.Units;

/// <summary>What a unit is doing, as the rest of the battle sees it.</summary>
public enum JxEntityBattleState
{
    E_START = 0,
    E_IDLE = 1,
    E_RUNNING_TO_TARGET = 2,
    E_RUNNING_BACK = 3,
    E_PREPARE_TO_ATTACK = 4,
    E_MOVE_AHEAD = 5,
    E_VICTORY = 6,
    E_APPEAR = 7,
    E_CHANGE_RB = 8,
    E_NORMAL_ATTACK = 100,
    E_CRITICAL_ATTACK = 101,
    E_NORMAL_SKILL_ATTACK = 102,
    E_SUPER_SKILL_ATTACK = 103,
    E_COMBINATION_SKILL_ATTACK = 104,
    E_SUPER_SKILL_PRE_QTE = 105,
    E_BE_HITTED = 201,
    E_BE_CATCHING = 202,
    E_STUN = 1001,
    E_SLEEP = 1002,
    E_STONE = 1003,
    E_FROZEN = 1004,
    E_CHAOS = 1005,
    E_SILENCE = 1006,
    E_NUMB = 1007,
    E_DEAD = 44444444,
    E_MAX = 44444445,
}
