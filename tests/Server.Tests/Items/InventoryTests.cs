/*
 * Checks how a player's items are spent, gained and reported, by sending requests to an in-process
 * test server and comparing replies with the inventory it holds. A test joins from a prepared
 * save, often sets up a special case through Server.Edit, then sends protocol messages with Ask,
 * Send or Refused. The outcome is read from the reply, from messages pushed beside it, or straight
 * from the server's state. xUnit builds a new instance of the class for each test, so each gets
 * its own server and no items carry over.
 */
namespace Fernreach.Server.Tests.Items;

public sealed class InventoryTests : IDisposable
{
    private const int Gold = (int)ItemId.E_GOLD;
    private const int Tonic = 100300001;
    private const int BitterRoot = 100300023;
    private const int TravellersPack = 100700001;
    private const int BerryBasket = 100700104;
    private const int ApothecaryChest = 100700105;

    private readonly TestServer _host = new();

    public void Dispose() => _host.Dispose();

    [Fact]
    public void Requests_that_make_no_sense_are_refused_and_change_nothing()
    {
        // The requests below run against one player in turn, so a single one that changed the
        // stock would spoil the final comparison.
        var player = _host.Join(PreparedSave.WellStocked);
        var before = Counts(player);
        (ProtocolId, object)[] requests =
        [
            (ProtocolId.E_SELL_ITEM_7003, new SellItemCS { itemId = Tonic, itemCount = -1 }),
            (ProtocolId.E_SELL_ITEM_7003, new SellItemCS { itemId = Tonic, itemCount = int.MaxValue }),
            (ProtocolId.E_SELL_ITEM_7003, new SellItemCS { itemId = Gold, itemCount = 1 }),
            (ProtocolId.E_SELL_ITEM_7003, new SellItemCS { itemId = 7, itemCount = 1 }),
            (ProtocolId.E_UPDATE_BACKPACK_7002, new OpenItemMsgCS { itemId = Gold }),
            (ProtocolId.E_UPDATE_BACKPACK_7002, new OpenItemMsgCS { itemId = Tonic, cardPId = 5 }),
            (ProtocolId.E_UPDATE_BACKPACK_7002, new OpenItemMsgCS { itemId = TravellersPack, itemCount = -2 }),
            (ProtocolId.E_UPDATE_BACKPACK_7002, new OpenItemMsgCS { itemId = BerryBasket }),
            (ProtocolId.E_OPEN_DYNAMIC_CHEST_7004, new OpenChest2CS { chestId = ApothecaryChest, num = int.MaxValue }),
            (ProtocolId.E_OPEN_DYNAMIC_CHEST_7004, new OpenChest2CS { chestId = Tonic, num = 1 }),
            (
                ProtocolId.E_OPEN_DYNAMIC_CHEST_7004,
                new OpenChest2CS
                {
                    chestId = BerryBasket,
                    num = 1,
                    selectIndex = { 1, 1 },
                }
            ),
            (
                ProtocolId.E_OPEN_DYNAMIC_CHEST_7004,
                new OpenChest2CS
                {
                    chestId = BerryBasket,
                    num = 1,
                    selectIndex = { 1, 99 },
                }
            ),
            (ProtocolId.E_COMPUTER_GO_ONLINEUNLOCK7011, new BuyBagMaxContent { type = 9 }),
        ];

        // Being refused is not enough: the text is checked too, so a request that is answered with
        // "went wrong" fails the test even though nothing was handed out.
        foreach (var (id, request) in requests)
            Assert.DoesNotContain("went wrong", player.Refused(id, request));

        // What a feature works out wrongly must neither mint nor eat anything.
        _host.Server.Edit(player.PlayerId, p =>
        {
            // A charge of -1 would add one gold if the sign were not checked, and a grant of -1
            // would take one. Assert.Throws catches each Refusal inside the edit, so the edit
            // itself runs to its end.
            Assert.Throws<Refusal>(() => p.Get<Inventory>().Charge(Gold, -1));
            Assert.Throws<Refusal>(() => p.Get<Inventory>().Grant(Gold, -1));
        });
        // One comparison covers the whole list of requests and both edits, so a failure here does
        // not tell which of them moved an item.
        Assert.Equal(before, Counts(player));
    }

    [Fact]
    public void A_drawing_chest_gives_different_entries_and_the_update_carries_changes_and_totals()
    {
        var player = _host.Join(PreparedSave.WellStocked);

        var won = player
            .Ask<OpenChest2SC>(
                ProtocolId.E_OPEN_DYNAMIC_CHEST_7004,
                new OpenChest2CS { chestId = ApothecaryChest, num = 1 }
            )
            .itemList;

        // The update is pushed beside the reply to the chest request, so it can only be looked up
        // once Ask has returned.
        var update = player.Received<UpdataItemMsgSC>(ProtocolId.E_UPDATE_BACKPACK_7002).itemList;
        var counts = Counts(player);
        // One opened chest yields three entries here, although num is 1.
        Assert.Equal(3, won.Count);
        // Order matters: the spent chest comes first with -1, then the winnings just as the reply
        // lists them. One chest with three entries therefore makes an update of four rows.
        Assert.Equal([(ApothecaryChest, -1), .. won.Select(Pair)], update.Select(Pair));
        // itemCount is the change and itemRemain the total after it. The indexer throws for an id
        // without an entry, so the chest must still be in stock after one is opened.
        Assert.All(update, change => Assert.Equal(counts[change.itemId], change.itemRemain));
    }

