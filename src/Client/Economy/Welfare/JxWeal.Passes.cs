/*
 * Fills the page that the plain and the VIP pass share. SetYueCardWindow opens it and hands each
 * pass's widgets to a PassGiftCard, together with the activity's id and the days from JxUISystem.
 * Redraw calls it again while the passes' tab is selected, so the cards follow new states.
 */
namespace Fernreach.Client.Economy.Welfare;

// The page with the daily gifts of the two passes.
public partial class JxWeal
{
    /// <summary>Each card, and what stands in its place while it is not listed.</summary>
    [Bound]
    public SceneObject m_yueCard = null!,
        m_vipyueCard = null!,
        m_yueCardNo = null!,
        m_vipyueCardNo = null!;

    [Bound]
    public SceneObject m_yueCardBuyBtn = null!,
        m_vipYueCardBuyBtn = null!,
        m_yueCardHasGetBtn = null!,
        m_vipYueCardHasGetBtn = null!;

    [Bound]
    public ClaimButton m_yueCardGetBtn = null!,
        m_vipYueCardGetBtn = null!;

    [Bound]
    public Label m_yueCardTimes = null!,
        m_vipYueCardTimes = null!;

    /// <summary>The icons of each card's gift.</summary>
    [Bound]
    public Grid m_DicYue = null!,
        m_DicVipYue = null!;

    private static int m_yueCardWearId => IdOf(ActivityKind.PassGift);
    private static int m_vipYueCardWearId => IdOf(ActivityKind.VipPassGift);

    /// <summary>
    /// XnlDate_2 holds an activity's type and XnlDate_1 its id. Without a listed activity of the
    /// type the result is 0, and PassGiftCard shows the card as unlisted if no record has that id.
    /// </summary>
    private static int IdOf(int type) => Listed.FirstOrDefault(activity => activity.XnlDate_2 == type)?.XnlDate_1 ?? 0;

    private static void OnCliGoShopButton(MonthCardType pass) => JxUISystem.Instance.GoToShopPass(pass);

    private void SetYueCardWindow()
    {
        SetWearOpen(PageStyle.Passes);
        PassGiftCard plain = new(
            m_yueCard,
            m_yueCardNo,
            m_DicYue,
            m_yueCardTimes,
            m_yueCardBuyBtn,
            m_yueCardGetBtn,
            m_yueCardHasGetBtn
        );
        PassGiftCard vip = new(
            m_vipyueCard,
            m_vipyueCardNo,
            m_DicVipYue,
            m_vipYueCardTimes,
            m_vipYueCardBuyBtn,
            m_vipYueCardGetBtn,
            m_vipYueCardHasGetBtn
        );
        plain.Show(m_yueCardWearId, JxUISystem.Instance.m_MouthDay);
        vip.Show(m_vipYueCardWearId, JxUISystem.Instance.m_VipMouthDay);
    }

    /// <summary>
    /// The gift is step 0 of its activity, the same step whose state PassGiftCard.Show reads.
    /// </summary>
    private void OnCliGetYueCardButton() => Claims.Send(m_yueCardGetBtn, awardIndex: 0);

    private void OnCliGetVipYueCardButton() => Claims.Send(m_vipYueCardGetBtn, awardIndex: 0);
}
