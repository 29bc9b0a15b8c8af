namespace Fernreach.Client.World.City;

// The dots that say that something behind a button waits for the player. The template names the reason of each, and DotTable says when it holds.
public sealed partial class JxCityMainUICtrl
{
    private const int MonthCardGiftCount = 3;

    public enum RedPointType
    {
        E_TYPE_FRIEND,
        E_TYPE_TASK,
        E_TYPE_HEROS,
        E_TYPE_FETTER,
        E_MAX,
    }

    /// <summary>Where the dots of the first kinds stand: mail, rankings, the calendar and the events.</summary>
    private SceneObject[] PointTran =>
        Array.ConvertAll(
            [
                m_MailboxBtn,
                m_rankbutton,
                m_CityMainActivity.GetActivityTaskRed(CityMainActivity.welfare)!,
                m_CityMainActivity.GetActivityTaskRed(CityMainActivity.overflowActivity)!,
            ],
            (SceneObject button) => button.Child("RedPos")
        );

    /// <summary>The dot of the collection's button, while it is lit.</summary>
    [Unused]
    public SceneObject? m_DrillPlayRedPoint =>
        m_TightBtnControl.GetRuleMountBtn().Find("RedPoint") is { IsActive: true } dot ? dot : null;

    /// <summary>The dot of the friend button, while it is lit.</summary>
    [Unused]
    public SceneObject? m_friendBtnRedPoint => m_friendBtn.Find("RedPoint") is { IsActive: true } dot ? dot : null;

    private static bool m_invitationAwardRed => DotTable.IsLit(Dot.InviterPrize);

    /// <summary>Whether a letter would light the mail button's dot.</summary>
    [Unused]
    public bool m_isRedTip => !DotTable.IsLit(Dot.Mail);

    /// <summary>Lights the fold button's dot when one of the buttons folded under it shows a dot.</summary>
    public void SetFoldBtnRedPoint() => m_TightBtnControl.SetFoldBtnRedPoint(false);

    [Unused]
    public void SetDrillPlayRedPoint() => m_TightBtnControl.RedPointRemind();

    /// <summary>Takes along the kept dots that a screen before this one has shown.</summary>
    private void AttachKeptDots()
    {
        foreach (var (place, anchor) in PointTran.Index())
        {
            JxUISystem.Instance.m_PointTran[place] = anchor;
            JxSetRedPoint.GetInstance().Attach((RenPointStyle)(place + 1), anchor);
        }
    }

    public void OnMonthCardGifts(GetMonthCardGiftInfoSC gifts)
    {
        if (gifts.receivedGiftIds.Count == MonthCardGiftCount)
            ShowInGrid(m_monthCardGiftBtn, false);
    }

    public void OnHatchNews(HatchRedPointSC hatch) => ShowInGrid(m_PetHatchButton, hatch.isSuccess);
}