    /// <summary>The window shows the first eight. By the order in which they were drawn, gold and crystals may lie below them.</summary>
    [Fact]
    public void What_many_chests_have_given_is_listed_as_in_the_chest()
    {
        const int SunkenCoffer = 100700109;
        var player = _host.Join(PreparedSave.WellStocked);
        // The chest list has already arrived through the join. Its dropItem order is the yardstick
        // for the order of the winnings, and Single fails unless the chest is listed exactly once.
        var chest = player
            .Received<ChestListSC>(ProtocolId.E_DYNAMIC_CHEST_LIST_7005)
            .chest.Single(chest => chest.id == SunkenCoffer);
        // Sixty chests are granted so that the request for 60 is covered whatever the save holds.
        _host.Server.Edit(player.PlayerId, p => p.Get<Inventory>().Grant(SunkenCoffer, 60));

        OpenChest2CS open = new() { chestId = SunkenCoffer, num = 60 };
        var won = player
            .Ask<OpenChest2SC>(ProtocolId.E_OPEN_DYNAMIC_CHEST_7004, open)
            .itemList.ConvertAll(stack => stack.itemId);
        // Where keeps the order of the chest's own list. If the chest lists A, B, C, D and the
        // player won B and D, only B, D passes: D, B fails, and so does an id that the chest does
        // not list.
        Assert.Equal(chest.dropItem.Select(stack => stack.itemId).Where(won.Contains), won);
    }

    [Fact]
    public void A_full_stack_takes_rewards_but_no_opened_chests()
    {
        var player = _host.Join(PreparedSave.WellStocked);
        // Grant goes through although it lifts the stack beyond 5000, which is how a reward
        // behaves. The chest opened below meets the same stack and is turned away.
        _host.Server.Edit(player.PlayerId, p => p.Get<Inventory>().Grant(Tonic, 5000));
        player.Send(ProtocolId.E_HEART_BEAT_1000);

        Assert.Contains(
            "cannot carry",
            player.Refused(ProtocolId.E_UPDATE_BACKPACK_7002, new OpenItemMsgCS { itemId = TravellersPack })
        );
        // The save must already hold some tonic, since 5000 were added and the total has to be
        // strictly greater. A grant that was cut off at 5000 would fail here.
        Assert.True(Counts(player)[Tonic] > 5000);
    }

    [Fact]
    public void A_medicine_cures_only_its_own_ailment()
    {
        var player = _host.Join(PreparedSave.WellStocked);
        // Filled in by Afflict as a side effect, so it holds 0 until the first ailment has been
        // given.
        long cardId = 0;
        // Adds the ailment to the first creature of the roster and notes its id. Repeated calls
        // hit the same creature and pile ailments up, since nothing is removed here.
        void Afflict(BuffType ailment) =>
            _host.Server.Edit(player.PlayerId, p =>
                p.Get<Roster>().Edit(cardId = p.Get<Roster>().All[0].id).buff.Add(new() { buffId = (int)ailment })
            );

        Afflict(BuffType.Burn);
        // Built after the first Afflict because the id is copied into the request at this point.
        // Built earlier, it would carry 0.
        OpenItemMsgCS use = new() { itemId = BitterRoot, cardPId = cardId };
        // Only the burn is present so far, so the root has nothing to cure and the request is
        // refused.
        Assert.Contains("no effect", player.Refused(ProtocolId.E_UPDATE_BACKPACK_7002, use));

        // The creature now has both ailments, which lets the next use show that one goes and the
        // other stays.
        Afflict(BuffType.Poison);
        player.Ask<UpdataItemMsgSC>(ProtocolId.E_UPDATE_BACKPACK_7002, use);
        // The first Single demands that the pushed list holds just the treated creature, the
        // second that exactly one ailment is left on it.
        var cured = player.Received<GetCardsSC>(ProtocolId.E_GET_CHARACTER_LIST_1401).cards.Single();
        Assert.Equal((int)BuffType.Burn, cured.buff.Single().buffId);
    }

