/*
 * Checks that a player who lacks one item is refused with that item's name and loses nothing.
 * Prices pairs each missing item with a request id and a function that readies the player and
 * builds the message. The test turns each pair into a case that fills the purse, runs that
 * function and then takes the missing item away; TryAll sends the cases and compares belongings.
 * They run in order on one player, so changes made by one stay in place for the next, apart from
 * the item counts, which are filled again.
 */
using static Fernreach.Protocol.ProtocolId;

namespace Fernreach.Server.Tests.Robustness;

public sealed partial class LimitTests
{
    private const int Gold = (int)ItemId.E_GOLD,
        Crystals = (int)ItemId.E_CRYSTAL;
    /// <summary>
    /// An id used as Lacking must exist in the item table, because the test looks up its name to
    /// build the expected message. Some ids also go into requests: SlateOfProtect is the missing
    /// item in some entries and the technicalMachineId in others.
    /// </summary>
    private const int HealthTraining = 100000021,
        SlateOfProtect = 100100001,
        GrowthSeed = 100500001,
        GrowthBud = 100500002,
        PolishingSand = 100500004,
        StarShard = 100500006,
        WakingFeather = 100500007,
        SpringWater = 100500009,
        SaddleSoap = 100500010,
        BookOfPotential = 100500013,
        RoughStone = 100500021,
        TraitShard = 100500022,
        TraitStone = 100500023,
        FireEssence = 100500110,
        SlateChalk = 100500692,
        CopperScrap = 100500740,
        BrightIngot = 100500743,
        KeepsakeDust = 100500748,
        NestDown = 100500910,
        ShooWhistle = 100500920,
        IronBracer = 100600001,
        FrondeerFragment = 102800001;
    /// <summary>
    /// This count has to cover the prices in the list, or the refusal would name an item other than
    /// the missing one. Forging shows why: the same request is made three times, lacking gold,
    /// E_CITY_ORE and CopperScrap in turn, and each time the other two must suffice.
    /// </summary>
    private const int Plenty = 1_000_000;

