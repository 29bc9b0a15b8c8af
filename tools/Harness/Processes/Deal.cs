namespace Fernreach.Harness.Processes;

/// <summary>Something that takes from one place and gives to another, and so may never be half done.</summary>
/// <param name="Way">What is tapped from the main screen on, and last the button that does it.</param>
/// <param name="Stock">Provides the player for one time. The other player is there to trade with.</param>
/// <param name="Sides">Whatever it changes.</param>
/// <param name="Change">What it adds to each of these.</param>
public sealed record Deal(
    string Name,
    string[] Way,
    Action<Player, Player> Stock,
    Func<Player, int[]> Sides,
    int[] Change
)
{
    /// <summary>Too fine for the simulated players' lots.</summary>
    private const int Whetstone = 100600014;
    private const int Price = 5000;
    private const int FirstScore = 1000;
    private const int GoldPerChest = 300;

    public static IReadOnlyList<Deal> All { get; } =
    [
        new("trade", ["Auction", "My trade", "Switch/Other", "Buy", "Buy now"], OfferLot, TradeSides, [-Price, 1, -1]),
        new(
            "summons",
            ["Temple", "Right/TenBtn"],
            (player, _) =>
            {
                player.MakeRoomToSummon();
                player.Own(((int)ItemId.E_NIUDAN_QUAN, SummonPool.Tenfold));
            },
            player => [Held(player, ItemId.E_NIUDAN_QUAN), Held(player, ItemId.E_INTEGRAL)],
            [-SummonPool.Tenfold, SummonPool.Tenfold * SummonPool.Crystal.Points]
        ),
        new(
            "hatching",
            ["Breeding", "Father/AddPet", "Chooser/Confirm", "Mother/AddPet", "Chooser/Confirm", "HatchBtn", "Confirm"],
            (player, _) =>
            {
                player.EmptyStorage();
                player.Get<Incubator>().State.Eggs.Clear();
                player.Parent(BreedingSteps.Tuftle, BreedingSteps.Male);
                player.Parent(BreedingSteps.Tuftle, BreedingSteps.Female);
            },
            player => [player.Get<Incubator>().State.Eggs.Count, player.Get<Roster>().All.Count],
            [1, -2]
        ),
        new("dungeon run's end", ["DupHud/Leave", "Confirm"], ClearDungeon, DungeonSides, [1, 1, 2 * GoldPerChest]),
        new("duel", DuelTrial.WayToLobby, EnterLadder, LadderSides, [1, 1, 1]),
    ];

    private static int Held(Player player, ItemId item) => player.Get<Inventory>().Count(item);

    /// <summary>The lot counts as bid on, so that it is the only one on the player's own page.</summary>
    private static void OfferLot(Player player, Player seller)
    {
        seller.Own(((int)ItemId.E_GOLD, Price));
        player.Own(((int)ItemId.E_GOLD, Price));
        player.Get<Trading>().State.BidOn = [seller.PutUp(Whetstone, 1, Price - 1000, Price)];
    }

    private static int[] TradeSides(Player player) =>
        [
            Held(player, ItemId.E_GOLD),
            player.Get<Inventory>().Count(Whetstone),
            player.Get<Trading>().Call.Rows<Lot>().ToList().Count(lot => lot.GoodsId == Whetstone),
        ];

    /// <summary>In the dungeon, with both wardens beaten and their chests not yet opened.</summary>
    private static void ClearDungeon(Player player, Player _)
    {
        var parties = player.Get<Parties>();
        if (parties.Own is { } last)
            parties.Dissolve(last);
        parties.State.RunsToday = 0;
        player.Get<DungeonPrizes>().State.ChestDue = 0;
        var party = parties.Found(new() { checkPointId = DungeonRules.AreaId, diff = DungeonRules.Easy });
        (party.Run, party.HasSetOut) = (new() { Beaten = [DungeonSteps.WestWarden, DungeonSteps.EastWarden] }, true);
        player.Get<Whereabouts>().MoveTo(DungeonRules.AreaId);
    }

    private static int[] DungeonSides(Player player) =>
        [
            player.Get<Parties>().Own == null ? 1 : 0,
            player.Get<DungeonPrizes>().State.ChestDue > 0 ? 1 : 0,
            Held(player, ItemId.E_GOLD),
        ];

    private static void EnterLadder(Player player, Player _)
    {
        DuelTrial.Field(player, level: 50);
        var record = player.Get<RankedLadder>().State;
        (record.Score, record.TriesUsed) = (FirstScore, 0);
    }

    private static int[] LadderSides(Player player)
    {
        var record = player.Get<RankedLadder>().State;
        return [record.TriesUsed, record.Battles, record.Score == FirstScore ? 0 : 1];
    }
}
