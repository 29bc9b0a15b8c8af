/*
 * Draws the price that SummonKinds works out for a kind of summons. At most one currency icon is
 * lit, and none when the summons is free, since the label then says so.
 */
namespace Fernreach.Client.Economy.Lottery;

/// <summary>A button that shows the price of a summons.</summary>
public class SummonButton : Component
{
    [Bound]
    public Label m_price = null!;

    [Bound]
    public SceneObject m_gold = null!;

    [Bound]
    public SceneObject m_crystal = null!;

    [Bound]
    public SceneObject m_ticket = null!;

    public void Show(LotteryResultStyle kind)
    {
        // Without a price, the label and icons keep their earlier state.
        if (kind.Price() is not var (currency, amount))
            return;
        bool isFree = kind.IsFree();
        m_price.Text = isFree ? Localization.Get("JxLIGHTTEMPLE_TITLE_20") : Amounts.Grouped(amount);
        m_gold.SetActive(!isFree && currency == ItemId.E_GOLD);
        m_crystal.SetActive(!isFree && currency == ItemId.E_CRYSTAL);
        m_ticket.SetActive(!isFree && currency == ItemId.E_NIUDAN_QUAN);
    }
}
