/*
 * Runs two card slots, each of which sells its card or claims its reward depending on the days
 * left. OnCreate makes one MonthControl per enMonthType, and OnEnable listens for replies and asks
 * for the catalogue, whose reply sets both slots. A press sends a purchase or a claim; the
 * purchase reply updates its slot directly, and an accepted claim asks for the catalogue again.
 */
namespace Fernreach.Client.Economy.Cards;

/// <summary>Two slots that sell a card or, while it lasts, claim its reward from the activity that belongs to it.</summary>
public partial class JxMonthPanel : Component
{
    /// <summary>
    /// These are matched with activityType; the claim itself sends the activityId of the row found.
    /// </summary>
    private const int CommonCardActivity = 27;
    private const int VipCardActivity = 28;

    private readonly Dictionary<enMonthType, MonthControl> m_MonthControls = [];

    /// <summary>
    /// The numeric values matter: 0 and 1 name the slot objects and pictures, go out as goodsId and
    /// come back as monthCardType.
    /// </summary>
    public enum enMonthType
    {
        common,
        VIP,
    }

    protected override void OnCreate()
    {
        foreach (var type in Enum.GetValues<enMonthType>())
            m_MonthControls[type] = new(Object.Child($"Month_{(int)type}"), type);
    }

    protected override void OnEnable()
    {
        this.WhileEnabled.AddReplies(OnHandleNetMsg);
        JxCrystalMallDataMgr.RequestCatalogue();
    }

    private static void Buy(enMonthType type) =>
        HttpMgr.HttpCmdWaitingRequest(
            ProtocolId.E_RECHARGE_MONTHCARD_MSG_7105,
            new BugMonthCardCS { goodsId = (int)type }
        );

    private static void Claim(enMonthType type)
    {
        int wanted = type == enMonthType.common ? CommonCardActivity : VipCardActivity;
        // A missing activity list and a list without the wanted type both end in the logged error,
        // and no request goes out.
        if (
            JxLocalActivityDataMgr
                .Instance()
                .GetActivityListData()
                ?.activityList.Find(row => row.activityType == wanted) is
            { } activity
        )
            HttpMgr.HttpCmdWaitingRequest(
                ProtocolId.E_RECHARGE_ACTIVITYING_MSG_6505,
                new GetActivityAwardCS { activityId = activity.activityId, awardIndex = 1 }
            );
        else
            Log.Error($"There is no activity for the pass {type}.");
    }

    private void SetState(enMonthType type, int days)
    {
        if (days > 0)
            m_MonthControls[type].SetState(MonthControl.enState.HaveBuy, days, Claim);
        else
            m_MonthControls[type].SetState(MonthControl.enState.DontBuy, days, Buy);
    }

    private void OnHandleNetMsg(RspMsgCntx msg)
    {
        switch (msg.msgType)
        {
            case ProtocolId.E_RECHARGE_SHOPDATE_MSG_7100 when msg.Accept(out MallInfoSC mall):
                SetState(enMonthType.common, mall.monthcard);
                SetState(enMonthType.VIP, mall.vipmonthcard);
                break;
            // IsDefined keeps out other types, such as 2, for which m_MonthControls has no entry
            // and the lookup would throw.
            case ProtocolId.E_RECHARGE_MONTHCARD_MSG_7105
                when msg.Accept(out BugMonthCardSC card) && Enum.IsDefined((enMonthType)card.monthCardType):
                SetState((enMonthType)card.monthCardType, card.monthCardDay);
                break;
            case ProtocolId.E_RECHARGE_ACTIVITYING_MSG_6505 when msg.Accept():
                JxCrystalMallDataMgr.RequestCatalogue();
                break;
        }
    }
}
