/*
 * Runs the sort menu of the mount list. A tap on an option reports the wanted order through onSort
 * and closes the menu. The option's stored direction changes when the list answers with F_SetMode,
 * which also updates the marks and the button, so the reversal on the next tap depends on that
 * call.
 */
namespace Fernreach.Client.Items.Mounts;

/// <summary>Chooses the order of the mount list. Each option remembers its direction, and choosing it reverses that.</summary>
public class MountSortPanel
{
    private readonly SceneObject m_root;
    private readonly SortItem m_quality;
    private readonly SortItem m_level;

    public MountSortPanel(SceneObject root, Callback<SortEnum> onSort)
    {
        m_root = root;
        var options = root.Child("Sort");
        root.OnClick(() => options.SetActive(true));
        options.Child("BG").OnClick(() => options.SetActive(false));
        m_quality = Option("Label_0", SortEnum.SORT_QUALITY_L2H, SortEnum.SORT_QUALITY_H2L);
        m_level = Option("Label_1", SortEnum.SORT_LEVEL_L2H, SortEnum.SORT_LEVEL_H2L);

        SortItem Option(string name, SortEnum up, SortEnum down)
        {
            SortItem item = new(options.Child(name));
            options
                .Child(name)
                .OnClick(() =>
                {
                    // The direction is read at the time of the tap. With SORT_LEVEL_H2L in force,
                    // tapping the level option reports SORT_LEVEL_L2H.
                    onSort(item.v_Directon == enDirection.Down ? up : down);
                    options.SetActive(false);
                });
            return item;
        }
    }

    public void F_SetMode(SortEnum sort)
    {
        bool isByQuality = sort is SortEnum.SORT_QUALITY_L2H or SortEnum.SORT_QUALITY_H2L;
        string text = Localization.Get(isByQuality ? "SORT_QUALITY" : "SORT_LV");
        var direction = sort is SortEnum.SORT_QUALITY_L2H or SortEnum.SORT_LEVEL_L2H
            ? enDirection.Up
            : enDirection.Down;
        (isByQuality ? m_quality : m_level).F_SetMode(text, direction);
        m_quality.Mark(isByQuality);
        m_level.Mark(!isByQuality);
        Show(m_root, text, direction);
    }

    private static void Show(SceneObject button, string text, enDirection direction)
    {
        button.Child<Label>("Label").Text = text;
        // Up is the same icon mirrored vertically by a y scale of -1.
        button.Child("Icon").LocalScale = new(1, direction == enDirection.Down ? 1 : -1, 1);
    }

    private sealed class SortItem(SceneObject button)
    {
        public enDirection v_Directon { get; private set; }

        /// <summary>
        /// Stores the direction for the next tap while passing it on to be drawn.
        /// </summary>
        public void F_SetMode(string text, enDirection direction) => Show(button, text, v_Directon = direction);

        public void Mark(bool isInForce) => button.Child("Selected").SetActive(isInForce);
    }
}
