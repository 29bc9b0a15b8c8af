namespace Fernreach.Client.Social.Invitations.Campaign;

/// <summary>The invitation panel's list of friends to tick. Confirming only closes it.</summary>
public sealed class JxUIInvitationFrame : Component
{
    [Bound]
    private SceneObject m_FriendItemObj = null!;

    [Bound]
    private Grid m_Grid = null!;

    public void F_SetVisible(bool visible) => Object.SetActive(visible);

    public void CreateItemControl(string name) =>
        m_Grid.AddRow(m_FriendItemObj, name).Child<Label>("Label").Text = name;

    private void OnClickAllSelect(bool selected) =>
        m_Grid.Object.GetAllInChildren<Toggle>().ForEach(row => row.Value = selected);
}
