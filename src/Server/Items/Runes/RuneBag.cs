/*
 * Keeps a player's spare runes in saved state and moves them between that store and the rune lists
 * in the creatures' records. Request handlers look runes up with Worn or Unworn, change them and
 * end in SendChanges, which sets a flag that the next Flush turns into one push of the list.
 * Gained items become runes in Keep, which is why fusing and stocking up grant items instead of
 * adding runes themselves. When a creature is claimed, KeepWorn brings its runes back to the spare
 * ones.
 */
namespace Fernreach.Server.Items.Runes;

public sealed class RuneBagState() : SavedState("runes")
{
    /// <summary>The runes that no creature wears. Worn ones are part of their creature's record.</summary>
    public List<Rune> Unworn { get; set; } = [];
}

/// <summary>No two runes share an id, whoever owns them.</summary>
public sealed class RuneIds() : SavedState("rune-ids")
{
    /// <summary>
    /// The id given out last. Keep raises it before use, so the first rune gets 1.
    /// </summary>
    public long Last { get; set; }
}

/// <summary>Owning, wearing, strengthening and fusing runes.</summary>
public sealed partial class RuneBag : Feature<RuneBagState>
{
    private const int StockedStars = 3;

    /// <summary>
    /// Flush sends the list and clears this, so several changes before it cost one push.
    /// </summary>
    private bool _hasChanged;

    private Roster Roster => Get<Roster>();
    private Inventory Inventory => Get<Inventory>();
    private JxLocalRuneSys Table => Tables.Runes;

    public override void Flush()
    {
        if (_hasChanged)
            Push(ProtocolId.E_EADEAVOR_GETLIST_1701, List());
        _hasChanged = false;
    }

    [Handles(ProtocolId.E_EADEAVOR_GETLIST_1701)]
    private RuneListSC List()
    {
        RuneListSC list = new();
        list.runes.AddRange(State.Unworn);
        return list;
    }

    [Handles(ProtocolId.E_EADEAVOR_WEAR_1702)]
    private void Wear(InlayRuneCS request)
    {
        // A rune that another creature wears is not in State.Unworn, so it is refused here until
        // it has been taken off.
        PutOn(Roster.Edit(request.cardId), Unworn(request.inlayRuneId));
        SendChanges();
    }

    [Handles(ProtocolId.E_EADEAVOR_GETDOWN_1703)]
    private void TakeOff(TakeRuneCS request)
    {
        var (card, rune) = Worn(request.takeRuneIds) ?? throw new Refusal("None of your creatures wears that rune.");
        card.runes.Remove(rune);
        State.Unworn.Add(rune);
        SendChanges();
    }

    /// <summary>Puts on the runes with which the creature has the most power. Among equals those stay that are worn already.</summary>
    [Handles(ProtocolId.E_EADEAVOR_OneKey_1705)]
    private void WearBest(OneKeyInlayRuneCS request)
    {
        var card = Roster.Edit(request.cardId);
        // ToList fixes the choice before PutOn starts to change card.runes. Runes in both sets are
        // left alone, and PutOn empties no slot but the one it fills.
        foreach (var rune in BestFor(card).Except(card.runes).ToList())
            PutOn(card, rune);
        SendChanges();
    }

    [Handles(ProtocolId.E_EADEAVOR_STRONG_1704)]
    private StrengthenRuneSC Strengthen(StrengthenRuneCS request)
    {
        // Worn runes are searched first, because finding one there also marks its wearer, whose
        // bonuses change with the rune.
        var rune = Worn(request.runeId)?.Rune ?? Unworn(request.runeId);
        var (curve, oldLevel) = (Table.CurveOf(KindOf(rune)), rune.runeLevel);
        Require(oldLevel < curve.Count, "That rune is at its highest level.");
        // Without this, UseUp would take a spare rune out of State.Unworn while it is being
        // strengthened, and it would be lost.
        Require(!request.useRuneIds.Contains(rune.id), "A rune cannot be fed to itself.");
        // What a fed rune costs and yields comes from the table row of its kind and level.
        // Experience it had gathered towards its next level is not counted.
        var fodder = UseUp(request.useRuneIds).ConvertAll(used => Table.Level(KindOf(used), used.runeLevel)!);
        Inventory.Charge(ItemId.E_GOLD, fodder.Sum(row => (long)row.m_strengtheningCost));

        var exp = rune.runeExp + fodder.Sum(row => (long)row.m_strengtheningExp);
        // Row runeLevel - 1 holds what the step to the next level takes. With steps of 100 and
        // 200, a level 1 rune with 350 pays both and stands at level 3 with 50 left.
        for (; rune.runeLevel < curve.Count && exp >= curve[rune.runeLevel - 1].m_runeExp; rune.runeLevel++)
            exp -= curve[rune.runeLevel - 1].m_runeExp;
        // At the highest level there is no next step to save for, so the rest is dropped: if level
        // 3 were the last, the 50 would become 0.
        rune.runeExp = rune.runeLevel < curve.Count ? (int)exp : 0;
        SendChanges();
        return new() { rune = rune, isUpLv = rune.runeLevel > oldLevel };
    }

