/*
 * Removes the chosen creatures and grants the merged drops of their species in one go. All checks
 * come first, then the drops are rolled, and only then do the creatures leave the roster.
 */
namespace Fernreach.Server.Creatures;

/// <summary>Lets creatures go, for whatever their species leaves behind.</summary>
public sealed class Releases : Feature
{
    [Handles(ProtocolId.E_RECHARGE_LIGHTTEMPLE_MSG_1406)]
    private void Release(CardDecomposeCS request)
    {
        var roster = Get<Roster>();
        // Without Distinct, an id sent twice would be rewarded twice.
        var cards = request.usingCardIds.Distinct().Select(roster.Owned).ToList();
        Require(cards.Count > 0, "Choose a creature to release.");
        Require(!cards.Exists(card => card.locked), "A locked creature cannot be released.");
        Require(Get<Formations>().Members().Exists(member => !request.usingCardIds.Contains(member.id)), "Your team needs at least one creature.");
        // Each creature rolls for itself, so two of one species give two rolls. A drop id of 0
        // means the species leaves nothing.
        var reward = Inventory.Merge(cards.Select(card => roster.Species(card.cardId).m_ReleaseDropId).Where(id => id != 0).SelectMany(id => Get<Inventory>().Roll(id)));
        cards.ForEach(roster.Remove);
        Get<Inventory>().Grant(reward);
        var reply = new CardDecomposeSC();
        reply.reward.AddRange(reward.Select(stack => new ElvesReward { itemid = stack.itemId, itemnum = stack.itemCount }));
        Reply(reply);
    }
}
