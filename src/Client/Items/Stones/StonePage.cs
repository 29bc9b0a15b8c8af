namespace Fernreach.Client.Items.Stones;

/// <summary>What making and breaking stones have in common: stones to choose from, and the chosen one beside them.</summary>
public abstract class StonePage : FacilityPage
{
    [Bound]
    public ScrollView m_list = null!;

    [Bound]
    public Grid m_grid = null!;

    [Bound]
    public SceneObject m_entryPattern = null!;

    [Bound]
    public JxUIItemBaseSlot m_icon = null!;

    [Bound]
    public Label m_nameLabel = null!;

    [Bound]
    public Label m_ownedLabel = null!;

    [Bound]
    public Label m_descLabel = null!;

    /// <summary>The chosen stone; 0 for none.</summary>
    protected int m_NowSelectId;

    private readonly Dictionary<int, JxUIItemBaseSlot> _entries = [];

    protected static JxItemDataMgr Items => JxItemDataMgr.SharedInstance;
    protected abstract string PopUpName { get; }

    protected virtual void SetLeftUI(int stoneId)
    {
        m_NowSelectId = stoneId;
        foreach (var (id, entry) in _entries)
            entry.F_SetSelectState(id == stoneId);
        m_icon.Create(stoneId);
        m_nameLabel.Text = JxItemDataMgr.GetItemNameByQuality(stoneId);
        m_descLabel.Text =
            $"{Localization.Get("ACTIVITY_TITLE_537")}\n{Table.TraitOfStone(stoneId)?.m_rbAbilityDescribe}";
        ShowOwned();
    }

    protected void ShowOwned() =>
        m_ownedLabel.Text = Localization.Format("ACTIVITY_TITLE_535", Hub.GetPbItemNum(m_NowSelectId));

    /// <summary>Lists stones, the plainest first.</summary>
    /// <returns>The first of them; 0 for none.</returns>
    protected int ShowStones(IEnumerable<int> stoneIds, bool withCounts)
    {
        m_grid.Object.DestroyChildren();
        _entries.Clear();
        var stones = stoneIds.Select(Items.GetLocalItemInfo).OfType<JxLocalItemInfo>().OrderBy(item => item.m_qulity);
        foreach (var stone in stones)
        {
            var entry = m_grid.AddRow(m_entryPattern, $"{_entries.Count + 1}").Require<JxUIItemBaseSlot>();
            entry.ShowShopItemNum(Items.StackOrEmpty(stone.m_id), withCounts);
            entry.m_OnClickCallBack = OnClickRightBtn;
            _entries[stone.m_id] = entry;
        }
        m_grid.Arrange();
        m_list.ResetPosition();
        return _entries.Keys.FirstOrDefault();
    }

    protected void OnClickCloseBtn()
    {
        Messenger.Broadcast(JxMacro.NG_Character_Update);
        JxUISystem.Instance.ClosePopUpWindow(PopUpName);
    }

    // The page is not on the window stack, and would otherwise lie over the next window that opens.
    protected override void OnCreate() => this.WhileAlive.Add(JxMacro.CST_UIWINDOW_CLOSE_ALL, OnClickCloseBtn);

    private void OnClickRightBtn(JxUIItemBaseSlot entry) => SetLeftUI(entry.GetItemSerId());
}
