namespace Fernreach.Client.Items.Slots;

/// <summary>What an item slot shows: a stack and its table row. Several slots may share one.</summary>
public class JxUIItemBaseItem
{
    public string m_iconName = "";
    public int m_id;

    [Unused]
    public int m_star;
    public ItemMsg m_pbItem = new();
    public JxLocalItemInfo m_localItem = new();

    /// <summary>Null for an item that has no row.</summary>
    public static JxUIItemBaseItem? Of(ItemMsg stack) =>
        JxItemDataMgr.SharedInstance.GetLocalItemInfo(stack.itemId) is { } row
            ? new()
            {
                m_id = stack.itemId,
                m_pbItem = stack,
                m_localItem = row,
            }
            : null;
}
