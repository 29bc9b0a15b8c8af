namespace Fernreach.Client.Creatures.Store;

/// <summary>Whether the team-entry window picks attackers or defenders.</summary>
public enum GoGameStyle
{
    GOGAME_ATTACK = 0,
    GOGAME_DEFEND = 1,
}

/// <summary>Whether the team-entry window was opened with a team of its caller's.</summary>
public enum GoGameOpenStyle
{
    GOGAMEOPEN_NO = 0,
    GOGAMEOPEN_YES = 1,
}

/// <summary>The pool and size of a summon.</summary>
public enum LotteryResultStyle
{
    SHOW_GOLD_ONE = 0,
    SHOW_GOLD_TEN = 1,
    SHOW_DIAMOND_ONE = 2,
    SHOW_DIAMOND_TEN = 3,
    SHOW_VIP_ONE = 4,
    SHOW_VIP_TEN = 5,
}

/// <summary>The difficulty tiers of the four kings.</summary>
public enum FourKingsLvStyle
{
    FOURKINGS_ONE = 0,
    FOURKINGS_TWO = 1,
    FOURKINGS_THREE = 2,
    FOURKINGS_FOUR = 3,
}
