/*
 * Remembers which formulas a player has found and makes items from them. Unlock listens for gained
 * items, saves each formula that the item unlocks and collects it in _found, which Flush sends as
 * one message. Make accepts saved formulas alone and charges materials and a further cost before
 * it grants one item.
 */
namespace Fernreach.Server.Items.Forging;

public sealed class FormulaBookState() : SavedState("formulas")
{
    /// <summary>The unlocked formulas, by the item that they make.</summary>
    public List<int> Known { get; set; } = [];
}

/// <summary>Formulas: each is found on first gaining its unlocking material, and can be made from then on.</summary>
public sealed class FormulaBook : Feature<FormulaBookState>
{
    private FormulaUnlockCS _found = new();

    public override void Flush()
    {
        if (_found.id.Count > 0)
            Push(ProtocolId.E_MATERIALCOMPOUND_DEBLOCKING_260002, _found);
        // A new message, not a cleared one, keeps later finds out of the one already pushed.
        _found = new();
    }

    [Handles(ProtocolId.E_MATERIALCOMPOUND_GETDATA_260000)]
    private FormulaListInfoSC List()
    {
        FormulaListInfoSC list = new();
        list.infos.AddRange(State.Known.Select(id => new Formula { id = id }));
        return list;
    }

    [Handles(ProtocolId.E_MATERIALCOMPOUND_260001)]
    private FormulaComposeSC Make(FormulaComposeCS request)
    {
        var formula = Tables.Items.m_CompositionList.Find(row => row.itemId == request.id);
        if (formula == null || !State.Known.Contains(request.id))
            throw new Refusal("You have not found this formula yet.");
        var inventory = Get<Inventory>();
        // Material slots with id 0 or less are skipped.
        foreach (var need in formula.materials.Where(need => need.m_materialId > 0))
            inventory.Charge(need.m_materialId, need.m_materialNum);
        inventory.Charge(formula.costItemId, formula.costNum);
        inventory.IsSilent = true;
        inventory.GrantIfRoom(formula.itemId, 1);
        return new() { id = formula.itemId };
    }

    [Listens]
    private void Unlock(ItemGained gain)
    {
        foreach (var formula in Tables.Items.m_CompositionList.Where(row => row.unLockMaterialId == gain.Item.m_id))
        {
            // One material may unlock several formulas, and gaining it again must neither list nor
            // announce them twice.
            if (State.Known.Contains(formula.itemId))
                continue;
            State.Known.Add(formula.itemId);
            _found.id.Add(formula.itemId);
        }
    }
}
