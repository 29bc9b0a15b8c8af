/*
 * Turns rough stones into trait stones on a row of benches, over real time. Start takes a rough
 * stone from the inventory and sets the moment at which its study ends. Nothing runs in the
 * meantime: Hurry and Collect compare that moment with the clock. Hurry pays to bring the end
 * forward to now, and Collect then gives the trait stone and frees the bench. The replies carry
 * the benches as WithColumns describes them, so the client sees the new state with each step.
 */
namespace Fernreach.Server.Creatures.Research;

public sealed class StudyBench
{
    public bool IsOpen { get; set; }

    /// <summary>The rough stone on it; 0 for none.</summary>
    public int RoughId { get; set; }
    /// <summary>
    /// When the study ends. It keeps its old value after collection, so it means something only
    /// while RoughId is not 0.
    /// </summary>
    public DateTimeOffset Until { get; set; }
}

public sealed class StoneStudyState() : SavedState("stonestudy")
{
    /// <summary>
    /// The place in this list is the bench's id less one, so removing or reordering entries would
    /// give a player's benches other ids.
    /// </summary>
    public List<StudyBench> Benches { get; set; } = [];
    public int StartsToday { get; set; }
}

/// <summary>The benches on which rough stones become trait stones. A bench's id is its place, from 1.</summary>
public sealed class StoneStudy : Feature<StoneStudyState>
{
    /// <summary>The chance that a stone comes out one quality above its rough stone.</summary>
    private const double FinerChance = 0.25;

    private JxPropertyInfo Table => Tables.Property;

    private List<StudyBench> Benches
    {
        get
        {
            // The last row of the table sets the numbers. Missing benches are appended, and Count
            // is read before each one is added: with a limit of 4 and 2 at first, counts 0 and 1
            // give open benches, 2 and 3 locked ones. Benches that already exist keep their state.
            var rules = Table.m_RoughResearchSysList[^1];
            while (State.Benches.Count < rules.m_ResearchNumberLimit)
                State.Benches.Add(new() { IsOpen = State.Benches.Count < rules.m_initialResearchNumber });
            return State.Benches;
        }
    }

    [Handles(ProtocolId.E_RECHARGE_PROPERTY_MSG_9500)]
    [Renewed]
    private RoughTrainingColumnListSC List() =>
        WithColumns(new RoughTrainingColumnListSC { hasTrainingTimes = State.StartsToday }, reply => reply.columns);

    [Handles(ProtocolId.E_RECHARGE_PROPERTY_MSG_9502)]
    private UnlockRoughTrainingColumnSC Unlock(UnlockRoughTrainingColumnCS request)
    {
        var bench = Bench(request.itemId);
        Require(!bench.IsOpen, "That bench is already yours.");
        Get<Inventory>().Charge(ItemId.E_CRYSTAL, Table.ResearchUnlockCost);
        bench.IsOpen = true;
        return WithColumns(new UnlockRoughTrainingColumnSC(), reply => reply.columns);
    }

    [Handles(ProtocolId.E_RECHARGE_PROPERTY_MSG_9503)]
    private StartRoughTrainingSC Start(StartRoughTrainingCS request)
    {
        var bench = Bench(request.itemId);
        var rough = Table.RoughStone(request.roughId) ?? throw new Refusal("That cannot be studied.");
        Require(bench.IsOpen, "That bench is locked.");
        Require(bench.RoughId == 0, "That bench is in use.");
        // The count is raised before it is compared, so a limit of 3 admits the third start (3 <=
        // 3) and refuses the fourth.
        Require(
            ++State.StartsToday <= Get<VipStanding>().Privileges.m_roughResearchTime,
            "You have started enough studies for today."
        );
        Get<Inventory>().UseUp(rough.m_roughId, 1);
        (bench.RoughId, bench.Until) = (rough.m_roughId, Now + rough.Duration);
        return WithColumns(new StartRoughTrainingSC { hasTrainingTimes = State.StartsToday }, reply => reply.columns);
    }

