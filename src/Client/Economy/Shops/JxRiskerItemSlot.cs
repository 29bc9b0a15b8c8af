namespace Fernreach.Client.Economy.Shops;

/// <summary>An item slot in a shop's row.</summary>
public class JxRiskerItemSlot : JxUIItemBaseSlot
{
    protected override void ClickHandler() => Object.GetInParents<IShopRow>()?.BeClick();
}
