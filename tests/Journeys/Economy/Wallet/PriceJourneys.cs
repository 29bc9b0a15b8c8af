/*
 * Pays for things all over the game and checks that what the screen asks is what leaves the
 * inventory. Areas holds rows of Paid: the way to a price, the presses that agree to it and the
 * places where it is shown. The theory takes one area per case. For each row Pay opens it, lets
 * Read turn the screen into lines such as "300 Gold", presses, and compares them with the stacks
 * that have shrunk. Rows of an area share one game and run in order, as some go on from the row
 * before. Another test checks that a hopeless request brings a reason and no question.
 */
using System.Text.RegularExpressions;
using static Fernreach.Harness.BreedingSteps;
using static Fernreach.Harness.RuneSteps;

namespace Fernreach.Journeys.Economy.Wallet;

/// <summary>
/// Pays for what the game sells, and compares the price on the screen with what leaves the purse. Whoever adds something that costs
/// gold, crystals, energy, tickets or items adds a row.
/// </summary>
public sealed class PriceJourneys
{
    /// <summary>
    /// How many extra seconds Pay grants, one at a time, for a payment to arrive. A row that pays
    /// in time does not use them up.
    /// </summary>
    private const int Patience = 6;

    /// <summary>Stands in the place of a price for a thing that is simply used.</summary>
    private const string One = "";

    /// <summary>
    /// Ids from the game's tables, of several kinds. Items are shown, opened or granted by theirs.
    /// Kilnail and Calderax are species, looked up among the player's creatures, and ApexCalderax
    /// is the form that goes with the latter. Pip, Posy and Bram are stages to be marked as passed.
    /// Some rows also have an item's number inside the name of a slot, as slot100500010 for
    /// SaddleSoap, and the two have to stay the same.
    /// </summary>
    private const int RoughStone = 100500021,
        BrightIngot = 100500743,
        IronBracer = 100600001,
        BerryBasket = 100700104,
        SaddleSoap = 100500010,
        Kilnail = 170100004,
        Calderax = 170100006,
        ApexCalderax = 170100201,
        Pip = 110400101,
        Posy = 110400102,
        Bram = 110400103;

