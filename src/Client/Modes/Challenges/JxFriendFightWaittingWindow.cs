namespace Fernreach.Client.Modes.Challenges;

/// <summary>What the challenger sees until the answer comes.</summary>
public sealed class JxFriendFightWaittingWindow : Component
{
    private const float CST_COUNT_DOWN_VAL = 60;
    private const float ShrinkSeconds = 0.1f;

    [Bound]
    private Label m_content = null!,
        m_nameLabel = null!;

    [Bound]
    private Sprite m_portrait = null!;

    private FriendFightMsg m_FightInfo = new();
    private float m_lastRealTime;

    public static JxFriendFightWaittingWindow? m_self { get; private set; }

    public static void _Create(FriendFightMsg fight)
    {
        var dialog = ResourceMgr.CreateUiPrefab<JxFriendFightWaittingWindow>("FriendFightWaittingWindow_UI_Root");
        Messenger.Broadcast(JxMacro.CST_UIWINDOW_CREATE);
        // At its end somebody might speak to the player, beneath this window.
        JxMainPlayerController.SharedInstance?.PauseForScene();
        dialog.Show(fight);
    }

    public void Show(FriendFightMsg fight)
    {
        (m_FightInfo, m_lastRealTime, m_nameLabel.Text) = (fight, Clock.RealTime, fight.name);
        m_portrait.ShowPortrait(fight.iconUrl);
        StartRoutine(StartCountDown);
    }

    public void HideWaittingWindow()
    {
        StopRoutine(StartCountDown);
        HideWindow();
    }

    protected override void OnCreate() => m_self = this;

    // Whatever takes the window away, the player can challenge somebody again.
    protected override void OnDestroy() => (m_self, JxInteractionDataMgr.isRequest) = (null, false);

    private void HideWindow() => Object.TweenScale(Vector3.Zero, ShrinkSeconds).Finished = () => Object.Destroy();

    private IEnumerator StartCountDown() =>
        Countdown.Run(
            m_lastRealTime,
            CST_COUNT_DOWN_VAL,
            left => m_content.Text = Localization.Format("INVITE_WAITTING_REPLY", left),
            GiveUpWaiting
        );

    /// <summary>The server lapses a challenge sooner, so this is for when its news was lost.</summary>
    private void GiveUpWaiting()
    {
        JxPopupWindow.ShowText("INVITE_TIME_OUT_TIPS");
        End(ReplyType.Busy);
    }

    private void BtnOnClickHandler() => End(ReplyType.Cancel);

    private void End(ReplyType reason)
    {
        JxInteractionDataMgr.Answer(m_FightInfo, reason);
        JxInteractionDataMgr.isRequest = false;
        HideWaittingWindow();
    }
}