    /// <summary>Free for a study that ended while the player was making up their mind.</summary>
    [Handles(ProtocolId.E_RECHARGE_PROPERTY_MSG_9504)]
    private TrainingByTakeAShortcutSC Hurry(TrainingByTakeAShortcutCS request)
    {
        var bench = Occupied(request.itemId);
        // Part of a second is charged as a whole one: 0.2 seconds left are priced as 1. A finished
        // study is priced at 0 seconds.
        int secondsLeft = (int)Math.Ceiling(TimeLeft(bench).TotalSeconds);
        Get<Inventory>().Charge(ItemId.E_CRYSTAL, Table.ResearchFinishPrice(secondsLeft));
        bench.Until = Now;
        return WithColumns(new TrainingByTakeAShortcutSC(), reply => reply.columns);
    }

    [Handles(ProtocolId.E_RECHARGE_PROPERTY_MSG_9506)]
    private GetFeatureStoneSC Collect(GetFeatureStoneCS request)
    {
        var (bench, inventory) = (Occupied(request.itemId), Get<Inventory>());
        Require(bench.Until <= Now, "That study is not finished yet.");
        // A rough stone of quality 2 gives a stone of quality 2 three times in four, else one of
        // quality 3. The stones of that quality are then equally likely.
        int quality = inventory.Row(bench.RoughId).m_qulity + (Random.NextDouble() < FinerChance ? 1 : 0);
        var stones = Tables.Items.m_itemList.FindAll(item =>
            item.Kind == ItemType.E_CHARACTERISTIC_STONE && item.m_qulity == quality
        );
        int stone = stones[Random.Next(stones.Count)].m_id;
        // Frees the bench. Occupied refuses it from here on, so one study gives one stone.
        bench.RoughId = 0;
        inventory.IsSilent = true;
        inventory.Grant(stone, 1);
        return WithColumns(new GetFeatureStoneSC { stoneId = stone }, reply => reply.columns);
    }

    [Listens]
    private void Renew(NewDay _) => State.StartsToday = 0;

    /// <summary>The client tells by itself when a stone is ready.</summary>
    [AtLogin(LoginPhase.Progress)]
    private void SendAtLogin()
    {
        // Reads the saved list and not the Benches property, so signing in creates no benches, and
        // without a stone on one nothing is sent.
        if (State.Benches.Exists(bench => bench.RoughId != 0))
            Push(ProtocolId.E_RECHARGE_PROPERTY_MSG_9500, List());
    }

    private StudyBench Bench(int id) =>
        (id > 0 ? Benches.ElementAtOrDefault(id - 1) : null) ?? throw new Refusal("There is no such bench.");

    /// <summary>
    /// Need not ask whether the bench is open, since Start puts stones only on open ones and
    /// nothing here locks a bench again.
    /// </summary>
    private StudyBench Occupied(int id) =>
        Bench(id) is { RoughId: > 0 } bench ? bench : throw new Refusal("There is nothing on that bench.");

    /// <summary>
    /// Stops at zero, so that a study long finished neither gets a negative price nor shows more
    /// time than its full duration.
    /// </summary>
    private TimeSpan TimeLeft(StudyBench bench) => bench.Until > Now ? bench.Until - Now : TimeSpan.Zero;

    private T WithColumns<T>(T reply, Func<T, List<RoughTrainingColumn>> columns)
    {
        // The selector is called for each bench, so it must return the reply's own list, not a
        // copy. The training time is what has passed: 60 minutes with 20 left give 2,400,000 ms.
        // Where the table has no rough stone for the id, the null carries through to 0.
        foreach (var (index, bench) in Benches.Index())
            columns(reply)
                .Add(
                    new()
                    {
                        itemId = index + 1,
                        level = bench.IsOpen ? 1 : 0,
                        roughId = bench.RoughId,
                        trainingTime = (long)(
                            (Table.RoughStone(bench.RoughId)?.Duration - TimeLeft(bench))?.TotalMilliseconds ?? 0
                        ),
                        nowTime = Now.ToUnixTimeMilliseconds(),
                    }
                );
        return reply;
    }
}
