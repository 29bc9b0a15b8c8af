/*
 * Keeps the summon activity's discounts, scores, pictures, banners and notice for the temple
 * window to read. The values set here hold until Take copies a server reply over them, and
 * DiscountOf picks the percentage that fits a kind of summons.
 */
namespace Fernreach.Client.Economy.Lottery;

/// <summary>The settings of the summon activity. "Money" is the gold pool and "gold" the crystal pool; discounts are the percentage paid.</summary>
public sealed class EggsData
{
    /// <summary>
    /// Means no reduction, as discounts are the share still paid: at 80, a price of 200 comes to
    /// 160.
    /// </summary>
    public const int FullPrice = 100;

    public int m_moneyOnceDiscount = FullPrice;
    public int m_moneyTenTimesDiscount = FullPrice;
    public int m_goldOnceDiscount = FullPrice;
    public int m_goldTenTimesDiscount = FullPrice;
    public int m_moneyOnceScore = 16;
    public int m_moneyTenScore = 17;
    public int m_goldOnceScore = 18;
    public int m_goldTenScore = 19;
    public string m_moneyPicture = "";
    public string m_goldPicture = "";
    public List<string> m_banners = [];
    public string notice = "0";

    /// <summary>The percentage of its price that a kind of summons costs.</summary>
    public int DiscountOf(LotteryResultStyle kind) =>
        kind switch
        {
            LotteryResultStyle.SHOW_GOLD_ONE => m_moneyOnceDiscount,
            LotteryResultStyle.SHOW_GOLD_TEN => m_moneyTenTimesDiscount,
            LotteryResultStyle.SHOW_DIAMOND_ONE => m_goldOnceDiscount,
            LotteryResultStyle.SHOW_DIAMOND_TEN => m_goldTenTimesDiscount,
            _ => FullPrice,
        };

    public void Take(SummonActivityInfoSC reply)
    {
        const int MostBanners = 2;
        (m_moneyOnceDiscount, m_moneyTenTimesDiscount) = (reply.moneyOnceDiscount, reply.moneyTenTimesDiscount);
        (m_goldOnceDiscount, m_goldTenTimesDiscount) = (reply.goldOnceDiscount, reply.goldTenTimesDiscount);
        (m_moneyOnceScore, m_moneyTenScore) = (reply.moneyOnceScore, reply.moneyTenScore);
        (m_goldOnceScore, m_goldTenScore) = (reply.goldOnceScore, reply.goldTenScore);
        (m_moneyPicture, m_goldPicture, notice) = (reply.moneyPicture, reply.goldPicture, reply.notice);
        // JxLightTempleMgr copies this list into an array of six from place 4, so a third banner
        // would make CopyTo throw. With fewer than two, its default pictures fill the rest.
        m_banners = [.. reply.banners.Take(MostBanners)];
    }
}
