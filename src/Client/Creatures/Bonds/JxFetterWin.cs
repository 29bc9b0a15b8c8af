/*
 * Asks for the bond list whenever it is enabled and handles the replies in NetworkProc. The first
 * accepted list builds the tabs through Init; later ones go to UpdateFetterData, which refreshes
 * tabs and cards in place and so keeps the selection. A tab announces its selection through the
 * messenger, and SelectFetterAction then rebuilds the cards for that series.
 */
namespace Fernreach.Client.Creatures.Bonds;

/// <summary>The bonds between species, by series. The server works them out; the window only shows them.</summary>
public class JxFetterWin : JxUIWindow
{
    [Bound]
    public SceneObject FetterListItem = null!;

    [Bound]
    public Grid FetterListGrid = null!;

    [Bound]
    public SceneObject FetterItem = null!;

    [Bound]
    public Grid FetterItemGrid = null!;

    [Bound]
    public ScrollView m_cardList = null!;

    private readonly List<JxFetterListItem> m_fetterItemLists = [];
    /// <summary>
    /// Holds cards of the selected series only, while the tabs above stay for the life of the
    /// window.
    /// </summary>
    private readonly List<JxFetterItem> m_fetterItems = [];
    private bool m_isFirst = true;
    private JxFetterListItem? m_curSeleItemList;

    public static void CreateWin() => JxUIWindowMgr.CreateWindow(JxWindowID.E_WINDOW_ID_FETTER_WIN);

    /// <summary>
    /// Adds tabs without removing earlier ones, so a second call would double them; NetworkProc
    /// prevents that with m_isFirst.
    /// </summary>
    public void Init(PetBookFettersInfoSC data)
    {
        foreach (var (index, series) in data.petBookFettersInfoList.Index())
        {
            m_fetterItemLists.Add(
                FetterListGrid.AddRow(FetterListItem, $"FetterItem{index}").Require<JxFetterListItem>()
            );
            m_fetterItemLists[^1].Init(series);
        }
        // Selects through the same path as a click by the player, so the cards are drawn by
        // SelectFetterAction. An empty list selects nothing.
        m_fetterItemLists.FirstOrDefault()?.CurItemClick();
    }

    public void UpdateFetterData(PetBookFettersInfoSC data)
    {
        // Series are matched by id, and one that has no tab is skipped.
        foreach (var series in data.petBookFettersInfoList)
            m_fetterItemLists
                .Find(entry => entry.GetCurData().petBookFettersId == series.petBookFettersId)
                ?.Init(series);
        // The tabs must be refreshed first, because the bonds are read from the selected tab's
        // data. Before any selection the loop has nothing to do.
        foreach (var bond in m_curSeleItemList?.GetCurData().FettersInfos ?? [])
            m_fetterItems.Find(card => card.GetCurData().fettersId == bond.fettersId)?.Init(bond);
    }

    protected override void OnCreate() =>
        this.WhileAlive.AddReplies(NetworkProc).Add<JxFetterListItem>(JxMacro.E_FETTER_ITEM_SELECT, SelectFetterAction);

    protected override void OnEnable() => HttpMgr.HttpCmdWaitingRequest(ProtocolId.E_FETTER_SYSTEM_INFO_251104);

    private void SelectFetterAction(JxFetterListItem series)
    {
        m_curSeleItemList = series;
        // The list is emptied together with the objects, or UpdateFetterData would write to cards
        // that have been destroyed.
        m_fetterItems.Clear();
        FetterItemGrid.Object.DestroyChildren();
        foreach (var (index, bond) in series.GetCurData().FettersInfos.Index())
        {
            m_fetterItems.Add(FetterItemGrid.AddRow(FetterItem, $"Item{index}").Require<JxFetterItem>());
            m_fetterItems[^1].Init(bond);
        }
        FetterItemGrid.Arrange();
        m_cardList.ResetPosition();
    }

    private void CloseBtnClick() => CloseThisWindow();

    private void RuleBtnClick() => JxTeamRuleWin.CreateWin().Init("FETTER_RULE_TIP");

    private void AddEffectBtnClick() => HttpMgr.HttpCmdWaitingRequest(ProtocolId.E_FETTER_SYSTEM_ADD_INFO_251107);

    private void NetworkProc(RspMsgCntx msg)
    {
        switch (msg.msgType)
        {
            case ProtocolId.E_FETTER_SYSTEM_INFO_251104 when msg.Accept(out PetBookFettersInfoSC bonds):
                if (m_isFirst)
                    Init(bonds);
                else
                    UpdateFetterData(bonds);
                // Reached only with an accepted list, so after a failed first reply the next good
                // one still builds the tabs.
                m_isFirst = false;
                break;
            // The server chooses the members among the player's creatures.
            case ProtocolId.E_GET_CHARACTER_LIST_1401:
                // The answer arrives as the case above and updates the cards that are already
                // there.
                HttpMgr.HttpCmdRequest(ProtocolId.E_FETTER_SYSTEM_INFO_251104);
                break;
            case ProtocolId.E_FETTER_SYSTEM_ADD_INFO_251107 when msg.Accept(out PetBookFettersAttrSC bonuses):
                if (bonuses.petBookFettersAttr.Count == 0)
                    JxPopupWindow.ShowText("FETTER_ADD_EFFECT_NONE");
                else
                    JxFetterAddWin.CreateWin().Init(bonuses);
                break;
        }
    }
}
