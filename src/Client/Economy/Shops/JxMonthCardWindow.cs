namespace Fernreach.Client.Economy.Shops;

/// <summary>Offers the month cards.</summary>
public partial class JxMonthCardWindow : Component
{
    public static void Create(MonthCardType type) => Pending.Feature();

    /// <summary>Offers the card that gives a perk, and says why it is needed.</summary>
    /// <param name="tipKey">A text that takes the card's name and then <paramref name="detail"/>.</param>
    public static void OfferFor(MonthCardPerk perk, string detail, string tipKey = "MONTH_CARD_FUCN_TIPS")
    {
        var card = JxMonthCardDataMgr.Instance.GetMonthCardType(perk);
        Create(card);
        JxPopupWindow.ShowText(tipKey, Localization.Get($"MOUNTH_CARD_TYPE_{(int)card}"), detail);
    }
}
