/*
 * Lists a hall's rewards, with a tab for each hall. Create builds the window and Show adds the
 * tabs and fills the list; a click on another tab fills it anew. Rows are kept in rewardItemList
 * and used again for each hall.
 */
namespace Fernreach.Client.Modes.Gyms;

/// <summary>What each band of places earns in each hall.</summary>
public sealed class JxPVPRewardWindow : Component
{
    private readonly List<JxRoadMuseumRewardItem> rewardItemList = [];

    [Bound]
    private Grid m_tabGrid = null!,
        rewardGtid = null!;

    [Bound]
    private SceneObject m_tab = null!;

    private int m_CurrentShowId;

    public static void Create(int gymId) =>
        ResourceMgr.CreateUiPrefab<JxPVPRewardWindow>("PVPRewardWindow_UIRoot").Show(gymId);

    public void Show(int gymId)
    {
        m_tabGrid.ShowHallTabs(m_tab, gymId, OnClickItem);
        UpdateRewardInfo(gymId);
    }

    private void OnClickItem(int gymId)
    {
        if (gymId != m_CurrentShowId)
            UpdateRewardInfo(gymId);
    }

    private void UpdateRewardInfo(int gymId)
    {
        m_CurrentShowId = gymId;
        var bands = JxPVPRoadMuseumDataMgr.GetInstance().GetRoadMuseumReward(gymId);
        // Five rows and three bands show the first three rows and hide two. Three rows and five
        // bands fill all three, and the Skip below then adds the two that are missing.
        foreach (var (index, row) in rewardItemList.Index())
        {
            row.SetActive(index < bands.Count);
            if (index < bands.Count)
                row.Show(bands[index]);
        }
        foreach (var band in bands.Skip(rewardItemList.Count))
            rewardItemList.Add(JxRoadMuseumRewardItem.Create(band, rewardGtid.Object));
        rewardGtid.Arrange();
    }

    private void OnCloseWindow() => Object.Destroy();
}
