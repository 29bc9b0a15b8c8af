/*
 * Lets the player mark egg groups and hands the marked ids to the callback on Confirm. Init makes
 * a tab for each number in the filter row, where 0 stands for all groups and is left out of the
 * result. Presses only change the tabs; the market hears nothing until Confirm.
 */
namespace Fernreach.Client.Economy.Auction;

/// <summary>Chooses the egg groups that the creature market shows.</summary>
public class JxAuctionEggFilterWindow : AuctionPopup
{
    private const int AllGroups = 0;

    [Bound]
    public Grid FilterGrid = null!;

    private readonly List<JxPageTabItem> mPageTabList = [];
    private Callback<List<int>>? mCallback;

    private IEnumerable<JxPageTabItem> Groups => mPageTabList.Where(tab => tab.TabId != AllGroups);

    /// <param name="callback">Gets the chosen groups; none means no filter.</param>
    public static void Create(Callback<List<int>> callback) =>
        ResourceMgr.CreateUiPrefab<JxAuctionEggFilterWindow>("AuctionEggFilter_UI_Root").Init(callback);

    public void Init(Callback<List<int>> callback)
    {
        mCallback = callback;
        foreach (int id in AuctionViews.Terms.Row(TypedConstant.AuctionEggFilters).Numbers())
        {
            PageTabInfo info = new()
            {
                Id = id,
                TabName = Localization.Get(id == AllGroups ? "ALL" : $"EGG_GROUP_{id}"),
            };
            mPageTabList.Add(JxPageTabItem.Create("AuctionEggTabItem", FilterGrid.Object, info, OnFilterCallback)!);
        }
        mPageTabList.ForEach(tab => tab.SetState(false));
        FilterGrid.Arrange();
    }

    private void OnFilterCallback(JxPageTabItem item)
    {
        // A press on a group lights the 0 tab only if all the groups are now lit. Lighting the 0
        // tab lights them all, while turning it off leaves the groups as they are.
        item.SetState(!item.IsSelect);
        if (item.TabId != AllGroups)
            mPageTabList.Find(tab => tab.TabId == AllGroups)?.SetState(Groups.All(tab => tab.IsSelect));
        else if (item.IsSelect)
            mPageTabList.ForEach(tab => tab.SetState(true));
    }

    /// <summary>All groups are no filter: some species belong to none.</summary>
    private void Confirm()
    {
        // With groups 1, 2 and 3, marking 1 and 3 gives [1, 3]; marking all three, or none, gives
        // an empty list.
        mCallback?.Invoke(
            Groups.All(tab => tab.IsSelect) ? [] : [.. Groups.Where(tab => tab.IsSelect).Select(tab => tab.TabId)]
        );
        F_Close();
    }
}
