/*
 * Draws eight wild creatures with incense and keeps them in the save while the player defeats,
 * catches or fights them. Look must come first, since it stores the nearby patches that Burn draws
 * from. Defeat, Catch and Fight pick their targets through Choose, which accepts only creatures
 * that are still free. A battle's outcome comes back through events, and IsFighting tells whether
 * it concerns a drawn creature. Marks change the state of a drawn creature without removing it
 * from the list.
 */
namespace Fernreach.Server.Creatures.Catching;

public sealed class LureState() : SavedState("lure")
{
    /// <summary>They stay until the player puts the incense out.</summary>
    public List<Enemy> Drawn { get; set; } = [];
    /// <summary>
    /// Runs on from one burning to the next, so an id left over from an earlier row matches nothing
    /// in the new one.
    /// </summary>
    public int LastId { get; set; }

    /// <summary>The patches around the player when they last asked.</summary>
    public List<GrassInfo> Nearby { get; set; } = [];

    /// <summary>The last battle to begin was against a drawn creature.</summary>
    public bool IsFighting { get; set; }
}

/// <summary>Incense, which draws the creatures of the nearest patches to the player.</summary>
public sealed class Lure : Feature<LureState>
{
    public const int Draws = 8;
    public const int BurnCrystals = 15;
    private const int DefeatCrystals = 1;
    private const int FindTicket = JxLocalInscenseAutoPrice.FindTicket;
    private const int CatchTicket = JxLocalInscenseAutoPrice.CatchTicket;

    // Whether the window builds its row of creatures anew or only marks what has changed.
    private const int Rebuild = 0,
        Update = 2;

    private Inventory Inventory => Get<Inventory>();
    private GroupCatches Catches => Get<GroupCatches>();

    /// <summary>
    /// Worked out anew on each use. The join drops ids that the tables don't know, and the area is
    /// checked because the player may have moved on since the list was stored.
    /// </summary>
    private IEnumerable<(JxLocalRbGrassInfo Patch, int Distance)> Patches =>
        from near in State.Nearby
        join patch in Tables.Scene.m_GrassInfoList on near.grassId equals patch.m_grassId
        where patch.m_belongCheckPoint == Get<Whereabouts>().AreaId
        select (patch, near.distance);

    [Handles(ProtocolId.E_INSCENSE_INFO_1461)]
    private IncenseInfoSC Look(IncenseInfoCS request)
    {
        // A patch named twice would come through the join twice and be drawn from twice as often.
        State.Nearby = [.. request.infos.DistinctBy(near => near.grassId)];
        // The drawn are saved, so their species may have left the tables since.
        State.Drawn.RemoveAll(wild => Tables.Species(wild.petId) == null);
        return Describe(Rebuild);
    }

    [Handles(ProtocolId.E_INSCENSE_USEITEM_1462)]
    private void Burn()
    {
        Catches.RequirePerk();
        var reach = Tables.Personality.m_appearDisInfoList[0].m_mostNearDistance;
        var patches = Patches
            .Where(near => near.Distance < reach)
            .Select(near => Get<Wildlife>().PatchHere(near.Patch.m_grassId))
            .Where(patch => Get<Wildlife>().Odds(patch).Count > 0)
            .ToList();
        // Refuses before Pay and Clear, so the price and the earlier row are kept.
        Require(patches.Count > 0, "No creature is near enough to smell the incense.");
        Pay(FindTicket, BurnCrystals);
        State.Drawn.Clear();
        while (State.Drawn.Count < Draws)
        {
            // The patch is picked first, all with equal chances, and then a creature in it: with
            // two patches, each draw has one chance in two of either. Patches without odds were
            // dropped above, so that Draw has something to return.
            var wild = Get<WildBattles>().Roll(Get<Wildlife>().Draw(patches[Random.Next(patches.Count)])!.Value);
            // Choose and Mark find a drawn creature by this id.
            wild.id = ++State.LastId;
            State.Drawn.Add(wild);
        }
        Send(Rebuild);
    }

    [Handles(ProtocolId.E_INSCENSE_COST_14611)]
    private IncenseGetOneClickCostSC Quote(IncenseGetOneClickCostCS request)
    {
        // Ids that are gone or no longer free are left out of the price here, whereas Choose
        // refuses the whole request.
        var chosen = State.Drawn.FindAll(wild => IsFree(wild) && request.enemyPids.Contains(wild.id));
        return new()
        {
            catchAllCostCrystal = CatchCrystals(chosen),
            killAllCostCrystal = DefeatCrystals * chosen.Count,
        };
    }

    [Handles(ProtocolId.E_INSCENSE_ONEKILL_1463)]
    private void Defeat(IncenseKillAllCS request)
    {
        var chosen = Choose(request.enemyPids);
        Inventory.Charge(ItemId.E_CRYSTAL, DefeatCrystals * chosen.Count);
        chosen.ForEach(wild => wild.state = (int)WildState.Defeated);
        Reply(new IncenseKillAllSC { sc = Get<BattleReports>().WinOutright(chosen) });
        Send(Update);
    }

