namespace Fernreach.Client.Social.Invitations.Campaign;

/// <summary>The growth tab of the invitation panel: a row of gifts for each invited friend.</summary>
public sealed class JxUIInvitationGrowUp : Component
{
    [Bound]
    private SceneObject m_ItemObj = null!;

    [Bound]
    private Grid m_Grid = null!;

    public void F_Show(List<int> friends)
    {
        Object.SetActive(true);
        m_Grid.Object.DestroyChildren();
        for (int index = 0; index < friends.Count; index++)
            m_Grid.AddRow(m_ItemObj, $"{index}");
    }
}
