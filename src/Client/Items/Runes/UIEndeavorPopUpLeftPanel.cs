/*
 * Switches one area between the suits, the runes of a suit or slot, and two ways of picking
 * materials. A mode method stores the runes and state, then sorts; Sort ends in UpdatePanel, which
 * opens the view of that state, and each view goes through Show to swap the controls and icons.
 * m_Data holds all the runes given, m_CurrentList those shown, which the icons read by index.
 * OnCreate has to run first, since it makes the icon grid and sort menu. A tapped rune is marked
 * while picking and otherwise goes to the caller.
 */
namespace Fernreach.Client.Items.Runes;

/// <summary>The left side of the rune window: the spare runes by suit or by slot, or as materials.</summary>
public partial class UIEndeavorPopUpLeftPanel : Component
{
    private const int Columns = 5;
    private const int Rows = 4;
    private const int CellSize = 105;

    [Bound]
    public SceneObject m_viewTabs = null!;

    [Bound]
    public UIBtn m_TypeBtn = null!;

    [Bound]
    public UIBtn m_PosBtn = null!;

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
    public SceneObject m_menuPlace = null!;
    public List<UIEndeavorBtnPage> m_PageGrid = [];

    private readonly UIPanelState m_CurrentPanelState = new();
    private List<EndeavorItemMode> m_Data = [];

    /// <summary>The runes that are shown as icons.</summary>
    private List<EndeavorItemMode> m_CurrentList = [];
    private UIDropDownMenu m_DropDownMenu = null!;
    private CellGrid _icons = null!;

    /// <summary>The last slot that had runes to show.</summary>
    private enEndeavorPosType m_CurrentPos;
    private Callback<EndeavorItemMode>? m_OnClickItem;
    private Callback? m_OnClickFuseBtn;

    /// <summary>
    /// Grouped anew at each read, so it follows m_Data; a suit without runes gives an empty group,
    /// not an error.
    /// </summary>
    private ILookup<int, EndeavorItemMode> m_AllTypeData => m_Data.ToLookup(rune => rune.v_Type);
    private ILookup<enEndeavorPosType, EndeavorItemMode> m_AllPosData => m_Data.ToLookup(rune => rune.v_Pos);

    private enStateType State
    {
        get => m_CurrentPanelState.v_StateType;
        set => m_CurrentPanelState.v_StateType = value;
    }

    /// <summary>Stays with the suit or slot that is shown, and comes back from a pick to the suits.</summary>
    public void F_SetMode(List<EndeavorItemMode> runes, Callback<EndeavorItemMode> onClickItem, Callback onClickFuseBtn)
    {
        (m_Data, m_OnClickItem, m_OnClickFuseBtn) = (runes, onClickItem, onClickFuseBtn);
        // Icons show this mark in every view, so one left from a pick would turn up among the
        // normal runes.
        runes.ForEach(rune => rune.v_SelectStrength = false);
        if (m_CurrentPanelState.IsPicking)
            State = enStateType.Type;
        SortZ2AMode();
    }

    protected override void OnCreate()
    {
        _icons = new(m_ItemEndLess, Columns, Rows, CellSize, CellSize, UpdateItemEndLess);
        m_TypeBtn.Init(OnClickBtn, OnClickBtnBack);
        m_PosBtn.Init(OnClickBtn, OnClickBtnBack);
        // The order of the entries matters, because the sort methods name them by index: 0 for
        // SORT_STAR, 1 for RUNES_SORT_BEST.
        m_DropDownMenu = UIDropDownMenu.F_CreateDropDownMenu(
            new(
                m_menuPlace,
                Vector3.Zero,
                new()
                {
                    [Localization.Get("SORT_STAR")] = SortA2ZMode,
                    [Localization.Get("RUNES_SORT_BEST")] = SortZ2AMode,
                }
            )
        );
        m_DropDownMenu.F_SetVisible(false);
    }

    private void SortA2ZMode() => Sort(menuEntry: 0, sign: 1);

    private void SortZ2AMode() => Sort(menuEntry: 1, sign: -1);

    /// <summary>
    /// Orders by stars, then by level; a sign of -1 turns both around. With it, 5 stars at level 3
    /// gives (-5, -3) and comes before 4 stars at level 9 with (-4, -9).
    /// </summary>
    private void Sort(int menuEntry, int sign)
    {
        // Makes a new list, so the caller's own keeps its order.
        m_Data = [.. m_Data.OrderBy(rune => (sign * rune.v_StarNum, sign * rune.v_Level))];
        // Goes through ShowChosen so that naming the entry does not run its callback, which would
        // sort again.
        m_DropDownMenu.ShowChosen(menuEntry);
        UpdatePanel();
    }

    private void UpdatePanel()
    {
        switch (State)
        {
            case enStateType.Type:
                SetTypeView();
                break;
            case enStateType.SelectType:
                OnClickTypeItem(m_CurrentPanelState.v_ItemType);
                break;
            case enStateType.Pos:
                OnClickPageBtn(m_CurrentPanelState.v_ItemPos);
                break;
            case enStateType.Strength:
                SetStrengthPanel(m_Data);
                break;
            case enStateType.Fuse:
                // A fusion takes runes one star below its target: target 4 lists those with 3
                // stars. With no target yet, all are listed.
                SetFusePanel(m_Data.FindAll(rune => m_FuseTargetStar == 0 || rune.v_StarNum == m_FuseTargetStar - 1));
                break;
        }
    }

