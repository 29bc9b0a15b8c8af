namespace Fernreach.Tables.Modes;

/// <summary>What a side does with its turn.</summary>
public enum JxBattleActionType
{
    NONE = 0,
    USE_SKILL = 1,
    CHANGE_RB = 2,
    TURN_END = 3,
    USE_ITEM = 4,
    USE_NULL = 5,
    ENTER_SCENE = 6,

    /// <summary>The action is over, or was dropped from the queue.</summary>
    DO_NOTHING = 999,
    MAX = 1000,
}
