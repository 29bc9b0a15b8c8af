/*
 * Draws one tier of an activity and keeps its button and texts up to date. Show stores the
 * activity and tier and lays out the icons; it has to run before Refresh, which redraws the
 * button, requirement and count from the player's state. The kind in XnlDate_2 decides which of
 * these appear and how they are worded, and _tier is the place, from 0, in the activity's lists.
 */
namespace Fernreach.Client.Economy.Activities;

/// <summary>One tier of an activity: what it asks for, what it gives, and its button.</summary>
public sealed class TierRow : Component
{
    /// <summary>A limit above this stands for none.</summary>
    private const int LargestLimit = 99;

    [Bound]
    public ClaimButton m_button = null!;

    [Bound]
    private Label m_tip = null!,
        m_limit = null!;

    [Bound]
    private Grid m_rewards = null!;

    /// <summary>Only the wide row has room for an exchange.</summary>
    private Grid? m_costs { get; set; }

    private ActivityIngXml_1 _activity = null!;
    private int _tier;

    /// <summary>The one or two stacks of an exchange's cost, which is written "id_count;id_count".</summary>
    public static IEnumerable<ItemMsg> CostOf(string? text) =>
        from part in (text ?? "").Split(';').Take(2)
        let fields = Array.ConvertAll(part.Split('_'), JxUtils.ParseInt)
        where fields is [> 0, _]
        select new ItemMsg { itemId = fields[0], itemCount = fields[1] };

    /// <summary>
    /// BandText(1, 1) takes the wording for a single place and BandText(4, 10) the one for a band;
    /// both numbers are passed either way.
    /// </summary>
    public static string BandText(int first, int last) =>
        Localization.Format(first == last ? "ACTIVE_BATTLE_JIFEN_RANK" : "ACTIVE_BATTLE_JIFEN_RANK1", first, last);

    public void Show(ActivityIngXml_1 activity, int tier, IEnumerable<ItemMsg> rewards)
    {
        (_activity, _tier) = (activity, tier);
        m_rewards.ShowRewards(rewards);
        // Follows ShowRewards, because it sets the answer on the slots that are in the grid at
        // that moment.
        AnswerClicks(m_rewards, JxUIBreakMatSlot.TellOffer);
        m_button.SetActive(activity.XnlDate_2 is not (ActivityKind.Ranking or ActivityKind.Display));
        // The costs are laid out for an item exchange only, and only in a row that has a grid for
        // them.
        if (activity.XnlDate_2 != ActivityKind.ItemExchange || m_costs == null)
            return;
        m_costs.Object.Parent!.SetActive(true);
        // A cost of "1001_5;1002_3" gives 5 of item 1001 and 3 of item 1002. CostOf drops a third
        // stack, a part without exactly two fields, and an id below 1.
        m_costs.ShowRewards(CostOf(activity.XnlDate_21[tier]));
        AnswerClicks(m_costs, JxUIBreakMatSlot.TellSource);
    }

    public void Refresh(ActivityIngXml_3 state)
    {
        m_button.Show(_activity, state, _tier);
        m_tip.Text = Requirement(state);
        // A single top-up counts what can still be earned, where the exchanges count what is left
        // to claim.
        bool isEarnedSingly = _activity.XnlDate_2 == ActivityKind.SingleTopUp;
        bool isLimited = _activity.IsExchange || isEarnedSingly;
        int left = isEarnedSingly ? state.LeftToEarn(_tier) : state.Left(_tier);
        // Progress comes first, so a kind that has it shows no limit. Of the others, only
        // exchanges and single top-ups show one, and a limit of 100 leaves the text empty where 99
        // is still written.
        m_limit.Text =
            HasProgress ? Progress(state.XnlDate_2, _activity.XnlDate_17[_tier])
            : isLimited && state.Limit(_tier) <= LargestLimit
                ? Localization.Format("ACTIVITY_TITLE_633", left, state.Limit(_tier))
            : "";
    }

    private static void AnswerClicks(Grid icons, Callback<JxUIItemBaseSlot> tell)
    {
        foreach (var icon in icons.Object.GetAllInChildren<JxUIItemBaseSlot>())
            icon.m_OnClickCallBack = tell;
    }

    private bool HasProgress =>
        _activity.IsFund
        || _activity.XnlDate_2
            is ActivityKind.TopUpTotal
                or ActivityKind.LoginDays
                or ActivityKind.Levels
                or ActivityKind.DailyTopUp
                or ActivityKind.CrystalsSpent
                or ActivityKind.Summons;

    /// <summary>
    /// The colour goes by the true number, but the number shown stops at the need: 700 of 500 reads
    /// 500/500 in the second colour, 200 of 500 reads 200/500 in the first.
    /// </summary>
    private static string Progress(int reached, int need) =>
        $"[{(reached < need ? "e8604c" : "1f8a8a")}]{Amounts.Grouped(Math.Min(reached, need))}[-]/{Amounts.Grouped(need)}";

    private string Requirement(ActivityIngXml_3 state)
    {
        int need = _activity.XnlDate_17[_tier];
        string text = _activity.XnlDate_20[_tier] ?? "";
        // The arms are tried from the top, so the tests for funds and points exchanges see only
        // kinds that no arm above names. Whatever is left shows the tier's own text.
        return _activity.XnlDate_2 switch
        {
            ActivityKind.TopUpTotal or ActivityKind.DailyTopUp => Localization.Format("VIP_Activity_2", need),
            ActivityKind.LoginDays => Localization.Format("REGN_DAY_TIP", need),
            ActivityKind.Levels => Localization.Format("ACTIVITY_LEVEL", need),
            ActivityKind.CrystalsSpent => Localization.Format("ACTIVITY_SPEND", Amounts.Grouped(need)),
            ActivityKind.SingleTopUp => Localization.Format(
                "ACTIVITY_ONE_PURCHASE",
                JxStringUtils.GetRealCurrencyVal(JxUtils.ParseInt(text))
            ),
            ActivityKind.PassGift => Localization.Get("ACTIVITY_TITLE_652"),
            ActivityKind.VipPassGift => Localization.Get("ACTIVITY_TITLE_653"),
            ActivityKind.VipGifts => Localization.Format("VIP_GIFT_NAME", state.OtherAt(_tier)),
            ActivityKind.ItemExchange => "",
            ActivityKind.Ranking => Band(need),
            _ when _activity.IsFund => Localization.Format("ACTIVITY_TITLE_12", need),
            _ when _activity.IsPointsExchange => Localization.Format("ACTIVE_JIFEN_REWARD", Amounts.Grouped(need)),
            _ => text,
        };
    }

    /// <summary>A band of places begins after the one in the row above.</summary>
    private string Band(int last)
    {
        // Rows with a last place of 0 are skipped. With last places 1, 3, 0 and 10, the fourth row
        // starts at 3 + 1 and covers 4 to 10. The first row has none above it, gets 0 and starts
        // at place 1.
        int m_ActivityLastNum = _activity.XnlDate_17[.._tier].LastOrDefault(place => place != 0);
        return BandText(m_ActivityLastNum + 1, last);
    }
}
