namespace Fernreach.Client.Creatures.Icons;

/// <summary>A species on the mercenary panel.</summary>
public class JxUICharacterMercenarySlot : JxUICharacterBaseSlot
{
    protected override void Init() => m_eSlotType = SlotType.E_TYPE_MERCENARY;
}
