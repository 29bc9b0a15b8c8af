namespace Fernreach.Client.Social.Invitations.Campaign;

/// <summary>The growth tab of the invitation panel: a row of gifts for each invited friend.</summary>
public sealed class JxUIInvitationGrowUp : Component
{
    [Bound]
    private SceneObject m_ItemObj = null!;

    [Bound]
    private Grid m_Grid = null!;

    private readonly List<CGrowUpControl> m_AllItem = [];

    public void F_SetVisible(bool visible) => Object.SetActive(visible);

    public void F_Show(List<int> friends)
    {
        F_SetVisible(true);
        m_AllItem.ForEach(row => row.F_Clear());
        m_AllItem.Clear();
        for (int index = 0; index < friends.Count; index++)
            CreateItem(index);
    }

    private void CreateItem(int index) => m_AllItem.Add(new(m_Grid.AddRow(m_ItemObj, $"{index}")));

    /// <summary>One friend's row. Nothing tells of their progress, so it keeps the look of its template.</summary>
    private sealed class CGrowUpControl(SceneObject m_SelfObj)
    {
        public void F_Clear() => m_SelfObj.Destroy();
    }
}
