/*
 * Looks an item up by id and hands its dropping levels to JxShowInfoItem.Fill, with NullTip shown
 * when there are none.
 */
namespace Fernreach.Client.Items.Details;

/// <summary>The list of the places where an item can be got.</summary>
public class JxWherePanel : Component
{
    [Bound]
    public SceneObject NullTip = null!;

    [Bound]
    public Grid ItemsGrid = null!;

    public void SetWherePanel(int id)
    {
        // An id without a row gets a blank item, so the lines below need no null check.
        var item = JxItemDataMgr.SharedInstance.GetLocalItemInfo(id) ?? new();
        NullTip.SetActive(item.m_droppingLevelList.Count == 0);
        JxShowInfoItem.Fill(
            ItemsGrid,
            grid => ResourceMgr.CreateUiPrefab<JxShowInfoItem>("CompoundStageShortcutItem", grid),
            item.m_droppingLevelList,
            item
        );
    }
}
