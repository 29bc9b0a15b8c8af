/*
 * Checks the columns that point at items, drops and held-item effects against the ids those three
 * lists define. Each chain starts from one list's ids and then names, for each row type, the
 * columns that hold such an id. Columns that hold a price are registered in ItemPurposes.Costs
 * instead, because being named there counts as a use of the item. A new column must therefore go
 * into the chain that fits its meaning.
 */
namespace Fernreach.Content.Tables.Hooks;

/// <summary>Checks what names an item or a drop.</summary>
public sealed class ItemReferences : ITableHook
{
    public void Check(TableBuild build)
    {
        CheckItems(build, build.Tables);
        CheckDropsAndEffects(build, build.Tables);
    }

    /// <summary>
    /// These columns name what is given, made or taught, not what is paid. For a composition,
    /// itemId is listed here and costItemId in ItemPurposes.Costs. A price listed only here would
    /// not count as a use, and its item could be reported as useless.
    /// </summary>
    private static void CheckItems(TableBuild build, GameTables tables)
    {
        build
            .Ids("item", tables.Items.m_itemList, row => row.m_id)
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
    }

    /// <summary>
    /// Drops and effects are separate id spaces, so each has its own chain. A chest's
    /// m_packageReference is not among the drop columns; ItemRows.Check looks that drop up itself,
    /// because it also needs the number of entries.
    /// </summary>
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
        // The list refers to itself here: m_nextGrade holds the m_effectId of another row in it.
        // ItemRows.Derive sets m_effectId to the item's id for the effects it links.
        build
            .Ids("held-item effect", tables.Items.m_itemEquipEffectList, row => row.m_effectId)
            .UsedBy<JxLocalItemEquipEffect>(row => [row.m_nextGrade]);
    }
}
