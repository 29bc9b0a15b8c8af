namespace Fernreach.Tables.Modes;

/// <summary>What a request does to the league team.</summary>
public enum LeagueTeamChange
{
    Add = 1,
    Remove = 2,
    Order = 3,
}

/// <summary>The reward of a league grade that has been reached.</summary>
public enum LeagueRewardState
{
    Due = 1,
    Claimed = 2,
}

/// <summary>How far a player's run in the draft cup has come.</summary>
public enum DraftStage
{
    NoEntry = 0,
    Running = 1,
    Over = 2,
}
