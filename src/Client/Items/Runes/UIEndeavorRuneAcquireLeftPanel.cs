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
    private EndeavorItemMode? _chosen;
    private CellGrid _icons = null!;

    public void F_Init(Callback<EndeavorItemMode> onClickItem)
    {
        m_OnClickItem = onClickItem;
        _icons = new(m_itemEndlessPos, Columns, Rows, CellWidth, CellHeight, CreateIcon);
        m_allRuneInfoList =
        [
            .. EndeavorData
                .Table.m_RuneConfig.Select(row => new EndeavorItemMode(row.m_runeId))
                .OrderBy(kind => kind.v_LocalItem?.m_qulity),
        ];
        OnClickBack();
    }

    private void UpdateTempList(List<EndeavorItemMode> kinds)
    {
        m_tempList = kinds;
        m_filtrateBtn.SetActive(kinds == m_allRuneInfoList);
        m_backBtn.SetActive(kinds != m_allRuneInfoList);
        m_nullTips.SetActive(kinds.Count == 0);
        _icons.Show(kinds.Count);
        if (kinds is [var first, ..])
            OnClickRuneItem(first);
    }

    private SceneObject CreateIcon(SceneObject row, int index)
    {
        var icon = UIEndeavorItem.F_Create(row, m_tempList[index], OnClickRuneItem);
        icon.F_HideLevel(false);
        icon.F_SetSelect2(m_tempList[index] == _chosen);
        return icon.Object;
    }

    private void OnClickRuneItem(EndeavorItemMode kind)
    {
        _chosen = kind;
        foreach (var icon in m_itemEndlessPos.GetAllInChildren<UIEndeavorItem>(includeInactive: true))
            icon.F_SetSelect2(icon.F_GetMode() == kind);
        m_OnClickItem?.Invoke(kind);
    }

    private void OnClickBack()
    {
        m_searchInput.Text = "";
        UpdateTempList(m_allRuneInfoList);
    }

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
                onClickSelect = HandleSeleteResult,
                BtnSelect = m_BtnSelectType,
                v_isAcquireWay = true,
            }
        );

    private void HandleSeleteResult(RuneFilter filter)
    {
        m_BtnSelectType = filter.Ticks;
        UpdateTempList(m_allRuneInfoList.FindAll(filter.Admits));
    }
}
