/*
 * Shows another player's profile and offers blocking, befriending and private chat. A caller sends
 * Ask and gives the reply to Open, which works out the button state and creates the window;
 * SetData then fills it. Removing a friend or changing a block closes the window and leaves a
 * static listener behind, which rereads the friend lists once the server has confirmed the change.
 */
using static Fernreach.Client.Social.Profiles.WP_PlayerInfoData;

namespace Fernreach.Client.Social.Profiles;

/// <summary>Another player's profile: their hero and team, and buttons to block, befriend or talk to them.</summary>
public sealed class JxPlayerInfoPopup : WindowPopupBase
{
    /// <summary>
    /// Static because the reply comes after the window has closed, when the instance can no longer
    /// be relied on to listen.
    /// </summary>
    private static readonly BusListeners s_change = new();

    [Bound]
    private Label m_Name = null!,
        m_ID = null!,
        m_Lv = null!,
        m_Fight = null!,
        m_PetCollect = null!,
        m_Guild = null!;

    [Bound]
    private SceneObject m_RuleTrans = null!;

    [Bound]
    private List<SceneObject> m_team = [];

    [Bound]
    private SceneObject m_BtnGrid = null!;

    /// <summary>
    /// Filled in OnCreate in the order of the grid's children, which SetBtnState matches with its
    /// actions by position.
    /// </summary>
    private BtnControl[] m_AllBtn = [];
    private ChallengeTarget _player = new();

    /// <summary>Asks for a profile. The window that asks hands the reply to <see cref="Open"/>.</summary>
    public static void Ask(int playerId) => Ask(new SeeOtherPlayerInfoCS { playerId = playerId });

    /// <summary>A request that names no realm gets the player's own.</summary>
    public static void Ask(SeeOtherPlayerInfoCS request)
    {
        // Zero stands for no realm. If no server is selected either, it stays zero and is sent so.
        if (request.serverId == 0)
            request.serverId = JxLoginWindow.m_currSelectedServerInfo?.srvId ?? 0;
        HttpMgr.HttpCmdWaitingRequest(ProtocolId.E_PLAYER_INFO_8100, request);
    }

    /// <summary>
    /// The order of the tests matters. The player's own profile, or a call without buttons, hides
    /// them whatever the relation; then friendship goes before blocking, so someone who is both is
    /// shown as a friend and gets the button to block.
    /// </summary>
    public static void Open(HPSeeOtherPlayerInfoSC profile, bool withButtons = true) =>
        F_Create<JxPlayerInfoPopup>(
            new WP_PlayerInfoData
            {
                v_PlayerInfo = profile.playerInfo,
                v_BtnState =
                    !withButtons || profile.playerInfo?.playerId == JxPlayer.sharedInstance.GetId()
                        ? enBtnState.AllInVisible
                    : profile.isFriend ? enBtnState.Friend
                    : profile.isShield ? enBtnState.black
                    : enBtnState.NoFriend,
            }
        );

    public override void SetData(WindowPopupModeBase data)
    {
        var inputs = (WP_PlayerInfoData)data;
        // A reply without a profile gives an empty one, so the fields below can be filled without
        // a null check.
        _player = inputs.v_PlayerInfo ?? new();
        (m_Name.Text, m_ID.Text, m_Lv.Text) = (_player.name, $"{_player.playerId}", $"{_player.level}");
        (m_Fight.Text, m_PetCollect.Text) = (Amounts.Grouped(_player.fightingCapacity), $"{_player.petsGetCount}");
        m_Guild.Text = PlayerViews.GuildOf(_player);
        SetRuleMode(_player.modelName);
        SetTeamPet(_player.defCards);
        SetBtnState(inputs.v_BtnState);
    }

    protected override void OnCreate() => m_AllBtn = [.. m_BtnGrid.Children.Select(button => new BtnControl(button))];

