/*
 * Turns held items into materials, materials into items, and an item on a creature into its next
 * grade. Each handler looks up its table row and refuses if there is none, then charges, and then
 * grants the result or, in Strengthen, swaps the item id on the creature.
 */
namespace Fernreach.Server.Items.Equipment;

/// <summary>Breaks held items down, puts them together and raises their grade.</summary>
public sealed class Workshop : Feature
{
    private Inventory Inventory => Get<Inventory>();

    [Handles(ProtocolId.E_BELONGING_RESOLVE_251119)]
    private void Resolve(EquipmentDisComposCS request)
    {
        var materials = Inventory.Row(request.itemId).m_equipEffectInfo?.DecomposeYield() ?? [];
        Require(materials.Count > 0, "That cannot be broken down.");
        Require(request.count > 0, "Choose how many to break down.");
        // Charging first can free a place in the bag, since an item that runs out is no longer
        // counted there.
        Inventory.Charge(request.itemId, request.count);
        // The cast comes before the multiplication, so that a large yield cannot overflow 32 bits.
        materials.ForEach(stack => Inventory.GrantIfRoom(stack.ItemId, (long)stack.Count * request.count));
    }

    [Handles(ProtocolId.E_BELONGING_COMPOUND_251120)]
    private void Compound(EquipmentComposCS request)
    {
        var recipe = Tables.Items.m_equipmentDecomposeList.Find(row => row.m_synthesisId == request.itemId)
            ?? throw new Refusal("The workshop cannot make that.");
        recipe.m_matItemList.ForEach(need => Inventory.Charge(need.m_id, need.m_amount));
        Inventory.GrantIfRoom(recipe.m_synthesisId, 1);
    }

    /// <summary>Every grade is an item of its own, which takes the place of the last.</summary>
    [Handles(ProtocolId.E_BELONGING_STRENGTHEN_251121)]
    private void Strengthen(EquipmentStrengthen1CS request)
    {
        var held = Get<Roster>().Edit(request.id).equipments.Find(held => held.itemId == request.itemId)
            ?? throw new Refusal("That creature is not holding that item.");
        var effect = Inventory.Row(held.itemId).m_equipEffectInfo;
        // An item without an equip effect gives null here and matches no row, so effect is known
        // to be set below.
        var next = Tables.Items.m_itemEquipEffectList.Find(row => row.m_effectId == effect?.m_nextGrade)
            ?? throw new Refusal("That item cannot be made any stronger.");
        // The cost belongs to the present grade, not the next.
        effect!.StrengthenCost().ForEach(cost => Inventory.Charge(cost.ItemId, cost.Count));
        held.itemId = next.m_itemId;
    }
}
