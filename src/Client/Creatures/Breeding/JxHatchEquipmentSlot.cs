namespace Fernreach.Client.Creatures.Breeding;

/// <summary>What a parent holds. A tap offers to change it.</summary>
public sealed class JxHatchEquipmentSlot : JxUIItemBaseSlot
{
    private JxHatchParentItem m_parentItem => GetInParents<JxHatchParentItem>()!;

    protected override void ClickHandler() => m_parentItem.OpenEquipmentPanel();
}