    /// <summary>
    /// The key names a case of the theory, and the order of the rows counts wherever one goes on
    /// from another. What is free at first has to be used up before a price appears: a row does
    /// that in Given, before the player signs in, or by an edit on the way. After such an edit the
    /// row restarts or opens the window anew where the client would otherwise show old data. What
    /// the way itself costs, such as the incense before a lured creature, is not counted, since the
    /// inventory is noted after Open.
    /// </summary>
    private static readonly Dictionary<string, Paid[]> Areas = new()
    {
        ["Battles"] =
        [
            new(
                "an apex form in a battle",
                game => game.FightWild(),
                ["MegaEvoButton"],
                ("Growth Seed", "MegaEvoButton/Price")
            )
            {
                // Makes Calderax, with its apex form unlocked, the whole team, so it is the
                // creature that stands in the battle when MegaEvoButton is looked for.
                Given = FieldApexCalderax,
            },
            new(
                "an orb bought in a battle",
                game =>
                    game.WaitFor(() => JxBattleDataMgr.SharedInstance.m_isSelfMegaEvoAnimFin)
                        .Click("Bag")
                        .Click("Orbs")
                        .Scroll("ItemList/ScrollView/Grid/slot_001", -20)
                        .Click("BuyBtn"),
                ["JxPetBallBuyPanel/Buy"],
                ("Gold", "JxPetBallBuyPanel/Total/Label")
            )
            {
                // Stays in the battle of the apex form, which is why its way starts by waiting for
                // the end of that change. It leaves the purchase panel open, and the next row
                // begins by closing it and then throws an orb. These three rows therefore have to
                // stay together and in this order.
                GoesOn = true,
            },
            new(
                "an orb in a battle",
                game => game.Click("JxPetBallBuyPanel/CloseButton").Scroll("ItemList/ScrollView/Grid/slot_001", -20),
                ["Reed Orb"],
                ("Reed Orb", One)
            )
            {
                GoesOn = true,
            },
            new(
                "a trainer's battle",
                game =>
                    game.PassStages((Pip, 3))
                        .Click("Adventure")
                        .ClickTile("Story Stages")
                        .Click("JxPVEPrepareAreaItem")
                        .Click("Pip"),
                ["Challenge"],
                ("Energy", "Cost")
            )
            {
                // Pressing Challenge starts the battle, but the energy goes when the battle is
                // over. Giving up is the short way there. The next row starts afresh, so it does
                // not matter where this leaves the game.
                Then = GiveUp,
            },
            new("an evolution", game => Grow(game, "TransferToggle"), ["Evolve now"], ("Growth Seed, Gold", "Costs")),
            new(
                "a potion",
                game => game.Run(JxCharacterWindow.CreateForEatExp).Click("slot100800003"),
                ["+1 level"],
                ("Pearl of Insight", One)
            ),
        ],
        ["World"] =
        [
            new(
                "healing from afar",
                game => game.Run(JxCityMainUICtrl.RecoverCharacter),
                ["QueryWindow_UI_Root/Confirm"],
                ("Gold", "QueryWindow_UI_Root/Cost")
            )
            {
                // Leaves one creature of the team nearly fainted, so that there is something to
                // heal and to pay for.
                Given = Hurt,
            },
            new(
                "a line to all realms",
                game =>
                    game.Edit(player => player.Get<Conversations>().State.FreeLinesUsed = 99)
                        .Restart()
                        .OpenChat()
                        .Click("Chat/All")
                        .Fill("Foot/Input", "Hello"),
                ["Foot/SendButton", "Confirm"],
                ("Crystals", "Each line costs # crystals")
            ),
            new(
                "another name",
                game => game.OpenSystemPopup().Click("Change name").Fill("JxModifyNickNamePanel/Content", "Fern"),
                ["ConfirmBtn"],
                ("Crystals", "Tips/Label")
            )
            {
                Given = player => player.Get<Profile>().State.Renames = 1,
            },
            new(
                "a trainer's sweep",
                game =>
                    game.PassStages((Pip, 3))
                        .Click("Adventure")
                        .ClickTile("Story Stages")
                        .Click("JxPVEPrepareAreaItem")
                        .Click("Pip"),
                ["Sweep"],
                ("Energy", "Cost")
            ),
            new(
                "more attempts at a stage",
                game =>
                    game.PassStages((Pip, 3), (Posy, 3), (Bram, 3))
                        .Click("Adventure")
                        .ClickTile("Story Stages")
                        .Click("JxPVEPrepareAreaItem")
                        .Click("Farmhand Bram")
                        .Click("Sweep x3")
                        .WaitFor("+864")
                        .Pass(1)
                        .Click("Confirm")
                        .Click("Buy"),
                ["Confirm"],
                ("Crystals", "for # crystals")
            ),
        ],
        ["Creatures"] =
        [
            new(
                "an egg's sex",
                game => game.Edit(player => player.LayEgg()).OpenIncubator().Click("SelectSex"),
                ["Female", "SexPanel/Confirm"],
                ("Crystals", "SexPanel/Cost")
            ),
            new(
                "an egg warmed",
                game => game.Edit(player => player.LayEgg()).OpenIncubator().Click("QuickHatch"),
                ["Confirm"],
                ("Gold", "QueryWindow_UI_Root/Cost")
            ),
            new(
                "a second nickname",
                game =>
                    game.Run(() => JxCharacterWindow.Create()).Click("Rename").Fill("ModifyNameFrame/Name", "Ember"),
                ["ConfirmButton"],
                ("Crystals", "costs # crystals")
            )
            {
                // With a name already given, the one typed in the row is the second, and that one
                // has a price.
                Given = player => player.Get<Roster>().All[0].name = "Ash",
            },
            new(
                "incense",
                game => game.BesideOpenPatch().OpenLure().Click("OneMeetBtn"),
                ["WastageWindow_UIRoot/Confirm"],
                ("Tracker's Ticket", "WastageWindow_UIRoot/slot000")
            ),
            new(
                "a lured creature defeated",
                game => game.BesideOpenPatch().OpenLure().BurnIncense().Click("insPet0"),
                ["OneKillBtn"],
                ("Crystals", "KillCost")
            ),
            new(
                "a lured creature caught",
                game => game.BesideOpenPatch().OpenLure().BurnIncense().Click("insPet0"),
                ["OneCatchBtn"],
                ("Catcher's Ticket", "CatchCost"),
                ("Reed Orb", "Needed: #")
            ),
            new(
                "a whole patch caught",
                game => game.BesideOpenPatch().Click("Catch_0"),
                ["QuickCatchBtn"],
                ("Gold", "QuickCatch_UI_Root/Cost")
            ),
            new(
                "a patch cleared",
                game => game.BesideOpenPatch().Click("Catch_1"),
                ["JxIncenseNew_Refresh/Confirm"],
                ("Shoo Whistle", "#/60")
            ),
            new(
                "a nest's room",
                game => game.OpenNests().Click("HatchHomeButton").Click("ItemLock/Unlock"),
                ["JxPetHatchUnLockWindow/Confirm"],
                ("Nest Down", "JxPetHatchUnLockWindow/Cost")
            ),
            new(
                "a nest finished at once",
                game =>
                    game.WithBots()
                        .OpenNests()
                        .OfferCreature()
                        .AwaitApplicant()
                        .Click("AgreeButton")
                        .WaitForGone("has applied to your nest")
                        .Click("ImmediateButton"),
                ["JxPetHatchImmediateWindow/Confirm"],
                ("Crystals", "JxPetHatchImmediateWindow/Cost")
            ),
            new(
                "another pairing",
                game => game.Run(() => JxCharacterWindow.Create()).Click("AddPairing"),
                ["JxCommonTipsWindow/Confirm"],
                ("Nest Down", "JxCommonTipsWindow/Count")
            ),
        ],
        ["Training"] =
        [
            new(
                "a bench",
                game => game.OpenResearch("Stones").Click("Column2/LockBtn"),
                ["Confirm"],
                ("Crystals", "for # crystals")
            ),
            new(
                "a study finished at once",
                game =>
                    game.Edit(player => player.Get<StoneStudy>().State.Benches = [new() { IsOpen = true }])
                        .OpenResearch("Stones")
                        .Click($"{RoughStone}/OverBtn")
                        .Click("Column1/StartBtn")
                        .Click("Finish now"),
                ["Confirm"],
                ("Crystals", "Price in crystals: #")
            ),
            new(
                "a slate studied",
                game => game.OpenResearch().Click("100100001"),
                ["researchButton"],
                ("Hunker Slate", "JxOneCompoundNeedItem")
            ),
            new(
                "new talents",
                game => game.Run(() => JxCharacterWindow.Create()).Click("Reroll"),
                ["Reroll"],
                ("Spring Water, Gold", "AblityMode/Price")
            ),
            new(
                "effort taken back",
                game => game.Run(() => JxCharacterWindow.Create()).Click("Effort").Click("Effort2/Add").Click("Reset"),
                ["Confirm"],
                ("Gold", "QueryWindow_UI_Root/Cost")
            ),
            new(
                "a star",
                game => Grow(game, "StarToggle"),
                ["Add a star"],
                ("Star Shard", "Costs/slot1"),
                ("Gold", "Costs/slot2")
            ),
            new(
                "a quality",
                game => Grow(game, "QualityToggle"),
                ["Polish"],
                ("Polishing Sand", "Costs/slot1"),
                ("Gold", "Costs/slot2")
            ),
            new(
                "an apex form",
                game => Grow(game, "MegaToggle", Calderax),
                ["MegaEvoPanel/Unlock"],
                ("Apex Core", "MegaEvoPanel/Costs/slot1"),
                ("Gold", "MegaEvoPanel/Costs/slot2")
            ),
            new(
                "an apex form's level",
                game => Grow(game, "MegaToggle", Calderax).Click("Unlock").Click("Feed").Click("Feeding/Add"),
                ["Feeding/Confirm"],
                ("Growth Bud", "Feeding/Amount")
            ),
            new(
                "a collection's level",
                game => game.Click("Handbook").Click("CollectAward").Click("Collection1"),
                ["LevelUp"],
                ("Gold, Growth Seed", "Next/Materials")
            ),
            new(
                "a talent of the team",
                game => game.Run(JxPetPotencyWindow.Create),
                ["Upgrade"],
                ("Book of Potential, Gold", "Description/Price")
            ),
            new(
                "a special move's grade",
                game => game.Run(() => ZSkillWin.CreatWindow(JxTeamsData.SharedInstance.GetPveTeamCardList()[0])),
                ["Upgrade"],
                ("Gold", "Cost")
            ),
        ],
        ["Items"] =
        [
            new(
                "a rune strengthened",
                game =>
                    game.OpenRunes().Click("righttop/EndeavorItem").Click("Strengthen").Click($"Rune{RuneId(2, 1)}"),
                ["Below/Confirm", "QueryWindow_UI_Root/Confirm"],
                ("Gold", "Below/Cost")
            )
            {
                // Puts on a rune first, as the row opens the worn one and then picks another,
                // RuneId(2, 1), to strengthen it with.
                Given = player => player.WearRunes(1, [RuneId(1, 2, 2)]),
            },
            new(
                "runes fused",
                game =>
                    game.OpenRunes()
                        .Click("Fuse")
                        .Click("AddTarget")
                        .Click("Rune2")
                        .Click("Confirm")
                        .Click("Mark the weakest"),
                ["Bottom/Confirm", "QueryWindow_UI_Root/Confirm"],
                ("Gold, Polishing Sand", "Costs")
            ),
            new(
                "a thing forged",
                game => game.ShowItem(BrightIngot),
                ["Make"],
                ("Copper Scrap", "Materials"),
                ("Gold", "Gold"),
                ("Ore", "Ore")
            ),
            new(
                "a formula made",
                game => game.OpenFormulas().Click("Hearth Band"),
                ["researchButton"],
                ("Gold", "diamondValue"),
                ("Woven Strap", "JxOneCompoundNeedItem"),
                ("Fire Essence", "JxOneCompoundNeedItem")
            ),
            new(
                "a held item made",
                game => game.OpenWorkshop().Click("CompoundBtn"),
                ["CompoundPanel/Confirm"],
                ("Keepsake Dust, Bright Ingot, Woven Strap", "CompoundPanel/Materials")
            ),
            new(
                "a held item strengthened",
                game => game.OpenWorkshop().Click("IntensifyBtn"),
                ["IntensifyPanel/Confirm"],
                ("Gold, Keepsake Dust, Woven Strap", "IntensifyPanel/Materials")
            )
            {
                Given = player => player.HoldItem(IronBracer),
            },
            new(
                "a chest",
                game =>
                    game.Run(() =>
                            JxDynamicChestViewWindow.Create(BerryBasket, JxDynamicChestViewWindow.ShowType.E_TYPE_OPEN)
                        )
                        .Click("UIItemRewardSlot", 1)
                        .Click("UIItemRewardSlot", 3),
                ["DynamicChestView_UI_Root/Confirm"],
                ("Berry Basket", One)
            ),
            new(
                "a trait stone made",
                game => game.OpenResearch("Stones").Click("Make stones"),
                ["JxPropertyHe/HeBtn", "QueryWindow_UI_Root/Confirm"],
                ("Trait Shard", "JxPropertyHe/Shards"),
                ("Gold", "JxPropertyHe/Gold")
            ),
            new(
                "a mount trained",
                game => game.Run(() => JxDrillPlayPanel.CreateWindow(DrillPlayType.MountType)).Click("Train"),
                ["Upgrade"],
                ("Gold", "CostItem/slot100000001"),
                ("Saddle Soap", "CostItem/slot100500010")
            ),
            new(
                "a mount",
                game => game.Run(() => JxDrillPlayPanel.CreateWindow(DrillPlayType.MountType)).Click("Grid/1/Click"),
                ["Unlock"],
                ("Gold", "unLockItem/slot100000001"),
                ("Saddle Soap", "unLockItem/slot100500010")
            ),
            new(
                "a mount for crystals",
                game =>
                    game.Run(() => JxDrillPlayPanel.CreateWindow(DrillPlayType.MountType))
                        .Click("Grid/3/Click")
                        .Click("Unlock"),
                ["Confirm"],
                ("Crystals", "for # crystals"),
                ("Saddle Soap", "unLockItem/slot100500010")
            )
            {
                // This mount takes soap beside the crystals, and both prices are compared. The 20
                // pieces are added to what the save has, so that the purchase does not fail for
                // want of soap.
                Given = player => player.Get<Inventory>().Grant(SaddleSoap, 20),
            },
            new(
                "an outfit unlocked for crystals",
                game =>
                    game.Run(() => JxDrillPlayPanel.CreateWindow(DrillPlayType.PlayType))
                        .Click("RightArrow")
                        .Pass(1)
                        .Click("RightArrow")
                        .Pass(1)
                        .Click("RightArrow")
                        .Pass(1)
                        .Click("RightArrow")
                        .Pass(1)
                        .Click("Unlock"),
                ["Confirm"],
                ("Crystals", "for # crystals"),
                ("Silk Thread", "unLockItem/slot100500011")
            ),
            new(
                "an outfit",
                game => game.Run(JxFunCollectWin.CreateWinByCharacter).Click("Aviator"),
                ["Sale/Buy", "Confirm"],
                ("Crystals", "Sale/Price")
            ),
            new("a larger bag", game => game.Click("Bag").Click("Enlarge"), ["BuyWithGold"], ("Gold", "BuyWithGold")),
        ],
        ["Shops"] =
        [
            new(
                "supplies",
                game => game.Run(JxRiskerShopWindow.SetCreate).Click("Reed Orb").Click("Count/Plus"),
                ["Buy"],
                ("Gold", "Total/Label")
            ),
            new(
                "supplies for crystals",
                game =>
                    game.Run(JxRiskerShopWindow.SetCreate)
                        .Scroll("Reed Orb", -50)
                        .Pass(1)
                        .Click("Talent Pebble")
                        .Click("Count/Plus")
                        .Click("Detail/Buy"),
                ["Confirm"],
                ("Crystals", "for # crystals")
            ),
            new("a rod", game => game.TalkTo(TalkingSteps.Angler).HearOut(), ["Confirm"], ("Vigour", "for # vigour")),
            new("gold", game => game.Run(() => JxBuyGoldWindow._Create()), ["Buy"], ("Crystals", "CostCount")),
            new(
                "energy",
                game => game.Press(Key.Escape).Run(() => JxCurrencyController.GetInstance().ShowBuyApWindow()),
                ["Buy"],
                ("Crystals", "CostCount")
            )
            {
                // Goes on from the window for gold, which is still open. Escape closes it first,
                // because this window has a Buy and a CostCount as well, and a press or a reading
                // could otherwise land in the wrong one.
                GoesOn = true,
            },
            new(
                "an offer for notes",
                game => game.Run(JxRiskerShopWindow.CreateArenaShop).Click("Offers/Slot"),
                ["ShowAttrPanel/Buy"],
                ("Arena Vouchers", "ShowAttrPanel/OnePrice")
            ),
            new(
                "an offer for medals",
                game => game.Run(JxRiskerShopWindow.CreateRealPvpShop).Click("Offers/Slot"),
                ["ShowAttrPanel/Buy"],
                ("Duel Medals", "ShowAttrPanel/OnePrice")
            ),
            new(
                "an offer for Skyglitter",
                game => game.Run(JxRiskerShopWindow.CreateFsShop).Click("Offers/Slot"),
                ["ShowAttrPanel/Buy"],
                ("Skyglitter", "ShowAttrPanel/OnePrice")
            ),
            new(
                "the trader's ware",
                game =>
                    game.AtNight()
                        .Click("O_MysticalShopButton")
                        .WaitFor("Wares/Slot")
                        .Edit(KeepForCrystals)
                        .Press(Key.Escape)
                        .Click("O_MysticalShopButton")
                        .Click("Wares/BuyButton")
                        .Click("ShowAttrPanel/Buy"),
                ["Confirm"],
                ("Crystals", "for # crystals")
            ),
            new(
                "other bargains",
                game => game.Run(JxRiskerShopWindow.SetCreate).Click("Renew now"),
                ["Confirm"],
                ("Crystals", "now for # ")
            ),
            new(
                "new offers",
                game => game.Run(JxRiskerShopWindow.CreateMaterialShop).Click("Renew now"),
                ["Confirm"],
                ("Crystals", "now for # ")
            ),
            new(
                "a spin",
                game => game.Click("Wheel").Settle().Click("GoBtn"),
                ["Confirm"],
                ("Crystals", "costs # crystals")
            ),
            new("ten summons", game => game.OpenTemple(), ["Right/TenBtn"], ("Crystals", "Right/TenBtn/Num"))
            {
                Given = player => player.Own(((int)ItemId.E_NIUDAN_QUAN, 0)),
            },
            new(
                "a thing for points",
                game => game.OpenTemple().Click("Point Shop"),
                ["Buy", "Confirm"],
                ("Temple Points", "Price")
            )
            {
                Given = player => player.Own(((int)ItemId.E_INTEGRAL, 5000)),
            },
            new(
                "a swap",
                game => game.OpenEvent("Swap Meet"),
                ["Grid/0/GetButton", "Confirm"],
                ("Tonic", "Grid/0/Exchange")
            ),
            new(
                "a bid",
                game => game.WithBots().EnterAuction().ToItems().Click("Bid"),
                ["Place bid"],
                ("Gold", "Offer/Input")
            ),
            new(
                "a lot",
                game => game.WithBots().EnterAuction().ToItems().Click("Buy"),
                ["Buy now"],
                ("Gold", "BuyOut/Value")
            ),
            new(
                "a lot put up",
                game => game.EnterAuction().ToSales(AuctionType.Item).Click("Strip/slot002").Click("Amount/Most"),
                ["Confirm"],
                ("Gold", "Fee/Value"),
                ("Sure Orb", "Amount/Count")
            ),
        ],
        ["Modes"] =
        [
            new(
                "a bounty finished",
                game => game.Click("Tasks").Click("Bounties").Click("Accept").Click("Finish now"),
                ["Confirm"],
                ("Crystals", "# crystals")
            ),
            new(
                "other bounties",
                game =>
                    game.Edit(player => player.Get<TaskLog>().EditCounters().optionalRefreshCount = 9)
                        .Restart()
                        .Click("Tasks")
                        .Click("Bounties")
                        .Click("New offers"),
                ["Confirm"],
                ("Crystals", "# crystals")
            ),
            new(
                "another request",
                game => game.Click("Tasks").Click("CatchTasks").Click("RefreshButton"),
                ["Confirm"],
                ("Crystals", "# crystals")
            ),
            new(
                "another mission",
                game =>
                    game.Edit(player => player.Get<DispatchBoard>().State.RefreshesToday = 2)
                        .Restart()
                        .Click("Adventure")
                        .Click("Dispatch")
                        .Click("Mission0/Swap"),
                ["Confirm"],
                ("Crystals", "# crystals")
            ),
            new("a draft's entry", game => game.OpenContest("JDLS"), ["Confirm"], ("Crystals", "# crystals")),
            new(
                "another draft offer",
                game => game.BuyDraftEntry().Click("Reroll"),
                ["Confirm"],
                ("Crystals", "# crystals")
            ),
            new(
                "a sweep of the tower",
                game => game.OpenMode("Tower").Click("Sweep"),
                ["Confirm"],
                ("Crystals", "# crystals")
            ),
            new(
                "a sweep of the dungeon",
                game =>
                    game.Edit(player => player.Get<Parties>().State.Cleared = 1)
                        .Restart()
                        .OpenDungeon()
                        .Click("Easy")
                        .Click("Sweep")
                        .Click("Confirm")
                        .Click("JxComeShowReward/Close")
                        .Click("Sweep"),
                ["Confirm"],
                ("Crystals", "for # crystals")
            ),
            new(
                "other bosses",
                game =>
                    game.Edit(player => player.Get<DailyBosses>().State.RefreshesToday = 5)
                        .OpenMode("Daily Boss")
                        .Click("Refresh"),
                ["Confirm"],
                ("Crystals", "# crystals")
            ),
            new(
                "a sweep of a king",
                game =>
                    game.Edit(player =>
                        {
                            // A king can be swept after he has been beaten once, so Beaten is set.
                            // The free sweep counts as used, which gives this sweep a price. Two
                            // battles today give the next row its price too: it goes on from here,
                            // closes the reward of the sweep and challenges the king.
                            var kings = player.Get<Kings>().State;
                            (kings.Beaten[1], kings.FreeSweepsToday, kings.BattlesToday) = (1, 1, 2);
                        })
                        .Restart()
                        .OpenMode("Daily Boss")
                        .Click("The Four Kings")
                        .Click("Sweep"),
                ["Confirm"],
                ("Crystals", "for # crystals")
            ),
            new(
                "another battle with a king",
                game => game.Click("JxComeShowReward/Close").Click("Challenge"),
                ["Confirm"],
                ("Crystals", "for # crystals")
            )
            {
                GoesOn = true,
                Then = GiveUp,
            },
            new(
                "the end of a rest",
                game =>
                    game.Edit(player =>
                            player.Get<ArenaLadder>().State.RestedAt = game.Sandbox.Time.GetUtcNow().AddMinutes(5)
                        )
                        .WithBots()
                        .OpenContest("DZZX")
                        .Click("Rivals/Challenge", 0),
                ["Confirm"],
                ("Crystals", "for # crystals")
            ),
        ],
    };

