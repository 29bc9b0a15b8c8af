namespace Fernreach.Client.Modes.Stages;

public sealed partial class JxInstancePrepareWindow
{
    private const int MostSweepsAtOnce = 10;

    [Bound]
    private Label m_sweepNumLabel = null!,
        m_attemptsLabel = null!;

    [Bound]
    private Button _sweepAll = null!;

    private int m_vipUseNum,
        m_sweepMoreNum,
        m_lastAccountLv;

    /// <summary>The runs last asked for, and those confirmed but not yet counted as attempts.</summary>
    private int m_sweepTimes,
        _uncountedSweeps;

    /// <summary>Why the last sweep cannot be repeated now; empty if it can.</summary>
    public string WhyNotAgain =>
        (m_sweepTimes == 0 ? ReadyInChapter.Any() : m_CanSweepTotal > 0) ? ""
        : m_sweepTimes == 0 && m_sweepNum > 0 ? "NO_NPC_TIMEOUT"
        : "NO_SWEEP_TIME";

    public int m_CanSweepTotal => Math.Min(m_sweepNum, m_sweepMoreNum);

    private int m_sweepNum => Math.Max(0, Allowance(VipTypePermission.E_WIPE) - m_vipUseNum);

    private int m_remainNpcTimes =>
        Allowance(VipTypePermission.E_RB_HARD_NPC_TIMES) - Progress.GetLevelBuyTimes(m_challengeNpcId);

    /// <summary>What a sweep of the whole chapter would sweep now.</summary>
    private IEnumerable<JxLocalNpc> ReadyInChapter =>
        m_npcItemList
            .Select(row => row.m_localNpc)
            .Where(npc => Progress.IsPassTimeOut(npc.m_id) && Progress.HasAttempts(npc))
            .Take(m_sweepNum);

    private bool IsLimited => m_challengelocalNpc?.m_ChallengeTimesPerDay > 0;

    private bool IsSpent => IsLimited && m_sweepMoreNum == 0;

    public static void BuyMonthCard() => JxMonthCardWindow.Create(MonthCardType.PassImpeded);

    public static void GotoRechargeWindow() => JxUISystem.Instance.GoToShopDiamond();

    public void SweepbtnListen()
    {
        if (IsLocked)
            JxPopupWindow.ShowText("DUP_BTN_LOCK_TIP", Localization.Get("STAGE_BARRED"));
        else if (CheckPerk(MonthCardPerk.RemoteChallenge))
            SetSweep(1);
    }

    public void sweepMoreListen()
    {
        if (IsLocked)
            JxPopupWindow.ShowText("DUP_BTN_LOCK_TIP", Localization.Get("STAGE_BARRED"));
        else if (m_CanSweepTotal > 0)
            SetSweep(m_CanSweepTotal);
        else
            JxPopupWindow.ShowText("NO_SWEEP_TIME");
    }

    public void OnekeySweepListen()
    {
        if (!CheckPerk(MonthCardPerk.OneKeySweep))
            return;
        m_sweepTimes = 0;
        if (m_npcItemList.Exists(row => Progress.IsPassTimeOut(row.m_localNpc.m_id)))
            HttpMgr.HttpCmdWaitingRequest(
                ProtocolId.E_START_SWEEP_MSG_1213,
                new StartWipeCS { n = 1, checkPointId = checkpointId }
            );
        else
            JxPopupWindow.ShowText("NO_NPC_TIMEOUT");
    }

    /// <summary>Repeats the last sweep. One of the whole chapter was asked for without a number of runs.</summary>
    public void SweepAgain()
    {
        if (m_sweepTimes == 0)
            OnekeySweepListen();
        else if (m_sweepTimes == 1)
            SweepbtnListen();
        else
            sweepMoreListen();
    }

    public void BuyNpcChallengeTimes() =>
        HttpMgr.HttpCmdWaitingRequest(
            ProtocolId.E_BUY_NPC_TIMES_1204,
            new BuyLevelAttackTimesCS { levelId = m_challengeNpcId }
        );

    private static int Allowance(VipTypePermission permission)
    {
        var vip = JxVipLocalDataMgr.GetInstance();
        return vip.RefreshNum(vip.VipPrivilegeId(JxPlayer.sharedInstance.GetVipLv()), permission);
    }

