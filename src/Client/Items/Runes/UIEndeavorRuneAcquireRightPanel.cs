/*
 * Fills in the details of one kind, from its name to the places where it is found. The count is
 * the number of entries in the given list that share the kind's v_LocalRune. Stats and suit
 * bonuses go into lines that already exist, while the places are filled in from a prefab.
 */
namespace Fernreach.Client.Items.Runes;

/// <summary>A kind of rune at its best, and where it is found.</summary>
public class UIEndeavorRuneAcquireRightPanel : Component
{
    [Bound]
    public Label m_runeName = null!;

    [Bound]
    public Label m_itemCount = null!;

    [Bound]
    public UIEndeavorItem m_icon = null!;

    [Bound]
    public SceneObject m_nullTips = null!;

    [Bound]
    public ScrollView m_scrollView = null!;

    [Bound]
    public Grid m_grid = null!;
    public List<UIRuneAddsDescItem> m_runeAddsItems = [];
    public List<UIRuneSuitDescItem> m_runeSuitsItems = [];

    public void F_ShowItemInfo(EndeavorItemMode kind, List<EndeavorItemMode> runeList)
    {
        // An empty item stands in for a missing one, so the steps below need no null checks.
        var item = kind.v_LocalItem ?? new();
        m_runeName.Text = item.m_name;
        m_itemCount.Text = $"{runeList.Count(rune => rune.v_LocalRune == kind.v_LocalRune)}";
        m_icon.F_SetMode(kind, null);
        m_icon.F_HideLevel(false);
        // With 2 stats and 3 lines, the last line is given the default value instead of an old
        // stat.
        foreach (var (index, line) in m_runeAddsItems.Index())
            line.Show(kind.Stats.ElementAtOrDefault(index));
        foreach (var (index, line) in m_runeSuitsItems.Index())
            line.Show(kind.v_SuitType?.m_property.ElementAtOrDefault(index));

        m_nullTips.SetActive(item.m_droppingLevelList.Count == 0);
        JxShowInfoItem.Fill(
            m_grid,
            grid => ResourceMgr.CreateUiPrefab<JxShowInfoItem>("OneMaterialGetWay", grid),
            item.m_droppingLevelList,
            item
        );
        m_scrollView.ResetPosition();
    }
}
