namespace Fernreach.Client.Social.Friends;

/// <summary>The list on one tab of the friends window.</summary>
public abstract class FriendTab(Grid grid, SceneObject pattern)
{
    protected readonly SceneObject m_self = grid.Object.Parent!;
    private readonly List<JxFriendItem> m_itemList = [];

    protected static JxFriendDataManager Store => JxFriendDataManager.GetInstance();

    public List<JxFriendItem> GetItemList() => m_itemList;

    public void SetVisible(bool visible) => m_self.SetActive(visible);

    public void ScrollToTop() => m_self.Require<Panel>().ScrollToOrigin();

    public void Remove(JxFriendItem row)
    {
        if (!m_itemList.Remove(row))
            return;
        row.Object.SetActive(false);
        row.Object.Destroy();
        m_itemList.ForEach(other => other.MoveUp());
        grid.Arrange();
    }

    /// <summary>Shows only the players with that id or with the text in their name; all of them for no text.</summary>
    public void Filter(string text)
    {
        var found = m_itemList.FindAll(row => row.PlayerId == JxUtils.ParseInt(text) || row.PlayerName.Contains(text));
        if (found.Count == 0 && text != "")
        {
            JxPopupWindow.ShowText("FriendText12");
            return;
        }
        m_itemList.ForEach(row => row.Object.SetActive(found.Contains(row)));
        grid.Arrange();
        ScrollToTop();
    }

    /// <summary>
    /// Replaces the rows by new ones, so that the selected row never comes to stand for somebody else. The list stays where the
    /// player has scrolled it to.
    /// </summary>
    protected void Fill<T>(List<T> records, Action<JxFriendItem, T> show) =>
        grid.KeepPlaces(() =>
        {
            grid.Object.DestroyChildren();
            m_itemList.Clear();
            m_itemList.AddRange(records.Select(_ => grid.AddCopy<JxFriendItem>(pattern)));
            Refill(records, show);
        });

    /// <summary>Shows the records on the rows that are there, wherever the player has scrolled them.</summary>
    protected void Refill<T>(List<T> records, Action<JxFriendItem, T> show)
    {
        foreach (var (row, record) in m_itemList.Zip(records))
        {
            row.Object.SetActive(true);
            show(row, record);
        }
        grid.Arrange();
    }
}
