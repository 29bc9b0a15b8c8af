namespace Fernreach.Client.Economy.Wheels;

/// <summary>A tier of the rebate wheel: the crystals that its payment buys, and the spins that it gives.</summary>
public class JxRechargeShopItem : Component
{
    [Bound]
    public Label m_rechargeLabel = null!;

    [Bound]
    public Label m_rechargeTimesLabel = null!;

    public JxRechargeShopRun? m_rechargeShop;
    private RebatingRotaryItem m_itemInfo = new();

    public void Show(RebatingRotaryItem itemIfo)
    {
        m_itemInfo = itemIfo;
        m_rechargeLabel.Text = $"{JxUIDataMgr.Instance.GetShopDiamond((int)itemIfo.recharge)}";
        m_rechargeTimesLabel.Text = Localization.Format("RECHARGE_SHOP_TIMES2", itemIfo.num);
    }

    public void OnClick()
    {
        m_rechargeShop?.SetWlanUI(m_itemInfo);
        Object.Require<Toggle>().Value = true;
    }
}