    /// <summary>What the server would refuse, which is said in the place of a question with a price.</summary>
    private static readonly (string Reason, Func<Game, Game> Ask)[] Pointless =
    [
        ("You have beaten all of today's bosses.", game => game.OpenMode("Daily Boss")
                .Edit(player =>
                {
                    // As in the row for other bosses, this many refreshes leave no free one, so a
                    // refresh would normally ask for crystals. That makes the missing question a
                    // real result.
                    player.Get<DailyBosses>().State.RefreshesToday = 5;
                    // With each boss dead a refresh has nothing to offer. The screen is already
                    // open when this is changed, so it is closed and opened again to show it.
                    player.Get<DailyBosses>().State.Offers.ForEach(boss => boss.die = true);
                })
                .Press(Key.Escape)
                .ClickTile("Daily Boss")
                .Click("Refresh")),
        ("Win this battle once before you sweep it.", game =>
            game.OpenMode("Daily Boss").Click("The Four Kings").Click("Sweep")
        ),
        ("All of your tower creatures have fainted.", game => game.Edit(player =>
                {
                    // Gives each member of the team a wear made from a card that has nothing but
                    // its id. Its health is unset, and the tower takes such a creature for
                    // fainted.
                    foreach (var card in player.Get<Formations>().Members())
                        player.Get<TowerClimb>().State.Wear[card.id] = TowerWear.Of(new Card { id = card.id });
                })
                .OpenMode("Tower")
                .Click("Sweep")),
    ];

