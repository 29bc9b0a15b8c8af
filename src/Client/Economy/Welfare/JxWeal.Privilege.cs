/*
 * Runs the newcomer's offer from the server's reply to its end. OnOffer stores it, adds the tab if
 * needed, fills the page and turns the time left into an end on the real clock. OnUpdate then
 * counts down until CalculateTime closes the offer. The buttons and the tab's dot follow from
 * isGetReward, so a change to that state has to be followed by IsGetAward.
 */
namespace Fernreach.Client.Economy.Welfare;

// The newcomer's pack: bought once, then claimed, while its time lasts.
public partial class JxWeal
{
    /// <summary>The buttons that buy it, claim it and say that it is claimed.</summary>
    [Bound]
    public Button m_teqBtn = null!,
        m_hasTeqBtn = null!,
        m_isGetBtn = null!;

    [Bound]
    public Picture m_teQuanTexture = null!;

    [Bound]
    public Grid m_awardGrid = null!;

    [Bound]
    public Label m_actTime = null!;

    private ZqflDisposerInfoSC? ZqfData;

    /// <summary>The offer's tab is still to be made.</summary>
    private bool m_idfirstMakeVipBtn => PrivilegeButton == null;

    /// <summary>
    /// Looked up by name at each use because ListTabs destroys and rebuilds the tabs; a stored
    /// reference could point to a destroyed one.
    /// </summary>
    private ToggleBtnUI? PrivilegeButton => m_DicCardIcon.Find(tab => tab.Object.Name == $"{PrivilegeTab}");

    /// <summary>On the real clock. Null when the offer has no limit, and once it has run out.</summary>
    private float? _offerEnds;

    protected override void OnUpdate() => CountTime();

    private void OnOffer(ZqflDisposerInfoSC offer)
    {
        // A reply without an intro counts as no offer and changes nothing.
        if (offer.activityIntro == null)
            return;
        ZqfData = offer;
        // ListTabs may have made the tab already. ZqfData has to be set before this, since
        // AddPrivilegeTab reads it.
        if (m_idfirstMakeVipBtn)
            AddPrivilegeTab();
        // Nothing is selected when the list was empty, so the last tab is the offer's own.
        if (m_curClickSelectItem == null)
            OnClicWearBtnButton(m_DicCardIcon[^1]);
        SetPrivilegeWindow(offer);
        IsGetAward();
        // The server sends milliseconds, negative for no limit: 90000 ends 90 seconds from now.
        _offerEnds = offer.time < 0 ? null : Clock.RealTime + offer.time / 1000f;
        // Stays on show for an offer without a limit; otherwise CountTime overwrites it at once.
        m_actTime.Text = Localization.Get("ACTIVITY_NOTIME_LIMIT");
        CountTime();
    }

    private void AddPrivilegeTab() =>
        AddTab(PrivilegeTab, Localization.Get("ACTIVITY_TITLE_1062"), "weal_bg_t").HasReward =
            ZqfData!.isGetReward == AwardState.Ready;

    private void SetPrivilegeWindow(ZqflDisposerInfoSC offer)
    {
        ActivityBanner.SetAbTxture(
            m_teQuanTexture,
            JxAppManager.IsApCheck() ? "activity_banner_14_1" : "activity_banner_14"
        );
        m_awardGrid.ShowRewards(offer.dropItems?.rewardItems ?? []);
        m_teqBtn.Text = Localization.Format("ACTIVITY_TITLE_773", JxStringUtils.GetRealCurrencyVal(offer.goodsPrice));
    }

    private void CountTime()
    {
        // Without an end the subtraction gives null and nothing happens. Rounding up keeps the
        // result above zero until the end is reached: 0.0004 seconds still count as 1 millisecond.
        if (_offerEnds - Clock.RealTime is { } seconds)
            CalculateTime((int)MathF.Max(0, MathF.Ceiling(seconds * 1000)));
    }

    /// <param name="m_surplusTime">The milliseconds that are left.</param>
    private void CalculateTime(int m_surplusTime)
    {
        string left = Countdown.InDays("ACTIVITY_TITLE_321", m_surplusTime / 1000);
        m_actTime.Text = $"{Localization.Get("ACTIVITY_LEFT_TIME")} {left}";
        if (m_surplusTime > 0)
            return;
        // Cleared so that the steps below run once; OnUpdate would otherwise send the request in
        // every frame.
        _offerEnds = null;
        m_actTime.Text = left;
        HttpMgr.HttpCmdRequest(ProtocolId.E_NONICE_SENDMAIL_7163);
        // Has to be chosen before ShowClaimed, which overwrites the state that the text depends
        // on.
        m_isGetBtn.Text = Localization.Get(
            ZqfData!.isGetReward == AwardState.Ready ? "ACTIVITY_MAILED" : "ACTIVITY_ENDED"
        );
        ShowClaimed();
    }

    /// <summary>
    /// Serves an accepted claim and the end of the offer alike: in both cases just the third button
    /// remains.
    /// </summary>
    private void ShowClaimed()
    {
        ZqfData?.isGetReward = AwardState.Claimed;
        IsGetAward();
    }

    private void IsGetAward()
    {
        // Without an offer, or with a state outside the range from Unmet to Claimed, the buttons
        // stay as they are.
        if (ZqfData?.isGetReward is not (>= AwardState.Unmet and <= AwardState.Claimed and var stage))
            return;
        m_teqBtn.SetActive(stage == AwardState.Unmet);
        m_hasTeqBtn.SetActive(stage == AwardState.Ready);
        m_isGetBtn.SetActive(stage == AwardState.Claimed);
        PrivilegeButton?.HasReward = stage == AwardState.Ready;
    }

    private void OnClikBuyPrivilegeButton()
    {
        if (ZqfData is { } offer)
            JxSdkMgr.GetOrderId(offer.goodsId, offer.goodsPrice, offer.goodsName ?? "", false);
    }

    private static void GetAwardOnClick() => HttpMgr.HttpCmdWaitingRequest(ProtocolId.E_NOVICE_GETREWARD_7164);
}
