using static Fernreach.Client.Social.Friends.FriendItemShowStates;
using static Fernreach.Client.Social.Friends.FriendWindowTabType;
using static Fernreach.Protocol.ProtocolId;

namespace Fernreach.Client.Social.Friends;

/// <summary>The friends window: friends, players to add, applications and blocked players.</summary>
public sealed class JxFriendListWindow : JxUIWindow
{
    private const int SecondsPerMinute = 60,
        SecondsPerHour = 3600,
        SecondsPerDay = 86400;

    [Bound]
    private Dictionary<FriendWindowTabType, FriendTab> m_tabs = [];

    [Bound]
    private TextInput m_searchInput = null!;

    [Bound]
    private Label m_friendNumLabel = null!,
        m_nullStateLabel = null!;

    [Bound]
    private Sprite m_nullStateSprite = null!;

    [Bound]
    private SceneObject m_nullStateObj = null!,
        m_TopTitleObj = null!,
        m_applyRed = null!,
        m_refreshBtn = null!;

    /// <summary>Who has been applied to while this window is open.</summary>
    private readonly HashSet<int> m_hasApplyIdList = [];
    private int Refreshcount;

    public FriendWindowTabType CurTabType { get; private set; } = FriendWindowTabType.Max;

    private static JxFriendDataManager Store => JxFriendDataManager.GetInstance();

    public static void Create() => JxUIWindowMgr.CreateWindow(JxWindowID.E_WINDOW_ID_FRIENDS);

    /// <param name="time">Seconds since the player left; 0 while online.</param>
    public static void SetFriendTimeState(int time, Label label)
    {
        var (count, unit) = time switch
        {
            >= SecondsPerDay => (time / SecondsPerDay, "DAY"),
            > SecondsPerHour => (time / SecondsPerHour, "HOUR"),
            _ => (Math.Clamp(time / SecondsPerMinute, 1, 59), "MINUTE"),
        };
        label.Text =
            time == 0 ? Localization.Get("ONLINE") : $"{Localization.Get("OUTLINE")} {count}{Localization.Get(unit)}";
    }

    public void OpenPanel(FriendWindowTabType type)
    {
        if (type == CurTabType)
            return;
        CurTabType = type;
        foreach (var (kind, tab) in m_tabs)
            tab.Object.SetActive(kind == AddFriend && type == AddFriend);
        m_nullStateObj.SetActive(false);
        m_TopTitleObj.SetActive(type == AddFriend);
        m_refreshBtn.SetActive(type == AddFriend);
        switch (type)
        {
            case MyFriend:
                Store.GetFriendsMsg();
                break;
            case AddFriend when Store.F_CheckCanAddFriend() && Refreshcount++ == 0:
                Refresh();
                break;
            case ApplyFriend:
                WaitReceiveFriend();
                break;
            case BlackList:
                HttpMgr.HttpCmdWaitingRequest(E_BLACK_LIST_MSG_5005);
                break;
        }
    }

    protected override void OnCreate() => Store.Init();

    protected override void OnStart()
    {
        Preferences.SetInt(JxPerferKeys.SocalKeyRedPoint, 0);
        Messenger.Broadcast(JxMacro.SOCIAL_RED_POINT, 0);
        OpenPanel(MyFriend);
    }

    protected override void OnEnable()
    {
        this.WhileEnabled.AddReplies(NetworkProc);
        WaitReceiveFriend();
    }

    protected override void OnDisable()
    {
        // The main screen sets its red dot from the reply.
        if (JxAppManager.m_staHadLogined)
            Store.GetFriendsMsg();
    }

    protected override void OnDestroy() => Store.ClearFriendData();

    private static void Refresh() => FriendRequests.Find();

    private void SearchFriendListen()
    {
        string wanted = m_searchInput.Text;
        m_searchInput.Text = "";
        if (CurTabType != AddFriend)
            m_tabs[CurTabType].Filter(wanted);
        else if (wanted == "")
            JxPopupWindow.ShowText("INPUT_NAME_ID");
        else
        {
            Store.isSearch = true;
            FriendRequests.Find(wanted);
        }
    }

