/*
 * Numbers the creature window's tabs; JxUICharacterBtnList makes buttons for only seven of these
 * values.
 */
namespace Fernreach.Client.Creatures.Details;

/// <summary>The tabs of the creature window.</summary>
public enum enCharacterWindowsType
{
    None = 0,
    Team = 1,
    MyComputer = 2,
    PersonalValue = 3,
    Awake = 4,
    UpgradeStar = 5,
    Evolution = 6,
    Upgrade = 7,
    Intimacy = 8,
    Mega = 9,
    Improve = 10,
}
