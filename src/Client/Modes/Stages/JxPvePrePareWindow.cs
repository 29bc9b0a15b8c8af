/*
 * Joins the chapter list, the chests of the chosen chapter and the claim panel in one window.
 * Create passes the wanted stage to the list, which enters a row, and that row fills the reward
 * panel. When a claim reply is accepted, NetworkProc updates the stored state first and the
 * display after it.
 */
namespace Fernreach.Client.Modes.Stages;

/// <summary>The story chapters with their star chests.</summary>
public sealed class JxPvePrePareWindow : JxUIWindow
{
    private static JxPvePrePareWindow? m_self;

    [Bound]
    public JxPveRewardPanel m_rewardPanel = null!;

    [Bound]
    private JxPveChapterPanel m_preparePanel = null!;

    [Bound]
    private JxGetRewardPanel m_getRewardPanel = null!;

    public static void Create(JxLocalNpc? showNpc)
    {
        if (StoryChapters.CheckOpen())
            (
                JxUIWindowMgr.CreateWindow(JxWindowID.E_WINDOW_ID_PVE_PREPARE, "ChapterStarWindow")
                as JxPvePrePareWindow
            )?.Show(showNpc);
    }

    /// <summary>The open window, or one that is never shown.</summary>
    [Unused]
    public static JxPvePrePareWindow GetInstance() => m_self.OrNull() ?? new();

    public void Show(JxLocalNpc? showNpc) => m_preparePanel.Show(showNpc);

    protected override void OnCreate() => m_self = this;

    protected override void OnEnable()
    {
        this.WhileEnabled.AddReplies(NetworkProc);
        // Stars may have been won while another window lay on top.
        if (m_rewardPanel.m_areaInfo is { } area)
            Messenger.Broadcast(JxMacro.E_UPDATE_REWARD_PANEL_STAR, area);
    }

    /// <summary>
    /// An empty target makes the sweep summary hide its target panel.
    /// </summary>
    protected override void OnDestroy() => JxUIDataMgr.Instance.m_Target = new();

    private void NetworkProc(RspMsgCntx msg)
    {
        if (
            msg.msgType != ProtocolId.E_RECEIVE_CHAPTER_REWARD_1211
            || !msg.Accept()
            || m_rewardPanel.m_areaInfo is not { } area
        )
            return;
        // Has to precede the redraw below, since the rebuilt chests read their state from this
        // store.
        JxInstanceDataMgr.SharedInstance.SetChapterChestRewardStateRecved(area.m_id, m_getRewardPanel.m_stepIndex);
        JxPveChapterItem.m_self?.ChapterBoxListen();
        // The chests have just been rebuilt, so it is the new item with this step that answers and
        // fills the claim panel again.
        Messenger.Broadcast(JxMacro.E_GET_STAR_REWARD, m_getRewardPanel.m_stepIndex);
    }
}