    /// <summary>
    /// One case for each key, so a new area in the table is run without any change here.
    /// </summary>
    public static TheoryData<string> Names => [.. Areas.Keys];

    /// <summary>
    /// Goes through Pointless and looks for two things in each: the reason is said, and no window
    /// asks for a price. It checks the step before a payment, which the theory below does not
    /// reach.
    /// </summary>
    [Fact]
    public void What_cannot_be_had_is_not_asked_about()
    {
        // Boots once and stays at the login scene. Each entry then starts over with a replay,
        // which saves the boot.
        using var game = new Game().Boot().AtLoginScene();
        foreach (var (reason, ask) in Pointless)
        {
            // The player is prepared anew for each entry, so the edits of one do not reach the
            // next.
            ask(game.Replay().Prepare(PreparedSave.WellStocked).SignIn()).WaitFor(reason);
            // Comes after the wait for the reason, when the client has made its choice. The reason
            // is passed on as the message, to tell which entry failed.
            Assert.False(game.Sees("QueryWindow_UI_Root"), reason);
        }
    }

    /// <summary>
    /// Runs the rows of an area one after the other in a single game. A fault does not stop the
    /// run, so one failure lists what is wrong in the whole area.
    /// </summary>
    [Theory]
    [MemberData(nameof(Names))]
    public void The_price_on_the_screen_leaves_the_purse(string area)
    {
        using var game = new Game().Boot().AtLoginScene();
        // The spread works through the rows in their order and finishes each Pay before the next
        // begins. Rows that go on from the one before rely on that.
        string[] faults = [.. Areas[area].SelectMany(paid => Pay(game, paid))];
        // Joins the faults with an empty line between them, so each can be read by itself.
        Assert.True(faults.Length == 0, string.Join("\n\n", faults));
    }

