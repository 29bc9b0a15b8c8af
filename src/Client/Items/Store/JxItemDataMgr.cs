namespace Fernreach.Client.Items.Store;

/// <summary>The item tables and the player's items.</summary>
public partial class JxItemDataMgr
{
    private static JxItemDataMgr? m_self;

    public static JxItemDataMgr SharedInstance => m_self ??= new JxItemDataMgr();

    public JxLocalItemDrop? GetDropInfo(int dropId) => Pending.Feature<JxLocalItemDrop?>(null);

    public ItemMsg? GetPbItemInfo(int itemId) => Pending.Feature<ItemMsg?>(null);
}
