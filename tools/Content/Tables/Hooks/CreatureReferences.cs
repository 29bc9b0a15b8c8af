/*
 * Declares which columns hold the ids of creatures, moves and growth rules, so that ids without a
 * matching row can be found. Each chain starts with Ids, which names the list that defines the
 * ids, and goes on with UsedBy, which picks the ids out of one row type. Check runs three groups
 * of such chains over the tables and changes nothing itself. A new column that holds such an id
 * needs an entry here, or it goes unchecked.
 */
namespace Fernreach.Content.Tables.Hooks;

/// <summary>Checks what names a species, an enemy, a move or a growth rule.</summary>
public sealed class CreatureReferences : ITableHook
{
    public void Check(TableBuild build)
    {
        CheckSpecies(build, build.Tables);
        CheckMoves(build, build.Tables);
        CheckGrowth(build, build.Tables);
    }

    /// <summary>
    /// Covers species ids and then enemy ids. The two are separate: an enemy row names its species
    /// in m_petId, while NPCs and teams name the enemy.
    /// </summary>
    private static void CheckSpecies(TableBuild build, GameTables tables)
    {
        // Lists are passed whole and single columns are wrapped in one. BondRows fills unused
        // member columns with 0, so zeros reach this check as well.
        build
            .Ids("species", tables.Pets.m_characterList, row => row.m_id)
            .UsedBy<JxLocalCharacterInfo>(row => [row.m_superiorId, row.m_prePetId])
            .UsedBy<JxLocalEnemyInfo>(row => [row.m_petId, row.m_megaId])
            .UsedBy<JxGameInitSelectPet>(row => [row.m_petId])
            .UsedBy<JxLocalItemInfo>(row => [row.m_characterId, .. row.m_equipableCharacterList])
            .UsedBy<JxLocalItemEquipEffect>(row => row.m_requirePetIdList)
            .UsedBy<JxLocalDisintegrateInfo>(row => [row.m_petID])
            .UsedBy<JxLocalHandBookPet>(row => [row.m_petID])
            .UsedBy<JxMountInfo>(row => [row.m_petId])
            .UsedBy<JxLocalStandardArenaInfo>(row => [row.m_prohibitPetId])
            .UsedBy<JxRbGroupSetData>(row => [row.m_rbId_1, row.m_rbId_2, row.m_rbId_3, row.m_rbId_4, row.m_rbId_5])
            .UsedBy<JxPetBookFettersData>(row =>
                [row.m_fettersPet_1, row.m_fettersPet_2, row.m_fettersPet_3, row.m_fettersPet_4, row.m_fettersPet_5]
            );
        build
            .Ids("enemy", tables.Pets.m_enemyList, row => row.m_id)
            .UsedBy<JxLocalNpc>(row => row.m_petList)
            .UsedBy<JxLocalNpcPet>(row => row.m_pet)
            .UsedBy<JxLocalAppearPet>(row => [row.m_id])
            .UsedBy<JxLocalRewardInstanceInfo>(row => [row.enemyId])
            .UsedBy<JxMythicalAnimalsInfo>(row => [row.m_enemyId]);
    }

    /// <summary>
    /// Covers moves and what hangs on them: profile rows, statuses and characteristics.
    /// </summary>
    private static void CheckMoves(TableBuild build, GameTables tables)
    {
        build
            .Ids("move", tables.Skills.m_activeSkillList, row => row.m_id)
            .UsedBy<JxLocalCharacterInfo>(row => [row.m_zSkillId, row.m_exclusiveSkill])
            .UsedBy<JxLocalEnemyInfo>(row => row.m_skillIdList)
            .UsedBy<JxLocalCharacterGrowSkillInfo>(row => [row.m_skillId])
            .UsedBy<JxLocalCharacterStudySkillInfo>(row => [row.m_skillId])
            .UsedBy<JxLocalZMoveInfo>(row => [row.m_skillId])
            .UsedBy<JxGlodExpLimitSkillData>(row => [row.m_LimitSkillId]);
        // Here the move is the user: its own id must also appear in the profile list, so a new
        // move needs a row in both tables.
        build
            .Ids("profile row for move", tables.CommonProfile.m_skillInfoList, row => row.m_id)
            .UsedBy<JxLocalActiveSkillInfo>(row => [row.m_id]);
        build
            .Ids("status", tables.Skills.m_buffInfoList, row => row.m_id)
            .UsedBy<JxLocalItemEquipEffect>(row => [row.m_buffId])
            .UsedBy<JxLocalZMoveInfo>(row => row.m_buff);
        // A weight row names a characteristic here, and in the next chain the same rows define the
        // pools, under their m_petId.
        build
            .Ids("characteristic", tables.Property.m_RbAbilityList, row => row.m_rbAbilityId)
            .UsedBy<JxLocalAdditionalweight>(row => [row.m_characteristicId])
            .UsedBy<JxLocalCharacterInfo>(row => [row.m_exclusiveAbility]);
        build
            .Ids("characteristic pool", tables.Pets.m_additionalweightList, row => row.m_petId)
            .UsedBy<JxLocalCharacterInfo>(row => [row.m_characteristic]);
    }

    /// <summary>
    /// Covers the rows that a species points to for learning, evolving, rising in quality,
    /// awakening and breeding. Each has its own id column, hence a chain for each.
    /// </summary>
    private static void CheckGrowth(TableBuild build, GameTables tables)
    {
        build
            .Ids("learn list", tables.Pets.m_characterGrowSkillList, row => row.m_growSkillId)
            .UsedBy<JxLocalCharacterInfo>(row => [row.m_growSkillReference]);
        build
            .Ids("evolution condition", tables.Pets.m_characterEvolutionList, row => row.m_evolutionCondId)
            .UsedBy<JxLocalCharacterInfo>(row => [row.m_evolutionCond]);
        build
            .Ids("quality condition", tables.Pets.m_upgradeCondList, row => row.m_conditionId)
            .UsedBy<JxLocalCharacterInfo>(row => [row.m_upgradeCond]);
        build
            .Ids("awakening condition", tables.Pets.m_characterAwakeList, row => row.m_awakeConditionId)
            .UsedBy<JxLocalCharacterInfo>(row => [row.m_awakeCondition]);
        // BreedingRows sets m_hatchId and adds a row where it finds none, so this also checks the
        // outcome of that hook.
        build
            .Ids("breeding row", tables.Pets.m_characterHatchList, row => row.m_hatchId)
            .UsedBy<JxLocalCharacterInfo>(row => [row.m_hatchId]);
    }
}
