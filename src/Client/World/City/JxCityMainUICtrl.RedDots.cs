using static Fernreach.Client.World.City.RenPointStyle;

namespace Fernreach.Client.World.City;

// The dots that say that something behind a button waits for the player.
public sealed partial class JxCityMainUICtrl
{
    private const string RedAnchor = "RedPos";
    private const int MonthCardGiftCount = 3;
    private const float RedPointDelay = 0.5f;

    public SceneObject? m_friendBtnRedPoint;

    /// <summary>Where the first four kinds of dot stand, which outlive the screen.</summary>
    [Bound]
    private SceneObject[] PointTran = [];
    private SceneObject? m_DrillPlayRedPoint;
    public bool m_isRedTip = true;
    private bool m_invitationAwardRed;

    public enum RedPointType
    {
        E_TYPE_FRIEND,
        E_TYPE_TASK,
        E_TYPE_HEROS,
        E_TYPE_FETTER,
        E_MAX,
    }

    private static JxSetRedPoint Dots => JxSetRedPoint.GetInstance();

    /// <summary>Lights the fold button's dot when one of the buttons folded under it shows a dot.</summary>
    public void SetFoldBtnRedPoint() => m_TightBtnControl.SetFoldBtnRedPoint(false);

    public void SetDrillPlayRedPoint()
    {
        bool wanted = DotTable.IsLit(Dot.Collection);
        if (wanted)
            m_DrillPlayRedPoint ??= Dots.InitOperationRedPoint(m_TightBtnControl.GetRuleMountBtn(), 23, 24, 0);
        m_DrillPlayRedPoint?.SetActive(wanted);
    }

    private void ReattachRedPoints()
    {
        foreach (var (index, anchor) in PointTran.Index())
        {
            JxUISystem.Instance.m_PointTran[index] = anchor;
            int kind = index + 1;
            if (Dots.RedPoint.TryGetValue(kind, out var dot))
                Dots.RedPoint[kind] = dot.OrNull()?.AttachTo(anchor) ?? Dots.GetRedPoint(anchor, 0, 0, 0);
        }
    }

    public void ShowActivityRedPoints()
    {
        var activities = m_CityMainActivity.GetActivityTaskRed(CityMainActivity.overflowActivity);
        Dots.Show(E_REDPOINT_ACTIVITYING, activities, DotTable.IsLit(Dot.Events));
        ShowWelfareRedPoint();
    }

    private void ShowWelfareRedPoint() =>
        Dots.Show(
            E_REDPOINT_WEAR,
            m_CityMainActivity.GetActivityTaskRed(CityMainActivity.welfare),
            DotTable.IsLit(Dot.Perks)
        );

    public void OnInviteReward(bool waiting)
    {
        m_invitationAwardRed = waiting;
        ShowWelfareRedPoint();
        Messenger.Broadcast(JxMacro.E_InvitationReawardRed, waiting);
    }

    public void OnMailList(GetMailSC mail)
    {
        if (!m_isRedTip || !mail.mailList.Exists(letter => new MailboxDate(letter).IsNews))
            return;
        m_isRedTip = false;
        ShowMailRedPoint();
    }

    public void ShowMailRedPoint() => Dots.SetCityRedPoint(E_REDPOINT_MAILBOX, m_MailboxBtn.Find(RedAnchor), 0, 0, 0);

    public void OnFriendList()
    {
        if (JxFunctionOpen.GetInstance().IsFunctionOpen(SystemType.E_RBFRIEND))
            ShowFriendRedPoint(DotTable.IsLit(Dot.Friends));
        SetFoldBtnRedPoint();
    }

    // The application has already stored and announced the push's social flag.
    public void OnFriendPush()
    {
        int level = JxFunctionOpenDataMgr.GetInstance().GetOpenFunctionLv((int)SystemType.E_RBFRIEND);
        if (Player.GetLv() >= level && !JxUISystem.Instance.m_Friend)
            ShowFriendRedPoint(true);
    }

    private void ShowFriendRedPoint(bool show)
    {
        // The flag outlives the screen, and a new screen has no dot yet.
        JxUISystem.Instance.m_Friend = show;
        if (show == (m_friendBtnRedPoint != null))
            return;
        m_friendBtnRedPoint.OrNull()?.Destroy();
        m_friendBtnRedPoint = show ? Dots.InitOperationRedPoint(m_friendBtn, 23, 24, 0) : null;
    }

    public void OnMonthCardGifts(GetMonthCardGiftInfoSC gifts)
    {
        if (gifts.receivedGiftIds.Count == MonthCardGiftCount)
            ShowInGrid(m_monthCardGiftBtn, false);
        Dots.Show(E_REDPOINT_MONTHGIFT, m_monthCardGiftBtn, gifts.receivableGiftIds.Count > 0);
    }

    public void OnHatchNews(HatchRedPointSC hatch)
    {
        ShowInGrid(m_PetHatchButton, hatch.isSuccess);
        m_TightBtnControl.SetStudyButtonRedPoint(hatch.isSuccess || hatch.redPoint);
    }

    public void UpdateRechargeReturnRed() => CallLater(m_CityMainActivity.UpdateRechargeBtnRedPoint, RedPointDelay);

    private void ShowTaskRedPoint(bool show)
    {
        m_TightBtnControl.SetTaskRed(show);
        SetFoldBtnRedPoint();
    }
}