    /// <summary>What the player lacks while having plenty of everything else, and what they ask for.</summary>
    private static readonly (int Lacking, ProtocolId Id, Func<Player, object?> Ask)[] Prices =
    [
        // Creatures.
        (PolishingSand, E_CHARACTER_UPGRADE_QUALITY_1404, player => new CardUpQualityCS { cardId = Grown(player).id }),
        (StarShard, E_CHARACTER_UPGRADE_STAR_1405, player => new CardUpStarCS { cardId = Grown(player).id }),
        (WakingFeather, E_CHARACTER_AWAKE_1415, player => Awaken(Grown(player, card => card.awakenExp = Many * Many))),
        (FrondeerFragment, E_CHARACTER_SYNTHESIS_251007, _ => new FragmentSynthesisCS { itemId = FrondeerFragment }),
        (GrowthSeed, E_CHARACTER_EVOLUTION_1409, player => new CardEvolutionCS { cardId = Grown(player).id }),
        (GrowthBud, E_MEGA_EVO_3002, player => Feed(Apex(player, level: 0))),
        (Gold, E_HandBook_LevelUp_260005, _ => new PetCollectUpCS { id = 1 }),
        (HealthTraining, E_EFFORT_VALUE_ADD_1451, player => new AddBaseStatCS
        {
            cardId = Grown(player).id,
            add =
            {
                new AddBaseStat { abilityType = 1, value = 1 },
            },
        }),
        (Gold, E_EFFORT_VALUE_RESET_1453, player => new ResetBaseStatCS
        {
            cardId = Grown(player, card => card.hardAbility[0].value = 1).id,
        }),
        (SpringWater, E_CHARACTER_RESET_1410, player => new CardResetIndividualAbilityCS { cardId = Grown(player).id }),
        (BookOfPotential, E_PROMOTE_DATA_22003, _ => new TalentsCS { skillId = 1001 }),
        ((int)ItemId.E_SKILL_BOOK, E_Z_SKILL_UPGRADE_22014, player => new ZSkillUpgradeCS
        {
            petId = Grown(player, card => card.zSkillGrade = 1).id,
        }),
        (Gold, E_Z_SKILL_CHOOSEBUFF_22015, player => new ZSkillChooseBuffCS
        {
            petId = Grown(player, card => card.zSkillGrade = 3).id,
            skillGrade = 3,
            buffId = Scorching,
        }),
        (SlateOfProtect, E_STUDY_SKILL_1423, player => new CardStudySkillCS
        {
            cardId = New(player, Tuftle).id,
            studySkillId = (int)SkillId.Protect,
        }),
        (SlateChalk, E_MACHINESTUDY_STUDY_1434, _ => new TechnicalMachineStudyCS
        {
            technicalMachineId = SlateOfProtect,
        }),
        (Gold, E_MACHINESTUDY_STUDY_1434, _ => new TechnicalMachineStudyCS { technicalMachineId = SlateOfProtect }),
        (SlateOfProtect, E_MACHINESTUDY_USE_ITEM_1435, _ => new TechnicalMachineUseItemCS { itemId = SlateOfProtect }),
        (Crystals, E_CHARACTER_RENAME_1424, player => new CardChangeNameCS
        {
            cardId = Grown(player, card => card.name = "Pip").id,
            newName = "Pop",
        }),
        (DropOfInsight, E_CHARACTER_UP_GREADE_1418, player => new CardUpgradeByButtonCS
        {
            petId = New(player, Tuftle).id,
            itemId = DropOfInsight,
            level = 1,
        }),
        (IronBracer, E_EQUIP_1411, player => new PutOnEquipmentCS
        {
            cardId = Grown(player).id,
            itemId = IronBracer,
            pos = 1,
        }),
        // Eggs.
        (Crystals, E_HATCH_EGG_HANDLE_252092, player => ChooseSex(player, SexType.E_FEMALE, isChosen: false)),
        (Gold, E_HATCH_EGG_HANDLE_252092, player =>
        {
            // ChooseSex has to run first, since its request is the one changed below and Eggs[^1]
            // throws if the incubator is empty. With ReadyAt still ahead, asking for the egg now
            // has a price in gold.
            var hurry = ChooseSex(player, 0, isChosen: false);
            player.Get<Incubator>().State.Eggs[^1].ReadyAt = Later;
            hurry.type = ActionType.GET_HATCH;
            return hurry;
        }),
        ((int)ItemId.E_HATCH_QUAN, E_PET_HATCH_CREATE_1471, player => new CreateHatchCS { cardId = Grown(player).id }),
        (NestDown, E_PET_HATCH_ADD_TIMES_1482, player => new AddHatchCountCS { cardId = Grown(player).id }),
        (NestDown, E_PET_HATCH_UNLOCK_1480, _ => new UnLockHatchCS { unLockId = 2 }),
        // Grass and incense.
        (ShooWhistle, E_REFRESHGRASSCARD_2019, player =>
        {
            player.Get<Whereabouts>().MoveTo(MeadowWay);
            return new RefreshGrassCardCS { grassId = OpenGrass };
        }),
        ((int)ItemId.E_TIRED, E_APPEAR_PET_2007, _ => new EnemyAppearedCS { grassId = TallGrass }),
        (Crystals, E_INSCENSE_USEITEM_1462, player =>
        {
            // The test has just stocked the items, tickets included. This one is taken out by
            // hand, because the test itself removes only crystals here and a ticket left in the
            // purse could pay instead.
            player.Get<Inventory>().State.Counts.Remove(JxLocalInscenseAutoPrice.FindTicket);
            player.Get<Lure>().State.Nearby = [new() { grassId = TallGrass }];
            return null;
        }),
        (Crystals, E_INSCENSE_ONEKILL_1463, player => new IncenseKillAllCS { enemyPids = { Draw(player) } }),
        (Crystals, E_INSCENSE_ONECATCH_1464, player =>
        {
            player.Get<Inventory>().State.Counts.Remove(JxLocalInscenseAutoPrice.CatchTicket);
            return new IncenseCatchAllCS { enemyPids = { Draw(player) } };
        }),
        // Stones, held items, runes, mounts and outfits.
        (Crystals, E_RECHARGE_PROPERTY_MSG_9502, _ => new UnlockRoughTrainingColumnCS { itemId = 2 }),
        (RoughStone, E_RECHARGE_PROPERTY_MSG_9503, _ => new StartRoughTrainingCS { itemId = 1, roughId = RoughStone }),
        (Crystals, E_RECHARGE_PROPERTY_MSG_9504, player =>
        {
            // The list is replaced by one open bench that is still at work, so there is time left
            // to cut short. Requests count benches from 1, so itemId 1 is this one.
            player.Get<StoneStudy>().State.Benches =
            [
                new()
                {
                    IsOpen = true,
                    RoughId = RoughStone,
                    Until = Later,
                },
            ];
            return new TrainingByTakeAShortcutCS { itemId = 1 };
        }),
        (TraitStone, E_RECHARGE_PROPERTY_MSG_9507, _ => new DecomposeFeatureCS { stoneItemId = TraitStone, num = 1 }),
        (TraitShard, E_RECHARGE_PROPERTY_MSG_9508, _ => new SyntheticFeaturnCS { stoneItemId = TraitStone }),
        (Gold, E_RECHARGE_PROPERTY_MSG_9508, _ => new SyntheticFeaturnCS { stoneItemId = TraitStone }),
        (IronBracer, E_BELONGING_RESOLVE_251119, _ => new EquipmentDisComposCS { itemId = IronBracer, count = 1 }),
        (KeepsakeDust, E_BELONGING_COMPOUND_251120, _ => new EquipmentComposCS { itemId = IronBracer }),
        (KeepsakeDust, E_BELONGING_STRENGTHEN_251121, player => new EquipmentStrengthen1CS
        {
            id = Grown(player, card => card.equipments.Add(new() { itemId = IronBracer, pos = 1 })).id,
            itemId = IronBracer,
        }),
        (Gold, E_FORGING_EQUIPMENT_1141, _ => new StartForgingCS { itemId = BrightIngot, num = 1 }),
        ((int)ItemId.E_CITY_ORE, E_FORGING_EQUIPMENT_1141, _ => new StartForgingCS { itemId = BrightIngot, num = 1 }),
        (CopperScrap, E_FORGING_EQUIPMENT_1141, _ => new StartForgingCS { itemId = BrightIngot, num = 1 }),
        (Gold, E_MATERIALCOMPOUND_260001, MakeHearthBand),
        (FireEssence, E_MATERIALCOMPOUND_260001, MakeHearthBand),
        (Gold, E_EADEAVOR_STRONG_1704, player =>
        {
            // The first unworn rune is strengthened with the second, so the bag must hold at least
            // two or the indexer throws before anything is sent.
            var runes = player.Get<RuneBag>().State.Unworn;
            return new StrengthenRuneCS { runeId = runes[0].id, useRuneIds = { runes[1].id } };
        }),
        (Gold, E_EADEAVOR_Fuse_1706, player =>
        {
            FuseRuneCS request = new() { runeStar = 2 };
            // Take(3) does not throw when the bag holds fewer than three, so a shorter bag would
            // show only in the answer to the request.
            request.runeId.AddRange(player.Get<RuneBag>().State.Unworn.Take(3).Select(rune => rune.id));
            return request;
        }),
        (SaddleSoap, E_MOUNT_UPGRADE_MOUNT_1443, player => new MountUpgradeCS
        {
            mountId = player.Get<Stable>().State.Mounts[0].mountId,
        }),
        (Gold, E_MOUNT_UNLOCK_MOUNT_1442, _ => new MountUnlockCS { mountId = 140100002 }),
        (Gold, E_PLAYERSELECT_2302, _ => new UnLockSkinCS { skinId = 140200003 }),
        (Crystals, E_PLAYERSELECT_2301, _ => new ChangeSkinIdCS { skinId = SoldForMoney }),
        (Gold, E_COMPUTER_GO_ONLINEUNLOCK7011, _ => new BuyBagMaxContent { type = (int)UpperLimitType.Bag }),
        (Tonic, E_SELL_ITEM_7003, _ => new SellItemCS { itemId = Tonic, itemCount = 1 }),
        (Tonic, E_UPDATE_BACKPACK_7002, player => new OpenItemMsgCS
        {
            itemId = Tonic,
            cardPId = Grown(player, card => card.hp = 1).id,
        }),
        // Shops and services.
        (Gold, E_MATERIAL_BUY_SHOP_1236, player =>
        {
            // Offer builds the request for a Tonic first; then the price of the stock's first
            // offer is switched to gold, which makes gold the currency that is found missing.
            var request = Offer(player, Tonic);
            player.Get<TimedShops>().State.Stocks[(int)TimedShop.Material.Allowance].Offers[0].pType = (int)
                PriceType.Gold;
            return request;
        }),
        (Crystals, E_MATERIAL_REFRESH_SHOP_1235, _ => null),
        (Gold, E_BUY_RISKER_ITEM_MSG_1122, _ => new BuyItemCS { id = new DateOnly(2030, 5, 6).DayNumber * 1000 + 1 }),
        (Crystals, E_UPDATE_ADVENTURE_SHOPPING_LIST_ITEM_1123, _ => null),
        (Crystals, E_RECHARGE_HERO_TEN_MSG_7202, player =>
        {
            player.Get<Inventory>().State.Counts.Remove((int)ItemId.E_NIUDAN_QUAN);
            return new SummonHeroTenCS { mode = 1 };
        }),
        ((int)ItemId.E_INTEGRAL, E_EGGSHOP_MATCH_251002, _ => new BuyGashaponScoreShopItemCS
        {
            order = StarShard,
            num = 1,
        }),
        (Crystals, E_RECHARGE_LUCKWHEEL_MSG_7123, _ => null),
        (Crystals, E_BUY_GOLD_1224, _ => null),
        (Crystals, E_RECHARGE_PHYSICAL_MSG_7103, _ => null),
        (Crystals, E_BUY_TIRED_INFO_9104, _ => null),
        (Gold, E_PET_RECOVER_1422, _ => new CardResumeCS()),
        (Crystals, E_CONFIRM_RENAME_MSG_6002, player =>
        {
            player.Get<Profile>().State.Renames = 1;
            return new ResetNameCS { resetName = "Tansy" };
        }),
        (Crystals, E_SEND_CHATTING_MSG_5002, player =>
        {
            player.Get<Conversations>().State.FreeLinesUsed = Many;
            return new SendChatCS { chatStr = "Hello", chatType = (int)ChatChannel.AllServer };
        }),
        // Modes and quests.
        (Crystals, E_RECHARGE_ARENAS_MSG_1611, player =>
        {
            // Without this the same request is refused with "rested already", as Limits shows.
            // ResetsToday is left alone, since a count of 99 there would give "cannot do that
            // again today" instead of a price.
            player.Get<ArenaLadder>().State.RestedAt = DateTimeOffset.MaxValue;
            return null;
        }),
        (Crystals, E_JDLS_PVP_251125, _ => null),
        (Crystals, E_RECHARGE_ACTIVITY_MSG_1244, player =>
        {
            // The free sweeps are used up but BoughtSweepsToday is not touched, so a sweep can
            // still be bought. Were both at 99, the answer would be "no sweeps left today", which
            // Limits covers.
            var kings = player.Get<Kings>().State;
            (kings.Beaten[1], kings.FreeSweepsToday) = (Many, Many);
            return new SweepBattleOfDragonRaidCS { levelId = NorthKing };
        }),
        (Crystals, E_CREATE_TEAM_251123, player =>
        {
            // Cleared matches the difficulty that the request asks for, and only the free sweeps
            // are used up, so the sweep is allowed but has to be paid.
            player.Get<Parties>().State.Cleared = DungeonRules.Easy;
            player.Get<DungeonSweeps>().State.FreeToday = Many;
            return new DoubleZoneSweepCS { checkPointId = DungeonRules.AreaId, diff = DungeonRules.Easy };
        }),
        (Crystals, E_DAILYBOSSREFRESH_251068, player =>
        {
            // The count sits exactly at the free allowance, so the next refresh is the first that
            // costs crystals.
            player.Get<DailyBosses>().State.RefreshesToday = ChallengeRules.FreeBossRefreshes;
            return null;
        }),
        (Crystals, E_CHAMPION_LOAD_251062, _ => null),
        ((int)ItemId.E_ACTION_POWER, E_START_SWEEP_MSG_1213, player =>
        {
            player.Get<StageProgress>().EditLevel(DayStage).passed = true;
            return new StartWipeCS { levelId = DayStage, n = 1 };
        }),
        (Crystals, E_BUY_NPC_TIMES_1204, player =>
        {
            // 99 * 99 = 9801 attempts leaves none on this stage, which is needed because buying is
            // otherwise refused with "still have attempts". boughtTimes stays untouched, so more
            // can be bought.
            player.Get<StageProgress>().EditLevel(DayStage).attackTimes = Many * Many;
            return new BuyLevelAttackTimesCS { levelId = DayStage };
        }),
        (Crystals, E_SEND_TASK_251148, player =>
        {
            var board = player.Get<DispatchBoard>().State;
            // 5 lies between two limits: the free swaps are gone, but the daily total is not
            // reached. With 99 the answer would be "made all of today's swaps".
            board.RefreshesToday = 5;
            return new refreshSendTaskCS { sendTaskId = board.Slots[0].MissionId };
        }),
        (Crystals, E_REFRESH_REWARD_TASK_8008, player =>
        {
            player.Get<TaskLog>().EditCounters().optionalRefreshCount = 5;
            return null;
        }),
        (Crystals, E_REFRESH_TASK_8011, player => new RefreshCatchTaskCS
        {
            taskId = player.Get<TaskLog>().OfKind(TaskKind.TASK_TYPE_CATCH)[0].id,
        }),
    ];

