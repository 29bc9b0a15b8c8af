/*
 * Runs the friends window, whose four tabs are FriendTab parts that share one row pattern.
 * OnCreate builds the parts, OnStart opens the friends tab, and OpenPanel switches tabs and asks
 * for the data that the new tab needs. Replies come to NetworkProc in the other half of the class,
 * which puts them into JxFriendDataManager and the parts. Enabling the window reads the current
 * tab again, and disabling it marks the news as seen.
 */
using static Fernreach.Client.Social.Friends.FriendWindowTabType;
using static Fernreach.Protocol.ProtocolId;

namespace Fernreach.Client.Social.Friends;

/// <summary>The friends window: friends, players to add, applications and blocked players.</summary>
public sealed partial class JxFriendListWindow : JxUIWindow
{
    private const int SecondsPerMinute = 60,
        SecondsPerHour = 3600,
        SecondsPerDay = 86400;

    private static JxFriendListWindow? m_inst;

    [Bound]
    private Toggle m_friendListBtn = null!,
        m_addFriendBtn = null!,
        m_applyBtn = null!,
        m_blackListBtn = null!;

    [Bound]
    private Grid m_myFriendGrid = null!,
        m_addFriendGrid = null!,
        m_applyFriendGrid = null!,
        m_blackListGrid = null!;

    [Bound]
    private TextInput m_searchInput = null!;

    [Bound]
    private Button m_searchBtn = null!;

    [Bound]
    private Label m_friendNumLabel = null!,
        m_nullStateLabel = null!;

    [Bound]
    private Sprite m_nullStateSprite = null!;

    [Bound]
    private SceneObject m_nullStateObj = null!,
        m_TopTitleObj = null!,
        m_applyRed = null!,
        m_friendItem = null!,
        m_refreshBtn = null!;

    private JxFriendListWindow_MyFriend m_myFriendPart = null!;
    private JxFriendListWindow_AddFriend m_addFriendPart = null!;
    private JxFriendListWindow_ApplyList m_applyListPart = null!;
    private JxFriendListWindow_BlackList m_blackListPart = null!;
    private JxCheckFriendDataPanel? m_details;
    /// <summary>
    /// Max until the first OpenPanel, which makes that call differ from any real tab and take
    /// effect.
    /// </summary>
    private FriendWindowTabType m_curTabType = FriendWindowTabType.Max;
    /// <summary>
    /// Counts the openings of the add tab that found room for a friend. Only the first of them asks
    /// the server, so coming back keeps the players already found.
    /// </summary>
    private int Refreshcount;

    public FriendWindowTabType CurTabType => m_curTabType;

    private static JxFriendDataManager Store => JxFriendDataManager.GetInstance();

    public static JxFriendListWindow? GetInstance() => m_inst.OrNull();

    public static void Create() => JxUIWindowMgr.CreateWindow(JxWindowID.E_WINDOW_ID_FRIENDS);

    /// <param name="time">Seconds since the player left; 0 while online.</param>
    public static void SetFriendTimeState(int time, Label label)
    {
        // The cases are tried from the top with whole division: 90000 seconds give 1 DAY and 7200
        // give 2 HOUR. Exactly 3600 falls to the last case, where 60 is cut to 59 MINUTE, and 30
        // seconds are raised from 0 to 1.
        var (count, unit) = time switch
        {
            >= SecondsPerDay => (time / SecondsPerDay, "DAY"),
            > SecondsPerHour => (time / SecondsPerHour, "HOUR"),
            _ => (Math.Clamp(time / SecondsPerMinute, 1, 59), "MINUTE"),
        };
        // Zero also passes through the switch as 1 MINUTE, but that result is dropped here in
        // favour of the online text.
        label.Text =
            time == 0 ? Localization.Get("ONLINE") : $"{Localization.Get("OUTLINE")} {count} {Localization.Get(unit)}";
    }

    /// <summary>Opens the panel of one friend, which hides when it is closed and serves the next one too.</summary>
    public void ShowDetails(JxFriendItem row)
    {
        m_details ??= ResourceMgr.CreateUiPrefab<JxCheckFriendDataPanel>("CheckFriendDataPanel", Object);
        m_details.Object.SetActive(true);
        // The row must have been filled from a FriendData, which the friends tab's role goes with;
        // other rows have none to give.
        m_details.Show(row.GetFriendData()!, row);
    }