    /// <summary>The new rune is of any suit and slot.</summary>
    [Handles(ProtocolId.E_EADEAVOR_Fuse_1706)]
    private void Fuse(FuseRuneCS request)
    {
        // One pattern refuses both a star count without a table row and a row that asks for no
        // runes.
        if (Table.Fusion(request.runeStar) is not { m_fuseRuneNum: > 0 } fusion)
            throw new Refusal("No rune of that many stars can be fused.");
        Require(request.runeId.Count == fusion.m_fuseRuneNum, $"This fusion takes {fusion.m_fuseRuneNum} runes.");
        // UseUp has taken out every named rune before the first star is compared, so worn and
        // repeated runes are refused here as well.
        Require(
            UseUp(request.runeId).TrueForAll(rune => KindOf(rune).m_runeStar == fusion.m_fuseRuneStar),
            "Each rune must have one star fewer than the new one."
        );
        foreach (var cost in fusion.m_CostItem.Where(cost => cost.m_ItemId > 0))
            Inventory.Charge(cost.m_ItemId, cost.m_ItemNum);
        // Every kind with the new star count is equally likely.
        var outcomes = Table.m_RuneConfig.FindAll(kind => kind.m_runeStar == fusion.m_runeStar);
        Inventory.Grant(outcomes[Random.Next(outcomes.Count)].m_runeId, 1);
        SendChanges();
    }

    [Listens]
    private void Keep(ItemGained gain)
    {
        // The kind is tested in the loop condition, so other items add nothing. Runes do not
        // stack: a gain of 3 makes three entries at level 1, each with its own id.
        for (var i = 0; gain.Item.Kind == ItemType.E_RUNE && i < gain.Count; i++)
        {
            State.Unworn.Add(
                new()
                {
                    id = ++Call.Shared<RuneIds>().Last,
                    runeId = gain.Item.m_id,
                    runeLevel = 1,
                }
            );
            _hasChanged = true;
        }
    }

    /// <summary>Whatever a creature is used up for, the player keeps its runes.</summary>
    [Listens]
    private void KeepWorn(CreatureClaimed claimed)
    {
        // The count must be read before Clear empties the list, and |= keeps a change that was
        // noted earlier.
        _hasChanged |= claimed.Card.runes.Count > 0;
        State.Unworn.AddRange(claimed.Card.runes);
        claimed.Card.runes.Clear();
    }

    [Listens]
    private void AddBonuses(GatheringBonuses bonuses) => Add(Table.BonusesOf(bonuses.Card.runes), bonuses);

    /// <summary>
    /// Shared with the trial sets of BestFor, so the choice of runes reckons as the real bonuses
    /// do. Move power is tested first, since it has its own total and is not cast to a creature's
    /// stat. Flat points lose any fraction in the cast.
    /// </summary>
    private static void Add(IEnumerable<JxLocalRunesProperty> gains, GatheringBonuses bonuses)
    {
        foreach (var bonus in gains)
        {
            if (bonus.m_attributeType == JxLocalRunesProperty.MovePower)
                bonuses.MovePowerShare += bonus.Gain;
            else if (bonus.m_percentageType == JxLocalRunesProperty.Factor)
                bonuses.AddShare((PBCardAblityType)bonus.m_attributeType, bonus.Gain);
            else
                bonuses.AddPoints((PBCardAblityType)bonus.m_attributeType, (int)bonus.Gain);
        }
    }

    [Prepares(PreparedSave.WellStocked, Phase = LoginPhase.Items)]
    private void StockUp()
    {
        foreach (var kind in Table.m_RuneConfig.Where(kind => kind.m_runeStar <= StockedStars))
            Inventory.Grant(kind.m_runeId, 1);
    }

    /// <summary>The rune window redraws on the list, so the wearer's record must be there before it.</summary>
    private void SendChanges()
    {
        Inventory.Flush();
        Roster.Flush();
        _hasChanged = true;
    }

    /// <summary>
    /// A rune whose id has no table row refuses whatever needs its kind or slot.
    /// </summary>
    private JxLocalRuneConfig KindOf(Rune rune) =>
        Table.Kind(rune.runeId) ?? throw new Refusal("That rune has lost its power.");

    private int SlotOf(Rune rune) => KindOf(rune).m_runePosition;

    private Rune Unworn(long id) =>
        State.Unworn.Find(rune => rune.id == id) ?? throw new Refusal("That is not one of your spare runes.");

    /// <summary>Finds a worn rune, and marks its wearer as changed.</summary>
    private (Card Wearer, Rune Rune)? Worn(long id)
    {
        foreach (var card in Roster.All)
            if (card.runes.Find(rune => rune.id == id) is { } worn)
                return (Roster.Edit(card.id), worn);
        // Null leaves the decision to the caller: TakeOff refuses, while Strengthen goes on to the
        // spare runes.
        return null;
    }

    /// <summary>
    /// Keeps to one rune per slot by sending the worn one back to the spares first. Callers pass a
    /// card from Roster.Edit, so that the change is noted.
    /// </summary>
    private void PutOn(Card card, Rune rune)
    {
        if (card.runes.Find(worn => SlotOf(worn) == SlotOf(rune)) is { } replaced)
        {
            card.runes.Remove(replaced);
            State.Unworn.Add(replaced);
        }
        State.Unworn.Remove(rune);
        card.runes.Add(rune);
    }

    /// <summary>A rune that is named twice is gone by the second time, which refuses the request.</summary>
    private List<Rune> UseUp(List<long> ids)
    {
        Require(ids.Count > 0, "Choose some runes first.");
        return ids.ConvertAll(id =>
        {
            var rune = Unworn(id);
            State.Unworn.Remove(rune);
            return rune;
        });
    }
}