    private void OnClickBtn(UIBtn.enUIBtnType tab)
    {
        if (tab == UIBtn.enUIBtnType.Type)
            SetTypeView();
        else
            OnClickPageBtn(m_CurrentPos);
    }

    /// <summary>
    /// Back leads from the runes of one suit to the list of suits, just as a plain press of that
    /// button does.
    /// </summary>
    private void OnClickBtnBack(UIBtn.enUIBtnType tab) => OnClickBtn(tab);

    private void SetTypeView()
    {
        // Comes first, because Show destroys the old suit buttons. Its empty list also turns
        // m_NullTips on, which the next line corrects from m_Data.
        Show(enStateType.Type, []);
        m_NullTips.SetActive(m_Data.Count == 0);
        foreach (var suit in m_AllTypeData)
            UpdateView(suit.Key);
    }

    private void UpdateView(int suitType) =>
        m_TypeEndLess.AddCopy<UIEndeavorTypeBtn>(m_CloneTypeBtn).SetData(suitType, OnClickTypeItem);

    private void OnClickTypeItem(int suitType)
    {
        // Remembered so that a new sort or fill reopens this suit through UpdatePanel.
        m_CurrentPanelState.v_ItemType = suitType;
        Show(enStateType.SelectType, [.. m_AllTypeData[suitType]]);
    }

    private void OnClickPageBtn(enEndeavorPosType pos)
    {
        m_CurrentPanelState.v_ItemPos = pos;
        CreatePageByPos(pos);
        SetPosView(pos);
    }

    private void CreatePageByPos(enEndeavorPosType pos) =>
        m_PageGrid.ForEach(page => page.SetData(pos, OnClickPageBtn));

    private void SetPosView(enEndeavorPosType pos)
    {
        Show(enStateType.Pos, [.. m_AllPosData[pos]]);
        // An empty slot is shown but not kept, so the slot tab later returns to one that had
        // runes.
        if (m_CurrentList.Count > 0)
            m_CurrentPos = pos;
    }

    /// <summary>
    /// State and list are set before the rest: ShowControls reads the state, and the icon grid asks
    /// UpdateItemEndLess for entries of the new list.
    /// </summary>
    private void Show(enStateType state, List<EndeavorItemMode> runes)
    {
        (State, m_CurrentList) = (state, runes);
        ShowControls();
        m_NullTips.SetActive(runes.Count == 0);
        m_TypeEndLess.Object.DestroyChildren();
        _icons.Show(runes.Count);
        m_ItemEndLess.SetActive(state != enStateType.Type);
    }

    private void ShowControls()
    {
        var (isSuits, isSlot, isPicking) = (
            State == enStateType.Type,
            State == enStateType.Pos,
            m_CurrentPanelState.IsPicking
        );
        m_viewTabs.SetActive(!isPicking);
        m_heading.SetActive(isPicking);
        m_TypeBtn.F_SetBtn(
            State switch
            {
                enStateType.Type => UIBtn.enUIBtnState.NormalSelect,
                enStateType.SelectType => UIBtn.enUIBtnState.Back,
                _ => UIBtn.enUIBtnState.NormalNull,
            }
        );
        m_PosBtn.F_SetBtn(isSlot ? UIBtn.enUIBtnState.NormalSelect : UIBtn.enUIBtnState.NormalNull);
        m_PosViewObj.SetActive(isSlot);
        // The key ends in the state's name, as in RUNES_HINT_Fuse, but a rune that needs no more
        // materials gets RUNES_HINT_AtTop.
        string hint = State == enStateType.Strength && _isAtTop ? "AtTop" : $"{State}";
        m_hint.Text = isSuits || isPicking ? Localization.Get($"RUNES_HINT_{hint}") : "";
        m_DropDownMenu.F_SetVisible(!isSuits && State != enStateType.Fuse);
        m_getWayBtn.SetActive(!isSlot && !isPicking);
        m_fuseBtn.SetActive(!isSlot && !isPicking);
        m_AllSelect.SetActive(State == enStateType.Strength);
        m_OneKeySelect.SetActive(State == enStateType.Fuse);
        m_FuseRuleBtn.SetActive(State == enStateType.Fuse);
    }

    private SceneObject UpdateItemEndLess(SceneObject row, int index)
    {
        var icon = UIEndeavorItem.F_Create(row, m_CurrentList[index], OnClickEndeavorItem);
        // A new icon knows nothing of earlier marks, so its state is taken from the entry.
        icon.F_SetSelectState(m_CurrentList[index].v_SelectStrength);
        return icon.Object;
    }

    private void OnClickEndeavorItem(EndeavorItemMode rune)
    {
        if (m_CurrentPanelState.IsPicking)
            FlipMark(rune);
        else
            m_OnClickItem?.Invoke(rune);
    }

    private void OnClickFuseBtn() => m_OnClickFuseBtn?.Invoke();

    private void OnOpenAcquireWayPopup() => JxEndeavorRuneAcquirePopUp.CreateWindow(m_Data);
}
