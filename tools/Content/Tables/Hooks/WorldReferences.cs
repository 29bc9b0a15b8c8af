/*
 * Reports rows that name a world or story id which no row defines. Check runs three groups in
 * turn; each builds an IdSet from a defining list and chains UsedBy calls that pick the ids out of
 * a record type. IdSet skips ids below 1, so an unset field passes, and an empty defining list
 * switches its checks off. To cover a new reference, add a UsedBy to the set it points into.
 */
namespace Fernreach.Content.Tables.Hooks;

/// <summary>Checks what names an area, an NPC, a conversation, a task or a tutorial step.</summary>
public sealed class WorldReferences : ITableHook
{
    /// <summary>
    /// Runs once deriving is over, so rows made by other hooks count both as definitions and as
    /// references. No group needs the result of another.
    /// </summary>
    public void Check(TableBuild build)
    {
        CheckAreasAndPeople(build, build.Tables);
        CheckPlacements(build, build.Tables);
        CheckStory(build, build.Tables);
    }

    private static void CheckAreasAndPeople(TableBuild build, GameTables tables)
    {
        // DeedArgs is read as area ids only for a Travel deed. Other deeds hand over an empty
        // list, so their arguments are not held against the areas.
        build
            .Ids("area", tables.Scene.m_RBAreaInfoList, row => row.m_id)
            .UsedBy<JxLocalNpc>(row => [row.m_areaId])
            .UsedBy<JxLocalAppearPet>(row => [row.m_areaId])
            .UsedBy<JxLocalRbGrassInfo>(row => [row.m_belongCheckPoint])
            .UsedBy<JxLocalAreaPortal.AreaPortal>(row => [row.m_areaId])
            .UsedBy<JxLocalMapAreaInfo>(row => [row.m_areaId])
            .UsedBy<JxLocalCharacterInfo>(row => row.m_AttributeAreaIdList)
            .UsedBy<JxLocalTaskInfo>(row => [row.questBlockId, row.moveId])
            .UsedBy<JxLegendQuestInfos>(row => row.Deed == LegendDeed.Travel ? row.DeedArgs : []);
        // Despite its name, m_levelList is taken as a list of NPC ids and handed over whole.
        build
            .Ids("NPC", tables.Scene.m_NpcList, row => row.m_id)
            .UsedBy<JxLocalRBAreaInfo>(row => [row.m_doctorNpc, row.m_shopNpc])
            .UsedBy<RbMapNpcInfo>(row => [row.m_npcId])
            .UsedBy<JxLocalTaskInfo>(row => [row.completeNpc])
            .UsedBy<JxLocalFourKingInfo>(row => row.m_levelList)
            .UsedBy<JxLocalRoadMuseumSpecial>(row => [row.m_NpcId]);
        // Each of the six slots is tested by itself and a slot at 0 is skipped: for an NPC with
        // teams 12, 0, 0, 0, 0, 0 only team 12 has to exist.
        build
            .Ids("team", tables.Scene.m_NpcPetList, row => row.m_petListId)
            .UsedBy<JxLocalNpc>(row =>
                [
                    row.m_petListId,
                    row.m_petListId2,
                    row.m_petListId3,
                    row.m_petListId4,
                    row.m_petListId5,
                    row.m_petListId6,
                ]
            )
            .UsedBy<JxLocalBossLevel>(row => [row.m_level_1, row.m_level_2, row.m_level_3, row.m_level_4]);
    }

    private static void CheckPlacements(TableBuild build, GameTables tables)
    {
        // JxLocalAppearPet hands over m_grassId without brackets because that field is itself a
        // list; a single id has to be wrapped in one.
        build
            .Ids("grass patch", tables.Scene.m_GrassInfoList, row => row.m_grassId)
            .UsedBy<JxLocalAppearPet>(row => row.m_grassId)
            .UsedBy<RbMapGrassAreaInfo>(row => [row.m_id])
            .UsedBy<JxLocalCharacterInfo>(row => [row.m_belongGrassId])
            .UsedBy<JxMythicalAnimalsInfo>(row => [row.m_grassId]);
        build
            .Ids("appearance profile", tables.Scene.m_WeatherAppearWeight, row => row.m_appearWeightId)
            .UsedBy<JxLocalAppearPet>(row => [row.m_appearWeight]);
        build
            .Ids("unlock condition", tables.Scene.m_UnLockConditionList, row => row.m_id)
            .UsedBy<JxLocalRBAreaInfo>(row => [row.m_unlockCondition])
            .UsedBy<JxLocalNpc>(row => [row.m_npcBarrierCondition])
            .UsedBy<JxLocalBarrier>(row => [row.m_UnLockId]);
        // A barrier's m_RewardId is looked up among the pick-up rows, not among the items.
        build
            .Ids("pick-up", tables.Scene.m_PickUpItemList, row => row.m_id)
            .UsedBy<JxLocalBarrier>(row => [row.m_RewardId]);
    }

    /// <summary>
    /// After the id checks, this asks that no side task is completed at a nurse. A completeNpc
    /// without a row gives null there and passes, since the NPC set already covers missing ids.
    /// </summary>
    private static void CheckStory(TableBuild build, GameTables tables)
    {
        // Conversations point to one another, so the defining rows are also users. Only the
        // existence of the next one is tested, not where the chain leads.
        build
            .Ids("conversation", tables.StoryChat, row => row.m_StoryChatId)
            .UsedBy<JxLocalStoryChatInfo>(row => [row.m_NextStoryChatId])
            .UsedBy<JxLocalNpc>(row => [row.m_normalChatId, row.m_npcBarrierChatId, row.m_battleChatId])
            .UsedBy<JxLocalNpc>(row => [row.m_battleChatBefore, row.m_battleChatAfter, row.m_battleFailChatAfter])
            .UsedBy<JxLocalTaskInfo>(row =>
                [row.questDialogBegin, row.questDialogMiddle, row.questDialogBefore, row.questDialogAfter]
            );
        build
            .Ids("task", tables.Tasks.m_taskList, row => row.questId)
            .UsedBy<JxLocalTaskInfo>(row => [row.preQuestId, row.nextQuestId])
            .UsedBy<JxLocalNpc>(row => row.m_npcShowTaskList)
            .UsedBy<JxLocalDialogueInfo>(row => [row.m_TaskId])
            .UsedBy<JxLocalSystemActiveInfo>(row => [row.m_activeQuestId]);
        // A species reaches its research quests in two steps: it names a list, and the list names
        // the quests. Each step is checked against its own set.
        build
            .Ids("research quest", tables.Tasks.m_legendQuestInfos, row => row.m_legendQuestId)
            .UsedBy<JxLegendQuestListInfo>(row => row.m_questIdList);
        build
            .Ids("list of research quests", tables.Tasks.m_legendQuestList, row => row.m_questListId)
            .UsedBy<JxLocalCharacterInfo>(row => [row.m_legendQuestList]);
        build
            .Ids("tutorial step", tables.Guide.m_stepList, row => row.m_id)
            .UsedBy<JxTutorialStep>(row => [row.m_nextStepId])
            .UsedBy<JxTutorialInfo>(row => [row.m_startStepId, row.m_endStepId]);
        // Whoever declined the favour would be sent away unhealed.
        foreach (var favour in tables.Tasks.m_taskList.FindAll(row => row.questType == (int)TaskKind.TASK_TYPE_SIDE))
            build.Require(
                tables.Npc(favour.completeNpc)?.m_type != (int)NpcType.NpcType_Nurse,
                favour,
                "a nurse cannot ask a favour"
            );
    }
}
