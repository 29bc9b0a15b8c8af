/*
 * Lists the welfare activities as tabs and shows one page at a time. ListTabs builds the tabs, and
 * OnClicWearBtnButton records the selected one and opens the page that suits its activity; a tab
 * without an activity leads to the inviter's or the newcomer's page. While the window is enabled,
 * a new activity list rebuilds the tabs, whereas changed states lead to Redraw, which refreshes
 * the open page and the dots. Claims are sent and their replies heard through the shared Claims
 * object.
 */
namespace Fernreach.Client.Economy.Welfare;

/// <summary>The welfare window: a tab for each activity of the welfare class, the newcomer's pack and the inviter's page.</summary>
public partial class JxWeal : JxUIWindow
{
    // A tab is named with its activity's type, or with one of these.
    private const int InviterTab = 9999,
        PrivilegeTab = -2;

    [Bound]
    public SceneObject m_upListBtnSan = null!;

    /// <summary>The pages, in the order of <see cref="PageStyle"/>.</summary>
    [Bound]
    public List<SceneObject> m_wealStyleSan = [];

    [Bound]
    private Grid m_DicObjIcon = null!;

    /// <summary>
    /// The tabs in the order they were made. ListTabs empties it together with the grid, so that it
    /// holds no destroyed tab.
    /// </summary>
    private readonly List<ToggleBtnUI> m_DicCardIcon = [];
    /// <summary>
    /// The selected tab, the passes' tab and the inviter's tab. Each is null while there is no such
    /// tab.
    /// </summary>
    private ToggleBtnUI? m_curClickSelectItem,
        m_yueCardListBtn,
        m_invitationBtn;

    /// <summary>The fund that is on show.</summary>
    private ActivityIngXml_1? m_jijinData;

    /// <summary>
    /// Starts at 1, while the list of pages starts at 0: Fund is 3 and its page has index 2. PageOf
    /// and SetWearOpen both convert, so a change of order here needs the same change in the bound
    /// list.
    /// </summary>
    private enum PageStyle
    {
        Steps = 1,
        Passes,
        Fund,
        Meals,
        /// <summary>
        /// Opened when there is no tab to select.
        /// </summary>
        Nothing,
        Privilege,
        Inviter,
    }

    private static JxActivityIngMgr Records => JxUISystem.Instance.m_JxActivityIngMgr;

    /// <summary>
    /// Filtered anew at each enumeration, so it follows the records without a refresh.
    /// </summary>
    private static IEnumerable<ActivityIngXml_1> Listed =>
        Records.m_ActivityIngXml_1.Values.Where(activity => activity.XnlDate_18 == (int)ActivityClass.E_WELFARE);

    /// <summary>
    /// Made on first use, because a field initializer cannot pass the instance method Redraw.
    /// </summary>
    private ActivityClaims Claims => field ??= new(Redraw);

    public static void CreatWindow() => JxUIWindowMgr.CreateWindow(JxWindowID.E_WINDOW_ID_WEAL);

    protected override void OnEnable()
    {
        // The listeners are in place before the request below goes out.
        this.WhileEnabled.AddReplies(OnNETWORKResp)
            .Add<bool>(JxMacro.E_InvitationReawardRed, SetInvitationReawardRed)
            .Add<int>(JxMacro.E_ACTIVE_UPDATE_STATE, _ => Redraw());
        Claims.Forget();
        HttpMgr.HttpCmdRequest(ProtocolId.E_RECHARGE_ACTIVITYING_MSG_6506);
    }

    protected override void OnStart()
    {
        PageOf(PageStyle.Fund).m_buyBtn.OnClick(OnClikBuyGrowButton);
        SetWealBtns();
        HttpMgr.HttpCmdRequest(ProtocolId.E_NOVICE_PRIVILEGE_7162);
        // The inviter's tab exists only after SetWealBtns, so this check has to follow it.
        if (m_invitationBtn != null)
            HttpMgr.HttpCmdWaitingRequest(ProtocolId.E_INVITE_REWARD_252082);
    }