    private void NetworkProc(RspMsgCntx msg)
    {
        switch (msg.msgType)
        {
            case E_SEND_BLACKLIST_MSG_5003 when msg.Accept() && CurTabType == BlackList:
                Store.m_blackDataList?.RemoveAll(player => player.id == JxFriendItem.curSelectItem?.PlayerId);
                ShowBlackList();
                break;
            case E_BLACK_LIST_MSG_5005 when msg.Accept(out GetBlacklistListSC blocked):
                Store.m_blackDataList = blocked.list;
                ShowBlackList();
                break;
            case E_GET_FRIENDS_MSG_5201 when msg.Accept(out GetFriendListSC friends):
                SetFriendSList(friends);
                break;
            case E_SEARCH_FRIENDS_MSG_5202 when msg.Accept(out FindFriendSC found):
                Store.isSearch = false;
                m_tabs[AddFriend].Fill(found.friendList, (row, player) => row.Show(player, E_AddFriend));
                MarkApplied();
                break;
            case E_APPLY_FRIENDS_MSG_5203 when msg.Accept(out ApplyFriendSC applied):
                m_hasApplyIdList.Add(applied.sendMsg?.friendId ?? 0);
                MarkApplied();
                break;
            // The row goes even if the answer is refused: the server then sends the true list.
            case E_REFUSE_FRIEND_MSG_5206 or E_CONFIRM_FRIEND_MSG_5207:
                msg.Accept();
                Store.RemoveWaitReceiveFriendList(JxFriendItem.curSelectItem?.PlayerId ?? 0);
                WaitReceiveFriend();
                Store.GetFriendsMsg();
                break;
            case E_WAIT_FRIEND_MSG_5204 or E_GET_RECVFRIEND_MSG_5210:
                WaitReceiveFriend();
                break;
            case E_FRIEND_REDPOINT_MSG_5213:
                Store.GetFriendsMsg();
                break;
            case E_PLAYER_INFO_8100 when msg.Accept(out HPSeeOtherPlayerInfoSC profile):
                JxPlayerInfoPopup.Open(profile);
                break;
        }
    }

    private void SetFriendSList(GetFriendListSC reply)
    {
        var friends = Store.myFriendsDataList = [.. reply.friendList.OrderBy(friend => friend.offtime)];
        m_friendNumLabel.Text = $"{friends.Count}/{JxUserDataMgr.SharedInstance.GetLocalFriendInfo()?.m_maxFriend}";
        ShowTab(MyFriend, friends, (row, friend) => row.Show(friend, E_MyFriend));
    }

    private void WaitReceiveFriend()
    {
        m_applyRed.SetActive(Store.IsFriendBtnRedPoint());
        ShowTab(ApplyFriend, Store.m_waitReceiveFriendList, (row, application) => row.Show(application, E_ApplyFriend));
    }

    private void ShowBlackList() =>
        ShowTab(BlackList, Store.m_blackDataList ?? [], (row, player) => row.Show(player, E_RemoveBlack));

    private void MarkApplied()
    {
        foreach (var row in m_tabs[AddFriend].GetItemList().Where(row => m_hasApplyIdList.Contains(row.PlayerId)))
            row.SetHasApply();
    }

    /// <summary>Fills a tab if it is the open one, or says that it has nobody.</summary>
    private void ShowTab<T>(FriendWindowTabType type, List<T> records, Action<JxFriendItem, T> show)
    {
        if (type != CurTabType)
            return;
        var (tab, isEmpty) = (m_tabs[type], records.Count == 0);
        tab.Object.SetActive(!isEmpty);
        m_TopTitleObj.SetActive(!isEmpty);
        m_nullStateObj.SetActive(isEmpty);
        m_nullStateSprite.SpriteName = m_nullStateLabel.Key = tab.m_emptyTip;
        tab.Fill(records, show);
    }
}
