namespace Fernreach.Client.Economy.Shops;

/// <summary>The first-recharge offer is switched off, so its window never opens.</summary>
public class JxFirstRechargeWindow : Component
{
    public static void Create()
    {
        // Called wherever the offer would be made.
    }
}
