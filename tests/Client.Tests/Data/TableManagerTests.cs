/*
 * Checks the managers that turn table files into lookups: account rules, chapters, VIP, unlocks,
 * settings, shop and scene. Some tests read the shipped files, while others replace one with
 * Download first, which has to happen before the load call that should see it. Several managers
 * and the hub are shared instances, so what a test loads into them outlives the local variables.
 * The tests fix the edges in particular: what a missing row answers, which of two matching rows
 * wins, and what a second load leaves behind.
 */
using static Fernreach.Tables.Accounts.SystemType;
using static Fernreach.Tables.Economy.VipTypePermission;

namespace Fernreach.Client.Tests.Data;

public class TableManagerTests : DataTest
{
    [Fact]
    public void The_shipped_account_rules_hold_all_that_start_up_reads()
    {
        var rules = new JxUserDataMgr();
        rules.LoadLocalData();

        // Levels 1 to 100 must have a positive experience need and a positive action power limit.
        // A zero would mean a gap in the shipped file.
        Assert.All(Enumerable.Range(1, 100), level =>
            Assert.True(rules.GetLvNeedExp(level) > 0 && rules.GetCurrLvMaxAp(level) > 0)
        );
        // Level 0 and level 101 lie just outside the table and give -1. The recovery time for
        // level 0 does not: it equals that of level 1.
        Assert.Equal(
            (-1, -1, rules.GetApRecoverTime(1)),
            (rules.GetLvNeedExp(0), rules.GetCurrLvMaxAp(101), rules.GetApRecoverTime(0))
        );
        // The count matches the three lookups outside the range above, so the two hundred valid
        // ones before them must not have recorded a fault.
        Assert.Equal(3, TakeFaults().Count);
        // The limit is inclusive: holding exactly the minimum is enough.
        Assert.True(rules.IsEnoughTiredTrigRB(rules.GetMinTiredTrigRB()));
        Assert.All(
            new object?[] { rules.GetGameDataValueInfo(3), rules.GetGameDataValueInfo(4), rules.GetPetSelectInfo(2) },
            Assert.NotNull
        );
        Assert.Null(rules.GetPetSelectInfo(3));
        Assert.True(
            JxRealPvpDataMgr.SharedInstance is { m_localDataList.Count: >= 8, m_localRoyalSDConfigList.Count: >= 2 }
        );

        // Except leaves the constants that have no row in the file, so a new TypedConstant without
        // a row fails here. Extra rows in the file do no harm.
        var constants = JxFileUtils.ReadPbFile(TableFiles.Personality).m_localTypeValueList;
        Assert.Empty(Enum.GetValues<TypedConstant>().Except(constants.Select(row => (TypedConstant)row.m_type)));
    }

    [Fact]
    public void The_maps_of_the_chapters_are_read_from_their_file()
    {
        var stages = JxInstanceDataMgr.SharedInstance;
        stages.LoadLocalData();
        // The first chapter is empty on purpose. It must still take index 0, or the second chapter
        // could not be found at index 1.
        Download(
            "/Xml/RC2/ChapterMapCoor.rc2",
            DataScrambler.PackText(
                "<root><chapter/><chapter><position>0,0</position><position>640,360</position></chapter></root>"
            )
        );
        stages.LoadChapterMapCoor();
        // Both indices count from zero, so 1 and 1 mean the second chapter and its second
        // position. The stored 640,360 comes back converted, with the second coordinate negative.
        Assert.Equal(new(160, -90), stages.GetLevelPointCoor(1, 1));
    }

