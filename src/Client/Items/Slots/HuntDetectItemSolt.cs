namespace Fernreach.Client.Items.Slots;

/// <summary>An item in a list of possible rewards or wares.</summary>
public class HuntDetectItemSolt : JxUIItemBaseSlot
{
    public void ItemCreateById(int id)
    {
        Create(id);
        HideAmountLabel(true);
    }

    [Unused]
    public void ItemCreateByMsg(ItemMsg item)
    {
        Create(item);
        HideAmountLabel(false);
    }
}
