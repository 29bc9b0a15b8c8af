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

    public void F_SetPlayerInfo(List<PVPBattleResultItem> infos)
    {
        SetVisible(true);
        var own = infos.Find(IsOwn);
        F_SetResult(own?.result ?? 0);
        m_lostTitle.Text = TitleOf(own);
        m_InfoPanel.SetActive(m_SD is null);
        if (m_SD is not null)
        {
            m_SD.F_Settlement(infos);
            return;
        }
        JxUIRoyalStatistics.Instance?.F_SetInfo(infos);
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

    /// <summary>Names the player's place, which the result tells only by what the place gains.</summary>
    private static string TitleOf(PVPBattleResultItem? own)
    {
        int place = own is null ? 0 : JxBattleDataMgr.Battle.m_dmScores.IndexOf(own.gainScore) + 1;
        return Localization.Get(place > 1 ? $"ROYAL_PLACE_{place}" : "ROYAL_OVER");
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