    [Fact]
    public void Vip_lookups_share_columns_and_survive_a_short_table()
    {
        Download(
            TableFiles.Vip,
            new()
            {
                m_vipExpInfoList =
                {
                    new() { m_vipLv = 5, m_vipPrivilegeId = 1305 },
                },
                m_vipPrivilegeList =
                {
                    new()
                    {
                        m_privilegeId = 1305,
                        m_zodiacShopRefreshTimes = 4,
                        m_championSweepNum = 1,
                    },
                },
                m_vipTimeToPriceList =
                {
                    new()
                    {
                        m_actionTimes = 1,
                        m_riskerShopPrice = 10,
                        m_zodiacShopPrice = 20,
                    },
                    new() { m_actionTimes = 2, m_rewardQuestPrice = 5 },
                },
            }
        );
        var vip = new JxVipLocalDataMgr();
        vip.LoadLocalData();
        vip.PrepUpdateLoadLocalData();

        // The highest level is 1 although the one row carries level 5, which fits the number of
        // rows and not their m_vipLv. The level needed for the fast skill does come from the row,
        // hence 5.
        Assert.Equal((1, 1, 5), (vip.GetMaxVipLv(), vip.GetFreeCount(), vip.GetChamFastSkillVipNeed()));
        // E_ZODIAC and E_ZODIACSHOP both read m_zodiacShopRefreshTimes, which is 4. A code without
        // a refresh column gives -1.
        Assert.Equal(
            [4, 4, -1],
            new[] { E_ZODIAC, E_ZODIACSHOP, E_FAST_FINISH_PRICE }.Select(code => vip.RefreshNum(1305, code))
        );
        // For prices the two codes part: E_ZODIAC takes the 10 of m_riskerShopPrice and
        // E_ZODIACSHOP the 20 of its own column. Merging them because they share a refresh count
        // would change what a player pays.
        Assert.Equal(
            [10, 20, -1],
            new[] { E_ZODIAC, E_ZODIACSHOP, E_WIPE }.Select(code => vip.VipExpendPrice(1, code))
        );
        // The 5 is the m_rewardQuestPrice of the second row. A third action and VIP level 6 have
        // no row, and both give -1 instead of failing.
        Assert.Equal(
            (5, -1, -1),
            (vip.VipExpendId(2, E_REWARD_PRICE_REFRESH), vip.VipExpendId(3, E_RISKER), vip.VipPrivilegeId(6))
        );
    }

    [Fact]
    public void Unlock_rows_keep_their_order_within_a_level_and_gate_by_level()
    {
        var table = new JxPersonalityInfo();
        // The levels are mixed and level 10 gets type 7 before type 2, so that grouping and order
        // both show in the result. The ids are the type plus 100, which keeps the two kinds of
        // number apart.
        foreach (var (level, type) in new[] { (10, 7), (5, 3), (10, 2), (5, 9), (101, 29) })
            table.m_localSystemActiveInfoList.Add(
                new()
                {
                    m_systemId = 100 + type,
                    m_systemType = type,
                    m_activeAccountLv = level,
                }
            );
        Download(TableFiles.Personality, table);
        // The personality table is loaded into its shared store first and the unlock rows after
        // it. Keep this order, as the second load is given no file or table.
        JxPersonalityDataMgr.SharedInstance.LoadLocalPersonalityData();
        var rows = JxFunctionOpenDataMgr.GetInstance();
        rows.LoadFunctionOpenData();
        var functions = new JxFunctionOpen();

        // Level 5 answers 3, 9 and level 10 answers 2, 7, ascending by type in both, even though 7
        // was added before 2.
        Assert.Equal([3, 9, 2, 7], [.. rows.GetFunctionOpenTypeList(5), .. rows.GetFunctionOpenTypeList(10)]);
        // A row exists at level 101, yet asking from 99 gives null, so callers must expect null as
        // well as a list.
        Assert.Null(rows.GetNextLvFunctionOpenTypeList(99));
        Assert.Equal((false, true), (functions.IsFunctionOpen(E_FETTER_NEW), functions.IsFunctionOpen(E_FETTER)));
        // 107 is the system id of the type 7 row. No row has id 1, and an unknown id counts as
        // inactive.
        Assert.Equal((true, false), (functions.IsSystemActive(107), functions.IsSystemActive(1)));
    }

