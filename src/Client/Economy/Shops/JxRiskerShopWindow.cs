namespace Fernreach.Client.Economy.Shops;

/// <summary>The shops that sell for a currency of their own.</summary>
public partial class JxRiskerShopWindow : Component
{
    public static void CreateArenaShop() => Pending.Feature();

    public static void CreateLmShop() => Pending.Feature();

    public static void CreateFsShop() => Pending.Feature();

    public static void SetCreate() => Pending.Feature();

    public static JxRiskerShopWindow? GetInstance() => Pending.Feature<JxRiskerShopWindow?>(null);

    public static void CreateRealPvpShop() => Pending.Feature();

    public void UpdateVipShopBtn() => Pending.Feature();
}
