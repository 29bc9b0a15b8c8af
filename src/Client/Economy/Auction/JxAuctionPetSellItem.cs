/*
 * Shows a creature lot that the player is selling. Init fills the common parts, then the slot, and
 * may run again with another lot.
 */
namespace Fernreach.Client.Economy.Auction;

/// <summary>One of the player's own creature lots.</summary>
public class JxAuctionPetSellItem : LotRow
{
    [Bound]
    public JxUICharacterBaseSlot PetSlot = null!;

    public static JxAuctionPetSellItem Create(SceneObject parent, AuctionItem info) =>
        Create<JxAuctionPetSellItem>("AuctionPetSellItem", parent, info);

    public override void Init(AuctionItem info)
    {
        base.Init(info);
        ShowCreature(PetSlot);
    }
}
