/*
 * Builds the exact teams that the battle tests need. Recruit makes a card and adds it to the
 * roster, With adjusts it in passing, and Field puts the cards into the team by their ids, so they
 * must be in the roster by then.
 */
namespace Fernreach.Journeys.Battle;

internal static class TeamArranging
{
    public const int Frondeer = 170100001,
        Kilnail = 170100004,
        Calderax = 170100006,
        Puddlit = 170100007;

    /// <summary>A new creature for the player that knows just these moves and has no characteristic.</summary>
    public static Card Recruit(this Player player, int species, int level, params SkillId[] moves)
    {
        var roster = player.Get<Roster>();
        var card = roster.Roll(species, level);
        card.characteristicId = 0;
        // The rolled moves go first, or they would stand beside the chosen ones and shift their
        // places.
        card.skills.Clear();
        roster.Learn(card, moves.Select(move => (int)move));
        return roster.Add(card, present: false);
    }

    /// <summary>
    /// Changes the card itself and returns the same one, so it fits inside a call to Field.
    /// </summary>
    public static Card With(this Card card, Action<Card> change)
    {
        change(card);
        return card;
    }

    public static void Field(this Player player, params Card[] team) =>
        player.Get<Formations>().Set(TeamType.E_TYPE_PVE, [.. team.Select(card => card.id)]);
}
