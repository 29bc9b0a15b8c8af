namespace Fernreach.Client.Economy.Activities;

/// <summary>The settings of the summon activity. "Money" is the gold pool and "gold" the crystal pool; discounts are the percentage paid.</summary>
public sealed class EggsData
{
    public int m_moneyOnceDiscount = 12;
    public int m_moneyTenTimesDiscount = 13;
    public int m_goldOnceDiscount = 14;
    public int m_goldTenTimesDiscount = 15;
    public int m_moneyOnceScore = 16;
    public int m_moneyTenScore = 17;
    public int m_goldOnceScore = 18;
    public int m_goldTenScore = 19;
    public string m_moneyPicture = "";
    public string m_goldPicture = "";
    public List<string> m_banners = [];
    public string notice = "0";
}
