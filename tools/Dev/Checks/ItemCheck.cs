namespace Fernreach.Dev.Checks;

/// <summary>
/// Every item has a name, a description and an icon. Cards show their species and slates their element instead. And whatever a
/// trainer's prize puts into the bag is shown when the battle is won: the result page passes over a few ids.
/// </summary>
public sealed class ItemCheck : IContentCheck
{
    public void Run(CheckReport report)
    {
        var tables = GameTables.Load(Installation.PackagedFolder);
        foreach (var item in tables.Items.m_itemList)
        {
            if (item.m_name.Length == 0 || item.m_desc.Length == 0)
                report.Faults.Add($"content/tables/items: item {item.m_id} lacks its name or description");
            var icon = $"{(item.m_iconName > 0 ? item.m_iconName : item.m_id)}";
            if (!item.PicturesSpecies && item.m_bookType < 1 && !report.HasSprite(icon))
                report.Faults.Add($"content/art/items: {item.m_name} has no icon '{icon}'");
        }
        foreach (var fault in HiddenPrizes(tables))
            report.Faults.Add(fault);
    }

    private static IEnumerable<string> HiddenPrizes(GameTables tables)
    {
        var drops = tables.Items.m_dropList.ToLookup(drop => drop.m_dropId, drop => drop.m_dropInfoList);
        return from npc in tables.Scene.m_NpcList
            from dropId in (int[])[npc.m_firstDropId, npc.m_dropListId, npc.m_dropListId2, npc.m_dropListId3]
            from stack in drops[dropId].SelectMany(stacks => stacks)
            where
                JxItemDataMgr.IsBackpackItem(stack.m_itemId)
                && JxBattleResultPvePanel.DisplayList([new() { itemId = stack.m_itemId, itemCount = 1 }]) is []
            select $"content/maps: {npc.m_name} gives item {stack.m_itemId}, which the result page does not show";
    }
}
