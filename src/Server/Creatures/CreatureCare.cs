/*
 * Handles what a player does with a single creature day to day: locking, renaming, feeding
 * potions, giving and taking held items, and releasing it for materials. Cards come from Roster
 * and items go through Inventory, so this class keeps no state of its own. It also answers two
 * events: it reports a locked creature as held when another feature wants it, and returns held
 * items when a creature is claimed. Giving, taking back and claiming share ReturnHeld, which puts
 * an item back in the inventory and clears its position.
 */
namespace Fernreach.Server.Creatures;

/// <summary>The everyday care of creatures: names, locks, potions, held items and release.</summary>
public sealed class CreatureCare : Feature
{
    private const int LongestName = 12;
    private const int RenameCrystals = 10;
    private const int HeldPositions = 2;

    private Roster Roster => Get<Roster>();
    private Inventory Inventory => Get<Inventory>();

    /// <summary>A name as a creature may bear it; refuses any other.</summary>
    public static string CheckedName(string? typed)
    {
        // A missing name becomes an empty one and then has to pass the same checks; outer spaces
        // are dropped before the length is measured.
        var name = (typed ?? "").Trim();
        Require(VisibleText.IsIn(name) && name.TypedLength <= LongestName, "That name is too short or too long.");
        Require(
            !name.Any(letter => char.IsControl(letter) || letter is '[' or ']'),
            "A name cannot contain those characters."
        );
        return name;
    }

    [Handles(ProtocolId.E_ELF_CENTER_1421)]
    private void ToggleLocks(CardLockCS request)
    {
        // Without Distinct, an id sent twice would be toggled twice and end up as it began.
        foreach (var card in request.cardId.Distinct().Select(Roster.Edit))
            card.locked = !card.locked;
    }

    [Handles(ProtocolId.E_CHARACTER_RENAME_1424)]
    private CardChangeNameSC Rename(CardChangeNameCS request)
    {
        var (card, name) = (Roster.Edit(request.cardId), CheckedName(request.newName));
        // The first name is free, and so is sending the present name again.
        if (card.name != "" && card.name != name)
            Inventory.Charge(ItemId.E_CRYSTAL, RenameCrystals);
        card.name = name;
        return new()
        {
            cardId = card.id,
            isChange = true,
            name = name,
        };
    }

    /// <summary>Potions that were given one by one.</summary>
    [Handles(ProtocolId.E_CHARACTER_USING_EXP_POTION_1402)]
    private void FeedEach(CardUpgradeCS request)
    {
        long gained = 0;
        foreach (var fed in request.datalist)
        {
            var card = Roster.Owned(fed.cardId);
            foreach (var potion in fed.usingItems)
            {
                int each = ExperienceOf(potion.itemId);
                Require(each > 0 && potion.num > 0, "That gives no experience.");
                Inventory.UseUp(potion.itemId, potion.num);
                // Multiplied as long and capped, since a large potion count could overflow an int.
                // AddExp's result is summed to tell whether the request achieved anything.
                gained += Roster.AddExp(card, (int)Math.Min((long)each * potion.num, int.MaxValue));
            }
        }
        // Judged over the whole request, so a creature that gains nothing is accepted as long as
        // another one gains.
        Require(gained > 0, "A creature cannot rise above your own level.");
    }

    /// <summary>Spends as few potions as reach the level, or all there are.</summary>
    [Handles(ProtocolId.E_CHARACTER_UP_GREADE_1418)]
    private void FeedPotions(CardUpgradeByButtonCS request)
    {
        var (card, each) = (Roster.Owned(request.petId), ExperienceOf(request.itemId));
        Require(each > 0 && request.level > 0, "That gives no experience.");
        // The target is cut to what the player's level and the highest level allow. A creature at
        // 28 whose player is at 30 gets 2 levels from a request for 5; at 30 it gets 0 and is
        // refused.
        var levels = Math.Min(
            request.level,
            Math.Min(Get<Profile>().State.Level, JxLocalCharacterList.MaxLevel) - card.level
        );
        Require(levels > 0, "A creature cannot rise above your own level.");

        // Sums the experience of each level to be left, starting with the present one, less what
        // the creature has already gathered in it.
        var needed = Enumerable.Range(card.level, levels).Sum(Tables.Pets.ExpToLeave) - card.exp;
        // Rounds up, then limits the count to the potions in stock: 250 needed at 100 each takes
        // 3, or 2 if only 2 are there. The lower bound of 1 means UseUp is not called with zero.
        var count = Math.Max(Math.Min((needed + each - 1) / each, Inventory.Count(request.itemId)), 1);
        Inventory.UseUp(request.itemId, count);
        Roster.AddExp(card, count * each);
    }