    /// <summary>
    /// Pays for one row and returns nothing if the price was right, or one line that tells what
    /// differs. It does its work at the call and not while the result is read, as it builds a
    /// finished list. An exception inside becomes a fault as well, so the area goes on.
    /// </summary>
    private static IEnumerable<string> Pay(Game game, Paid paid)
    {
        try
        {
            // Given is applied in this branch alone, so it has no effect on a row that goes on.
            // Such a row also takes over whatever state a failed row has left, and one fault may
            // then bring another after it.
            if (!paid.GoesOn)
                game.Replay().Prepare(PreparedSave.WellStocked, paid.Given).SignIn();
            // Lets the screen come to rest, so that the price read next is not one from before the
            // last press.
            paid.Open(game).Settle();
            // The list is made here and now, before anything is pressed. Read lazily, the price
            // could come from the screen after the payment. Both this list and the one from Taken
            // are sorted as text, so the order of the prices in a row does not matter for the
            // comparison.
            var shown = paid.Prices.SelectMany(price => Read(game, price.Names, price.Shown)).Order().ToList();
            // Noted after the way to the price and before the first press, so the difference holds
            // what agreeing costs.
            var before = Held();
            Array.ForEach(paid.Agree, press => game.Click(press));
            // For a price that falls due later, such as the energy of a battle, which needs the
            // battle to end.
            paid.Then?.Invoke(game);
            game.Settle();
            // Waits until as many stacks have shrunk as there are prices, and for Patience seconds
            // at most. The number of stacks just ends the wait; whether the amounts are right is
            // decided below. A payment that never comes leaves the loop by the limit and shows up
            // as a fault.
            for (int seconds = 0; seconds < Patience && Taken(before, Held()).Count < shown.Count; seconds++)
                game.Pass(1);
            var taken = Taken(before, Held());
            // The lines must agree in amount, name and number. If a row named "supplies" showed
            // 200 Gold and 190 went, the fault would read "supplies: shows 200 Gold, and takes 190
            // Gold". A stack that shrinks without being shown is a fault too.
            return shown.SequenceEqual(taken)
                ? []
                : [$"{paid.What}: shows {string.Join(", ", shown)}, and takes {string.Join(", ", taken)}"];
        }
        catch (Exception error)
        {
            // A button that is not found or a wait that runs out ends here, and the name of the
            // row says where it happened.
            return [$"{paid.What}: {error.Message}"];
        }

        // Lists what became less, as "amount name". A stack that is missing afterwards counts as
        // 0: with one Reed Orb before and none after, the line is "1 Reed Orb". Gains and
        // unchanged stacks are left out, so a bought thing does not appear. The name comes from
        // the item table, and the names in the rows have to match it to the letter.
        List<string> Taken(Dictionary<int, int> before, Dictionary<int, int> after) =>
            before
                .Select(stack => (stack.Key, Count: stack.Value - after.GetValueOrDefault(stack.Key)))
                .Where(stack => stack.Count > 0)
                .Select(stack => $"{stack.Count} {game.Server.Dispatcher.Tables.Item(stack.Key)!.m_name}")
                .Order()
                .ToList();

        // Takes the counts from the player's inventory and not from the screen, so that the two
        // sides of the comparison have different sources.
        Dictionary<int, int> Held()
        {
            Dictionary<int, int> held = [];
            // Copies the dictionary. Holding on to the player's own would let the later payment
            // change the earlier reading, and the difference would be zero.
            game.Edit(player => held = new(player.Get<Inventory>().State.Counts));
            return held;
        }
    }

