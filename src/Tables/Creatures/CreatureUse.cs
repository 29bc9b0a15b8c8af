namespace Fernreach.Tables.Creatures;

/// <summary>What a creature may be wanted for. <see cref="DutyRules"/> says which duties stand in the way.</summary>
public enum CreatureUse
{
    // It is gone afterwards.
    Release,
    Auction,
    Breeding,
    Exchange,
    Meal,
    HandIn,

    // It comes back, or can be taken back.
    Nest,
    Group,
    Mission,
    Team,
}
