namespace Fernreach.Tables.Moves;

/// <summary>Whom a move is aimed at where more than two sides fight: its row's target type.</summary>
public enum MoveReach
{
    OneOpponent = 1,
    User,
    AllOpponents,
    OwnSide,
    Everyone,
    Anyone,
}
