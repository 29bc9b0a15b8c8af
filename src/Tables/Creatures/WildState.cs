namespace Fernreach.Tables.Creatures;

/// <summary>What has become of a creature of a lure or a patch.</summary>
public enum WildState
{
    Free = 0,
    Defeated = 1,
    Caught = 2,
}