    private static bool IsPassGift(ActivityIngXml_1 activity) =>
        activity.XnlDate_2 is ActivityKind.PassGift or ActivityKind.VipPassGift;

    /// <summary>Whether an activity's steps stand side by side.</summary>
    private static bool F_IsValse(int wearid) =>
        Records.RecordOf(wearid)?.XnlDate_2 is ActivityKind.LoginDays or ActivityKind.Levels;

    private void OnClicCloseButton() => CloseThisWindow();

    private ActivityPage PageOf(PageStyle style) => m_wealStyleSan[(int)style - 1].Require<ActivityPage>();

    /// <summary>Builds the tabs, and returns to the one that was open if it is still there.</summary>
    private void SetWealBtns() => this.KeepPlaces(ListTabs);

    private void ListTabs()
    {
        // The tabs are about to be destroyed, so the open one is remembered by its name, which its
        // successor will share.
        string? open = m_curClickSelectItem?.Object.Name;
        m_DicObjIcon.Object.DestroyChildren();
        m_DicCardIcon.Clear();
        // Clearing the passes' tab also matters to the loop. Its filter runs lazily, one activity
        // at a time, so the first pass is let through and sets the field, and the second is then
        // left out.
        m_yueCardListBtn = m_invitationBtn = m_curClickSelectItem = null;
        // One tab stands for both passes.
        foreach (var activity in Listed.Where(activity => !IsPassGift(activity) || m_yueCardListBtn == null))
        {
            var tab = AddTab(activity.XnlDate_2, activity.XnlDate_4, $"weal_bg_{activity.XnlDate_2}");
            // The inviter's and the newcomer's tabs keep this null, which is how
            // OnClicWearBtnButton tells them apart from activities.
            tab.Activity = activity;
            if (IsPassGift(activity))
                m_yueCardListBtn = tab;
        }
        if (JxCityMainUICtrl.GetInstance().OrNull() is { } city && city.GetInvitationCodeActive())
        {
            m_invitationBtn = AddTab(InviterTab, Localization.Get("InvitationAward"), $"weal_bg_{InviterTab}");
            SetInvitationReawardRed(city.GetInvitationReardRed());
        }
        // The offer arrives in a reply of its own. Once it is stored, a rebuild has to add its tab
        // again.
        if (ZqfData != null)
            AddPrivilegeTab();
        // Falls back to the first tab if the open one is gone, and to the empty page if there is
        // none.
        if ((m_DicCardIcon.Find(tab => tab.Object.Name == open) ?? m_DicCardIcon.FirstOrDefault()) is { } first)
            OnClicWearBtnButton(first);
        else
            SetWearOpen(PageStyle.Nothing);
        SetActivityRedPoint();
    }

    /// <summary>
    /// The number becomes the object's name, by which tabs are found later. The second icon has an
    /// "s" added: "weal_bg_5" goes with "weal_bg_5s".
    /// </summary>
    private ToggleBtnUI AddTab(int number, string name, string icon)
    {
        var tab = m_DicObjIcon.AddRow(m_upListBtnSan, $"{number}").Require<ToggleBtnUI>();
        tab.Show(name, icon, icon + "s");
        tab.OnClick(() => OnClicWearBtnButton(tab));
        m_DicCardIcon.Add(tab);
        return tab;
    }

    private void OnClicWearBtnButton(ToggleBtnUI obj)
    {
        m_curClickSelectItem = obj;
        m_DicCardIcon.ForEach(tab => tab.IsSelected = tab == obj);
        if (obj.Activity is not { } activity)
            SetWearOpen(obj == m_invitationBtn ? PageStyle.Inviter : PageStyle.Privilege);
        else if (IsPassGift(activity))
            SetYueCardWindow();
        else if (activity.XnlDate_2 == ActivityKind.Meals)
            SetGetTiliWindow(activity);
        else
            SetComeWear(activity.XnlDate_1, activity.IsFund);
    }