    /// <summary>
    /// Select is lazy, so an item's name is looked up only when its case comes up, and an id that
    /// is not in the item table throws at that point. The two ids passed last are sent before the
    /// first case; E_SEND_TASK_251144 deals the missions that the entry for E_SEND_TASK_251148
    /// reads from Slots[0].
    /// </summary>
    [Fact]
    public void Whatever_has_a_price_is_refused_to_those_who_lack_it()
    {
        using var host = new TestServer();
        var tables = host.Server.Dispatcher.Tables;
        TryAll(
            host,
            Prices.Select(price =>
                (
                    $"Not enough {tables.Item(price.Lacking)!.m_name}.",
                    price.Id,
                    (Func<Player, object?>)(
                        player =>
                        {
                            var purse = player.Get<Inventory>().State.Counts;
                            // Counts are set, not added to, so each case starts from 1,000,000 of
                            // each item and gets back what the case before it lacked.
                            tables.Items.m_itemList.ForEach(item => purse[item.m_id] = Plenty);
                            // Ask runs after the filling, so tickets it removes stay removed, and
                            // before the removal below, so the missing item is gone whatever Ask
                            // did to the purse.
                            var request = price.Ask(player);
                            // TryAll lists the belongings only after this, so the missing item is
                            // not counted as a loss.
                            purse.Remove(price.Lacking);
                            return request;
                        }
                    )
                )
            ),
            E_MATERIAL_GET_SHOP_1234,
            E_SEND_TASK_251144
        );
    }

