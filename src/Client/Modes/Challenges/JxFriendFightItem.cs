/*
 * Shows either a challenge or a ring in the same kind of row. The two public Create methods build
 * and fill a row, and the matching ShowOrUpdate method can be called again when newer data
 * arrives. For a challenge, SetState picks the buttons and starts or stops the countdown, with
 * m_IsCreate telling whether one is running. Clicks go out through JxInteractionDataMgr and use
 * the challenge or ring stored by the last update, so each handler suits only its own kind of row.
 */
namespace Fernreach.Client.Modes.Challenges;

/// <summary>A row of the challenge window: a challenge, or a ring.</summary>
public sealed class JxFriendFightItem : Component
{
    [Bound]
    private Label m_nameLabel = null!,
        m_levelLabel = null!,
        m_vipLabel = null!,
        m_powerLabel = null!,
        m_descLabel = null!,
        m_limitLabel = null!,
        m_numberLabel = null!,
        m_ringNameLabel = null!;

    [Bound]
    private Sprite m_portrait = null!;

    [Bound]
    private SceneObject m_btnGroup = null!,
        m_ringInfo = null!,
        m_lock = null!;

    private FriendFightMsg? m_FriendFightInfo;
    private Ring? m_RingFight;
    /// <summary>
    /// Length of the count, which together with the start time in m_lastRealTime is all that
    /// StartCountDown needs to begin again.
    /// </summary>
    private int m_Timer;
    private float m_lastRealTime;

    /// <summary>The time to answer is being counted.</summary>
    private bool m_IsCreate;

    public static JxFriendFightItem CreateFriendFight(SceneObject parent, FriendFightMsg fight)
    {
        var row = Create(parent);
        row.ShowOrUpdateFriendFight(fight);
        return row;
    }

    public static JxFriendFightItem CreateArenaFight(SceneObject parent, Ring ring)
    {
        var row = Create(parent);
        row.ShowOrUpdateRingFight(ring);
        return row;
    }

    /// <summary>Enters a ring, by way of the dialog if it needs a password.</summary>
    public static void Enter(int ringId, bool isLocked)
    {
        // A ring without a password is entered at once with an empty one; a locked ring sends
        // nothing until the dialog is confirmed.
        if (isLocked)
            JxArenaHandleWindow.Create(JxArenaHandleWindow.HandleType.Enter, ringId, needPassWord: true);
        else
            JxInteractionDataMgr.SendEnterArenaMessage(ringId, "");
    }

    /// <summary>
    /// A row that was never given a ring reports 0, so IsContains(0) is true for a challenge row.
    /// </summary>
    public int GetRingId() => m_RingFight?.ringId ?? 0;

    public bool IsContains(int ringId) => GetRingId() == ringId;

    public void ShowOrUpdateFriendFight(FriendFightMsg fight)
    {
        m_FriendFightInfo = fight;
        InitPlayerInfo(fight.name, fight.level, fight.vipLevel, fight.fightingCapacity, fight.iconUrl);
        SetState((ReplyType)fight.status);
    }

    public void ShowOrUpdateRingFight(Ring ring)
    {
        m_RingFight = ring;
        // A ring may come without its host; the player's labels are then left alone while the
        // ring's own are still filled. A host with no icon address is drawn by model name instead.
        if (ring.playerInfo is { } host)
            InitPlayerInfo(
                host.name,
                host.level,
                host.vipLevel,
                host.fightingCapacity,
                host.iconUrl is null or "" ? host.modelName : host.iconUrl
            );
        m_ringNameLabel.Text = ring.ringName;
        m_limitLabel.Text = Localization.Format("LIMIT_LEVEL", ring.levelLimitMin, ring.levelLimitMax);
        m_numberLabel.Text = Localization.Format("ARENA_NUMBER", ring.ringId);
        (m_lock.IsActive, m_ringInfo.IsActive, Object.IsActive) = (ring.mlock, true, true);
    }

    protected override void OnEnable()
    {
        // Resumes a count that was still running when the row was hidden. It uses the stored start
        // and length, not the present moment, so hiding a row does not renew the time to answer.
        if (m_IsCreate)
            StartRoutine(StartCountDown);
    }

    private static JxFriendFightItem Create(SceneObject parent) =>
        ResourceMgr.CreateUiPrefab<JxFriendFightItem>("FriendFightItem", parent);

    private void InitPlayerInfo(string name, int level, int vipLevel, int power, string portrait)
    {
        (m_nameLabel.Text, m_levelLabel.Text) = (name, Localization.Format("LEVEL", level));
        m_powerLabel.Text = Amounts.Grouped(power);
        m_vipLabel.ShowVip(vipLevel);
        m_portrait.ShowPortrait(portrait);
    }

    private void SetState(ReplyType state)
    {
        // The button groups are told apart by name, State_ and a number. States above EnterBattle
        // are lowered to it, so they share its group.
        string shown = $"State_{Math.Min((int)state, (int)ReplyType.EnterBattle)}";
        foreach (var buttons in m_btnGroup.Children)
            buttons.SetActive(buttons.Name == shown);
        switch (state)
        {
            // Only the first waiting state starts the count. Another update in the same state
            // falls to the next case, which keeps the running count from being started twice.
            case ReplyType.WaittingReply when !m_IsCreate:
                (m_IsCreate, m_Timer) = (true, (int)m_FriendFightInfo!.lastTime);
                // Counts from the moment HeardAt gives for this challenge rather than from now, so
                // that a row built late does not show too much time.
                m_lastRealTime = JxInteractionDataMgr.SharedInstance.HeardAt(m_FriendFightInfo);
                StartRoutine(StartCountDown);
                break;
            case ReplyType.WaittingReply or ReplyType.Accept:
                break;
            // Ends the count with the same text as when the time runs out.
            case ReplyType.Busy:
                OverTime();
                break;
            // The remaining states need no countdown, so the text is emptied as well.
            default:
                StopCount("");
                break;
        }
    }

    private IEnumerator StartCountDown() =>
        Countdown.Run(
            m_lastRealTime,
            m_Timer,
            left => m_descLabel.Text = Localization.Format("INVITE_COUNTDOWN", left),
            OverTime
        );

    private void OverTime() => StopCount(Localization.Get("INVITE_HAS_TIMED_OUT"));

    /// <summary>
    /// Clearing m_IsCreate matters as much as stopping the routine: otherwise OnEnable would start
    /// the count again, and a later waiting state could not begin a new one.
    /// </summary>
    private void StopCount(string description)
    {
        (m_IsCreate, m_descLabel.Text) = (false, description);
        StopRoutine(StartCountDown);
    }

    /// <summary>
    /// Needs a row filled by ShowOrUpdateFriendFight, since a ring row has no challenge to answer.
    /// </summary>
    private void HandleMessage(ReplyType type) => JxInteractionDataMgr.Answer(m_FriendFightInfo!, type);

    private void OnClickAccept() => HandleMessage(ReplyType.Accept);

    private void OnClickRefuse() => HandleMessage(ReplyType.Refuse);

    private void OnClickInteractionVs()
    {
        // The window is closed first, then a new challenge goes to the other side of this one.
        JxUIWindowMgr.CloseWindow(JxWindowID.E_WINODW_ID_FRIEND_FIGHT);
        JxInteractionDataMgr.SendFriendFightMessage(JxInteractionDataMgr.OtherSideOf(m_FriendFightInfo!));
    }

    private void OnClickEnterArena() => Enter(GetRingId(), m_RingFight!.mlock);
}