    [Fact]
    public void Modules_follow_the_server_and_ids_without_a_flag_never_open()
    {
        var functions = new JxFunctionOpen();
        // Before the server has sent anything, this module counts as open.
        Assert.True(functions.IsFunctionOpen(E_RBFRIEND));

        // The same value 1 has opposite results: it closes E_RBFRIEND and leaves E_GUILD open. Do
        // not treat these fields as one kind of flag.
        functions.GetIsOpenParam(new() { social = 1, guild = 1 });
        Assert.Equal((false, true), (functions.IsFunctionOpen(E_RBFRIEND), functions.IsFunctionOpen(E_GUILD)));

        // A later module list overrides the earlier parameters, so E_RBFRIEND is open again.
        // E_ARENA and E_RANK stay closed with this list.
        functions.StartFunctionOpen(new() { moduleId = { 4, 1004, 35 } });
        Assert.Equal(
            [true, false, false],
            new[] { E_RBFRIEND, SystemType.E_ARENA, E_RANK }.Select(functions.IsFunctionOpen)
        );
    }

    [Fact]
    public void The_pet_centre_table_does_not_grow_when_it_is_read_again()
    {
        Download(TableFiles.ElfCenter, new() { m_CharacterSkinList = { new() { m_SkinId = 9 } } });
        var hub = JxUIDataMgr.Instance;
        JxUISystem.LoadElfCenterXmlData();
        // The second read goes into the same shared hub. If it added to the rows instead of
        // replacing them, the count below would be 2.
        JxUISystem.LoadElfCenterXmlData();
        Assert.Equal((1, 9), (hub.m_ElfCenterInfo.m_CharacterSkinList.Count, hub.m_CharacterSkinXml[0].m_SkinId));
    }

    [Fact]
    public void The_settings_keep_their_rows_when_a_later_read_fails()
    {
        var settings = new SettingCharacterDataMgr();
        settings.LoadCharacterData();
        var steps = settings.GetComputerCapacityDataList();

        // Cutting off the last byte makes the packed table unreadable. The pet centre file is one
        // of those LoadCharacterData reads, so damage there makes the whole call throw.
        Download(
            TableFiles.ElfCenter.Path,
            DataScrambler.PackTable(new JxElfCenterInfo { m_CharacterSkinList = { new() { m_SkinName = "Cut off" } } })[
                ..^1
            ]
        );

        Assert.Throws<InvalidDataException>(settings.LoadCharacterData);
        // The capacity rows of the first load still answer after the failure. Given the content of
        // the first step, the lookup returns the step after it, which is the next limit to reach.
        Assert.Same(steps[1], settings.GetUpperLimitInfo(UpperLimitType.Computer, steps[0].m_storeContent));
    }

    [Fact]
    public void The_hub_knows_opening_levels_only_once_they_are_loaded()
    {
        const int sharing = (int)GameSystem.CreatureSharing;
        var hub = JxUIDataMgr.Instance;
        JxPersonalityDataMgr.SharedInstance.LoadLocalPersonalityData();
        // Loading the personality table is not enough: the hub answers 0 until
        // LoadSystemActiveXmlData has filled its own rows.
        Assert.Equal(0, hub.GetActivityOpenLvNum(sharing));

        JxUISystem.LoadSystemActiveXmlData();
        var level = hub.GetActivityOpenLvNum(sharing);
        // The rows live in the shared hub, so they are cleared before the assertion. A failed
        // assertion would otherwise leave them to later tests.
        hub.m_SystemActiveXml.Clear();

        Assert.True(level > 1);
    }

    /// <summary>
    /// Both elements carry id 7 and both survive, because the key is the position, 0 and 1, and not
    /// the id. The element name is not looked at, so "other" counts too. The first has no
    /// userLvCondition and gets 0.
    /// </summary>
    [Fact]
    public void A_side_table_is_keyed_by_position_and_reads_a_missing_element_as_zero()
    {
        const string conditions = """
            <root>
              <unlockCondition><unlockConditionId>7</unlockConditionId></unlockCondition>
              <other><unlockConditionId>7</unlockConditionId><userLvCondition>50</userLvCondition></other>
            </root>
            """;
        Download("/Xml/RC2/unlockCondition.rc2", DataScrambler.PackText(conditions));

        JxUISystem.LoadActivityXmlData();

        Assert.Equal(
            new Dictionary<int, ActivityunlockXml> { [0] = new(7, 0), [1] = new(7, 50) },
            JxUIDataMgr.Instance.m_ActivityunlockXml
        );
    }

