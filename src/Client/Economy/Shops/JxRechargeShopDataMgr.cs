/*
 * Keeps the recharge goods in one instance that GetInstance creates on first use; m_rechargeList
 * is null until it is assigned.
 */
namespace Fernreach.Client.Economy.Shops;

/// <summary>The goods of the recharge shop.</summary>
public partial class JxRechargeShopDataMgr
{
    private static JxRechargeShopDataMgr? m_self;

    public static JxRechargeShopDataMgr GetInstance() => m_self ??= new();

    public void ClearData() => Pending.Feature();

    public void SetRechargeData(RebatingRotaryTableSC data) => Pending.Feature();

    public List<RebatingRotaryItem>? m_rechargeList;
}
