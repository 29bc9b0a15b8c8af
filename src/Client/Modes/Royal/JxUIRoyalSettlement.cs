namespace Fernreach.Client.Modes.Royal;

/// <summary>The last screen of a free-for-all: all four players or, in the SD kind, the player and their grade.</summary>
public sealed class JxUIRoyalSettlement : Component
{
    private const int Frames = 4,
        Won = 1;

    private static JxUIRoyalSettlement? m_Instance;

    [Bound]
    private SceneObject m_sheet = null!,
        m_WinTitleObj = null!,
        m_lostTitleObj = null!,
        m_InfoPanel = null!;

    [Bound]
    private Label m_lostTitle = null!;

    private PlayerInfoFrame[] m_PlayerInfos = [];
    private JxUIRoyalSDSettlement? m_SD;

    public static JxUIRoyalSettlement? Instance => m_Instance.OrNull();

    public static bool IsOwn(PVPBattleResultItem item) => item.playerId == JxPlayer.sharedInstance.GetId();

    /// <summary>The line under a player's name: their level, and whether they walked out.</summary>
    public static string StandingOf(PVPBattleResultItem item) =>
        item.loseCause == JxBattleUICtrl.LostByLeaving
            ? Localization.Format("LEVEL_AND_LEFT", item.level)
            : HudParts.LevelText(item.level);

    /// <param name="infos">All who have a place by now, best first.</param>
    /// <param name="place">The player's, where the others are not known yet.</param>
    public void F_SetPlayerInfo(List<PVPBattleResultItem> infos, int? place = null)
    {
        JxSystemSettingWindow.GetInstance()?.CloseWindow();
        SetVisible(true);
        F_SetResult(infos.Find(IsOwn)?.result ?? 0);
        m_lostTitle.Text = Localization.Get($"ROYAL_PLACE_{place ?? PlaceIn(infos)}");
        m_InfoPanel.SetActive(m_SD is null);
        if (m_SD is not null)
        {
            m_SD.F_Settlement(infos);
            return;
        }
        JxUIRoyalStatistics.Instance?.F_SetInfo(infos, place ?? Frames + 1 - infos.Count);
        var ownFirst = infos.OrderByDescending(IsOwn).ToList();
        foreach (var (index, frame) in m_PlayerInfos.Index())
        {
            frame.F_SetVisible(index < ownFirst.Count);
            if (index < ownFirst.Count)
                frame.F_SetInfo(ownFirst[index]);
        }
    }

    public void F_SetResult(int result) =>
        (m_WinTitleObj.IsActive, m_lostTitleObj.IsActive) = (result == Won, result != Won);

    public void SetVisible(bool visible) => m_sheet.SetActive(visible);

    public void OnClickClose() => Messenger.Broadcast(JxMacro.CST_BATTLE_CLOSE_SCENE);

    /// <summary>Places are given from the last one up, so whoever is listed behind the player has done worse. Leavers are last.</summary>
    private static int PlaceIn(List<PVPBattleResultItem> infos)
    {
        int own = infos.FindIndex(IsOwn);
        return own < 0 || infos[own].loseCause != 0 ? Frames : Frames - (infos.Count - 1 - own);
    }

    protected override void OnCreate()
    {
        m_Instance = this;
        m_PlayerInfos =
        [
            .. Enumerable.Range(0, Frames).Select(i => new PlayerInfoFrame(m_InfoPanel.Child($"Player_{i}"))),
        ];
        if (JxBattleDataMgr.Battle.m_IsSD)
            m_SD = new(m_sheet.Child("SD"));
    }
}
