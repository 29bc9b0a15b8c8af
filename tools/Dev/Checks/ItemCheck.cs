namespace Fernreach.Dev.Checks;

/// <summary>Every item has a name, a description and an icon. Cards show their species and slates their element instead.</summary>
public sealed class ItemCheck : IContentCheck
{
    public void Run(CheckReport report)
    {
        foreach (var item in GameTables.Load(Installation.PackagedFolder).Items.m_itemList)
        {
            if (item.m_name.Length == 0 || item.m_desc.Length == 0)
                report.Faults.Add($"content/tables/items: item {item.m_id} lacks its name or description");
            var icon = $"{(item.m_iconName > 0 ? item.m_iconName : item.m_id)}";
            if (!item.PicturesSpecies && item.m_bookType < 1 && !report.HasSprite(icon))
                report.Faults.Add($"content/art/items: {item.m_name} has no icon '{icon}'");
        }
    }
}