    /// <summary>The lists are read again only after the change, which a request sent beside it could overtake.</summary>
    private static void RereadLists(RspMsgCntx msg)
    {
        // Replies to other requests pass by and leave the listener in place.
        if (msg.msgType is not (ProtocolId.E_DELETE_FRIEND_MSG_5208 or ProtocolId.E_SEND_BLACKLIST_MSG_5003))
            return;
        // One reply is enough. The listener goes before the result is checked, so a refused change
        // ends the waiting too, only without rereading the lists.
        s_change.Clear();
        if (!msg.Accept())
            return;
        JxFriendDataManager.GetInstance().GetFriendsMsg();
        FriendRequests.Find();
    }

    private static void AwaitChange()
    {
        // Cleared first, so that two changes in quick succession do not leave two handlers that
        // each reread the lists.
        s_change.Clear();
        s_change.AddReplies(RereadLists);
    }

    private void SetRuleMode(string? modelName) => m_RuleTrans.ShowHero(modelName);

    private void SetTeamPet(List<Card> team) => PlayerViews.ShowTeam(m_team, team, OpenPetShowPanel);

    private void OpenPetShowPanel(Card card) => JxUIDataMgr.Instance.ShowElf(card, _player.name);

    private void SetBtnState(enBtnState state)
    {
        (string Text, Action Act)[] actions =
        [
            state == enBtnState.black ? ("NO_BLACK_LIST", OnCancelShield) : ("BLACK_LIST", OnShieldFriend),
            state == enBtnState.Friend ? ("DELETE_FRIEND", OnRemoveFriend) : ("FriendText13", OnAddFriend),
            ("PRIVATE_CHATTING", OnPrivateChat),
        ];
        // Zip pairs buttons and actions by position and stops at the shorter side. Hidden buttons
        // get their text and handler as well.
        foreach (var (button, (text, act)) in m_AllBtn.Zip(actions))
            button.F_SetBtn(state != enBtnState.AllInVisible, Localization.Get(text), act);
        // For a friend the button removes, so an empty reason is passed; for anyone else it
        // applies, and FriendRequests.WhyNot supplies what stands in the way.
        m_BtnGrid.Child<Button>("Btn_1").AllowUnless(state == enBtnState.Friend ? "" : FriendRequests.WhyNot);
    }

    private void OnAddFriend()
    {
        F_Close();
        FriendRequests.Apply(_player.playerId);
    }

    /// <summary>
    /// Unlike OnAddFriend, this does not close the window itself but hands over CloseForChange, so
    /// the profile stays while the question is open.
    /// </summary>
    private void OnRemoveFriend() => FriendRequests.Remove(_player.playerId, _player.name, CloseForChange);

    private void OnShieldFriend() => ReqShieldOrCancelShield(true);

    private void OnCancelShield() => ReqShieldOrCancelShield(false);

    /// <summary>
    /// Blocking and unblocking share this path; enable is true to block and false to lift the
    /// block.
    /// </summary>
    private void ReqShieldOrCancelShield(bool enable) =>
        FriendRequests.SetBlocked(_player.playerId, _player.name, enable, CloseForChange);

    /// <summary>Whoever cancels the question before it is back at the profile.</summary>
    private void CloseForChange()
    {
        F_Close();
        // The wait begins only once the change goes ahead, so a cancelled question leaves no
        // listener behind.
        AwaitChange();
    }

    private void OnPrivateChat()
    {
        F_Close();
        JxChatPanel.TalkTo(PlayerViews.SummaryOf(_player));
    }

    /// <summary>One of the buttons under the profile.</summary>
    private sealed class BtnControl(SceneObject m_SelfObj)
    {
        private readonly Label m_Text = m_SelfObj.Child<Label>("Label");

        /// <summary>
        /// Called for each button whenever the state is set; the text and action depend on the
        /// relation to the player, so neither is fixed at construction.
        /// </summary>
        public void F_SetBtn(bool visible, string text, Action action)
        {
            m_SelfObj.SetActive(visible);
            m_Text.Text = text;
            m_SelfObj.OnClick(action);
        }
    }
}
