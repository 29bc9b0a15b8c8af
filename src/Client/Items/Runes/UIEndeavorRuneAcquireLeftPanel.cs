/*
 * Lists the kinds of rune as icons and reports the one chosen. F_Init sets the listener and the
 * icon grid, then loads the table; after that the search, the filter and the way back each hand a
 * list to UpdateTempList, which redraws the icons and picks the first kind. Search and filter both
 * start from m_allRuneInfoList, so one replaces the other's result. The choice is kept as an ID in
 * m_curRuneID, because icons come and go with scrolling.
 */
namespace Fernreach.Client.Items.Runes;

/// <summary>The catalogue's list, with its search and filter.</summary>
public class UIEndeavorRuneAcquireLeftPanel : Component
{
    private const int Columns = 5;
    private const int Rows = 5;
    private const int CellWidth = 105;
    private const int CellHeight = 102;

    [Bound]
    public SceneObject m_filtrateBtn = null!;

    [Bound]
    public SceneObject m_backBtn = null!;

    [Bound]
    public TextInput m_searchInput = null!;

    [Bound]
    public SceneObject m_itemEndlessPos = null!;

    [Bound]
    public SceneObject m_nullTips = null!;

    private List<EndeavorItemMode> m_allRuneInfoList = [];

    /// <summary>The kinds that are listed.</summary>
    private List<EndeavorItemMode> m_tempList = [];
    private List<bool> m_BtnSelectType = [];
    private Callback<EndeavorItemMode>? m_OnClickItem;
    private int m_curRuneID;
    private UIEndeavorItem? m_lastSelectUIItem;
    private CellGrid _icons = null!;

    public void F_Init(Callback<EndeavorItemMode> onClickItem)
    {
        // Set before the list is loaded, as UpdateAllRuneInfo picks the first kind and so calls it
        // at once.
        m_OnClickItem = onClickItem;
        _icons = new(m_itemEndlessPos, Columns, Rows, CellWidth, CellHeight, CreateIcon);
        UpdateAllRuneInfo();
    }

    private void UpdateAllRuneInfo()
    {
        // The table is read while the list is empty and reused later; kinds without an item have
        // no quality and sort to the front.
        if (m_allRuneInfoList.Count == 0)
            m_allRuneInfoList =
            [
                .. EndeavorData
                    .Table.m_RuneConfig.Select(row => new EndeavorItemMode(row.m_runeId))
                    .OrderBy(kind => kind.v_LocalItem?.m_qulity),
            ];
        UpdateTempList(m_allRuneInfoList);
    }

    private void UpdateTempList(List<EndeavorItemMode> kinds)
    {
        m_tempList = kinds;
        // Compares the list objects, not their contents: even a search that finds every kind
        // counts as narrowed and offers the way back.
        m_filtrateBtn.SetActive(kinds == m_allRuneInfoList);
        m_backBtn.SetActive(kinds != m_allRuneInfoList);
        m_nullTips.SetActive(kinds.Count == 0);
        _icons.Show(kinds.Count);
        // Comes after the icons are made, since the pick marks kind.v_uiItem. An empty list picks
        // nothing, so the last choice stays.
        if (kinds is [var first, ..])
            OnClickRuneItem(first);
    }

    private SceneObject CreateIcon(SceneObject row, int index)
    {
        var kind = m_tempList[index];
        var icon = kind.v_uiItem = UIEndeavorItem.F_Create(row, kind, OnClickRuneItem);
        icon.F_HideLevel(false);
        // Restores the mark when the chosen kind is drawn again.
        if (kind.v_LocalRune?.m_runeId == m_curRuneID)
            Mark(icon);
        return icon.Object;
    }

    private void OnClickRuneItem(EndeavorItemMode kind)
    {
        m_curRuneID = kind.v_LocalRune?.m_runeId ?? 0;
        Mark(kind.v_uiItem);
        m_OnClickItem?.Invoke(kind);
    }

    /// <summary>Either icon may have been scrolled out of the list, and so destroyed.</summary>
    private void Mark(UIEndeavorItem? icon)
    {
        m_lastSelectUIItem.OrNull()?.F_SetSelect2(false);
        (m_lastSelectUIItem = icon).OrNull()?.F_SetSelect2(true);
    }

    private void OnClickBack()
    {
        m_searchInput.Text = "";
        UpdateAllRuneInfo();
    }

    /// <summary>
    /// The match is ordinal, so case counts, and a kind without an item is left out.
    /// </summary>
    private void OnClickSearch() =>
        UpdateTempList(
            m_allRuneInfoList.FindAll(kind =>
                kind.v_LocalItem?.m_name.Contains(m_searchInput.Text, StringComparison.Ordinal) == true
            )
        );

    private void OnClickFiltrate() =>
        WindowPopupBase.F_Create<UISelectPanel>(
            new WP_UISelectPanelData
            {
                onClickSelect2 = HandleSeleteResult,
                BtnSelect = m_BtnSelectType,
                v_isAcquireWay = true,
            }
        );

    private void HandleSeleteResult(List<ItemQuality> qualities, List<int> stars, List<int> stats, List<bool> ticks)
    {
        m_BtnSelectType = ticks;
        RuneFilter filter = new(qualities, stars, stats);
        UpdateTempList(m_allRuneInfoList.FindAll(filter.Admits));
    }
}