    [Handles(ProtocolId.E_INSCENSE_ONECATCH_1464)]
    private void Catch(IncenseCatchAllCS request)
    {
        var chosen = Choose(request.enemyPids);
        // Paid once for the whole choice, on top of the orbs that are charged for each creature
        // below.
        Pay(CatchTicket, CatchCrystals(chosen));
        // Nothing is marked here: Catch raises CreatureCaught, and NoteCatch sets the state before
        // the list is sent.
        foreach (var wild in chosen)
            Catches.Catch(wild, JxLocalInscenseAutoPrice.OrbRarityOf(Catches.RarityOf(wild)), grassId: 0);
        // The window draws its orb counts when the news of the creatures arrives.
        Inventory.Flush();
        Send(Update);
    }

    [Handles(ProtocolId.E_INSCENSE_INBATTLE_1465)]
    private void Fight(IncenseStartCS request)
    {
        Get<WildBattles>().Open(Choose([request.enemyPid]));
        // Has to follow Choose, which clears the flag when an earlier battle was left open.
        State.IsFighting = true;
    }

    [Handles(ProtocolId.E_INSCENSE_CLOSE_1466)]
    private void PutOut() => (State.Drawn, State.IsFighting) = ([], false);

    /// <summary>
    /// Doesn't ask for IsFighting, because Catch brings creatures here without a battle.
    /// </summary>
    [Listens]
    private void NoteCatch(CreatureCaught caught) => Mark(caught.Wild, WildState.Caught);

    [Listens]
    private void NoteWin(BattleWon won)
    {
        // Wins in other battles arrive here too and must not touch the drawn.
        if (!State.IsFighting)
            return;
        // Marked before EndFight, which sends the list.
        won.Defeated.ForEach(wild => Mark(wild, WildState.Defeated));
        EndFight();
    }

    [Listens]
    private void NoteLoss(BattleLost _) => EndFight();

    private static bool IsFree(Enemy wild) => wild.state == (int)WildState.Free;

    private void EndFight()
    {
        if (State.IsFighting)
            Send(Update);
        State.IsFighting = false;
    }

    /// <summary>
    /// Does nothing when no drawn creature has the id.
    /// </summary>
    private void Mark(Enemy wild, WildState state) =>
        State.Drawn.Find(drawn => drawn.id == wild.id)?.state = (int)state;

    /// <summary>Whoever has been drawn is paid for, also when the pass has ended since.</summary>
    private List<Enemy> Choose(List<int> ids)
    {
        var chosen = State.Drawn.FindAll(wild => IsFree(wild) && ids.Contains(wild.id));
        // The counts must agree, so one creature that is gone refuses the whole request. So does a
        // repeated id: 4,4 finds one creature for two ids.
        Require(chosen.Count > 0 && chosen.Count == ids.Count, "Those creatures are no longer here.");
        // A battle that was left unreported must not win the same creature a second time.
        if (State.IsFighting)
            (Get<BattleReports>().State.Open, State.IsFighting) = (null, false);
        return chosen;
    }

    /// <summary>
    /// Prices are listed from rarity 1, which is at index 0.
    /// </summary>
    private int CatchCrystals(List<Enemy> chosen) =>
        chosen.Sum(wild => Catches.Prices(JxLocalInscenseAutoPrice.LureType).m_RareCost[Catches.RarityOf(wild) - 1]);

    /// <summary>
    /// One ticket covers the full price, whatever it is; crystals are charged only when there is no
    /// ticket.
    /// </summary>
    private void Pay(int ticket, int crystals)
    {
        if (Inventory.Count(ticket) > 0)
            Inventory.Charge(ticket, 1);
        else
            Inventory.Charge(ItemId.E_CRYSTAL, crystals);
    }

    private void Send(int manner) => Push(ProtocolId.E_INSCENSE_INFO_1461, Describe(manner));

    private IncenseInfoSC Describe(int manner)
    {
        var info = new IncenseInfoSC
        {
            optition = manner,
            findCostCrystal = BurnCrystals,
            volume = Inventory.Count(FindTicket),
            catchVolumn = Inventory.Count(CatchTicket),
        };
        info.enemies.AddRange(State.Drawn);
        // Sorted by distance before duplicates are dropped, so a species found in several patches
        // is shown at its nearest.
        info.pets.AddRange(
            Patches
                .OrderBy(near => near.Distance)
                .SelectMany(
                    near => Get<Wildlife>().Odds(near.Patch),
                    (near, odds) => Describe(odds.Wild, near.Distance)
                )
                .DistinctBy(pet => pet.petId)
        );
        return info;
    }

    private IncensePet Describe(JxLocalAppearPet wild, int distance)
    {
        var (row, profile) = (Tables.Enemy(wild.m_id)!, Get<Wildlife>().ProfileOf(wild));
        // A weight of 0 by night means a creature of the day, and the other way round. The night
        // runs past midnight, so its end is earlier than its beginning.
        var (begin, end) = profile switch
        {
            { m_nightWeight: 0 } => ("06:00", "19:00"),
            { m_dayWeight: 0 } => ("19:00", "06:00"),
            _ => ("00:00", "24:00"),
        };
        return new()
        {
            petId = row.m_petId,
            enemyId = row.m_id,
            level = row.m_lv,
            distance = distance,
            beginTime = begin,
            endTime = end,
        };
    }
}
