/*
 * Uses, sells, opens and looks up items in the bag, and checks both the windows and the counts
 * that remain. HoldOnly first strips the player's bag down to one known stack, so that buttons
 * such as Use and Sell act on that stack without a slot being chosen. OpenBag then creates the
 * window, clicks drive it, and Held reads the client's own item count. Where a result has to last,
 * the game is restarted before Held is asked. Tests share no state but the item ids.
 */
namespace Fernreach.Journeys.Items.Backpack;

public sealed class BackpackJourneys
{
    /// <summary>
    /// These ids serve both sides: HoldOnly grants them to the server's player, and Held looks them
    /// up in the client's data.
    /// </summary>
    private const int Tonic = 100300001;
    private const int BreezeDrop = 100300011;
    private const int HeartBerry = 100400012;
    private const int DewPlum = 100400014;
    private const int BellFruit = 100400017;
    private const int BerryBasket = 100700104;
    private const int TravellersPack = 100700001;
    private const int CoinPurse = 100700002;
    private const int LunchPail = 100600002;
    private const int HunkerSlate = 100100001;

    [Fact]
    public void The_very_last_tonic_heals_a_creature()
    {
        using var game = Game.Start(PreparedSave.FirstRoute, player =>
        {
            HoldOnly(player, Tonic, 1);
            var roster = player.Get<Roster>();
            // With 1 health left, any healing shows as a value above 1 at the end.
            roster.Edit(roster.All[0].id).hp = 1;
        });

        // Any other news of a creature leaves the choice open.
        OpenBag(game).Click("Use").WaitFor("Who is it for?");
        game.Edit(player => player.Get<Roster>().Edit(player.Get<Roster>().All[0].id).level++).FetchPushes().Pass(1);
        game.Click("Team/Row").WaitFor("Used the Tonic.").WaitForGone("Who is it for?");

        game.Restart();
        Assert.Equal(0, Held(game, Tonic));
        Assert.True(game.Read(() => JxCharacterDataMgr.SharedInstance.GetPbCharacterList()[0].hp) > 1);
    }

    [Fact]
    public void Part_of_a_stack_is_sold()
    {
        using var game = Game.Start(PreparedSave.FirstRoute, player => HoldOnly(player, Tonic, 7));
        var gold = game.Gold();

        // The count starts at 1, so two presses make it 3. Three tonics bring 60 gold, 20 apiece,
        // and 4 of the 7 stay.
        OpenBag(game).Click("Sell").Click("Plus").Pass(0.5f).Click("Plus");
        Assert.Equal("60", game.TextOf("Total/Label"));
        game.Click("ShowSellItemPanel/Confirm").WaitFor("4/999");

        game.Restart();
        Assert.Equal((4, gold + 60), (Held(game, Tonic), game.Gold()));
    }

    [Fact]
    public void A_plain_chest_shows_what_it_holds_before_it_is_opened()
    {
        using var game = Game.Start(PreparedSave.FirstRoute, player => HoldOnly(player, TravellersPack, 1));

        OpenBag(game).Click("Use").WaitFor("What is inside");
        // A point of vigour that returns between the press and the answer is not taken for what was inside.
        game.Run(() =>
        {
            // The flag is raised by hand, as if an opening were under way. The made-up backpack
            // update is then broadcast like a reply from the network and must leave the flag up;
            // only the answer to the real opening may lower it.
            JxItemAttrShowPanel.m_isOpenChest = true;
            var vigour = ReplyFrame.Of(ProtocolId.E_UPDATE_BACKPACK_7002, new UpdataItemMsgSC { showType = 1 });
            Messenger.Broadcast(JxMacro.CST_NETWORK_CMD, new RspMsgCntx(vigour));
        });
        Assert.True(game.Read(() => JxItemAttrShowPanel.m_isOpenChest));
        game.Click("ChestContents/Confirm");
        game.WaitUntil(() => game.Held(TravellersPack) == 0, "the open pack");
        Assert.False(game.Read(() => JxItemAttrShowPanel.m_isOpenChest));

        // The bag held nothing but the pack, so the three tonics can only have come out of it.
        Assert.Equal((5, 3), (game.Held(100200001), game.Held(Tonic)));
    }

    [Fact]
    public void The_grid_stays_where_it_is_when_something_is_used()
    {
        // Two packs, so that the first slot is still filled after one is opened and its place can
        // be compared.
        using var game = Game.Start(PreparedSave.FirstRoute, player => HoldOnly(player, TravellersPack, 2));
        // A second passes before measuring, and two before measuring again, so that a window still
        // moving is not mistaken for a grid that has shifted.
        var place = PlaceOfFirst(OpenBag(game).Pass(1));

        game.Click("Use").Click("ChestContents/Confirm").WaitUntil(() => game.Held(TravellersPack) == 1, "the pack");

        Assert.Equal(place, PlaceOfFirst(game.Pass(2)));

        static string PlaceOfFirst(Game game) => game.Read(() => $"{ScreenQuery.RectOf(Scene.Find("slot000")!)}");
    }

