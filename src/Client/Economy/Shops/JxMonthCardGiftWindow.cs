namespace Fernreach.Client.Economy.Shops;

/// <summary>The gifts for holders of month cards.</summary>
public class JxMonthCardGiftWindow : Component
{
    public static void Creat(MonthCardGiftType type) => Pending.Feature();
}
