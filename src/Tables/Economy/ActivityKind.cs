using static Fernreach.Tables.Economy.enActivityPage;

namespace Fernreach.Tables.Economy;

/// <summary>The values of <c>activityType</c> that the pages and the server tell apart.</summary>
public static class ActivityKind
{
    public const int TopUpTotal = (int)Recharge;
    public const int GoToLair = (int)activityType_lhl;
    public const int GoToStars = (int)activityType_12g;
    public const int GoToContest = (int)activityType_ldz;
    public const int LoginDays = (int)activityType_xbdl;
    public const int Levels = (int)activityType_cj;
    public const int Meals = (int)activityType_tllq;
    public const int PassGift = (int)activityType_yk;
    public const int DailyTopUp = (int)activityType_mrcz;
    public const int SingleTopUp = (int)activityType_dbcz;
    public const int CrystalsSpent = (int)activityType_ljxh;
    public const int ItemExchange = (int)activityType_wpdh;
    public const int Ranking = (int)activityType_phjl;
    public const int GoToShop = (int)activityType_czfl2;

    /// <summary>Its tiers are only looked at.</summary>
    public const int Display = 20;
    public const int Summons = (int)avityType_cjfl10;
    public const int Fund = (int)activityType_czjh;
    public const int VipPassGift = (int)activityType_vipyk;
    public const int GoToVip = (int)activityType_vipreaward;
    public const int TopUpLoop = (int)activityType_loopcz;
    public const int TopUpPoints = (int)activityType_jfdh_recharge;
    public const int SpendingPoints = (int)activityType_jfdh_consume;
    public const int VipFund = (int)activityType_vip_czjh;
    public const int VipGifts = (int)ActivityType.E_VIP_CENTRE;

    /// <summary>The special argument of a ranking by the power of the team, and of one by the species owned.</summary>
    public const int RankedByPower = 2,
        RankedBySpecies = 3;

    /// <summary>A points exchange states its rate in these parts.</summary>
    public const int WholeRate = 10000;

    /// <summary>Stands for a time of day that is not used.</summary>
    public const string NoTime = "0.0";
}
