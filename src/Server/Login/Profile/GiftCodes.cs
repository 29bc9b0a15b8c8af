/*
 * Redeems the gift codes in the server's options for gold, crystals and a creature, and remembers
 * the used ones for each player.
 */
namespace Fernreach.Server.Login.Profile;

/// <summary>What a gift code grants.</summary>
public sealed record Gift(int Gold = 0, int Crystals = 0, int SpeciesId = 0);

public sealed class GiftCodesState() : SavedState("giftcodes")
{
    public HashSet<string> Redeemed { get; set; } = [];
}

/// <summary>Grants each of the server's gift codes once to a player.</summary>
public sealed class GiftCodes : Feature<GiftCodesState>
{
    private const int CreatureLevel = 5;

    [Handles(ProtocolId.E_EXCHANGE_CDKEY_MSG_6101)]
    private SendCDKeySC Redeem(SendCDKeyCS request)
    {
        // Codes are looked up and remembered in this one form, so " abc1 " and "ABC1" count as the
        // same code.
        var code = request.cdkey?.Trim().ToUpperInvariant() ?? "";
        // Before an unknown code is refused, it is tried as an invitation code, so that the
        // message can point to the right place.
        if (!Call.Options.GiftCodes.TryGetValue(code, out var gift))
            throw new Refusal(
                Call.FindPlayer(InvitationCode.OwnerOf(code)) == null ? "That code is not valid."
                : Get<Inviting>().HasEntered ? "That is an invitation code, and you have entered one already."
                : "That is an invitation code. Enter it under \"Today\", \"Enter code\"."
            );
        // Add returns false for a code that is in the set already.
        Require(State.Redeemed.Add(code), "You have already used that code.");
        ItemMsg[] money = [Inventory.Stack(ItemId.E_GOLD, gift.Gold), Inventory.Stack(ItemId.E_CRYSTAL, gift.Crystals)];
        // A gift without gold or crystals leaves a stack of 0, which is dropped.
        Get<Inventory>().Grant(money.Where(stack => stack.itemCount > 0));
        if (gift.SpeciesId != 0)
            Get<Roster>().Grant(gift.SpeciesId, CreatureLevel);
        return new() { cardId = gift.SpeciesId };
    }
}
