/*
 * Draws hatching parents and prices and opens the publishing panel; AsCard turns a parent's data
 * into a card that ShowBare can draw.
 */
namespace Fernreach.Client.Creatures.Hatching;

/// <summary>What the windows of hatching with others draw alike.</summary>
public static class HatchViews
{
    public static Card? AsCard(this HatchAttribute? parent)
    {
        // No parent gives no card, which ShowBare draws as an empty slot.
        if (parent == null)
            return null;
        var card = new Card
        {
            cardId = parent.cardId,
            gender = parent.gender,
            level = parent.level,
            personalityId = parent.personalityId,
            star = parent.star,
            awakenLevel = parent.awakenLevel,
            quality = parent.quality,
            hp = 1,
        };
        // The abilities are added to the card's own list, so the card does not share the parent's.
        card.individualAbility.AddRange(parent.ability);
        return card;
    }

    /// <summary>An icon without its name; empty for no creature.</summary>
    public static void ShowBare(this JxUICharacterBaseSlot slot, Card? card)
    {
        // Cleared first, so that nothing of a former creature remains when the card is null.
        slot.Clear();
        slot.Create(card);
        slot.HideNameLabel(true);
    }

    public static void ShowPrice(Sprite icon, Label count, int itemId, int amount)
    {
        icon.ShowItemIcon(JxItemDataMgr.SharedInstance.GetLocalItemInfo(itemId));
        count.Text = $"{amount}";
    }

    public static void OpenPublishing() => WindowPopupBase.F_Create<JxHatchPetSelectPanel>(new WP_PetHatchPanelData());
}
