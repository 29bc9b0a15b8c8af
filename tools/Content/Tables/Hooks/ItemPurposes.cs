/*
 * Reports an item that has no use, and an item that has no source. Check gathers the ids that are
 * spent from three places: the price columns listed in Costs, the numbers in the constants table,
 * and SpentByRules for prices kept in code. It then puts each item through two tests, one for use
 * and one for source. The source test reads m_droppingLevelList, which ItemSources.Derive fills,
 * so it means something only after that has run.
 */
namespace Fernreach.Content.Tables.Hooks;

/// <summary>Whatever a player can get must be good for something, and whatever is good for something can be got.</summary>
public sealed class ItemPurposes : ITableHook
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
        // A number in a constant's ids counts as spent whatever the constant is for, so an item
        // passes as used once a constant mentions its id.
        var constants = build.Tables.Personality.m_localTypeValueList.SelectMany(row => TableText.Numbers(row.m_ids));
        HashSet<int> spent = [.. Costs(build).Used, .. constants, .. SpentByRules],
            given = [.. build.All<JxLocalItemDrop.DropInfo>().Select(entry => entry.m_itemId)];
        foreach (var item in build.Tables.Items.m_itemList)
        {
            bool isCurrency = item.Kind == ItemType.E_CURRENCY;
            // A currency without a price passes as long as no drop gives it; another item without
            // a price must be usable by its kind. So an unpriced E_MATERIAL item is reported,
            // while an unpriced E_CURRENCY that is in no drop is not.
            build.Require(
                spent.Contains(item.m_id) || (isCurrency ? !given.Contains(item.m_id) : IsUsable(item)),
                item,
                "it has no use: no price names it, and it does nothing by itself"
            );
            // Currencies and cards are let through because ItemSources.Derive skips both kinds and
            // lists no sources for them. Items that are only made are let through by IsMadeOnly.
            // The rest need at least one entry, and the Events entry that ItemSources adds as a
            // last resort is enough.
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

    /// <summary>The items that the rows of any price name.</summary>
    private static IdSet Costs(TableBuild build) =>
        build
            .Ids("item", build.Tables.Items.m_itemList, row => row.m_id)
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

    /// <summary>The higher grades of held items, and the finest slates, are made and never found.</summary>
    private static bool IsMadeOnly(GameTables tables, JxLocalItemInfo item) =>
        item.m_equipEffectInfo is { m_strengtheningGrade: > 0 }
        || tables.Items.m_StudyMachineList.Exists(study => study.IsMadeByStudy && study.skillId == item.m_id);

    /// <summary>
    /// Pieces and the kinds listed here are good only as ingredients, so a price must name them.
    /// The list names exceptions: a new ItemType counts as usable until it is added here.
    /// </summary>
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
}
