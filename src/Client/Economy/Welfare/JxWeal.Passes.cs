namespace Fernreach.Client.Economy.Welfare;

// The page with the daily gifts of the two passes.
public partial class JxWeal
{
    [Bound]
    public PassGiftCard m_yueCard = null!,
        m_vipyueCard = null!;

    private static void OnCliGoShopButton() => JxUISystem.Instance.ShowUI("JxShop");

    private void SetYueCardWindow()
    {
        SetWearOpen(PageStyle.Passes);
        Show(m_yueCard, ActivityKind.PassGift, JxUISystem.Instance.m_MouthDay);
        Show(m_vipyueCard, ActivityKind.VipPassGift, JxUISystem.Instance.m_VipMouthDay);

        static void Show(PassGiftCard card, int type, int days)
        {
            var activity = Listed.FirstOrDefault(activity => activity.XnlDate_2 == type);
            card.Show(activity, Records.StateOf(activity?.XnlDate_1 ?? 0), days);
        }
    }

    private void OnCliGetYueCardButton() => Press(m_yueCard.m_button);

    private void OnCliGetVipYueCardButton() => Press(m_vipyueCard.m_button);

    private void Press(ClaimButton button)
    {
        if (button.State == ClaimState.NeedsPass)
            OnCliGoShopButton();
        else if (button.State == ClaimState.Ready && Claims.m_bCanGetRward)
            Claims.Send(button, awardIndex: 0);
        else
            Claims.OnClickGetRewardButton(button);
    }
}
