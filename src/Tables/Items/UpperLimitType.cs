namespace Fernreach.Tables.Items;

/// <summary>The capacities that the game server limits.</summary>
public enum UpperLimitType
{
    Bag = 1,
    SingleItem,
    Computer,
    Hatch,
}
