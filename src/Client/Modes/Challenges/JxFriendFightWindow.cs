/*
 * Shows received challenges and open rings on two tabs. Create has the window manager open the
 * window and then fills it from the store; OnEnable subscribes to replies and challenge updates,
 * fills it again and asks for the ring page. Challenge rows are kept by indexId, so an update
 * finds its row and only an unknown id makes a new one. OnCreate starts on the challenge tab, so
 * CtrateRingWindow switches tabs after creation.
 */
namespace Fernreach.Client.Modes.Challenges;

/// <summary>The challenges that the player has received, and on a second tab the open rings.</summary>
public sealed partial class JxFriendFightWindow : JxUIWindow
{
    private readonly Dictionary<int, JxFriendFightItem> m_FriendFightItem = [];

    [Bound]
    private Grid m_friendGrid = null!;

    [Bound]
    private Toggle m_shieldToggle = null!;

    [Bound]
    private Label m_titleLabel = null!;

    [Bound]
    private SceneObject m_noChallenge = null!,
        m_friendCheck = null!,
        m_friendPanel = null!,
        m_ringCheck = null!,
        m_ringPanel = null!;

    private static JxInteractionDataMgr Store => JxInteractionDataMgr.SharedInstance;

    /// <summary>
    /// Gives null when the window manager opens no window, and then nothing is filled.
    /// </summary>
    public static JxFriendFightWindow? Create()
    {
        var window = _Create();
        window?.Show();
        return window;
    }

    public static void CtrateRingWindow() => Create()?.OnClickArenaFight();

    public void Show()
    {
        // The notice is shown first and hidden again by UpdateFriendFightItem for any challenge
        // found, so it stays only when the store is empty.
        m_noChallenge.SetActive(true);
        foreach (var fight in Store.friendFightDict.Values)
            UpdateFriendFightItem(fight);
        ShowPage();
    }

    public void ShowFriendFightWindow() => ShowTab(isRings: false);

    public void ShowRingWindow()
    {
        ShowTab(isRings: true);
        TurnTo(1);
    }

    protected override void OnCreate()
    {
        // Set silently, because showing the stored setting is not a choice by the player and must
        // not send a request.
        m_shieldToggle.SetSilently(Store.shieldInvite);
        m_shieldToggle.Changed = _ => OnToggleValueChange();
        ShowFriendFightWindow();
    }

    protected override void OnEnable()
    {
        this.WhileEnabled.AddReplies(NetworkProc)
            .Add<FriendFightMsg>(JxMacro.CST_FRIEND_FIGHT_UPDATE, UpdateFriendFightItem);
        // Despite its name this is sent on opening as well as on closing: JxFriendFightTips
        // answers it by going back to rest.
        Messenger.Broadcast(JxMacro.CST_CLOSE_FIGHT_WINDOW);
        // Challenges may have come or gone while a room lay on top.
        Show();
        TurnTo(m_CurrentPage);
        // A cooldown that was running when the window was disabled is not resumed; the button
        // unlocks at once.
        if (!m_refreshBtn.Interactable)
            SetRefreshState(true);
    }

    protected override void OnDestroy() => JxArenaHandleWindow.m_self?.Object.Destroy();

    private static JxFriendFightWindow? _Create() =>
        JxUIWindowMgr.CreateWindow(JxWindowID.E_WINODW_ID_FRIEND_FIGHT)?.Require<JxFriendFightWindow>();

    private void OnclickClose()
    {
        CloseThisWindow();
        Messenger.Broadcast(JxMacro.CST_CLOSE_FIGHT_WINDOW);
    }

    private void OnClickFriendFight() => ShowFriendFightWindow();

    /// <summary>
    /// True from GetIsLockActive lets the player in. Otherwise the tab on show stays as it is, also
    /// after CtrateRingWindow.
    /// </summary>
    private void OnClickArenaFight()
    {
        if (JxUIDataMgr.Instance.GetIsLockActive(OpenUIStyle.OPENUI_TZLT))
            ShowRingWindow();
    }

    private void OnToggleValueChange() => JxInteractionDataMgr.SendShieldInviteMessage(m_shieldToggle.Value);

    private void ShowTab(bool isRings)
    {
        m_ringCheck.IsActive = m_ringPanel.IsActive = isRings;
        m_friendCheck.IsActive = m_friendPanel.IsActive = !isRings;
        m_titleLabel.Text = Localization.Get(isRings ? "ARENA_FIGHT_TITLE" : "INVITE_TITLE");
    }

    private void UpdateFriendFightItem(FriendFightMsg fight)
    {
        m_noChallenge.SetActive(false);
        if (m_FriendFightItem.TryGetValue(fight.indexId, out var row))
            row.ShowOrUpdateFriendFight(fight);
        else
            CreateFightItem(fight);
    }

    /// <summary>The newest is on top.</summary>
    private void CreateFightItem(FriendFightMsg fight)
    {
        var row = m_FriendFightItem[fight.indexId] = JxFriendFightItem.CreateFriendFight(m_friendGrid.Object, fight);
        (row.Object.Name, row.Object.SiblingIndex) = ($"{fight.indexId}", 0);
        m_friendGrid.Arrange();
    }
}