    [Handles(ProtocolId.E_EQUIP_1411)]
    private void Hold(PutOnEquipmentCS request)
    {
        var (card, item) = (Roster.Edit(request.cardId), Inventory.Row(request.itemId));
        Require(
            request.pos is > 0 and <= HeldPositions
                && item
                    is {
                        m_isPiece: false,
                        Kind: ItemType.E_FRUIT or ItemType.E_BATTLE_EQUIPMENT or ItemType.E_HATCH_EQUIPMENT
                    },
            "A creature cannot hold that."
        );
        // The list restricts the item only if its first entry is above 0. A missing list, an empty
        // one or one that starts with 0 suits every species.
        Require(
            item.m_equipEffectInfo?.m_requirePetIdList is not ([> 0, ..] and var owners)
                || Roster.Species(card.cardId).IsOf(owners),
            "That item is meant for another species."
        );
        // The new item is paid for before the old one returns, so the item coming off cannot pay
        // for the one going on. Clearing the position before the Add keeps it to one item.
        Inventory.Charge(item.m_id, 1);
        ReturnHeld(card, request.pos);
        card.equipments.Add(new() { itemId = item.m_id, pos = request.pos });
    }

    /// <summary>
    /// An empty position and one that does not exist both make ReturnHeld return false, and both
    /// are refused alike.
    /// </summary>
    [Handles(ProtocolId.E_UNLOAD_1477)]
    private void TakeBack(TakedownEquipmentCS request) =>
        Require(ReturnHeld(Roster.Edit(request.petId), request.pos), "That creature is not holding anything.");

    [Handles(ProtocolId.E_RECHARGE_LIGHTTEMPLE_MSG_1406)]
    private CardDecomposeSC Release(CardDecomposeCS request)
    {
        Require(request.usingCardIds.Count > 0, "Choose a creature first.");
        request.usingCardIds.ForEach(Get<Formations>().TurnAway);
        // The spread runs the whole lazy chain here, so all the creatures are consumed and their
        // materials rolled before anything is granted.
        var left = Inventory.Merge([
            .. request.usingCardIds.Select(id => Roster.Consume(id, CreatureUse.Release)).SelectMany(MaterialsOf),
        ]);
        Inventory.Grant(left);
        var reply = new CardDecomposeSC();
        reply.reward.AddRange(left.Select(stack => new ElvesReward { itemid = stack.itemId, num = stack.itemCount }));
        return reply;
    }

    [Listens]
    private void Answer(CreatureWanted wanted)
    {
        // Hold ignores the answer if the lock does not forbid this use, so a locked creature can
        // still be free for some uses.
        if (wanted.Card.locked)
            wanted.Hold(CreatureDuty.Locked, "is locked.");
    }

    /// <summary>Whatever a creature is used up for, the player keeps what it held.</summary>
    [Listens]
    private void KeepHeldItems(CreatureClaimed claimed)
    {
        for (var pos = 1; pos <= HeldPositions; pos++)
            ReturnHeld(claimed.Card, pos);
    }

    /// <summary>0 for anything but a potion.</summary>
    private int ExperienceOf(int itemId) =>
        Inventory.Row(itemId) is { Kind: ItemType.E_EXP_POTION } potion
            ? Tables.Drop(potion.m_packageReference)?.m_dropInfoList[0].m_amount ?? 0
            : 0;

    /// <summary>
    /// Returns false, and grants nothing, when the position is empty. Callers may therefore clear a
    /// position without looking first.
    /// </summary>
    private bool ReturnHeld(Card card, int pos)
    {
        if (card.equipments.Find(held => held.pos == pos) is not { } item)
            return false;
        Inventory.Grant(item.itemId, 1);
        return card.equipments.Remove(item);
    }

    private IEnumerable<ItemMsg> MaterialsOf(Card card)
    {
        var row = Tables.Items.m_DisintegrateList.Find(row => row.m_petID == card.cardId)
            ?? throw new Refusal("That creature will not leave you.");
        // Each material is rolled on its own, with its rate in percent: Next(100) gives 0 to 99,
        // so 100 always passes and 0 never does.
        foreach (
            var material in row.m_materials.Where(material =>
                material.m_materialId > 0 && Random.Next(100) < material.m_materialRate
            )
        )
        {
            // The amount is a single number or a range with both ends included. "2,5" gives 2 to
            // 5, as Next leaves out its upper bound, and "3" always gives 3.
            var range = TableText.Numbers(material.m_materialNum, ',');
            yield return Inventory.Stack(material.m_materialId, Random.Next(range[0], range[^1] + 1));
        }
    }
}