    public void OpenPanel(FriendWindowTabType type)
    {
        if (type == CurTabType)
            return;
        // Set before the toggle changes, so that a call coming back from it with the same type
        // returns at once.
        m_curTabType = type;
        // The order must match FriendWindowTabType, whose value is the index: BlackList is 3. Max
        // would be 4, past the end, and is no valid argument.
        Toggle[] buttons = [m_friendListBtn, m_addFriendBtn, m_applyBtn, m_blackListBtn];
        buttons[(int)type].Value = true;
        // The other three lists start hidden even when chosen, so no old rows show while data is
        // awaited. SetNullState can then turn on either a list or its tip.
        foreach (var kind in (FriendWindowTabType[])[MyFriend, AddFriend, ApplyFriend, BlackList])
            PartOf(kind).SetVisible(kind == AddFriend && type == AddFriend);
        m_nullStateObj.SetActive(false);
        m_TopTitleObj.SetActive(type == AddFriend);
        m_refreshBtn.SetActive(type == AddFriend);
        // The friend, application and blacklist tabs read their data at every opening. The add tab
        // first checks for room, which shows a popup if there is none.
        if (type != AddFriend)
            Reread();
        else if (Store.F_CheckCanAddFriend() && Refreshcount++ == 0)
        {
            // Whoever has been asked already is marked among those found.
            HttpMgr.HttpCmdWaitingRequest(ProtocolId.E_SEND_FRIEND_MSG_5205);
            Refresh();
        }
    }

    /// <summary>
    /// Any value that is not one of the first three, Max included, yields the blacklist part.
    /// </summary>
    public FriendTab PartOf(FriendWindowTabType type) =>
        type switch
        {
            MyFriend => m_myFriendPart,
            AddFriend => m_addFriendPart,
            ApplyFriend => m_applyListPart,
            _ => m_blackListPart,
        };

    /// <param name="tip">Names both the picture and the text that stand in for an empty list.</param>
    public void ShowEmpty(bool isEmpty, string tip)
    {
        m_TopTitleObj.SetActive(!isEmpty);
        m_nullStateObj.SetActive(isEmpty);
        m_nullStateSprite.SpriteName = m_nullStateLabel.Key = tip;
    }

    public void ResetApplyItemPanelPos() => m_applyListPart.ScrollToTop();

    protected override void OnCreate()
    {
        m_inst = this;
        // Gives the store its two empty lists, which OnDestroy sets back to null.
        Store.Init();
        m_myFriendPart = new(m_myFriendGrid, m_friendItem);
        m_addFriendPart = new(m_addFriendGrid, m_friendItem);
        m_applyListPart = new(m_applyFriendGrid, m_friendItem);
        m_blackListPart = new(m_blackListGrid, m_friendItem);
    }

    protected override void OnStart()
    {
        NoteSeen();
        OpenPanel(MyFriend);
    }

    protected override void OnEnable()
    {
        // Tied to the enabled state, so a hidden window handles no replies and has to catch up
        // here. Before the first tab opens the type is Max, and the two calls below then fill no
        // list and send nothing.
        this.WhileEnabled.AddReplies(NetworkProc);
        ShowApplications();
        // A window that lay over this one may have changed its lists.
        Reread();
    }

    protected override void OnDisable()
    {
        // What has come meanwhile was seen here.
        NoteSeen();
        // After a logout there is no player to ask for. Otherwise the reply still reaches
        // FriendDataProc, which keeps the known friend ids current.
        if (JxAppManager.m_staHadLogined)
            Store.GetFriendsMsg();
    }

    protected override void OnDestroy() => Store.ClearFriendData();

    /// <summary>
    /// Clears the saved state that HasNews reads, then tells the listeners, so both agree.
    /// </summary>
    private static void NoteSeen()
    {
        Preferences.SetInt(JxPerferKeys.SocalKeyRedPoint, 0);
        Messenger.Broadcast(JxMacro.SOCIAL_RED_POINT, 0);
    }

    private static void Refresh() => FriendRequests.Find();

    private void Reread()
    {
        switch (CurTabType)
        {
            // Whoever has accepted meanwhile counts, and is nobody to add.
            case MyFriend or AddFriend:
                Store.GetFriendsMsg();
                break;
            case ApplyFriend:
                // Sends no request: the applications are already in the store, where
                // FriendDataProc puts them as they arrive.
                ShowApplications();
                break;
            case BlackList:
                HttpMgr.HttpCmdWaitingRequest(E_BLACK_LIST_MSG_5005);
                break;
        }
    }

    /// <summary>
    /// Searches on the server only from the add tab. The other tabs filter the rows they have, by
    /// id or by part of the name, and an empty text brings all rows back.
    /// </summary>
    private void SearchFriendListen()
    {
        string wanted = m_searchInput.Text;
        m_searchInput.Text = "";
        // The other half of a double click would search for nothing, which shows the whole list again.
        m_searchBtn.Require<HitBox>().Rest();
        if (CurTabType != AddFriend)
            PartOf(CurTabType).Filter(wanted);
        else if (wanted == "")
            JxPopupWindow.ShowText("INPUT_NAME_ID");
        else
        {
            // Stays set until the accepted reply clears it in NetworkProc; Refresh, which asks for
            // suggestions with an empty text, does not set it.
            Store.isSearch = true;
            FriendRequests.Find(wanted);
        }
    }

    private void ShowApplications()
    {
        // The dot is brought up to date on every tab, the rows only while their tab is open.
        // Opening the tab later comes through here again by way of Reread.
        m_applyRed.SetActive(DotTable.IsLit(Dot.FriendRequests));
        if (CurTabType == ApplyFriend)
            m_applyListPart.WaitReceiveFriend();
    }
}
