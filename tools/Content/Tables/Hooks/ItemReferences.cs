namespace Fernreach.Content.Tables.Hooks;

/// <summary>Checks what names an item or a drop.</summary>
public sealed class ItemReferences : ITableHook
{
    /// <summary>The currencies whose prices are in code, or that are what they buy.</summary>
    private static readonly int[] SpentByRules =
    [
        (int)ItemId.E_CRYSTAL,
        (int)ItemId.E_AP,
        (int)ItemId.E_PLAYER_EXP,
        (int)ItemId.E_CHARACTER_EXP,
        (int)ItemId.E_TIRED,
        (int)ItemId.E_NIUDAN_QUAN,
        JxLocalInscenseAutoPrice.FindTicket,
        JxLocalInscenseAutoPrice.CatchTicket,
        (int)ItemId.E_CITY_ORE,
        .. TimedShop.All.SelectMany(shop => shop.Shelves).Select(shelf => (int)shelf.Currency),
    ];

    public void Check(TableBuild build)
    {
        CheckItems(build, build.Tables);
        CheckDropsAndEffects(build, build.Tables);
    }

    private static void CheckItems(TableBuild build, GameTables tables)
    {
        var items = tables.Items.m_itemList;
        build
            .Ids("item", items, row => row.m_id)
            .UsedBy<JxLocalItemDrop.DropInfo>(row => [row.m_itemId])
            .UsedBy<JxLocalItemInfo>(row => row.m_compoundItemList)
            .UsedBy<JxLocalItemEquipEffect>(row => [row.m_itemId])
            .UsedBy<JxLocalActiveSkillInfo>(row => [row.m_studyMachine])
            .UsedBy<JxLocalEquipmentForging>(row => [row.m_equipmentId])
            .UsedBy<JxLocalEquipmentDecompose>(row => [row.m_synthesisId])
            .UsedBy<JxLocalCompositionInfo>(row => [row.itemId])
            .UsedBy<JxLocalDisintegrateInfo.MaterialItem>(row => [row.m_materialId])
            .UsedBy<JxLocalStudyMachineInfo>(row => [row.skillId])
            .UsedBy<JxLocalRuneConfig>(row => [row.m_runeId])
            .UsedBy<JxRbAbilityData>(row => [row.m_rbAbilityStoneId])
            .UsedBy<JxSignInData>(row => [row.m_signInItems])
            .UsedBy<JxTowerReward.TowerRewardItem>(row => [row.m_id]);
        var costs = build
            .Ids("item", items, row => row.m_id)
            .UsedBy<JxLocalCharacterInfo>(row => [row.m_summonItemId, row.m_synthesisPropId])
            .UsedBy<JxLocalCharacterUpgradeCond.ExpendItem>(row => [row.m_itemId])
            .UsedBy<JxLocalCharacterEvolutionCond.ExpendItem>(row => [row.m_itemId])
            .UsedBy<JxLocalCharacterAwakeCondition.ExpendItem>(row => [row.m_itemId])
            .UsedBy<JxLocalCharacterResetInfo.ResetItem>(row => [row.m_itemId])
            .UsedBy<JxLocalCharacterStarCond.Item>(row => [row.m_itemId])
            .UsedBy<JxLocalMegaEvoCntx.ItemInfo>(row => [row.m_itemId])
            .UsedBy<JxLocalInscenseAutoPrice>(row => row.m_RareBallId)
            .UsedBy<CostMet>(row => [row.m_costId])
            .UsedBy<JxEffortValue>(row => [row.m_BaseStatCostItem])
            .UsedBy<JxLocalHandBookMaterial.MaterialItem>(row => [row.m_id])
            .UsedBy<JxLocalEquipmentForging.MaterialItem>(row => [row.m_id])
            .UsedBy<JxLocalEquipmentDecompose.MaterialItem>(row => [row.m_id])
            .UsedBy<JxLocalCompositionInfo>(row => [row.costItemId])
            .UsedBy<JxLocalCompositionInfo.MaterialItem>(row => [row.m_materialId])
            .UsedBy<JxLocalStudyMachineInfo>(row => [row.costItemId])
            .UsedBy<JxLocalStudyMachineInfo.MaterialItem>(row => [row.m_materialId])
            .UsedBy<JxLocalHatchInfo>(row => [row.m_hatchCostItem, row.m_addTimesItem])
            .UsedBy<JxRoughResearchData>(row => [row.m_roughId])
            .UsedBy<JxMountConditionInfo>(row => [row.m_item1Cost, row.m_item2Cost])
            .UsedBy<JxMountAttributeInfo>(row => [row.m_Item1Id, row.m_Item2Id, row.m_Item3Id])
            .UsedBy<JxSkinConditionData>(row => [row.m_item1Cost, row.m_item2Cost])
            .UsedBy<JxLocalPlayerSkillCostItem>(row => [row.m_itemId]);
        CheckPurposes(build, costs);
    }

