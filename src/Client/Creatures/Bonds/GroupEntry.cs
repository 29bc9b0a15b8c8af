/*
 * Draws one row of the group list from two sources: the table row that is handed to Show, and the
 * player's record, which is looked up again through JxFettersRun whenever it is needed. Show
 * builds the fixed look and ends with ShowState, so a later change of members or lock needs
 * ShowState alone.
 */
namespace Fernreach.Client.Creatures.Bonds;

/// <summary>A group in the list: its name, its species, and its level or what keeps it from having one.</summary>
public class GroupEntry : Component
{
    /// <summary>By the group's kind, from 1.</summary>
    private static readonly string[] Marks = ["bg3", "bg1", "bg2"];

    [Bound]
    public Label m_name = null!;

    [Bound]
    public Grid m_faces = null!;

    [Bound]
    public SceneObject m_selection = null!;

    public int GroupId { get; private set; }
    public bool IsOpen => JxFettersRun.GetGroup(GroupId) != null;

    /// <summary>The level at which its details open.</summary>
    public int Level => Math.Max(Reached, 1);

    /// <summary>
    /// 0 stands both for a locked group and for an open one without a level, so ShowState asks
    /// IsOpen as well to tell them apart.
    /// </summary>
    private int Reached => JxFettersRun.GetGroup(GroupId) is { } record ? JxFettersRun.GetGroupLv(record) : 0;

    public void Show(JxRbGroupData group, int[] species)
    {
        (GroupId, m_name.Text) = (group.m_groupId, group.m_groupName);
        // Kind 1 gives index 0 and so "bg3". A kind outside 1 to 3 gives null, and no mark is
        // switched on.
        if (Marks.ElementAtOrDefault(group.m_rbGroupType - 1) is { } mark)
            Object.Child(mark).SetActive(true);
        foreach (int id in species)
        {
            var face = JxUICharacterBaseSlot.Create(null, m_faces.Object);
            face.ShowSpecies(id);
            face.HideRankIcon(true);
            face.GetIconSetCS()!.HideTypeSprite();
            face.Object.Require<HitBox>().Enabled = false;
        }
        m_faces.Arrange();
        ShowState();
    }

    public void ShowState()
    {
        foreach (var face in m_faces.Object.GetAllInChildren<JxUICharacterBaseSlot>())
            face.GrayIcon(!IsOpen);
        Object.Child("LockBtn").SetActive(!IsOpen);
        Object.Child("CanBtn").SetActive(IsOpen && Reached == 0);
        Object.Child("LvBtn").SetActive(Reached > 0);
        Object.Child<Label>("LvBtn/Label").Text = $"Lv.{Reached}";
    }
}
