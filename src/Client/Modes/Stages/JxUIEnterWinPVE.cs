/*
 * Fills the PvE page with a tile for each mode, draws their locks and bonuses, and opens a mode on
 * a click. F_Show builds infoList and m_AllActivity in the same order, and ShowModes relies on
 * that to pair them. The static m_MoveType carries a wish for the middle tile from F_PanelMoveTo
 * or a click to the next PanelMoveTo, which uses it once.
 */
using static Fernreach.Client.Modes.Stages.enEnterWinStyle;
using static Fernreach.Tables.Modes.ChallengeRules;

namespace Fernreach.Client.Modes.Stages;

/// <summary>The PvE page of the mode hub: a tile for each mode.</summary>
public sealed class JxUIEnterWinPVE : Component
{
    /// <summary>
    /// A level of exactly 200 counts as open for any player instead of as a level to reach.
    /// </summary>
    private const int AlwaysOpen = 200;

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

    /// <summary>
    /// If a type is listed twice the last entry decides. Missing data or a missing entry yields
    /// null, which is not equal to true, so the result is false.
    /// </summary>
    public static bool CheckDoubleDrop(ActSwitchSC? actSwitchSC, int activityType) =>
        actSwitchSC?.actSwitchInfo.FindLast(entry => entry.type == activityType)?.isOpen == true;

    [Unused]
    public static bool GetActivityOpenLv(int lv) => lv == AlwaysOpen || JxPlayer.sharedInstance.GetLv() >= lv;

    public void F_Show(List<JxLocalSystemActiveInfo> info)
    {
        // Entries without a destination are dropped here, so the later lookups in ModeOf only meet
        // systems that have one.
        infoList = info.FindAll(entry => Destinations.Find((GameSystem)entry.m_systemId) != null);
        this.WhileAlive.AddReplies(OnNetWordCallback);
        // One tile for each entry, in the same order. This has to come before ShowModes, which
        // needs the tiles to draw on.
        m_AllActivity = _reel.Fill(m_ActivityList, infoList.Select(entry => ModeOf(entry).Tile));
        this.DrawFromStores(ShowModes);
        PanelMoveTo(m_MoveType);
    }

    public JxEnterWinInfo? GetEnterWin(enEnterWinStyle type) =>
        m_AllActivity.FindLast(tile => tile.F_GetType() == type);

    public void PanelMoveTo(enEnterWinStyle type)
    {
        // Clears the wish so that it counts once; the argument already holds its value.
        m_MoveType = None;
        // FindIndex gives -1 for None or for a mode without a tile, and Math.Max turns that into
        // the first tile.
        listTween.JumpToCenter(Math.Max(m_AllActivity.FindIndex(tile => tile.F_GetType() == type), 0));
    }

    /// <summary>Opens a mode as its tile does, or says when it opens.</summary>
    public static void OnClickActivity(enEnterWinStyle type)
    {
        // Leaves before m_MoveType is set, so a refused click does not change which tile is
        // centred next.
        if (Destinations.Find(type) is not { } mode || !mode.Allows())
            return;
        // So that this tile is in the middle when the mode's window closes.
        m_MoveType = type;
        mode.Open();
    }

    protected override void OnEnable()
    {
        // Before F_Show has made tiles the wish must be left alone, because PanelMoveTo would
        // clear it without having moved anything.
        if (m_AllActivity.Count > 0)
            PanelMoveTo(m_MoveType);
    }

    /// <summary>
    /// The field is static, so without this a wish could pass from one player to the next.
    /// </summary>
    [ForgetsPlayer]
    private static void ForgetPlayer() => m_MoveType = None;

    private static Destination ModeOf(JxLocalSystemActiveInfo entry) => Destinations.Of((GameSystem)entry.m_systemId);

    private static void ShowBonuses(JxEnterWinInfo tile, bool isOpen)
    {
        var switches = JxLocalActivityDataMgr.Instance().GetActivitySwitchInfo();
        var (exp, drops) = (CheckDoubleDrop(switches, DoubleExp), CheckDoubleDrop(switches, DoubleDrops));
        switch (tile.F_GetType())
        {
            // Needs to stand before the plain XLJ case, which would otherwise take the double
            // bonus as well.
            case XLJ when exp && drops:
                tile.F_Twinkle();
                break;
            case XLJ:
                // At most one of the two bonuses is on here. The second argument is 1 for
                // experience and 0 otherwise.
                tile.F_SetDoubleDrop(exp || drops, exp ? 1 : 0);
                break;
            case SDTH:
                tile.F_SetDoubleDrop(CheckDoubleDrop(switches, DoubleBossDrops), 0);
                // The bonus mark is set on a locked tile as well, but the remaining battles only
                // on an open one.
                if (isOpen)
                    tile.F_SetSurplusTime(JxUISystem.Instance.GetFourKingsRemainTimes(), "KINGS_FREE_BATTLES");
                break;
            case GJZL when isOpen:
                tile.F_SetSurplusTime(TowerResets.Left, "TOWER_RESETS_LEFT");
                break;
            case JBFB or JYFB:
                tile.F_SetDoubleDrop(drops, 0);
                break;
        }
    }

    private void ShowModes()
    {
        // Pairs by position, which holds because both lists were made together in F_Show.
        foreach (var (entry, tile) in infoList.Zip(m_AllActivity))
        {
            var mode = ModeOf(entry);
            string lockText = Localization.Format("ACTIVITY_TITLE_586", entry.m_activeAccountLv);
            tile.F_Init(
                entry.m_systemName,
                mode.IsOpen,
                lockText,
                entry.m_systemIcon,
                mode.Tile,
                OnClickActivity,
                entry.m_systemDesc
            );
            ShowBonuses(tile, mode.IsOpen);
        }
    }

    private void OnNetWordCallback(RspMsgCntx msg)
    {
        // Both message types carry a GetChampionInfoSC. The type is tested first, so Accept is not
        // called on other replies.
        if (
            msg.msgType is not (ProtocolId.E_CHAMPION_INFO_2501 or ProtocolId.E_CHAMPION_RESET_2506)
            || !msg.Accept(out GetChampionInfoSC _)
        )
            return;
        // Redraws only the count, and does nothing if the page has no such tile.
        GetEnterWin(GJZL)?.F_SetSurplusTime(TowerResets.Left, "TOWER_RESETS_LEFT");
    }

    private void OpenChests() => JxPvePrePareWindow.Create(null);

    private void OpenBoard() => JxPVEAdventurePanel.Create();

    private void OpenDispatch() => JxUIWindowMgr.CreateWindow(JxWindowID.E_WINDOW_ID_SENDTASKWINOW);
}
