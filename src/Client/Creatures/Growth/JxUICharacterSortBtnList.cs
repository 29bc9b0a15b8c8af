/*
 * Offers sorting by quality, level or star in a list that a button folds out, and remembers the
 * choice. The owner calls Create with its three sort callbacks, and may call NameOn so that a
 * button carries the chosen name. OnFoldEvent opens or closes the list, and a tap on an entry goes
 * through Choose, which runs the callback. Those callbacks come back to the static Sort, which
 * brings list and grid into the same order.
 */
namespace Fernreach.Client.Creatures.Growth;

/// <summary>Three ways to sort a list of creatures, which fold out from a button.</summary>
public class JxUICharacterSortBtnList : Component
{
    /// <summary>
    /// In the order quality, level, star, as OnFoldEvent pairs them with the buttons. The distances
    /// 50, 72 and 94 at speeds 500, 720 and 940 take 0.1 seconds each, so the buttons arrive
    /// together.
    /// </summary>
    private static readonly (float From, float To, float Speed)[] Slides =
    [
        (50, 0, 500),
        (0, -72, 720),
        (-50, -144, 940),
    ];

    [Bound]
    public SceneObject m_sortQualityBtn = null!;

    [Bound]
    public SceneObject m_sortLvBtn = null!;

    [Bound]
    public SceneObject m_sortStarBtn = null!;

    private Callback? m_sortByQualityCB,
        m_sortByLvCB,
        m_sortByStarCB,
        _chosen;
    private SceneObject? _chosenBtn;
    private Label? _caption;

    public static JxUICharacterSortBtnList Create(
        SceneObject parent,
        Vector3 pos,
        Callback? sortQuality,
        Callback? sortLv,
        Callback? sortStar
    )
    {
        var list = ResourceMgr.CreateUiPrefab<JxUICharacterSortBtnList>("SortBtnList", parent);
        list.Object.LocalPosition = pos;
        // Starts folded, so the first OnFoldEvent opens it.
        list.SetActive(false);
        list.Init(sortQuality, sortLv, sortStar);
        return list;
    }

    /// <summary>The grid goes by its children's names, so these carry the new order.</summary>
    public static void Sort(List<JxUICharacterBaseSlot> slots, Grid grid, Action<List<JxUICharacterBaseSlot>> order)
    {
        order(slots);
        // The zeros keep name order equal to number order: slot002 comes before slot010, where
        // slot2 would come after slot10.
        foreach (var (index, slot) in slots.Index())
            slot.Object.Name = $"slot{index:d3}";
        grid.Arrange();
    }

    /// <summary>
    /// Quality counts as chosen from the start, so SortAgain works before any tap. The button stays
    /// unset, and OnFoldEvent then marks the quality one.
    /// </summary>
    public void Init(Callback? sortQuality, Callback? sortLv, Callback? sortStar) =>
        (m_sortByQualityCB, m_sortByLvCB, m_sortByStarCB, _chosen) = (sortQuality, sortLv, sortStar, sortQuality);

    /// <summary>Has a button say which order was chosen last.</summary>
    public void NameOn(SceneObject button) => _caption = button.GetInChildren<Label>();

    /// <summary>Puts a new list into the order that was chosen last, at first that by quality.</summary>
    public void SortAgain() => _chosen?.Invoke();

    public void OnFoldEvent()
    {
        Object.SetActive(!Object.IsActive);
        // The call that closes the list stops here; marks and slides are set up on opening.
        if (!Object.IsActive)
            return;
        foreach (var (button, (from, to, speed)) in new[] { m_sortQualityBtn, m_sortLvBtn, m_sortStarBtn }.Zip(Slides))
        {
            button.Child("Selected").SetActive(button == (_chosenBtn ?? m_sortQualityBtn));
            button.LocalPosition = new(0, from, 0);
            JxMoveTowards.Create(button, speed, 0, new(0, to, 0));
        }
    }

    private void SortByQualityEvent() => Choose(m_sortByQualityCB, m_sortQualityBtn);

    private void SortByLvEvent() => Choose(m_sortByLvCB, m_sortLvBtn);

    private void SortByStarEvent() => Choose(m_sortByStarCB, m_sortStarBtn);

    private void SortBtnsBgOnPress() => Object.SetActive(false);

    /// <summary>
    /// The choice is stored even if its callback is null; the list then folds without sorting. The
    /// caption is left alone when NameOn was not called.
    /// </summary>
    private void Choose(Callback? sort, SceneObject button)
    {
        (_chosen, _chosenBtn) = (sort, button);
        _caption?.Text = button.GetInChildren<Label>()!.Text;
        sort?.Invoke();
        Object.SetActive(false);
    }
}