    /// <summary>
    /// Reads the numbers at a place, or the one for which "#" stands in a text. Of "held/needed" the latter counts.
    /// </summary>
    private static IEnumerable<string> Read(Game game, string names, string place)
    {
        // Declared outside the branches because the wait below fills it from inside its condition.
        string text = "";
        // A thing that is simply used has no number on the screen, so one piece is assumed: a Reed
        // Orb that is thrown gives "1 Reed Orb". This has to be asked first, since there is no
        // place to look for.
        if (place == One)
            text = "1";
        else if (!place.Contains('#'))
            text = game.WaitFor(place).TextOf(place);
        else
        {
            // Escape also puts a backslash before "#", so the escaped form is what gets replaced.
            // "for # crystals" becomes a pattern that takes the digits and commas between "for"
            // and "crystals", and other signs in the text stand for themselves.
            var pattern = Regex.Escape(place).Replace("\\#", "([0-9,]+)");
            // Tries the pattern on each visible text. One that does not match gives an empty
            // string, and Max prefers any number to that, so the wait ends as soon as some text
            // fits. The condition itself stores the number that was found.
            game.WaitUntil(
                () =>
                    (text = game.VisibleTexts.Select(shown => Regex.Match(shown, pattern).Groups[1].Value).Max()!)
                    != "",
                place
            );
        }
        // Takes numbers that stand alone. In "12/3,000" the first group holds "12/" and the second
        // "3,000", so the needed amount is used and not the one held. A number with a letter
        // attached, as in "x3", is passed over.
        var numbers = Regex.Matches(text, @"(?<![\w/,])([0-9,]+/)?([0-9,]+)(?![\w/,])");
        // Pairs names and numbers by their place: "Growth Seed, Gold" with the text "2/5 1,000"
        // gives "5 Growth Seed" and "1000 Gold". The names must therefore stand in the order of
        // the screen. A name without a number keeps an empty amount, which no line from Taken can
        // equal, so the row fails and does not pass unnoticed.
        return names
            .Split(", ")
            .Select((name, index) => $"{numbers.ElementAtOrDefault(index)?.Groups[2].Value.Replace(",", "")} {name}");
    }

