namespace Fernreach.Client.Economy.Shops;

/// <summary>The first-recharge offer.</summary>
public partial class JxFirstRechargeWindow : Component
{
    public static void Create() => Pending.Feature();
}
