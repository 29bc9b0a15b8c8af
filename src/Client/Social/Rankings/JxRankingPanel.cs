/*
 * Joins the tabs, the list and the view on the right, and handles the server's replies for them.
 * OnCreate tells the center which rankings have tabs, OnEnable listens for replies, and OnStart
 * picks a tab and asks for the rankings. When these arrive, both parts receive the same list and
 * the current tab is drawn again. Clicks in the list reach the right side through Chosen.
 */
using static Fernreach.Protocol.ProtocolId;

namespace Fernreach.Client.Social.Rankings;

/// <summary>The rankings, one to a tab. All of them are asked for once, when the window opens.</summary>
public sealed class JxRankingPanel : JxUIWindow
{
    private const RankingPanelEnum FirstTab = RankingPanelEnum.PetLevel;

    /// <summary>Where the first of a ranking stands in its list, after the player's own entry.</summary>
    private const int Leader = 1;

    /// <summary>The tab to show first; the first of all if this ranking has none.</summary>
    public RankingPanelEnum m_DefultType = FirstTab;

    [Bound]
    private JxRankingPanel_Tabs m_panelTabs = null!;

    [Bound]
    private JxRankingPanel_Center m_panelCenter = null!;

    /// <summary>Shows the leader, and then whoever is chosen.</summary>
    [Bound]
    private JxRankingPanel_Right m_panelRight = null!;

    private List<RankingsOneTypeListInfo> m_rankInfoList = [];
    private RankingPanelEnum m_curType;

    /// <summary>
    /// OnStart reads m_DefultType, so it has to be set before that runs; later changes have no
    /// effect on the tab shown.
    /// </summary>
    public static void Open(RankingPanelEnum type) =>
        JxUIWindowMgr.CreateWindow(JxWindowID.E_WINDOW_ID_ARENACHART)?.Require<JxRankingPanel>().m_DefultType = type;

    protected override void OnCreate()
    {
        m_panelCenter.F_Awake(m_panelTabs.GetTabsList().Select(tab => tab.m_type));
        // The index already counts the player's own entry. m_curType is read at the click, so one
        // handler serves every tab.
        m_panelCenter.Chosen = index => m_panelRight.F_ShowClickItemInfo(m_curType, index);
    }

    protected override void OnEnable() => this.WhileEnabled.AddReplies(OnArenaChartResp);

    protected override void OnStart()
    {
        // Must follow OnCreate, which fills the list searched here. Until the reply comes, the
        // center shows little more than the headers, but m_curType is set, and the reply redraws
        // that tab.
        OnClickTabsBtn(m_panelCenter.GetDataStyleList().Contains(m_DefultType) ? m_DefultType : FirstTab);
        HttpMgr.HttpCmdWaitingRequest(E_RECHARGE_ARENAS_MSG_1607);
    }

    private void OnClickTabsBtn(RankingPanelEnum type)
    {
        m_curType = type;
        m_panelTabs.Select(type);
        m_panelCenter.F_SetData(type);
        // F_SetData has to come first, since HasEntries tells of the ranking it drew last. With
        // nobody else listed, index 0 falls back on the player's own entry.
        m_panelRight.F_ShowClickItemInfo(type, m_panelCenter.HasEntries ? Leader : 0);
    }

    private void OnArenaChartResp(RspMsgCntx msg)
    {
        switch (msg.msgType)
        {
            case E_RECHARGE_ARENAS_MSG_1607 when msg.Accept(out RankingsSC rankings):
                // The list is replaced, not refilled, so both parts must be given the new one
                // before the tab is drawn.
                m_rankInfoList = rankings.typeItems;
                m_panelCenter.F_SetModel(m_rankInfoList);
                m_panelRight.F_SetModel(m_rankInfoList);
                OnClickTabsBtn(m_curType);
                break;
            // Once the rankings have arrived, both parts hold this very list, so the added one is
            // found when its tab is next drawn.
            case E_DOUBLE_BATTLE_251061 when msg.Accept(out RankInfoSC one) && one.typeItems is { } ranking:
                m_rankInfoList.Add(ranking);
                break;
            case E_PLAYER_INFO_8100 when msg.Accept(out HPSeeOtherPlayerInfoSC profile):
                JxPlayerInfoPopup.Open(profile, withButtons: m_curType != RankingPanelEnum.FairBattle);
                break;
            case E_RECHARGE_ARENAS_MSG_1626 when msg.Accept():
                m_panelRight.CountLike();
                JxPopupWindow.ShowText("ACTIVITY_TITLE_170");
                break;
            case E_APPLY_FRIENDS_MSG_5203 when msg.Accept():
                JxPopupWindow.ShowText("ADD_FRIEND_SUCCESS");
                break;
            case E_GET_FRIENDCITY_MSG_1111:
                msg.Accept();
                break;
        }
    }
}
