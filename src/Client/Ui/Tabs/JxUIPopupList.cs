/*
 * Shows a button that unfolds sort choices and reports each choice as one number holding both
 * entry and direction. Create loads the prefab and calls Show, which copies an entry per text and
 * marks the current one; a click then runs OnBtnClickProc, which settles the direction, marks the
 * entry and calls back. An entry's direction is kept nowhere but in which of its arrows is active.
 * The static card methods translate between the stored order, which counts the level, and menus
 * that leave it out.
 */
namespace Fernreach.Client.Ui.Tabs;

/// <summary>
/// A pop-up list of sort choices, each with a direction. Of n entries, the values below n mean ascending and those from
/// n on descending.
/// </summary>
public sealed class JxUIPopupList : Component
{
    private const string TemplateName = "JxPopupList";
    private const string UpArrow = "UpArrowSprite";
    private const string DownArrow = "DownArrowSprite";
    private const int EntryPitch = 32;
    private const int EntryInset = 7;
    private const int TwoEntriesHeight = 76;

    /// <summary>Level, rarity and species; the same again, reversed, follow them.</summary>
    private const int CardOrders = 3;

    [Bound]
    public SceneObject m_btnPref = null!;

    [Bound]
    public SceneObject m_selectedFlag = null!;

    [Bound]
    public SceneObject m_popupBtn = null!;

    [Bound]
    public SceneObject m_bg = null!;

    [Bound]
    public Label m_SortBtnName = null!;

    private readonly List<SceneObject> m_btnList = [];
    private SceneObject m_btnRoot = null!;
    private SceneObject m_upArrow = null!;
    private SceneObject m_downArrow = null!;
    private Panel m_uiPanel = null!;
    private SceneObject? m_lastClickBtn;
    private OnBtnClick? m_onBtnClick;
    private bool m_isFold = true;

    public delegate void OnBtnClick(int value);

    public static SceneObject Create(
        IReadOnlyList<string> texts,
        OnBtnClick? callback,
        SceneObject parent,
        Vector3 localPos,
        int uiPanelDepth,
        int currIndex,
        bool isNeedLevel
    )
    {
        var root = ResourceMgr.CreateUiPrefab(TemplateName)!.AttachTo(parent);
        root.LocalPosition = localPos;
        // Show uses the panel and the entry root that OnCreate looks up, so OnCreate must have run
        // by now.
        root.Require<JxUIPopupList>().Show(texts, callback, uiPanelDepth, currIndex, isNeedLevel);
        return root;
    }

    /// <summary>The stored order of creature lists, as a value of their menu.</summary>
    public static int GetCardsSortType(bool isNeedLevel)
    {
        int stored = Preferences.GetInt(JxGlobalConst.CST_CARDS_SORT_TYPE);
        if (isNeedLevel)
            return stored;
        // Splits the stored value into direction and order, then drops the level from the count.
        // Stored 5 gives (1, 2) and so 1 * 2 + 1 = 3. A stored level has no entry here and falls
        // back to the first one in the same direction: 3 gives (1, 0) and so 2.
        var (direction, order) = Math.DivRem(stored, CardOrders);
        return direction * (CardOrders - 1) + Math.Max(order - 1, 0);
    }

    /// <summary>Stores a chosen order. Every list reads it, whether or not its own menu offers the level.</summary>
    public static void SetCardsSortType(int value, bool isNeedLevel)
    {
        // Reverses GetCardsSortType by making room for the level in each direction passed. Value 1
        // becomes 1 + 1 + 0 = 2, and value 3 becomes 3 + 1 + 1 = 5.
        if (!isNeedLevel)
            value += 1 + value / (CardOrders - 1);
        Preferences.SetInt(JxGlobalConst.CST_CARDS_SORT_TYPE, value);
    }

