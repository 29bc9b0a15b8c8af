namespace Fernreach.Server.Modes.Dungeons;

public sealed class DungeonSweepsState() : SavedState("dungeon-sweeps")
{
    public int FreeToday { get; set; }
    public int BoughtToday { get; set; }

    /// <summary>The foes that the player has ever beaten, each by the number of its row at that difficulty.</summary>
    public List<int> Beaten { get; set; } = [];
}

/// <summary>Runs through a cleared dungeon without a fight. A sweep is one of the day's runs, and pays for the foes beaten before.</summary>
public sealed class DungeonSweeps : Feature<DungeonSweepsState>
{
    private JxLocalVipPrivilegeData Vip => Get<VipStanding>().Privileges;

    public void NoteWin(int npcId, int difficulty)
    {
        int row = DungeonRules.RowOf(npcId, difficulty);
        if (!State.Beaten.Contains(row))
            State.Beaten.Add(row);
    }

    [Handles(ProtocolId.E_CREATE_TEAM_251123)]
    private DoubleZoneSweepSC Sweep(DoubleZoneSweepCS request)
    {
        var (parties, inventory, difficulty) = (Get<Parties>(), Get<Inventory>(), request.diff);
        Require(
            request.checkPointId == DungeonRules.AreaId
                && difficulty is >= DungeonRules.Easy and <= DungeonRules.Hardest,
            "There is no such dungeon."
        );
        Require(parties.State.Cleared >= difficulty, "Beat both wardens at this difficulty first.");
        Require(parties.Own?.Run == null, "Finish your run first.");
        parties.RequireRunLeft();
        int price = Vip.DungeonSweepPrice(State.FreeToday, State.BoughtToday)
            ?? throw new Refusal("You have no sweeps left today.");
        inventory.Charge(Vip.m_doubleCopySweepCostId, price);
        if (State.FreeToday < Vip.m_doubleCopySweepFreeTime)
            State.FreeToday++;
        else
            State.BoughtToday++;
        parties.State.RunsToday++;

        var reply = new DoubleZoneSweepSC();
        reply.reward.AddRange(Inventory.Merge(DropsAt(difficulty).SelectMany(drop => inventory.Roll(drop))));
        inventory.IsSilent = true;
        inventory.Grant(reply.reward);
        return reply;
    }

    /// <summary>Both wardens have been beaten wherever the dungeon is cleared, also before wins were noted.</summary>
    private IEnumerable<int> DropsAt(int difficulty) =>
        Get<DungeonRuns>()
            .Foes.Where(npc => npc.IsBoss() || State.Beaten.Contains(DungeonRules.RowOf(npc.m_id, difficulty)))
            .SelectMany(npc => npc.DropsAt(difficulty))
            .Append(DungeonRules.LastChestDrop(difficulty));

    [Listens]
    private void Renew(NewDay _) => (State.FreeToday, State.BoughtToday) = (0, 0);
}
