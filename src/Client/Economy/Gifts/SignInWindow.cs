/*
 * Draws the sign-in calendar and claims the day's gift without a press. SetData passes the login
 * reply to Show, which builds an icon per day, remembers today's, and sends the claim if it is
 * still open. OnRegnResp then marks that icon, and shows a creature if one was gained. While the
 * window is up it holds m_isShowPanel in the shared recharge data, which closing must release.
 */
namespace Fernreach.Client.Economy.Gifts;

/// <summary>The calendar of daily gifts. It claims today's as soon as it opens.</summary>
public class SignInWindow : WindowPopupBase
{
    public const int GET_STATE_UNRECEIVE = 0;
    public const int GET_STATE_RECEIVE = 1;

    [Bound]
    public SceneObject m_ruleButton = null!;

    [Bound]
    public SceneObject m_closeBtn = null!;

    [Bound]
    public Label m_nowDay = null!;

    [Bound]
    public Label m_Receive = null!;

    [Bound]
    public Grid m_signInRewardGrid = null!;

    private GetLoginCountSC m_signiInData = new();
    private List<JxSignInData> SignInData = [];
    /// <summary>
    /// Set with m_SignInIcon for the day that is today, for use when the claim is answered. Both
    /// stay null if loginCount matches no day in the list.
    /// </summary>
    private JxSignInData? mCurrentSignInInfo;
    private SignInIcon? m_SignInIcon;

    /// <summary>
    /// The data must be a WP_SigninData, or the cast throws. A null reply inside it is replaced by
    /// a default one.
    /// </summary>
    public override void SetData(WindowPopupModeBase data) => Show(((WP_SigninData)data).data ?? new());

    public void Show(GetLoginCountSC data)
    {
        (m_signiInData, SignInData) = (data, JxLocalActivityDataMgr.Instance().GetSignInDataList());
        m_nowDay.Text = $"{data.loginCount}/{SignInData.Count}";
        CreateSignInReward();
    }

    protected override void OnCreate()
    {
        this.WhileAlive.AddReplies(OnRegnResp);
        m_closeBtn.OnClick(CloseWindow);
        m_ruleButton.OnClick(OnClickRuleButton);
        // The window is not on the stack, so the tutorials are told to wait.
        JxActiveRechargeData.GetInstance().m_isShowPanel = true;
    }

    protected override void OnDestroy()
    {
        // Leaves the flag up while m_isShowActive is set. CloseWindow, in contrast, clears it in
        // either case.
        if (!JxActiveRechargeData.GetInstance().m_isShowActive)
            JxActiveRechargeData.GetInstance().m_isShowPanel = false;
    }

    private static void OnClickRuleButton() => JxTeamRuleWin.CreateWin().Init("REGN_TITLE_14");

    private void CreateSignInReward()
    {
        // loginCount starts at 1 and days at 0. A count of 3 makes today 2, so days 0 and 1 are
        // marked as received, and day 2 only if getState says so.
        int today = m_signiInData.loginCount - 1;
        foreach (var (day, gift) in SignInData.Index())
        {
            var icon = ResourceMgr.CreateUiPrefab<SignInIcon>("SignInIcon", m_signInRewardGrid.Object);
            icon.TransportDade(gift, day);
            icon.m_Mask0.SetActive(day == today);
            icon.m_Mask2.SetActive(day < today || (day == today && m_signiInData.getState == GET_STATE_RECEIVE));
            if (day == today)
                (m_SignInIcon, mCurrentSignInInfo) = (icon, gift);
        }
        m_signInRewardGrid.Arrange();
        // Sent once the icons exist, because the reply marks the one kept in m_SignInIcon.
        if (m_signiInData.getState == GET_STATE_UNRECEIVE)
            OnHandleClickSlot();
    }

    private void OnHandleClickSlot() => HttpMgr.HttpCmdWaitingRequest(ProtocolId.E_RECHARGE_REGN_MSG_6302);

    private void OnRegnResp(RspMsgCntx msg)
    {
        switch (msg.msgType)
        {
            case ProtocolId.E_RECHARGE_REGN_MSG_6302
                when msg.Accept(out GetLoginAwardSC award) && award.getState != GET_STATE_UNRECEIVE:
                m_SignInIcon?.m_Mask2.SetActive(true);
                m_Receive.Text = mCurrentSignInInfo == null ? "" : Localization.Get("REGN_TITLE_21");
                break;
            // Lets through only a list that has a cause, reports an addition and holds a card. If
            // several came, the first is shown.
            case ProtocolId.E_GET_CHARACTER_LIST_1401
                when msg.Cause != null
                    && msg.Accept(out GetCardsSC gained)
                    && gained is { isAdd: true, cards: [var card, ..] }:
                JxPetShow.Create(card, PetPanelType.None, false, false);
                break;
        }
    }

    private void CloseWindow()
    {
        F_Close();
        JxActiveRechargeData.GetInstance().m_isShowPanel = false;
        // Comes after the flag is cleared, so that whatever goes on from here does not find the
        // panel still marked as showing.
        SignInNotices.GoOn();
    }
}