    /// <summary>
    /// Opens the window for raising a creature on the one of the given species and turns to a tab.
    /// The player has to own that species. Kilnail serves most of the rows, and those about apex
    /// forms ask for Calderax.
    /// </summary>
    private static Game Grow(Game game, string tab, int species = Kilnail) =>
        game.Run(() =>
                JxCharacterWindow.Create(
                    enCharacterWindowsType.UpgradeStar,
                    JxCharacterDataMgr.SharedInstance.GetPbCardByPetId(species)!
                )
            )
            .Click(tab);

    /// <summary>
    /// Waits through the start of the battle until a command can be given, since giving up is done
    /// from there, and confirms the question that follows.
    /// </summary>
    private static void GiveUp(Game game) => game.PastIntro().AtCommand().Click("Give up").Click("Confirm");

    /// <summary>
    /// Prepares the player before signing in, so the client meets the finished team from the start.
    /// </summary>
    private static void FieldApexCalderax(Player player)
    {
        // The save must have a Calderax. Without one First throws, and Pay reports that as the
        // fault of the row.
        var card = player.Get<Roster>().All.First(card => card.cardId == Calderax);
        // The form is entered twice: here as the one the creature has, and below in the list of
        // its forms.
        card.megaCardId = ApexCalderax;
        card.megaInfo.Add(new() { megaCardId = ApexCalderax });
        // Replaces the whole team by this one creature. The team holds the creature's own id, not
        // the number of its species.
        player.Get<Formations>().Set(TeamType.E_TYPE_PVE, [card.id]);
    }

