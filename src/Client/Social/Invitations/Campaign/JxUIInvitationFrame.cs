/*
 * Keeps a control for each row, wrapping a copied scene object with its label and toggle, so that
 * the select-all toggle can set them in one pass. Confirming hides the frame without reading the
 * ticks.
 */
namespace Fernreach.Client.Social.Invitations.Campaign;

/// <summary>The invitation panel's list of friends to tick. Confirming only closes it.</summary>
public sealed class JxUIInvitationFrame : Component
{
    [Bound]
    private SceneObject m_FriendItemObj = null!;

    [Bound]
    private Grid m_Grid = null!;

    private readonly List<CItemControl> m_AllControl = [];

    public void F_SetVisible(bool visible) => Object.SetActive(visible);

    [Unused]
    public CItemControl CreateItemControl(SceneObject parent)
    {
        // The copy goes under the given parent, but it is m_Grid that gets arranged, so the two
        // should belong together.
        m_AllControl.Add(new(m_FriendItemObj.CopyUnder(parent)));
        m_Grid.ArrangeLater();
        return m_AllControl[^1];
    }

    private void OnClickInvitation() => F_SetVisible(false);

    private void OnClickAllSelect(bool selected) => m_AllControl.ForEach(row => row.F_SetSelect(selected));

    /// <summary>A friend to tick.</summary>
    public sealed class CItemControl(SceneObject m_SelfObj)
    {
        /// <summary>
        /// Both lookups run when the control is created, so the template needs a child named Label
        /// and a Toggle.
        /// </summary>
        private readonly Label m_NameLabel = m_SelfObj.Child<Label>("Label");
        private readonly Toggle _tick = m_SelfObj.Require<Toggle>();

        [Unused]
        public bool F_IsSelect => _tick.Value;

        [Unused]
        public void F_SetInfo(string name) => m_NameLabel.Text = name;

        public void F_SetSelect(bool selected) => _tick.Value = selected;
    }
}
