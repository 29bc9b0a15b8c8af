namespace Fernreach.Client.Economy.Shops;

/// <summary>The state of the first-recharge offer, which is switched off.</summary>
public class JxFirstRechargeData
{
    private static JxFirstRechargeData? m_self;

    public FristPayEventSC? m_firstPaySC;

    public static JxFirstRechargeData GetInstance() => m_self ??= new();

    public void SetFirstPay(FristPayEventSC state) => m_firstPaySC = state;

    public bool IsShowFirstBtn() => false;
}
