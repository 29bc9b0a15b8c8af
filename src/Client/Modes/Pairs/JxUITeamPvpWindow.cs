/*
 * OpenWindowReq asks the server for the player's record, and PairCases opens the window from the
 * reply through Create, or through TeamMateCreate when a pair has been joined. Both end in
 * SetPlayerInfo, which replaces captain and mate together and resets the ready mark, panels and
 * buttons to match. OnCreate registers the listeners for the window's whole life, and OnDestroy
 * reports the departure unless it is already known. While there is no mate and no battle is open,
 * the guest list is requested again every ten seconds.
 */
namespace Fernreach.Client.Modes.Pairs;

/// <summary>The room of the battles of pairs. This file holds who is in it, and how that is shown.</summary>
public sealed partial class JxUITeamPvpWindow : JxUIWindow
{
    private const JxWindowID Id = JxWindowID.E_WINDOW_ID_TEAM_PVP_UI_WINDOW;

    /// <summary>In seconds.</summary>
    private const float GuestsRenewal = 10;

    /// <summary>
    /// OnDestroy leaves this reference in place, so read it through GetInstance, which applies
    /// OrNull.
    /// </summary>
    private static JxUITeamPvpWindow? m_self;
    private static bool s_isOpenRequested;

    [Bound]
    private SceneObject m_rightPanel = null!,
        m_invitePanel = null!,
        m_noFriendLabel = null!,
        m_inviteItem = null!,
        m_kickBtn = null!,
        m_matchBtn = null!,
        m_cancelMatchBtn = null!,
        m_prepareBtn = null!,
        m_cancelPreparBtn = null!,
        m_btnBoxCollider = null!;

    [Bound]
    private Grid m_inviteNode = null!;

    [Bound]
    private Label m_matchCountDownLabel = null!;

    [Bound]
    private JxTeamPvpPreparePanel m_preparePanel = null!;

    private JxUIPvpRoleItem leftItem = null!,
        rightItem = null!;
    /// <summary>
    /// Starts as an empty record, so that the id can be read before SetPlayerInfo has run.
    /// </summary>
    private Team2PInfo m_captainTeamInfo = new();
    private Team2PInfo? m_mateTeamInfo;

    /// <summary>Whom the room offers to invite.</summary>
    private List<Team2PInviteInfo> _guests = [];

    private enum BTNSTATE
    {
        E_MATCH,
        E_CANCELMATCH,
        E_PREPARE,
        E_CANCELPREPARE,
    }

    private static int OwnId => JxPlayer.sharedInstance.GetId();
    /// <summary>
    /// Derived from the ids each time, so it follows a change of captain without a further step.
    /// </summary>
    private bool IsCaptain => m_captainTeamInfo.id == OwnId;
    /// <summary>
    /// Falls back to the captain's record if the player is not the captain and no mate is known.
    /// </summary>
    private Team2PInfo m_selfTeamInfo => IsCaptain ? m_captainTeamInfo : m_mateTeamInfo ?? m_captainTeamInfo;
    private int m_captainRemainMatchTimes => m_captainTeamInfo.remainingChallengeTimes;
    /// <summary>
    /// Counts as 0 without a mate, which is one of the reasons MatchListen refuses.
    /// </summary>
    private int m_mateRemainMatchTimes => m_mateTeamInfo?.remainingChallengeTimes ?? 0;

    public static JxUITeamPvpWindow? GetInstance() => m_self.OrNull();

    public static void OpenWindowReq()
    {
        // Set before the request goes out, so that it already stands when the reply is handled.
        // The hub's tile sends the same request without it, and so does not open the room.
        s_isOpenRequested = true;
        HttpMgr.HttpCmdWaitingRequest(ProtocolId.E_TEAM_PVP_SEND_MYSELF_INFO_251041);
    }

    /// <summary>True once after the player has asked for the room.</summary>
    public static bool TakeOpenRequest()
    {
        (bool wasRequested, s_isOpenRequested) = (s_isOpenRequested, false);
        return wasRequested;
    }