    /// <summary>The sort choice of creature lists, starting at the stored one.</summary>
    /// <param name="isNeedLevel">Whether sorting by level is offered.</param>
    public static SceneObject CreateCardListSort(
        OnBtnClick? callback,
        SceneObject parent,
        Vector3 localPos,
        int uiPanelDepth,
        bool isNeedLevel
    )
    {
        string[] keys = isNeedLevel ? ["SORT_TYPE_1", "SORT_TYPE_2", "SORT_TYPE_3"] : ["SORT_TYPE_2", "SORT_TYPE_3"];
        return Create(
            [.. keys.Select(Localization.Get)],
            callback,
            parent,
            localPos,
            uiPanelDepth,
            GetCardsSortType(isNeedLevel),
            isNeedLevel
        );
    }

    public void Show(
        IReadOnlyList<string> texts,
        OnBtnClick? callback,
        int uiPanelDepth,
        int currIndex,
        bool isNeedLevel
    )
    {
        (m_uiPanel.Depth, m_onBtnClick) = (uiPanelDepth, callback);
        if (!isNeedLevel)
            m_bg.Require<Sprite>().Height = TwoEntriesHeight;
        foreach (var (index, text) in texts.Index())
        {
            // Entries hang downwards from the root, at -7, -39, -71 and so on. Each copy is
            // switched on explicitly, whatever the state of the template.
            var entry = m_btnPref.Instantiate().AttachTo(m_btnRoot);
            (entry.Name, entry.IsActive, entry.LocalPosition) = (
                $"{index}",
                true,
                new Vector3(0, -EntryPitch * index - EntryInset, 0)
            );
            entry.GetInChildren<Label>()!.Text = text;
            entry.OnClick(OnBtnClickProc);
            // All entries start in the direction of the current value. With three texts, value 4
            // gives down arrows and marks entry 4 % 3 = 1, without calling back.
            ShowDirection(entry, isAscending: currIndex < texts.Count);
            m_btnList.Add(entry);
            if (index == currIndex % texts.Count)
                Mark(entry);
        }
    }

    protected override void OnCreate()
    {
        (m_btnRoot, m_uiPanel) = (Object.Child("BtnRoot"), Require<Panel>());
        (m_upArrow, m_downArrow) = (m_popupBtn.Child("UpArrow"), m_popupBtn.Child("DownArrow"));
        m_popupBtn.OnClick(OnPopupBtnClick);
        m_bg.OnClick(() => Fold(true));
        m_bg.OnDragStart(_ => Fold(true));
        // Brings the objects in line with m_isFold; it needs the lookups above.
        Fold(true);
    }

    private static void ShowDirection(SceneObject entry, bool isAscending) =>
        (entry.Child(UpArrow).IsActive, entry.Child(DownArrow).IsActive) = (isAscending, !isAscending);

    private void OnPopupBtnClick() => Fold(!m_isFold);

    /// <summary>
    /// These arrows belong to the pop-up button and show whether the list is open, not a sort
    /// direction.
    /// </summary>
    private void Fold(bool isFold) =>
        (m_isFold, m_btnRoot.IsActive, m_upArrow.IsActive, m_downArrow.IsActive) = (isFold, !isFold, !isFold, isFold);

    private void OnBtnClickProc(SceneObject entry)
    {
        // Clicking the marked entry again reverses it, while another entry keeps the direction it
        // last had. This must be read before Mark replaces m_lastClickBtn. With three entries, a
        // click on marked, ascending entry 1 reports 1 + 3 = 4.
        var isAscending = entry.Child(UpArrow).IsActive ^ (entry == m_lastClickBtn);
        ShowDirection(entry, isAscending);
        Mark(entry);
        m_onBtnClick?.Invoke(m_btnList.IndexOf(entry) + (isAscending ? 0 : m_btnList.Count));
    }

    private void Mark(SceneObject entry)
    {
        (m_lastClickBtn, m_SortBtnName.Text) = (entry, entry.Child<Label>("Label").Text);
        // One flag serves all entries and moves to the chosen one as its first child.
        m_selectedFlag.AttachTo(entry).SiblingIndex = 0;
    }
}
