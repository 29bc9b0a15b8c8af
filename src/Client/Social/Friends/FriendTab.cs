namespace Fernreach.Client.Social.Friends;

/// <summary>The list on one tab of the friends window.</summary>
public sealed class FriendTab : Component
{
    /// <summary>Names both the picture and the text that stand in for an empty list.</summary>
    public string m_emptyTip = "";

    [Bound]
    private Grid m_grid = null!;

    [Bound]
    private SceneObject m_friendItem = null!;

    private readonly List<JxFriendItem> m_itemList = [];

    public List<JxFriendItem> GetItemList() => m_itemList;

    public void Fill<T>(List<T> records, Action<JxFriendItem, T> show)
    {
        // The same number of rows stays where the player has scrolled it.
        if (records.Count != m_itemList.Count)
        {
            m_grid.Object.DestroyChildren();
            m_itemList.Clear();
            m_itemList.AddRange(records.Select(_ => m_grid.AddCopy<JxFriendItem>(m_friendItem)));
            Object.Require<Panel>().ScrollToOrigin();
        }
        foreach (var (row, record) in m_itemList.Zip(records))
        {
            row.Object.SetActive(true);
            show(row, record);
        }
        m_grid.Arrange();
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
        m_grid.Arrange();
        Object.Require<Panel>().ScrollToOrigin();
    }
}