    [Fact]
    public void An_empty_pocket_offers_nothing_of_the_last_one_for_sale()
    {
        using var game = Game.Start(PreparedSave.FirstRoute, player => HoldOnly(player, Tonic, 7));

        OpenBag(game).WaitFor("Sell").Click("Materials").WaitFor("This pocket is empty.");
        // The details beside the grid must empty along with it; otherwise the tonic could still be
        // sold from a pocket that does not hold it.
        Assert.False(game.Sees("Sell") || game.Sees("Tonic"));
        game.Click("Supplies").WaitFor("Sell");
    }

    [Fact]
    public void A_chest_gives_the_latest_choices_and_marks_each()
    {
        using var game = Game.Start(PreparedSave.FirstRoute, player => HoldOnly(player, BerryBasket, 2));

        // This chest wants two choices. With only slot 0 marked, confirming asks for one more and
        // opens nothing.
        OpenBag(game).Click("Use").Click("UIItemRewardSlot", 0).Click("Chest/Confirm").WaitFor("Choose 1 more first.");
        // Slot 2 completes the pair {0, 2}; slot 5 then pushes out the oldest choice, which leaves
        // {2, 5}.
        game.Click("UIItemRewardSlot", 2).Click("UIItemRewardSlot", 5);
        Assert.Equal(
            [2, 5],
            game.Read(() =>
                Scene
                    .FindAll<JxUIItemRewardSlot>()
                    .Where(slot => slot.m_checkBoxGo.IsActive)
                    .Select(slot => slot.m_slotIndex)
                    .Order()
                    .ToList()
            )
        );
        // Max opens both baskets at once. Each gives 3 of either chosen item, so 6 plums and 6
        // fruits arrive, and no berry, since slot 0 was dropped.
        game.Click("Max").Click("Chest/Confirm").Click("Got it").WaitForGone("You received");

        game.Restart();
        Assert.Equal([0, 0, 6, 6], new[] { BerryBasket, HeartBerry, DewPlum, BellFruit }.Select(id => Held(game, id)));
    }

    [Fact]
    public void A_refused_opening_leaves_none_outstanding()
    {
        using var game = Game.Start(PreparedSave.FirstRoute, player =>
        {
            HoldOnly(player, BerryBasket, 1);
            // A full stack of 999 berries makes the server refuse a basket that would add more.
            player.Get<Inventory>().Grant(HeartBerry, 999);
        });

        OpenBag(game).Click("Chests").Click("Use").Click("UIItemRewardSlot", 0).Click("UIItemRewardSlot", 1);
        game.Click("Chest/Confirm").WaitFor("You cannot carry");

        // A flag left up after the refusal would let the next backpack update pass for the
        // contents of a chest.
        Assert.False(game.Read(() => JxItemAttrShowPanel.m_isOpenChest));
    }

    [Fact]
    public void Purses_pay_for_a_larger_bag()
    {
        using var game = Game.Start(PreparedSave.FirstRoute, player =>
        {
            HoldOnly(player, CoinPurse, 3);
            // Gold is charged separately because HoldOnly removes only what takes room in the bag.
            // With none left, the first try at enlarging has to fail.
            player.Get<Inventory>().Charge(ItemId.E_GOLD, player.Get<Inventory>().Count(ItemId.E_GOLD));
        });

        OpenBag(game).Click("Enlarge").Click("BuyWithGold").WaitFor("Not enough Gold.").Click("CloseButton");
        // Waiting for each new count keeps the second press from coming before the first purse is
        // spent.
        game.Click("Use").WaitFor("2/999").Click("Use").WaitFor("1/999");
        game.Click("Enlarge").Click("BuyWithGold").WaitFor("There is more room now.");

        // The last purse fills 1 of 160 places, which shows that the larger bag was kept.
        OpenBag(game.Restart()).WaitFor("1/160");
        // This is what two purses leave once the enlargement is paid.
        Assert.Equal(2000, game.Gold());
    }