    public static void Create(Team2PInfoSC room) => Open()?.InitHouseOwner(room);

    public static void TeamMateCreate(Team2PJoinSC joined) => Open()?.InitTeammate(joined);

    protected override void OnCreate()
    {
        // From here on PairCases finds an instance and leaves further joins to this window's
        // NetworkProc.
        m_self = this;
        (leftItem, rightItem) = (new(Object.Child("Left")), new(Object.Child("Right")));
        // The captain is ready by starting the search.
        leftItem.SetPrepareState(true);
        // For as long as it lives: the room is hidden during its battles.
        this.WhileAlive.AddReplies(NetworkProc)
            .Add<string>(JxMacro.CAST_TEAM_PVP_FORMATION, UpdateSelfFormation)
            .Add(JxMacro.CST_UPDATE_TEAM_FORMATION, ShowOwnTeam)
            .Add(JxMacro.CST_BATTLE_CLOSE_SCENE, CloseBattleSceneEvent);
        (m_flow.Matched, m_flow.Launch, m_flow.Ended) = (ShowOpponents, PlayInterlude, () =>
            SetMatchState(isCancel: true)
        );
    }

    /// <summary>Friends come and go, and a partner who was cut off can be called back once they are there again.</summary>
    protected override void OnStart() => CallRepeating(RenewGuests, GuestsRenewal, GuestsRenewal);

    protected override void OnDestroy()
    {
        base.OnDestroy();
        // Whatever has closed the window, the partner must not wait in vain.
        if (!_hasLeft && JxAppManager.m_staHadLogined)
            HttpMgr.HttpCmdRequest(ProtocolId.E_TEAM_PVP_CLOSE_PANEL_251045);
    }

    private static JxUITeamPvpWindow? Open()
    {
        // The switch is a localized text. If it parses to 0 the popup is shown and null returned,
        // so that Create and TeamMateCreate do nothing more.
        if (JxUtils.ParseInt(Localization.Get("TEAM_PVP_SWITCH")) != 0)
            return JxUIWindowMgr.CreateWindow(Id)?.Require<JxUITeamPvpWindow>();
        JxPopupWindow.ShowText("FUNC_NOT_OPEN");
        return null;
    }

    private void InitHouseOwner(Team2PInfoSC room) => SetPlayerInfo(room.info ?? new(), null);

    /// <summary>
    /// The playerId names the captain. With playerId 7 and members 9 and 7, member 7 goes to the
    /// left and 9 to the right. A captain missing from the list becomes an empty record, a missing
    /// mate stays null.
    /// </summary>
    private void InitTeammate(Team2PJoinSC room) =>
        SetPlayerInfo(
            room.mate.Find(member => member.id == room.playerId) ?? new(),
            room.mate.Find(member => member.id != room.playerId)
        );

    /// <summary>
    /// The former mate becomes captain of a room with a free place, for which guests are then
    /// requested.
    /// </summary>
    private void ChangeCaptain(Team2PInfo mateInfo) => SetPlayerInfo(mateInfo, null);

    private void SetMateUnInviteState() => SetPlayerInfo(m_captainTeamInfo, null);

    /// <summary>Shows the room anew. A mate starts out not ready.</summary>
    private void SetPlayerInfo(Team2PInfo captainInfo, Team2PInfo? mateInfo)
    {
        // Comes first, because IsCaptain and m_selfTeamInfo are computed from it and the steps
        // below use both.
        m_captainTeamInfo = captainInfo;
        leftItem.InitRoleItemInfo(captainInfo);
        SetOppositeInfo(mateInfo);
        // Has to follow SetOppositeInfo: for a player who is not the captain, m_selfTeamInfo is
        // the mate's record set there.
        JxRealPvpDataMgr.SharedInstance.SetTeamPvpInfo(m_selfTeamInfo);
        ShowTries();
        ChangeMatchBtnState(IsCaptain ? BTNSTATE.E_MATCH : BTNSTATE.E_PREPARE);
    }

    private void ShowTries() =>
        m_matchCountDownLabel.Text = Localization.Format("TEAM_PVP8", m_selfTeamInfo.remainingChallengeTimes);

