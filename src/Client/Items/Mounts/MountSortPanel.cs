namespace Fernreach.Client.Items.Mounts;

/// <summary>Chooses the order of the mount list. Choosing the same order again reverses it.</summary>
public class MountSortPanel
{
    private readonly SceneObject m_root;
    private readonly Callback m_changed;

    public MountSortPanel(SceneObject root, Callback changed)
    {
        (m_root, m_changed) = (root, changed);
        root.OnClick(() => root.Child("Sort").SetActive(true));
        root.Child("Sort/BG").OnClick(() => root.Child("Sort").SetActive(false));
        root.Child("Sort/Label_0")
            .OnClick(() => Choose("SORT_QUALITY", SortEnum.SORT_QUALITY_H2L, SortEnum.SORT_QUALITY_L2H));
        root.Child("Sort/Label_1").OnClick(() => Choose("SORT_LV", SortEnum.SORT_LEVEL_H2L, SortEnum.SORT_LEVEL_L2H));
    }

    public SortEnum Sort { get; private set; } = SortEnum.SORT_LEVEL_H2L;

    private void Choose(string nameKey, SortEnum down, SortEnum up)
    {
        Sort = Sort == down ? up : down;
        m_root.Child<Label>("Label").Text = Localization.Get(nameKey);
        m_root.Child("Icon").LocalScale = new(1, Sort == down ? 1 : -1, 1);
        m_root.Child("Sort").SetActive(false);
        m_changed();
    }
}
