namespace Fernreach.Server.Modes.Dungeons;

public sealed class DungeonPrizesState() : SavedState("dungeon-prizes")
{
    /// <summary>The player is looking at the result of a run, and stands in town already.</summary>
    public bool IsAtResult { get; set; }

    /// <summary>The difficulty of the run whose last chest the player has yet to choose; 0 for none.</summary>
    public int ChestDue { get; set; }
}

/// <summary>What a run still owes its players when it ends.</summary>
public sealed class DungeonPrizes : Feature<DungeonPrizesState>
{
    /// <summary>Gives what the player has won and not picked up. Whoever is away is told by letter.</summary>
    public void HandOver(List<int> drops)
    {
        if (Call.OnlineIds.Contains(Player.Id))
            Get<Inventory>().Grant(Roll(drops));
        else
            Post(drops, "A run that you were on has ended without you. This is your share of what was won.");
    }

    /// <summary>The result page lists what it hears of, and then lets the player choose a chest.</summary>
    public void OfferChest(int difficulty)
    {
        (State.IsAtResult, State.ChestDue) = (true, difficulty);
        Get<Inventory>().IsSilent = true;
    }

    [Handles(ProtocolId.E_DUP_FINISH_CHEST_251056)]
    private DoubleZoneFinishBoxRewardSC Open(DoubleZoneFinishBoxRewardCS request)
    {
        Require(State.ChestDue > 0, "You have opened a chest already.");
        Get<Inventory>().IsSilent = true;
        Get<Inventory>().GrantDrop(DungeonRules.LastChestDrop(State.ChestDue));
        State.ChestDue = 0;
        return new() { id = request.id };
    }

    /// <summary>The client has left the result, perhaps by being closed.</summary>
    [Listens]
    private void LeaveResult(SceneSent _)
    {
        if (State.ChestDue > 0)
            Post(
                [DungeonRules.LastChestDrop(State.ChestDue)],
                "You left before you had chosen a chest, so one was sent after you."
            );
        (State.IsAtResult, State.ChestDue) = (false, 0);
    }

    private void Post(List<int> drops, string text)
    {
        if (drops.Count > 0)
            Get<Mailbox>().Send("From the Lantern Vault", text, Roll(drops));
    }

    private List<ItemMsg> Roll(List<int> drops) =>
        Inventory.Merge(drops.SelectMany(drop => Get<Inventory>().Roll(drop)));
}