    [Fact]
    public void Holding_an_item_shows_its_card_and_its_sources_lead_to_a_chest()
    {
        using var game = Game.Start(PreparedSave.FirstRoute, player =>
        {
            HoldOnly(player, HeartBerry, 1);
            player.Get<Inventory>().Grant(BerryBasket, 1);
        });

        OpenBag(game).Click("Supplies").Hold("slot000", 0.5f);
        // The card's window stays in the scene while hidden, so the search has to include inactive
        // objects; without them Single would throw instead of finding one that is switched off.
        Assert.False(
            game.Read(() => Scene.FindAll<JxItemShortcutShowWindow>(includeInactive: true).Single().Object.IsActive)
        );

        // The player owns a basket, so the source opens it directly. Without one, as in the next
        // test, the same click only names the chest to look for.
        game.Click("Where to find")
            .Click("CompoundStageShortcutItem")
            .Click("ChestOpenPanel/Use")
            .WaitFor("Choose 2 of these");
    }

    [Fact]
    public void An_item_names_its_chest_to_a_player_who_has_none()
    {
        using var game = Game.Start(PreparedSave.FirstRoute, player => HoldOnly(player, HeartBerry, 1));

        OpenBag(game).Click("Supplies").Click("Where to find").Click("CompoundStageShortcutItem");
        game.WaitFor("Look for: Berry Basket");
    }

    [Fact]
    public void An_items_sources_lead_on_wherever_its_details_were_opened()
    {
        const int GrowthSeed = 100500001,
            GrowerCrate = 100700106,
            Calderax = 170100006;
        using var game = Game.Start(PreparedSave.WellStocked, player => player.Own((GrowerCrate, 1)));

        // Each call opens the item's details afresh over whatever is showing, and the window
        // reached is closed before the next call.
        ShowSources("Chests").WaitFor("ChestOpenPanel").Press(Key.Escape).WaitForGone("ChestOpenPanel");
        ShowSources("Temple").Settle().Click("JxLightTemple/CloseButton").WaitForGone("JxLightTemple");
        // First throws if the save has no Calderax, so this step relies on the prepared team.
        game.Run(() =>
            JxUIMegaEvoPanel.Create(
                JxCharacterDataMgr.SharedInstance.GetPbCharacterList().First(card => card.cardId == Calderax)
            )
        );
        // Going to the shop must also close the panel from which the details were opened.
        ShowSources("Shop").WaitForGone("MegaEvoPanel");

        Game ShowSources(string name) => game.ShowItem(GrowthSeed).Click(name);
    }

    [Fact]
    public void The_source_of_an_item_that_takes_medals_leads_to_the_medal_shop()
    {
        using var game = Game.Start(PreparedSave.FirstRoute, player => HoldOnly(player, LunchPail, 1));

        game.Click("Bag").Click("Where to find").Click("CompoundStageShortcutItem").WaitFor("Takes the Duel Medals");
    }

    [Fact]
    public void A_tonics_source_leads_to_the_shop()
    {
        using var game = Game.Start(PreparedSave.FirstRoute, player => HoldOnly(player, Tonic, 1));

        game.Click("Bag").Click("Where to find").Click("CompoundStageShortcutItem").WaitFor("Supply Shop");
        // Waits for the client's own count to become 2, so the bag is not looked at before the
        // purchase has arrived.
        game.Click("item03/Slot")
            .Click("Buy")
            .WaitFor(() => JxItemDataMgr.SharedInstance.GetBackpackItemAmount(Tonic) == 2);

        // The bag was open beneath the shop and has to show the new count without being opened
        // again.
        game.Click("RiskerShopWindow/BackButton").WaitFor("2/999");
    }

    [Fact]
    public void A_second_click_on_Use_spares_what_has_taken_the_place_of_the_last_one()
    {
        using var game = Game.Start(PreparedSave.FirstRoute, player =>
        {
            HoldOnly(player, CoinPurse, 1);
            // The neighbouring purse moves into the first slot once the only one there is spent,
            // right where the second click lands.
            player.Get<Inventory>().Grant(CoinPurse + 1, 1);
        });
        OpenBag(game).DoubleClick("Use", secondsBetween: 0.5f).Settle().Pass(1);
        // Exactly one of the two is left, whichever it is: 0 would mean that the second click used
        // the neighbour, 2 that nothing was used.
        Assert.Equal(1, Held(game, CoinPurse) + Held(game, CoinPurse + 1));
    }

    [Fact]
    public void A_drop_refills_the_chosen_move()
    {
        int move = 0;
        using var game = Game.Start(PreparedSave.FirstRoute, player =>
        {
            HoldOnly(player, BreezeDrop, 2);
            var roster = player.Get<Roster>();
            var spent = roster.Edit(roster.All[0].id).skills[0];
            (move, spent.pp) = (spent.skillId, 0);
        });
        string name = game.Read(() => JxSkillDataMgr.SharedInstance.GetActiveSkillInfo(move)!.m_name);

        // Both a long press and a right click on the move show its card only. The count of 2 below
        // proves that neither spent a drop; the plain click afterwards does.
        game.Click("Bag").Click("Use").Click("Team/Row").Hold(name, 1).WaitFor("SkillShortcutShowWindow");
        game.Press(Key.Escape).WaitForGone("SkillShortcutShowWindow").RightClick(name);
        game.WaitFor("SkillShortcutShowWindow").Press(Key.Escape);
        Assert.Equal(2, Held(game, BreezeDrop));
        game.Click(name).WaitFor("Used the Breeze Drop.").Restart();

        Assert.Equal(1, Held(game, BreezeDrop));
        Assert.True(game.Read(() => JxCharacterDataMgr.SharedInstance.GetPbCharacterList()[0].skills[0].pp) > 0);
    }