    [Fact]
    public void Regained_energy_is_counted_before_its_total_is_told()
    {
        var player = _host.Join(PreparedSave.WellStocked);
        // Charging the full count empties the energy, so there is room for some to be regained.
        _host.Server.Edit(player.PlayerId, p =>
            p.Get<Inventory>().Charge(ItemId.E_ACTION_POWER, p.Get<Inventory>().Count(ItemId.E_ACTION_POWER))
        );
        player.Send(ProtocolId.E_HEART_BEAT_1000);
        // The server reads its time from the host, so twenty minutes pass without waiting. The
        // next heartbeat is what brings the regained energy to light.
        _host.Now += TimeSpan.FromMinutes(20);
        var order = player.Send(ProtocolId.E_HEART_BEAT_1000).ConvertAll(frame => frame.Id);
        // The item update must come no later than the energy message. With the update at 1 and the
        // energy at 3, 1 lies within 0 to 3; the other way round, 3 is outside 0 to 1. A missing
        // message has index -1 and fails as well.
        Assert.InRange(
            order.IndexOf(ProtocolId.E_UPDATE_BACKPACK_7002),
            0,
            order.IndexOf(ProtocolId.E_GET_AP_DATA_9101)
        );
    }

    [Fact]
    public void The_shop_sells_as_many_orbs_at_once_as_the_orb_panel_offers()
    {
        var player = _host.Join(PreparedSave.WellStocked);
        var orb = player.Ask<AdventurerShopSC>(ProtocolId.E_RISKER_SHOP_MSG_1121).itmes[0];
        // Emptied first, so that the count at the end is exactly what the shop sold.
        _host.Server.Edit(player.PlayerId, p =>
            p.Get<Inventory>().Charge(orb.itemId, p.Get<Inventory>().Count(orb.itemId))
        );
        // 1000 is one above the largest purchase that passes. Had it handed out orbs in spite of
        // the refusal, the total below would not be 999.
        player.Refused(ProtocolId.E_BUY_RISKER_ITEM_MSG_1122, new BuyItemCS { id = orb.id, num = 1000 });
        player.Send(ProtocolId.E_BUY_RISKER_ITEM_MSG_1122, new BuyItemCS { id = orb.id, num = 999 });
        // An item that is not in stock may have no entry, so a failed purchase shows up as 0
        // instead of an exception.
        Assert.Equal(999, Counts(player).GetValueOrDefault(orb.itemId));
    }

    [Fact]
    public void Chests_and_potions_count_as_items_used()
    {
        const int UseTwoItems = 130200005,
            DropOfInsight = 100800001;
        var player = _host.Join(PreparedSave.WellStocked);
        var card = player.Received<GetCardsSC>(ProtocolId.E_GET_CHARACTER_LIST_1401).cards[0];
        player.Send(ProtocolId.E_OPEN_DYNAMIC_CHEST_7004, new OpenChest2CS { chestId = ApothecaryChest, num = 1 });
        // Asked between the two uses, so that each is seen to add one: the chest makes 1 and the
        // potion 2.
        Assert.Equal(1, Progress());
        player.Send(
            ProtocolId.E_CHARACTER_UP_GREADE_1418,
            new CardUpgradeByButtonCS
            {
                petId = card.id,
                itemId = DropOfInsight,
                level = 1,
            }
        );
        Assert.Equal(2, Progress());

        // Asks the server anew at each call, so the value is current. Single throws if the task is
        // not on the player's list.
        int Progress() =>
            player
                .Ask<GetTaskListSC>(ProtocolId.E_GET_TASKLIST_8001)
                .taskList.Single(task => task.taskId == UseTwoItems)
                .progress;
    }

    [Fact]
    public void A_drop_of_insight_lifts_a_young_creature_by_one_level()
    {
        const int Young = 6,
            DropOfInsight = 100800001;
        var player = _host.Join(PreparedSave.WellStocked);
        // The compiler cannot see that the lambda below assigns the variable, so it needs a value
        // before it is used.
        Card card = new();
        _host.Server.Edit(player.PlayerId, p => card = p.Get<Roster>().Grant(170100010, Young));
        player.Send(
            ProtocolId.E_CHARACTER_UP_GREADE_1418,
            new CardUpgradeByButtonCS
            {
                petId = card.id,
                itemId = DropOfInsight,
                level = 1,
            }
        );
        // Reads the creature from the roster by id instead of trusting the object that Grant
        // returned. Level 6 must have become 7.
        Assert.Equal(Young + 1, _host.Server.Edit(player.PlayerId, p => p.Get<Roster>().Owned(card.id).level));
    }

    /// <summary>
    /// Leaves out itemRemain and yields a tuple, which compares by value, so lists of stacks can be
    /// compared entry by entry.
    /// </summary>
    private static (int, int) Pair(ItemMsg stack) => (stack.itemId, stack.itemCount);

    /// <summary>
    /// Fetches the counts from the server's own state, not from what the client was told, so a
    /// wrong message cannot hide a wrong stock.
    /// </summary>
    private Dictionary<int, int> Counts(TestClient client)
    {
        Dictionary<int, int> counts = [];
        _host.Server.Edit(client.PlayerId, player => counts = player.Get<Inventory>().State.Counts);
        return counts;
    }
}