    /// <summary>A new day has begun. Whoever is ready stays so.</summary>
    private void RenewTries(Team2PInfo member)
    {
        // The records are changed in place instead of going through SetPlayerInfo, which would
        // reset the ready mark and the buttons. A null mate fails the comparison and is skipped.
        foreach (var shown in new[] { m_captainTeamInfo, m_mateTeamInfo })
            if (shown?.id == member.id)
                shown.remainingChallengeTimes = member.remainingChallengeTimes;
        ShowTries();
    }

    private void SetOppositeInfo(Team2PInfo? mateInfo)
    {
        m_mateTeamInfo = mateInfo;
        rightItem.InitRoleItemInfo(mateInfo);
        rightItem.SetPrepareState(false);
        SetInviteState(inviting: mateInfo is null);
        SetPanel(mateInfo is not null);
        // Requests the guests at once, so that the invite panel need not wait for the next
        // renewal.
        if (mateInfo is null)
            InviteBtnListen();
    }

    private void SetPanel(bool visible) => (m_rightPanel.IsActive, m_invitePanel.IsActive) = (visible, !visible);

    /// <summary>
    /// Relies on m_captainTeamInfo being set already. Only a captain with a mate gets the kick
    /// button.
    /// </summary>
    private void SetInviteState(bool inviting) => m_kickBtn.SetActive(!inviting && IsCaptain);

    /// <summary>
    /// An id other than the captain's is taken for the mate's, so callers must pass only ids from
    /// this room.
    /// </summary>
    private void SetFormation(int playerId, List<Card> cards) =>
        (playerId == m_captainTeamInfo.id ? leftItem : rightItem).SetFormation(cards);

    /// <summary>
    /// Shows exactly one of the four buttons. ShowOpponents afterwards hides the cancel button by
    /// itself, and then none is visible until the next call.
    /// </summary>
    private void ChangeMatchBtnState(BTNSTATE state)
    {
        m_matchBtn.SetActive(state == BTNSTATE.E_MATCH);
        m_cancelMatchBtn.SetActive(state == BTNSTATE.E_CANCELMATCH);
        m_prepareBtn.SetActive(state == BTNSTATE.E_PREPARE);
        m_cancelPreparBtn.SetActive(state == BTNSTATE.E_CANCELPREPARE);
        m_btnBoxCollider.SetActive(state is BTNSTATE.E_CANCELMATCH or BTNSTATE.E_CANCELPREPARE);
    }

    /// <summary>
    /// Reduces guests to values that SequenceEqual can compare: (5, false) against (5, true) counts
    /// as a change, and so does a different order.
    /// </summary>
    private static IEnumerable<(int, bool)> PeopleIn(List<Team2PInviteInfo> guests) =>
        guests.Where(guest => !SimulatedPlayers.IsNameOfOne(guest.name)).Select(guest => (guest.id, guest.invite));

    private void RenewGuests()
    {
        // With a mate present the invite panel is hidden, so there is nothing to renew.
        if (m_mateTeamInfo is null && !Attention.BattleIsOpen)
            HttpMgr.HttpCmdRequest(ProtocolId.E_TEAM_PVP_SEND_INVITE_LIST_251042);
    }

    private void OpenInvitePanel(Team2PInviteListSC list, bool isRenewal)
    {
        // The simulated players are others each time. For them alone no row may vanish from under the pointer.
        bool isSame = PeopleIn(_guests).SequenceEqual(PeopleIn(list.infos));
        // An answer to a request rebuilds the rows even if the people are the same; only unasked
        // renewals are skipped.
        if (isRenewal && isSame)
            return;
        // Kept as the basis for the next comparison, also when the list is empty.
        _guests = list.infos;
        m_noFriendLabel.SetActive(list.infos.Count == 0);
        m_inviteNode.Object.DestroyChildren();
        foreach (var info in list.infos)
            m_inviteNode.AddRow(m_inviteItem, $"Guest{info.id}").Require<JxUIInviteFriendItem>().Show(info);
    }
}