    /// <summary>Offers the month card to a player who lacks its perk.</summary>
    private static bool CheckPerk(MonthCardPerk perk)
    {
        if (!Has(perk))
            JxQueryWindow.Ask("CONFIRM_BUY", Localization.Get("BUY_MONTHCATD"), BuyMonthCard);
        return Has(perk);
    }

    private void SetSweep(int n) =>
        HttpMgr.HttpCmdWaitingRequest(
            ProtocolId.E_START_SWEEP_MSG_1213,
            new StartWipeCS { levelId = m_challengeNpcId, n = m_sweepTimes = n }
        );

    private void ShowChapterEnergy(int energy) =>
        _sweepAll.Text =
            energy > 0 ? Localization.Format("STAGE_SWEEP_ALL_FOR", energy) : Localization.Get("STAGE_SWEEP_ALL");

    private void SetSweepMoreNum()
    {
        if (m_challengelocalNpc is not { } npc)
            return;
        m_sweepMoreNum = IsLimited ? Progress.AttemptsLeft(npc) : Math.Min(m_sweepNum, MostSweepsAtOnce);
        m_sweepNumLabel.Text = $"{m_sweepNum}";
        m_attemptsLabel.Text = IsLimited ? $"{m_sweepMoreNum}" : Localization.Get("STAGE_NO_LIMIT");
        SetBuyNpcState();
        CountTime();
    }

    /// <summary>Captions the buttons. With no attempt left, the challenge button sells more.</summary>
    private void SetBuyNpcState()
    {
        m_challengeNpcBtn.Text = Localization.Get(
            IsSpent ? "BUY"
            : IsLimited ? "ARENA_TITLE_12"
            : "JXDRAGONCORRIDOR_TITLE_42"
        );
        m_sweepBtn.Text = Localization.Get(IsSpent ? "CANNOT_SWEEP" : "SWEEP");
        m_sweepMoreLabel.Text = IsSpent
            ? Localization.Get("CANNOT_SWEEP")
            : Localization.Format("SWEEP_NUM", m_CanSweepTotal);
    }

    private void OfferAttempts()
    {
        if (m_remainNpcTimes > 0)
            JxQueryWindow.AskToPay(
                "SHOP_BUY",
                () =>
                    IsSpent && m_remainNpcTimes > 0
                        ? JxVipLocalDataMgr
                            .GetInstance()
                            .VipExpendPrice(
                                Progress.GetLevelBuyTimes(m_challengeNpcId) + 1,
                                VipTypePermission.E_RB_HARD_NPC_TIMES
                            )
                        : null,
                price => Localization.Format("STAGE_BUY_ATTEMPTS", m_challengelocalNpc?.m_ChallengeTimesPerDay, price),
                _ => BuyNpcChallengeTimes()
            );
        else if (JxVipLocalDataMgr.GetInstance().IsHighest(JxPlayer.sharedInstance.GetVipLv()))
            JxPopupWindow.ShowText("AP_BUY_NO_BUY_TIME");
        else
            JxQueryWindow.Ask("DO_VISIT_SHOP", Localization.Get("STAGE_NO_MORE_PURCHASES"), GotoRechargeWindow);
    }

    private void CountSweeps(WipeInfoSC info)
    {
        m_vipUseNum = info.wipeTimes;
        Progress.AddChallengeNum(m_challengeNpcId, _uncountedSweeps);
        _uncountedSweeps = 0;
    }

    private void ShowSweep(StartWipeSC sweep)
    {
        // The energy may have been enough for only some of the runs.
        _uncountedSweeps = Math.Min(m_sweepTimes, sweep.wipeResults.Count);
        WindowPopupBase.F_Create<JxPveRewardStatisticsPanel>(new WP_InstanceSweepWindowData()).SetAward(sweep);
        if (JxPlayer.sharedInstance.GetLv() > m_lastAccountLv)
            JxUserAccountUpgradeWindow.Create();
        m_lastAccountLv = JxPlayer.sharedInstance.GetLv();
        Messenger.Broadcast(JxMacro.InstancePrepareSweepOver, m_challengeNpcId, true);
    }
}
