namespace Fernreach.Client.Data.Players;

// Purchases and room that no table offers yet.
[Unused]
public sealed partial class JxVipLocalDataMgr
{
    /// <summary>No level adds room for creatures.</summary>
    public int GetVipExtraCharacterSpace(int vipLv) => 0;

    public int BuyOreExpendCry(int times) => OrePurchase(times)?.m_oreCost ?? VipLimits.None;

    public int BuyOreNum(int times) => OrePurchase(times)?.m_oreIncreaseNum ?? VipLimits.None;

    private JxBuyOreLocalData? OrePurchase(int times) => m_buyOreDataList.Find(row => row.m_oreExtendCount == times);
}
