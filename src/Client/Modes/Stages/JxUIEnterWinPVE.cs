using static Fernreach.Client.Modes.Stages.enEnterWinStyle;
using static Fernreach.Tables.Modes.ChallengeRules;

namespace Fernreach.Client.Modes.Stages;

/// <summary>The PvE page of the mode hub: a tile for each mode.</summary>
public sealed class JxUIEnterWinPVE : Component
{
    private const int AlwaysOpen = 200;

    private static readonly Dictionary<int, Mode> Modes = new()
    {
        [800300041] = new(XLJ, null, () => JxPVEPreparePanel.Create(null)),
        [800300016] = new(GJZL, "ACTIVITY_TITLE_234", () =>
            JxUIWindowMgr.CreateWindow(JxWindowID.E_WINDOW_JxElfexpedition)
        ),
        [800300006] = new(SDTH, "ACTIVITY_TITLE_221", () =>
            JxUIWindowMgr.CreateWindow(JxWindowID.E_WINDOW_ID_EVERYDAYBOSS)
        ),
        [800300023] = new(SSLQ, "CAN_PLAY_SSLQ", () => JxUIWindowMgr.CreateWindow(JxWindowID.E_WINDOW_ID_PETBREAK)),
        [800300025] = new(TEAM_PVE, "CAN_PLAY_TEAM_PVE", () => JxCreateTeamPanel.CreateWin()?.SetFindTeamBtn()),
        [800300028] = new(SSSL, "ACTIVITY_TITLE_807", null),
        [800300031] = new(JBFB, "ACTIVITY_TITLE_936", () => OpenZone(JxDupCoinOrExpWindow.InstanceType.Coin)),
        [800300033] = new(JYFB, "ACTIVITY_TITLE_937", () => OpenZone(JxDupCoinOrExpWindow.InstanceType.Exp)),
    };

    private static enEnterWinStyle m_MoveType = None;

    [Bound]
    private SceneObject m_ActivityList = null!;

    [Bound]
    private ScrollView listTween = null!;

    [Bound]
    private Grid m_Grid = null!;

    private List<JxLocalSystemActiveInfo> infoList = [];
    private List<JxEnterWinInfo> m_AllActivity = [];

    /// <summary>Asks for a tile to be in view when the page is next shown.</summary>
    public static void F_PanelMoveTo(enEnterWinStyle style) => m_MoveType = style;

    public static bool CheckDoubleDrop(ActSwitchSC? actSwitchSC, int activityType) =>
        actSwitchSC?.actSwitchInfo.FindLast(entry => entry.type == activityType)?.isOpen == true;

    public static bool GetActivityOpenLv(int lv) => lv == AlwaysOpen || JxPlayer.sharedInstance.GetLv() >= lv;

    public void F_Show(List<JxLocalSystemActiveInfo> info)
    {
        infoList = info.FindAll(entry => Modes.ContainsKey(entry.m_systemId));
        this.WhileAlive.AddReplies(OnNetWordCallback);
        m_AllActivity = infoList.ConvertAll(_ => m_Grid.AddCopy<JxEnterWinInfo>(m_ActivityList));
        m_Grid.Arrange();
        this.DrawFromStores(ShowModes);
        PanelMoveTo(m_MoveType == None ? m_AllActivity[0].F_GetType() : m_MoveType);
    }

    public JxEnterWinInfo? GetEnterWin(enEnterWinStyle type) =>
        m_AllActivity.FindLast(tile => tile.F_GetType() == type);

    public void PanelMoveTo(enEnterWinStyle type)
    {
        m_MoveType = None;
        int place = m_AllActivity.FindIndex(tile => tile.F_GetType() == type);
        if (place >= 0)
            listTween.SetAmount(0, (float)place / m_AllActivity.Count);
    }

    /// <summary>Opens a mode as its tile does, or says when it opens.</summary>
    public static void OnClickActivity(enEnterWinStyle type)
    {
        var (systemId, mode) = Modes.First(entry => entry.Value.Style == type);
        int level = JxUIDataMgr.Instance.GetActivityOpenLvNum(systemId);
        if (mode.LockedKey == null || GetActivityOpenLv(level))
            mode.Open?.Invoke();
        else
            JxPopupWindow.ShowText(mode.LockedKey, level);
    }

    protected override void OnEnable()
    {
        if (m_MoveType != None)
            PanelMoveTo(m_MoveType);
    }

    private static bool IsOpen(JxLocalSystemActiveInfo entry) =>
        Modes[entry.m_systemId].LockedKey == null || GetActivityOpenLv(entry.m_activeAccountLv);

    private static void OpenZone(JxDupCoinOrExpWindow.InstanceType type)
    {
        if (!JxExternalResDownloadDataMgr.SharedInstance.CheckIfNeedDownload())
            JxDupCoinOrExpWindow.Open(type);
    }

    private static void ShowBonuses(JxEnterWinInfo tile, bool isOpen)
    {
        var switches = JxLocalActivityDataMgr.Instance().GetActivitySwitchInfo();
        var (exp, drops) = (CheckDoubleDrop(switches, DoubleExp), CheckDoubleDrop(switches, DoubleDrops));
        switch (tile.F_GetType())
        {
            case XLJ when exp && drops:
                tile.F_Twinkle();
                break;
            case XLJ:
                tile.F_SetDoubleDrop(exp || drops, exp ? 1 : 0);
                break;
            case SDTH:
                tile.F_SetDoubleDrop(CheckDoubleDrop(switches, DoubleBossDrops), 0);
                if (isOpen)
                    tile.F_SetSurplusTime(JxUISystem.Instance.GetFourKingsRemainTimes(), "KINGS_FREE_BATTLES");
                break;
            case JBFB or JYFB:
                tile.F_SetDoubleDrop(drops, 0);
                break;
        }
    }

    private void ShowModes()
    {
        foreach (var (entry, tile) in infoList.Zip(m_AllActivity))
        {
            string lockText = Localization.Format("ACTIVITY_TITLE_586", entry.m_activeAccountLv);
            tile.F_Init(
                entry.m_systemName,
                IsOpen(entry),
                lockText,
                entry.m_systemIcon,
                Modes[entry.m_systemId].Style,
                OnClickActivity,
                entry.m_systemDesc
            );
            ShowBonuses(tile, IsOpen(entry));
        }
    }

    private void OnNetWordCallback(RspMsgCntx msg)
    {
        if (
            msg.msgType is not (ProtocolId.E_CHAMPION_INFO_2501 or ProtocolId.E_CHAMPION_RESET_2506)
            || !msg.Accept(out GetChampionInfoSC reply)
        )
            return;
        int resets = JxVipLocalDataMgr.GetInstance().GetVipChamResetTime(JxPlayer.sharedInstance.GetVipLv());
        GetEnterWin(GJZL)?.F_SetSurplusTime(resets - reply.leftRestTimes, "TOWER_RESETS_LEFT");
    }

    private void OpenChests() => JxPvePrePareWindow.Create(null);

    private void OpenBoard() => JxPVEAdventurePanel.Create();

    private void OpenDispatch() => JxUIWindowMgr.CreateWindow(JxWindowID.E_WINDOW_ID_SENDTASKWINOW);

    /// <param name="LockedKey">What a tap says until the mode opens; null for one that is always open.</param>
    private sealed record Mode(enEnterWinStyle Style, string? LockedKey, Action? Open);
}