    /// <summary>
    /// Gives a creature at level 30 with 2 stars. change runs last and so may override either value
    /// or add what one request needs: E_Z_SKILL_CHOOSEBUFF_22015, for example, gets zSkillGrade 3
    /// to match the skillGrade it sends.
    /// </summary>
    private static Card Grown(Player player, Action<Card>? change = null)
    {
        var card = New(player, Tuftle);
        (card.level, card.star) = (30, 2);
        change?.Invoke(card);
        return card;
    }

    /// <summary>Has one wild creature drawn by incense.</summary>
    private static int Draw(Player player)
    {
        var patch = player.Get<Wildlife>().PatchHere(TallGrass);
        // Value throws if Draw returns null, so the patch must have a creature to give.
        var wild = player.Get<WildBattles>().Roll(player.Get<Wildlife>().Draw(patch)!.Value);
        player.Get<Lure>().State.Drawn = [wild];
        // The value of the assignment is also the result, so the id set on the creature and the id
        // in enemyPids are both 1.
        return wild.id = 1;
    }

    /// <summary>
    /// Serves two entries, one lacking gold and one lacking FireEssence. The recipe is made known
    /// first, so that the refusal is about the materials.
    /// </summary>
    private static FormulaComposeCS MakeHearthBand(Player player)
    {
        const int HearthBand = 100600110;
        player.Get<FormulaBook>().State.Known.Add(HearthBand);
        return new() { id = HearthBand };
    }
}
