namespace Fernreach.Client.Economy.Shops;

/// <summary>The state of the first-recharge offer.</summary>
public partial class JxFirstRechargeData
{
    private static JxFirstRechargeData? m_self;

    public static JxFirstRechargeData GetInstance() => m_self ??= new();

    public void SetFirstPay(FristPayEventSC state) => Pending.Feature();

    public bool IsShowFirstBtn() => Pending.Feature(false);
}
