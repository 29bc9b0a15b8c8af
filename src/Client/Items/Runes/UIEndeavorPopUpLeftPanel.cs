namespace Fernreach.Client.Items.Runes;

/// <summary>The left side of the rune window: the spare runes by suit or by slot, or as materials.</summary>
public partial class UIEndeavorPopUpLeftPanel : Component
{
    private const int Columns = 5;
    private const int Rows = 4;
    private const int CellSize = 105;

    // The entries of the sort menu.
    private const int Ascending = 0;
    private const int Descending = 1;

    [Bound]
    public SceneObject m_viewTabs = null!;

    [Bound]
    public SceneObject m_typeMark = null!;

    [Bound]
    public SceneObject m_posMark = null!;

    [Bound]
    public SceneObject m_BackBtn = null!;

    [Bound]
    public Label m_heading = null!;

    [Bound]
    public Label m_hint = null!;

    [Bound]
    public Grid m_TypeEndLess = null!;

    [Bound]
    public SceneObject m_CloneTypeBtn = null!;

    [Bound]
    public SceneObject m_ItemEndLess = null!;

    [Bound]
    public SceneObject m_PosViewObj = null!;

    [Bound]
    public SceneObject m_NullTips = null!;

    [Bound]
    public SceneObject m_getWayBtn = null!;

    [Bound]
    public SceneObject m_fuseBtn = null!;

    [Bound]
    public DropDown m_DropDownMenu = null!;
    public List<SceneObject> m_pageMarks = [];

    private List<EndeavorItemMode> m_Data = [];

    /// <summary>The runes that are shown as icons.</summary>
    private List<EndeavorItemMode> m_CurrentList = [];
    private CellGrid _icons = null!;
    private enStateType v_StateType;
    private int v_ItemType;
    private enEndeavorPosType v_ItemPos;

    /// <summary>The last slot that had runes to show.</summary>
    private enEndeavorPosType m_CurrentPos;
    private Callback<EndeavorItemMode>? m_OnClickItem;
    private Callback? m_OnClickFuseBtn;

    private enum enStateType
    {
        Type,
        SelectType,
        Pos,
        Strength,
        Fuse,
    }

    private bool IsPicking => v_StateType is enStateType.Strength or enStateType.Fuse;

    /// <summary>Stays with the suit or slot that is shown, and comes back from a pick to the suits.</summary>
    public void F_SetMode(List<EndeavorItemMode> runes, Callback<EndeavorItemMode> onClickItem, Callback onClickFuseBtn)
    {
        (m_OnClickItem, m_OnClickFuseBtn) = (onClickItem, onClickFuseBtn);
        runes.ForEach(rune => rune.v_SelectStrength = false);
        Enter(IsPicking ? enStateType.Type : v_StateType, runes, Descending);
    }

    protected override void OnCreate()
    {
        _icons = new(m_ItemEndLess, Columns, Rows, CellSize, CellSize, CreateIcon);
        m_DropDownMenu.Items = [Localization.Get("SORT_STAR"), Localization.Get("SORT_LV")];
    }

    private void Enter(enStateType state, List<EndeavorItemMode> runes, int order)
    {
        (v_StateType, m_Data) = (state, runes);
        m_DropDownMenu.Changed = null;
        m_DropDownMenu.Index = order;
        m_DropDownMenu.Changed = _ => UpdatePanel();
        UpdatePanel();
    }

    private void Show(enStateType state)
    {
        v_StateType = state;
        UpdatePanel();
    }

    private void UpdatePanel()
    {
        var sign = m_DropDownMenu.Index == Descending ? -1 : 1;
        m_CurrentList = [.. m_Data.Where(IsListed).OrderBy(rune => (sign * rune.v_StarNum, sign * rune.v_Level))];
        if (v_StateType == enStateType.Pos && m_CurrentList.Count > 0)
            m_CurrentPos = v_ItemPos;
        ShowControls();
        m_NullTips.SetActive(m_CurrentList.Count == 0);
        m_TypeEndLess.Object.DestroyChildren();
        _icons.Show(v_StateType == enStateType.Type ? 0 : m_CurrentList.Count);
        m_ItemEndLess.SetActive(v_StateType != enStateType.Type);
        if (v_StateType == enStateType.Type)
            foreach (var suit in m_CurrentList.Select(rune => rune.v_Type).Distinct())
                m_TypeEndLess.AddCopy<UIEndeavorTypeBtn>(m_CloneTypeBtn).SetData(suit, OnClickTypeItem);
    }

    private bool IsListed(EndeavorItemMode rune) =>
        v_StateType switch
        {
            enStateType.SelectType => rune.v_Type == v_ItemType,
            enStateType.Pos => rune.v_Pos == v_ItemPos,
            enStateType.Fuse => m_FuseTargetStar == 0 || rune.v_StarNum == m_FuseTargetStar - 1,
            _ => true,
        };

    private void ShowControls()
    {
        var (isSuits, isSlot) = (v_StateType == enStateType.Type, v_StateType == enStateType.Pos);
        m_viewTabs.SetActive(!IsPicking);
        m_heading.SetActive(IsPicking);
        m_typeMark.SetActive(!isSlot);
        m_posMark.SetActive(isSlot);
        m_BackBtn.SetActive(v_StateType == enStateType.SelectType);
        m_PosViewObj.SetActive(isSlot);
        foreach (var (index, mark) in m_pageMarks.Index())
            mark.SetActive(index == (int)v_ItemPos);
        m_hint.Text = isSuits || IsPicking ? Localization.Get($"RUNES_HINT_{v_StateType}") : "";
        m_DropDownMenu.SetActive(!isSuits && v_StateType != enStateType.Fuse);
        m_getWayBtn.SetActive(!isSlot && !IsPicking);
        m_fuseBtn.SetActive(!isSlot && !IsPicking);
        m_AllSelect.SetActive(v_StateType == enStateType.Strength);
        m_OneKeySelect.SetActive(v_StateType == enStateType.Fuse);
        m_FuseRuleBtn.SetActive(v_StateType == enStateType.Fuse);
    }

    private SceneObject CreateIcon(SceneObject row, int index)
    {
        var icon = UIEndeavorItem.F_Create(row, m_CurrentList[index], OnClickEndeavorItem);
        icon.F_SetSelectState(m_CurrentList[index].v_SelectStrength);
        return icon.Object;
    }

    private void OnClickEndeavorItem(EndeavorItemMode rune)
    {
        if (IsPicking)
            FlipMark(rune);
        else
            m_OnClickItem?.Invoke(rune);
    }

    private void SetTypeView() => Show(enStateType.Type);

    private void SetPosView() => OnClickPageBtn((int)m_CurrentPos);

    private void OnClickTypeItem(int suitType)
    {
        v_ItemType = suitType;
        Show(enStateType.SelectType);
    }

    private void OnClickPageBtn(int pos)
    {
        v_ItemPos = (enEndeavorPosType)pos;
        Show(enStateType.Pos);
    }

    private void OnClickFuseBtn() => m_OnClickFuseBtn?.Invoke();

    private void OnOpenAcquireWayPopup() => JxEndeavorRuneAcquirePopUp.CreateWindow(m_Data);
}
