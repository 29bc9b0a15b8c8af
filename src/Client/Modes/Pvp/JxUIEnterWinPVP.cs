/*
 * Builds the reel of contests and keeps each tile's lock and counts current. F_Show comes first:
 * it keeps the modes that have a destination, fills the reel and centres a tile; from then on each
 * enabling of the page refreshes and centres again. infoList and m_AllActivity run in parallel, so
 * a tile belongs to the entry at the same index. The wanted tile waits in the static m_MoveType,
 * so it can be asked for before the page exists.
 */
using static Fernreach.Client.Modes.Stages.enEnterWinStyle;

namespace Fernreach.Client.Modes.Pvp;

/// <summary>The contests page of the mode hub: a reel with a tile for each contest.</summary>
public sealed class JxUIEnterWinPVP : Component
{
    /// <summary>
    /// Reflection finds each concrete PvpTile in the assembly, so a new one needs no registration.
    /// It does need a public constructor without parameters and a System of its own, since a
    /// duplicate key makes ToDictionary throw.
    /// </summary>
    private static readonly Dictionary<GameSystem, PvpTile> Counts = typeof(PvpTile)
        .Assembly.GetTypes()
        .Where(type => type.IsSubclassOf(typeof(PvpTile)) && !type.IsAbstract)
        .Select(type => (PvpTile)Activator.CreateInstance(type)!)
        .ToDictionary(count => count.System);

    private static enEnterWinStyle m_MoveType = None;

    /// <summary>The tiles' own, whose cells are the steps of the reel.</summary>
    [Bound]
    public Grid m_Grid = null!;

    [Bound]
    private SceneObject m_ActivityList = null!;

    [Bound]
    private UIScrollAnimationList listTween = null!;

    [Bound]
    private ModeReel _reel = null!;

    private List<JxLocalSystemActiveInfo> infoList = [];
    private List<JxEnterWinInfo> m_AllActivity = [];

    /// <summary>Asks for a tile to be in the middle when the page is next shown.</summary>
    public static void F_PanelMoveTo(enEnterWinStyle style) => m_MoveType = style;

    /// <summary>Asks anew for the matches left in the ranked duels.</summary>
    [Unused]
    public static void SendHttp() => HttpMgr.HttpCmdWaitingRequest(ProtocolId.E_REAL_PVP_GET_INFO_1911);

    [Unused]
    public static bool GetActivityOpenLv(int lv) => JxUIEnterWinPVE.GetActivityOpenLv(lv);

    public void F_Show(List<JxLocalSystemActiveInfo> modes)
    {
        // Entries without a destination are dropped before the tiles are made, so both lists keep
        // the same order and ModeOf is asked only about known systems.
        infoList = modes.FindAll(entry => Destinations.Find((GameSystem)entry.m_systemId) != null);
        this.WhileAlive.AddReplies(OnNetWordCallback);
        m_AllActivity = _reel.Fill(m_ActivityList, infoList.Select(entry => ModeOf(entry).Tile));
        this.Follow(JxPlayer.sharedInstance.GetLv, _ => ShowModes());
        PanelMoveTo(m_MoveType);
    }

    public JxEnterWinInfo? GetEnterWin(enEnterWinStyle style) =>
        m_AllActivity.FindLast(tile => tile.F_GetType() == style);

    /// <summary>
    /// Does nothing when the reel has no such tile.
    /// </summary>
    public void SetJdlsTimes(int times) =>
        GetEnterWin(JDLS)?.m_TotallLabel.Text = Localization.Format("ACTIVITY_TITLE_906", times);

    public void PanelMoveTo(enEnterWinStyle style)
    {
        // A request is used up here, so the next showing does not jump back to the same tile.
        m_MoveType = None;
        // A style without a tile gives -1, which becomes 0 and centres the first tile.
        listTween.JumpToCenter(Math.Max(m_AllActivity.FindIndex(tile => tile.F_GetType() == style), 0));
    }

    /// <summary>Opens a mode as its tile does, or says when it opens.</summary>
    public static void F_OnClickActivity(enEnterWinStyle style)
    {
        if (Destinations.Find(style) is not { } mode || !mode.Allows())
            return;
        // So that this tile is in the middle when the mode's window closes.
        m_MoveType = style;
        mode.Open();
        // The pattern covers both styles before the && applies, so the flag has to be 1 for either
        // of them.
        if (style is LMDS or DGZB && JxUIDataMgr.Instance.m_GoActivityStyle == 1)
        {
            // Reset so that a later click does not close the activity window again.
            JxUIDataMgr.Instance.m_GoActivityStyle = 0;
            JxUIWindowMgr.CloseWindow(JxWindowID.E_WINDOW_ID_ACTIVITY);
        }
    }

    protected override void OnEnable() => Init();

    /// <summary>
    /// Drops a pending request, so the next player does not start at the last one's tile.
    /// </summary>
    [ForgetsPlayer]
    private static void ForgetPlayer() => m_MoveType = None;

    private void Init()
    {
        // The page can be enabled before F_Show has made any tiles.
        if (m_AllActivity.Count == 0)
            return;
        ShowModes();
        PanelMoveTo(m_MoveType);
    }

    private static Destination ModeOf(JxLocalSystemActiveInfo entry) => Destinations.Of((GameSystem)entry.m_systemId);

    private static PvpTile? CountOf(JxLocalSystemActiveInfo entry) =>
        Counts.GetValueOrDefault((GameSystem)entry.m_systemId);

    private void ShowModes()
    {
        foreach (var (entry, tile) in infoList.Zip(m_AllActivity))
        {
            var mode = ModeOf(entry);
            tile.F_Init(
                entry.m_systemName,
                mode.IsOpen,
                Localization.Format("ACTIVITY_TITLE_586", entry.m_activeAccountLv),
                entry.m_systemIcon,
                mode.Tile,
                F_OnClickActivity,
                entry.m_systemDesc
            );
            // A locked mode has no count to refresh.
            if (mode.IsOpen)
                CountOf(entry)?.Refresh(tile);
        }
    }

    private void OnNetWordCallback(RspMsgCntx msg)
    {
        // Replies are offered to the counters of locked modes too, along with the tile each
        // belongs to.
        foreach (var (entry, tile) in infoList.Zip(m_AllActivity))
            CountOf(entry)?.Hear(msg, tile);
    }
}
