/*
 * Opens the creature window for the icon's species on a click, with long presses turned off;
 * without a species, nothing opens.
 */
namespace Fernreach.Client.Creatures.Handbook;

/// <summary>A species' icon that opens the creature window.</summary>
public sealed class JxUICharacterHandbookSlot : JxUICharacterBaseSlot
{
    protected override void Init() => (m_eSlotType, m_longPressable) = (SlotType.E_TYPE_HANDBOOK, false);

    protected override void ClickHandler()
    {
        if (GetLocalCharacter() is { } species)
            JxCharacterWindow.CreateForSpecies(species.m_id);
    }
}