    /// <summary>
    /// Changes the first member of the team through the roster, which is asked for the card by its
    /// id. A health of 1 leaves it able to fight but in need of healing.
    /// </summary>
    private static void Hurt(Player player) =>
        player.Get<Roster>().Edit(player.Get<Formations>().Members()[0].id).hp = 1;

    /// <param name="Open">Leads to where the price is shown.</param>
    /// <param name="Agree">What is pressed to pay it.</param>
    /// <param name="Prices">Everything that is taken, and where it is shown.</param>
    /// <summary>The trader takes gold for some wares.</summary>
    private static void KeepForCrystals(Player player) =>
        player
            .Get<TimedShops>()
            .State.Stocks[(int)TimedShop.Trader.Allowance]
            .Offers.RemoveAll(offer => offer.pType != (int)PriceType.Crystal);

    /// <summary>
    /// Describes one payment. Open starts from a player who has just signed in, or from the end of
    /// the row above, and has to stop before anything to be counted is spent. Agree is pressed in
    /// order, the question last where there is one. Each entry of Prices pairs one or more names,
    /// parted by a comma and a space, with a place on the screen, a text with "#" for the number,
    /// or One. What is a fault of the row is told under the name in What.
    /// </summary>
    private sealed record Paid(
        string What,
        Func<Game, Game> Open,
        string[] Agree,
        params (string Names, string Shown)[] Prices
    )
    {
        /// <summary>What makes the player one who has to pay.</summary>
        public Action<Player>? Given { get; init; }

        /// <summary>Brings about what is paid only at its end.</summary>
        public Action<Game>? Then { get; init; }

        /// <summary>From where the row above has ended, which is quicker than a new game.</summary>
        public bool GoesOn { get; init; }
    }
}