    [Fact]
    public void Shop_levels_cover_the_refreshes_that_their_counts_add()
    {
        const string levels = """
            <root>
              <riskerShop><riskerShopLv>1</riskerShopLv><itemRefreshCount>5</itemRefreshCount></riskerShop>
              <other><riskerShopLv>2</riskerShopLv><itemRefreshCount>3</itemRefreshCount></other>
              <riskerShop><itemRefreshCount>8</itemRefreshCount><riskerShopLv>3</riskerShopLv></riskerShop>
            </root>
            """;
        var shop = new JxRiskerShopDataMgr();
        shop.LoadRiskerShopData();
        // The shipped file does have a crystal count, which gives the 0 after the second load its
        // meaning: old values do not linger.
        Assert.True(shop.GetExtendCrystalCount(1) > 0);

        Download("/Xml/RC2/riskerShop.rc2", DataScrambler.PackText(levels));
        shop.LoadRiskerShopData();

        // A level covers its count less that of the level before. Level 1 covers 5 refreshes,
        // level 2 covers none as 3 is below 5, and level 3 covers 8 - 3 = 5. The order of the
        // children within an element does not matter.
        Assert.Equal([1, 1, 1, 1, 1, 3, 3, 3, 3, 3], shop.m_riskerDic.Values);
        Assert.Equal((3, 0), (shop.GetLocalRefreshCount(2), shop.GetExtendCrystalCount(1)));
    }

    [Fact]
    public void Scene_lookups_pair_by_position_and_prefer_the_row_that_their_readers_expect()
    {
        Download(
            TableFiles.Scene,
            new()
            {
                m_RBAreaInfoList =
                {
                    new() { m_id = 1 },
                    new() { m_id = 2 },
                    new() { m_id = 3 },
                },
                m_CheckPointInfoList =
                {
                    new(),
                    new() { m_areaWeatherLibraryId = 7 },
                },
                m_AppearPetList =
                {
                    new()
                    {
                        m_id = 50,
                        m_areaId = 1,
                        m_grassId = { 11 },
                    },
                    new() { m_id = 50, m_areaId = 2 },
                },
                m_NpcList = { Npc(9, 2), Npc(4, 2), Npc(5, 1), Npc(6, 2, touch: 1) },
                m_BarrierList =
                {
                    new() { m_id = 7, m_RewardId = 70 },
                },
            }
        );
        var world = new JxSceneDataMgr();
        world.LoadLocalSceneData();

        // An area is paired with the check point at the same position: area 2 is second and gets
        // the second one's 7. Area 3 has no partner and area 4 does not exist, so both give null.
        Assert.Equal([7, null, null], new[] { 2, 3, 4 }.Select(id => world.GetAreaIDInfo(id)?.m_areaWeatherLibraryId));
        // Two rows share pet 50 and the readers want different ones: the grass comes from the
        // first, which has 11, and the area from the second, which names area 2. An unknown pet
        // has grass -1.
        Assert.Equal(
            (11, 2, -1),
            (world.GetEnemyGrassId(50), world.GetEnemyAppearArea(50)!.m_id, world.GetEnemyGrassId(51))
        );
        // The result is sorted by id, so 4 precedes 9. NPC 5 drops out for its type and NPC 6 for
        // its m_movieTouchNpc.
        Assert.Equal([4, 9], world.GetChapterNpcList(1).Select(npc => npc.m_id));
        // Reward 70 belongs to a barrier and is not locked, while 71 belongs to none and is.
        Assert.Equal((false, true), (world.GetPickItemIsLock(70), world.GetPickItemIsLock(71)));

        static JxLocalNpc Npc(int id, int type, int touch = 0) =>
            new()
            {
                m_id = id,
                m_type = type,
                m_areaId = 1,
                m_movieTouchNpc = touch,
            };
    }
}