    [Fact]
    public void A_slate_is_studied_from_the_bag()
    {
        using var game = Game.Start(PreparedSave.FirstRoute, player => HoldOnly(player, HunkerSlate, 2));

        OpenBag(game).Click("Move slates").Click("Use").WaitFor("You have studied").WaitFor("1/999");

        // Studying used one of the two slates, and the free teaching has to be known after a
        // restart as well.
        game.Restart().OpenResearch().Click($"{HunkerSlate}").WaitFor("Teaching this move is free");
    }

    [Theory]
    [InlineData(0, "Health +120\nBlock +5%")]
    [InlineData(3, "Health +120 (+7)\nBlock +5%")]
    public void Equipment_lists_the_stats_that_it_has_and_what_improving_added(int level, string lines)
    {
        using var game = Game.Start(PreparedSave.FirstRoute);
        // The label written to belongs to the details panel, so the bag has to be open and showing
        // an item before m_self is read.
        OpenBag(game)
            .WaitFor("Sell")
            .Run(() =>
                JxItemAttrShowPanel.ShowEquipmentProperty(
                    new()
                    {
                        m_hp = 120,
                        m_hpUpgradeRate = 2.5f,
                        m_blockRate = 0.05f,
                    },
                    JxItemAttrShowPanel.m_self!.m_itemDescLabel,
                    level
                )
            );
        Assert.Equal(lines, game.TextOf("Info/Description"));
    }

    [Fact]
    public void Every_item_has_an_icon()
    {
        using var game = Game.Start(PreparedSave.FirstRoute);

        // Collects names rather than a count, so that a failure lists the items without an icon.
        // Those that picture a species and those with a book type of 1 or more are left out.
        Assert.Empty(
            game.Read(() =>
                JxItemDataMgr
                    .SharedInstance.GetLocalItemList()
                    .Where(item =>
                        !item.PicturesSpecies
                        && item.m_bookType < 1
                        && JxAtlasResMgr.SharedInstance.GetItemAtlas(item) == null
                    )
                    .Select(item => item.m_name)
                    .ToList()
            )
        );
    }

    [Fact]
    public void Dropped_gold_flies_to_its_counter_and_an_item_that_need_not_fly_just_vanishes()
    {
        using var game = Game.Start(PreparedSave.FirstRoute);
        int Icons() => game.Read(() => Scene.Find<JxDroppingItemPickUpWindow>()!.m_itemRootTrans.ChildCount);

        game.Run(() =>
        {
            Vector3 middle = new(Screen.Width / 2f, Screen.Height / 2f, 0);
            // Neither drop asks to fly, but gold does so anyway. After 0.6 seconds the tonic's
            // icon is gone and the gold's is still under way; after 1.2 seconds both are gone.
            JxDroppingItemPickUpWindow.Create(
                new() { itemId = (int)ItemId.E_GOLD, itemCount = 9 },
                middle,
                needFlying: false
            );
            JxDroppingItemPickUpWindow.Create(new() { itemId = Tonic, itemCount = 1 }, middle, needFlying: false);
        });

        game.Pass(0.6f);
        Assert.Equal(1, Icons());
        game.Pass(0.6f);
        Assert.Equal(0, Icons());
    }

    private static Game OpenBag(Game game) => game.Run(() => JxBackpackWindow.Create());

    /// <summary>
    /// Reads the client's data, not the server's. After a restart it therefore shows what the
    /// client has been told anew.
    /// </summary>
    private static int Held(Game game, int itemId) =>
        game.Read(() => JxItemDataMgr.SharedInstance.GetBackpackItemAmount(itemId));

    /// <summary>
    /// Takes away every stack that takes room in the bag and then grants the one wanted. Things
    /// that take no room are kept. The stacks are copied to a list first, because Charge changes
    /// the very counts being walked through.
    /// </summary>
    private static void HoldOnly(Player player, int itemId, int count)
    {
        var inventory = player.Get<Inventory>();
        foreach (var (id, held) in inventory.State.Counts.Where(stack => inventory.Row(stack.Key).TakesRoom).ToList())
            inventory.Charge(id, held);
        inventory.Grant(itemId, count);
    }
}
