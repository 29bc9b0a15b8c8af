/*
 * Passes both wheel creation and tier display to Pending.Feature, without reading their arguments.
 */
namespace Fernreach.Client.Economy.Lottery;

/// <summary>The rebate wheel.</summary>
public class JxRechargeShopRun : Component
{
    public static void Create(List<RebatingRotaryItem>? rebates) => Pending.Feature();

    public void SetWlanUI(RebatingRotaryItem tier) => Pending.Feature();
}
