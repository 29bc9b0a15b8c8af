namespace Fernreach.Client.Items.Equipment;

/// <summary>A worn item and the creature that wears it.</summary>
public sealed class IntersifyData
{
    public required Card BelongPet;

    public required Protocol.Creatures.Equipment CurEquipment;
}