    private void SetWearOpen(PageStyle style)
    {
        // Activates the page whose index plus one equals the style and deactivates the others.
        foreach (var (index, page) in m_wealStyleSan.Index())
            page.SetActive(index + 1 == (int)style);
    }

    private ActivityPage Begin(PageStyle style, ActivityIngXml_1 activity)
    {
        SetWearOpen(style);
        PageOf(style).Begin(activity, Claims.OnClickGetRewardButton);
        return PageOf(style);
    }

    private void SetGetTiliWindow(ActivityIngXml_1 activity) => Begin(PageStyle.Meals, activity).ShowMeals();

    /// <summary>
    /// Reads the record by its id, which must exist. A fund is kept for the buy button; another
    /// activity clears it, so that OnClikBuyGrowButton does nothing.
    /// </summary>
    private void SetComeWear(int wearId, bool isGrounp)
    {
        var activity = Records.RecordOf(wearId)!;
        m_jijinData = isGrounp ? activity : null;
        bool isValse = F_IsValse(wearId);
        Begin(isGrounp ? PageStyle.Fund : PageStyle.Steps, activity).ShowTiers(isValse);
    }

    private void OnClikBuyGrowButton()
    {
        if (m_jijinData is { } fund)
            ActivityClaims.BuyFund(fund);
    }

    private void Redraw()
    {
        // Pages without an ActivityPage are passed over. The passes' page is filled through its
        // cards below.
        foreach (var page in m_wealStyleSan.Where(page => page.IsActive))
            page.Get<ActivityPage>()?.Refresh();
        // The null check is needed: with no selection and no passes' tab, both sides would be null
        // and equal, and the passes' page would open.
        if (m_curClickSelectItem != null && m_curClickSelectItem == m_yueCardListBtn)
            SetYueCardWindow();
        SetActivityRedPoint();
    }

    private void SetActivityRedPoint()
    {
        foreach (var tab in m_DicCardIcon.Where(tab => tab.Activity != null))
            tab.HasReward = DotTable.IsLit(tab.Activity!);
        // The loop has lit this tab by its own activity alone. As it stands for both passes, a
        // gift waiting in either has to light it.
        m_yueCardListBtn?.HasReward = Listed.Where(IsPassGift).Any(Records.HasReward);
    }

    private void SetInvitationReawardRed(bool isOpen) => m_invitationBtn?.HasReward = isOpen;

    /// <summary>The UI system has stored the lists and states by now, and shown their errors.</summary>
    private void OnNETWORKResp(RspMsgCntx msgCntx)
    {
        // The inviter's page presents the creatures of its own rewards.
        if (m_invitationBtn == null || m_curClickSelectItem != m_invitationBtn)
            Claims.Hear(msgCntx);
        switch (msgCntx.msgType)
        {
            // A new list may add or remove activities, so the tabs are rebuilt; the next case
            // leaves them as they are and redraws.
            case ProtocolId.E_RECHARGE_ACTIVITYING_MSG_6502 when msgCntx.Ok:
                SetWealBtns();
                break;
            // The price list also tells how long the passes last.
            case ProtocolId.E_RECHARGE_ACTIVITYING_MSG_6506 or ProtocolId.E_RECHARGE_SHOPDATE_MSG_7100 when msgCntx.Ok:
                Redraw();
                break;
            // An accepted reply is followed by a request for the states.
            case ProtocolId.E_RECHARGE_ACTIVITYING_MSG_6509 when msgCntx.Accept():
                ActivityClaims.RequestStates();
                break;
            case ProtocolId.E_NOVICE_PRIVILEGE_7162 when msgCntx.Accept(out ZqflDisposerInfoSC offer):
                OnOffer(offer);
                break;
            case ProtocolId.E_NOVICE_GETREWARD_7164 when msgCntx.Accept():
                ShowClaimed();
                break;
        }
    }
}
