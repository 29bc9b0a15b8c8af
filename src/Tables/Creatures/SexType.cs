namespace Fernreach.Tables.Creatures;

/// <summary>A creature's gender. Some species have none.</summary>
public enum SexType
{
    E_MALE = 1,
    E_FEMALE = 2,
    E_NULL = 3,
    E_MAX = 4,
}