    /// <summary>Whatever a player can get is good for something, and whatever is good for something can be got.</summary>
    private static void CheckPurposes(TableBuild build, IdSet costs)
    {
        var constants = build.Tables.Personality.m_localTypeValueList.SelectMany(row => TableText.Numbers(row.m_ids));
        HashSet<int> spent = [.. costs.Used, .. constants, .. SpentByRules],
            given = [.. build.All<JxLocalItemDrop.DropInfo>().Select(entry => entry.m_itemId)];
        foreach (var item in build.Tables.Items.m_itemList)
        {
            bool isCurrency = item.Kind == ItemType.E_CURRENCY;
            build.Require(
                spent.Contains(item.m_id) || (isCurrency ? !given.Contains(item.m_id) : IsUsable(item)),
                item,
                "it has no use: no price names it, and it does nothing by itself"
            );
            build.Require(
                isCurrency
                    || item.Kind == ItemType.E_CARD
                    || IsMadeOnly(build.Tables, item)
                    || item.m_droppingLevelList.Count > 0,
                item,
                "it has no source: nothing sells, drops or yields it"
            );
        }
    }

    /// <summary>The higher grades of held items, and the finest slates, are made and never found.</summary>
    private static bool IsMadeOnly(GameTables tables, JxLocalItemInfo item) =>
        item.m_equipEffectInfo is { m_strengtheningGrade: > 0 }
        || tables.Items.m_StudyMachineList.Exists(study => study.IsMadeByStudy && study.skillId == item.m_id);

    private static bool IsUsable(JxLocalItemInfo item) =>
        !item.m_isPiece
        && item.Kind
            is not (
                ItemType.E_HORM
                or ItemType.E_MATERIAL
                or ItemType.E_JIANGROPE
                or ItemType.E_FLASHSTAMP
                or ItemType.E_POTENTIALBOOK
                or ItemType.E_KEY
                or ItemType.E_DEVELOP_EXPEND
            );

    private static void CheckDropsAndEffects(TableBuild build, GameTables tables)
    {
        build
            .Ids("drop", tables.Items.m_dropList, row => row.m_dropId)
            .UsedBy<JxLocalCharacterInfo>(row => [row.m_salvageDropId, row.m_ReleaseDropId])
            .UsedBy<JxLocalNpc>(row => [row.m_firstDropId, row.m_dropListId, row.m_dropListId2, row.m_dropListId3])
            .UsedBy<JxLocalAppearPet>(row => [row.m_dropListId])
            .UsedBy<JxLocalRBAreaRewardInfo.Reward>(row => [row.m_rewardDropId])
            .UsedBy<JxLocalRewardInstanceInfo>(row => [row.fixRewards])
            .UsedBy<JxLocalTaskInfo>(row => [row.questDrop])
            .UsedBy<JxLocalDailyQuestInfo>(row =>
                [row.dailyQuestSpeDrop_1, row.dailyQuestSpeDrop_2, row.dailyQuestSpeDrop_3]
            )
            .UsedBy<JxLocalAchievementInfo>(row => [row.achivementSpeDrop])
            .UsedBy<JxLegendQuestInfos>(row => [row.m_dropId])
            .UsedBy<JxLocalOnLineReward>(row => [row.m_OnlineRewardId])
            .UsedBy<JxLocalMonthCardInfo.MonthCardGift>(row => [row.m_giftDropId])
            .UsedBy<JxLocalDailyBossReward>(row => [row.m_level_1, row.m_level_2, row.m_level_3, row.m_level_4])
            .UsedBy<JxLocalRealPvpDataInfo>(row => [row.m_dailyDropId, row.m_monthDropId])
            .UsedBy<JxLocalRoyalDataInfo>(row => [row.m_dailyDropId, row.m_monthDropId])
            .UsedBy<JxLocalTeamPvpDataInfo>(row => [row.m_dailyDropId, row.m_monthDropId])
            .UsedBy<JxLocalArenaLevelInfo>(row => [row.m_dailyReward, row.m_monthyReward])
            .UsedBy<JxLocalFairBattleRankRewards>(row => [row.m_rankRewards])
            .UsedBy<JxLocalRoadMuseumReward>(row => [row.m_WeekReward]);
        build
            .Ids("held-item effect", tables.Items.m_itemEquipEffectList, row => row.m_effectId)
            .UsedBy<JxLocalItemEquipEffect>(row => [row.m_nextGrade]);
    }
}
