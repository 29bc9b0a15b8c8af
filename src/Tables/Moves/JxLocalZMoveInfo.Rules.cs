namespace Fernreach.Tables.Moves;

public partial class JxLocalZMoveInfo
{
    public static readonly int[] FollowMegaForm = [170100006, 170100150];

    /// <summary>The species whose special move a creature has: for a few, that of the mega form once one is chosen.</summary>
    public static int SpeciesFor(Card card, JxLocalCharacterInfo species) =>
        species.IsOf(FollowMegaForm) && card.megaCardId != 0 ? card.megaCardId : card.cardId;
}
