namespace Fernreach.Client.Battle.Units;

/// <summary>Whose side a unit is on.</summary>
public enum CampType
{
    E_START,
    E_PLAYER,
    E_ENEMY,
    E_MAX,
}
