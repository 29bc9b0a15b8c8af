namespace Fernreach.Client.Items.Equipment;

/// <summary>Chooses a held item.</summary>
public partial class JxChooseEquipmentWindow : Component
{
    public enum EquipmentType
    {
        E_Consume = 1,
    }

    public static void Create(EquipmentType type, Callback? conformBack, Callback? cancelBack, Card? card) =>
        Pending.Feature();
}
