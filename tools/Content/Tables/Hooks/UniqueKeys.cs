/*
 * Walks the loaded tables, collects the lists they hold and reports a row whose key an earlier row
 * of the same list already has. Check drives the work: ListsOf finds the lists, KeyOf works out a
 * row's key, and a dictionary made anew for each list remembers who had the key first. Nothing is
 * changed here, and since this runs in the check phase it also sees rows that other hooks derived.
 */
using System.Collections;
using ProtoBuf;

namespace Fernreach.Content.Tables.Hooks;

/// <summary>Refuses two rows with one key: the game would never find the second.</summary>
public sealed class UniqueKeys : ITableHook
{
    public void Check(TableBuild build)
    {
        foreach (var list in TableFiles.All.Values.Select(build.Tables.Root).SelectMany(ListsOf))
        {
            // Keys are compared within one list only, so two lists may both hold id 5. The row is
            // kept as the value so that the message can tell where the first one was defined.
            Dictionary<object, object> seen = [];
            foreach (var row in list.OfType<Extensible>())
            {
                // A null, 0 or empty key counts as unset and may recur. That holds for single keys
                // only: a tuple such as (0, 0) is compared like any other. Tuples match when each
                // part does, so rune rows (5, 1) and (5, 2) pass and a second (5, 1) is reported.
                if (KeyOf(row) is { } key and not (0 or "") && !seen.TryAdd(key, row))
                    build.Report(row, $"{row.GetType().Name} {key} is already defined at {build.OriginOf(seen[key])}");
            }
        }
    }

    /// <summary>
    /// Descends through the fields of records but stops at a list, so lists inside its rows are not
    /// yielded. A null field or a scalar yields nothing.
    /// </summary>
    private static IEnumerable<IList> ListsOf(object? part) =>
        part switch
        {
            IList list => [list],
            Extensible => RecordShape.Of(part.GetType()).Fields.SelectMany(field => ListsOf(field.GetValue(part))),
            _ => [],
        };

    /// <summary>Most rows are found by their first field; those taken by position leave it unset.</summary>
    private static object? KeyOf(Extensible row) =>
        row switch
        {
            JxLocalCharacterUpgradeCond r => (r.m_conditionId, r.m_qualityLv),
            JxLocalCharacterAwakeCondition r => (r.m_awakeConditionId, r.m_awakeLevel),
            JxLocalAwakenStageList r => (r.m_nextStage, r.m_awakenLv, r.m_awakenPercentage),
            JxLocalCharacterResetInfo r => r.m_resetStage,
            JxLocalCharacterGrowSkillInfo r => (r.m_growSkillId, r.m_skillId),
            JxLocalCharacterStudySkillInfo r => (r.m_studySkillId, r.m_skillId),
            JxLocalAdditionalweight r => (r.m_petId, r.m_characteristicId),
            JxRbCharacteristicData r => (r.m_petId, r.m_characteristicId),
            JxLocalZMoveInfo r => (r.m_skillId, r.m_skillGrade),
            JxCharacterProfEffectInfo r => (r.m_path, r.m_belongSkillId, r.m_boneName),
            JxLocalHandBookPet r => (r.m_handbookID, r.m_petID),
            JxLocalHandBookBase r => (r.m_handbookID, r.m_handbookLv),
            JxModelMatDataContex.DataInfo r => (r.m_modelName, r.m_flash),
            JxLocalEquipmentForging r => r.m_equipmentId,
            JxLocalEquipmentDecompose r => r.m_synthesisId,
            JxLocalRunesTrengtheningSys r => (r.m_runeStrengtheningId, r.m_runeLv),
            JxSignInData r => (r.m_signInDays, r.m_signInMonth),
            JxLocalMonthCardInfo.MonthCard r => (r.m_monthCardTpye, r.m_monthCardFunction),
            JxLocalAppearPet r => (r.m_id, r.m_areaId),
            JxLocalPetBreakEnemyInfo r => (r.m_inbreakId, r.m_enemyId),
            JxLocalCoorDinatesInfo r => r.m_NodeId,
            JxLocalNodeInfo r => (r.m_NodeAttributeId, r.m_Lv),
            JxLocalRewardInstanceInfo r => (r.sysType, r.diffLevel),
            JxGlodExpLimitSkillData r => (r.m_EnemyId, r.m_LimitSkillId),
            JxLocalDailyBossReward r => (r.m_bossId, r.m_bossQuality),
            JxLocalRoadMuseumSpecial r => (r.m_RoadMuseumId, r.m_NpcRank),
            JxMountAttributeInfo r => (r.m_attributeId, r.m_mountLevel),
            JxLocalPlayerSkillData r => (r.m_playerSkillId, r.m_playerSkillLv),
            JxPlayerSkillData r => (r.m_playerSkillId, r.m_playerSkillLv),
            JxLocalComputerCapacityData r => (r.m_storeType, r.m_storeContent),
            JxHelpGuideLogicData r => (r.m_indexesId_1, r.m_indexesId_2),
            JxPetBookFettersData r => r.m_fettersId,
            JxPetBookFettersSysData r => (r.m_fettersId, r.m_fettersLv),
            JxCoinExchangeData r => (r.m_exchangeType, r.m_itemQuality, r.m_exchangeQuality),
            _ => RecordShape.Of(row.GetType()).Fields[0].GetValue(row),
        };
}
