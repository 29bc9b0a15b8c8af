namespace Fernreach.Client.Economy.Shops;

/// <summary>Offers the month cards.</summary>
public partial class JxMonthCardWindow : Component
{
    public static void Create(MonthCardType type) => Pending.Feature();
}
